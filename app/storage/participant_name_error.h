// Thrown when a player or a team can't be saved under its name. Nothing was stored then.
#pragma once

#include "domain/participant_names.h"

#include <stdexcept>

namespace tarnwick
{

class ParticipantNameError : public std::runtime_error
{
public:
    ParticipantNameError(const QString &name, NameValidationError error)
        : std::runtime_error("can't be saved as \"" + name.toStdString() + '"')
        , error(error)
    {
    }

    NameValidationError error;
};

} // namespace tarnwick
