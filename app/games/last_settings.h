// The settings of the last match of each game type, from which the next one can start.
#pragma once

#include "games/match_services.h"

namespace tarnwick
{

/// Whether the user wants new matches to start from them.
bool startsFromLastSettings(const PreferenceTexts &preferences);
/// False when it can't be stored.
bool saveStartsFromLastSettings(PreferenceTexts &preferences, bool starts);

// For the settings of each game type.

/// False when they can't be stored.
template <class Settings>
bool saveLastSettings(PreferenceTexts &preferences, const Settings &settings);

/// Ready for a new match: at its first leg, and counted in the statistics. None when nothing
/// readable is stored.
template <class Settings>
std::optional<Settings> loadLastSettings(const PreferenceTexts &preferences);

} // namespace tarnwick
