/*
 * Listens to one match and passes its visits on as calls. Each message goes through announce(),
 * which drops it when the caller is switched off, has planScoreCall() put it together with the
 * settings of that moment and gives the plan to the player. The player is shared between
 * announcers, so s_caller notes the newest one, and only that one may silence the player when it
 * goes.
 */
#include "audio/score_call_announcer.h"

#include "games/match_rules.h"

namespace tarnwick
{

/// Whose calls are heard. The page of the next match comes before the old one has gone.
static ScoreCallAnnouncer *s_caller = nullptr;

ScoreCallAnnouncer::ScoreCallAnnouncer(std::shared_ptr<X01GameStateHolder> match,
                                       std::shared_ptr<CallPlayer> player,
                                       std::shared_ptr<ScoreCallerSettingsStore> store)
    : m_match(std::move(match))
    , m_player(std::move(player))
    , m_store(std::move(store))
{
    // The id of the visit called last decides how much is said: a new id gets the full call, and
    // the same id once more gets only the remaining score.
    m_messages = m_match->messages.subscribe([this](const X01Message &message) {
        if (std::holds_alternative<MatchStarted>(message)) {
            announceTurnStart();
        } else if (const auto *call = std::get_if<ScoreCallRequest>(&message)) {
            // A visit whose darts were asked for comes again, with what is left.
            const bool isKnown = std::exchange(m_lastVisitId, call->visitId) == call->visitId;
            announce(*call, isKnown);
        }
    });
    m_volume = QObject::connect(m_store.get(), &ScoreCallerSettingsStore::changed,
                                [this] { m_player->setVolume(m_store->volume()); });
    // Comes before announceTurnStart(), or it would cut off the first call of this match along
    // with those of the old one.
    if (std::exchange(s_caller, this))
        m_player->stop();
    announceTurnStart();
}

ScoreCallAnnouncer::~ScoreCallAnnouncer()
{
    QObject::disconnect(m_volume);
    // A newer announcer has taken over and has already stopped the old calls; stopping here would
    // silence its own.
    if (s_caller != this)
        return;
    s_caller = nullptr;
    m_player->stop();
}

/// Calls what the first leg starts from.
void ScoreCallAnnouncer::announceTurnStart()
{
    const X01Game &game = m_match->game();
    const auto hasYetToThrow = [](const auto &participant) {
        return gameScoreOf(participant.second).scoreLog.isEmpty();
    };
    // One participant without a visit in the log is enough: if the first has thrown and the second
    // hasn't, the score is still called.
    if (!isPersonToThrow(game) || std::ranges::none_of(game.participants, hasYetToThrow))
        return;
    ScoreCallRequest start;
    start.remaining = gameScoreOf(*currentParticipant(game)).remainingScore.number;
    // Only `remaining` is filled in, so `remainingOnly` must be true, or the default score would
    // be called too. A start that can't be finished gives an empty plan and stays silent.
    announce(start, true);
}

void ScoreCallAnnouncer::announce(const ScoreCallRequest &call, bool remainingOnly)
{
    if (!m_store->isEnabled())
        return;
    const CallPlan plan = planScoreCall(call, m_store->settings(), remainingOnly);
    if (!plan.isEmpty())
        m_player->play(plan, m_store->volume());
}

} // namespace tarnwick
