/*
 * Checks how settings last from one run of the program to the next, what becomes of a choice that
 * can't be saved, and whether the settings can be reached and changed by keyboard alone. A Run
 * bundles database, preferences and state holder over a folder; two of them in turn over the same
 * folder show what was really stored. The tests of the pages open an AppWindow instead and find
 * their items by focus or by walking the item tree.
 */
#include "settings/app_settings_state_holder.h"
#include "tests/shell/app_window.h"

#include <QQuickItem>
#include <QTemporaryDir>

using namespace tarnwick;
using namespace Qt::StringLiterals;

namespace
{

// Counts the failures reported while it exists. The destructor takes it out again, so nothing is
// reported to an object that is gone.
struct Failures : StateObserver {
    Failures() { install(this); }
    ~Failures() override { install(nullptr); }
    void transition(const StateHolderBase &, const char *) override {}
    void failed(const char *, std::exception_ptr) override { ++count; }

    int count = 0;
};

/// What one run of the program has of the settings.
struct Run {
    // The database has to be open before the event that loads the settings is added. Loading isn't
    // finished when this returns; tests that need the stored values wait for isLoaded().
    explicit Run(const QTemporaryDir &data)
        : database(data.path())
        , preferences(data.filePath(u"preferences.ini"_s))
    {
        database.open();
        holder->add(LoadAppSettings{});
    }
    // Runs before the members are destroyed, so the database is closed while the holder still
    // exists, and a later Run can open the same folder.
    ~Run() { database.close(); }

    // The order matters: the repository is built on the database, and the holder on the repository
    // and the preferences. Destruction goes the other way round.
    AppDatabase database;
    AppSettingsRepository repository{database};
    Preferences preferences;
    std::shared_ptr<AppSettingsStateHolder> holder =
        std::make_shared<AppSettingsStateHolder>(repository, preferences);
};

// The whole item must lie within the bounds, and one without an area doesn't count. The tests that
// use this don't resize their window, hence the fixed numbers.
bool isInView(QQuickItem *item)
{
    const QRectF place = item->mapRectToScene(item->boundingRect());
    return !place.isEmpty() && QRectF(0, 0, 800, 600).contains(place);
}

// Collects the glyphs that are direct children of a row layout, at whatever depth the row is.
// Glyphs with another kind of parent are passed over, but their children are still searched.
QList<QQuickItem *> iconsOfCaptions(const QQuickItem *below)
{
    QList<QQuickItem *> icons;
    for (QQuickItem *item : below->childItems()) {
        if (item->inherits("tarnwick::Glyph") && below->inherits("QQuickRowLayout"))
            icons << item;
        icons << iconsOfCaptions(item);
    }
    return icons;
}

} // namespace

class TestSettings : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void aFirstStartHasTheStandardSettings()
    {
        const QTemporaryDir data;
        Run run(data);
        QTRY_VERIFY(run.holder->isLoaded());
        // Loading must not write the defaults: the store still has no record, and the values below
        // come from the holder alone.
        QVERIFY(!run.repository.readAppSettings().result());
        QCOMPARE(run.holder->themeMode(), u"dark"_s);
        QCOMPARE(run.holder->themePalette(), u"emerald"_s);
        QCOMPARE(run.holder->language(), u"en"_s);
        QCOMPARE(run.holder->botScoringSpeed(), u"medium"_s);
        QVERIFY(run.holder->showTutorial());
        QVERIFY(!run.holder->startsFromLastSettings());
    }

    void everyChangeIsThereInTheNextRun()
    {
        const QTemporaryDir data;
        {
            Run run(data);
            // Before the stored settings have come: they don't take the user's choices back.
            run.holder->setThemeMode(u"light"_s);
            run.holder->setThemePalette(u"amethyst"_s);
            run.holder->setLanguage(u"ur"_s);
            run.holder->setBotScoringSpeed(u"snail"_s);
            run.holder->setShowTutorial(false);
            run.holder->setInputPadLayout(u"twinRails"_s);
            // An unknown name is ignored and doesn't reset the layout, so twinRails is what the
            // next run finds.
            run.holder->setInputPadLayout(u"no layout"_s);
            run.holder->setStartsFromLastSettings(true);
            QTRY_VERIFY(run.holder->startsFromLastSettings());
        }
        // The block above has ended the first run and closed its database, so what is read here
        // can only come from the folder.
        Run run(data);
        QTRY_VERIFY(run.holder->isLoaded());
        QCOMPARE(run.holder->themeMode(), u"light"_s);
        QCOMPARE(run.holder->themePalette(), u"amethyst"_s);
        QCOMPARE(run.holder->language(), u"ur"_s);
        QCOMPARE(run.holder->botScoringSpeed(), u"snail"_s);
        QVERIFY(!run.holder->showTutorial());
        QCOMPARE(run.holder->inputPadLayout(), u"twinRails"_s);
        QVERIFY(run.holder->startsFromLastSettings());
    }

    void anUnknownNumberCostsOneSettingOnly()
    {
        AppSettingsModel stored;
        // Neither number stands for a known value, so each falls back to its own default while the
        // language beside them is kept. The theme mode isn't set here and reads as system, unlike
        // the dark of a first start.
        stored.themePaletteIndex = 7;
        stored.inputPadLayoutIndex = 4;
        stored.languageCode = u"de"_s;
        const AppSettings settings = toRecord(stored);
        QCOMPARE(settings.themePalette, ThemePalette::emerald);
        QCOMPARE(settings.inputPadLayout, InputPadLayout::standard);
        QCOMPARE(settings.themeMode, ThemeMode::system);
        QCOMPARE(settings.languageCode, u"de"_s);
    }

    void aFailedSaveIsReportedAndTheChoiceStays()
    {
        const QTemporaryDir data;
        Run run(data);
        QTRY_VERIFY(run.holder->isLoaded());
        // Closed only after loading, and the observer is installed later still, so the one failure
        // counted is that of the save.
        run.database.close();
        const Failures failures;
        run.holder->setThemePalette(u"ruby"_s);
        QTRY_COMPARE(failures.count, 1);
        // The holder doesn't go back to the stored palette when saving fails; the choice holds for
        // the rest of this run.
        QCOMPARE(run.holder->themePalette(), u"ruby"_s);
    }

    void theKeyboardAloneChoosesAPalette()
    {
        const QTemporaryDir data;
        AppWindow window(data.path());
        window.press({Qt::Key_Tab, Qt::Key_Space}); // the first button of the home page
        // The options of the palette chooser are told from other controls by their swatch
        // property, which yields an invalid QVariant elsewhere.
        const auto isOnOption = [&] {
            return window.activeFocusItem()->property("swatch").isValid();
        };
        // The focus has to be on the chosen palette before the arrows are sent. Two steps down and
        // one up make one step down in all, and Space takes the option that is reached.
        QTRY_VERIFY(isOnOption() && isInView(window.activeFocusItem()));
        // From emerald to amber.
        window.press({Qt::Key_Down, Qt::Key_Down, Qt::Key_Up, Qt::Key_Space});
        QCOMPARE(services().get<AppSettingsStateHolder>()->themePalette(), u"amber"_s);
        QTRY_VERIFY(!isOnOption());
    }

    void everyIconStandsBesideItsText()
    {
        const QTemporaryDir data;
        AppWindow window(data.path());
        window.router().push(u"Settings"_s);
        QVERIFY(QTest::qWaitForWindowExposed(&window));
        // Leaves the layouts time to settle after the window is exposed, since the positions are
        // measured only once.
        QTest::qWait(300);
        const QList<QQuickItem *> icons = iconsOfCaptions(window.rootObject());
        // Without a minimum, a search that found no icons would pass the loop unnoticed.
        QVERIFY(icons.size() >= 8);
        for (const QQuickItem *icon : icons) {
            // Compares centres within the row: an icon at y 4 with height 16 has its middle at 12,
            // which fits a row of height 24. A difference below two pixels is let through.
            const qreal middle = icon->y() + icon->height() / 2;
            QVERIFY2(qAbs(middle - icon->parentItem()->height() / 2) < 2,
                     qPrintable(icon->property("name").toString()));
        }
    }

    void theKeyboardReachesEverySettingInView()
    {
        const QTemporaryDir data;
        AppWindow window(data.path());
        window.router().push(u"Settings"_s);

        QSet<QQuickItem *> reached;
        // Tab leads round in a circle, so the loop ends at the first item that comes up again.
        // Each new one must be in view as soon as it has the focus, which means that the page
        // scrolls along.
        for (;;) {
            window.press({Qt::Key_Tab});
            QQuickItem *item = window.activeFocusItem();
            if (reached.contains(item))
                break;
            reached << item;
            QVERIFY2(isInView(item), qPrintable(QDebug::toString(item)));
        }
        // Guards against a circle that is too short, as when the focus is caught in one part of
        // the page.
        QVERIFY(reached.size() >= 17);
    }
};

QTEST_MAIN(TestSettings)
#include "test_settings.moc"
