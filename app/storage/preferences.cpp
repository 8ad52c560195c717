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
    // A damaged line in the file is reported for ever, though the text is written beside it.
    return m_file.status() != QSettings::AccessError;
}

} // namespace tarnwick
