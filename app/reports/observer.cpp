/*
 * Passes what state holders report on to the diagnostic log and the crash reports. The observer
 * installs itself when constructed and installs null when destroyed, so it must live as long as
 * events are to be seen. Each transition is offered to the three match holders in turn, and
 * holders of other kinds leave no trace in the log.
 */
#include "reports/observer.h"

#include "games/atc/atc_game_state_holder.h"
#include "games/cricket/cricket_game_state_holder.h"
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

/// Writes the event down if it is one of a match of this game type.
template <class Holder>
static void record(const StateHolderBase &holder, const char *event, DiagnosticEventLog &log)
{
    const auto *match = dynamic_cast<const Holder *>(&holder);
    if (!match)
        return;
    const QString action = QString::fromLatin1(event);
    // The name is compared by its text, not by its pointer. A start also journals the settings,
    // other events only their name.
    if (action == QLatin1StringView(StartRequested::name))
        log.startGameSession(match->game());
    else
        log.recordEvent(match->game(), action);
}

void AppObserver::transition(const StateHolderBase &holder, const char *event)
{
    record<X01GameStateHolder>(holder, event, *m_log);
    record<CricketGameStateHolder>(holder, event, *m_log);
    record<AtcGameStateHolder>(holder, event, *m_log);
}

void AppObserver::failed(const char *where, std::exception_ptr error)
{
    QString what = QStringLiteral("an unknown error");
    try {
        // An exception_ptr can be read only by throwing it again. Whatever isn't a std::exception
        // keeps the text set above.
        std::rethrow_exception(error);
    } catch (const std::exception &known) {
        what = QString::fromUtf8(known.what());
    } catch (...) {
    }
    qCritical("%s: %s", where, qUtf8Printable(what));
    m_reports->report(QString::fromLatin1(where), what);
}

} // namespace tarnwick
