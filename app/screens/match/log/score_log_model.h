// Between the score log's sheet and the match that it shows.
#pragma once

#include "screens/export/document_export.h"
#include "screens/match/log/score_log.h"
#include "ui/row_list.h"

#include <QtQml/qqmlregistration.h>

namespace tarnwick
{

class ScoreLogModel : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    /// An AnyGame. The log follows when it is set anew.
    Q_PROPERTY(QVariant record READ record WRITE setRecord NOTIFY changed)
    Q_PROPERTY(QString gameType READ gameType NOTIFY changed) ///< a name of GameType
    Q_PROPERTY(QList<tarnwick::Choice> participants MEMBER m_participants NOTIFY changed)
    Q_PROPERTY(QList<tarnwick::Choice> sets MEMBER m_sets NOTIFY changed)
    Q_PROPERTY(QList<tarnwick::Choice> legs MEMBER m_legs NOTIFY changed)
    Q_PROPERTY(QList<tarnwick::ScoreLogColumn> columns MEMBER m_columns NOTIFY changed)
    /// Of the largest team in the match.
    Q_PROPERTY(int mostColumns MEMBER m_mostColumns NOTIFY changed)
    Q_PROPERTY(QAbstractItemModel *rounds READ rounds CONSTANT)

public:
    using QObject::QObject;

    QVariant record() const { return m_record; }
    void setRecord(const QVariant &record);
    QString gameType() const;
    QAbstractItemModel *rounds() { return &m_rounds; }

    Q_INVOKABLE void showParticipant(const QString &uid);
    Q_INVOKABLE void showSet(const QString &set);
    Q_INVOKABLE void showLeg(const QString &leg);
    /// All that everybody has thrown so far.
    Q_INVOKABLE tarnwick::Exportable document(const QString &language) const;

Q_SIGNALS:
    void changed();

private:
    void show();

    QVariant m_record;
    QString m_participantId;
    PickedPeriod m_picked;
    QList<Choice> m_participants;
    QList<Choice> m_sets;
    QList<Choice> m_legs;
    QList<ScoreLogColumn> m_columns;
    int m_mostColumns = 1;
    RowList<ScoreLogRow> m_rounds;
};

} // namespace tarnwick
