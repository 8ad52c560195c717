// The one way out for what pages show: it is made, written and handed over, and the page's user
// hears how that went.
#pragma once

#include "export/export_service.h"
#include "shell/router.h"

#include <QPointer>

namespace tarnwick
{

/// What a page has to export. It is made on the way out, where a failure is told.
struct Exportable {
    Q_GADGET

public:
    QString baseName = {}; ///< of the file
    std::function<Document()> make = {};
};

/// QML knows it as Exports.
class DocumentExport : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    /// Where the user is. Nothing is told once the page on which an export began has gone.
    Q_PROPERTY(tarnwick::Page *page MEMBER m_page)
    Q_PROPERTY(bool isBusy READ isBusy NOTIFY isBusyChanged)

public:
    using QObject::QObject;

    bool isBusy() const { return m_running > 0; }

    /// `format` is a name of ExportFormat.
    Q_INVOKABLE void write(const tarnwick::Exportable &exportable, const QString &format);

Q_SIGNALS:
    void isBusyChanged();
    void taken();
    void failed();

private:
    QCoro::Task<> handOver(Exportable exportable, ExportFormat format);

    QPointer<Page> m_page;
    int m_running = 0;
};

} // namespace tarnwick
