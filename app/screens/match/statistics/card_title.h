// Whose statistics a card shows.
#pragma once

#include "domain/atc.h"
#include "domain/cricket.h"
#include "domain/x01.h"
#include "l10n/catalogue.h"

namespace tarnwick
{

/// The name, and for a computer opponent what can be expected of its level.
QString cardTitle(const IX01Participant &participant, const L10n &texts);
QString cardTitle(const ICricketParticipant &participant, const L10n &texts);
QString cardTitle(const IAtcParticipant &participant, const L10n &texts);

} // namespace tarnwick
