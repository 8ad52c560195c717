/*
 * Derives from an Around-the-Clock game what its page shows, without changing the game. Targets
 * are handled by their place in the round, from 0 for the 1 up to 20 for the bull, and labels and
 * targets both keep that order. The round belongs to the participant on view, whereas the open
 * darts are those of the thrower, and the two can differ.
 */
#include "screens/match/atc/atc_match_view.h"

#include "games/dart.h"
#include "statistics/numbers.h"
#include "ui/dartboard.h"

#include <numeric>

using namespace Qt::StringLiterals;

namespace tarnwick
{

static constexpr int allTargets = 21; // 1 to 20 and the bull

QString atcTargetLabel(AtcTargetMode mode, int target)
{
    if (target == atcRoundFinished)
        return u"FIN"_s;
    // The multiplier is one above the mode's value, so the order of AtcTargetMode counts.
    return dartLabel(target == bull.number ? bull : Dart{target, int(mode) + 1});
}

static int placeOf(int target)
{
    // The 20 has place 19; anything above it counts as the bull, at place 20.
    return target > 20 ? allTargets - 1 : target - 1;
}

/// Follows the darts of the leg from target to target.
static QList<int> targetsOf(const AtcGame &game, const AtcGameScore &score)
{
    QList<int> targets(allTargets, Dartboard::Ahead);
    int place = 0;
    for (const AtcScore &visit : score.scoreLog) {
        for (const int hit : visit.history) {
            targets[place] = hit ? Dartboard::Hit : Dartboard::Missed;
            // A miss stays on its target, so a later hit there overwrites it. Darts 0, 1, 0 leave
            // the first target Hit and the second Missed; with oneDartPerDouble each dart moves
            // on, which gives Missed, Hit, Missed.
            if (hit || game.settings.oneDartPerDouble)
                place = std::min(place + 1, allTargets - 1);
        }
    }
    // Set last, so that the target to throw at shows as Current even if it has been missed
    // already.
    if (game.status != GameStatus::finished && score.currentTarget != atcRoundFinished)
        targets[placeOf(score.currentTarget)] = Dartboard::Current;
    return targets;
}

AtcRoundView atcRound(const AtcGame &game)
{
    const AtcGameSettings &settings = game.settings;
    AtcRoundView view{.targetMode = textOf(settings.targetMode)};
    for (int place = 0; place < allTargets; ++place)
        view.labels.append(
            atcTargetLabel(settings.targetMode, place < 20 ? place + 1 : bull.number));

    const QString &viewed = game.viewParticipantId;
    const QString &shown = viewed.isEmpty() ? game.currentParticipantId : viewed;
    if (const IAtcParticipant *participant = game.participants.find(shown)) {
        const AtcGameScore &score = gameScoreOf(*participant);
        view.targets = targetsOf(game, score);
        view.place =
            game.status == GameStatus::finished ? allTargets - 1 : placeOf(score.currentTarget);
        view.participantId = shown;
        view.color = colorOf(*participant);
    }
    const IAtcParticipant *thrower = currentParticipant(game);
    if (thrower && game.status == GameStatus::onGoing) {
        if (const AtcScore *visit = openVisit(gameScoreOf(*thrower).scoreLog))
            view.darts = visit->history;
    }
    return view;
}

QList<ParticipantView> atcParticipants(const AtcGame &game)
{
    QList<ParticipantView> views;
    for (const auto &[uid, participant] : game.participants) {
        const AtcGameScore &score = gameScoreOf(participant);
        const int hits =
            std::accumulate(score.scoreLog.begin(), score.scoreLog.end(), 0,
                            [](int sum, const AtcScore &visit) { return sum + visit.hits; });
        // Without darts the rate is 0 instead of a division by zero; 3 hits with 4 darts give 75.
        const double rate = score.dartsThrown ? 100.0 * hits / score.dartsThrown : 0;
        ParticipantView view = participantView(game, participant);
        view.figure = atcTargetLabel(game.settings.targetMode, score.currentTarget);
        view.isThrough = score.currentTarget == atcRoundFinished;
        view.hits = hits;
        view.statistics = {QString::number(hits), QString::number(score.dartsThrown),
                           formatStatValue(truncateToTwoDecimals(rate))};
        views.append(view);
    }
    return views;
}

} // namespace tarnwick
