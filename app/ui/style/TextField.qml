import QtQuick
import QtQuick.Templates as T
import Tarnwick.Ui

T.TextField {
    id: control

    property bool invalid: false

    implicitWidth: Math.max(Sizes.scaledForWidth(200), contentWidth + leftPadding + rightPadding)
    implicitHeight: Math.max(Sizes.scaledForWidth(44), contentHeight + topPadding + bottomPadding)
    leftPadding: Sizes.scaledForWidth(14)
    rightPadding: Sizes.scaledForWidth(14)
    topPadding: Sizes.scaledForWidth(8)
    bottomPadding: Sizes.scaledForWidth(8)
    verticalAlignment: TextInput.AlignVCenter
    font { family: Sizes.fontFamily; pixelSize: Sizes.bodyText }
    opacity: enabled ? 1 : 0.38
    color: Theme.surfaceText
    placeholderTextColor: Theme.mutedText
    selectionColor: Theme.keyFill
    selectedTextColor: Theme.keyText
    selectByMouse: true
    horizontalAlignment: TextInput.AlignLeft
    Keys.onEscapePressed: focus = false // the next one leaves the page

    background: FieldBox { field: control }

    Label {
        x: control.leftPadding
        width: parent.width - control.leftPadding - control.rightPadding
        height: parent.height
        visible: !control.length && !control.preeditText
        text: control.placeholderText
        color: control.placeholderTextColor
        font: control.font
        verticalAlignment: Text.AlignVCenter
        elide: Text.ElideRight
    }
}
