// The matches that were left in the middle, for the pages that offer to go on with them.
#pragma once

#include "shell/router.h"
#include "storage/unfinished_games.h"

#include <QPointer>

namespace tarnwick
{

/// The route of the page where it is played.
QString matchRoute(const X01Game &match);
QString matchRoute(const CricketGame &match);
QString matchRoute(const AtcGame &match);

/// Opens the page of a stored match and goes on with it there. Whoever leaves that page comes to
/// the page named last, or to the one for new matches.
void openSavedGame(Router &router, const AnyGame &game, const QString &returnTo = {});

/// Begins a new match with the participants and settings of this one, over the page that is open.
void openRematch(Router &router, const AnyGame &game);

/// Games go by the names of GameType, as "x01".
class UnfinishedGames : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(tarnwick::Page *page READ page WRITE setPage NOTIFY pageChanged)
    Q_PROPERTY(QStringList types READ types NOTIFY changed) ///< those with such a match
    Q_PROPERTY(bool loading READ isLoading NOTIFY changed)
    Q_PROPERTY(bool failed READ hasFailed NOTIFY changed)

public:
    using QObject::QObject;

    Page *page() const { return m_page; }
    void setPage(Page *page);
    QStringList types() const;
    bool isLoading() const { return status() == UnfinishedGamesState::Status::loading; }
    bool hasFailed() const { return status() == UnfinishedGamesState::Status::failure; }

    Q_INVOKABLE void load();
    Q_INVOKABLE void resume(const QString &type, const QString &returnTo = {});
    Q_INVOKABLE void discard(const QString &type);

Q_SIGNALS:
    void pageChanged();
    void changed();
    void discarded(const QString &type);

private:
    UnfinishedGamesState::Status status() const;

    QPointer<Page> m_page;
    std::shared_ptr<UnfinishedGamesStateHolder> m_holder;
};

} // namespace tarnwick
