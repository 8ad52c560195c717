// The records of the score caller: how it speaks, and a clip that it can play.
#pragma once

#include "domain/enums.h"

namespace tarnwick
{

struct ScoreCallerSettingsEntity {
    bool enabled = true;
    QString packId = QStringLiteral("default_en");
    QString localeId = QStringLiteral("en");
    ScorePronunciationStyle pronunciationStyle = ScorePronunciationStyle::natural;
    double volume = 1;
    ScoreCallerPlaybackRate playbackRate = ScoreCallerPlaybackRate::rate1_0;
    ScoreCallerMode mode = ScoreCallerMode::scoreAndRemaining;
    std::optional<QString> participantNameVoiceGender = {};

    bool operator==(const ScoreCallerSettingsEntity &) const = default;
};

struct ScoreCallClipEntity {
    QString id = {};
    ScorePronunciationStyle style = ScorePronunciationStyle::natural;
    std::optional<int> number = {}; ///< the number that the clip speaks
    ScoreCallEventType eventType = ScoreCallEventType::score;
    std::optional<QString> assetPath = {};

    bool operator==(const ScoreCallClipEntity &) const = default;
};

} // namespace tarnwick
