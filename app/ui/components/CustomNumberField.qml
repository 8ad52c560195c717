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
    }

    // What the user is typing stays, whatever the owner makes of it.
    function showValue() {
        if (!input.activeFocus)
            input.text = value
    }

    implicitWidth: Sizes.responsiveValue(100, 140, 1.45)
    implicitHeight: 40
    onValueChanged: showValue()

    component StepKey: AbstractButton {
        id: key

        property int by

        width: (field.width - input.width) / 2
        height: field.height
        focusPolicy: Qt.NoFocus // the input steps with the arrow keys
        opacity: enabled ? 1 : 0.38
        onClicked: field.step(by)

        contentItem: Icon {
            name: key.by < 0 ? "minus" : "plus"
            size: Sizes.responsiveValue(18, 20, 1.45)
            color: Theme.keyText
        }
        background: Panel {
            radius: 12
            corners: (key.by < 0) !== key.mirrored ? Panel.Left : Panel.Right
            color: Theme.key
            opacity: key.down ? 0.7 : key.hovered ? 0.88 : 1
            Behavior on opacity { NumberAnimation { duration: 200 } }
        }
    }

    Rectangle {
        anchors.fill: parent
        radius: 12
        color: Theme.surface
        FocusRing { visible: input.activeFocus; radius: parent.radius + gap }
    }

    Row {
        StepKey { by: -1 }

        T.TextField {
            id: input
            width: Sizes.responsiveValue(40, 52, 1.45)
            height: field.height
            text: field.value
            horizontalAlignment: TextInput.AlignHCenter
            verticalAlignment: TextInput.AlignVCenter
            font { family: Sizes.fontFamily; pixelSize: Sizes.isWideScreen ? Sizes.largeText : Sizes.bodyText; weight: Font.Medium }
            color: Theme.surfaceText
            selectionColor: Theme.key
            selectedTextColor: Theme.keyText
            validator: RegularExpressionValidator { regularExpression: /[0-9]{0,3}/ }
            inputMethodHints: Qt.ImhDigitsOnly
            background: Rectangle {
                color: Theme.surface
                border { width: 1; color: Theme.key }
            }
            Keys.onEscapePressed: focus = false
            Keys.onUpPressed: field.step(1)
            Keys.onDownPressed: field.step(-1)
            onTextEdited: field.edited(text)
            onActiveFocusChanged: field.showValue()
        }

        StepKey { by: 1 }
    }
}
