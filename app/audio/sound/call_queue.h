// Plays calls one after the other, each from its clips.
#pragma once

#include "audio/call_player.h"
#include "audio/sound/samples.h"

#include <QTimer>

#include <deque>
#include <memory>

namespace tarnwick
{

/// What turns samples into air. Fails with an exception.
class SoundDevice
{
public:
    virtual ~SoundDevice() = default;
    virtual void start(const Samples &samples, double volume) = 0;
    virtual void setVolume(double volume) = 0;
    virtual void stop() = 0;
};

class CallQueue final : public CallPlayer
{
public:
    /// The device is closed when nothing was called for as long as `rest`.
    CallQueue(std::unique_ptr<SoundDevice> device, QString folderOfClips,
              std::chrono::milliseconds rest = std::chrono::seconds(5));

    void play(const CallPlan &call, double volume) override;
    void setVolume(double volume) override;
    void stop() override;

private:
    void playNext();

    std::unique_ptr<SoundDevice> m_device;
    const QString m_folder;
    double m_volume = 1;
    std::deque<CallPlan> m_calls; ///< that wait for their turn
    QTimer m_pause;               ///< runs until the next call may begin
    QTimer m_rest;                ///< after it nobody needs the device
    bool m_hasFailed = false;     ///< which is told once
};

} // namespace tarnwick
