// The enumerations of the domain. Their order is stored: never reorder, only append.
#pragma once

#include <QString>

#include <optional>
#include <span>

namespace tarnwick
{

enum class GameType { x01, cricket, aroundTheClock };
enum class GameStatus { notStarted, onGoing, finished };
enum class WinType { bestOf, firstTo };
/// A visit typed as one total, or dart by dart.
enum class X01ScoreInputType { numbers, darts };
enum class CricketRuleMode { standard, cutthroat };
enum class AtcTargetMode { singles, doubles, trebles };

enum class DateRangePreset { allTime, today, thisWeek, thisMonth, custom };

enum class ThemeMode { system, light, dark };
enum class ThemePalette { sapphire, ruby, emerald, amber, amethyst };
enum class InputPadLayout { standard, tallAction, actionRail, actionBar, rightRail, twinRails };
enum class BotScoringAnimationSpeed { instant, fast, medium, slow, snail };

enum class ScorePronunciationStyle { digits, natural };
enum class ScoreCallerPlaybackRate {
    rate0_8,
    rate1_0,
    rate1_2,
    rate1_4,
    rate1_6,
    rate1_8,
    rate2_0
};
enum class ScoreCallerMode { scoreOnly, scoreAndRemaining };
enum class ScoreCallEventType { score, remaining, bust, legWon, setWon, matchWon };

/// The texts of an enumeration in the order of its values, as records and stored rows carry them.
struct EnumTexts {
    const char *name;
    std::span<const char *const> texts;
};

template <class Enum>
const EnumTexts &enumTexts();

template <class Enum>
QString textOf(Enum value)
{
    return QString::fromLatin1(enumTexts<Enum>().texts[size_t(value)]);
}

/// The value with exactly this text, or none.
template <class Enum>
std::optional<Enum> enumOf(QStringView text)
{
    const auto texts = enumTexts<Enum>().texts;
    for (size_t i = 0; i < texts.size(); ++i) {
        if (text == QLatin1StringView(texts[i]))
            return Enum(i);
    }
    return std::nullopt;
}

/// The value with this index, or none.
template <class Enum>
std::optional<Enum> enumAt(qint64 index)
{
    if (index < 0 || size_t(index) >= enumTexts<Enum>().texts.size())
        return std::nullopt;
    return Enum(index);
}

} // namespace tarnwick
