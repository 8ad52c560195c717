/*
 * Passes each call on to a thread of its own. The public methods only queue a function for
 * m_inThread, which lives in that thread, so they return at once and the functions run in the
 * order of the calls. The player is created, used and destroyed there, as its timers require.
 */
#include "audio/sound_library.h"

#include <QCoreApplication>
#include <QDebug>
#include <QLibrary>

namespace tarnwick
{

using namespace Qt::StringLiterals;

SoundLibrary::SoundLibrary()
{
    m_inThread.moveToThread(&m_thread);
    m_thread.start();
}

SoundLibrary::~SoundLibrary()
{
    // Queued behind all that was asked before. The player must go before the thread's event loop
    // ends.
    QMetaObject::invokeMethod(&m_inThread, [this] {
        m_player.reset();
        m_thread.quit();
    });
    m_thread.wait();
}

void SoundLibrary::load()
{
    const QString folder = QCoreApplication::applicationDirPath() + u"/data"_s;
    // The destructor of QLibrary doesn't unload, so the player's code stays in memory after this
    // function.
    QLibrary library(folder + u"/sound.so"_s);
    if (const auto make = reinterpret_cast<MakeCallPlayer *>(library.resolve("makeCallPlayer")))
        m_player.reset(make(folder));
    else
        qWarning("Scores can't be called: %s", qUtf8Printable(library.errorString()));
}

void SoundLibrary::tellPlayer(std::function<void(CallPlayer &)> what)
{
    QMetaObject::invokeMethod(&m_inThread, [this, what = std::move(what)] {
        // Without a player, before the first call or after a failed load, the request is dropped.
        if (m_player)
            what(*m_player);
    });
}

void SoundLibrary::play(const CallPlan &call, double volume)
{
    QMetaObject::invokeMethod(&m_inThread, [this] {
        // Set before loading, so a failure is reported once and not tried again with each call.
        if (!std::exchange(m_isLoaded, true))
            load();
    });
    // The plan is copied, since the caller's may be gone when the thread gets to it.
    tellPlayer([=](CallPlayer &player) { player.play(call, volume); });
}

void SoundLibrary::setVolume(double volume)
{
    tellPlayer([=](CallPlayer &player) { player.setVolume(volume); });
}

void SoundLibrary::stop()
{
    tellPlayer([](CallPlayer &player) { player.stop(); });
}

} // namespace tarnwick
