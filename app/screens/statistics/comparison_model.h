// Between the page that compares people and what it was opened with.
#pragma once

#include "screens/export/document_export.h"
#include "screens/statistics/comparison_cards.h"
#include "ui/row_list.h"

#include <QPointer>

namespace tarnwick
{

class ComparisonModel : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(tarnwick::Page *page READ page WRITE setPage NOTIFY changed)
    Q_PROPERTY(QString language READ language WRITE setLanguage NOTIFY changed)
    Q_PROPERTY(bool dark READ isDark WRITE setDark NOTIFY changed)
    Q_PROPERTY(QList<tarnwick::Choice> ranges READ ranges NOTIFY changed) ///< of days
    Q_PROPERTY(tarnwick::DayRange days READ days NOTIFY figuresChanged)
    Q_PROPERTY(QList<int> startScores READ startScores NOTIFY changed) ///< only X01 has any
    Q_PROPERTY(int startScore READ startScore NOTIFY changed)
    Q_PROPERTY(QList<tarnwick::Choice> groups READ groups NOTIFY changed)
    Q_PROPERTY(QList<tarnwick::Choice> metrics READ metrics NOTIFY changed)
    Q_PROPERTY(bool isBrief READ isBrief NOTIFY changed) ///< half a page is enough for a card
    Q_PROPERTY(bool showsCharts READ showsCharts NOTIFY changed)
    Q_PROPERTY(bool loading READ isLoading NOTIFY changed)
    Q_PROPERTY(bool unreadable READ isUnreadable NOTIFY changed)  ///< nothing could be read yet
    Q_PROPERTY(QVariant people READ people NOTIFY figuresChanged) ///< AnyCompared
    Q_PROPERTY(bool canExport READ canExport NOTIFY changed)      ///< only X01 can
    Q_PROPERTY(QAbstractItemModel *cards READ cards CONSTANT)

public:
    using QObject::QObject;

    Page *page() const { return m_page; }
    void setPage(Page *page);
    QString language() const { return m_texts.localeName(); }
    void setLanguage(const QString &language);
    bool isDark() const { return m_dark; }
    void setDark(bool dark);

    QList<Choice> ranges() const;
    const DayRange &days() const { return m_choice.days; }
    QList<int> startScores() const;
    int startScore() const { return m_startScore; }
    QList<Choice> groups() const;
    QList<Choice> metrics() const;
    bool isBrief() const;
    bool showsCharts() const { return m_showsCharts; }
    bool isLoading() const { return m_loading; }
    bool isUnreadable() const { return m_unreadable; }
    QVariant people() const { return QVariant::fromValue(m_people); }
    bool canExport() const { return isX01() && !m_cards.rows().isEmpty(); }
    QAbstractItemModel *cards() { return &m_cards; }

    Q_INVOKABLE void showRange(const QString &preset);
    Q_INVOKABLE void showDays(const tarnwick::DayRange &days);
    /// What shows stays until the figures of this start score have come.
    Q_INVOKABLE void showStartScore(int startScore) { read(startScore); }
    /// Reads what could not be read when the page was opened.
    Q_INVOKABLE void tryAgain() { read(); }
    Q_INVOKABLE void showGroup(const QString &group);
    Q_INVOKABLE void toggleMetric(const QString &metric);
    Q_INVOKABLE void toggleView();
    /// The figures of everybody on the page, also the hidden ones if all are wanted.
    Q_INVOKABLE tarnwick::Exportable report(bool all) const;
    Q_INVOKABLE tarnwick::Exportable printed(const QVariantList &charts) const;

Q_SIGNALS:
    void changed();
    void figuresChanged();
    /// The figures couldn't be read. Those before them still show, with their start score.
    void failed();

private:
    bool isX01() const { return m_opened.gameType == GameType::x01; }
    /// Without a start score 501, or where nobody has played that, the one with the most darts.
    QCoro::Task<> read(std::optional<int> chosenStartScore = {});
    void setDays(DateRangeType type, const DayRange &days);
    void show();

    QPointer<Page> m_page;
    L10n m_texts{u"en"};
    bool m_dark = true;
    AggStatsRouteExtra m_opened;
    AnyCompared m_people;
    int m_peopleStartScore = defaultX01Points;
    int m_startScore = defaultX01Points; ///< perhaps still on its way
    int m_lastRequest = 0;
    bool m_loading = false;
    bool m_unreadable = false;
    DateRangeType m_rangeType = DateRangeType::thisMonth;
    ComparisonChoice m_choice;
    bool m_showsCharts = false;
    RowList<StatsCardView> m_cards;
};

} // namespace tarnwick
