// The pictures to take.
#pragma once

#include "domain/enums.h"

#include <QList>
#include <QString>

/// What stands on the screen when the picture is taken.
struct Scene {
    QString name;
    QString script = {}; ///< leads to the page, in the words of Main.qml
    QString cover = {};  ///< QML of what lies over the page
    QString match = {};  ///< on the page, as a text (see match_script.h)
    QString viewed = {}; ///< the name of who is on view there
    QString keys = {};   ///< pressed there: digits, a blank for Space, '.' for Enter, '>' for End
    QString press = {};  ///< the tip of a key that is pressed afterwards, or of several: "A > B"
    int people = 0;      ///< how many players are saved
    bool played = false; ///< whether all of them took part in a match
    int seated = 0;      ///< how many take part in the match that is being set up
    int matches = 0;     ///< how many matches are saved
    QString reader = {}; ///< a page that is opened with the match's record, in place of its own
    bool isSlow = false; ///< takes its time to come in
    bool taps = false;   ///< a day of each chart
    int printed = 0;     ///< how many people the charts of a printed page are of
    int compared = 0;    ///< how many people's figures of `game` are compared
    tarnwick::GameType game = tarnwick::GameType::x01;
};

QList<Scene> allScenes();
