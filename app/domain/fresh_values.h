// What a new record takes when nobody says otherwise: an identity, the time, a colour.
#pragma once

#include <QDateTime>
#include <QString>

#include <array>
#include <functional>

namespace tarnwick
{

/// A version 7 UUID as 36 characters. Each one sorts after all that this process made before it,
/// also within one millisecond and from several threads.
QString newUid();

/// The local date and time, now and at a moment in milliseconds since 1970. The dates know their
/// time zone: in Qt's plain local time each one would read the system's file of it anew.
QDateTime currentTime();
QDateTime localTime(qint64 moment);

/// The colours that players and teams are drawn in (ARGB).
inline constexpr std::array<quint32, 18> participantPalette{
    0xffF44336, 0xffE91E63, 0xff9C27B0, 0xff673AB7, 0xff3F51B5, 0xff2196F3,
    0xff03A9F4, 0xff00BCD4, 0xff009688, 0xff4CAF50, 0xff8BC34A, 0xffCDDC39,
    0xffFFEB3B, 0xffFFC107, 0xffFF9800, 0xffFF5722, 0xff795548, 0xff607D8B};

/// Any entry of participantPalette; two participants can get the same.
quint32 randomParticipantColor();

/// Replaces the sources for as long as it lives, so that a test knows what it gets. An empty
/// function leaves the real source in place. Not for use while other threads make records.
class FreshValuesOverride
{
public:
    struct Sources {
        std::function<QString()> uid;
        std::function<QDateTime()> time;
        std::function<quint32()> color;
    };

    explicit FreshValuesOverride(Sources sources);
    ~FreshValuesOverride();
    Q_DISABLE_COPY_MOVE(FreshValuesOverride)

private:
    Sources m_before;
};

} // namespace tarnwick
