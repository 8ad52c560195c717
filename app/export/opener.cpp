#include "export/opener.h"

#include <QtGlobal>

#ifdef Q_OS_LINUX
#include <QCoroProcess>
#include <QProcess>
#else
#include <QDesktopServices>
#include <QUrl>
#endif

#include <stdexcept>

using namespace Qt::StringLiterals;

namespace tarnwick
{

#ifdef Q_OS_LINUX

// QDesktopServices says yes there before anything was opened.
QCoro::Task<bool> DocumentOpener::take(QString path)
{
    // Without a desktop, xdg-open lasts as long as the program that shows the document. That may be
    // longer than this application, and nobody ends it.
    auto *process = new QProcess;
    process->setStandardOutputFile(QProcess::nullDevice());
    process->setStandardErrorFile(QProcess::nullDevice());
    process->start(u"xdg-open"_s, {path});
    if (!process->waitForStarted()) {
        process->deleteLater();
        throw std::runtime_error("xdg-open is missing");
    }
    const bool ended = co_await qCoro(*process).waitForFinished(m_patience);
    if (!ended) {
        QObject::connect(process, &QProcess::finished, process, &QObject::deleteLater);
        co_return true;
    }
    process->deleteLater();
    if (process->exitStatus() != QProcess::NormalExit || process->exitCode() != 0)
        throw std::runtime_error("Nothing can open the document");
    co_return true;
}

#else

QCoro::Task<bool> DocumentOpener::take(QString path)
{
    if (!QDesktopServices::openUrl(QUrl::fromLocalFile(path)))
        throw std::runtime_error("Nothing can open the document");
    co_return true;
}

#endif

} // namespace tarnwick
