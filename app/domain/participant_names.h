// The names that a player or a team may have, in the participants list and in its forms.
#pragma once

#include <QString>

#include <optional>

namespace tarnwick
{

enum class NameValidationError {
    required,
    invalid,
    taken, ///< by another player or team, which only saving finds out
};

/// A name is 1 to 80 letters and digits (ASCII), underscores and ampersands; without blanks.
std::optional<NameValidationError> validateParticipantName(QStringView name);

/// A name as a form holds it: `pure` until somebody has edited it.
struct ParticipantNameInput {
    QString value;
    bool pure = true;

    std::optional<NameValidationError> error() const { return validateParticipantName(value); }
    bool isValid() const { return !error(); }
};

/// Two names are the same but for the white space around them and the case of their letters.
bool isSameName(QStringView one, QStringView other);

/// Whether a stored player or team keeps another one from being saved under its name. A record
/// never stands in its own way.
template <class Stored, class Saved>
bool isSameParticipantName(const Stored &stored, const Saved &saved)
{
    return stored.uid != saved.uid && isSameName(stored.name, saved.name);
}

} // namespace tarnwick
