#include "screens/settings/app_settings_state_holder.h"
#include "shell/current_user.h"
#include "shell/router.h"
#include "shell/startup.h"
#include "shell/theme.h"
#include "storage/preferences.h"

#include <QQmlEngine>
#include <QQuickView>
#include <QTemporaryDir>
#include <QTest>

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
        co_await defaultUser(*services().get<UserRepository>());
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

    void start(QQuickView &view) { start(view, m_data.path()); }
    void start(QQuickView &view, const QString &documents)
    {
        startApp(view, [&](Services &services) {
            services.replace(std::make_shared<AppDatabase>(documents));
            services.replace(std::make_shared<Preferences>(m_data.filePath(u"preferences.ini"_s)));
        });
        view.show();
    }

    template <class T>
    static T *singleton(const QQuickView &view, const char *name)
    {
        return view.engine()->singletonInstance<T *>(qmlTypeId("Tarnwick", 1, 0, name));
    }
    static Router *routerOf(const QQuickView &view) { return singleton<Router>(view, "Router"); }

private Q_SLOTS:
    void whatTheUserChoseIsThereAfterARestart()
    {
        QString uid;
        {
            QQuickView view;
            start(view);
            const auto user = services().get<CurrentUserStateHolder>();
            QTRY_VERIFY(user->state().user);
            uid = user->state().user->uid;
            services().get<AppSettingsStateHolder>()->setThemePalette(u"ruby"_s);
        }
        QQuickView view;
        start(view);
        QCOMPARE(services().get<AppSettingsStateHolder>()->themePalette(), u"ruby"_s);
        // From the first frame on, without a fade from the standard colours.
        const auto *theme = singleton<Theme>(view, "Theme");
        QCOMPARE(theme->key(), theme->keyOf(u"ruby"_s));
        const auto user = services().get<CurrentUserStateHolder>();
        QTRY_VERIFY(user->state().user);
        QCOMPARE(user->state().user->uid, uid);
    }

    void everyPageOpens()
    {
        QTest::failOnWarning(QRegularExpression(u"."_s));
        QQuickView view;
        start(view);
        Router *router = routerOf(view);
        const QString names =
            u"Participants Games NewGame X01 X01Match X01MatchSettings MatchStats X01Team Cricket "
            "CricketMatch CricketMatchSettings CricketMatchStats CricketTeam AroundTheClock "
            "AtcMatch AtcMatchSettings AtcMatchStats AtcTeam ParticipantsAggStats AggStats "
            "Settings PrivacyPolicy TermsOfUse Contact Guides GuideDetail Root"_s;
        for (const QString &name : names.split(u' ')) {
            router->go(name);
            QCOMPARE(router->page()->name(), name);
            QCoreApplication::processEvents();
        }
    }

    void theKeyboardIsEnough()
    {
        QQuickView view;
        start(view);
        QVERIFY(QTest::qWaitForWindowActive(&view));
        const Router *router = routerOf(view);
        QSet<QString> reached;
        for (int i = 0; i < 10; ++i) {
            QTest::keyClick(&view, Qt::Key_Tab);
            QTest::keyClick(&view, Qt::Key_Return);
            reached << router->page()->name();
            QTest::keyClick(&view, Qt::Key_Escape);
            QTRY_VERIFY(!router->canPop());
        }
        QVERIFY2(reached.size() == 7, qPrintable(reached.values().join(u' ')));
    }

    void aMatchIsSavedWhenTheWindowCloses()
    {
        int saved = 0;
        {
            QQuickView view;
            start(view);
            const auto match = std::make_shared<SlowSaver>(saved);
            routerOf(view)->go(u"X01Match"_s, {}, match);
            match->add(Save{});
            match->add(Save{});
            QCOMPARE(saved, 0);
        }
        QCOMPARE(saved, 2);
    }

    void aStoreThatDoesntOpenEndsTheStart()
    {
        QFile file(m_data.filePath(u"nowhere"_s));
        QVERIFY(file.open(QFile::WriteOnly));
        QQuickView view;
        QVERIFY_EXCEPTION_THROWN(start(view, file.fileName()), std::exception);
    }
};

QTEST_MAIN(TestStartup)
#include "test_startup.moc"
