#include "reports/feedback.h"
#include "reports/observer.h"
#include "state/await.h"
#include "tests/shell/http_service.h"

#include <QCoreApplication>
#include <QTest>

using namespace tarnwick;
using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace
{

struct Texts : PreferenceTexts {
    QString text(const QString &key) const override { return texts.value(key); }
    bool setText(const QString &key, const QString &text) override
    {
        if (canWrite)
            texts[key] = text;
        return canWrite;
    }
    QHash<QString, QString> texts;
    bool canWrite = true;
};

struct Fail {
    static constexpr const char *name = "Fail";
};

class Clumsy : public StateHolder<int, std::variant<Fail>>
{
public:
    Clumsy()
        : StateHolder(0)
    {
    }
    const char *name() const override { return "Clumsy"; }

protected:
    QCoro::Task<> handle(std::variant<Fail>) override
    {
        throw std::runtime_error("dropped a dart");
        co_return;
    }
};

struct Service : HttpService {
    Json body() const
    {
        return Json::parse(request.mid(request.indexOf("\r\n\r\n")).toStdString());
    }
};

X01Game game()
{
    X01Game game;
    game.participants.insert(u"a"_s, X01Player{.name = u"Ann"_s, .uid = u"a"_s});
    game.participants.insert(u"b"_s, X01Bot{.level = 7, .uid = u"b"_s});
    game.status = GameStatus::onGoing;
    return game;
}

} // namespace

class TestReports : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void init()
    {
        QCoreApplication::setApplicationName(u"Tarnwick"_s);
        QCoreApplication::setApplicationVersion(u"1.0.48"_s);
    }

    void installationIdStays()
    {
        Texts preferences;
        preferences.texts[u"app_installation_id"_s] = u""_s;
        const QString id = installationId(preferences);
        QCOMPARE(QUuid(id).version(), QUuid::Random);
        QCOMPARE(installationId(preferences), id);

        Texts readOnly;
        readOnly.canWrite = false;
        QVERIFY_EXCEPTION_THROWN(installationId(readOnly), std::runtime_error);
    }

    void serviceAddresses_data()
    {
        QTest::addColumn<QString>("address");
        QTest::addColumn<QString>("endpoint");
        QTest::newRow("plain") << u"https://key@example.org/23982"_s
                               << u"https://example.org/api/23982/store/"_s;
        QTest::newRow("port, secret") << u"https://key:secret@example.org:8443/7"_s
                                      << u"https://example.org:8443/api/7/store/"_s;
        QTest::newRow("no project") << u"https://key@example.org"_s << QString();
        QTest::newRow("no key") << u"https://example.org/7"_s << QString();
        QTest::newRow("none") << QString() << QString();
    }
    void serviceAddresses()
    {
        QFETCH(QString, address);
        QFETCH(QString, endpoint);
        const auto request = reportRequest(address);
        QCOMPARE(request ? request->url().toString() : QString(), endpoint);
        if (request)
            QVERIFY(request->rawHeader("X-Sentry-Auth").endsWith("sentry_key=key"));
    }

    void anErrorIsReported()
    {
        Service service;
        Texts preferences;
        preferences.texts[QString::fromLatin1(CrashReports::addressKey)] =
            u"http://key@127.0.0.1:%1/23982"_s.arg(service.serverPort());
        AppObserver observer(std::make_shared<DiagnosticEventLog>(),
                             std::make_shared<CrashReports>(preferences));

        QTest::ignoreMessage(QtCriticalMsg, "Clumsy: dropped a dart");
        std::make_shared<Clumsy>()->add(Fail{});
        QTRY_VERIFY(service.request.endsWith('}'));
        const Json body = service.body();
        QCOMPARE(body["release"], "com.vorlen.tarnwick@1.0.48+48");
        QCOMPARE(body["tags"]["bloc"], "Clumsy");
        QCOMPARE(body["exception"]["values"][0]["value"], "dropped a dart");
        QCOMPARE(body["user"]["id"], installationId(preferences).toStdString());
    }

    void feedbackIsTakenOrNot_data()
    {
        QTest::addColumn<QByteArray>("answer");
        QTest::addColumn<QString>("error");
        const auto answer = [](const QByteArray &head) {
            return "HTTP/1.1 " + head + "\r\nContent-Length: 4\r\n\r\nbusy";
        };
        QTest::newRow("taken") << answer("202 Accepted") << QString();
        QTest::newRow("no content")
            << "HTTP/1.1 204 No Content\r\n\r\n"_ba << u"Server returned status code 204: "_s;
        QTest::newRow("refused") << answer("429 Slow down")
                                 << u"Server returned status code 429: busy"_s;
        QTest::newRow("sent elsewhere") << answer("302 Found\r\nLocation: /login")
                                        << u"Server returned status code 302: busy"_s;
        QTest::newRow("never answered") << QByteArray() << u"Operation canceled"_s;
        QTest::newRow("trickling") << "HTTP/1.1"_ba << u"Operation canceled"_s;
    }
    void feedbackIsTakenOrNot()
    {
        QFETCH(QByteArray, answer);
        QFETCH(QString, error);
        Service service;
        service.answer = answer;
        Texts preferences;
        preferences.texts[QString::fromLatin1(feedbackAddressKey)] =
            u"http://key@127.0.0.1:%1/23987"_s.arg(service.serverPort());
        QString met;
        try {
            await(sendFeedbackEvent({.message = u"Hello"_s}, {}, preferences, 500ms));
        } catch (const std::exception &thrown) {
            met = QString::fromUtf8(thrown.what());
        }
        QCOMPARE(met, error);
        QVERIFY(service.request.startsWith("POST /api/23987/store/ "));
    }

    void feedbackCarriesWhatTheUserAllows()
    {
        Service service;
        Texts preferences;
        preferences.texts[QString::fromLatin1(feedbackAddressKey)] =
            u"http://key@127.0.0.1:%1/23987"_s.arg(service.serverPort());
        DiagnosticEventLog log;
        log.startGameSession(game());
        const auto send = [&](ContactTopic topic, bool includesDiagnostics) {
            service.request.clear();
            await(sendFeedbackEvent({topic, u"ann@example.com"_s, u"Ünder"_s, includesDiagnostics},
                                    log, preferences));
            return service.body();
        };

        const Json bug = send(ContactTopic::bugReport, true);
        QCOMPARE(bug["message"]["formatted"], "User Feedback (Bug Report): Ünder");
        QCOMPARE(bug["user"]["id"], installationId(preferences).toStdString());
        QCOMPARE(bug["tags"]["sender_email"], "ann@example.com");
        QCOMPARE(bug["contexts"]["diagnostics"]["app_version"], "1.0.48 (48)");
        QCOMPARE(bug["contexts"]["game_diagnostics"]["game_type"], "x01");
        QCOMPARE(send(ContactTopic::generalFeedback, true)["contexts"].size(), 1u);
        QVERIFY(!send(ContactTopic::bugReport, false).contains("contexts"));
    }

    void journalOfAMatch()
    {
        QDateTime now(QDate(2026, 5, 4), QTime(20, 15, 30));
        const FreshValuesOverride time({{}, [&] { return now; }, {}});
        DiagnosticEventLog log;
        QCOMPARE(log.reportText(), u"No active or recent game session recorded."_s);
        QVERIFY(log.reportJson().is_null());

        log.startGameSession(game());
        log.recordEvent(game(), u"X01VisitSubmitted"_s);
        QCOMPARE(log.reportText(),
                 u"=== GAME DIAGNOSTICS & ACTION JOURNAL ===\n"
                 "Game Type: x01\n"
                 "Status: onGoing\n"
                 "Settings:\n"
                 "  - Sets: 1, Legs: 5, WinType: firstTo\n"
                 "  - Points: 501, DoubleIn: false, OutMode: double\n"
                 "  - TwoLegsDifference: false\n"
                 "Participants (2):\n"
                 "  - Ann (Human)\n"
                 "  - Unnamed (Bot (Level 7))\n"
                 "Winner: None\n"
                 "\n"
                 "Recent Action History (Total: 2):\n"
                 "  [20:15:30] GameStarted: Started x01 match with 2 participants\n"
                 "  [20:15:30] X01VisitSubmitted: Turn action dispatched: X01VisitSubmitted\n"
                 "=========================================\n"_s);
        const Json report = log.reportJson();
        QCOMPARE(report["recent_actions"][0]["data"]["points"], 501);
        QCOMPARE(report["recent_actions"][1].size(), 4u);
        QCOMPARE(report["participants"][1]["botLevel"], 7);

        Texts preferences;
        const QString text = diagnosticsText(log, true, preferences);
        QVERIFY(text.contains(u"\nVersion: 1.0.48 (48)\n"_s));
        QVERIFY(text.contains(u"\nSupport ID: "_s + installationId(preferences)));
        QVERIFY(text.contains(log.reportText()));
        QVERIFY(text.contains(u"\n  \"game_type\": \"x01\",\n"_s));

        for (int i = 0; i < 50; ++i)
            log.recordEvent(game(), QString::number(i));
        QCOMPARE(log.reportJson()["recent_actions"].size(), 50u);
        QCOMPARE(log.reportJson()["recent_actions"][0]["action"], "0");

        now = now.addSecs(45 * 60 - 1);
        QVERIFY(log.hasRecentGameSession());
        now = now.addSecs(1);
        QVERIFY(!log.hasRecentGameSession());
        QVERIFY(log.reportJson().is_null());
        QVERIFY(log.reportText().startsWith(u"==="_s));
    }
};

QTEST_GUILESS_MAIN(TestReports)
#include "test_reports.moc"
