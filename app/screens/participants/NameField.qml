// Types the name that a form's model has.
import QtQuick
import Tarnwick.Screens

TextField {
    id: field

    required property QtObject form
    readonly property real keySpace: clearKey.width + 8
    readonly property bool mirrored: LayoutMirroring.enabled

    implicitHeight: Math.round(Sizes.scaledForWidth(44))
    leftPadding: mirrored ? keySpace : Sizes.scaledForWidth(14)
    rightPadding: mirrored ? Sizes.scaledForWidth(14) : keySpace
    text: form.name
    font.pixelSize: Sizes.largeText
    invalid: form.nameError.text
    onTextEdited: form.name = text

    ClearFieldButton {
        id: clearKey
        anchors { right: parent.right; rightMargin: 6; verticalCenter: parent.verticalCenter }
        visible: field.length > 0
        tip: Texts.removeLabel
        onClicked: {
            field.form.name = ""
            field.forceActiveFocus()
        }
    }
}
