// Opens documents in the program that people have for them.
#pragma once

#include "export/export_service.h"

#include <chrono>

namespace tarnwick
{

class DocumentOpener : public DocumentReceiver
{
public:
    /// A program that still runs after `patience` has opened the document.
    explicit DocumentOpener(std::chrono::milliseconds patience = std::chrono::seconds(3))
        : m_patience(patience)
    {
    }

    QCoro::Task<bool> take(QString path) override;

private:
    std::chrono::milliseconds m_patience;
};

} // namespace tarnwick
