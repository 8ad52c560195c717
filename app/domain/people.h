// The people of the participants list, the owner of all stored games, and the app-wide settings.
#pragma once

#include "domain/enums.h"
#include "domain/fresh_values.h"

#include <QList>

namespace tarnwick
{

struct Player {
    QString name = {};
    qint64 id = 0;
    QString uid = newUid();
    quint32 color = randomParticipantColor();

    // Compares id and uid as well, unlike isSameParticipantName, which looks for a clash of names
    // between different records.
    bool operator==(const Player &) const = default;
};

struct Team {
    QString name = {};
    qint64 id = 0;
    // Whole players, not uids: a change to a Player held elsewhere doesn't reach the team by
    // itself.
    QList<Player> players = {}; ///< in team order
    QString uid = newUid();
    quint32 color = randomParticipantColor();

    bool operator==(const Team &) const = default;
};

struct User {
    QString name = {};
    qint64 id = 0;
    QString email = {};
    QString uid = newUid();

    bool operator==(const User &) const = default;
};

// The initial values also stand in for keys that a map lacks, unless the field is required,
// because fromMap starts from a default-made record.
struct AppSettings {
    qint64 id = 0;
    QString uid = newUid();
    BotScoringAnimationSpeed botScoringSpeed = BotScoringAnimationSpeed::medium;
    ThemeMode themeMode = ThemeMode::dark;
    ThemePalette themePalette = ThemePalette::emerald;
    QString languageCode = QStringLiteral("en");
    bool showTutorial = true;
    InputPadLayout inputPadLayout = InputPadLayout::standard;

    bool operator==(const AppSettings &) const = default;
};

} // namespace tarnwick
