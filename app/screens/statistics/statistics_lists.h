// Who has statistics: for each game a list of players and one of teams.
#pragma once

#include "screens/statistics/series_colors.h"
#include "shell/router.h"
#include "storage/statistics_repository.h"
#include "ui/paged_list.h"

namespace tarnwick
{

class StatisticsList : public PagedListOf<StatisticsOwner>
{
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("StatisticsLists has all of them")
    Q_PROPERTY(bool showsTeams READ showsTeams CONSTANT)
    /// Around the Clock counts its matches again when the page opens the next time.
    Q_PROPERTY(bool removesForGood READ removesForGood CONSTANT)
    Q_PROPERTY(int mostCompared MEMBER m_mostCompared CONSTANT) ///< at once

public:
    StatisticsList(GameType gameType, StatisticsKind kind)
        : m_gameType(gameType)
        , m_kind(kind)
    {
    }
    bool showsTeams() const { return m_kind == StatisticsOfTeams; }
    bool removesForGood() const { return m_gameType != GameType::aroundTheClock; }

    /// Opens the page that compares those who are selected, above this one.
    Q_INVOKABLE virtual void compare(tarnwick::Page *page) const = 0;

protected:
    QVariant show(const StatisticsOwner &owner) const override;

    const GameType m_gameType;
    const StatisticsKind m_kind;

private:
    const int m_mostCompared = tarnwick::mostCompared;
};

/// The lists of one page.
class StatisticsLists : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    /// In the order of the games, first the players, then the teams.
    Q_PROPERTY(QList<QObject *> all MEMBER m_all CONSTANT)

public:
    StatisticsLists();

private:
    template <class Game>
    void add(GameType gameType);

    QList<QObject *> m_all;
};

} // namespace tarnwick
