// The figures of a row of tiles below one another, the one that tells most first and largest.
import QtQuick
import Tarnwick.Screens

Column {
    id: lines

    required property var figures // StatsFigure
    readonly property var others: figures.filter(figure => !figure.isHeadline)
    readonly property int otherHeight: Math.round((height - others.length * spacing) * 0.27)

    spacing: 6

    LabelValueRow {
        width: parent.width
        height: lines.height - lines.others.length * (lines.otherHeight + lines.spacing)
        figure: lines.figures.find(figure => figure.isHeadline)
    }
    Repeater {
        model: lines.others

        LabelValueRow {
            required property var modelData

            width: lines.width
            height: lines.otherHeight
            figure: modelData
        }
    }
}
