/*
 * Keeps match settings as JSON texts among the preferences and turns them back into settings for a
 * new match. A preference of its own tells whether new matches begin with them.
 */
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

bool saveLastSettings(PreferenceTexts &preferences, const QString &key, const AnySettings &settings)
{
    return preferences.setText(
        key, std::visit([](const auto &last) { return encodeModelJson(last); }, settings));
}

template <class Settings>
static void readLast(const QString &text, Settings &settings)
{
    // Decoded into a copy that is assigned last, so a text that can't be mapped leaves the given
    // settings untouched.
    try {
        auto last = decodeJsonRecord<Settings>(text);
        // A new match needs an identity of its own, not that of the stored one.
        last.id = 0;
        last.uid = newUid();
        last.sets = std::max(last.sets, 1);
        last.legs = std::max(last.legs, 1);
        last.currentSet = last.currentLeg = 1;
        last.isExcludedFromStats = false;
        settings = last;
    } catch (const MappingError &) {
    }
}

void loadLastSettings(const PreferenceTexts &preferences, const QString &key, AnySettings &settings)
{
    const QString text = preferences.text(key);
    // The type already held by the variant decides how the text is decoded, so the key must belong
    // to the same game type.
    if (!text.isEmpty())
        std::visit([&](auto &last) { readLast(text, last); }, settings);
}

} // namespace tarnwick
