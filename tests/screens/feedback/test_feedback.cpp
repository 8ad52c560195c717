/*
 * Sends the contact form against a local HTTP service and a fake mail program that writes each
 * address it is given into a file. The main test takes one form through rejected input, a refusal
 * by the service with the mail as the way out, and a delivery that works. These steps build on
 * each other: the text typed early is completed and sent later. The other test opens the form with
 * no address set.
 */
#include "reports/feedback.h"
#include "tests/export/fake_xdg_open.h"
#include "tests/shell/app_window.h"
#include "tests/shell/http_service.h"

#include <QClipboard>
#include <QGuiApplication>
#include <QRegularExpression>
#include <QTemporaryDir>

using namespace tarnwick;
using namespace Qt::StringLiterals;

class TestFeedback : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void init() { QTest::failOnWarning(QRegularExpression(u"qrc:"_s)); }

    void aMessageIsDeliveredOrDrafted()
    {
        const QTemporaryDir data;
        QFile mails(data.filePath(u"mails"_s));
        // Each start of the mail program adds a line, so the size of the file tells whether it was
        // started again.
        const FakeXdgOpen desktop("echo \"$1\" >> " + mails.fileName().toUtf8());
        HttpService service;
        Preferences preferences(data.filePath(u"preferences.ini"_s));
        // Both addresses are stored before the window is built on the same folder. The port is
        // known only from the running service.
        preferences.setText(QString::fromLatin1(contactAddressKey), u"makers@example.com"_s);
        preferences.setText(QString::fromLatin1(feedbackAddressKey),
                            u"http://key@127.0.0.1:%1/23987"_s.arg(service.serverPort()));
        AppWindow window(data.path());
        window.resize(1280, 720);
        window.router().push(u"Contact"_s);
        QTest::qWait(700); // until the form has come in

        const QString send = u"Submit Feedback"_s;
        window.click({send});
        QVERIFY(window.shows(u"Please enter your email"_s));
        QVERIFY(window.shows(u"Please enter a message"_s));

        window.click({u"name@example.com"_s});
        // The leading space is meant: it stays in the field to the end, but the mail below has the
        // address without it.
        window.type(u" ann@example"_s);
        window.click({u"Describe your question, request, or details of the issue..."_s});
        window.type(u"It stops"_s);
        window.click({send});
        QVERIFY(window.shows(u"Please enter a valid email address"_s));
        QVERIFY(!window.shows(u"Please enter a message"_s));
        // One invalid field is enough to keep the whole form from being sent.
        QVERIFY(service.request.isEmpty());

        // The service won't have it: the mail program gets it, and the form keeps it.
        service.answer = HttpService::answerWith("500 Broken");
        // The field is now found by what it contains, no longer by its hint. End puts the cursor
        // behind the text, so that ".com" completes the address wherever the click landed.
        window.click({u" ann@example"_s});
        window.press({Qt::Key_End});
        window.type(u".com"_s);
        // This has to be set up before the click, and the test also fails if the message never
        // comes.
        QTest::ignoreMessage(QtCriticalMsg, QRegularExpression(u"status code 500"_s));
        window.click({send});
        QTRY_VERIFY(mails.size() > 0);
        QVERIFY(mails.open(QIODevice::ReadOnly));
        const QByteArray mail = mails.readAll();
        // Only the beginning is compared; what follows the message in the mail is left open.
        QVERIFY(mail.startsWith("mailto:makers@example.com?subject=%5BGeneral%20Feedback%5D%20"
                                "Tarnwick%20Contact&body=From%3A%20ann%40example.com%0A%0AIt%20"
                                "stops%0A%0A"));
        QVERIFY(window.shows(u"It stops"_s));

        service.answer = HttpService::answerWith("200 OK");
        // The button has its label back once the first attempt is over; only then can it be
        // clicked again.
        QTRY_VERIFY(window.shows(send));
        window.click({send});
        QTRY_VERIFY(!window.shows(u"It stops"_s));
        window.click({send}); // the second click of a double click
        QVERIFY(!window.shows(u"Please enter a message"_s));
        QVERIFY(window.shows(u" ann@example.com"_s));
        // The delivery that worked didn't start the mail program a second time.
        QCOMPARE(mails.size(), mail.size());
    }

    void withoutAnAddressNothingCanBeSent()
    {
        const QTemporaryDir data;
        AppWindow window(data.path());
        window.router().push(u"Contact"_s);
        QTRY_VERIFY(window.shows(u"Submit Feedback"_s));
        // With fresh preferences the key is disabled from the start, so nobody fills in a form
        // that leads nowhere.
        QVERIFY(!window.item(u"Submit Feedback"_s)->isEnabled());
    }
};

QTEST_MAIN(TestFeedback)
#include "test_feedback.moc"
