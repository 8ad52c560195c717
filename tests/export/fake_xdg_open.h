// A program in place of the desktop's own, for as long as it lives.
#pragma once

#include <QFile>
#include <QTemporaryDir>

class FakeXdgOpen
{
public:
    /// What it does, as lines for the shell. Without any there is no xdg-open.
    explicit FakeXdgOpen(const QByteArray &script)
    {
        if (!script.isEmpty()) {
            QFile program(m_folder.filePath(QStringLiteral("xdg-open")));
            if (!program.open(QIODevice::WriteOnly))
                qFatal("no folder for a program");
            program.write("#!/bin/sh\n" + script);
            program.setPermissions(QFile::ReadOwner | QFile::WriteOwner | QFile::ExeOwner);
        }
        qputenv("PATH", m_folder.path().toLocal8Bit());
    }
    ~FakeXdgOpen() { qputenv("PATH", m_path); }
    Q_DISABLE_COPY_MOVE(FakeXdgOpen)

private:
    const QByteArray m_path = qgetenv("PATH");
    const QTemporaryDir m_folder;
};
