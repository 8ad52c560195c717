/*
 * Checks how a call's clips are joined into samples, and how CallQueue passes calls on to a sound
 * device. The lengths are measured on real clips from the assets, so the expected times are
 * computed from them instead of fixed. TestDevice writes starts, stops and volumes into a log that
 * the tests compare, and a clock shows the gaps between calls.
 */
#include "audio/sound/call_queue.h"

#include <QtTest>

using namespace tarnwick;
using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static const QString folderOfClips = QStringLiteral(TEST_DATA "/../..");

static CallPart say(const QString &clip, std::chrono::milliseconds pause = 0ms, double speed = 1)
{
    return {{.assetPath = u"assets/audio/en/female/%1.mp3"_s.arg(clip)}, pause, speed};
}

static double lengthOf(const CallPlan &call)
{
    return double(samplesOf(call, folderOfClips).size()) / sampleRate;
}

/// Notes what happens, and when.
class TestDevice : public SoundDevice
{
public:
    explicit TestDevice(QStringList &log)
        : m_log(log)
    {
    }
    void start(const Samples &samples, double volume) override
    {
        // Volume 0 plays the part of a device that fails, before anything is logged.
        if (volume == 0)
            throw std::runtime_error("The plug is out");
        // A whole-number division: a clip shorter than a second is noted as 0 s.
        m_log.append(u"start %1 s, volume %2"_s.arg(samples.size() / sampleRate).arg(volume));
    }
    void setVolume(double volume) override { m_log.append(u"volume %1"_s.arg(volume)); }
    void stop() override { m_log.append(u"stop"_s); }

private:
    // The queue owns the device, so the log belongs to the test and must outlive the queue.
    QStringList &m_log;
};

class TestCallQueue : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void clipsFollowEachOther()
    {
        const double number = lengthOf({say(u"numbers/180"_s)});
        const double digit = lengthOf({say(u"numbers/8"_s)});
        const double word = lengthOf({say(u"words/remaining"_s)});
        // The joins below depend on these lengths: the next clip starts 0.05 s before the end of
        // 180, but not before the end of 8. A pause of 30 ms takes the place of that overlap.
        QVERIFY(number > 0.6 && digit < 0.6);

        const auto isAbout = [](double found, double expected, double most = 0.001) {
            return qAbs(found - expected) < most;
        };
        QVERIFY(isAbout(lengthOf({say(u"numbers/180"_s, 250ms)}), number + 0.25));
        QVERIFY(isAbout(lengthOf({say(u"numbers/180"_s), say(u"words/remaining"_s)}),
                        number - 0.05 + word));
        QVERIFY(isAbout(lengthOf({say(u"numbers/180"_s), say(u"words/remaining"_s, 30ms)}),
                        number + 0.03 + word));
        QVERIFY(isAbout(lengthOf({say(u"numbers/8"_s), say(u"words/remaining"_s)}), digit + word));
        // Each clip has its own speed, and ends with a whole wave.
        for (const double speed : {0.8, 1.45, 2.5}) {
            // Only the first clip changes its length. The wider tolerance of 0.02 s leaves room
            // for its last wave.
            QVERIFY(isAbout(lengthOf({say(u"numbers/8"_s, 0ms, speed), say(u"words/remaining"_s)}),
                            digit / speed + word, 0.02));
        }
    }

    void callsWaitForEachOther()
    {
        QStringList log;
        CallQueue queue(std::make_unique<TestDevice>(log), folderOfClips, 300ms);
        const CallPlan call{say(u"words/bust"_s)};
        const int length = int(1000 * lengthOf(call));

        QElapsedTimer time;
        time.start();
        queue.play(call, 0.5);
        queue.play(call, 0.5);
        queue.play(call, 0.5);
        // Changes the running call and the waiting ones too: they were queued with 0.5 but start
        // with 0.8.
        queue.setVolume(0.8);
        QCOMPARE(log, QStringList({u"start 0 s, volume 0.5"_s, u"volume 0.8"_s}));
        QTRY_COMPARE(log.size(), 3);
        QCOMPARE(log.last(), u"start 0 s, volume 0.8"_s);
        // The second call may start no sooner than 550 ms after the end of the first.
        QVERIFY2(time.elapsed() >= length + 550, qPrintable(QString::number(time.elapsed())));

        // Other programs may want the device, though not before the word is over.
        QTRY_COMPARE(log.size(), 5);
        QCOMPARE(log.mid(3), QStringList({u"start 0 s, volume 0.8"_s, u"stop"_s}));
        QVERIFY2(time.elapsed() >= 3 * (length + 550), qPrintable(QString::number(time.elapsed())));

        // After a stop nothing follows, and a new call begins at once.
        log.clear();
        queue.stop();
        queue.play(call, 1);
        QCOMPARE(log, QStringList({u"stop"_s, u"start 0 s, volume 1"_s}));
        // Long enough for a call left from before the stop to show up.
        QTest::qWait(length + 600);
        QCOMPARE(log.size(), 2);
    }

    void whatCannotBeHeardIsToldOnce()
    {
        QStringList log;
        CallQueue queue(std::make_unique<TestDevice>(log), folderOfClips);
        QTest::ignoreMessage(QtWarningMsg, QRegularExpression(u"can't be called: .*nobody.mp3"_s));
        queue.play({say(u"words/nobody"_s)}, 1);
        // From here on a warning fails the test, so the failing device must stay silent after the
        // first message.
        QTest::failOnWarning(QRegularExpression(u"."_s));
        queue.play({say(u"words/bust"_s)}, 0); // the device fails
        queue.play({say(u"words/bust"_s)}, 1);
        // Only the third call is logged, and at once: a failed one doesn't hold up the queue.
        QCOMPARE(log, QStringList(u"start 0 s, volume 1"_s));
    }
};

QTEST_GUILESS_MAIN(TestCallQueue)
#include "test_call_queue.moc"
