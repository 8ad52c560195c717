#include "games/last_settings.h"

#include "domain/record.h"

namespace tarnwick
{

using namespace Qt::StringLiterals;

constexpr auto startKey = "default_game_config_mode"_L1;

bool startsFromLastSettings(const PreferenceTexts &preferences)
{
    return preferences.text(startKey) == u"lastUsed"_s;
}

bool saveStartsFromLastSettings(PreferenceTexts &preferences, bool starts)
{
    return preferences.setText(startKey, starts ? u"lastUsed"_s : u"standard"_s);
}

template <class Settings>
constexpr QLatin1StringView key;
template <>
constexpr auto key<X01GameSettings> = "last_x01_game_settings"_L1;
template <>
constexpr auto key<CricketGameSettings> = "last_cricket_game_settings"_L1;
template <>
constexpr auto key<AtcGameSettings> = "last_atc_game_settings"_L1;

template <class Settings>
bool saveLastSettings(PreferenceTexts &preferences, const Settings &settings)
{
    return preferences.setText(key<Settings>, encodeModelJson(settings));
}

template <class Settings>
std::optional<Settings> loadLastSettings(const PreferenceTexts &preferences)
{
    const QString text = preferences.text(key<Settings>);
    if (text.isEmpty())
        return std::nullopt;
    try {
        auto settings = decodeJsonRecord<Settings>(text);
        settings.id = 0;
        settings.uid = newUid();
        settings.currentSet = settings.currentLeg = 1;
        settings.isExcludedFromStats = false;
        return settings;
    } catch (const MappingError &) {
        return std::nullopt;
    }
}

template bool saveLastSettings(PreferenceTexts &, const X01GameSettings &);
template bool saveLastSettings(PreferenceTexts &, const CricketGameSettings &);
template bool saveLastSettings(PreferenceTexts &, const AtcGameSettings &);
template std::optional<X01GameSettings> loadLastSettings(const PreferenceTexts &);
template std::optional<CricketGameSettings> loadLastSettings(const PreferenceTexts &);
template std::optional<AtcGameSettings> loadLastSettings(const PreferenceTexts &);

} // namespace tarnwick
