// A card of settings that folds away under its title.
import QtQuick
import Tarnwick.Screens

Rectangle {
    id: section

    property string title
    property bool expanded: true
    default property alias content: body.data

    implicitHeight: header.height + fold.height
    radius: 20
    color: Theme.faded(Theme.surface2, 0.75)
    border { width: 1; color: Theme.faded(Theme.outline, 0.15) }

    AbstractButton {
        id: header

        width: parent.width
        height: Sizes.scaledForWidth(52)
        leftPadding: Sizes.scaledForWidth(20)
        rightPadding: leftPadding
        text: section.title
        onClicked: section.expanded = !section.expanded

        contentItem: Item {
            Label {
                anchors { left: parent.left; right: arrow.left; verticalCenter: parent.verticalCenter }
                text: Texts.capitals(section.title)
                font { bold: true; pixelSize: Sizes.smallText; letterSpacing: 1.2 }
                color: Theme.mutedText
                elide: Text.ElideRight
            }
            Icon {
                id: arrow
                anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                name: "chevron-down"
                size: Sizes.scaledForWidth(14)
                color: Theme.mutedText
                rotation: section.expanded ? 0 : header.mirrored ? 90 : -90
                Behavior on rotation { NumberAnimation { duration: 200 } }
            }
        }
        background: Rectangle {
            radius: section.radius
            color: Theme.faded(Theme.surfaceText, header.hovered ? 0.05 : 0)
            FocusRing { visible: header.visualFocus; gap: -2; radius: section.radius - 2 }
        }
    }

    Item {
        id: fold

        y: header.height
        width: parent.width
        height: section.expanded ? body.height : 0
        opacity: section.expanded ? 1 : 0
        visible: height > 0
        enabled: section.expanded
        clip: true
        Behavior on height {
            NumberAnimation { duration: 200; easing { type: Easing.BezierSpline; bezierCurve: [0.42, 0, 0.58, 1, 1, 1] } }
        }
        Behavior on opacity { NumberAnimation { duration: 200 } }

        Column {
            id: body
            x: header.leftPadding
            width: parent.width - 2 * x
            bottomPadding: x
            spacing: Sizes.scaledForWidth(12)
        }
    }
}
