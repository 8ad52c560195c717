#include "l10n/texts.h"

#include <QFont>
#include <QGuiApplication>
#include <QLocale>

#include <algorithm>

namespace tarnwick
{

using namespace Qt::StringLiterals;

Texts::Texts(QObject *parent)
    : QQmlPropertyMap(this, parent)
    , m_l10n(u"en")
{
    insert(m_l10n.messages());
}

void Texts::setLanguage(const QString &locale)
{
    if (resolveAppLocale(locale) == language())
        return;
    m_l10n = L10n(locale);
    insert(m_l10n.messages());
    QGuiApplication::setFont(QFont(fontFamily())); // for what is printed
    Q_EMIT languageChanged();
}

bool Texts::isRightToLeft() const
{
    return QLocale(language()).textDirection() == Qt::RightToLeft;
}

QString Texts::fontFamily() const
{
    return language() == u"zh" ? u"Roboto Chinese"_s : u"Roboto"_s;
}

QStringList Texts::languages() const
{
    QStringList codes;
    for (const Language &language : supportedAppLocales())
        codes << language.code;
    return codes;
}

QString Texts::nameOf(const QString &language) const
{
    const auto &languages = supportedAppLocales();
    const auto found = std::ranges::find(languages, language, &Language::code);
    if (found == languages.end())
        return u"🌐  "_s + language.toUpper();
#ifdef Q_OS_WIN
    return found->name; // no font of Windows has flags
#else
    return found->flag + u"  "_s + found->name;
#endif
}

} // namespace tarnwick
