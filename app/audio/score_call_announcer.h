// Calls an X01 match for as long as its page is open: each visit, and what is left for whoever
// throws next.
#pragma once

#include "audio/call_plan.h"
#include "audio/score_caller_settings_store.h"
#include "state/services.h"

namespace tarnwick
{

class ScoreCallAnnouncer
{
public:
    explicit ScoreCallAnnouncer(std::shared_ptr<X01GameStateHolder> match,
                                std::shared_ptr<CallPlayer> player = services().get<CallPlayer>(),
                                std::shared_ptr<ScoreCallerSettingsStore> store =
                                    services().get<ScoreCallerSettingsStore>());
    ~ScoreCallAnnouncer();
    Q_DISABLE_COPY_MOVE(ScoreCallAnnouncer)

private:
    void announceTurnStart();
    void announce(const ScoreCallRequest &call, bool remainingOnly);

    std::shared_ptr<X01GameStateHolder> m_match;
    std::shared_ptr<CallPlayer> m_player;
    std::shared_ptr<ScoreCallerSettingsStore> m_store;
    Subscription m_messages;
    QMetaObject::Connection m_volume;
    QString m_lastVisitId;
};

} // namespace tarnwick
