// The stored types as files know them: their ids, and what each holds. Whatever this test finds
// changed can't be read from files that exist.
#include "storage/model/model.h"

#include <QCryptographicHash>
#include <QSet>
#include <QTest>

using namespace tarnwick;

namespace
{

struct Expected {
    const char *name;
    int properties;
    int lastPropertyId;
    int toOne;
    int toMany;
};

// In the order of the ids, from 1.
constexpr Expected table[] = {
    {"AppSettingsModel", 8, 11, 0, 0},
    {"CricketGameModel", 10, 10, 2, 3},
    {"CricketGameScoreModel", 7, 7, 3, 0},
    {"CricketGameSettingsModel", 14, 14, 1, 1},
    {"CricketPlayerAggStatsModel", 13, 13, 1, 1},
    {"CricketPlayerAggStatsTargetNumbersModel", 11, 11, 1, 0},
    {"CricketPlayerGameScoreModel", 5, 5, 2, 2},
    {"CricketPlayerGameStatisticsModel", 4, 4, 2, 2},
    {"CricketPlayerLegsAndSetsLogsModel", 11, 11, 1, 0},
    {"CricketPlayerLegsAndSetsWinsModel", 4, 4, 0, 0},
    {"CricketPlayerLegsStatisticsModel", 10, 10, 1, 1},
    {"CricketPlayerLegsStatsTargetNumbersModel", 11, 11, 1, 0},
    {"CricketPlayerMatchStatisticsModel", 8, 8, 1, 1},
    {"CricketPlayerMatchStatsTargetNumbersModel", 11, 11, 1, 0},
    {"CricketPlayerModel", 11, 11, 4, 0},
    {"CricketPlayerScoreLogScoreModel", 9, 9, 1, 0},
    {"CricketPlayerSetsStatisticsModel", 9, 9, 1, 1},
    {"CricketPlayerSetsStatsTargetNumbersModel", 11, 11, 1, 0},
    {"CricketScoreModel", 8, 8, 0, 0},
    {"CricketTargetNumberModel", 6, 6, 1, 0},
    {"CricketTeamAggStatsModel", 13, 13, 1, 1},
    {"CricketTeamAggStatsTargetNumbersModel", 11, 11, 1, 0},
    {"CricketTeamGameScoreModel", 5, 5, 2, 2},
    {"CricketTeamGameStatisticsModel", 4, 4, 2, 2},
    {"CricketTeamLegsAndSetsLogsModel", 12, 12, 1, 0},
    {"CricketTeamLegsAndSetsWinsModel", 4, 4, 0, 0},
    {"CricketTeamLegsStatisticsModel", 10, 10, 1, 1},
    {"CricketTeamLegsStatsTargetNumbersModel", 11, 11, 1, 0},
    {"CricketTeamMatchStatisticsModel", 8, 8, 1, 1},
    {"CricketTeamMatchStatsTargetNumbersModel", 11, 11, 1, 0},
    {"CricketTeamModel", 10, 10, 3, 1},
    {"CricketTeamScoreLogScoreModel", 10, 10, 1, 0},
    {"CricketTeamSetsStatisticsModel", 9, 9, 1, 1},
    {"CricketTeamSetsStatsTargetNumbersModel", 11, 11, 1, 0},
    {"PlayerModel", 6, 6, 1, 1},
    {"TeamModel", 5, 5, 1, 1},
    {"UserModel", 4, 4, 0, 2},
    {"X01GameModel", 10, 10, 2, 3},
    {"X01GameSettingsModel", 15, 15, 1, 0},
    {"X01PlayerAggStatsCheckoutIntervalsModel", 8, 8, 0, 0},
    {"X01PlayerAggStatsCheckoutMinAvgMaxModel", 5, 5, 0, 0},
    {"X01PlayerAggStatsDartsPerLegMinAvgMaxModel", 5, 5, 0, 0},
    {"X01PlayerAggStatsHitAttemptsModel", 4, 4, 0, 0},
    {"X01PlayerAggStatsModel", 28, 29, 8, 0},
    {"X01PlayerAggStatsOneDartScoreMinAvgMaxModel", 5, 5, 0, 0},
    {"X01PlayerAggStatsRoundScoreMinAvgMaxModel", 5, 5, 0, 0},
    {"X01PlayerAggStatsScoreIntervalsModel", 9, 9, 0, 0},
    {"X01PlayerGameScoreModel", 6, 6, 4, 2},
    {"X01PlayerGameStatsModel", 5, 5, 3, 2},
    {"X01PlayerLegsAndSetsLogsModel", 12, 12, 1, 0},
    {"X01PlayerLegsAndSetsWinsModel", 4, 4, 0, 0},
    {"X01PlayerLegsStatsCheckoutIntervalsModel", 8, 8, 0, 0},
    {"X01PlayerLegsStatsCheckoutMinAvgMaxModel", 5, 5, 0, 0},
    {"X01PlayerLegsStatsDartsPerLegMinAvgMaxModel", 5, 5, 0, 0},
    {"X01PlayerLegsStatsHitAttemptsModel", 4, 4, 0, 0},
    {"X01PlayerLegsStatsModel", 20, 21, 8, 0},
    {"X01PlayerLegsStatsOneDartScoreMinAvgMaxModel", 5, 5, 0, 0},
    {"X01PlayerLegsStatsRoundScoreMinAvgMaxModel", 5, 5, 0, 0},
    {"X01PlayerLegsStatsScoreIntervalsModel", 9, 9, 0, 0},
    {"X01PlayerMatchStatsCheckoutIntervalsModel", 8, 8, 0, 0},
    {"X01PlayerMatchStatsCheckoutMinAvgMaxModel", 5, 5, 0, 0},
    {"X01PlayerMatchStatsDartsPerLegMinAvgMaxModel", 5, 5, 0, 0},
    {"X01PlayerMatchStatsHitAttemptsModel", 4, 4, 0, 0},
    {"X01PlayerMatchStatsModel", 19, 20, 9, 0},
    {"X01PlayerMatchStatsOneDartScoreMinAvgMaxModel", 5, 5, 0, 0},
    {"X01PlayerMatchStatsRoundScoreMinAvgMaxModel", 5, 5, 0, 0},
    {"X01PlayerMatchStatsScoreIntervalsModel", 9, 9, 0, 0},
    {"X01PlayerModel", 11, 13, 4, 0},
    {"X01PlayerRemainingScoreModel", 10, 10, 1, 0},
    {"X01PlayerScoreLogScoreModel", 10, 10, 1, 0},
    {"X01PlayerSetsStatsCheckoutIntervalsModel", 8, 8, 0, 0},
    {"X01PlayerSetsStatsCheckoutMinAvgMaxModel", 5, 5, 0, 0},
    {"X01PlayerSetsStatsDartsPerLegMinAvgMaxModel", 5, 5, 0, 0},
    {"X01PlayerSetsStatsHitAttemptsModel", 4, 4, 0, 0},
    {"X01PlayerSetsStatsModel", 19, 20, 8, 0},
    {"X01PlayerSetsStatsOneDartScoreMinAvgMaxModel", 5, 5, 0, 0},
    {"X01PlayerSetsStatsRoundScoreMinAvgMaxModel", 5, 5, 0, 0},
    {"X01PlayerSetsStatsScoreIntervalsModel", 9, 9, 0, 0},
    {"X01TeamAggStatsCheckoutIntervalsModel", 8, 8, 0, 0},
    {"X01TeamAggStatsCheckoutMinAvgMaxModel", 5, 5, 0, 0},
    {"X01TeamAggStatsDartsPerLegMinAvgMaxModel", 5, 5, 0, 0},
    {"X01TeamAggStatsHitAttemptsModel", 4, 4, 0, 0},
    {"X01TeamAggStatsModel", 28, 29, 8, 0},
    {"X01TeamAggStatsOneDartScoreMinAvgMaxModel", 5, 5, 0, 0},
    {"X01TeamAggStatsRoundScoreMinAvgMaxModel", 5, 5, 0, 0},
    {"X01TeamAggStatsScoreIntervalsModel", 9, 9, 0, 0},
    {"X01TeamGameScoreModel", 7, 7, 4, 2},
    {"X01TeamGameStatsModel", 5, 5, 3, 2},
    {"X01TeamLegsAndSetsLogsModel", 13, 13, 1, 0},
    {"X01TeamLegsAndSetsWinsModel", 4, 4, 0, 0},
    {"X01TeamLegsStatsCheckoutIntervalsModel", 8, 8, 0, 0},
    {"X01TeamLegsStatsCheckoutMinAvgMaxModel", 5, 5, 0, 0},
    {"X01TeamLegsStatsDartsPerLegMinAvgMaxModel", 5, 5, 0, 0},
    {"X01TeamLegsStatsHitAttemptsModel", 4, 4, 0, 0},
    {"X01TeamLegsStatsModel", 20, 21, 8, 0},
    {"X01TeamLegsStatsOneDartScoreMinAvgMaxModel", 5, 5, 0, 0},
    {"X01TeamLegsStatsRoundScoreMinAvgMaxModel", 5, 5, 0, 0},
    {"X01TeamLegsStatsScoreIntervalsModel", 9, 9, 0, 0},
    {"X01TeamMatchStatsCheckoutIntervalsModel", 8, 8, 0, 0},
    {"X01TeamMatchStatsCheckoutMinAvgMaxModel", 5, 5, 0, 0},
    {"X01TeamMatchStatsDartsPerLegMinAvgMaxModel", 5, 5, 0, 0},
    {"X01TeamMatchStatsHitAttemptsModel", 4, 4, 0, 0},
    {"X01TeamMatchStatsModel", 19, 20, 9, 0},
    {"X01TeamMatchStatsOneDartScoreMinAvgMaxModel", 5, 5, 0, 0},
    {"X01TeamMatchStatsRoundScoreMinAvgMaxModel", 5, 5, 0, 0},
    {"X01TeamMatchStatsScoreIntervalsModel", 9, 9, 0, 0},
    {"X01TeamModel", 10, 10, 3, 1},
    {"X01TeamRemainingScoreModel", 10, 10, 1, 0},
    {"X01TeamScoreLogScoreModel", 11, 11, 1, 0},
    {"X01TeamSetsStatsCheckoutIntervalsModel", 8, 8, 0, 0},
    {"X01TeamSetsStatsCheckoutMinAvgMaxModel", 5, 5, 0, 0},
    {"X01TeamSetsStatsDartsPerLegMinAvgMaxModel", 5, 5, 0, 0},
    {"X01TeamSetsStatsHitAttemptsModel", 4, 4, 0, 0},
    {"X01TeamSetsStatsModel", 19, 20, 8, 0},
    {"X01TeamSetsStatsOneDartScoreMinAvgMaxModel", 5, 5, 0, 0},
    {"X01TeamSetsStatsRoundScoreMinAvgMaxModel", 5, 5, 0, 0},
    {"X01TeamSetsStatsScoreIntervalsModel", 9, 9, 0, 0},
    {"CricketBotPlayerGameScoreModel", 5, 5, 2, 2},
    {"CricketBotPlayerGameStatisticsModel", 4, 4, 2, 2},
    {"CricketBotPlayerLegsAndSetsLogsModel", 11, 11, 1, 0},
    {"CricketBotPlayerLegsAndSetsWinsModel", 4, 4, 0, 0},
    {"CricketBotPlayerLegsStatisticsModel", 10, 10, 1, 1},
    {"CricketBotPlayerLegsStatsTargetNumbersModel", 11, 11, 1, 0},
    {"CricketBotPlayerMatchStatisticsModel", 8, 8, 1, 1},
    {"CricketBotPlayerMatchStatsTargetNumbersModel", 11, 11, 1, 0},
    {"CricketBotPlayerModel", 12, 12, 4, 0},
    {"CricketBotPlayerScoreLogScoreModel", 9, 9, 1, 0},
    {"CricketBotPlayerSetsStatisticsModel", 9, 9, 1, 1},
    {"CricketBotPlayerSetsStatsTargetNumbersModel", 11, 11, 1, 0},
    {"X01BotPlayerGameScoreModel", 6, 6, 4, 2},
    {"X01BotPlayerGameStatsModel", 5, 5, 3, 2},
    {"X01BotPlayerLegsAndSetsLogsModel", 12, 12, 1, 0},
    {"X01BotPlayerLegsAndSetsWinsModel", 4, 4, 0, 0},
    {"X01BotPlayerLegsStatsCheckoutIntervalsModel", 8, 8, 0, 0},
    {"X01BotPlayerLegsStatsCheckoutMinAvgMaxModel", 5, 5, 0, 0},
    {"X01BotPlayerLegsStatsDartsPerLegMinAvgMaxModel", 5, 5, 0, 0},
    {"X01BotPlayerLegsStatsHitAttemptsModel", 4, 4, 0, 0},
    {"X01BotPlayerLegsStatsModel", 20, 20, 8, 0},
    {"X01BotPlayerLegsStatsOneDartScoreMinAvgMaxModel", 5, 5, 0, 0},
    {"X01BotPlayerLegsStatsRoundScoreMinAvgMaxModel", 5, 5, 0, 0},
    {"X01BotPlayerLegsStatsScoreIntervalsModel", 9, 9, 0, 0},
    {"X01BotPlayerMatchStatsCheckoutIntervalsModel", 8, 8, 0, 0},
    {"X01BotPlayerMatchStatsCheckoutMinAvgMaxModel", 5, 5, 0, 0},
    {"X01BotPlayerMatchStatsDartsPerLegMinAvgMaxModel", 5, 5, 0, 0},
    {"X01BotPlayerMatchStatsHitAttemptsModel", 4, 4, 0, 0},
    {"X01BotPlayerMatchStatsModel", 18, 18, 8, 0},
    {"X01BotPlayerMatchStatsOneDartScoreMinAvgMaxModel", 5, 5, 0, 0},
    {"X01BotPlayerMatchStatsRoundScoreMinAvgMaxModel", 5, 5, 0, 0},
    {"X01BotPlayerMatchStatsScoreIntervalsModel", 9, 9, 0, 0},
    {"X01BotPlayerModel", 12, 12, 4, 0},
    {"X01BotPlayerRemainingScoreModel", 10, 10, 1, 0},
    {"X01BotPlayerScoreLogScoreModel", 10, 10, 1, 0},
    {"X01BotPlayerSetsStatsCheckoutIntervalsModel", 8, 8, 0, 0},
    {"X01BotPlayerSetsStatsCheckoutMinAvgMaxModel", 5, 5, 0, 0},
    {"X01BotPlayerSetsStatsDartsPerLegMinAvgMaxModel", 5, 5, 0, 0},
    {"X01BotPlayerSetsStatsHitAttemptsModel", 4, 4, 0, 0},
    {"X01BotPlayerSetsStatsModel", 19, 19, 8, 0},
    {"X01BotPlayerSetsStatsOneDartScoreMinAvgMaxModel", 5, 5, 0, 0},
    {"X01BotPlayerSetsStatsRoundScoreMinAvgMaxModel", 5, 5, 0, 0},
    {"X01BotPlayerSetsStatsScoreIntervalsModel", 9, 9, 0, 0},
    {"AtcGameModel", 10, 10, 2, 3},
    {"AtcGameSettingsModel", 11, 11, 0, 0},
    {"AtcPlayerModel", 9, 9, 1, 0},
    {"AtcTeamModel", 10, 10, 1, 1},
    {"AtcBotPlayerModel", 10, 10, 1, 0},
};

} // namespace

class TestModel : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void typesAreThoseOfTheFile()
    {
        const EntityModels &models = entityModels();
        QCOMPARE(models.size(), std::size(table));
        int indexId = 0;
        for (size_t i = 0; i < models.size(); ++i) {
            const EntityModel &entity = models[i];
            const auto isRelation = [](const PropertyModel &property) {
                return property.type == PropertyType::Relation;
            };
            const auto toOne =
                std::count_if(entity.properties.begin(), entity.properties.end(), isRelation);
            const auto toMany = std::count_if(entity.relations.begin(), entity.relations.end(),
                                              [](const RelationModel &relation) {
                                                  return relation.kind != RelationModel::PointsTo;
                                              });
            QCOMPARE(entity.id, int(i) + 1);
            QCOMPARE(entity.name, table[i].name);
            QCOMPARE(int(entity.properties.size()), table[i].properties);
            QCOMPARE(entity.lastPropertyId, table[i].lastPropertyId);
            QCOMPARE(int(toOne), table[i].toOne);
            QCOMPARE(int(toMany), table[i].toMany);
            for (const PropertyModel &property : entity.properties) {
                QCOMPARE(property.indexId, isRelation(property) ? ++indexId : 0);
                QCOMPARE(property.flags(), isRelation(property) ? 520 : property.id == 1 ? 1 : 0);
            }
        }
        QCOMPARE(indexId, lastIndexId);
    }

    void propertiesKeepTheirPlaces()
    {
        QCryptographicHash hash(QCryptographicHash::Sha256);
        for (const EntityModel &entity : entityModels()) {
            for (const PropertyModel &property : entity.properties) {
                const auto line = entity.name + ' ' + std::to_string(property.id) + ' ' +
                                  property.name + ' ' + std::to_string(int(property.type)) + ' ' +
                                  property.relationTarget + '\n';
                hash.addData(QByteArrayView(line.data(), qsizetype(line.size())));
            }
        }
        // A new property at the end of a type changes this too: then, and only then, renew it.
        QCOMPARE(hash.result().toHex(),
                 "629a1dd496c141ba75bfff4f15063db58e72b864b0e581ab3cc76801a03d1771");
    }

    void uidsAllDiffer()
    {
        QSet<quint64> uids{modelUid(ModelPart::Entity, lastEntityId)};
        const auto isNew = [&](quint64 uid) {
            const qsizetype before = uids.size();
            uids.insert(uid);
            return uid > 0 && uid < quint64(1) << 63 && uids.size() == before + 1;
        };
        for (const EntityModel &entity : entityModels()) {
            QVERIFY(isNew(modelUid(ModelPart::Entity, entity.id)));
            for (const PropertyModel &property : entity.properties)
                QVERIFY(isNew(modelUid(ModelPart::Property, property.id, entity.id)));
        }
        for (int id = 1; id <= lastIndexId; ++id)
            QVERIFY(isNew(modelUid(ModelPart::Index, id)));
        for (int id = 1; id <= lastRelationId; ++id)
            QVERIFY(isNew(modelUid(ModelPart::Relation, id)));
    }
};

QTEST_APPLESS_MAIN(TestModel)
#include "test_model.moc"
