// Three tiles side by side. In a high row the one that tells most stands above the other two.
import QtQuick
import Tarnwick.Screens

Item {
    id: row

    required property var figures // StatsFigure
    property string widest: "88.88" // of those that aren't the headline
    readonly property bool stacked: height > Math.min(300, 0.85 * width)
    readonly property real gap: 8
    readonly property int headline: figures.findIndex(figure => figure.isHeadline)
    readonly property real headlineHeight: stacked ? Math.round((height - gap) * 0.6) : height
    readonly property real headlineWidth: stacked ? width : Math.round((width - 2 * gap) * (isLow ? 0.36 : 0.48))
    readonly property real otherWidth: Math.floor((width - (stacked ? gap : headlineWidth + 2 * gap)) / 2)

    readonly property bool hasCaption: figures.some(figure => figure.caption)
    readonly property var others: figures.filter(figure => !figure.isHeadline)
    readonly property bool hasUnit: others.some(figure => figure.unit)
    readonly property real captionSize: Math.round(Sizes.scaledForWidth(stacked ? 17 : 14))
    readonly property bool isLow: height < 100 // has no room for a second line of names, nor for large figures
    readonly property int labelLines: !isLow && others.some(figure => labels.advanceWidth(figure.label) > otherWidth - 14) ? 2 : 1

    // A second line would cost the figures their size: names get smaller first.
    FontMetrics { id: labels; font { family: Sizes.fontFamily; pixelSize: 12; weight: Font.Medium } }

    Repeater {
        model: row.figures

        StatTile {
            required property var modelData
            required property int index
            readonly property bool large: index === row.headline
            readonly property int place: index - (row.stacked && index > row.headline ? 1 : 0)
            // Side by side, the headline stands between its neighbours or wherever it is listed.
            readonly property real before: row.stacked ? (large ? 0 : place * (row.otherWidth + row.gap))
                                                       : index * (row.otherWidth + row.gap) + (index > row.headline ? row.headlineWidth - row.otherWidth : 0)

            x: LayoutMirroring.enabled ? row.width - width - before : before
            y: row.stacked && !large ? row.headlineHeight + row.gap : 0
            width: large ? row.headlineWidth : row.otherWidth
            height: large ? row.headlineHeight : row.stacked ? row.height - row.headlineHeight - row.gap : row.height
            figure: modelData
            widest: large ? "88.88" : row.hasUnit && !modelData.unit ? row.widest + "8" : row.widest
            hasCaption: row.hasCaption
            labelLines: row.labelLines
            captionSize: row.captionSize
        }
    }
}
