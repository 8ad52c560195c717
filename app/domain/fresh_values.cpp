#include "domain/fresh_values.h"

#include <QRandomGenerator>
#include <QTimeZone>

#include <atomic>
#include <optional>
#include <random>

namespace tarnwick
{

static FreshValuesOverride::Sources s_sources;

/// Milliseconds in the upper 48 bits, a count within the millisecond in the lower 12. The count may
/// run into the next millisecond: order matters more than a time that is exact.
static quint64 nextStamp()
{
    static std::atomic<quint64> last{0};
    const quint64 now = quint64(QDateTime::currentMSecsSinceEpoch()) << 12;
    quint64 before = last.load(std::memory_order_relaxed);
    quint64 stamp;
    do {
        stamp = std::max(now, before + 1);
    } while (!last.compare_exchange_weak(before, stamp, std::memory_order_relaxed));
    return stamp;
}

static quint64 randomBits()
{
    thread_local std::mt19937_64 generator(QRandomGenerator::system()->generate64());
    return generator();
}

QString newUid()
{
    if (s_sources.uid)
        return s_sources.uid();

    const quint64 stamp = nextStamp();
    const quint64 high = (stamp >> 12 << 16) | 0x7000 | (stamp & 0xfff);
    const quint64 low = (randomBits() >> 2) | (quint64(1) << 63);

    QString uid(36, Qt::Uninitialized);
    QChar *out = uid.data();
    for (int digit = 0; digit < 32; ++digit) {
        if (digit == 8 || digit == 12 || digit == 16 || digit == 20)
            *out++ = u'-';
        const quint64 half = digit < 16 ? high : low;
        *out++ = QLatin1Char("0123456789abcdef"[(half >> (60 - digit % 16 * 4)) & 15]);
    }
    return uid;
}

QDateTime currentTime()
{
    return s_sources.time ? s_sources.time() : localTime(QDateTime::currentMSecsSinceEpoch());
}

/// None where Qt can't tell the zone and takes UTC, which shows now or half a year from now.
static std::optional<QTimeZone> findTimeZone()
{
    const QTimeZone zone = QTimeZone::systemTimeZone();
    const QDateTime now = QDateTime::currentDateTime();
    for (const QDateTime &date : {now, now.addMonths(6)}) {
        if (!zone.isValid() || zone.offsetFromUtc(date) != date.offsetFromUtc())
            return std::nullopt;
    }
    return zone;
}

QDateTime localTime(qint64 moment)
{
    static const std::optional<QTimeZone> zone = findTimeZone();
    return zone ? QDateTime::fromMSecsSinceEpoch(moment, *zone)
                : QDateTime::fromMSecsSinceEpoch(moment);
}

quint32 randomParticipantColor()
{
    return s_sources.color ? s_sources.color()
                           : participantPalette[randomBits() % participantPalette.size()];
}

FreshValuesOverride::FreshValuesOverride(Sources sources)
    : m_before(std::exchange(s_sources, std::move(sources)))
{
}

FreshValuesOverride::~FreshValuesOverride()
{
    s_sources = std::move(m_before);
}

} // namespace tarnwick
