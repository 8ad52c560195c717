/*
 * Plays Around the Clock against a team whose member is switched in the middle of a visit. The
 * whole visit moves to the member who threw last, and an undo takes back just the last dart.
 */
#include "games/atc/atc_game_state_holder.h"
#include "tests/games/test_match.h"

using namespace tarnwick;

class TestAtcRules : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void visitBelongsToWhoThrewItsLastDart()
    {
        TestMatch<AtcGameStateHolder> match;
        match.start({},
                    AtcTeam{.currentPlayerId = u"Cem"_s,
                            .uid = u"Lions"_s,
                            .players = {AtcPlayer{.uid = u"Cem"_s}, AtcPlayer{.uid = u"Dee"_s}}});
        // Looks the team up on each call, so the counts are those after the latest event.
        const auto visitsOfMembers = [&] {
            const auto &team = std::get<AtcTeam>(match.game().participants.at(1).second);
            return QList{team.players.at(0).gameScore.scoreLog.size(),
                         team.players.at(1).gameScore.scoreLog.size()};
        };
        // Three darts are Ann's visit; the fourth is Cem's first.
        for (int dart = 0; dart < 4; ++dart)
            match.add(AtcDartHit{});
        QCOMPARE(visitsOfMembers(), (QList<qsizetype>{1, 0}));
        match.add(TeamPlayerSelected{u"Lions"_s, u"Dee"_s});
        match.add(AtcDartHit{});
        QCOMPARE(visitsOfMembers(), (QList<qsizetype>{0, 1}));
        // The miss is the visit's third dart and ends it. Undoing it reopens the visit with Dee to
        // throw and two darts to her name, Cem's included.
        match.add(AtcDartMissed{});
        match.add(VisitUndone{});
        const auto &team = std::get<AtcTeam>(match.game().participants.at(1).second);
        QCOMPARE(team.currentPlayerId, u"Dee"_s);
        QCOMPARE(team.players.at(1).gameStatistics.matchStats.dartsThrown, 2);
        QCOMPARE(team.players.at(0).gameStatistics.matchStats.dartsThrown, 0);
    }
};

QTEST_GUILESS_MAIN(TestAtcRules)
#include "test_atc_rules.moc"
