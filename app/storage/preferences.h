// Small texts that outlast the program but belong to no record, each under its key.
#pragma once

#include "domain/preference_texts.h"

#include <QSettings>

namespace tarnwick
{

class Preferences : public PreferenceTexts
{
public:
    explicit Preferences(const QString &path = defaultPath())
        : m_file(path, QSettings::IniFormat)
    {
    }
    static QString defaultPath();

    QString text(const QString &key) const override { return m_file.value(key).toString(); }
    /// True once the text is in the file.
    bool setText(const QString &key, const QString &text) override;

private:
    QSettings m_file;
};

} // namespace tarnwick
