/*
 * Checks which participant names are accepted and when two participants count as having the same
 * name.
 */
#include "domain/participant_names.h"
#include "domain/people.h"

#include <QTest>

using namespace tarnwick;
using namespace Qt::StringLiterals;

class TestParticipantNames : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void names()
    {
        // No error means valid; 80 characters is the longest name.
        for (const QString &name : {u"Ann&Bob"_s, u"a_1"_s, u"X"_s, QString(80, u'a')})
            QVERIFY2(!validateParticipantName(name), qPrintable(name));
        // Accented letters, digits of other scripts and a trailing line break are refused too.
        for (const QString &name :
             {u" "_s, u"Ann Bob"_s, u"Ann-Bob"_s, u"Zoë"_s, u"Ann\n"_s, u"٣"_s, QString(81, u'a')})
            QCOMPARE(validateParticipantName(name), NameValidationError::invalid);
        QCOMPARE(validateParticipantName(u""), NameValidationError::required);
    }

    void sameNames()
    {
        const Player stored{.name = u"Bob "_s};
        QVERIFY(isSameParticipantName(stored, Player{.name = u" bOB"_s}));
        // The same uid means the same person, whose own name is no duplicate.
        QVERIFY(!isSameParticipantName(stored, Player{.name = u"BOB"_s, .uid = stored.uid}));
        QVERIFY(!isSameParticipantName(stored, Player{.name = u"Bobby"_s}));
    }
};

QTEST_APPLESS_MAIN(TestParticipantNames)
#include "test_participant_names.moc"
