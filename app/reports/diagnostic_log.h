// The journal of the match that is played or was played last, for those who send us feedback.
#pragma once

#include "domain/record.h"
#include "games/match_services.h"

namespace tarnwick
{

struct DiagnosticEvent {
    QDateTime time;
    QString gameType;
    QString action;
    QString details;
    Json data; ///< null without any
};

class DiagnosticEventLog
{
public:
    /// A match has begun.
    void startGameSession(AnyGame game);
    /// The match after an event of its state holder.
    void recordEvent(AnyGame game, const QString &action);

    /// Whether a match was played in the last 45 minutes.
    bool hasRecentGameSession() const;
    /// Null without a recent match.
    Json reportJson() const;
    QString reportText() const;

private:
    void append(const QString &action, const QString &details, Json data = {});

    std::optional<AnyGame> m_game;
    QDateTime m_lastUpdate;
    QList<DiagnosticEvent> m_events; ///< the last 50, of earlier matches too
};

/// What a mailed report carries: the system, and the recent match when asked for.
QString diagnosticsText(const DiagnosticEventLog &log, bool withGame, PreferenceTexts &preferences);

} // namespace tarnwick
