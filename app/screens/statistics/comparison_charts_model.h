// The charts of a page that compares participants: which are open, and what they show.
#pragma once

#include "screens/statistics/comparison_charts.h"

#include <QObject>
#include <QVariant>
#include <QtQml/qqmlregistration.h>

namespace tarnwick
{

struct ChartSection {
    Q_GADGET
    Q_PROPERTY(QString title MEMBER title)
    Q_PROPERTY(bool hasTypes MEMBER hasTypes)
    Q_PROPERTY(bool isOpen MEMBER isOpen)
    Q_PROPERTY(tarnwick::Chart chart MEMBER chart)

public:
    QString title = {};
    bool hasTypes = false; ///< shows the lowest, the average or the highest
    bool isOpen = false;
    Chart chart = {}; ///< made when somebody opens it
};

class ComparisonChartsModel : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QVariant people READ people WRITE setPeople NOTIFY changed) ///< an AnyCompared
    Q_PROPERTY(tarnwick::DayRange days READ days WRITE setDays NOTIFY changed)
    Q_PROPERTY(bool dark READ isDark WRITE setDark NOTIFY changed)
    Q_PROPERTY(QString language READ language WRITE setLanguage NOTIFY changed)
    /// A change opens or closes all of them.
    Q_PROPERTY(bool allOpen READ areAllOpen WRITE setAllOpen NOTIFY changed)
    Q_PROPERTY(int type READ type WRITE setType NOTIFY changed) ///< a MinAvgMaxType
    Q_PROPERTY(QStringList types READ types NOTIFY changed)
    Q_PROPERTY(QList<tarnwick::ChartSection> sections READ sections NOTIFY changed)

public:
    using QObject::QObject;

    QVariant people() const { return QVariant::fromValue(m_charted.people); }
    void setPeople(const QVariant &people);
    const DayRange &days() const { return m_charted.days; }
    void setDays(const DayRange &days);
    bool isDark() const { return m_charted.isDark; }
    void setDark(bool isDark);
    QString language() const { return m_texts.localeName(); }
    void setLanguage(const QString &language);
    bool areAllOpen() const { return m_areAllOpen; }
    void setAllOpen(bool areOpen);
    int type() const { return int(m_charted.type); }
    void setType(int type);
    QStringList types() const;
    const QList<ChartSection> &sections() const { return m_sections; }

    Q_INVOKABLE void toggle(int section);

    /// Those to be printed, each a Chart, in their order: the open ones, or all once all were
    /// opened.
    Q_INVOKABLE QVariantList chosenCharts() const;

Q_SIGNALS:
    void changed();

private:
    void update();

    ChartedPeople m_charted;
    L10n m_texts{u"en"};
    bool m_areAllOpen = false;
    QList<ChartSection> m_sections;
};

} // namespace tarnwick
