/*
 * Delivers a user's message in one of two ways: as a JSON event posted to the report service, or
 * as a mailto URL for a draft. sendFeedbackEvent() builds its request with reportRequest(), the
 * same as crash reports do, but waits for the answer and throws on every outcome other than
 * acceptance. feedbackMail() sends nothing itself and takes its diagnostics as text from
 * diagnosticsText(). In both, match details go along only with a bug report that includes
 * diagnostics, and only while the match is recent.
 */
#include "reports/feedback.h"

#include "reports/crash_reports.h"

#include <QCoreApplication>
#include <QCoroSignal>
#include <QNetworkReply>
#include <QSysInfo>
#include <QTimer>
#include <QUuid>

using namespace Qt::StringLiterals;

namespace tarnwick
{

template <>
const EnumTexts &enumTexts<ContactTopic>()
{
    // The names stand in the order of the enumerators in ContactTopic; a new topic needs its name
    // at the same place here and a case in labelOf().
    static constexpr const char *texts[] = {"generalFeedback", "bugReport", "featureRequest",
                                            "other"};
    static constexpr EnumTexts result{"ContactTopic", texts};
    return result;
}

/// The service's own words, whatever the user's language.
static std::string labelOf(ContactTopic topic)
{
    switch (topic) {
    case ContactTopic::generalFeedback:
        return "General Feedback";
    case ContactTopic::bugReport:
        return "Bug Report";
    case ContactTopic::featureRequest:
        return "Feature Request";
    case ContactTopic::other:
        return "Other";
    }
    return {};
}

static Json eventOf(const Feedback &feedback, const DiagnosticEventLog &log,
                    PreferenceTexts &preferences)
{
    // This throws when a new id can't be stored, and the message then isn't sent at all, unlike a
    // crash report, which does without the id.
    const std::string id = installationId(preferences).toStdString();
    const std::string topic = labelOf(feedback.topic);
    const std::string email = feedback.email.toStdString();
    Json event{
        {"event_id", QUuid::createUuid().toString(QUuid::Id128).toStdString()},
        {"timestamp", currentTime().toUTC().toString(Qt::ISODateWithMs).toStdString()},
        {"platform", "other"},
        {"logger", "feedback_form"},
        {"message",
         {{"formatted", "User Feedback (" + topic + "): " + feedback.message.toStdString()}}},
        {"user", {{"id", id}, {"email", email}}},
        {"tags",
         {{"feedback_form", "true"},
          {"installation_id", id},
          {"feedback_topic", topic},
          {"sender_email", email}}},
    };
    if (!feedback.includesDiagnostics)
        return event;

    const QString version = QCoreApplication::applicationVersion();
    const QString device =
        u"%1 (%2)"_s.arg(QSysInfo::machineHostName(), QSysInfo::prettyProductName());
    event["contexts"]["diagnostics"] = {
        {"app_name", QCoreApplication::applicationName().toStdString()},
        {"app_version", u"%1 (%2)"_s.arg(version, version.section(u'.', -1)).toStdString()},
        {"os", QSysInfo::productType().toStdString()},
        {"os_version", QSysInfo::kernelVersion().toStdString()},
        {"device", device.toStdString()},
        {"installation_id", id},
        {"udid", "Unknown UDID"},
    };
    // Outside the 45 minutes reportJson() is null, so the check keeps an empty entry out of the
    // event.
    if (feedback.topic == ContactTopic::bugReport && log.hasRecentGameSession())
        event["contexts"]["game_diagnostics"] = log.reportJson();
    return event;
}

QCoro::Task<> sendFeedbackEvent(Feedback feedback, const DiagnosticEventLog &log,
                                PreferenceTexts &preferences, std::chrono::milliseconds limit)
{
    auto request = reportRequest(preferences.text(QString::fromLatin1(feedbackAddressKey)));
    if (!request)
        throw std::runtime_error("Could not parse DSN.");
    // Followed, a redirected message would arrive as a question for a page, and that succeeds.
    request->setAttribute(QNetworkRequest::RedirectPolicyAttribute,
                          QNetworkRequest::ManualRedirectPolicy);
    const Json event = eventOf(feedback, log, preferences);
    const std::string body = event.dump(-1, ' ', false, Json::error_handler_t::replace);

    // Its end comes in the middle of the reply's own work.
    const std::unique_ptr<QNetworkAccessManager, QScopedPointerDeleteLater> network(
        new QNetworkAccessManager);
    // The reply is a child of the manager and goes with it, so it needs no deleteLater() of its
    // own.
    QNetworkReply *reply = network->post(*request, QByteArray::fromStdString(body));
    // The request's own limit begins anew with each byte.
    QTimer::singleShot(limit, reply, &QNetworkReply::abort);
    // abort() also emits finished, so the wait ends at the time limit as well.
    co_await qCoro(reply, &QNetworkReply::finished);

    const int status = reply->attribute(QNetworkRequest::HttpStatusCodeAttribute).toInt();
    // No status means that no HTTP answer came, for example because the host wasn't found or the
    // limit passed first. The reply's error text is all there is to tell.
    if (!status)
        throw std::runtime_error(reply->errorString().toStdString());
    // Only 200, 201 and 202 count as taken. A redirect such as 302 ends here too, since it isn't
    // followed.
    if (status < 200 || status > 202)
        throw std::runtime_error("Server returned status code " + std::to_string(status) + ": " +
                                 reply->readAll().toStdString());
    qInfo("Feedback was sent: status %d, event %s", status,
          event["event_id"].get<std::string>().c_str());
}

QUrl feedbackMail(const Feedback &feedback, const DiagnosticEventLog &log,
                  PreferenceTexts &preferences)
{
    // The message is appended after arg() has run, so a "%1" typed by the user stays as it is.
    QString body = u"From: %1\n\n"_s.arg(feedback.email) + feedback.message;
    if (feedback.includesDiagnostics) {
        const bool withGame = feedback.topic == ContactTopic::bugReport;
        body += u"\n\n"_s + diagnosticsText(log, withGame, preferences);
    }
    // Encodes all reserved characters but those listed. An "&" in the message becomes %26 and
    // can't end the body early; a line break becomes %0A.
    const auto encoded = [](const QString &text) {
        return QUrl::toPercentEncoding(text, "!~*'()");
    };
    const QString address = preferences.text(QString::fromLatin1(contactAddressKey));
    return QUrl::fromEncoded("mailto:" + QUrl::toPercentEncoding(address, "@") +
                             "?subject=" + encoded(feedback.subject) + "&body=" + encoded(body));
}

} // namespace tarnwick
