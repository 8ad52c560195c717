// An Around-the-Clock match from its setup to its end: takes what the screens send and emits its
// state.
#pragma once

#include "games/atc/atc_rules.h"
#include "games/match_state_holder.h"

namespace tarnwick
{

using AtcGameState = MatchState<AtcGame>;

// Events: each dart as its thrower judges it

struct AtcDartHit {
    static constexpr auto name = "AtcDartHit";
    static constexpr Lane lane = playLane;
};

struct AtcDartMissed {
    static constexpr auto name = "AtcDartMissed";
    static constexpr Lane lane = playLane;
};

/// A type of its own, not an alias: its short name keeps errors readable and object files small.
struct AtcEvent : MatchEvent<AtcGame, AtcDartHit, AtcDartMissed> {
    using variant::variant;
};

using AtcMessage = std::variant<MatchStarted, LegWon, MatchFinished>;

class AtcGameStateHolder final : public MatchStateHolder<AtcGameStateHolder, AtcGameState, AtcEvent>
{
public:
    static constexpr int mostParticipants = anyNumber;

    using MatchStateHolder::MatchStateHolder;

    const char *name() const override { return "AtcGameStateHolder"; }

    Channel<AtcMessage> messages;

private:
    friend MatchStateHolder;
    using MatchStateHolder::on;

    void on(const AtcDartHit &);
    void on(const AtcDartMissed &);
    void on(const VisitUndone &e);
    QCoro::Task<> throwBotVisit(std::chrono::milliseconds pause);

    void throwDart(bool isHit);
};

// Compiled once, in the .cpp file: this takes long.
extern template class StateHolder<AtcGameState, AtcEvent>;
extern template class MatchStateHolder<AtcGameStateHolder, AtcGameState, AtcEvent>;

} // namespace tarnwick
