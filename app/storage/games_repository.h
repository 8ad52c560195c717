// The stored matches of one game type. What fails throws, and leaves the store as it was.
//
// A match is a draft from its first visit until its final save, so that it can go on after the
// program was closed. A match that was kept for good never becomes a draft again: played on, it is
// stored as it stands, and no draft has to make way for it.
#pragma once

#include "games/match_services.h"
#include "storage/app_database.h"
#include "storage/page.h"
#include "storage/saved_game.h"

namespace tarnwick
{

/// A match as the lists have it.
SavedGame toSavedGame(const AnyGame &game);

template <class Game>
class GamesRepository : public MatchStore<Game>
{
public:
    explicit GamesRepository(AppDatabase &database)
        : m_database(database)
    {
    }

    /// The first save of a match removes the drafts that the user has of earlier ones.
    QCoro::Task<> saveDraftGame(Game game) override;
    QCoro::Task<qint64> saveFinishedGame(Game game) override;
    QCoro::Task<> saveStatistics(Game game) override;

    /// The user's newest draft that is being played, or none. It has the id 0.
    QCoro::Task<std::optional<Game>> findDraftGame();
    /// Removes one match if it is a draft. A match that was kept for good stays.
    QCoro::Task<> removeDraftGame(QString uid);
    /// Removes all drafts of the user.
    QCoro::Task<> removeDraftGames();

    /// The user's matches that were kept for good, by date or by "status". A search finds them by
    /// the names of their players and teams, and by the name of their status.
    QCoro::Task<PageOf<SavedGame>> readPage(PageQuery query);
    /// A whole match, or none.
    QCoro::Task<std::optional<Game>> findGame(QString uid);

    // Matches that aren't stored are passed over.

    /// Removes matches with everything that came with them, also from the statistics.
    QCoro::Task<> removeGames(QStringList uids);
    /// Leaves matches out of the statistics of players and teams, or takes them in again.
    QCoro::Task<> setGamesExcludedFromStats(QStringList uids, bool isExcluded);

private:
    AppDatabase &m_database;
};

extern template class GamesRepository<X01Game>;
extern template class GamesRepository<CricketGame>;
extern template class GamesRepository<AtcGame>;

} // namespace tarnwick
