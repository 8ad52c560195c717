/*
 * Keeps calls apart by time instead of asking the device. Once the samples of a call are handed
 * over, m_pause runs for their length and a little more, and its end starts the next call. When
 * none is left, m_rest counts down to closing the device. Both timers depend on the event loop of
 * the thread that made the queue, so the methods must be called there.
 */
#include "audio/sound/call_queue.h"

#include <QDebug>

namespace tarnwick
{

using namespace std::chrono_literals;

CallQueue::CallQueue(std::unique_ptr<SoundDevice> device, QString folderOfClips,
                     std::chrono::milliseconds rest)
    : m_device(std::move(device))
    , m_folder(std::move(folderOfClips))
{
    m_pause.setSingleShot(true);
    m_pause.setTimerType(Qt::PreciseTimer);
    m_pause.callOnTimeout([this] { playNext(); });
    m_rest.setSingleShot(true);
    m_rest.setInterval(rest);
    m_rest.callOnTimeout([this] { m_device->stop(); });
}

void CallQueue::play(const CallPlan &call, double volume)
{
    // Holds for the calls still waiting as well, since none keeps a volume of its own.
    m_volume = volume;
    m_calls.push_back(call);
    if (!m_pause.isActive())
        playNext();
}

void CallQueue::setVolume(double volume)
{
    m_volume = volume;
    m_device->setVolume(volume);
}

void CallQueue::stop()
{
    m_calls.clear();
    m_pause.stop();
    m_rest.stop();
    m_device->stop();
}

void CallQueue::playNext()
{
    // A call that fails starts no pause, so the loop goes on to the next at once; one that plays
    // ends the loop.
    while (!m_calls.empty() && !m_pause.isActive()) {
        const CallPlan call = std::move(m_calls.front());
        m_calls.pop_front();
        try {
            const Samples samples = samplesOf(call, m_folder);
            m_rest.stop();
            // For 32000 samples, one second, the pause below is 1550 ms.
            m_device->start(samples, m_volume);
            // The device itself reports the end of a call a second late.
            m_pause.start(std::chrono::milliseconds(samples.size() * 1000 / sampleRate) + 550ms);
        } catch (const std::exception &error) {
            if (!std::exchange(m_hasFailed, true))
                qWarning("A score can't be called: %s", error.what());
        }
    }
    if (!m_pause.isActive())
        m_rest.start();
}

} // namespace tarnwick
