// What the feedback form shows, and what hands do in it.
#pragma once

#include "screens/feedback/feedback_state_holder.h"

#include <QtQml/qqmlregistration.h>

namespace tarnwick
{

class FeedbackFormModel : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QStringList topics READ topics CONSTANT)
    Q_PROPERTY(QString topic READ topic WRITE setTopic NOTIFY changed)
    Q_PROPERTY(bool includesDiagnostics READ includesDiagnostics WRITE setIncludesDiagnostics NOTIFY
                   changed)
    Q_PROPERTY(bool includesMatch READ includesMatch NOTIFY changed) ///< the recent one
    // Names of messages, empty without a mistake.
    Q_PROPERTY(QString emailError READ emailError NOTIFY changed)
    Q_PROPERTY(QString messageError READ messageError NOTIFY changed)
    Q_PROPERTY(bool submitting READ isSubmitting NOTIFY changed)

public:
    explicit FeedbackFormModel(QObject *parent = nullptr);
    ~FeedbackFormModel() override { m_holder->close(); }

    QStringList topics() const;
    QString topic() const { return textOf(m_topic); }
    void setTopic(const QString &topic);
    bool includesDiagnostics() const { return m_includesDiagnostics; }
    void setIncludesDiagnostics(bool includes);
    bool includesMatch() const;
    QString emailError() const { return m_emailError; }
    QString messageError() const { return m_messageError; }
    bool isSubmitting() const { return m_holder->isAtWork(); }

    /// Sends it if the fields hold what they should. The subject is that of a mail.
    Q_INVOKABLE void submit(const QString &email, const QString &message, const QString &subject);
    Q_INVOKABLE void copyMatchReport() const;

Q_SIGNALS:
    void changed();
    void succeeded();
    void refused(); ///< by the service: a mail is drafted
    void failed();  ///< the mail program, too

private:
    const std::shared_ptr<DiagnosticEventLog> m_log;
    const std::shared_ptr<FeedbackStateHolder> m_holder;
    ContactTopic m_topic = ContactTopic::generalFeedback;
    bool m_includesDiagnostics = true;
    QString m_emailError;
    QString m_messageError;
};

} // namespace tarnwick
