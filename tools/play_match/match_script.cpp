#include "match_script.h"

#include "domain/record.h"
#include "games/bots/bot_levels.h"
#include "games/x01/score_input.h"

#include <QRegularExpression>

namespace tarnwick
{

using namespace Qt::StringLiterals;

[[noreturn]] static void fail(const QString &reason)
{
    throw std::runtime_error(reason.toStdString());
}

static QStringList wordsOf(const QString &text)
{
    return text.simplified().split(u' ', Qt::SkipEmptyParts);
}

static int numberOf(const QString &text)
{
    bool isNumber = false;
    const int number = text.toInt(&isNumber);
    if (!isNumber)
        fail(u"\"%1\" is no number"_s.arg(text));
    return number;
}

/// Takes the text off the end of the line, if it stands there.
static bool takeEnd(QString &line, QStringView end)
{
    if (!line.endsWith(end))
        return false;
    line = line.chopped(end.size()).trimmed();
    return true;
}

// Who takes part

namespace
{
/// A participant or a member of a team.
struct Person {
    QString name;
    bool throws;
    const X01GameStatistics *statistics;
    QHash<QString, QString> facts; ///< what can be said of them; a plain yes is an empty text
};
} // namespace

static QList<Person> peopleOf(const X01Game &game)
{
    QList<Person> people;
    for (const auto &[uid, participant] : game.participants) {
        const auto *team = teamIn(participant);
        forEachScorer(participant, [&, &uid = uid](const auto &scorer) {
            const bool isMember = scorer.uid != uid;
            const bool throws = uid == game.currentParticipantId &&
                                (!isMember || scorer.uid == team->currentPlayerId);
            const bool wins = game.winner && uidOf(*game.winner) == uid;
            const auto yes = [](bool isSo) { return isSo ? QString() : u"no"_s; };
            const X01GameScore &score = scorer.gameScore;
            const LegsAndSetsWins &won = score.legsAndSetsWins;
            people.append(
                {scorer.name,
                 throws,
                 &scorer.gameStatistics,
                 {{u"left"_s, QString::number(score.remainingScore.number)},
                  {u"legs"_s, QString::number(won.legs.value(game.settings.currentSet).size())},
                  {u"sets"_s, QString::number(won.sets.size())},
                  {u"throws"_s, yes(throws)},
                  {u"opens"_s, yes(scorer.startedFirst)},
                  {u"wins"_s, yes(wins)}}});
        });
    }
    return people;
}

/// Takes the name off the front of the text, if one stands there.
static const Person *takePerson(const QList<Person> &people, QString &text)
{
    for (const Person &person : people) {
        if (text.startsWith(person.name + u' ')) {
            text = text.sliced(person.name.size()).trimmed();
            return &person;
        }
    }
    return nullptr;
}

// Figures

/// The same for a name as the records have it and as their maps do.
static QString plain(QString name)
{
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

/// The figure under its name, as in "roundScore" or "roundScore.avg".
static QString figure(const X01Statistics &statistics, const QString &path)
{
    // A record's map leaves out what wasn't measured; this one has a place for every figure.
    const MinAvgMax measured{.min = 0, .avg = 0, .max = 0};
    static const Json all = toMap(X01Statistics{.roundScore = measured,
                                                .first9dartsAvg = 0,
                                                .oneDartScore = measured,
                                                .dartsPerLeg = measured,
                                                .checkout = measured});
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
    const Json counted = toMap(statistics);
    return counted.contains(place) ? textOf(counted.at(place)) : u"none"_s;
}

static const X01Statistics &statisticsAt(const X01GameStatistics &statistics, int set, int leg)
{
    if (set == 0)
        return statistics.matchStats;
    const auto *legs = statistics.legsStats.find(set);
    const X01Statistics *found = leg == 0 ? statistics.setsStats.find(set)
                                 : legs   ? legs->find(leg)
                                          : nullptr;
    if (!found)
        fail(u"nothing was counted for set %1, leg %2"_s.arg(set).arg(leg));
    return *found;
}

// The match

MatchScript::MatchScript()
{
    m_gamesChanged.botSpeed = BotScoringAnimationSpeed::instant;
    StateObserver::install(this);
}

MatchScript::~MatchScript()
{
    if (m_holder)
        m_holder->close();
    StateObserver::install(nullptr);
}

void MatchScript::begin()
{
    if (m_holder)
        m_holder->close();
    m_holder = std::make_shared<X01GameStateHolder>(MatchServices<X01Game>{
        .store = *this,
        .preferences = *this,
        .gamesChanged = m_gamesChanged,
        .chance = [this] { return draw(); },
        .wait = [](std::chrono::milliseconds) -> QCoro::Task<> { co_return; }});
}

double MatchScript::draw()
{
    if (m_chances.empty())
        fail(u"the computer draws more chances than there are"_s);
    const double chance = m_chances.front();
    m_chances.pop_front();
    return chance;
}

void MatchScript::failed(const StateHolderBase &, std::exception_ptr error)
{
    m_error = error;
}

void MatchScript::play(QString line)
{
    line = line.section(u'#', 0, 0).simplified();
    if (line.isEmpty())
        return;
    const QString verb = line.section(u' ', 0, 0), rest = line.section(u' ', 1);
    if (verb == u"x01"_s) {
        begin();
        return choose(wordsOf(rest));
    }
    if (!m_holder)
        fail(u"which game is this?"_s);
    if (verb == u"players"_s)
        return seat(rest);
    if (verb == u"chances"_s) {
        for (const QString &word : wordsOf(rest))
            m_chances.push_back(word == u"hit"_s ? 0 : word == u"miss"_s ? 0.999 : word.toDouble());
        return;
    }
    if (game().status == GameStatus::notStarted)
        m_holder->add(StartRequested{});
    if (verb == u"expect"_s)
        expect(rest);
    else
        act(line);
    if (m_error)
        std::rethrow_exception(std::exchange(m_error, {}));
    if (!m_chances.empty())
        fail(u"the computer left %1 chances"_s.arg(m_chances.size()));
}

void MatchScript::choose(const QStringList &words)
{
    X01GameSettings settings;
    for (qsizetype i = 0; i < words.size(); ++i) {
        const QString &word = words[i];
        if (word == u"legs"_s)
            settings.legs = numberOf(words.value(++i));
        else if (word == u"sets"_s)
            settings.sets = numberOf(words.value(++i));
        else if (word == u"best-of"_s)
            settings.winType = WinType::bestOf;
        else if (word == u"two-clear"_s)
            settings.twoLegsDifference = true;
        else if (word == u"darts"_s)
            settings.scoreInputType = X01ScoreInputType::darts;
        else if (word == u"double-in"_s)
            settings.doubleIn = true;
        else if (word.endsWith(u"-out"_s)) {
            settings.doubleOut = word == u"double-out"_s;
            settings.masterOut = word == u"master-out"_s;
        } else
            settings.points = numberOf(word);
    }
    m_holder->add(SettingsChanged<X01Game>{settings});
}

void MatchScript::seat(const QString &names)
{
    static const QRegularExpression entry(uR"(([^,()]+)(?:\(([^()]*)\))?)"_s);
    QList<Entrant<X01Game>> entrants;
    for (const auto &match : entry.globalMatch(names)) {
        const QString name = match.captured(1).trimmed();
        if (match.hasCaptured(2)) {
            Team team{.name = name};
            for (const QString &member : match.captured(2).split(u','))
                team.players.append({.name = member.trimmed()});
            entrants.append(team);
        } else if (name.startsWith(u"Bot Level "_s)) {
            entrants.append(newBot<X01Bot>(numberOf(name.section(u' ', -1))));
        } else if (!name.isEmpty()) {
            entrants.append(Player{.name = name});
        }
    }
    m_holder->add(ParticipantsAdded<X01Game>{entrants});
}

/// Whatever changes the match: a visit, an answer, undo, a rematch.
void MatchScript::act(const QString &line)
{
    QString what = line;
    const bool isRefused = takeEnd(what, u" refused");
    const X01Game before = game();
    if (what == u"undo"_s) {
        m_holder->add(VisitUndone{});
    } else if (what == u"rematch"_s) {
        m_holder->add(RematchRequested<X01Game>{});
    } else if (what.startsWith(u"answer "_s)) {
        answer(what.sliced(7));
    } else {
        const auto people = peopleOf(before);
        const Person *person = takePerson(people, what);
        if (!person)
            fail(u"who or what is this?"_s);
        if (!person->throws && !isRefused)
            fail(u"it isn't %1's turn"_s.arg(person->name));
        enter(what);
    }
    if (isRefused != (game() == before))
        fail(isRefused ? u"it wasn't refused"_s : u"it was refused"_s);
}

static QString textOf(const std::optional<X01DartsQuestion> &question)
{
    if (!question)
        return {};
    const QString atDouble = u"double %1"_s.arg(question->mostAtDouble);
    return question->fewestDarts ? u"darts %1 "_s.arg(*question->fewestDarts) + atDouble : atDouble;
}

/// The scores as a hand enters them, and what is said about the question that follows.
void MatchScript::enter(const QString &line)
{
    const QString scores = line.section(u" asks "_s, 0, 0), talk = line.section(u" asks "_s, 1);
    const bool isWaiting = m_holder->state().question.has_value();

    if (game().settings.scoreInputType == X01ScoreInputType::darts) {
        for (const QString &dart : wordsOf(scores))
            m_holder->add(X01DartEntered{{.number = dartNotationPoints(dart), .label = dart}});
    } else {
        const QStringList totals = scores.split(u'+');
        for (const QString &total : totals) {
            for (const QChar digit : QString::number(numberOf(total.trimmed())))
                m_holder->add(X01DigitTyped{digit.digitValue()});
            if (totals.size() > 1)
                m_holder->add(X01InputEdited{X01InputEdit::checkTypedScore});
        }
    }
    if (const auto visit = enterVisit(game()).visit) {
        m_holder->add(X01VisitSubmitted{*visit, turnOf(game())});
    } else {
        for (const auto edit : {X01InputEdit::clearTypedScore, X01InputEdit::clearCheckedScores,
                                X01InputEdit::clearDarts})
            m_holder->add(X01InputEdited{edit});
    }

    if (isWaiting)
        return;
    const QString question = textOf(m_holder->state().question);
    if (question != talk.section(u", answer "_s, 0, 0))
        fail(u"it asks "_s + (question.isEmpty() ? u"nothing"_s : question));
    if (const QString darts = talk.section(u", answer "_s, 1); !darts.isEmpty())
        answer(darts);
}

void MatchScript::answer(const QString &text)
{
    const QStringList words = wordsOf(text);
    X01Darts darts;
    for (qsizetype i = 0; i + 1 < words.size(); i += 2)
        (words[i] == u"darts"_s ? darts.used : darts.atDouble) = numberOf(words[i + 1]);
    m_holder->add(X01DartsGiven{darts});
}

void MatchScript::expect(const QString &claims) const
{
    const auto people = peopleOf(game());
    const Person *person = nullptr;
    int set = 0, leg = 0;
    for (QString claim : claims.split(u", "_s)) {
        if (const Person *named = takePerson(people, claim))
            person = named;
        if (!person)
            fail(u"who is this about: \"%1\"?"_s.arg(claim));
        QStringList words = wordsOf(claim);
        const auto take = [&](QStringView word) {
            const bool isNext = words.value(0) == word;
            if (isNext)
                words.removeFirst();
            return isNext;
        };
        const auto takeNumber = [&] {
            const int number = numberOf(words.value(0));
            words.removeFirst();
            return number;
        };
        if (take(u"match"))
            set = leg = 0;
        if (take(u"set")) {
            set = takeNumber();
            leg = 0;
        }
        if (take(u"leg")) {
            leg = takeNumber();
            set = std::max(set, 1);
        }
        const QString what = words.value(0), said = words.mid(1).join(u' ');
        const auto fact = person->facts.constFind(what);
        const QString found = fact != person->facts.constEnd()
                                  ? *fact
                                  : figure(statisticsAt(*person->statistics, set, leg), what);
        if (found != said)
            fail(u"%1 %2: %3"_s.arg(person->name, claim, found));
    }
}

} // namespace tarnwick
