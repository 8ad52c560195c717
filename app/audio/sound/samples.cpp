/*
 * Makes one run of 16-bit mono samples out of a call. For each part samplesOf() adds the pause as
 * zeros, has readClip() decode the file at the common rate and atSpeed() shorten or stretch it,
 * and appends the result. One unreadable clip fails the whole call with an exception, which
 * CallQueue catches.
 */
#include "audio/sound/samples.h"

#include <mpg123.h>
extern "C" {
#include <sonic.h>
}

namespace tarnwick
{

using namespace std::chrono_literals;

static Samples readClip(const QString &path)
{
    const std::unique_ptr<mpg123_handle, void (*)(mpg123_handle *)> clip(
        mpg123_new(nullptr, nullptr), mpg123_delete);
    mpg123_param(clip.get(), MPG123_ADD_FLAGS, MPG123_QUIET | MPG123_FORCE_MONO, 0);
    mpg123_param(clip.get(), MPG123_FORCE_RATE, sampleRate, 0);

    int result = mpg123_open(clip.get(), path.toUtf8());
    Samples samples;
    // MPG123_NEW_FORMAT announces the format and is no error. The last read can bring samples
    // together with MPG123_DONE, so they are appended before the result is looked at.
    while (result == MPG123_OK || result == MPG123_NEW_FORMAT) {
        Samples next(sampleRate);
        size_t bytes = 0;
        result = mpg123_read(clip.get(), next.data(), next.size() * sizeof(next[0]), &bytes);
        samples.insert(samples.end(), next.begin(), next.begin() + bytes / sizeof(next[0]));
    }
    if (result != MPG123_DONE)
        throw std::runtime_error("The clip " + path.toStdString() + " can't be read");
    return samples;
}

/// At the same pitch.
static Samples atSpeed(Samples samples, double speed)
{
    const auto count = int(samples.size());
    // The library writes its result over the input, so the buffer must hold the longer of the two:
    // at 0.8, 32000 samples need 40000. The second resize cuts it to the count returned.
    samples.resize(size_t(count / speed) + sampleRate); // room for what the library adds
    samples.resize(
        sonicChangeShortSpeed(samples.data(), count, float(speed), 1, 1, 1, 0, sampleRate, 1));
    return samples;
}

Samples samplesOf(const CallPlan &call, const QString &folder)
{
    Samples samples;
    size_t silenceAtEnd = 0; // of a long clip
    for (const CallPart &part : call) {
        // Taken back before the new clip is added, while the silence is still at the very end.
        if (part.pause == 0ms)
            samples.resize(samples.size() - silenceAtEnd);
        samples.resize(samples.size() + sampleCount(part.pause));

        const Samples clip = readClip(folder + u'/' + part.clip.assetPath.value());
        // Judged by the length before the change of speed, but counted after it: at speed 2.0 the
        // 50 ms have shrunk to 25 ms, or 800 samples.
        silenceAtEnd = clip.size() > sampleCount(600ms) ? sampleCount(50ms / part.speed) : 0;
        const Samples spoken = atSpeed(clip, part.speed);
        samples.insert(samples.end(), spoken.begin(), spoken.end());
    }
    return samples;
}

} // namespace tarnwick
