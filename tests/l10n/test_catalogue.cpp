/*
 * Holds the message catalogue to its rules in two ways. The first tests give L10n and its helpers
 * small inputs with known results: which language a locale leads to, how places and plural forms
 * are filled, how capitals and dates come out. The later ones sweep over the supported languages
 * and over the sources of the application, with the English messages as the measure. The sweeps
 * gather what is wrong in a list and compare it with an empty one at the end, so that one run
 * names each gap instead of stopping at the first.
 */
#include "l10n/catalogue.h"
#include "l10n/dates.h"

#include <QDirIterator>
#include <QJsonDocument>
#include <QJsonObject>
#include <QRegularExpression>
#include <QTest>

using namespace tarnwick;
using namespace Qt::StringLiterals;

/// The messages as they stand in the language's own file.
static QVariantMap read(const QString &language)
{
    // The file is read past L10n, so that no fallback to English can hide a gap. One that can't be
    // opened or parsed gives an empty map, and a language with such a file then lacks each message
    // that English has.
    QFile file(u":/l10n/%1.json"_s.arg(language));
    return file.open(QIODevice::ReadOnly)
               ? QJsonDocument::fromJson(file.readAll()).object().toVariantMap()
               : QVariantMap();
}

class TestCatalogue : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void aLocaleGivesItsLanguage()
    {
        // Region and script are dropped, and the old codes "in" and "mo" lead to today's "id" and
        // "ro". A language without messages, an empty locale and a text that is no locale at all
        // end in English.
        const std::pair<QStringView, QStringView> cases[] = {
            {u"de", u"de"}, {u"pt_BR", u"pt"}, {u"zh-Hant-TW", u"zh"}, {u"in", u"id"},
            {u"mo", u"ro"}, {u"nl", u"en"},    {u"", u"en"},           {u"../x", u"en"},
        };
        for (const auto &[locale, language] : cases)
            QCOMPARE(resolveAppLocale(locale), language);
    }

    void placesAreFilledInOnePass()
    {
        // The player's name looks like a place itself. Filling {player} first and then searching
        // the result for {team} would put the team's name there too. The "%1" in the team's name
        // would be taken for a place by QString::arg().
        const L10n texts(u"en");
        QCOMPARE(texts.text(u"playerAlreadyInTeamMessage"_s,
                            {{u"player"_s, u"{team}"_s}, {u"team"_s, u"The 100%1s"_s}}),
                 u"Player \"{team}\" is already part of team \"The 100%1s\"");
    }

    void aCountChoosesThePluralForm()
    {
        // With only these two forms, the noun in the result tells which was chosen. Forms that a
        // language has beyond them fall back to "other".
        const QVariantMap forms{{u"one"_s, u"{count} game"_s}, {u"other"_s, u"{count} games"_s}};
        // French treats 0 like 1, while "pt" is expected not to. Russian goes by the last digits:
        // 21 takes "one", but 11 doesn't, and 22 would take "few", which the forms lack, so
        // "other" stands in.
        const struct {
            QStringView language;
            qint64 count;
            QStringView text;
        } cases[] = {
            {u"en", 1, u"1 game"},    {u"en", 0, u"0 games"},  {u"en", 21, u"21 games"},
            {u"fr", 0, u"0 game"},    {u"ru", 21, u"21 game"}, {u"ru", 11, u"11 games"},
            {u"ru", 22, u"22 games"}, {u"ja", 1, u"1 game"},   {u"pt", 0, u"0 games"},
        };
        for (const auto &[language, count, text] : cases)
            QCOMPARE(L10n(language).fill(forms, {{u"count"_s, count}}), text);
    }

    // In Turkish the capital of the dotted i keeps its dot; capitals made without regard to the
    // language would give "DIL".
    void capitalsAreThoseOfTheLanguage() { QCOMPARE(L10n(u"tr").capitals(u"Dil"_s), u"DİL"); }

    void datesStandInTheOrderOfTheLanguage()
    {
        // The dates of a language stand in the order of the values of DateForm: the full date, the
        // day without the year, the month with the year. The day has one digit to show that
        // English and Arabic pad it in the full date only.
        const struct {
            QString language;
            QStringList dates;
        } cases[] = {
            {u"en"_s, {u"05 Dec 2026"_s, u"5 Dec"_s, u"December 2026"_s}},
            {u"ar"_s, {u"05 ديسمبر 2026"_s, u"5 ديسمبر"_s, u"ديسمبر 2026"_s}},
            {u"hu"_s, {u"2026. dec. 5."_s, u"dec. 5."_s, u"2026. december"_s}},
            {u"zh"_s, {u"2026年12月5日"_s, u"12月5日"_s, u"2026年12月"_s}},
        };
        for (const auto &[language, dates] : cases) {
            // The index serves as the enum value too, so a change in the order of DateForm must be
            // followed in the lists above.
            for (int form = 0; form < dates.size(); ++form)
                QCOMPARE(textOf(QDate(2026, 12, 5), DateForm(form), language), dates[form]);
        }
    }

    /// What a language lacks would show in English, and a lost place loses a name or a number.
    void everyLanguageHasEveryMessageWithItsPlaces()
    {
        // Gives the places of a text with their braces, such as "{player}" and "{team}", one entry
        // for each time they occur.
        const auto placesOf = [](const QString &text) {
            static const QRegularExpression place(u"\\{\\w+\\}"_s);
            QStringList places;
            for (const auto &match : place.globalMatch(text))
                places << match.captured();
            // Languages order their words differently, so only the order is evened out. A place
            // that occurs twice must still do so in the translation.
            places.sort();
            return places;
        };
        const QVariantMap english = read(u"en"_s);
        QStringList wrong;
        for (const Language &language : supportedAppLocales()) {
            const QVariantMap messages = read(language.code);
            for (const auto &[key, message] : english.asKeyValueRange()) {
                // A message with plural forms is an object in the file; a plain one is a string,
                // for which this map is empty. That tells the two kinds apart below.
                const QVariantMap forms = message.toMap();
                const QVariant translated = messages.value(key);
                // A plain message is judged here. One with plural forms starts out right and is
                // then judged form by form in the loop.
                bool isRight = !forms.isEmpty() ||
                               (!translated.toString().isEmpty() &&
                                placesOf(translated.toString()) == placesOf(message.toString()));
                for (const auto &[form, text] : forms.asKeyValueRange()) {
                    // If the translation is a plain string where English has forms, the map is
                    // empty and so is the text, which makes the key wrong.
                    const QString other = translated.toMap().value(form).toString();
                    const QStringList places = placesOf(text.toString());
                    QStringList otherPlaces = placesOf(other);
                    // English may say "the selected player" for one where another language gives
                    // the number. The reverse isn't let through: a {count} in the English form has
                    // to be in the translation.
                    if (!places.contains(u"{count}"_s)) // may be told all the same
                        otherPlaces.removeAll(u"{count}"_s);
                    isRight = isRight && !other.isEmpty() && otherPlaces == places;
                }
                if (!isRight)
                    wrong << language.code + u": "_s + key;
            }
        }
        QCOMPARE(wrong, QStringList());
    }

    /// Players all over the world know these by their English names.
    void whatIsCalledTheSameInAllLanguages()
    {
        // These have to equal the English message to the letter. The words further down need only
        // occur somewhere in a sentence that is otherwise translated.
        const QString labels =
            u"bustLabel cricketRuleLabel cutthroatLabel doubleInLabel gameTypeAroundTheClock "
            "gameTypeCricket legLabel legsLabel masterLabel oneDartPerTargetTag outModeDouble "
            "outModeLabel setLabel setsLabel straightLabel"_s;
        // Each word goes with the keys of the messages that have to contain it, divided by single
        // spaces. A key may stand in several rows, as standardCricketNumbersText does for four
        // words.
        const std::pair<QString, QString> words[] = {
            {u"leg"_s,
             u"bestLegLabel dartsPerLegLabel noLegDataYet startLegWithDouble worstLegLabel"_s},
            {u"2 Legs"_s, u"twoLegsDifferenceLabel"_s},
            {u"checkout"_s, u"checkoutSuccessLabel checkoutSuccessRateLabel dartsUsedForCheckout "
                            "keyCheckoutCombinationsHeading"_s},
            {u"bullseye"_s, u"closeOutNumbers configurableExtendedVariantText hitNumbersInOrder "
                            "standardCricketNumbersText"_s},
            {u"Cricket"_s, u"standardCricketNumbersText"_s},
            {u"Outer Bull"_s, u"standardCricketNumbersText"_s},
            {u"Inner Bull"_s, u"standardCricketNumbersText"_s},
        };
        const QVariantMap english = read(u"en"_s);
        QStringList wrong;
        for (const Language &language : supportedAppLocales()) {
            const QVariantMap messages = read(language.code);
            for (const QString &label : labels.split(u' ')) {
                if (messages.value(label) != english.value(label))
                    wrong << language.code + u": "_s + label;
            }
            for (const auto &[word, keys] : words) {
                for (const QString &key : keys.split(u' ')) {
                    // "Bestes Leg": capitals go by the language.
                    if (!messages.value(key).toString().contains(word, Qt::CaseInsensitive))
                        wrong << language.code + u": "_s + key;
                }
            }
        }
        QCOMPARE(wrong, QStringList());
    }

    /// A misspelt name shows nothing on the screen, so every name in the sources is looked up.
    void everyMessageThatTheScreensNameExists()
    {
        const auto messages = L10n(u"en").messages();
        // QML names a message as Texts.name, C++ as text(u"name"_s. Only names written out like
        // this are found, not those put together at run time.
        const QRegularExpression use(u"\\bTexts\\.(\\w+)|\\btext\\(u\"(\\w+)\"_s"_s);
        // What is used as Texts.name without being a message. A further member of that kind has to
        // be added here once a screen uses it, or it is reported as unknown.
        const QStringList others{u"capitals"_s, u"date"_s,      u"fill"_s,   u"fontFamily"_s,
                                 u"language"_s, u"languages"_s, u"nameOf"_s, u"rightToLeft"_s};
        // APP_SOURCES has to be defined as a string literal by the build; the folders beneath it
        // are searched too.
        QDirIterator sources(QStringLiteral(APP_SOURCES), {u"*.qml"_s, u"*.cpp"_s}, QDir::Files,
                             QDirIterator::Subdirectories);
        QStringList unknown;
        while (sources.hasNext()) {
            QFile source(sources.next());
            QVERIFY(source.open(QIODevice::ReadOnly));
            for (const auto &match : use.globalMatch(QString::fromUtf8(source.readAll()))) {
                // Only one of the two alternatives can match at a time and the other capture is
                // empty, so joining them gives the name.
                const QString name = match.captured(1) + match.captured(2);
                if (!messages.contains(name) && !others.contains(name))
                    unknown << source.fileName() + u": "_s + name;
            }
        }
        QCOMPARE(unknown, QStringList());
    }
};

QTEST_GUILESS_MAIN(TestCatalogue)
#include "test_catalogue.moc"
