#include "export/opener.h"

#include <QtGlobal>

#ifdef Q_OS_LINUX
#include <QCoroProcess>
#include <QProcess>
#else
#include <QDesktopServices>
#endif

#include <stdexcept>

using namespace Qt::StringLiterals;

namespace tarnwick
{

#ifdef Q_OS_LINUX

// QDesktopServices says yes there before anything was opened.
QCoro::Task<> openElsewhere(QUrl url, std::chrono::milliseconds patience)
{
    // Without a desktop, xdg-open lasts as long as the program that it has opened. That may be
    // longer than this application, and nobody ends it.
    auto *process = new QProcess;
    process->setStandardOutputFile(QProcess::nullDevice());
    process->setStandardErrorFile(QProcess::nullDevice());
    process->start(u"xdg-open"_s,
                   {url.isLocalFile() ? url.toLocalFile() : url.toString(QUrl::FullyEncoded)});
    if (!process->waitForStarted()) {
        process->deleteLater();
        throw std::runtime_error("xdg-open is missing");
    }
    const bool ended = co_await qCoro(*process).waitForFinished(patience);
    if (!ended) {
        QObject::connect(process, &QProcess::finished, process, &QObject::deleteLater);
        co_return;
    }
    process->deleteLater();
    if (process->exitStatus() != QProcess::NormalExit || process->exitCode() != 0)
        throw std::runtime_error("Nothing can open this kind of " +
                                 std::string(url.isLocalFile() ? "file" : "address"));
}

#else

QCoro::Task<> openElsewhere(QUrl url, std::chrono::milliseconds)
{
    if (!QDesktopServices::openUrl(url))
        throw std::runtime_error("Nothing can open this kind of " +
                                 std::string(url.isLocalFile() ? "file" : "address"));
    co_return;
}

#endif

QCoro::Task<bool> DocumentOpener::take(QString path)
{
    const QUrl file = QUrl::fromLocalFile(path);
    co_await openElsewhere(file);
    co_return true;
}

} // namespace tarnwick
