/*
 * Tests Texts where it meets the user interface: as a singleton whose properties QML binds to, and
 * as the source of the font family that text is laid out in. The first test changes the language
 * from within QML and sees a binding follow; the second lays out text and asks which font the
 * glyphs really came from. Both use what only a GUI application offers or are run within one,
 * hence QTEST_MAIN.
 */
#include "l10n/texts.h"
#include "startup/startup.h"

#include <QGlyphRun>
#include <QGuiApplication>
#include <QQmlComponent>
#include <QQmlEngine>
#include <QRawFont>
#include <QTest>
#include <QTextLayout>

using namespace tarnwick;
using namespace Qt::StringLiterals;

class TestTexts : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void bindingsFollowTheLanguage()
    {
        QQmlEngine engine;
        // The engine makes the object on first use and owns it from then on, so it mustn't be
        // deleted here.
        qmlRegisterSingletonType<Texts>("TextsTest", 1, 0, "Texts",
                                        [](QQmlEngine *, QJSEngine *) { return new Texts; });
        QQmlComponent component(&engine);
        // The division makes the level a floating-point number in JavaScript. It still has to be
        // written as 1000000, not as 1e+06.
        component.setData(R"(import QtQml; import TextsTest
            QtObject {
                property string save: Texts.saveLabel
                property string level: Texts.fill(Texts.botLevelLabel, {level: 2000000 / 2})
                property string question: Texts.fill(Texts.deletePlayersQuestion, {count: 1})
                property bool mirrored: Texts.rightToLeft
                property string second: Texts.nameOf(Texts.languages[1])
                function choose(code) { Texts.language = code }
            })",
                          {});
        const std::unique_ptr<QObject> object(component.create());
        QVERIFY2(object, qPrintable(component.errorString()));
        QCOMPARE(object->property("save"), u"Save"_s);
        QCOMPARE(object->property("level"), u"Bot Level 1000000"_s);
        QCOMPARE(object->property("question"),
                 u"Are you sure you want to delete the selected player?"_s);
        QCOMPARE(object->property("second"), u"🇸🇦  العربية"_s);

        // Only the language is set. The new value of mirrored has to come from the binding being
        // evaluated again.
        QMetaObject::invokeMethod(object.get(), "choose", Q_ARG(QVariant, u"ur"_s));
        QCOMPARE(object->property("mirrored"), true);
    }

    /// One code is written with a hook in Japan and without in China.
    void chineseHasItsOwnLetterShapes()
    {
        QQmlEngine engine;
        prepareUi(engine);
        Texts texts;
        texts.setLanguage(u"zh"_s);
        // The family asked for may lack a letter and another font step in, so the name is taken
        // from the first glyph run of the finished layout.
        const auto fontOf = [&](const QString &text) {
            QTextLayout layout(text, QFont(texts.fontFamily()));
            layout.beginLayout();
            layout.createLine();
            layout.endLayout();
            return layout.glyphRuns().value(0).rawFont().familyName();
        };
        QCOMPARE(fontOf(u"直"_s), u"Noto Sans CJK SC");
        // Digits keep the Latin font even when the language is Chinese.
        QCOMPARE(fontOf(u"501"_s).toLower(), u"roboto");
        QCOMPARE(QGuiApplication::font().family(), texts.fontFamily()); // what documents take
    }
};

QTEST_MAIN(TestTexts)
#include "test_texts.moc"
