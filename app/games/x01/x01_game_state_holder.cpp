#include "games/x01/x01_game_state_holder.h"

#include "games/x01/x01_bot.h"

namespace tarnwick
{

template class StateHolder<X01GameState, X01Event>;
template class MatchStateHolder<X01GameStateHolder, X01GameState, X01Event>;

void X01GameStateHolder::close()
{
    m_question.close(X01Darts{}); // a visit counts without its answer too
    MatchStateHolder::close();
}

Lane X01GameStateHolder::laneOf(const X01Event &event) const
{
    Lane lane = MatchStateHolder::laneOf(event);
    // What the user does while a visit waits for its darts isn't meant for the next turn.
    if (lane == playLane && m_question.isOpen())
        lane.scheduling = Scheduling::DropWhileRunning;
    return lane;
}

void X01GameStateHolder::matchReplaced()
{
    m_question.close();
}

void X01GameStateHolder::on(const SettingsChanged<X01Game> &e)
{
    change(e.name, [&](X01GameState &next) {
        const bool wasDoubleOut = next.game.settings.doubleOut;
        X01GameSettings &settings = next.game.settings = e.settings;
        // Double out and master out exclude each other; the one just chosen holds.
        if (settings.doubleOut && settings.masterOut)
            (wasDoubleOut ? settings.doubleOut : settings.masterOut) = false;
    });
    keepSettings();
}

void X01GameStateHolder::on(const SaveMatchRequested &e)
{
    // What is stored goes on from a whole turn, so an open question stays without its answer.
    m_question.close(X01Darts{});
    MatchStateHolder::on(e);
}

template <class Edit>
void X01GameStateHolder::changeInput(const char *event, Edit edit)
{
    if (!isPersonToThrow(game()))
        return;
    change(event, [&](X01GameState &next) {
        std::visit([&](auto &thrower) { edit(thrower.gameScore); },
                   next.game.participants[next.game.currentParticipantId]);
    });
}

void X01GameStateHolder::on(const X01DigitTyped &e)
{
    changeInput(e.name, [&](X01GameScore &score) { typeDigit(score, e.digit); });
}

void X01GameStateHolder::on(const X01DartEntered &e)
{
    changeInput(e.name, [&](X01GameScore &score) { enterDart(score, e.dart); });
}

void X01GameStateHolder::on(const X01InputEdited &e)
{
    changeInput(e.name, [&](X01GameScore &score) { editInput(score, e.edit); });
}

void X01GameStateHolder::on(const X01DartsGiven &e)
{
    m_question.close(e.darts);
}

QCoro::Task<> X01GameStateHolder::on(const X01VisitSubmitted &e)
{
    if (isPersonToThrow(game()) && e.turn == turnOf(game()))
        co_await play(e.visit);
}

QCoro::Task<> X01GameStateHolder::throwBotVisit(std::chrono::milliseconds pause)
{
    const X01Score visit = botVisit([&] { return x01BotVisit(game(), m_services.chance); });
    const bool isItsTurn = co_await waitInTurn(turnOf(game()), pause * visit.dartsUsed);
    if (isItsTurn)
        co_await play(visit);
}

QCoro::Task<> X01GameStateHolder::play(X01Score visit)
{
    const auto emit = [this](X01Game game, std::optional<X01DartsQuestion> question) {
        change(X01VisitSubmitted::name, [&](X01GameState &next) {
            next.game = std::move(game);
            next.question = question;
        });
    };

    auto [next, wins, question] = applyX01Visit(game(), visit);
    ScoreCallRequest call{visit.uid, visit.number, {}, wins, visit.isBust};
    if (question && isPersonToThrow(next)) {
        // The visit counts even if the program ends before there is an answer.
        const X01Game counted = completeTurn(recordX01Darts(next, {}), wins);
        if (wins.match)
            add(FinalSaveRequested<X01Game>{counted});
        else
            saveDraft(counted);
        m_question.open();
        emit(next, question);
        messages.post(call);
        const std::optional<X01Darts> darts = co_await m_question;
        if (!darts)
            co_return;
        next = recordX01Darts(game(), *darts);
    }
    emit(completeTurn(std::move(next), wins), std::nullopt);

    saveVisit(wins);
    if (const IX01Participant *nextThrower = currentParticipant(game()); !isBot(*nextThrower))
        call.remaining = gameScoreOf(*nextThrower).remainingScore.number;
    messages.post(call);
    if (wins.match)
        messages.post(MatchFinished{});
    letBotThrow();
}

} // namespace tarnwick
