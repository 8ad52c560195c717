// What the user wants to see of X01 statistics. The next page begins with it.
#pragma once

#include "domain/preference_texts.h"
#include "screens/statistics/x01_metrics.h"

#include <QObject>

#include <memory>

namespace tarnwick
{

/// A page and those of its teams share one.
class X01Choices : public QObject
{
    Q_OBJECT

public:
    explicit X01Choices(std::shared_ptr<PreferenceTexts> preferences);

    StatsGroup group() const { return m_group; }
    void setGroup(StatsGroup group);
    const QSet<X01StatMetric> &hidden() const { return m_hidden; }
    void toggle(X01StatMetric metric);

    // Each page has its own.
    StatsParticipantScope participantScope() const;
    void setParticipantScope(StatsParticipantScope scope);

Q_SIGNALS:
    void changed();

private:
    std::shared_ptr<PreferenceTexts> m_preferences;
    StatsGroup m_group = StatsGroup::overview;
    QSet<X01StatMetric> m_hidden;
};

} // namespace tarnwick
