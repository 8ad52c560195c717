/*
 * Turns a document into a workbook or PDF, writes it to a temporary path and hands that path to
 * the receiver. Rendering and writing run in a worker thread while the coroutine waits; the
 * receiver is called only after the file is complete.
 */
#include "export/export_service.h"

#include "export/pdf.h"
#include "export/workbook.h"

#include <QCoroFuture>
#include <QDateTime>
#include <QDir>
#include <QRegularExpression>
#include <QSaveFile>
#include <QUnhandledException>
#include <QtConcurrentRun>

#include <stdexcept>

using namespace Qt::StringLiterals;

namespace tarnwick
{

namespace
{

QByteArray render(ExportFormat format, const StatisticsReport &report)
{
    return format == ExportFormat::excel ? renderStatisticsReportXlsx(report)
                                         : renderStatisticsReportPdf(report);
}

QByteArray render(ExportFormat format, const ScoreLogDocument &document)
{
    return format == ExportFormat::excel ? renderScoreLogXlsx(document)
                                         : renderScoreLogPdf(document);
}

QByteArray render(ExportFormat format, const ChartsDocument &document)
{
    // Thrown in the worker, this reaches the caller through the rethrow in exportDocument.
    if (format == ExportFormat::excel)
        throw std::invalid_argument("Charts are no workbook");
    return renderChartsPdf(document);
}

QString pathOf(QString baseName, ExportFormat format)
{
    static const QRegularExpression others(u"[^a-zA-Z0-9_\\-]"_s);
    const QString folder = QDir::tempPath();
    if (folder.isEmpty())
        throw std::runtime_error("There is no temporary folder");
    // "Match 1/2" becomes "Match_1_2_" plus the milliseconds, which keep later exports of the same
    // name apart. Passing all texts to one `arg` call keeps a "%1" inside the folder's name from
    // being replaced.
    return u"%1/%2_%3.%4"_s.arg(folder, baseName.replace(others, u"_"_s),
                                QString::number(QDateTime::currentMSecsSinceEpoch()),
                                format == ExportFormat::excel ? u"xlsx"_s : u"pdf"_s);
}

void save(const QString &path, ExportFormat format, const Document &document)
{
    const QByteArray bytes =
        std::visit([format](const auto &d) { return render(format, d); }, document);
    // QSaveFile writes elsewhere and renames on commit, so a failure leaves no half-written file
    // at `path`.
    QSaveFile file(path);
    // A full disk may show only in the end. What is small is in the file's buffer until the flush,
    // and only that tells whether it got out.
    if (!file.open(QIODevice::WriteOnly) || file.write(bytes) != bytes.size() || !file.flush() ||
        !file.commit())
        throw std::runtime_error(file.errorString().toStdString());
}

} // namespace

QCoro::Task<bool> ExportService::exportDocument(QString baseName, ExportFormat format,
                                                Document document)
{
    const auto receiver = m_receiver; // this service may be gone after the wait
    const QString path = pathOf(baseName, format);
    // The document is moved into the task, so the worker does not depend on this coroutine's copy.
    QFuture<void> saved = QtConcurrent::run(save, path, format, std::move(document));
    try {
        co_await saved;
    } catch (const QUnhandledException &wrapped) { // in which nobody can read what went wrong
        std::rethrow_exception(wrapped.exception());
    }
    const bool taken = co_await receiver->take(path);
    co_return taken;
}

} // namespace tarnwick
