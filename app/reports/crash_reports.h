// Tells the makers what went wrong on somebody's machine, when a service for that is configured.
#pragma once

#include "domain/preference_texts.h"

#include <QNetworkAccessManager>
#include <QNetworkRequest>

namespace tarnwick
{

/// The random id of this installation, made and stored on first use. Throws when it can't be kept.
QString installationId(PreferenceTexts &preferences);

/// A request to the report service with this address, https://<public key>@<host>/<project>. None
/// when it isn't such an address.
std::optional<QNetworkRequest> reportRequest(const QString &address);

class CrashReports
{
public:
    /// The preference with the service's address. Without one nothing is ever sent.
    static constexpr auto addressKey = "crash_report_address";

    explicit CrashReports(PreferenceTexts &preferences);

    /// Sends an error that a state holder met, in the background.
    void report(const QString &holder, const QString &error);

private:
    QString m_installationId;
    std::optional<QNetworkRequest> m_request;
    QNetworkAccessManager m_network;
};

} // namespace tarnwick
