#include "l10n/catalogue.h"

#include <QFile>
#include <QJsonDocument>
#include <QJsonObject>
#include <QLocale>
#include <QRegularExpression>

#include <algorithm>

namespace tarnwick
{

using namespace Qt::StringLiterals;

const QList<Language> &supportedAppLocales()
{
    static const QList<Language> languages = {
        {u"en"_s, u"English"_s, u"🇬🇧"_s},
        {u"ar"_s, u"العربية"_s, u"🇸🇦"_s},
        {u"bn"_s, u"বাংলা"_s, u"🇧🇩"_s},
        {u"de"_s, u"Deutsch"_s, u"🇩🇪"_s},
        {u"es"_s, u"Español"_s, u"🇪🇸"_s},
        {u"fr"_s, u"Français"_s, u"🇫🇷"_s},
        {u"hi"_s, u"हिन्दी"_s, u"🇮🇳"_s},
        {u"hu"_s, u"Magyar"_s, u"🇭🇺"_s},
        {u"id"_s, u"Bahasa Indonesia"_s, u"🇮🇩"_s},
        {u"it"_s, u"Italiano"_s, u"🇮🇹"_s},
        {u"ja"_s, u"日本語"_s, u"🇯🇵"_s},
        {u"ko"_s, u"한국어"_s, u"🇰🇷"_s},
        {u"mr"_s, u"मराठी"_s, u"🇮🇳"_s},
        {u"pt"_s, u"Português"_s, u"🇵🇹"_s},
        {u"ro"_s, u"Română"_s, u"🇷🇴"_s},
        {u"ru"_s, u"Русский"_s, u"🇷🇺"_s},
        {u"ta"_s, u"தமிழ்"_s, u"🇮🇳"_s},
        {u"te"_s, u"తెలుగు"_s, u"🇮🇳"_s},
        {u"tr"_s, u"Türkçe"_s, u"🇹🇷"_s},
        {u"ur"_s, u"اردو"_s, u"🇵🇰"_s},
        {u"vi"_s, u"Tiếng Việt"_s, u"🇻🇳"_s},
        {u"zh"_s, u"中文"_s, u"🇨🇳"_s},
    };
    return languages;
}

QString resolveAppLocale(QStringView locale)
{
    // QLocale also knows withdrawn codes, such as "in" for Indonesian.
    const QString code = QLocale::languageToCode(QLocale(locale).language());
    const auto &languages = supportedAppLocales();
    const bool supported = std::ranges::find(languages, code, &Language::code) != languages.end();
    return supported ? code : u"en"_s;
}

static QVariantHash readMessages(const QString &language)
{
    QFile file(u":/l10n/%1.json"_s.arg(language));
    if (!file.open(QIODevice::ReadOnly))
        return {};
    return QJsonDocument::fromJson(file.readAll()).object().toVariantHash();
}

/// Whether a language counts `count` things with its singular.
static bool isOne(QStringView language, qint64 count)
{
    if (language == u"ru")
        return count % 10 == 1 && count % 100 != 11;
    const bool zeroIsOne = language == u"bn" || language == u"fr" || language == u"hi";
    return count == 1 || (count == 0 && zeroIsOne);
}

L10n::L10n(QStringView locale)
    : m_localeName(resolveAppLocale(locale))
    , m_messages(readMessages(u"en"_s))
{
    if (m_localeName != u"en")
        m_messages.insert(readMessages(m_localeName));
}

QString L10n::text(const QString &key, const QVariantMap &arguments) const
{
    Q_ASSERT_X(m_messages.contains(key), "L10n::text", qPrintable(key));
    return fill(m_messages.value(key), arguments);
}

QString L10n::fill(const QVariant &message, const QVariantMap &arguments) const
{
    QString text = message.toString();
    if (const QVariantMap forms = message.toMap(); !forms.isEmpty()) {
        const bool one = isOne(m_localeName, arguments.value(u"count"_s).toLongLong());
        text = forms.value(one ? u"one"_s : u"other"_s).toString();
    }

    // One pass: a player may well be called "{team}".
    static const QRegularExpression place(u"\\{(\\w+)\\}"_s);
    QString filled;
    qsizetype end = 0;
    for (auto places = place.globalMatch(text); places.hasNext();) {
        const auto match = places.next();
        filled += QStringView(text).mid(end, match.capturedStart() - end);
        filled += arguments.value(match.captured(1)).toString();
        end = match.capturedEnd();
    }
    return filled + text.mid(end);
}

QString L10n::capitals(const QString &label) const
{
    return QLocale(m_localeName).toUpper(label);
}

} // namespace tarnwick
