// Two short settings in one row, or one below the other where there is no room.
import QtQuick
import Tarnwick.Screens

Flow {
    readonly property bool narrow: width < Sizes.scaledForWidth(484)
    readonly property real firstWidth: narrow ? width : width - secondWidth
    readonly property real secondWidth: narrow ? width : secondLabelWidth + fieldWidth
    readonly property real labelWidth: Math.round(Sizes.scaledForWidth(124))
    readonly property real secondLabelWidth: narrow ? labelWidth : Math.round(Sizes.scaledForWidth(84))
    readonly property real fieldWidth: Math.min(Math.round(Sizes.scaledForWidth(152)),
                                                narrow ? width : Math.floor((width - labelWidth - secondLabelWidth - 12) / 2))

    spacing: narrow ? 10 : 0
}
