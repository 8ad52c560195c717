// Documents to write, and programs that read what was written.
#pragma once

#include "export/documents.h"

#include <QProcess>
#include <QStandardPaths>
#include <QTest>

// A macro, since QSKIP has to return from the test itself; the name must be a literal to join the
// message.
#define NEED_PROGRAM(name)                                                                         \
    if (QStandardPaths::findExecutable(QStringLiteral(name)).isEmpty())                            \
    QSKIP(name " isn't installed")

namespace tarnwick
{

// A failure only warns with the program's error text; the caller still gets whatever was printed,
// and its own checks decide.
inline QByteArray outputOf(const QString &program, const QStringList &arguments,
                           const QByteArray &input)
{
    QProcess process;
    process.start(program, arguments);
    process.write(input);
    // Programs that read to the end of their input would go on waiting without this.
    process.closeWriteChannel();
    process.waitForFinished();
    if (process.exitStatus() != QProcess::NormalExit || process.exitCode() != 0)
        qWarning("%s", process.readAllStandardError().constData());
    return process.readAllStandardOutput();
}

/// Somebody who threw 60 in each round.
inline ScoreLogPerson thrower(const QString &name, int rounds, const QString &team = {})
{
    ScoreLogPerson person{.team = team, .name = name, .summary = QStringLiteral("60")};
    // Counts down to 0: three rounds leave (120), (60) and (0), two leave (60) and (0).
    for (int left = 60 * (rounds - 1); left >= 0; left -= 60)
        person.visits.append(
            {QStringLiteral("60"), QStringLiteral("(%1)").arg(left), QStringLiteral("T10 D10 10")});
    return person;
}

inline ScoreLogTable leg(int number, const QList<ScoreLogPerson> &people)
{
    return {.title = QStringLiteral("Leg %1").arg(number),
            .roundsLabel = QStringLiteral("Rounds"),
            .summaryLabel = QStringLiteral("Average"),
            .people = people};
}

} // namespace tarnwick
