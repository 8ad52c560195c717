// Every text that people read, in their language. Each language is one JSON file of messages; a
// message that a language lacks is shown in English.
#pragma once

#include <QList>
#include <QString>
#include <QVariantHash>
#include <QVariantMap>

namespace tarnwick
{

struct Language {
    QString code;
    QString name; ///< in the language itself
    QString flag;
};

/// The languages to choose from, in the order in which they are offered.
const QList<Language> &supportedAppLocales();

/// The code of the supported language that a locale such as "pt_BR" or "in" belongs to. A locale
/// of any other language gives English, which its users can most likely read.
QString resolveAppLocale(QStringView locale);

/// The messages of one language. A message is a text, or its plural forms ("one" and "other").
/// Places in it, such as {name}, are filled from `arguments`.
class L10n
{
public:
    explicit L10n(QStringView locale);

    QString localeName() const { return m_localeName; }
    const QVariantHash &messages() const { return m_messages; }

    /// `key` must be one of the messages.
    QString text(const QString &key, const QVariantMap &arguments = {}) const;
    QString fill(const QVariant &message, const QVariantMap &arguments) const;

    /// A label in capitals, as its language writes them.
    QString capitals(const QString &label) const;

private:
    QString m_localeName;
    QVariantHash m_messages;
};

} // namespace tarnwick
