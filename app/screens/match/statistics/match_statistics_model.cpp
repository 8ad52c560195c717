/*
 * Turns the participants of a match, or the members of one team, into cards of figures, a chart
 * and a report. `setPage` takes the records once into `m_participants`; `show()` derives
 * `m_shown`, `m_period` and the cards from them and emits `changed`, after which the chart and the
 * lists of choices are worked out as they are read. Methods that alter a choice lead back to
 * `show()`. X01 keeps its group, hidden metrics and participant scope in an `X01Choices` shared
 * with its team pages, whose signal triggers `show()` as well.
 */
#include "screens/match/statistics/match_statistics_model.h"

#include "games/cricket/cricket_rules.h"
#include "screens/match/shared/match_view.h"
#include "screens/match/statistics/card_title.h"
#include "screens/match/statistics/match_periods.h"
#include "screens/statistics/stats_content.h"
#include "screens/statistics/x01_report.h"
#include "state/services.h"
#include "storage/preferences.h"

using namespace Qt::StringLiterals;

namespace tarnwick
{

static bool isX01(const AnyParticipants &participants)
{
    // The alternatives stand in the order of the games in `AnyGame`, so the index can be compared
    // with a `GameType`.
    return participants.index() == size_t(GameType::x01);
}

void MatchStatisticsModel::setPage(Page *page)
{
    if (!page || m_page)
        return;
    m_page = page;
    const QVariant data = page->data();
    if (data.metaType() == QMetaType::fromType<TeamStatistics>()) {
        const auto team = data.value<TeamStatistics>();
        m_participants = team.players;
        m_scope = team.scope;
        m_x01Choices = team.x01Choices;
        m_cricketNumbers = team.cricketNumbers;
    } else {
        const auto match = data.value<AnyGame>();
        // Kept apart because the settings of the match are not part of the list of participants. A
        // team page gets these numbers handed over instead.
        if (const auto *cricket = std::get_if<CricketGame>(&match))
            m_cricketNumbers = enabledTargetNumbers(cricket->settings);
        std::visit(
            [this](const auto &game) {
                QList<typename std::decay_t<decltype(game)>::Participant> all;
                for (const auto &[uid, participant] : game.participants)
                    all.append(participant);
                m_participants = all;
            },
            match);
    }
    if (isX01(m_participants)) {
        // A team page comes with the choices of the page that opened it, so a change on one
        // reaches both. A match page makes its own.
        if (!m_x01Choices)
            m_x01Choices = std::make_shared<X01Choices>(services().get<Preferences>());
        m_participantScope = m_x01Choices->participantScope();
        connect(m_x01Choices.get(), &X01Choices::changed, this, &MatchStatisticsModel::show);
    }
    show();
}

void MatchStatisticsModel::setLanguage(const QString &language)
{
    // The cards hold finished texts, so a new language means building them again.
    m_texts = L10n(language);
    show();
}

void MatchStatisticsModel::setDark(bool dark)
{
    // The chart alone depends on this, and it is made when read, so the cards can stay.
    m_dark = dark;
    Q_EMIT changed();
}

StatsGroup MatchStatisticsModel::group() const
{
    // X01 has one group for all scopes, the other games one for each: a cricket page can show
    // different groups for the match and for its legs.
    return m_x01Choices ? m_x01Choices->group() : m_groups[size_t(m_scope)];
}

QList<Choice> MatchStatisticsModel::scopes() const
{
    return choicesOf<StatsScope>({{StatsScope::match, m_texts.text(u"matchLabel"_s)},
                                  {StatsScope::sets, m_texts.text(u"setsLabel"_s)},
                                  {StatsScope::legs, m_texts.text(u"legsLabel"_s)}},
                                 m_scope);
}

QList<Choice> MatchStatisticsModel::participantScopes() const
{
    using S = StatsParticipantScope;
    // Asks `m_participants` and not `m_shown`: once teams are replaced by their players, `m_shown`
    // may have no team left, and the choice to go back would vanish.
    const bool hasTeam = std::visit(
        [](const auto &all) {
            return std::ranges::any_of(all, [](const auto &one) { return bool(teamIn(one)); });
        },
        m_participants);
    if (!hasTeam)
        return {};
    return choicesOf<S>({{S::participants, m_texts.text(u"participantsLabel"_s)},
                         {S::players, m_texts.text(u"playersLabel"_s)}},
                        m_participantScope);
}

QList<Choice> MatchStatisticsModel::groups() const
{
    return groupChoices(group(), bool(m_x01Choices), m_texts);
}

QList<Choice> MatchStatisticsModel::metrics() const
{
    return m_x01Choices ? metricChoices(group(), m_x01Choices->hidden(), m_texts) : QList<Choice>();
}

// The chart shows all sets, or all legs of one.

QList<Choice> MatchStatisticsModel::sets() const
{
    // A chart over legs still needs its set picked, so the list is dropped just for a chart over
    // sets.
    return showsChart() && m_scope == StatsScope::sets ? QList<Choice>()
                                                       : choicesOf(m_period.sets, m_period.set);
}

QList<Choice> MatchStatisticsModel::legs() const
{
    return showsChart() ? QList<Choice>() : choicesOf(m_period.legs, m_period.leg);
}

bool MatchStatisticsModel::hasChart() const
{
    return isX01(m_shown) && hasAverageChart(std::get<0>(m_shown), m_scope);
}

Chart MatchStatisticsModel::chart() const
{
    // `showsChart()` implies X01, which `std::get<0>` below needs, as it throws for another
    // alternative.
    if (!showsChart())
        return {};
    Chart chart = averageChart(std::get<0>(m_shown), m_scope, m_period.set, m_dark);
    chart.title = m_texts.text(u"roundScoreAverageLabel"_s);
    return chart;
}

bool MatchStatisticsModel::canExport() const
{
    // Before the first `show()`, `m_shown` is an empty list of its first alternative, which is
    // X01, so the index alone doesn't mean that there is something to export.
    return isX01(m_shown) && !std::get<0>(m_shown).isEmpty();
}

void MatchStatisticsModel::showScope(const QString &scope)
{
    // An unknown name keeps the scope, but the chart is closed all the same.
    m_scope = enumOf<StatsScope>(scope).value_or(m_scope);
    m_showsChart = false;
    show();
}

void MatchStatisticsModel::showParticipants(const QString &participantScope)
{
    const auto scope = enumOf<StatsParticipantScope>(participantScope);
    if (!scope || scope == m_participantScope)
        return;
    // Set before the choices are told, because their `changed` runs `show()`, which reads this.
    m_participantScope = *scope;
    if (m_x01Choices)
        m_x01Choices->setParticipantScope(*scope);
    show();
}

void MatchStatisticsModel::showGroup(const QString &name)
{
    const StatsGroup chosen = enumOf<StatsGroup>(name).value_or(group());
    // For X01, `show()` is left to the `changed` signal of the choices, connected in `setPage`.
    if (m_x01Choices)
        return m_x01Choices->setGroup(chosen);
    m_groups[size_t(m_scope)] = chosen;
    show();
}

void MatchStatisticsModel::toggleMetric(const QString &name)
{
    if (const auto metric = enumOf<X01StatMetric>(name); metric && m_x01Choices)
        m_x01Choices->toggle(*metric);
}

void MatchStatisticsModel::showSet(const QString &set)
{
    // Picks are kept per scope: picking set 2 among the sets leaves the set whose legs are shown
    // as it was.
    m_picked[size_t(m_scope)].pickSet(set.toInt());
    show();
}

void MatchStatisticsModel::showLeg(const QString &leg)
{
    m_picked[size_t(m_scope)].leg = leg.toInt();
    show();
}

void MatchStatisticsModel::toggleChart()
{
    // This is just the wish; `showsChart()` also asks whether there is anything to compare.
    m_showsChart = !m_showsChart;
    show();
}

void MatchStatisticsModel::openTeam(const QString &uid)
{
    // Picked by the index of the variant, so the routes must stand in its order. The assertion
    // compares the count, not the order.
    static constexpr const char *routes[] = {"X01Team", "CricketTeam", "AtcTeam"};
    static_assert(std::size(routes) == std::variant_size_v<AnyParticipants>);
    const auto open = [&](const auto &participants) {
        for (const auto &participant : participants) {
            if (uidOf(participant) != uid)
                continue;
            // `membersOf` turns this list of one into the players of the team. X01 hands on the
            // scope, while the team pages of the other games start with the whole match.
            const TeamStatistics team{membersOf(std::decay_t<decltype(participants)>{participant}),
                                      m_x01Choices ? m_scope : StatsScope::match, m_x01Choices,
                                      m_cricketNumbers};
            m_page->router()->push(QString::fromLatin1(routes[m_shown.index()]),
                                   QVariant::fromValue(team));
            return;
        }
    };
    // Visits a copy, so the participants in the loop stay valid even if `m_shown` is replaced
    // while the page opens.
    std::visit(open, AnyParticipants(m_shown));
}

/// "Match", "Set 2", "Set 2 - Leg 1"
static QString nameOf(StatsScope scope, const Period &period, const L10n &texts)
{
    if (scope == StatsScope::match)
        return texts.text(u"matchLabel"_s);
    const QString set = texts.text(u"setLabel"_s) + u' ' + QString::number(period.set);
    if (scope == StatsScope::sets)
        return set;
    return set + u" - "_s + texts.text(u"legLabel"_s) + u' ' + QString::number(period.leg);
}

// Call it when `canExport()` is true: the other games have neither this list nor the `X01Choices`.
Exportable MatchStatisticsModel::report(bool all) const
{
    QList<X01ReportPerson> people;
    for (const IX01Participant &participant : std::get<0>(m_shown))
        people.append(
            {nameOf(participant), selectedPeriodStatistics(participant, m_scope, m_period)});
    const auto hidden = all ? QSet<X01StatMetric>() : m_x01Choices->hidden();
    // Captures copies and not the model, so a report made later still has the figures, period and
    // language of this moment.
    const auto make = [=, period = nameOf(m_scope, m_period, m_texts), texts = m_texts] {
        return x01MatchReport(people, period, hidden, texts);
    };
    return {u"x01_game_stats"_s, make};
}

void MatchStatisticsModel::show()
{
    // The language can be set before the page; nothing is lost then, as `setPage` calls this
    // itself.
    if (!m_page)
        return;
    const auto showAll = [this](auto participants) {
        using Participants = decltype(participants);
        // `participants` is a copy, so the teams remain in `m_participants` for switching back.
        // They are split before sorting, which ranks players among everybody instead of within
        // their team.
        if (m_participantScope == StatsParticipantScope::players)
            participants = membersOf(participants);
        // Ranks by the average of the match in any scope, so the cards keep their places from one
        // set to the next.
        if constexpr (std::is_same_v<Participants, QList<IX01Participant>>)
            sortByAverage(participants);
        m_shown = participants;
        // One period for everybody, settled before the cards: whoever has no figures in it gets
        // empty ones, not those of another leg.
        m_period = statisticsPeriod(participants, m_scope, m_picked[size_t(m_scope)]);

        QList<StatsCardView> cards;
        for (const auto &participant : participants) {
            const auto figures = selectedPeriodStatistics(participant, m_scope, m_period);
            StatsCardView card{.uid = uidOf(participant),
                               .title = cardTitle(participant, m_texts),
                               .isTeam = bool(teamIn(participant))};
            card.color = colorOf(participant);
            if constexpr (std::is_same_v<Participants, QList<IX01Participant>>)
                card.content = statsContent(figures, group(), m_x01Choices->hidden(), m_texts);
            else if constexpr (std::is_same_v<Participants, QList<ICricketParticipant>>)
                card.content = statsContent(figures, group(), m_cricketNumbers, m_texts);
            else
                card.content = statsContent(figures, group(), m_texts);
            cards.append(card);
        }
        m_cards.setRows(cards);
    };
    std::visit(showAll, m_participants);
    Q_EMIT changed();
}

} // namespace tarnwick
