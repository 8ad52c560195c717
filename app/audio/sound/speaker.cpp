// The sound device of the system.
#include "audio/sound/call_queue.h"

#include <QAudioDevice>
#include <QAudioSink>
#include <QBuffer>
#include <QMediaDevices>

namespace tarnwick
{

namespace
{

// The sink fetches its data from m_samples after start() has returned, when the caller's samples
// may be gone, so the buffer keeps a copy. m_sink is declared after it and is therefore destroyed
// first.
class Speaker final : public SoundDevice
{
public:
    void start(const Samples &samples, double volume) override
    {
        // Each time anew: somebody may have plugged in headphones.
        const QAudioDevice device = QMediaDevices::defaultAudioOutput();
        // CallQueue catches this, skips the call and tries the device again with the next one.
        if (device.isNull())
            throw std::runtime_error("There is no sound device");
        QAudioFormat format;
        format.setSampleRate(sampleRate);
        format.setChannelCount(1);
        format.setSampleFormat(QAudioFormat::Int16);

        // Replacing the old sink ends its playback before the buffer it reads from is changed.
        m_sink = std::make_unique<QAudioSink>(device, format);
        m_sink->setVolume(volume);
        // An open QBuffer refuses new data.
        m_samples.close();
        m_samples.setData(reinterpret_cast<const char *>(samples.data()),
                          qsizetype(samples.size() * sizeof(samples[0])));
        m_samples.open(QIODevice::ReadOnly);
        m_sink->start(&m_samples);
    }

    void setVolume(double volume) override
    {
        // There is no sink before the first call and after stop(); start() brings the volume
        // along.
        if (m_sink)
            m_sink->setVolume(volume);
    }

    void stop() override { m_sink.reset(); }

private:
    QBuffer m_samples;
    std::unique_ptr<QAudioSink> m_sink;
};

} // namespace

} // namespace tarnwick

// Without C linkage the name would be mangled and SoundLibrary couldn't find it. The caller owns
// the player.
extern "C" Q_DECL_EXPORT tarnwick::CallPlayer *makeCallPlayer(const QString &folder)
{
    return new tarnwick::CallQueue(std::make_unique<tarnwick::Speaker>(), folder);
}
