// What the Cricket page shows beyond what all match pages do.
#pragma once

#include "games/cricket/cricket_game_state_holder.h"
#include "screens/match/shared/match_view.h"

namespace tarnwick
{

/// A number in play: a row of the board.
struct CricketTargetView {
    Q_GADGET
    Q_PROPERTY(int number MEMBER number)
    Q_PROPERTY(bool closed MEMBER closed)
    Q_PROPERTY(QList<int> marks MEMBER marks)

public:
    int number = 0;
    bool closed = false;   ///< by everybody
    QList<int> marks = {}; ///< of each participant, those of the visit in progress included

    bool operator==(const CricketTargetView &) const = default;
};

struct CricketView {
    Q_GADGET
    Q_PROPERTY(QList<tarnwick::CricketTargetView> targets MEMBER targets)
    Q_PROPERTY(bool twoLegsDifference MEMBER twoLegsDifference)
    Q_PROPERTY(bool canThrow MEMBER canThrow)
    Q_PROPERTY(bool canMiss MEMBER canMiss)
    Q_PROPERTY(bool canRemove MEMBER canRemove)
    Q_PROPERTY(bool canEnter MEMBER canEnter)
    Q_PROPERTY(bool canUndo MEMBER canUndo)

public:
    QList<CricketTargetView> targets = {};
    bool twoLegsDifference = false;

    // The keys of the one who throws
    bool canThrow = false; ///< at an open number
    bool canMiss = false;  ///< also while somebody else is on view
    bool canRemove = false;
    bool canEnter = false; ///< the visit is whole
    bool canUndo = false;

    bool operator==(const CricketView &) const = default;
};

CricketView cricketView(const CricketGame &game, bool locked);

QList<ParticipantView> cricketParticipants(const CricketGame &game);

/// Whether no person has thrown in the match yet.
bool isJustStarted(const CricketGame &game);

} // namespace tarnwick
