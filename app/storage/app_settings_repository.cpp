/*
 * Keeps the application's settings as one stored object and translates between the record and its
 * entity. Both repository calls hand a function to the store, which runs it with a transaction and
 * answers through a future. Reading and saving each look up at most one object, so saving has to
 * reuse the id it finds to keep that object the only one.
 */
#include "storage/app_settings_repository.h"

namespace tarnwick
{

namespace
{

/// The stored number. 4 was never in use.
qint64 codeOf(InputPadLayout layout)
{
    // The codes are written out, so the order of the enumerators can change without giving stored
    // numbers another meaning.
    switch (layout) {
    case InputPadLayout::standard:
        return 0;
    case InputPadLayout::tallAction:
        return 1;
    case InputPadLayout::actionRail:
        return 2;
    case InputPadLayout::actionBar:
        return 3;
    case InputPadLayout::rightRail:
        return 5;
    case InputPadLayout::twinRails:
        return 6;
    }
    return 0;
}

InputPadLayout inputPadLayoutOf(qint64 code)
{
    // Searches codeOf() backwards, so the codes stand in one place: 5 gives rightRail, while 4
    // matches nothing and falls back to standard. The loop ends when enumAt() has no further
    // layout.
    for (qint64 i = 0; const auto layout = enumAt<InputPadLayout>(i); ++i) {
        if (codeOf(*layout) == code)
            return *layout;
    }
    return InputPadLayout::standard;
}

std::optional<AppSettings> read(Transaction &transaction)
{
    const auto stored = transaction.find(boxes::appSettings, {.limit = 1});
    return stored.empty() ? std::nullopt : std::optional(toRecord(stored.front()));
}

void save(Transaction &transaction, const AppSettings &settings)
{
    AppSettingsModel entity = toEntity(settings);
    const auto ids = transaction.findIds(boxes::appSettings, {.limit = 1});
    // Without a stored object the list is empty and value(0) gives 0, the id of an object that was
    // never stored.
    entity.id = ids.value(0);
    transaction.put(boxes::appSettings, entity);
}

} // namespace

AppSettings toRecord(const AppSettingsModel &entity)
{
    // A number that this version doesn't know costs one setting, not all of them.
    const AppSettings standard;
    return {
        .id = entity.id,
        .uid = entity.uid,
        .botScoringSpeed = enumAt<BotScoringAnimationSpeed>(entity.botScoringSpeedIndex)
                               .value_or(standard.botScoringSpeed),
        .themeMode = enumAt<ThemeMode>(entity.themeModeIndex).value_or(standard.themeMode),
        .themePalette =
            enumAt<ThemePalette>(entity.themePaletteIndex).value_or(standard.themePalette),
        .languageCode = entity.languageCode,
        .showTutorial = entity.showTutorial,
        .inputPadLayout = inputPadLayoutOf(entity.inputPadLayoutIndex),
    };
}

AppSettingsModel toEntity(const AppSettings &settings)
{
    AppSettingsModel entity;
    entity.id = settings.id;
    entity.uid = settings.uid;
    // This enum and the two for the theme are stored by their own numeric value, so their
    // enumerators must keep their numbers.
    entity.botScoringSpeedIndex = qint64(settings.botScoringSpeed);
    entity.themeModeIndex = qint64(settings.themeMode);
    entity.languageCode = settings.languageCode;
    entity.themePaletteIndex = qint64(settings.themePalette);
    entity.showTutorial = settings.showTutorial;
    entity.inputPadLayoutIndex = codeOf(settings.inputPadLayout);
    return entity;
}

QFuture<std::optional<AppSettings>> AppSettingsRepository::readAppSettings()
{
    return m_database.store().run(Transaction::Read, read);
}

QFuture<void> AppSettingsRepository::saveAppSettings(const AppSettings &settings)
{
    return m_database.store().run(Transaction::Write, save, settings);
}

} // namespace tarnwick
