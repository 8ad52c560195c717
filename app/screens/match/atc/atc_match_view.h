// What the Around-the-Clock page shows beyond what all match pages do.
#pragma once

#include "games/atc/atc_game_state_holder.h"
#include "screens/match/shared/match_view.h"

namespace tarnwick
{

/// The round of whoever is on view, and the visit of the thrower.
struct AtcRoundView {
    Q_GADGET
    Q_PROPERTY(QString targetMode MEMBER targetMode)
    Q_PROPERTY(QStringList labels MEMBER labels)
    Q_PROPERTY(QList<int> targets MEMBER targets)
    Q_PROPERTY(int place MEMBER place)
    Q_PROPERTY(QString participantId MEMBER participantId)
    Q_PROPERTY(QColor color MEMBER color)
    Q_PROPERTY(QList<int> darts MEMBER darts)

public:
    QString targetMode = {};    ///< a name of AtcTargetMode
    QStringList labels = {};    ///< of all targets: "D1" to "Bull"
    QList<int> targets = {};    ///< how it stands with each, as Dartboard::Target
    int place = 0;              ///< of the target to be seen, the last one after the round
    QString participantId = {}; ///< whose round it is
    QColor color = {};          ///< theirs
    QList<int> darts = {};      ///< of the visit that isn't over: 1 for a hit

    bool operator==(const AtcRoundView &) const = default;
};

/// "D20", "T7", "7"; the bull is "Bull" in all modes, and who is through with it has "FIN".
QString atcTargetLabel(AtcTargetMode mode, int target);

AtcRoundView atcRound(const AtcGame &game);

QList<ParticipantView> atcParticipants(const AtcGame &game);

} // namespace tarnwick
