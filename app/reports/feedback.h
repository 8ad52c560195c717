// What a user writes to the makers: delivered to the report service or, when that fails, drafted as
// a mail.
#pragma once

#include "domain/enums.h"
#include "domain/preference_texts.h"
#include "reports/diagnostic_log.h"

#include <QCoroTask>
#include <QUrl>

#include <chrono>

namespace tarnwick
{

enum class ContactTopic { generalFeedback, bugReport, featureRequest, other };
template <>
const EnumTexts &enumTexts<ContactTopic>();

struct Feedback {
    ContactTopic topic = ContactTopic::generalFeedback;
    QString email = {};
    QString message = {};
    bool includesDiagnostics = true;
    QString subject = {}; ///< of the mail, in the user's language
};

/// The preferences with the addresses of the service and of the makers' mail.
inline constexpr auto feedbackAddressKey = "feedback_address";
inline constexpr auto contactAddressKey = "contact_address";

/// Ends when the service has taken it, and throws when it hasn't by the time limit. What it is
/// given must outlive it.
QCoro::Task<> sendFeedbackEvent(Feedback feedback, const DiagnosticEventLog &log,
                                PreferenceTexts &preferences,
                                std::chrono::milliseconds limit = std::chrono::seconds(10));

/// Opens the same as a draft in the mail program.
QUrl feedbackMail(const Feedback &feedback, const DiagnosticEventLog &log,
                  PreferenceTexts &preferences);

} // namespace tarnwick
