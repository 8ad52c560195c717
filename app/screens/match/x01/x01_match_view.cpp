/*
 * Picks out of an X01 game what its page shows: the rules in force, and for each participant the
 * points left, the last visit and three figures. x01Participants starts from the participantView
 * shared by match pages and fills in the X01 fields, in the order of the game's participants.
 */
#include "screens/match/x01/x01_match_view.h"

#include "statistics/numbers.h"

using namespace Qt::StringLiterals;

namespace tarnwick
{

X01RulesView x01Rules(const X01GameSettings &settings)
{
    return {.points = settings.points,
            .doubleIn = settings.doubleIn,
            .doubleOut = settings.doubleOut,
            .masterOut = settings.masterOut,
            .dartByDart = settings.scoreInputType == X01ScoreInputType::darts,
            .twoLegsDifference = settings.twoLegsDifference};
}

static QString lastScoreOf(const QList<X01Score> &visits)
{
    // An empty log has no last visit to read, so a dash stands in. A bust shows as a word,
    // whatever number was stored with it.
    if (visits.isEmpty())
        return u"-"_s;
    return visits.last().isBust ? u"Bust"_s : QString::number(visits.last().number);
}

/// Average of a visit, darts for a leg, and the share of hits among the darts at a double.
static QStringList figuresOf(const X01Statistics &statistics)
{
    return {formatStatValue(statistics.roundScore.avg), formatStatValue(statistics.dartsPerLeg.avg),
            formatStatValue(hitRateOf(statistics.hitAttempts))};
}

QList<ParticipantView> x01Participants(const X01Game &game)
{
    QList<ParticipantView> views;
    for (const auto &[uid, participant] : game.participants) {
        const X01GameScore &score = gameScoreOf(participant);
        // The participant is a variant, so std::visit reaches the statistics of whichever type it
        // holds. The return type `auto &` hands back a reference; plain `auto` would copy them.
        const auto &statistics = std::visit(
            [](const auto &p) -> auto & { return p.gameStatistics; }, participant);
        ParticipantView view = participantView(game, participant);
        view.figure = QString::number(score.remainingScore.number);
        view.lastScore = lastScoreOf(score.scoreLog);
        view.statistics = figuresOf(statistics.matchStats);
        views.append(view);
    }
    return views;
}

} // namespace tarnwick
