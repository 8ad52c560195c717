/*
 * Holds the texts of each domain enumeration, which textOf, enumOf and enumAt look up through
 * enumTexts. A text's position in its table is the numeric value of its enumerator, so both lists
 * must grow together and in the same order.
 */
#include "domain/enums.h"

namespace tarnwick
{

// Specialises enumTexts for one enumeration. #Enum turns the name itself into a text for error
// messages, and the static tables keep the returned reference valid. Every enumerator needs its
// text, since textOf indexes the table without a check.
#define ENUM_TEXTS(Enum, ...)                                                                      \
    template <>                                                                                    \
    const EnumTexts &enumTexts<Enum>()                                                             \
    {                                                                                              \
        static constexpr const char *texts[] = {__VA_ARGS__};                                      \
        static constexpr EnumTexts result{#Enum, texts};                                           \
        return result;                                                                             \
    }

// textOf(GameType::cricket) takes index 1 and gives "cricket", enumOf leads from that text back to
// 1, and enumAt(3) gives none because this table has three entries.
ENUM_TEXTS(GameType, "x01", "cricket", "aroundTheClock")
ENUM_TEXTS(GameStatus, "notStarted", "onGoing", "finished")
ENUM_TEXTS(WinType, "bestOf", "firstTo")
ENUM_TEXTS(X01ScoreInputType, "numbers", "darts")
ENUM_TEXTS(CricketRuleMode, "standard", "cutthroat")
ENUM_TEXTS(AtcTargetMode, "singles", "doubles", "trebles")
ENUM_TEXTS(DateRangePreset, "allTime", "today", "thisWeek", "thisMonth", "custom")
ENUM_TEXTS(ThemeMode, "system", "light", "dark")
ENUM_TEXTS(ThemePalette, "sapphire", "ruby", "emerald", "amber", "amethyst")
// "dualTall" is what stored texts have always said.
ENUM_TEXTS(InputPadLayout, "standard", "dualTall", "actionRail", "actionBar", "rightRail",
           "twinRails")
ENUM_TEXTS(BotScoringAnimationSpeed, "instant", "fast", "medium", "slow", "snail")
ENUM_TEXTS(ScorePronunciationStyle, "digits", "natural")
ENUM_TEXTS(ScoreCallerPlaybackRate, "rate0_8", "rate1_0", "rate1_2", "rate1_4", "rate1_6",
           "rate1_8", "rate2_0")
ENUM_TEXTS(ScoreCallerMode, "scoreOnly", "scoreAndRemaining")
ENUM_TEXTS(ScoreCallEventType, "score", "remaining", "bust", "legWon", "setWon", "matchWon")

} // namespace tarnwick
