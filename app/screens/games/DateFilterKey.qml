// Opens the filter by date, and shows whether one is set.
import QtQuick
import Tarnwick.Screens

AbstractButton {
    id: key

    required property DateFilter filter
    readonly property bool isSet: filter.preset !== "allTime"
    readonly property string range: filter.shortDates || Texts[filter.preset + "Label"]
    readonly property string tip: Texts.filterByDateLabel + (isSet ? ": " + range : "")

    implicitHeight: Math.max(Math.round(Sizes.scaledForWidth(44)), content.height + 16)
    Accessible.name: tip
    ToolTip.text: tip
    ToolTip.visible: hovered || visualFocus

    contentItem: Item {
        Column {
            id: content

            anchors.centerIn: parent
            width: parent.width - 8
            spacing: 6

            Icon {
                anchors.horizontalCenter: parent.horizontalCenter
                name: "calendar-days"
                size: Math.round(Sizes.scaledForWidth(19))
                color: Theme.keyInk

                Rectangle {
                    anchors { horizontalCenter: parent.right; verticalCenter: parent.top }
                    visible: key.isSet
                    width: 11
                    height: 11
                    radius: 5.5
                    color: "#FF9800"
                }
            }
            Label {
                width: parent.width
                visible: key.isSet && Sizes.isLandscape
                text: key.range.replace(" - ", " -\n")
                color: Theme.mutedText
                font { weight: Font.Medium; pixelSize: Sizes.smallText }
                horizontalAlignment: Text.AlignHCenter
                wrapMode: Text.Wrap
            }
        }
    }
    background: SurfaceBox { control: key }
}
