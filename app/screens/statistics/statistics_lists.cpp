/*
 * Fills the lists of players and teams that have statistics and opens the comparison of those
 * selected. StatisticsLists asks for one repository for each game and shares it between the two
 * lists of that game. A list reads its pages and removes records through it, always with its own
 * kind. For a comparison it hands the next page a function instead of figures, so that page
 * decides when to read and with which start score.
 */
#include "screens/statistics/statistics_lists.h"

#include "screens/participants/people_lists.h"
#include "screens/statistics/compared.h"

using namespace Qt::StringLiterals;

namespace tarnwick
{

namespace
{

template <class Game>
class StatisticsListOf : public StatisticsList
{
public:
    using Repository = StatisticsRepository<Game>;

    StatisticsListOf(GameType gameType, StatisticsKind kind, std::shared_ptr<Repository> repository)
        : StatisticsList(gameType, kind)
        , m_repository(std::move(repository))
    {
    }

    void compare(Page *page) const override
    {
        QList<StatisticsOwner> chosen;
        for (const QVariant &owner : selectedRecords())
            chosen.append(owner.value<StatisticsOwner>());
        // Captures copies and no list, so the page above can call it however long this list lives.
        // The lambda only passes them on: readFigures is the coroutine and takes its parameters by
        // value, which keeps them in its frame across the wait.
        const auto read = [repository = m_repository, kind = m_kind, chosen](int startScore) {
            return readFigures(repository, kind, chosen, startScore);
        };
        const AggStatsRouteExtra extra{m_gameType, read};
        page->router()->push(u"AggStats"_s, QVariant::fromValue(extra));
    }

protected:
    QCoro::Task<PageOf<StatisticsOwner>> readPage(PageQuery query) override
    {
        const auto repository = m_repository; // stays until it has answered, also without a page
        co_return co_await repository->readPage(m_kind, query);
    }
    QCoro::Task<> removeFromStore(QStringList uids) override
    {
        return m_repository->remove(m_kind, uids);
    }

private:
    static QCoro::Task<AnyCompared> readFigures(std::shared_ptr<Repository> repository,
                                                StatisticsKind kind, QList<StatisticsOwner> owners,
                                                int startScore)
    {
        QStringList uids;
        for (const StatisticsOwner &owner : owners)
            uids.append(owner.uid);
        const auto figures = co_await repository->readFigures(kind, uids, startScore);
        QList<Compared<typename Repository::Statistics>> compared;
        // Goes by the owners, not by the figures, so the result keeps the order of the selection.
        for (const auto &[uid, name, color] : owners)
            compared.append({uid, name, color, figures.value(uid)});
        co_return compared;
    }

    const std::shared_ptr<Repository> m_repository;
};

} // namespace

QVariant StatisticsList::show(const StatisticsOwner &owner) const
{
    return nameAndColor(owner);
}

StatisticsLists::StatisticsLists()
{
    // This order is the order of the property: x01 players at 0, x01 teams at 1, up to Around the
    // Clock teams at 5.
    add<X01Game>(GameType::x01);
    add<CricketGame>(GameType::cricket);
    add<AtcGame>(GameType::aroundTheClock);
}

template <class Game>
void StatisticsLists::add(GameType gameType)
{
    const auto repository = services().get<StatisticsRepository<Game>>();
    for (const auto kind : {StatisticsOfPlayers, StatisticsOfTeams}) {
        auto *list = new StatisticsListOf<Game>(gameType, kind, repository);
        list->setParent(this);
        // The QML engine calls this only for objects it creates itself, and these are made here.
        list->componentComplete();
        m_all.append(list);
    }
}

} // namespace tarnwick
