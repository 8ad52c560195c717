/*
 * Checks how records turn into JSON and back, and the helpers beside them: stored enum names, log
 * texts, uids, ordered maps and local times. Each record type has a table of fields; checkTables
 * compares its size with the members that the compiler counts, then checkRoundTrip sends changed
 * values through maps and text. The later tests pin down exact texts, what a lenient reader
 * accepts, which defaults it computes and how it words its errors. The game builders fill nested
 * places that a default record leaves empty.
 */
#include "domain/atc.h"
#include "domain/cricket.h"
#include "domain/people.h"
#include "domain/record_type.h"
#include "domain/score_caller.h"
#include "domain/x01.h"

#include <QSet>
#include <QTest>

#include <thread>

using namespace tarnwick;
using namespace Qt::StringLiterals;

namespace
{

/// Converts to anything: with as many of them as a struct takes, its members are counted.
struct Anything {
    // Needs no definition, as it is used only inside a requires expression, which doesn't run.
    template <class T>
    operator T() const;
};

template <class Record, size_t... I>
constexpr bool takes(std::index_sequence<I...>)
{
    return requires
    {
        Record{(void(I), Anything{})...};
    };
}

template <class Record, size_t N = 0>
constexpr size_t memberCount()
{
    // Adds one initializer at a time until the record takes no more. A struct with three members
    // accepts 1, 2 and 3 but not 4, so the result is 3. This needs an aggregate: a record with a
    // constructor of its own would be counted wrongly.
    if constexpr (takes<Record>(std::make_index_sequence<N + 1>()))
        return memberCount<Record, N + 1>();
    else
        return N;
}

/// Another value for every leaf of a map, so that no field keeps its default.
Json changed(const Json &json)
{
    if (json.is_boolean())
        return !json.get<bool>();
    // Flips two bits, so the value always differs: 0 becomes 5, 1 becomes 4 and 501 becomes 496.
    if (json.is_number_integer())
        return json.get<qint64>() ^ 5;
    if (json.is_number_float())
        return json.get<double>() + 0.5;
    // Texts and nulls stay as they are. An enum is stored by name, and a changed name could not be
    // read back.
    Json result = json;
    if (json.is_structured()) {
        for (Json &item : result)
            item = changed(item);
    }
    return result;
}

template <class Record>
void checkRoundTrip(const Record &record)
{
    const Json map = changed(toMap(record));
    const auto read = fromMap<Record>(map);
    // Compared as text, so the order of the keys counts too.
    QCOMPARE(toMap(read).dump(), map.dump());

    const auto again = decodeJsonRecord<Record>(encodeModelJson(read));
    QVERIFY(again == read);
    QCOMPARE(hashOf(again), hashOf(read));
}

/// A member that the field table forgot would be lost without a word.
template <class... Records>
void checkTables()
{
    (
        [] {
            const RecordType &type = recordType<Records>();
            // The team part isn't in the field table, as its keys are written straight into the
            // record's own map, so it adds one to the count.
            const bool hasTeamPart = requires(Records r)
            {
                r.team;
            };
            // A failure returns from this lambda only, so the records after it are still checked.
            QVERIFY2(type.fields.size() + hasTeamPart == memberCount<Records>(), type.name.c_str());
            checkRoundTrip(Records{});
        }(),
        ...);
}

X01Game anX01Game()
{
    X01Player ann{.name = u"Ann"_s};
    X01Team team{.name = u"Reds"_s, .players = {ann, X01Player{.name = u"Bea"_s}}};
    X01Score visit{.number = 60, .label = u"60"_s, .history = {60}};
    visit.team = {.playerId = ann.uid, .indexByPlayer = {{ann.uid, 0}}};
    team.gameScore.scoreLog = {visit};
    // Two nested maps with number keys, which become text keys in JSON.
    team.gameScore.legsAndSetsLogs[1][2] = {visit, visit};
    // The team already holds its own copy of ann, so this and the next change show up only in the
    // single player and the winner.
    ann.gameScore.typedScorePerDart.dart1 = X01Score{.number = 20};
    ann.gameStatistics.matchStats.checkout.max = 120.5;
    const X01Bot bot{.level = 3};
    return {.participants = {{ann.uid, ann}, {team.uid, team}, {bot.uid, bot}}, .winner = ann};
}

CricketGame aCricketGame()
{
    CricketTeam team;
    CricketScore dart{.number = 20, .label = u"T20"_s, .value = 60, .score = 60, .index = 10};
    dart.cutthroatRecipients = {u"a"_s, u"b"_s};
    // Absent in a default score, so only this one sends it round.
    dart.team = {.playerId = u"c"_s};
    team.gameScore.typedScore.dart2 = dart;
    team.gameScore.scoreLog = {dart, dart};
    team.gameScore.enteredTargetNumbersStatus[20] = {.score = 60, .total = 3, .trebles = 1};
    return {.participants = {{team.uid, team}}};
}

} // namespace

class TestRecords : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void everyRecordGoesRound()
    {
        checkTables<Player, Team, User, ScoreCallerSettingsEntity, ScoreCallClipEntity,
                    LegsAndSetsWins>();
        checkTables<X01Game, X01GameSettings, X01Player, X01Team, X01Bot, X01GameScore, X01Score,
                    X01GameStatistics, X01Statistics, MinAvgMax, HitAttempts, ScoreIntervals,
                    CheckoutIntervals>();
        checkTables<CricketGame, CricketGameSettings, CricketTargetNumberStatus, CricketPlayer,
                    CricketTeam, CricketBot, CricketGameScore, CricketScore, CricketTargetNumber,
                    CricketStatistics, CricketGameStatistics>();
        checkTables<AtcGame, AtcGameSettings, AtcPlayer, AtcTeam, AtcBot, AtcGameScore, AtcScore,
                    AtcStatistics, AtcGameStatistics>();
        QCOMPARE(recordType<AppSettings>().fields.size(), memberCount<AppSettings>());

        checkRoundTrip(anX01Game());
        checkRoundTrip(aCricketGame());
    }

    void settingsTexts_data()
    {
        QTest::addColumn<QString>("text");
        QTest::addColumn<QString>("expected");

        // A default record gets a fresh uid. The rows are encoded while this override lives, which
        // makes their uid u.
        FreshValuesOverride fixed({.uid = [] { return u"u"_s; }, .time = {}, .color = {}});
        QTest::newRow("x01") << encodeModelJson(X01GameSettings{})
                             << uR"({"id":0,"sets":1,"legs":5,"current_set":1,"current_leg":1,)"
                                uR"("score_input_type":"numbers","win_type":"firstTo",)"
                                uR"("double_in":false,"double_out":true,"master_out":false,)"
                                uR"("two_legs_difference":false,"is_excluded_from_stats":false,)"
                                uR"("uid":"u","points":501})"_s;
        CricketGameSettings cricket;
        // One target instead of the usual twelve keeps the expected text short.
        cricket.targetNumbers = {{25, {.enabled = true, .closed = false}}};
        QTest::newRow("cricket")
            << encodeModelJson(cricket)
            << uR"({"id":0,"sets":1,"legs":1,"current_set":1,"current_leg":1,)"
               uR"("score_input_type":"numbers","win_type":"firstTo","double_in":false,)"
               uR"("double_out":true,"two_legs_difference":false,"rule_mode":"standard",)"
               uR"("is_excluded_from_stats":false,)"
               uR"("target_numbers":{"25":{"enabled":true,"closed":false}},"uid":"u"})"_s;
        QTest::newRow("around the clock")
            << encodeModelJson(AtcGameSettings{})
            << uR"({"id":0,"sets":1,"legs":1,"current_set":1,"current_leg":1,)"
               uR"("score_input_type":"numbers","win_type":"firstTo","target_mode":"doubles",)"
               uR"("one_dart_per_double":true,"is_excluded_from_stats":false,"uid":"u"})"_s;
    }
    void settingsTexts()
    {
        QFETCH(QString, text);
        QTEST(text, "expected");
    }

    void absentValuesHaveNoKey()
    {
        const Json score = toMap(CricketScore{.number = 5});
        QVERIFY(!score.contains("score") && !score.contains("player_id"));
        // A team part that is present writes player_id even when nothing in it has been set.
        QVERIFY(toMap(CricketScore{.team = CricketScore::TeamPart{}}).contains("player_id"));
        QCOMPARE(toMap(X01ScorePerDart{.dart1 = X01Score{}}).size(), size_t(1));

        // Statistics keep a digit joined to what follows it.
        QVERIFY(toMap(X01Statistics{}).contains("first9points_scored"));
        QVERIFY(!toMap(X01Statistics{}).contains("first9darts_avg"));
    }

    void kindsOfParticipants()
    {
        const Json map = toMap(anX01Game());
        QStringList kinds;
        for (const Json &participant : map["participants"])
            kinds << QString::fromStdString(participant["__type"].get<std::string>());
        QCOMPARE(kinds, (QStringList{u"X01Player"_s, u"X01Team"_s, u"X01Bot"_s}));
        // Where a record stands at a place of its own type, nothing needs telling apart.
        QVERIFY(
            !toMap(std::get<X01Team>(anX01Game().participants.at(1).second))["players"][0].contains(
                "__type"));
    }

    void lenientReading_data()
    {
        QTest::addColumn<QString>("text");
        QTest::addColumn<QString>("expected"); // as the record writes it again

        QTest::newRow("a number as text") << "{\"volume\":\"0.5\"}"
                                          << "\"volume\":0.5";
        QTest::newRow("a whole number for a real one") << "{\"volume\":1}"
                                                       << "\"volume\":1.0";
        QTest::newRow("a number for a flag") << "{\"enabled\":0}"
                                             << "\"enabled\":false";
        QTest::newRow("a text for a flag") << "{\"enabled\":\"yes\"}"
                                           << "\"enabled\":false";
        QTest::newRow("true as text") << "{\"enabled\":\"true\"}"
                                      << "\"enabled\":true";
        QTest::newRow("a number for a text") << "{\"pack_id\":12}"
                                             << "\"pack_id\":\"12\"";
        // Null counts as absent, so the default is used.
        QTest::newRow("nothing") << "{\"pack_id\":null}"
                                 << "\"pack_id\":\"default_en\"";
        QTest::newRow("unknown keys") << "{\"x\":[1,{}]}"
                                      << "\"mode\":\"scoreAndRemaining\"";
    }
    void lenientReading()
    {
        QFETCH(QString, text);
        QFETCH(QString, expected);
        const auto settings = decodeJsonRecord<ScoreCallerSettingsEntity>(text);
        QVERIFY2(encodeModelJson(settings).contains(expected),
                 qPrintable(encodeModelJson(settings)));
    }

    void computedDefaults()
    {
        const auto settings = decodeJsonRecord<CricketGameSettings>(u"{\"sets\":3}");
        QCOMPARE(settings.sets, 3);
        // Without the key the usual twelve targets appear, but an empty map given in the text
        // stays empty.
        QCOMPARE(settings.targetNumbers.size(), 12);
        QVERIFY(decodeJsonRecord<CricketGameSettings>(u"{\"target_numbers\":{}}")
                    .targetNumbers.isEmpty());
        QCOMPARE(decodeJsonRecord<X01GameScore>(u"{}").remainingScore.number, 501);

        Json game = toMap(anX01Game());
        const std::string first = game["participants"].items().begin().key();
        // A missing current participant is replaced by the first one, while an empty id that is
        // present stays empty.
        game.erase("current_participant_id");
        game["view_participant_id"] = "";
        const auto read = fromMap<X01Game>(game);
        QCOMPARE(read.currentParticipantId.toStdString(), first);
        QCOMPARE(read.viewParticipantId, QString());
    }

    void damagedTexts_data()
    {
        QTest::addColumn<QString>("text");
        QTest::addColumn<QString>("error"); // a part of it

        QTest::newRow("no JSON") << "{\"sets\":"
                                 << "parse error";
        QTest::newRow("no map") << "[1]"
                                << "not a map";
        // The message gives the whole path, from the record through the field and the key 20 to
        // the missing closed.
        QTest::newRow("missing") << "{\"target_numbers\":{\"20\":{\"enabled\":true}}}"
                                 << "(CricketGameSettings).target_numbers[20].value"
                                    "(CricketTargetNumberStatus).closed: missing";
        QTest::newRow("unknown name") << "{\"win_type\":\"FirstTo\"}"
                                      << "no WinType is \"FirstTo\"";
        QTest::newRow("an index for a name") << "{\"win_type\":1}"
                                             << "no WinType is 1";
        // More than 2147483647, the most an int holds. The next one doesn't even fit into 64 bits.
        QTest::newRow("too great") << "{\"sets\":99999999999}"
                                   << "out of range";
        QTest::newRow("far too great") << "{\"sets\":1e300}"
                                       << "out of range";
        QTest::newRow("not a key") << "{\"target_numbers\":{\"x\":{}}}"
                                   << "[x].key";
        // An error is expected instead of a crash: reading each level by recursion could use up
        // the stack.
        QTest::newRow("deep") << QString(100'000, u'[') << "too deeply";
    }
    void damagedTexts()
    {
        QFETCH(QString, text);
        QFETCH(QString, error);
        try {
            decodeJsonRecord<CricketGameSettings>(text);
            QFAIL("was read");
        } catch (const MappingError &thrown) {
            QVERIFY2(QString::fromUtf8(thrown.what()).contains(error), thrown.what());
        }
    }

    void participantsNeedTheirKind()
    {
        Json game = toMap(anX01Game());
        // The winner can be one of several kinds, so without __type the reader can't choose a
        // record.
        game["winner"].erase("__type");
        try {
            fromMap<X01Game>(game);
            QFAIL("was read");
        } catch (const MappingError &error) {
            QCOMPARE(error.what(), "(X01Game).winner: Cannot instantiate class IX01Participant, no "
                                   "valid constructor found.");
        }
        // A kind that exists, but isn't one of those that play X01, is refused as well.
        game["winner"]["__type"] = "CricketPlayer";
        QVERIFY_THROWS_EXCEPTION(MappingError, fromMap<X01Game>(game));
    }

    void storedNames()
    {
        // The stored name differs from the one in the code, and only the stored one can be read.
        QCOMPARE(textOf(InputPadLayout::tallAction), u"dualTall");
        QCOMPARE(enumOf<InputPadLayout>(u"dualTall"), InputPadLayout::tallAction);
        QVERIFY(!enumOf<InputPadLayout>(u"tallAction"));
        // An index outside the enum gives nothing instead of a value that has no name.
        QVERIFY(!enumAt<ThemeMode>(3) && !enumAt<ThemeMode>(-1));
    }

    void textForLogs()
    {
        QCOMPARE(textForm(User{.name = u"Ann"_s, .id = 3, .uid = u"u"_s}),
                 u"User(name: Ann, id: 3, email: , uid: u)");
        // An absent number is shown as null, whereas the empty email above shows as nothing.
        QVERIFY(textForm(MinAvgMax{}).contains(u"min: null"));
    }

    void uidsRise()
    {
        // From two threads at once, with far more than fit into a millisecond.
        constexpr int count = 20'000;
        QStringList made[2];
        const auto make = [](QStringList &uids) {
            for (int i = 0; i < count; ++i)
                uids << newUid();
        };
        // Each thread fills a list of its own, and both are read only after the join. std::ref is
        // needed because a thread copies its arguments.
        std::thread other(make, std::ref(made[0]));
        make(made[1]);
        other.join();

        for (const QStringList &uids : made)
            QVERIFY(std::ranges::is_sorted(uids));
        // Sorting alone would let equal neighbours pass, so the set must keep all 40,000.
        const QStringList all = made[0] + made[1];
        QCOMPARE(QSet<QString>(all.begin(), all.end()).size(), 2 * count);

        const QUuid uuid = QUuid::fromString(all.first());
        QCOMPARE(uuid.toString(QUuid::WithoutBraces), all.first());
        // After eight digits, a hyphen, four digits and another hyphen, place 14 holds the
        // version.
        QCOMPARE(all.first().at(14), u'7');
        QCOMPARE(uuid.variant(), QUuid::DCE);
        // The first 12 hex digits, without the hyphen between them, are 48 bits with the
        // milliseconds since the epoch.
        const qint64 age = QDateTime::currentMSecsSinceEpoch() -
                           QString(all.first()).remove(u'-').first(12).toLongLong(nullptr, 16);
        QVERIFY2(age >= 0 && age < 60'000, qPrintable(QString::number(age)));
    }

    void orderedMap()
    {
        OrderedMap<QString, int> map{{u"b"_s, 1}, {u"a"_s, 2}};
        const auto before = map;
        map.insert(u"b"_s, 3);
        // A key that is already there keeps its place and gets the new value; the copy made before
        // keeps the old one.
        QCOMPARE(map.at(0), (std::pair<QString, int>(u"b"_s, 3)));
        QCOMPARE(before.value(u"b"_s), 1);
        // The order is part of equality.
        QVERIFY((before != OrderedMap<QString, int>{{u"a"_s, 2}, {u"b"_s, 1}}));
        map.remove(u"b"_s);
        // What stood behind the removed entry moves up, from 1 to 0.
        QCOMPARE(map.indexOf(u"a"_s), 0);
        QVERIFY(!map.find(u"b"_s));
    }

    void datesAreInTheSystemsTimeZone()
    {
        // The two moments lie in different halves of the year, so one fixed offset would fail
        // where the clocks change.
        for (const qint64 moment : {1'700'000'000'000, 1'690'000'000'000}) { // winter, summer
            const auto expected = QDateTime::fromMSecsSinceEpoch(moment);
            QCOMPARE(localTime(moment), expected);
            // Two QDateTimes are equal when they mean the same moment, whatever their zones, so
            // the time on the clock is compared too.
            QCOMPARE(localTime(moment).time(), expected.time());
        }
    }
};

QTEST_APPLESS_MAIN(TestRecords)
#include "test_records.moc"
