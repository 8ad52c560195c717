#include "reports/observer.h"

#include "games/x01/x01_game_state_holder.h"

namespace tarnwick
{

AppObserver::AppObserver(std::shared_ptr<DiagnosticEventLog> log,
                         std::shared_ptr<CrashReports> reports)
    : m_log(std::move(log))
    , m_reports(std::move(reports))
{
    install(this);
}

AppObserver::~AppObserver()
{
    install(nullptr);
}

void AppObserver::transition(const StateHolderBase &holder, const char *event)
{
    const auto *match = dynamic_cast<const X01GameStateHolder *>(&holder);
    if (!match)
        return;
    const QString action = QString::fromLatin1(event);
    if (action == QLatin1StringView(StartRequested::name))
        m_log->startGameSession(match->game());
    else
        m_log->recordEvent(match->game(), action);
}

void AppObserver::failed(const char *where, std::exception_ptr error)
{
    QString what = QStringLiteral("an unknown error");
    try {
        std::rethrow_exception(error);
    } catch (const std::exception &known) {
        what = QString::fromUtf8(known.what());
    } catch (...) {
    }
    qCritical("%s: %s", where, qUtf8Printable(what));
    m_reports->report(QString::fromLatin1(where), what);
}

} // namespace tarnwick
