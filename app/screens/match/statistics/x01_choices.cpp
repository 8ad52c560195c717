/*
 * Keeps the chosen statistics group and the hidden metrics in memory and writes each change
 * through to the preference texts. Both are read from there once, in the constructor, and a call
 * that changes nothing neither writes nor signals. The participant scope has no copy here: it is
 * read and written directly, without the signal.
 */
#include "screens/match/statistics/x01_choices.h"

using namespace Qt::StringLiterals;

namespace tarnwick
{

static const QString groupKey = u"x01_in_game_stats_selected_group"_s;
static const QString participantScopeKey = u"x01_in_game_stats_participant_scope"_s;
static const QString hiddenKey = u"x01_in_game_stats_disabled_metrics"_s;

// The parameter is empty after the move, so the other members read through m_preferences, which
// has to stay declared before them.
X01Choices::X01Choices(std::shared_ptr<PreferenceTexts> preferences)
    : m_preferences(std::move(preferences))
    , m_group(enumOf<StatsGroup>(m_preferences->text(groupKey)).value_or(StatsGroup::overview))
    , m_hidden(hiddenOf(m_preferences->text(hiddenKey)))
{
}

void X01Choices::setGroup(StatsGroup group)
{
    if (m_group == group)
        return;
    m_group = group;
    m_preferences->setText(groupKey, textOf(group));
    Q_EMIT changed();
}

void X01Choices::toggle(X01StatMetric metric)
{
    const QSet<X01StatMetric> hidden = toggled(m_hidden, metric);
    if (m_hidden == hidden)
        return;
    m_hidden = hidden;
    m_preferences->setText(hiddenKey, textOfHidden(hidden));
    Q_EMIT changed();
}

StatsParticipantScope X01Choices::participantScope() const
{
    return enumOf<StatsParticipantScope>(m_preferences->text(participantScopeKey))
        .value_or(StatsParticipantScope::participants);
}

void X01Choices::setParticipantScope(StatsParticipantScope scope)
{
    m_preferences->setText(participantScopeKey, textOf(scope));
}

} // namespace tarnwick
