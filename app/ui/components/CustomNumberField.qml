// A whole number from 1 up, typed or stepped. Its owner keeps the text that `edited` delivers.
import QtQuick
import QtQuick.Templates as T
import Tarnwick.Ui

Item {
    id: field

    property string value
    signal edited(string text)

    function step(by) {
        const number = parseInt(input.text)
        input.text = Math.max(1, (isNaN(number) ? 1 : number) + by)
        edited(input.text)
        showValue() // which the owner may have left as it was
        if (input.activeFocus)
            input.selectAll()
    }

    // What the user is typing stays, whatever the owner makes of it.
    function showValue() {
        if (!input.activeFocus)
            input.text = value
    }

    implicitWidth: Math.round(Sizes.scaledForWidth(152))
    implicitHeight: Math.round(Sizes.scaledForWidth(41))
    onValueChanged: showValue()

    component StepKey: AbstractButton {
        id: key

        property int by

        width: Math.round(field.width * 0.3)
        height: field.height
        focusPolicy: Qt.NoFocus // the input steps with the arrow keys
        onClicked: field.step(by)

        contentItem: Icon {
            name: key.by < 0 ? "minus" : "plus"
            color: Theme.keyInk
            opacity: key.by < 0 && !(parseInt(input.text) > 1) ? 0.38 : 1
        }
        background: Panel {
            radius: 12
            corners: (key.by < 0) !== key.mirrored ? Panel.Left : Panel.Right
            color: Theme.faded(Theme.surfaceText, key.down ? 0.1 : key.hovered ? 0.05 : 0)
        }
    }

    Rectangle {
        anchors.fill: parent
        radius: 12
        color: Theme.faded(Theme.surface, 0.8)
        border { width: 1; color: Theme.faded(Theme.surfaceText, 0.2) }
        FocusRing { visible: input.activeFocus; gap: 0; radius: parent.radius }
    }

    Row {
        StepKey { by: -1 }

        T.TextField {
            id: input
            width: field.width - 2 * Math.round(field.width * 0.3)
            height: field.height
            text: field.value
            horizontalAlignment: TextInput.AlignHCenter
            verticalAlignment: TextInput.AlignVCenter
            font { family: Sizes.fontFamily; pixelSize: Math.round(Sizes.largeText * 1.15); bold: true }
            color: Theme.surfaceText
            selectionColor: Theme.keyFill
            selectedTextColor: Theme.keyText
            validator: RegularExpressionValidator { regularExpression: /[0-9]{0,3}/ }
            inputMethodHints: Qt.ImhDigitsOnly
            Keys.onEscapePressed: focus = false
            Keys.onUpPressed: field.step(1)
            Keys.onDownPressed: field.step(-1)
            onTextEdited: field.edited(text)
            onActiveFocusChanged: {
                field.showValue()
                if (activeFocus)
                    selectAll() // so that what is typed takes its place
            }

            MouseArea { // the first press would put the cursor into the number
                anchors.fill: parent
                enabled: !input.activeFocus
                cursorShape: Qt.IBeamCursor
                onClicked: input.forceActiveFocus(Qt.MouseFocusReason)
            }
        }

        StepKey { by: 1 }
    }
}
