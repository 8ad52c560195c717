/*
 * Maps Around the Clock matches to their rows and back through the shared templates, adding only
 * the settings of this game and a reader for the figures that a participant's row keeps as JSON.
 */
#include "storage/mapping/match.h"

namespace tarnwick
{

static void copyMembers(auto copy, Is<AtcGameSettings> auto &settings, auto &row)
{
    copyCommonSettings(copy, settings, row);
    copy(settings.targetMode, row.targetMode);
    copy(settings.oneDartPerDouble, row.oneDartPerDouble);
}

AtcGameModel toEntity(const AtcGame &game)
{
    return gameToEntity(game);
}

AtcGame toRecord(const AtcGameModel &entity)
{
    // What single fields were called at first.
    if (entity.settings && entity.settings->targetMode == u"standard") {
        // The entity is const, so the new name goes into a copy.
        AtcGameModel renamed = entity;
        renamed.settings->targetMode = textOf(AtcTargetMode::singles);
        return gameToRecord<AtcGame>(renamed);
    }
    return gameToRecord<AtcGame>(entity);
}

// Figures that can't be read cost a warning and come back empty, without failing the caller.
AtcStatistics matchStatisticsOf(const AtcParticipantModel &participant)
{
    constexpr auto key = "match_stats";
    try {
        return fromMap<AtcStatistics>(parseJson(participant.gameStatistics, key)[key]);
    } catch (const MappingError &error) {
        qWarning("A participant's figures can't be read: %s", error.what());
        return {};
    }
}

} // namespace tarnwick
