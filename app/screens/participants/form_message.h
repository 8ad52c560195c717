// What a form tells under a field.
#pragma once

#include "domain/participant_names.h"

#include <QVariantMap>

#include <array>

namespace tarnwick
{

enum class SubmissionStatus { initial, inProgress, success, failure };

struct FormMessage {
    QString text = {}; ///< its name in the catalogue, or empty
    QString name = {}; ///< whom it speaks of

    bool operator==(const FormMessage &) const = default;
    QVariantMap toMap() const
    {
        return {{QStringLiteral("text"), text}, {QStringLiteral("name"), name}};
    }
};

/// The form's messages for what can be wrong with a name, in the order of NameValidationError.
using NameMessages = std::array<const char *, 3>;

inline FormMessage messageFor(std::optional<NameValidationError> error, const QString &name,
                              const NameMessages &messages)
{
    return error ? FormMessage{QString::fromLatin1(messages[size_t(*error)]), name} : FormMessage{};
}

inline const FormMessage storeFailedMessage{.text = QStringLiteral("storeFailedMessage")};

} // namespace tarnwick
