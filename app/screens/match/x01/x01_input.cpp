/*
 * Turns the state of an X01 match into a view for the pads, and key presses into events for the
 * match's state holder. x01InputView derives the whole view afresh from the state and the page's
 * lock. X01Input keeps the latest one, and update replaces it and signals when a state change or a
 * new lock makes it differ. Methods such as typeDigit and enterVisit test the flags of that stored
 * view before they add an event, and the outcome comes back through stateChanged.
 */
#include "screens/match/x01/x01_input.h"

#include "games/x01/checkout.h"
#include "screens/match/shared/match_view.h"

#include <numeric>

namespace tarnwick
{

/// Whose input is on view, null when there is nobody.
static const IX01Participant *shownParticipant(const X01Game &game)
{
    if (!game.viewParticipantId.isEmpty())
        return game.participants.find(game.viewParticipantId);
    return currentParticipant(game);
}

static QList<X01RouteView> viewsOf(const QList<CheckoutRoute> &routes)
{
    QList<X01RouteView> views;
    for (const CheckoutRoute &route : routes) {
        X01RouteView &view = views.emplace_back();
        for (const Dart dart : route.darts)
            view.darts.append(dartLabel(dart));
        view.leaves = route.leaves;
    }
    return views;
}

/// The visit as far as it was entered, and what is left after it.
static void showVisit(X01InputView &view, const X01GameScore &score, int remaining)
{
    // Darts are summed from the points stored with them, while typed visits are made of checked
    // scores plus the number still being typed.
    if (view.dartByDart) {
        const X01ScorePerDart &darts = score.typedScorePerDart;
        for (const auto &dart : {darts.dart1, darts.dart2, darts.dart3}) {
            if (dart) {
                view.darts.append(dart->label);
                view.dartPoints.append(dart->number);
            }
        }
        const int thrown = std::accumulate(view.dartPoints.begin(), view.dartPoints.end(), 0);
        // More points than remain leave the score as it was: with 40 remaining and 60 thrown, left
        // stays 40 while the big number shows 60. With 25 thrown, left is 15.
        view.left = thrown > remaining ? remaining : remaining - thrown;
        view.isVisitShown = !view.darts.isEmpty();
        view.bigNumber = view.isVisitShown ? thrown : remaining;
    } else {
        const int typed = score.typedScore.number;
        view.checkedScores = score.checkedScoresLog;
        view.checkedSum = std::accumulate(view.checkedScores.begin(), view.checkedScores.end(), 0);
        // The number being typed isn't taken off until it is checked. With 501 remaining, 60 and
        // 45 checked and 20 being typed, left is 396 and the big number is 20.
        view.left = remaining - view.checkedSum;
        view.isVisitShown = typed != 0;
        view.bigNumber = view.isVisitShown ? typed : view.left;
    }
}

// True in a later set or leg, when the current participant isn't the first in the list, or when
// that participant has a visit in the log. There must be a current participant, as the pointer is
// dereferenced unchecked.
static bool isAnythingThrown(const X01Game &game)
{
    const X01GameSettings &settings = game.settings;
    return settings.currentSet > 1 || settings.currentLeg > 1 ||
           game.participants.indexOf(game.currentParticipantId) > 0 ||
           !gameScoreOf(*currentParticipant(game)).scoreLog.isEmpty();
}

// The visit and the routes belong to the participant on view, but the keys further down belong to
// the one who throws, and these can be two different participants. With nobody on view, the
// visit's fields keep their defaults.
X01InputView x01InputView(const X01GameState &state, bool locked)
{
    const X01Game game = withLastLeg(state.game);
    X01InputView view;
    view.dartByDart = game.settings.scoreInputType == X01ScoreInputType::darts;
    if (const IX01Participant *shown = shownParticipant(game)) {
        const X01GameScore &score = gameScoreOf(*shown);
        showVisit(view, score, score.remainingScore.number);
        if (game.status != GameStatus::finished) {
            const auto suggestion = checkoutSuggestion(score, game.settings);
            view.routes = viewsOf(suggestion.routes);
            view.noRoute = suggestion.text;
        }
    }

    view.canSwitchInput = !state.scoringBotName;
    view.locked = locked || !isPersonToThrow(game);
    // All the flags set in here stay false while locked. The lock also covers the case that no
    // person is to throw, which is why currentParticipant is dereferenced only in here.
    if (!view.locked) {
        const X01GameScore &score = gameScoreOf(*currentParticipant(game));
        // Has to be set before canThrow, which reads it.
        view.canEnter = canEnterVisit(game);
        // After three checked scores, such as 20, 5 and 1, no further digit is taken.
        view.canType = !view.dartByDart && score.checkedScoresLog.size() < 3;
        view.canThrow =
            view.dartByDart && !view.canEnter; // a visit is whole when it can be entered
        view.canCheck = canCheckTypedScore(game);
        view.canUndo = isAnythingThrown(game);
    }

    if (const auto &question = state.question) {
        view.isAsking = true;
        view.fewestDarts = question->fewestDarts.value_or(0);
        view.mostAtDouble = question->mostAtDouble;
    }
    return view;
}

// m_view is built from m_match and m_locked, so both have to be declared before it in the class.
X01Input::X01Input(std::shared_ptr<X01GameStateHolder> match, QObject *parent)
    : QObject(parent)
    , m_match(std::move(match))
    , m_view(x01InputView(m_match->state(), m_locked))
{
    connect(m_match.get(), &StateHolderBase::stateChanged, this, &X01Input::update);
}

void X01Input::setLocked(bool locked)
{
    if (std::exchange(m_locked, locked) != locked)
        update();
}

void X01Input::update()
{
    X01InputView view = x01InputView(m_match->state(), m_locked);
    // State changes that leave the view equal end here, so QML doesn't reevaluate its bindings for
    // them.
    if (view == m_view)
        return;
    m_view = std::move(view);
    Q_EMIT viewChanged();
}

void X01Input::typeDigit(int digit)
{
    if (m_view.canType)
        m_match->add(X01DigitTyped{digit});
}

void X01Input::checkTypedScore()
{
    if (m_view.canCheck)
        m_match->add(X01InputEdited{X01InputEdit::checkTypedScore});
}

void X01Input::enterDart(int number, int multiplier)
{
    const Dart dart{number, multiplier};
    // Refuses a treble bull; every other number and multiplier passes this test.
    const bool exists = number != bull.number || multiplier < 3;
    if (m_view.canThrow && exists)
        m_match->add(X01DartEntered{{.number = dart.points(), .label = tarnwick::dartLabel(dart)}});
}

void X01Input::removeLast()
{
    if (m_view.locked)
        return;
    // Goes backwards through the visit: in number mode the digits of the typed score go first, and
    // once it is 0 the last checked score goes.
    const auto edit = m_view.dartByDart     ? X01InputEdit::removeLastDart
                      : m_view.isVisitShown ? X01InputEdit::removeLastDigit
                                            : X01InputEdit::removeLastCheckedScore;
    m_match->add(X01InputEdited{edit});
}

void X01Input::removeAll()
{
    if (m_view.locked)
        return;
    if (m_view.dartByDart) {
        m_match->add(X01InputEdited{X01InputEdit::clearDarts});
    } else {
        m_match->add(X01InputEdited{X01InputEdit::clearTypedScore});
        m_match->add(X01InputEdited{X01InputEdit::clearCheckedScores});
    }
}

void X01Input::enterVisit()
{
    if (!m_view.canEnter)
        return;
    // The qualified name is needed because the method hides the free function of the same name.
    // The result holds a visit to submit, or a score that isn't allowed, which is signalled and
    // adds no event.
    const X01EnteredVisit entered = tarnwick::enterVisit(m_match->game());
    if (entered.visit)
        m_match->add(X01VisitSubmitted{*entered.visit, turnOf(m_match->game())});
    else if (entered.notAllowed)
        Q_EMIT scoreNotAllowed(*entered.notAllowed);
}

void X01Input::undoVisit()
{
    if (m_view.canUndo)
        m_match->add(VisitUndone{});
}

void X01Input::switchInput(bool dartByDart)
{
    if (!m_view.canSwitchInput || dartByDart == m_view.dartByDart)
        return;
    // The settings are copied and sent whole, so everything but the input type stays as it is in
    // the match.
    X01GameSettings settings = m_match->game().settings;
    settings.scoreInputType = dartByDart ? X01ScoreInputType::darts : X01ScoreInputType::numbers;
    m_match->add(SettingsChanged<X01Game>{settings});
}

void X01Input::giveDarts(int atDouble, int used)
{
    m_match->add(X01DartsGiven{{.atDouble = atDouble, .used = used}});
}

QString X01Input::dartLabel(int number, int multiplier) const
{
    return tarnwick::dartLabel({number, multiplier});
}

} // namespace tarnwick
