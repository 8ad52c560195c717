#include "settings/app_settings_state_holder.h"
#include "storage/current_user.h"
#include "storage/games_repository.h"
#include "tests/shell/app_window.h"
#include "ui/theme.h"

#include <QCoroTimer>
#include <QQuickItem>
#include <QSignalSpy>
#include <QTemporaryDir>

using namespace tarnwick;
using namespace Qt::StringLiterals;

namespace
{

struct Save {
    static constexpr const char *name = "Save";
};

/// Saves slowly, one thing after the other, as a match does.
class SlowSaver : public StateHolder<int, std::variant<Save>>
{
public:
    explicit SlowSaver(int &saved)
        : StateHolder(0)
        , m_saved(saved)
    {
    }
    const char *name() const override { return "SlowSaver"; }

protected:
    Lane laneOf(const std::variant<Save> &) const override { return {.outlivesClosing = true}; }
    QCoro::Task<> handle(std::variant<Save>) override
    {
        co_await QCoro::sleepFor(std::chrono::milliseconds(20));
        co_await services().get<GamesRepository<X01Game>>()->findDraftGame();
        ++m_saved;
    }

private:
    int &m_saved;
};

} // namespace

class TestStartup : public QObject
{
    Q_OBJECT

    QTemporaryDir m_data;

private Q_SLOTS:
    void whatTheUserChoseIsThereAfterARestart()
    {
        QString uid;
        {
            const AppWindow window(m_data.path());
            const auto user = services().get<CurrentUserStateHolder>();
            QTRY_VERIFY(user->state().user);
            uid = user->state().user->uid;
            services().get<AppSettingsStateHolder>()->setThemePalette(u"ruby"_s);
        }
        const AppWindow window(m_data.path());
        QCOMPARE(services().get<AppSettingsStateHolder>()->themePalette(), u"ruby"_s);
        // From the first frame on, without a fade from the standard colours.
        const auto &theme = window.singleton<Theme>("Tarnwick.Ui", "Theme");
        QCOMPARE(theme.key(), theme.keyOf(u"ruby"_s));
        const auto user = services().get<CurrentUserStateHolder>();
        QTRY_VERIFY(user->state().user);
        QCOMPARE(user->state().user->uid, uid);
    }

    void everyPageOpens()
    {
        QTest::failOnWarning(QRegularExpression(u"."_s));
        const AppWindow window(m_data.path());
        Router &router = window.router();
        const QString names =
            u"Participants Games NewGame X01 X01Match X01MatchSettings MatchStats X01Team Cricket "
            "CricketMatch CricketMatchSettings CricketMatchStats CricketTeam AroundTheClock "
            "AtcMatch AtcMatchSettings AtcMatchStats AtcTeam ParticipantsAggStats AggStats "
            "Settings PrivacyPolicy TermsOfUse Contact Guides GuideDetail Root"_s;
        for (const QString &name : names.split(u' ')) {
            router.go(name);
            QCOMPARE(router.page()->name(), name);
            QCoreApplication::processEvents();
        }
    }

    void thePhoneVersionsAreOfferedUntilSomebodyHasEnough()
    {
        const QTemporaryDir data;
        const QString title = u"Take your darts games anywhere"_s;
        const QString never = u"Never show this again"_s;
        const auto closeAfter = [&](std::initializer_list<QString> ticks) {
            AppWindow window(data.path());
            QTRY_VERIFY(window.shows(title));
            QVERIFY(window.shows(u"Google Play Store"_s) && !window.shows(u"Apple App Store"_s));
            window.click(ticks);
            window.click({u"Close"_s});
            QTRY_VERIFY(!window.shows(title));
        };
        const auto staysAway = [&] {
            AppWindow window(data.path());
            QTest::qWait(500);
            return !window.shows(title);
        };
        QVERIFY(staysAway()); // there is no link to any store
        Preferences(data.filePath(u"preferences.ini"_s))
            .setText(u"google_play_address"_s, u"https://example.com"_s);
        closeAfter({});
        closeAfter({never, never});
        closeAfter({never});
        QVERIFY(staysAway());
    }

    void theKeyboardIsEnough()
    {
        AppWindow window(m_data.path());
        const Router &router = window.router();
        QSet<QString> reached;
        for (int i = 0; i < 10; ++i) {
            window.press({Qt::Key_Tab, Qt::Key_Return});
            reached << router.page()->name();
            window.press({Qt::Key_Escape});
            QTRY_VERIFY(!router.canPop());
        }
        QVERIFY2(reached.size() == 7, qPrintable(reached.values().join(u' ')));
    }

    void theKeyboardAloneOpensAPageFromTheMenu()
    {
        AppWindow window(m_data.path());
        window.press({Qt::Key_Tab, Qt::Key_Tab, Qt::Key_Return});
        QTRY_VERIFY(window.activeFocusItem()->inherits("QQuickListView"));
        // The entries come one after the other.
        QTRY_VERIFY(AppWindow::find(window.activeFocusItem(), u"Participants"_s, true));
        for (const auto &entry : {u"Home"_s, u"Participants"_s}) {
            window.press({Qt::Key_Down});
            QCOMPARE(window.activeFocusItem()->property("text"), entry);
            QVERIFY(window.activeFocusItem()->property("visualFocus").toBool());
        }
        window.press({Qt::Key_Return});
        QCOMPARE(window.router().page()->name(), u"Participants"_s);
    }

    void theFocusShowsOnlyAfterAKey()
    {
        AppWindow window(m_data.path());
        const auto shown = [&] {
            return window.activeFocusItem()->property("visualFocus").toBool();
        };
        window.press({Qt::Key_Tab});
        QTRY_VERIFY(shown());
        window.press({Qt::Key_Return});
        window.click({u"Sapphire"_s}); // in the sheet, which closes with it
        QTRY_VERIFY(!window.shows(u"Sapphire"_s));
        QVERIFY(window.activeFocusItem()->property("tip").isValid());
        QTRY_VERIFY(!shown());
    }

    void aHeldKeyIsPressedOnce()
    {
        AppWindow window(m_data.path());
        const auto hold = [&](Qt::Key key) {
            for (int i = 0; i < 3; ++i)
                QTest::keyPress(&window, key);
            QTest::keyRelease(&window, key);
        };
        window.press({Qt::Key_Tab, Qt::Key_Tab, Qt::Key_Tab});
        hold(Qt::Key_Return);
        const Page *opened = window.router().page();
        QVERIFY(window.router().canPop());
        window.router().push(u"NewGame"_s);
        hold(Qt::Key_Escape);
        QCOMPARE(window.router().page(), opened);
    }

    void aPageThatStaysOpenIsAskedByEveryWayBack()
    {
        AppWindow window(m_data.path());
        Router &router = window.router();
        QVERIFY(QTest::qWaitForWindowActive(&window));
        for (const auto &[key, modifier] :
             {std::pair{Qt::Key_Escape, Qt::NoModifier}, {Qt::Key_Left, Qt::AltModifier}}) {
            router.push(u"X01Match"_s);
            Page *match = router.page();
            const QSignalSpy asked(match, &Page::closeRequested);
            match->staysOpen = true;
            QTest::keyClick(&window, key, modifier);
            QCOMPARE(asked.size(), 1);
            QCOMPARE(router.page(), match);
            match->staysOpen = false;
            QTest::keyClick(&window, key, modifier);
            QVERIFY(!router.canPop());
        }
    }

    void theFocusStillShowsAfterAPageOrAMenuWasClosedByKey()
    {
        AppWindow window(m_data.path());
        const auto shownFocus = [&window] {
            QQuickItem *item = window.activeFocusItem();
            return item->property("visualFocus").toBool() ? item : nullptr;
        };
        window.press({Qt::Key_Tab, Qt::Key_Tab});
        QQuickItem *menu = shownFocus();
        QVERIFY(menu);
        window.press({Qt::Key_Return});
        QTRY_VERIFY(window.activeFocusItem()->inherits("QQuickListView"));
        window.press({Qt::Key_Escape});
        QTRY_COMPARE(shownFocus(), menu);

        window.press({Qt::Key_Tab});
        QQuickItem *tile = shownFocus();
        QVERIFY(tile && tile != menu);
        window.press({Qt::Key_Return, Qt::Key_Escape});
        QTRY_COMPARE(shownFocus(), tile);

        QTest::mouseClick(&window, Qt::LeftButton, {}, {400, 2});
        QVERIFY(!shownFocus());
        window.press({Qt::Key_Shift});
        QCOMPARE(shownFocus(), tile);
    }

    void aMatchIsSavedWhenTheWindowCloses()
    {
        int saved = 0;
        {
            const AppWindow window(m_data.path());
            const auto match = std::make_shared<SlowSaver>(saved);
            window.router().go(u"X01Match"_s, {}, match);
            match->add(Save{});
            match->add(Save{});
            QVERIFY(saved < 2);
        }
        QCOMPARE(saved, 2);
    }

    void whoeverWaitsForTheStoreIsAnsweredBeforeTheServicesEnd()
    {
        bool isAnswered = false;
        const auto askTwice = [&isAnswered]() -> QCoro::Task<> {
            auto &games = *services().get<GamesRepository<X01Game>>();
            co_await games.findDraftGame();
            co_await games.findDraftGame();
            isAnswered = true;
        };
        {
            const AppWindow window(m_data.path());
            QObject::connect(window.rootObject(), &QObject::destroyed, [&askTwice] { askTwice(); });
        }
        QVERIFY(isAnswered);
    }

    void aStoreThatDoesntOpenEndsTheStart()
    {
        QFile file(m_data.filePath(u"nowhere"_s));
        QVERIFY(file.open(QFile::WriteOnly));
        QVERIFY_EXCEPTION_THROWN(AppWindow(file.fileName()), std::exception);
    }
};

QTEST_MAIN(TestStartup)
#include "test_startup.moc"
