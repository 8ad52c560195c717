// Between the statistics page and the records that it was opened with. It shows them as they were
// then, whatever becomes of the match.
#pragma once

#include "games/any_game.h"
#include "screens/export/document_export.h"
#include "screens/match/statistics/x01_choices.h"
#include "screens/statistics/period.h"
#include "screens/statistics/stats_card.h"
#include "shell/router.h"
#include "ui/chart/chart.h"
#include "ui/row_list.h"

#include <QPointer>

#include <array>

namespace tarnwick
{

template <class>
struct ParticipantsOfAny;
template <class... Games>
struct ParticipantsOfAny<std::variant<Games...>> {
    using Type = std::variant<QList<typename Games::Participant>...>;
};
/// Those on a page of statistics, all of one game.
using AnyParticipants = ParticipantsOfAny<AnyGame>::Type;

/// What the page of a team's members is opened with. The page of a match takes its record, an
/// AnyGame.
struct TeamStatistics {
    AnyParticipants players = {};
    StatsScope scope = StatsScope::match;
    std::shared_ptr<X01Choices> x01Choices = {};
    QList<int> cricketNumbers = {}; ///< in play
};

class MatchStatisticsModel : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(tarnwick::Page *page READ page WRITE setPage NOTIFY changed)
    Q_PROPERTY(QString language READ language WRITE setLanguage NOTIFY changed)
    Q_PROPERTY(bool dark READ isDark WRITE setDark NOTIFY changed)
    Q_PROPERTY(QList<tarnwick::Choice> scopes READ scopes NOTIFY changed)
    /// Empty without a team.
    Q_PROPERTY(QList<tarnwick::Choice> participantScopes READ participantScopes NOTIFY changed)
    Q_PROPERTY(QList<tarnwick::Choice> groups READ groups NOTIFY changed)
    Q_PROPERTY(QList<tarnwick::Choice> metrics READ metrics NOTIFY changed)
    Q_PROPERTY(QList<tarnwick::Choice> sets READ sets NOTIFY changed)
    Q_PROPERTY(QList<tarnwick::Choice> legs READ legs NOTIFY changed)
    Q_PROPERTY(bool isOverview READ isOverview NOTIFY changed)
    Q_PROPERTY(bool hasChart READ hasChart NOTIFY changed) ///< something to compare over time
    Q_PROPERTY(bool showsChart READ showsChart NOTIFY changed)
    Q_PROPERTY(tarnwick::Chart chart READ chart NOTIFY changed)
    Q_PROPERTY(bool isChartEmpty READ isChartEmpty NOTIFY changed)
    Q_PROPERTY(bool canExport READ canExport NOTIFY changed) ///< only X01 can
    Q_PROPERTY(QAbstractItemModel *cards READ cards CONSTANT)

public:
    using QObject::QObject;

    Page *page() const { return m_page; }
    void setPage(Page *page);
    QString language() const { return m_texts.localeName(); }
    void setLanguage(const QString &language);
    bool isDark() const { return m_dark; }
    void setDark(bool dark);

    QList<Choice> scopes() const;
    QList<Choice> participantScopes() const;
    QList<Choice> groups() const;
    QList<Choice> metrics() const;
    QList<Choice> sets() const;
    QList<Choice> legs() const;
    bool isOverview() const { return group() == StatsGroup::overview; }
    bool hasChart() const;
    bool showsChart() const { return m_showsChart && hasChart(); }
    Chart chart() const;
    bool isChartEmpty() const { return chart().series.isEmpty(); }
    bool canExport() const;
    QAbstractItemModel *cards() { return &m_cards; }

    Q_INVOKABLE void showScope(const QString &scope);
    Q_INVOKABLE void showParticipants(const QString &participantScope);
    Q_INVOKABLE void showGroup(const QString &group);
    Q_INVOKABLE void toggleMetric(const QString &metric);
    Q_INVOKABLE void showSet(const QString &set);
    Q_INVOKABLE void showLeg(const QString &leg);
    Q_INVOKABLE void toggleChart();
    /// Opens the page with the members of a team.
    Q_INVOKABLE void openTeam(const QString &uid);
    /// The figures of everybody on the page, also the hidden ones if all are wanted.
    Q_INVOKABLE tarnwick::Exportable report(bool all) const;

Q_SIGNALS:
    void changed();

private:
    StatsGroup group() const;
    void show();

    QPointer<Page> m_page;
    L10n m_texts{u"en"};
    bool m_dark = true;
    AnyParticipants m_participants;           ///< as the page was opened
    AnyParticipants m_shown;                  ///< in their order, teams perhaps as their members
    std::shared_ptr<X01Choices> m_x01Choices; ///< null for the other games
    QList<int> m_cricketNumbers;              ///< in play
    StatsScope m_scope = StatsScope::match;
    StatsParticipantScope m_participantScope = StatsParticipantScope::participants;
    bool m_showsChart = false;
    // Of each scope.
    std::array<StatsGroup, 3> m_groups = {};
    std::array<PickedPeriod, 3> m_picked;
    Period m_period;
    RowList<StatsCardView> m_cards;
};

} // namespace tarnwick
