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
        AtcGameModel renamed = entity;
        renamed.settings->targetMode = textOf(AtcTargetMode::singles);
        return gameToRecord<AtcGame>(renamed);
    }
    return gameToRecord<AtcGame>(entity);
}

} // namespace tarnwick
