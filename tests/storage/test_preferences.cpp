/*
 * Writes texts under keys to a settings file and reads them back, mostly through a new Preferences
 * object on the same path, so that the value has to come from the file. A missing key gives an
 * empty text, and setText() tells whether the writing succeeded.
 */
#include "storage/preferences.h"

#include <QTemporaryDir>
#include <QTest>

using namespace tarnwick;
using namespace Qt::StringLiterals;

class TestPreferences : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void textsOutlastTheProgram()
    {
        QTemporaryDir directory;
        const QString path = directory.filePath(u"tarnwick.ini"_s);
        // Quotes, a comma, a semicolon, a percent sign, a letter beyond ASCII and a newline all
        // have to survive the file format.
        const QString text = u"{\"a\":[1, \"Zoë; 100 %\"]}\n"_s;
        QVERIFY(Preferences(path).setText(u"last settings"_s, text));
        QCOMPARE(Preferences(path).text(u"last settings"_s), text);
        QCOMPARE(Preferences(path).text(u"other"_s), QString());
    }

    void aDamagedFileTakesTextsAgain()
    {
        QTemporaryDir directory;
        const QString path = directory.filePath(u"tarnwick.ini"_s);
        QFile file(path);
        QVERIFY(file.open(QIODevice::WriteOnly));
        // The last line has no equals sign. The entry before it must be kept when a new one is
        // written.
        file.write("[General]\nbefore=kept\ndamaged\n");
        file.close();
        Preferences preferences(path);
        QVERIFY(preferences.setText(u"after"_s, u"written"_s));
        QCOMPARE(preferences.text(u"before"_s), u"kept"_s);
        QCOMPARE(Preferences(path).text(u"after"_s), u"written"_s);
    }

    void whatCantBeWrittenIsTold()
    {
        QTemporaryDir directory;
        const QString path = directory.filePath(u"tarnwick.ini"_s);
        QVERIFY(QDir().mkdir(path)); // a directory is in the way
        QVERIFY(!Preferences(path).setText(u"key"_s, u"text"_s));
    }
};

QTEST_APPLESS_MAIN(TestPreferences)
#include "test_preferences.moc"
