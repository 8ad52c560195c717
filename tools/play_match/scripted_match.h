// What the lines of a match text do, whatever is played. Each game type adds its own words in a
// file beside this one.
#pragma once

#include "domain/record.h"
#include "games/match_state_holder.h"
#include "match_script.h"
#include "state/await.h"
#include "storage/games_repository.h"

#include <QRegularExpression>
#include <QTemporaryDir>

#include <deque>

namespace tarnwick
{

using namespace Qt::StringLiterals;

// The words after the game's name are its settings.
std::unique_ptr<AnyScriptedMatch> beginX01(const QStringList &settings);
std::unique_ptr<AnyScriptedMatch> beginCricket(const QStringList &settings);
std::unique_ptr<AnyScriptedMatch> beginAtc(const QStringList &settings);

[[noreturn]] void fail(const QString &reason);
QStringList wordsOf(const QString &text);
int numberOf(const QString &text);
/// Takes the text off the end of the line, if it stands there.
bool takeEnd(QString &line, QStringView end);
/// The figure under its name, as in "roundScore" or "roundScore.avg". `all` has a place for each,
/// also for what wasn't counted.
QString figureIn(const Json &counted, const Json &all, const QString &path);

/// What can be said of somebody, each under its word; a plain yes is an empty text.
using Facts = QHash<QString, QString>;

// Plays one match of the game type that Holder runs. By private inheritance it is at once the
// holder's store, its preferences and the program's state observer. play sends a line to seat,
// takeChances, expect, reopen or act; changes go through add as events to m_holder, and what
// expect checks is read back from game(). Only one may exist at a time, because its destructor
// uninstalls whichever observer is there.
template <class Holder>
class ScriptedMatch : public AnyScriptedMatch,
                      private MatchStore<typename Holder::Game>,
                      private PreferenceTexts,
                      private StateObserver
{
public:
    using Game = typename Holder::Game;
    using Settings = typename Game::Settings;
    using Score = std::decay_t<decltype(gameScoreOf(typename Game::Participant()))>;
    using Statistics = decltype(std::get<0>(typename Game::Participant()).gameStatistics);
    using Figures = decltype(Statistics::matchStats);

    ScriptedMatch() { StateObserver::install(this); }
    ~ScriptedMatch() override
    {
        // Closed first, while a failure can still be reported to this object and the members that
        // the holder uses exist.
        m_holder->close();
        StateObserver::install(nullptr);
    }
    // The holder's chance function holds this, so the match must stay where it was built.
    Q_DISABLE_COPY_MOVE(ScriptedMatch)

    void choose(QStringList words)
    {
        Settings settings;
        while (!words.isEmpty()) {
            // Each word is taken off the front, and chooseOwn may take more from the rest, such as
            // a list of numbers. A legs or sets without a number behind it goes to chooseOwn too.
            const QString word = words.takeFirst();
            if (word == u"legs"_s && !words.isEmpty())
                settings.legs = numberOf(words.takeFirst());
            else if (word == u"sets"_s && !words.isEmpty())
                settings.sets = numberOf(words.takeFirst());
            else if (word == u"best-of"_s)
                settings.winType = WinType::bestOf;
            else
                chooseOwn(settings, word, words);
        }
        // Sent once at the end, so a word that fails leaves the match untouched.
        add(SettingsChanged<Game>{settings});
    }

    void play(const QString &line) override
    {
        const QString verb = line.section(u' ', 0, 0), rest = line.section(u' ', 1);
        if (verb == u"players"_s)
            return seat(rest);
        if (verb == u"chances"_s)
            return takeChances(rest);
        // Seating and chances come before this, as they may precede the start; the first line of
        // another kind, even expect, starts the match.
        if (game().status == GameStatus::notStarted)
            add(StartRequested{});
        if (verb == u"expect"_s)
            expect(rest);
        else if (line == u"reopen"_s)
            reopen();
        else
            act(line);
        // Cleared as it is thrown, so that an error of one line isn't reported for the next.
        if (m_error)
            std::rethrow_exception(std::exchange(m_error, {}));
        // Chances hold for one line only; one left over would otherwise be drawn in a later line
        // and shift all that follow.
        if (!m_chances.empty())
            fail(u"the computer left %1 chances"_s.arg(m_chances.size()));
    }

    AnyGame played() const override { return game(); }

protected:
    /// A word of the settings that only this game knows; `next` are those after it.
    virtual void chooseOwn(Settings &settings, const QString &word, QStringList &next) = 0;
    /// What the one to throw enters.
    virtual void enter(const QString &throws) = 0;
    /// A line of its own kind; false when it is none.
    virtual bool actOwn(const QString &) { return false; }
    // Runs after people has set legs, sets, throws, opens and wins, so using one of these words
    // would overwrite it.
    virtual void addFacts(Facts &facts, const Score &score) const = 0;
    /// Figures of which none is left out.
    virtual Figures allFigures() const { return {}; }

    template <class Event>
    void add(Event event)
    {
        m_holder->add(std::move(event));
    }
    const Holder &holder() const { return *m_holder; }
    const Game &game() const { return m_holder->game(); }

private:
    /// A participant or a member of a team.
    struct Person {
        QString name;
        bool throws;
        Statistics statistics;
        Facts facts;
    };

    QList<Person> people() const
    {
        QList<Person> all;
        for (const auto &[uid, participant] : game().participants) {
            const auto *team = teamIn(participant);
            forEachScorer(participant, [&, &uid = uid](const auto &scorer) {
                const bool isMember = scorer.uid != uid;
                // For a team on its turn this holds for the team itself and for the member who is
                // to throw, not for the others.
                const bool throws = uid == game().currentParticipantId &&
                                    (!isMember || scorer.uid == team->currentPlayerId);
                const bool wins = game().winner && uidOf(*game().winner) == uid;
                // expect compares what stands behind the word: Ann throws leaves an empty text and
                // so means yes, Ann throws no means no.
                const auto yes = [](bool isSo) { return isSo ? QString() : u"no"_s; };
                const LegsAndSetsWins &won = scorer.gameScore.legsAndSetsWins;
                // Only legs of the current set count, so the number starts again at 0 with each
                // set.
                const auto legs = won.legs.value(game().settings.currentSet);
                Facts facts{{u"legs"_s, QString::number(legs.size())},
                            {u"sets"_s, QString::number(won.sets.size())},
                            {u"throws"_s, yes(throws)},
                            {u"opens"_s, yes(scorer.startedFirst)},
                            {u"wins"_s, yes(wins)}};
                addFacts(facts, scorer.gameScore);
                all.append({scorer.name, throws, scorer.gameStatistics, facts});
            });
        }
        return all;
    }

    /// Takes the name off the front of the text, if one stands there.
    static const Person *takePerson(const QList<Person> &people, QString &text)
    {
        // The space behind the name keeps Bo from matching Bob. The pointer returned leads into
        // people, so the list must outlive it.
        for (const Person &person : people) {
            if (text.startsWith(person.name + u' ')) {
                text = text.sliced(person.name.size()).trimmed();
                return &person;
            }
        }
        return nullptr;
    }

    void seat(const QString &names)
    {
        // Group 1 is a name up to a comma or bracket, group 2 the members if there are any: Ann,
        // Lions (Cem, Dee) gives Ann alone and Lions with two. A blank between a bracket and a
        // comma matches as an empty name, which is passed over below.
        static const QRegularExpression entry(uR"(([^,()]+)(?:\(([^()]*)\))?)"_s);
        using Bot = std::variant_alternative_t<2, typename Game::Participant>;
        QList<Entrant<Game>> entrants;
        for (const auto &match : entry.globalMatch(names)) {
            const QString name = match.captured(1).trimmed();
            if (match.hasCaptured(2)) {
                Team team{.name = name};
                for (const QString &member : match.captured(2).split(u','))
                    team.players.append({.name = member.trimmed()});
                entrants.append(team);
            } else if (name.startsWith(u"Bot Level "_s)) {
                entrants.append(newBot<Bot>(numberOf(name.section(u' ', -1))));
            } else if (!name.isEmpty()) {
                entrants.append(Player{.name = name});
            }
        }
        add(ParticipantsAdded<Game>{entrants});
    }

    void takeChances(const QString &chances)
    {
        for (const QString &word : wordsOf(chances))
            m_chances.push_back(word == u"hit"_s ? 0 : word == u"miss"_s ? 0.999 : word.toDouble());
    }

    double draw()
    {
        if (m_chances.empty())
            fail(u"the computer draws more chances than there are"_s);
        const double chance = m_chances.front();
        m_chances.pop_front();
        return chance;
    }

    void chooseMember(const QString &name)
    {
        // A copy, because add changes the game while the loop is still running over its
        // participants.
        const auto participants = game().participants;
        for (const auto &[uid, participant] : participants) {
            const auto *team = teamIn(participant);
            // team is null for whoever plays alone, which ends the loop at once. A name found
            // nowhere sends no event, and act then reports it as refused.
            for (qsizetype i = 0; team && i < team->players.size(); ++i) {
                if (team->players[i].name == name)
                    add(TeamPlayerSelected{uid, team->players[i].uid});
            }
        }
    }

    /// Whatever changes the match: a visit, undo, a rematch.
    void act(QString line)
    {
        const bool isRefused = takeEnd(line, u" refused");
        const Game before = game();
        if (line == u"undo"_s) {
            add(VisitUndone{});
        } else if (line == u"rematch"_s) {
            add(RematchRequested<Game>{});
        } else if (line.startsWith(u"choose "_s)) {
            chooseMember(line.section(u' ', 1));
        } else if (!actOwn(line)) {
            const QList<Person> all = people();
            const Person *person = takePerson(all, line);
            if (!person)
                fail(u"who or what is this?"_s);
            if (!person->throws && !isRefused)
                fail(u"it isn't %1's turn"_s.arg(person->name));
            enter(line);
        }
        // The whole game is compared with the copy from before. An undo that changes nothing fails
        // without refused, and a visit that counts fails with it.
        if (isRefused != (game() == before))
            fail(isRefused ? u"it wasn't refused"_s : u"it was refused"_s);
    }

    /// The program ends. When it starts again, it goes on with what the match had it keep.
    void reopen()
    {
        if (game().status != GameStatus::onGoing || m_draft->uid != game().uid)
            fail(u"nothing was kept that could go on"_s);
        m_holder->close();
        const QTemporaryDir documents;
        // Opens the database anew in the same directory on each call, so the second finds only
        // what the first wrote to disk. database and games live until await has its result.
        const auto start = [&](auto use) {
            AppDatabase database(documents.path());
            database.open();
            GamesRepository<Game> games(database);
            return await(use(games));
        };
        start([&](auto &games) { return games.saveDraftGame(*m_draft); });
        const auto found = start([](auto &games) { return games.findDraftGame(); });
        m_holder = newHolder();
        add(GameLoaded<Game>{found.value()});
    }

    static const Figures &statisticsAt(const Statistics &statistics, int set, int leg)
    {
        // Set 0 means the whole match, whatever the leg; leg 0 means the whole set.
        if (set == 0)
            return statistics.matchStats;
        const auto *legs = statistics.legsStats.find(set);
        const Figures *found = leg == 0 ? statistics.setsStats.find(set)
                               : legs   ? legs->find(leg)
                                        : nullptr;
        if (!found)
            fail(u"nothing was counted for set %1, leg %2"_s.arg(set).arg(leg));
        return *found;
    }

    void expect(const QString &claims) const
    {
        const QList<Person> all = people();
        const Person *person = nullptr;
        // These and person carry over from claim to claim. After match both are 0; Bob leg 2 then
        // means leg 2 of set 1, and a following set 1 puts leg back to 0, for Bob's whole set.
        int set = 0, leg = 0;
        for (QString claim : claims.split(u", "_s)) {
            if (const Person *named = takePerson(all, claim))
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
            // value(0) is empty when no word is left, so numberOf fails before removeFirst could
            // touch an empty list.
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
            // A fact goes before a figure of the same name, and needs no statistics to have been
            // counted for the set and leg.
            const QString found = fact != person->facts.constEnd()
                                      ? *fact
                                      : figureIn(toMap(statisticsAt(person->statistics, set, leg)),
                                                 toMap(allFigures()), what);
            if (found != said)
                fail(u"%1 %2: %3"_s.arg(person->name, claim, found));
        }
    }

    std::shared_ptr<Holder> newHolder()
    {
        // wait returns without suspending and the bot's speed is instant, since play and act read
        // the game right after add.
        return std::make_shared<Holder>(MatchServices<Game>{
            .store = *this,
            .preferences = *this,
            .gamesChanged = m_gamesChanged,
            .botSpeed = [] { return BotScoringAnimationSpeed::instant; },
            .chance = [this] { return draw(); },
            .wait = [](std::chrono::milliseconds) -> QCoro::Task<> { co_return; }});
    }

    // Kept for play to throw, after the holder is done with the event.
    void failed(const char *, std::exception_ptr error) override { m_error = error; }
    void transition(const StateHolderBase &, const char *) override {}

    // Nothing takes time here, and nothing but the last draft is kept.
    QCoro::Task<> saveDraftGame(Game game) override
    {
        m_draft = std::move(game);
        co_return;
    }
    QCoro::Task<qint64> saveFinishedGame(Game) override { co_return 1; }
    QCoro::Task<> saveStatistics(Game) override { co_return; }
    QString text(const QString &) const override { return {}; }
    bool setText(const QString &, const QString &) override { return true; }

    std::deque<double> m_chances;
    std::exception_ptr m_error;
    std::optional<Game> m_draft;
    GamesChangedBus m_gamesChanged;
    // Stays the last member: newHolder uses m_gamesChanged, and members are built in this order
    // and destroyed in reverse.
    std::shared_ptr<Holder> m_holder = newHolder();
};

// Settings go in before anybody is seated. If one fails, the match is destroyed, which uninstalls
// its observer again.
template <class Match>
std::unique_ptr<AnyScriptedMatch> begin(const QStringList &settings)
{
    auto match = std::make_unique<Match>();
    match->choose(settings);
    return match;
}

} // namespace tarnwick
