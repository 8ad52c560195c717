// An X01 match from its setup to its end: takes what the screens send and emits its state.
#pragma once

#include "games/match_state_holder.h"
#include "games/question.h"
#include "games/x01/score_input.h"
#include "games/x01/x01_rules.h"

namespace tarnwick
{

struct X01GameState : MatchState<X01Game> {
    std::optional<X01DartsQuestion> question; ///< waits for X01DartsGiven; no other play till then
};

// Events

/// The thrower's visit is complete; see enterVisit(). `turn` is the one in which it was entered.
struct X01VisitSubmitted {
    static constexpr auto name = "X01VisitSubmitted";
    static constexpr Lane lane = playLane;
    X01Score visit;
    Turn turn;
};

/// Answers the state's question.
struct X01DartsGiven {
    static constexpr auto name = "X01DartsGiven";
    static constexpr Lane lane = atOnce;
    X01Darts darts;
};

struct X01DigitTyped {
    static constexpr auto name = "X01DigitTyped";
    static constexpr Lane lane = playLane;
    int digit = 0;
};

struct X01DartEntered {
    static constexpr auto name = "X01DartEntered";
    static constexpr Lane lane = playLane;
    X01Score dart;
};

struct X01InputEdited {
    static constexpr auto name = "X01InputEdited";
    static constexpr Lane lane = playLane;
    X01InputEdit edit = X01InputEdit::clearTypedScore;
};

/// A type of its own, not an alias: its short name keeps errors readable and object files small.
struct X01Event : MatchEvent<X01Game, X01VisitSubmitted, X01DartsGiven, X01DigitTyped,
                             X01DartEntered, X01InputEdited> {
    using variant::variant;
};

// Messages

/// A visit that the score caller can call; it can come twice for the same visit.
struct ScoreCallRequest {
    QString visitId;
    int score = 0;
    std::optional<int> remaining; ///< of the person who throws next
    VisitWins wins;
    bool isBust = false;
};

using X01Message = std::variant<MatchStarted, ScoreCallRequest, MatchFinished>;

class X01GameStateHolder final : public MatchStateHolder<X01GameStateHolder, X01GameState, X01Event>
{
public:
    static constexpr int mostParticipants = 6;

    using MatchStateHolder::MatchStateHolder;

    const char *name() const override { return "X01GameStateHolder"; }
    void close() override;

    Channel<X01Message> messages;

private:
    friend MatchStateHolder;
    using MatchStateHolder::on;

    Lane laneOf(const X01Event &event) const override;
    void matchReplaced() override;

    void on(const SettingsChanged<X01Game> &e);
    void on(const SaveMatchRequested &e);
    void on(const X01DigitTyped &e);
    void on(const X01DartEntered &e);
    void on(const X01InputEdited &e);
    void on(const X01DartsGiven &e);
    QCoro::Task<> on(const X01VisitSubmitted &e);
    QCoro::Task<> throwBotVisit(std::chrono::milliseconds pause);

    template <class Edit>
    void changeInput(const char *event, Edit edit);
    QCoro::Task<> play(X01Score visit);

    Question<X01Darts> m_question;
};

// Compiled once, in the .cpp file: this takes long.
extern template class StateHolder<X01GameState, X01Event>;
extern template class MatchStateHolder<X01GameStateHolder, X01GameState, X01Event>;

} // namespace tarnwick
