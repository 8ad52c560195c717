// A Cricket match from its setup to its end: takes what the screens send and emits its state.
#pragma once

#include "games/cricket/cricket_rules.h"
#include "games/match_state_holder.h"

namespace tarnwick
{

using CricketGameState = MatchState<CricketGame>;

// Events

/// A dart of the visit in progress; see cricketDart().
struct CricketDartEntered {
    static constexpr auto name = "CricketDartEntered";
    static constexpr Lane lane = playLane;
    CricketScore dart;
};

struct CricketLastDartRemoved {
    static constexpr auto name = "CricketLastDartRemoved";
    static constexpr Lane lane = playLane;
};

/// The three darts are right: the turn passes on.
struct CricketVisitSubmitted {
    static constexpr auto name = "CricketVisitSubmitted";
    static constexpr Lane lane = playLane;
};

/// A type of its own, not an alias: its short name keeps errors readable and object files small.
struct CricketEvent
    : MatchEvent<CricketGame, CricketDartEntered, CricketLastDartRemoved, CricketVisitSubmitted> {
    using variant::variant;
};

// Messages

/// A dart was entered.
struct CricketTargetHitNotice {
    int number = 0; ///< 0 for a miss
};

using CricketMessage = std::variant<MatchStarted, CricketTargetHitNotice, LegWon, MatchFinished>;

class CricketGameStateHolder final
    : public MatchStateHolder<CricketGameStateHolder, CricketGameState, CricketEvent>
{
public:
    static constexpr int mostParticipants = anyNumber;

    using MatchStateHolder::MatchStateHolder;

    const char *name() const override { return "CricketGameStateHolder"; }

    Channel<CricketMessage> messages;

private:
    friend MatchStateHolder;
    using MatchStateHolder::on;

    void on(const CricketDartEntered &e);
    void on(const CricketLastDartRemoved &e);
    void on(const CricketVisitSubmitted &e);
    QCoro::Task<> throwBotVisit(std::chrono::milliseconds pause);

    void endVisit(CricketGame game);
};

// Compiled once, in the .cpp file: this takes long.
extern template class StateHolder<CricketGameState, CricketEvent>;
extern template class MatchStateHolder<CricketGameStateHolder, CricketGameState, CricketEvent>;

} // namespace tarnwick
