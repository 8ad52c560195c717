// One of several choices in a row. A plain chip is filled when it is chosen, a soft one is tinted.
import QtQuick
import Tarnwick.Ui

ChoiceButton {
    id: chip

    property bool soft: false
    property string iconName
    property real side: Math.round(Sizes.scaledForWidth(34))
    property real inset: Math.round(Sizes.scaledForWidth(soft ? 10 : 15))
    readonly property color textColor: checked && !soft ? Theme.keyText : Theme.surfaceText

    implicitWidth: Math.max(side, Math.round(implicitContentWidth) + 2 * inset)
    implicitHeight: side

    contentItem: Item {
        implicitWidth: content.implicitWidth

        Row {
            id: content
            anchors { centerIn: parent; horizontalCenterOffset: 0.5 * (width % 2) }
            spacing: 8

            Icon {
                visible: chip.iconName
                anchors.verticalCenter: parent.verticalCenter
                name: chip.iconName
                size: Math.round(Sizes.scaledForWidth(14))
                color: chip.textColor
            }
            Label {
                anchors.verticalCenter: parent.verticalCenter
                text: chip.text
                color: chip.textColor
                font { pixelSize: Math.round(Sizes.scaledForWidth(chip.soft ? 14 : 15)); weight: chip.checked ? Font.Bold : Font.Medium }
            }
        }
    }

    background: Panel {
        radius: 10
        color: !chip.checked ? Theme.faded(Theme.dark ? Theme.surface4 : Theme.surface, chip.soft ? 0.35 : 0.5)
               : chip.soft ? Theme.faded(Theme.key, 0.2) : Theme.keyFill
        borderWidth: chip.checked || !chip.soft ? 1.5 : 1
        borderColor: !chip.checked ? Theme.faded(Theme.surfaceText, 0.16) : chip.soft ? Theme.faded(Theme.key, 0.75) : Theme.keyFill

        Rectangle {
            anchors.fill: parent
            radius: 10
            color: Theme.faded(chip.textColor, chip.down ? 0.14 : chip.hovered ? 0.06 : 0)
        }
        FocusRing {
            visible: chip.visualFocus
            gap: -2
            radius: 8
        }
    }
}
