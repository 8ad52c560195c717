/*
 * Posts one JSON event for each reported error, using a request that is prepared a single time
 * from the configured address. The constructor reads both the installation id and the address, and
 * neither is read again, so a changed preference takes effect only in a new object. Without a
 * usable address report() returns at once. Otherwise it starts the post and returns without
 * waiting, and the outcome shows up only as a warning when sending fails.
 */
#include "reports/crash_reports.h"

#include "domain/record.h"

#include <QCoreApplication>
#include <QNetworkReply>
#include <QSysInfo>
#include <QUuid>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace tarnwick
{

QString installationId(PreferenceTexts &preferences)
{
    const QString key = u"app_installation_id"_s;
    QString id = preferences.text(key);
    if (id.isEmpty()) {
        id = QUuid::createUuid().toString(QUuid::WithoutBraces);
        if (!preferences.setText(key, id))
            throw std::runtime_error("Could not persist app installation ID");
    }
    return id;
}

std::optional<QNetworkRequest> reportRequest(const QString &address)
{
    QUrl url(address);
    const QString key = url.userName();
    // The path begins with a slash, so section 0 is the empty text before it: "/42" gives "42" as
    // section 1.
    const QString project = url.path().section(u'/', 1, 1);
    if (url.host().isEmpty() || key.isEmpty() || project.isEmpty())
        return std::nullopt;

    // The key was copied out above and travels in the header below, so the URL that is requested
    // no longer holds it.
    url.setUserInfo({});
    url.setPath("/api/"_L1 + project + "/store/"_L1);
    QNetworkRequest request(url);
    request.setTransferTimeout(10s / 1ms);
    request.setHeader(QNetworkRequest::ContentTypeHeader, "application/json"_ba);
    const QString sender = u"Sentry sentry_version=7, sentry_client=tarnwick/%1, sentry_key=%2"_s;
    request.setRawHeader("X-Sentry-Auth"_ba,
                         sender.arg(QCoreApplication::applicationVersion(), key).toUtf8());
    return request;
}

CrashReports::CrashReports(PreferenceTexts &preferences)
{
    // An id that can't be stored doesn't stop the reports: they go out without the "user" entry.
    try {
        m_installationId = installationId(preferences);
    } catch (const std::exception &error) {
        qWarning("Could not load app installation ID: %s", error.what());
    }
    const QString address = preferences.text(QString::fromLatin1(addressKey));
    m_request = reportRequest(address);
    // The address carries a key: it never goes into the log.
    if (!m_request && !address.isEmpty())
        qWarning("Crash reports are off: %s is not an address", addressKey);
}

void CrashReports::report(const QString &holder, const QString &error)
{
    if (!m_request)
        return;
    const std::string version = QCoreApplication::applicationVersion().toStdString();
    const std::string build = version.substr(version.rfind('.') + 1);
    Json report{
        {"event_id", QUuid::createUuid().toString(QUuid::Id128).toStdString()},
        {"timestamp", QDateTime::currentDateTimeUtc().toString(Qt::ISODateWithMs).toStdString()},
        {"platform", "other"},
        {"level", "error"},
        {"environment", "production"},
        {"release", "com.vorlen.tarnwick@" + version + "+" + build},
        {"dist", build},
        {"server_name", QSysInfo::machineHostName().toStdString()},
        {"tags", {{"mechanism", "bloc"}, {"bloc", holder.toStdString()}}},
        {"exception",
         {{"values", {{{"type", holder.toStdString()}, {"value", error.toStdString()}}}}}},
    };
    if (!m_installationId.isEmpty())
        report["user"] = {{"id", m_installationId.toStdString()}};

    // With the replace handler, invalid UTF-8 in an error text becomes a replacement character,
    // where the default handler would throw.
    const auto body = report.dump(-1, ' ', false, Json::error_handler_t::replace);
    QNetworkReply *reply = m_network.post(*m_request, QByteArray::fromStdString(body));
    QObject::connect(reply, &QNetworkReply::finished, reply, [reply] {
        if (reply->error() != QNetworkReply::NoError)
            qWarning("A crash report wasn't sent: error %d", int(reply->error()));
        reply->deleteLater();
    });
}

} // namespace tarnwick
