#include "storage/preferences.h"

#include <QStandardPaths>

namespace tarnwick
{

QString Preferences::defaultPath()
{
    return QStandardPaths::writableLocation(QStandardPaths::GenericConfigLocation) +
           QStringLiteral("/tarnwick.ini");
}

bool Preferences::setText(const QString &key, const QString &text)
{
    m_file.setValue(key, text);
    m_file.sync();
    return m_file.status() == QSettings::NoError;
}

} // namespace tarnwick
