/*
 * Makes a document, has it exported in the background and signals the outcome, unless the page it
 * began on has gone.
 */
#include "screens/export/document_export.h"

namespace tarnwick
{

void DocumentExport::write(const Exportable &exportable, const QString &format)
{
    // Every name other than "pdf" means Excel.
    handOver(exportable, format == u"pdf" ? ExportFormat::pdf : ExportFormat::excel);
}

QCoro::Task<> DocumentExport::handOver(Exportable exportable, ExportFormat format)
{
    // Both are remembered before the wait: this object may be destroyed during it, and m_page may
    // by then name another page.
    const QPointer<DocumentExport> way(this);
    const QPointer<Page> page = m_page;
    bool isTaken = false, hasFailed = false;
    ++m_running;
    Q_EMIT isBusyChanged();
    try {
        const auto service = services().get<ExportService>();
        isTaken = co_await service->exportDocument(exportable.baseName, format, exportable.make());
    } catch (...) {
        StateObserver::reportFailure("DocumentExport", std::current_exception());
        hasFailed = true;
    }
    // From here on members are touched, so a destroyed object must leave first.
    if (!way)
        co_return;
    --m_running;
    Q_EMIT isBusyChanged();
    if (!page)
        co_return;
    if (hasFailed)
        Q_EMIT failed();
    else if (isTaken)
        Q_EMIT taken();
}

} // namespace tarnwick
