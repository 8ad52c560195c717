// Sees what all state holders do: matches go into the diagnostic log, errors to the crash reports.
#pragma once

#include "reports/crash_reports.h"
#include "reports/diagnostic_log.h"
#include "state/state_holder.h"

namespace tarnwick
{

class AppObserver : public StateObserver
{
public:
    AppObserver(std::shared_ptr<DiagnosticEventLog> log, std::shared_ptr<CrashReports> reports);
    ~AppObserver() override;

    void transition(const StateHolderBase &holder, const char *event) override;
    void failed(const char *where, std::exception_ptr error) override;

private:
    std::shared_ptr<DiagnosticEventLog> m_log;
    std::shared_ptr<CrashReports> m_reports;
};

} // namespace tarnwick
