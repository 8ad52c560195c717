// What the score caller speaks through: the sound library, or a test in its place.
#pragma once

#include "domain/score_caller.h"

#include <QList>

#include <chrono>

namespace tarnwick
{

struct CallPart {
    ScoreCallClipEntity clip;
    /// Before the clip. Without one, a word begins in the silence at the end of a long clip.
    std::chrono::milliseconds pause{};
    double speed = 1;
};

using CallPlan = QList<CallPart>;

/// Nobody waits for it: what can't be heard is told to the log.
class CallPlayer
{
public:
    virtual ~CallPlayer() = default;

    /// Plays a call, after those that came before it.
    virtual void play(const CallPlan &call, double volume) = 0;
    virtual void setVolume(double volume) = 0; ///< of what is being played, too
    virtual void stop() = 0;                   ///< and forgets the calls that wait
};

/// What the sound library offers as "makeCallPlayer". `folder` has the clips in it.
using MakeCallPlayer = CallPlayer *(const QString &folder);

} // namespace tarnwick
