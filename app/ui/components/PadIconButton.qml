// A square icon key of the score pads and of the rows of actions beside them.
import QtQuick
import Tarnwick.Ui

Item {
    id: button

    property alias iconName: icon.name
    property alias iconSize: icon.size
    property color iconColor: Theme.keyInk
    property alias tip: key.tip
    property color fill: "transparent" // of a key that stands out; its border goes
    property bool flat: false
    property alias highlighted: key.highlighted
    signal triggered
    signal held

    implicitWidth: Sizes.scaledForWidth(56)
    implicitHeight: Sizes.scaledForWidth(48)

    SoftShadow {
        visible: button.enabled && !button.flat
        box: key
        radius: key.radius
        color: Theme.faded("black", (Theme.dark ? 70 : 35) / 255)
        blur: 7
        drop: 2
    }
    PadKey {
        id: key
        anchors.fill: parent
        color: highlighted ? Theme.keyContainer
               : enabled && button.fill.a ? button.fill
               : button.flat ? "transparent"
               : Theme.dark ? Theme.faded(Theme.surface3, (enabled ? 230 : 70) / 255) : Theme.surface1
        border {
            width: highlighted ? 2.5 : enabled && button.fill.a ? 0 : button.flat ? 1.5 : 1.6
            color: highlighted ? Theme.key
                   : enabled ? Theme.faded(Theme.key, (Theme.dark ? 190 : 145) / 255)
                   : Theme.faded(Theme.surfaceText, 35 / 255)
        }
        ToolTip.text: tip
        ToolTip.visible: tip && hover.hovered
        onTriggered: button.triggered()
        onHeld: button.held()

        HoverHandler { id: hover }
        Icon {
            id: icon
            anchors.centerIn: parent
            size: Sizes.scaledForWidth(20)
            color: button.enabled ? button.iconColor : key.disabledInk
        }
    }
}
