// Opens documents and addresses in the programs that people have for them.
#pragma once

#include "export/export_service.h"

#include <QUrl>

#include <chrono>

namespace tarnwick
{

/// Ends when it is open, and throws when nothing can open it. A program that still runs after
/// `patience` has opened it.
QCoro::Task<> openElsewhere(QUrl url, std::chrono::milliseconds patience = std::chrono::seconds(3));

class DocumentOpener : public DocumentReceiver
{
public:
    QCoro::Task<bool> take(QString path) override;
};

} // namespace tarnwick
