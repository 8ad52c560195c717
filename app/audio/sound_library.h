// The player of the application. It loads the sound library with the first call, since that brings
// half a multimedia system along, for which the start of the program shouldn't wait. The library
// works in a thread of its own: a sound device can take its time to wake up.
#pragma once

#include "audio/call_player.h"

#include <QThread>

#include <functional>
#include <memory>

namespace tarnwick
{

class SoundLibrary final : public CallPlayer
{
public:
    SoundLibrary();
    ~SoundLibrary() override;

    void play(const CallPlan &call, double volume) override;
    void setVolume(double volume) override;
    void stop() override;

private:
    void load();
    void tellPlayer(std::function<void(CallPlayer &)> what);

    QThread m_thread;
    QObject m_inThread;
    std::unique_ptr<CallPlayer> m_player; ///< made and used in the thread
    bool m_isLoaded = false;
};

} // namespace tarnwick
