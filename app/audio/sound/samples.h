// A call as sound: its clips are read, brought to their speed and laid one after the other.
#pragma once

#include "audio/call_player.h"

namespace tarnwick
{

inline constexpr int sampleRate = 32000; ///< in one channel

using Samples = std::vector<qint16>;

constexpr size_t sampleCount(std::chrono::duration<double> time)
{
    return size_t(time.count() * sampleRate);
}

/// The clips lie in `folder`. Throws when one of them can't be read.
Samples samplesOf(const CallPlan &call, const QString &folder);

} // namespace tarnwick
