// The settings of the last match of each game type, from which the next one can start.
#pragma once

#include "domain/preference_texts.h"
#include "games/any_game.h"

namespace tarnwick
{

/// Whether the user wants new matches to start from them.
bool startsFromLastSettings(const PreferenceTexts &preferences);
/// False when it can't be stored.
bool saveStartsFromLastSettings(PreferenceTexts &preferences, bool starts);

// Each game type has a key of its own; see GameRules.

/// False when they can't be stored.
bool saveLastSettings(PreferenceTexts &preferences, const QString &key,
                      const AnySettings &settings);

/// Replaces the settings by the last ones, ready for a new match: at its first leg, and counted in
/// the statistics. Nothing changes when nothing readable is stored.
void loadLastSettings(const PreferenceTexts &preferences, const QString &key,
                      AnySettings &settings);

} // namespace tarnwick
