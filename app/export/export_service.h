// The one way out of the application for a document: written into the temporary folder, and opened
// there by the program that people have for it.
#pragma once

#include "export/documents.h"

#include <QCoroTask>

#include <variant>

namespace tarnwick
{

using Document = std::variant<StatisticsReport, ScoreLogDocument, ChartsDocument>;

/// How a file gets to whoever asked for it.
class DocumentReceiver
{
public:
    virtual ~DocumentReceiver() = default;
    /// Whether it was taken. Throws when nothing can take it.
    virtual QCoro::Task<bool> take(QString path) = 0;
};

class ExportService
{
public:
    explicit ExportService(std::shared_ptr<DocumentReceiver> receiver)
        : m_receiver(std::move(receiver))
    {
    }

    /// Whether the document was taken. What fails throws, and then nothing was handed over.
    QCoro::Task<bool> exportDocument(QString baseName, ExportFormat format, Document document);

private:
    std::shared_ptr<DocumentReceiver> m_receiver;
};

} // namespace tarnwick
