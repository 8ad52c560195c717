/*
 * Shows, sorts and changes the saved matches of one game as rows for QML. The base class holds
 * what the games have in common, and the template fills in its virtual methods from the repository
 * of its game. Exclusions go to the store first and to the records in memory only when that has
 * worked. The list can be gone by the time an awaited call returns, so the coroutines check for
 * that before they touch members.
 */
#include "screens/games/games_lists.h"

#include "screens/match/shared/unfinished_games_model.h"
#include "ui/glyph.h"

#include <QColor>
#include <QJSEngine>
#include <QPointer>

using namespace Qt::StringLiterals;

namespace tarnwick
{

GamesList::GamesList()
    : PagedListOf({.descending = true})
{
}

static QVariantMap show(const SavedGame::Participant &participant)
{
    return {{u"name"_s, participant.name},
            {u"color"_s, QColor::fromRgba(participant.color)},
            {u"icon"_s, glyphOfParticipant(size_t(participant.kind))}};
}

QVariant GamesList::show(const SavedGame &game) const
{
    QVariantList participants;
    QStringList names;
    for (const auto &participant : game.participants) {
        // Qualified because the member of the same name hides the free function.
        participants.append(tarnwick::show(participant));
        names.append(participant.name);
    }
    return QVariantMap{{u"name"_s, names.join(u", "_s)},
                       {u"date"_s, game.date},
                       {u"status"_s, textOf(game.status)},
                       {u"points"_s, game.points},
                       {u"participants"_s, participants},
                       {u"winner"_s, game.winner ? tarnwick::show(*game.winner) : QVariant()},
                       {u"isExcluded"_s, game.isExcludedFromStats}};
}

bool GamesList::isAbove(const SavedGame &game, const SavedGame &other) const
{
    const bool isByStatus = sortColumn() == u"status";
    // The texts of the statuses decide, so descending puts the greater text first. Matches of
    // equal status go on to the dates, newest first in both directions.
    if (isByStatus && game.status != other.status)
        return (textOf(game.status) > textOf(other.status)) == isDescending();
    return isByStatus || isDescending() ? game.date > other.date : game.date < other.date;
}

void GamesList::setExcluded(const QString &uid, bool isExcluded)
{
    // A QCoro task starts at once and runs on when nobody awaits it, so it can be dropped here.
    excludeAndShow({uid}, isExcluded);
}

void GamesList::setSelectedExcluded(bool isExcluded)
{
    excludeSelected(isExcluded);
}

QCoro::Task<> GamesList::excludeSelected(bool isExcluded)
{
    // Of its own: within the condition, GCC 12 loses track of who waits.
    const bool hasWorked = co_await excludeAndShow(selected(), isExcluded);
    // False can also mean that the list is gone, so no member may be touched. After a failure the
    // selection stays as it was.
    if (!hasWorked)
        co_return;
    setSelected({});
    Q_EMIT selectedExcluded(isExcluded);
}

QCoro::Task<bool> GamesList::excludeAndShow(QStringList uids, bool isExcluded)
{
    // Turns null if the list is destroyed while the store is at work; `this` would dangle then.
    const QPointer<GamesList> list(this);
    try {
        co_await exclude(uids, isExcluded);
    } catch (...) {
        StateObserver::reportFailure("GamesList", std::current_exception());
        if (list)
            Q_EMIT failed();
        co_return false;
    }
    if (!list)
        co_return false;
    for (const QString &uid : uids)
        records()[uid].isExcludedFromStats = isExcluded;
    showChanges();
    co_return true;
}

void GamesList::readMatch(const QString &uid, const QJSValue &use)
{
    findAndUse(uid, use);
}

QCoro::Task<> GamesList::findAndUse(QString uid, QJSValue use)
{
    const QPointer<GamesList> list(this);
    std::optional<AnyGame> match;
    try {
        match = co_await findMatch(uid);
        if (!match)
            throw std::runtime_error("A match of the list isn't stored any more");
    } catch (...) {
        // A match that has gone missing comes here as well, by the exception above. It is reported
        // even when the list is gone, but failed() needs a living one.
        StateObserver::reportFailure("GamesList", std::current_exception());
    }
    if (!list)
        co_return;
    if (match)
        use.call({qjsEngine(this)->toScriptValue(QVariant::fromValue(*match))});
    else
        Q_EMIT failed();
}

void GamesList::resume(const QVariant &match, Page *page)
{
    openSavedGame(*page->router(), match.value<AnyGame>(), u"Games"_s);
}

void GamesList::playAgain(const QVariant &match, Page *page)
{
    openRematch(*page->router(), match.value<AnyGame>());
}

template <class Game>
GamesListOf<Game>::GamesListOf()
{
    // The bus hands over an AnyGame, so each list picks out its own kind.
    m_saved = services().get<GamesChangedBus>()->gameSaved.subscribe([this](const AnyGame &game) {
        if (std::holds_alternative<Game>(game))
            put(QVariant::fromValue(toSavedGame(game)));
    });
}

template <class Game>
QCoro::Task<PageOf<SavedGame>> GamesListOf<Game>::readPage(PageQuery query)
{
    return m_games->readPage(query);
}

template <class Game>
QCoro::Task<> GamesListOf<Game>::removeFromStore(QStringList uids)
{
    return m_games->removeGames(uids);
}

template <class Game>
QCoro::Task<std::optional<AnyGame>> GamesListOf<Game>::findMatch(QString uid)
{
    co_return co_await m_games->findGame(uid);
}

template <class Game>
QCoro::Task<> GamesListOf<Game>::exclude(QStringList uids, bool isExcluded)
{
    return m_games->setGamesExcludedFromStats(uids, isExcluded);
}

// The template's methods are defined in this source file, so a further game needs its line here,
// or its list won't link.
template class GamesListOf<X01Game>;
template class GamesListOf<CricketGame>;
template class GamesListOf<AtcGame>;

} // namespace tarnwick
