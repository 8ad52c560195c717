// What the score caller says to a visit, and how it is put together from voice clips.
#pragma once

#include "audio/call_player.h"
#include "games/x01/x01_game_state_holder.h"

#include <array>

namespace tarnwick
{

/// How fast each ScoreCallerPlaybackRate is.
inline constexpr std::array callSpeeds{0.8, 1.0, 1.2, 1.4, 1.6, 1.8, 2.0};

/// Whose clips are played: "female" or "male".
QString voiceFolder(const ScoreCallerSettingsEntity &settings);

/// The call of a visit; `remainingOnly` leaves out all but the score of whoever throws next.
CallPlan planScoreCall(const ScoreCallRequest &call, const ScoreCallerSettingsEntity &settings,
                       bool remainingOnly = false);

} // namespace tarnwick
