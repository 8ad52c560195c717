/*
 * Holds the feedback form's choices, checks its fields and hands a valid message to a state holder
 * that delivers it. submit() returns before the outcome is known; that arrives through the
 * holder's stateChanged and goes out as succeeded, refused or failed. All properties that can
 * change share the signal changed, so each setter and each new state refreshes them together.
 */
#include "screens/feedback/feedback_form_model.h"

#include "state/services.h"
#include "storage/preferences.h"

#include <QClipboard>
#include <QGuiApplication>
#include <QRegularExpression>

using namespace Qt::StringLiterals;

namespace tarnwick
{

FeedbackFormModel::FeedbackFormModel(QObject *parent)
    : QObject(parent)
    , m_log(services().get<DiagnosticEventLog>())
    , m_holder(std::make_shared<FeedbackStateHolder>(m_log, services().get<Preferences>()))
{
    connect(m_holder.get(), &StateHolderBase::stateChanged, this, [this] {
        // The state is read before changed() goes out, so the second signal tells of this state
        // even if a handler moves the holder on.
        const Delivery delivery = m_holder->state();
        Q_EMIT changed();
        if (delivery == Delivery::succeeded)
            Q_EMIT succeeded();
        else if (delivery == Delivery::refused)
            Q_EMIT refused();
        else if (delivery == Delivery::failed)
            Q_EMIT failed();
    });
}

QStringList FeedbackFormModel::topics() const
{
    QStringList names;
    for (const char *name : enumTexts<ContactTopic>().texts)
        names << QString::fromLatin1(name);
    return names;
}

void FeedbackFormModel::setTopic(const QString &topic)
{
    // An unknown name leaves the topic as it was.
    m_topic = enumOf<ContactTopic>(topic).value_or(m_topic);
    Q_EMIT changed();
}

void FeedbackFormModel::setIncludesDiagnostics(bool includes)
{
    m_includesDiagnostics = includes;
    Q_EMIT changed();
}

bool FeedbackFormModel::includesMatch() const
{
    // These are the conditions under which the match is attached in feedback.cpp; the two must
    // stay alike for the form to tell the truth.
    return m_includesDiagnostics && m_topic == ContactTopic::bugReport &&
           m_log->hasRecentGameSession();
}

void FeedbackFormModel::submit(const QString &email, const QString &message, const QString &subject)
{
    const Feedback feedback{.topic = m_topic,
                            .email = email.trimmed(),
                            .message = message.trimmed(),
                            .includesDiagnostics = m_includesDiagnostics,
                            .subject = subject};
    static const QRegularExpression address(u"\\A[^@]+@[^@]+\\.[^@]+\\z"_s);
    if (feedback.email.isEmpty())
        m_emailError = u"enterYourEmail"_s;
    else
        m_emailError = address.match(feedback.email).hasMatch() ? QString() : u"enterValidEmail"_s;
    m_messageError = feedback.message.isEmpty() ? u"enterMessage"_s : QString();
    Q_EMIT changed();
    if (m_emailError.isEmpty() && m_messageError.isEmpty())
        m_holder->add(FeedbackSubmitted{feedback});
}

void FeedbackFormModel::copyMatchReport() const
{
    QGuiApplication::clipboard()->setText(m_log->reportText());
}

} // namespace tarnwick
