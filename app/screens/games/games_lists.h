// The matches that were kept, a list for each game.
#pragma once

#include "shell/router.h"
#include "storage/games_repository.h"
#include "ui/paged_list.h"

#include <QJSValue>

namespace tarnwick
{

class GamesList : public PagedListOf<SavedGame>
{
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Each game has its own")

public:
    /// The newest come first.
    GamesList();

    /// Leaves a match out of the statistics of players and teams, or takes it in again.
    Q_INVOKABLE void setExcluded(const QString &uid, bool isExcluded);
    /// The same for all that are selected, which aren't any more afterwards.
    Q_INVOKABLE void setSelectedExcluded(bool isExcluded);

    /// Reads a whole match, an AnyGame, and calls `use` with it.
    Q_INVOKABLE void readMatch(const QString &uid, const QJSValue &use);
    /// Goes on with a match. Whoever leaves it comes back to the list.
    Q_INVOKABLE void resume(const QVariant &match, tarnwick::Page *page);
    /// Begins a new match like this one.
    Q_INVOKABLE void playAgain(const QVariant &match, tarnwick::Page *page);

Q_SIGNALS:
    void selectedExcluded(bool isExcluded);

protected:
    virtual QCoro::Task<std::optional<AnyGame>> findMatch(QString uid) = 0;
    virtual QCoro::Task<> exclude(QStringList uids, bool isExcluded) = 0;

    QVariant show(const SavedGame &game) const override;
    bool isAbove(const SavedGame &game, const SavedGame &other) const override;

private:
    /// Whether it worked, and the list is still there.
    QCoro::Task<bool> excludeAndShow(QStringList uids, bool isExcluded);
    QCoro::Task<> excludeSelected(bool isExcluded);
    QCoro::Task<> findAndUse(QString uid, QJSValue use);
};

template <class Game>
class GamesListOf : public GamesList
{
public:
    GamesListOf();

protected:
    QCoro::Task<PageOf<SavedGame>> readPage(PageQuery query) override;
    QCoro::Task<> removeFromStore(QStringList uids) override;
    QCoro::Task<std::optional<AnyGame>> findMatch(QString uid) override;
    QCoro::Task<> exclude(QStringList uids, bool isExcluded) override;

private:
    const std::shared_ptr<GamesRepository<Game>> m_games = services().get<GamesRepository<Game>>();
    Subscription m_saved;
};

class X01GamesList : public GamesListOf<X01Game>
{
    Q_OBJECT
    QML_ELEMENT
};

class CricketGamesList : public GamesListOf<CricketGame>
{
    Q_OBJECT
    QML_ELEMENT
};

class AtcGamesList : public GamesListOf<AtcGame>
{
    Q_OBJECT
    QML_ELEMENT
};

} // namespace tarnwick
