// What a list shows of a saved match, read without anything that was thrown.
#pragma once

#include "domain/enums.h"

#include <QDateTime>
#include <QList>

#include <optional>

namespace tarnwick
{

struct SavedGame {
    struct Participant {
        enum Kind { Player, Team, Bot };

        Kind kind = Player;
        QString name = {};
        quint32 color = 0;
    };

    QString uid = {};
    QDateTime date = {};
    GameStatus status = GameStatus::notStarted;
    int points = 0; ///< that everybody starts with in X01
    bool isExcludedFromStats = false;
    QList<Participant> participants = {}; ///< as they take their turns
    std::optional<Participant> winner = {};
};

} // namespace tarnwick
