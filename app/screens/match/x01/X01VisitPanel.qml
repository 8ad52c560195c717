// What the thrower reads: how to finish, what is left or was typed so far, and what the visit is
// made of.
import QtQuick
import Tarnwick.Screens

Rectangle {
    id: panel

    required property X01Input input
    readonly property var view: input.view
    readonly property real slotWidth: Math.round(Math.min(Math.max(Sizes.responsiveValue(88, 150), width * 0.2), width * 0.24))
    readonly property bool isChecking: view.checkedScores.length > 0
    // Beside a warm key colour orange would mean the same as checked.
    readonly property color typedColor: Theme.key.hslHue < 0.15 ? DartColors.doubled : "#FF9800"

    function tint(color) {
        return Theme.faded(color, (Theme.dark ? 105 : 70) / 255)
    }

    radius: 10
    color: Theme.faded(Theme.surface, 0.3)
    border { width: 1; color: Theme.faded(Theme.surfaceText, (Theme.dark ? 50 : 40) / 255) }

    component Divider: Rectangle {
        width: 1
        height: panel.height
        color: panel.border.color
    }

    Row {
        anchors.fill: parent

        X01CheckoutRoutes {
            width: panel.slotWidth
            height: parent.height
            routes: panel.view.routes
            noRoute: panel.view.noRoute
            Divider { anchors.right: parent.right }
        }

        Item {
            id: middle
            width: panel.width - 2 * panel.slotWidth
            height: parent.height

            Rectangle {
                id: numberBox

                readonly property color colour: panel.view.isVisitShown ? panel.typedColor : Theme.key

                anchors { fill: parent; margins: 6; bottomMargin: controls.height + 6 }
                radius: 8
                color: border.width ? panel.tint(colour) : "transparent"
                border { width: panel.view.isVisitShown || panel.isChecking ? 2 : 0; color: colour }

                FittedFigure {
                    anchors { fill: parent; leftMargin: 11; rightMargin: 11 }
                    text: panel.view.bigNumber
                    mostHeight: height * 0.62
                }
            }

            Row {
                id: controls

                anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom }
                height: Math.round(Sizes.responsiveValue(42, 46, 1.1))
                spacing: Sizes.scaledForWidth(6)

                X01InputSwitch {
                    Tour.control: "inputType"
                    input: panel.input
                    width: Math.max(0, Math.min(2 * Math.round(Sizes.responsiveValue(66, 78, 1.1)), middle.width - parent.height - parent.spacing))
                    height: parent.height
                }
                IconButton {
                    side: parent.height
                    iconName: "table-cells-large"
                    iconSize: Sizes.scaledForWidth(20)
                    color: enabled ? Theme.keyInk : Theme.faded(Theme.surfaceText, 90 / 255)
                    tip: Texts.inputPadLayout
                    enabled: panel.view.canSwitchInput
                    focusPolicy: Qt.TabFocus
                    onClicked: layouts.open()
                }
            }
        }

        Loader {
            width: panel.slotWidth
            height: parent.height
            sourceComponent: panel.view.dartByDart ? darts : checkedScores
            Divider { anchors.left: parent.left }
        }
    }

    Component {
        id: checkedScores
        X01CheckedScores { view: panel.view }
    }
    Component {
        id: darts
        X01EnteredDarts { view: panel.view }
    }

    PopupLoader {
        id: layouts
        sourceComponent: InputPadLayoutPicker { dartByDart: panel.view.dartByDart }
    }
}
