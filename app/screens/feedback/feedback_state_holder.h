// Delivers what a user has written to the makers, also when they leave the form meanwhile.
#pragma once

#include "reports/feedback.h"
#include "state/state_holder.h"

namespace tarnwick
{

/// `refused`: the service hasn't taken it, so the mail program gets it.
enum class Delivery { none, underWay, succeeded, refused, drafted, failed };

struct FeedbackSubmitted {
    static constexpr const char *name = "FeedbackSubmitted";
    Feedback feedback;
};
using FeedbackEvent = std::variant<FeedbackSubmitted>;

class FeedbackStateHolder : public StateHolder<Delivery, FeedbackEvent>
{
public:
    FeedbackStateHolder(std::shared_ptr<DiagnosticEventLog> log,
                        std::shared_ptr<PreferenceTexts> preferences)
        : StateHolder(Delivery::none)
        , m_log(std::move(log))
        , m_preferences(std::move(preferences))
    {
    }

    const char *name() const override { return "FeedbackStateHolder"; }
    bool isAtWork() const { return state() == Delivery::underWay || state() == Delivery::refused; }

protected:
    Lane laneOf(const FeedbackEvent &) const override
    {
        return {.scheduling = Scheduling::DropWhileRunning, .outlivesClosing = true};
    }
    QCoro::Task<> handle(FeedbackEvent event) override;

private:
    const std::shared_ptr<DiagnosticEventLog> m_log;
    const std::shared_ptr<PreferenceTexts> m_preferences;
};

} // namespace tarnwick
