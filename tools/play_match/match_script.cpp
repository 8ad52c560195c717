/*
 * Reads a match text line by line: a line that begins with a game's name starts a new match, and
 * any other goes to the match that is running. The functions below it split lines, convert words
 * and find the figures of the statistics for scripted_match.h; bad numbers and unknown figures end
 * in fail, as an exception.
 */
#include "match_script.h"

#include "scripted_match.h"

namespace tarnwick
{

using namespace Qt::StringLiterals;

static const struct {
    QString word;
    std::unique_ptr<AnyScriptedMatch> (*begin)(const QStringList &settings);
} games[]{{u"x01"_s, beginX01}, {u"cricket"_s, beginCricket}, {u"around-the-clock"_s, beginAtc}};

void MatchScript::play(QString line)
{
    // Leaves single spaces between words, on which the splitting in ScriptedMatch relies.
    line = line.section(u'#', 0, 0).simplified();
    if (line.isEmpty())
        return;
    QStringList words = wordsOf(line);
    for (const auto &game : games) {
        if (game.word == words.first()) {
            // The old match has to go first: its destructor uninstalls the state observer and
            // would otherwise remove that of the new match.
            m_match.reset();
            m_match = game.begin(words.mid(1));
            return;
        }
    }
    if (!m_match)
        fail(u"which game is this?"_s);
    m_match->play(line);
}

// Words and figures

void fail(const QString &reason)
{
    throw std::runtime_error(reason.toStdString());
}

QStringList wordsOf(const QString &text)
{
    return text.simplified().split(u' ', Qt::SkipEmptyParts);
}

int numberOf(const QString &text)
{
    bool isNumber = false;
    const int number = text.toInt(&isNumber);
    if (!isNumber)
        fail(u"\"%1\" is no number"_s.arg(text));
    return number;
}

bool takeEnd(QString &line, QStringView end)
{
    if (!line.endsWith(end))
        return false;
    line = line.chopped(end.size()).trimmed();
    return true;
}

/// The same for a name as the records have it and as their maps do.
static QString plain(QString name)
{
    // round_score and roundScore both become roundscore.
    return name.remove(u'_').toLower();
}

static QString textOf(const Json &figure)
{
    if (!figure.is_object())
        return QString::number(figure.get<double>(), 'g', 10);
    QStringList figures;
    for (const auto &[key, value] : figure.items()) {
        if (value.is_number() && key != "id")
            figures.append(textOf(value));
    }
    return figures.isEmpty() ? u"none"_s : figures.join(u' ');
}

QString figureIn(const Json &counted, const Json &all, const QString &path)
{
    // Each step puts the key as all spells it into the pointer, so a misspelt name fails, while a
    // known figure that wasn't counted gives none.
    Json::json_pointer place;
    for (const QString &name : path.split(u'.')) {
        const auto items = all.at(place).items();
        const auto item = std::find_if(items.begin(), items.end(), [&](const auto &each) {
            return plain(QString::fromStdString(each.key())) == plain(name);
        });
        if (item == items.end())
            fail(u"no figure is called \"%1\""_s.arg(path));
        place /= item.key();
    }
    return counted.contains(place) ? textOf(counted.at(place)) : u"none"_s;
}

} // namespace tarnwick
