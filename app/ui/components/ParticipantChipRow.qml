// Chooses one of those who took part.
import QtQuick
import Tarnwick.Ui

JoinedChips {
    id: row

    property alias participants: row.choices

    iconName: "user"
}
