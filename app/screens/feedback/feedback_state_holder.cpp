/*
 * Sends the feedback of an event to the service and, if that throws, opens it elsewhere as a mail
 * draft, emitting each step as a Delivery state.
 */
#include "screens/feedback/feedback_state_holder.h"

#include "export/opener.h"

namespace tarnwick
{

QCoro::Task<> FeedbackStateHolder::handle(FeedbackEvent event)
{
    const auto [feedback] = std::get<FeedbackSubmitted>(event);
    emitState(FeedbackSubmitted::name, Delivery::underWay);
    try {
        co_await sendFeedbackEvent(feedback, *m_log, *m_preferences);
        emitState(FeedbackSubmitted::name, Delivery::succeeded);
        co_return;
    } catch (const std::exception &error) {
        qCritical("Feedback wasn't delivered: %s", error.what());
    }
    // Only a failed attempt gets this far. The draft is tried after the handler because C++
    // forbids co_await inside a catch block.
    emitState(FeedbackSubmitted::name, Delivery::refused);
    const QUrl draft = feedbackMail(feedback, *m_log, *m_preferences);
    Delivery delivery = Delivery::drafted;
    try {
        co_await openElsewhere(draft);
    } catch (const std::exception &error) {
        qCritical("Feedback can't be drafted as a mail: %s", error.what());
        delivery = Delivery::failed;
    }
    emitState(FeedbackSubmitted::name, delivery);
}

} // namespace tarnwick
