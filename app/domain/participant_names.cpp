/*
 * Checks the form of a participant's name and compares two names loosely, without looking at
 * stored ones.
 */
#include "domain/participant_names.h"

#include <algorithm>

namespace tarnwick
{

static constexpr int greatestNameLength = 80;

static bool isNameCharacter(QChar c)
{
    // isLetterOrNumber alone would let in letters of every script, hence the ASCII limit.
    return (c.unicode() < 0x80 && c.isLetterOrNumber()) || c == u'_' || c == u'&';
}

std::optional<NameValidationError> validateParticipantName(QStringView name)
{
    // Tested first, because all_of holds for an empty text.
    if (name.isEmpty())
        return NameValidationError::required;
    if (name.size() > greatestNameLength || !std::ranges::all_of(name, isNameCharacter))
        return NameValidationError::invalid;
    return std::nullopt;
}

bool isSameName(QStringView one, QStringView other)
{
    return one.trimmed().toString().toLower() == other.trimmed().toString().toLower();
}

} // namespace tarnwick
