// A call as a line of text: pauses in brackets, a speed of its own after an @.
#pragma once

#include "audio/call_player.h"

inline QString textOf(const tarnwick::CallPlan &call)
{
    QStringList text;
    for (const tarnwick::CallPart &part : call) {
        if (part.pause.count() > 0)
            text.append(QStringLiteral("(%1)").arg(part.pause.count()));
        const QString said = part.clip.id.section(u'/', -1);
        text.append(part.speed == 1 ? said : QStringLiteral("%1@%2").arg(said).arg(part.speed));
    }
    return text.join(u' ');
}
