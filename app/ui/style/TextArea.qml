import QtQuick
import QtQuick.Templates as T
import Tarnwick.Ui

T.TextArea {
    id: control

    implicitWidth: Math.max(Sizes.scaledForWidth(200), contentWidth + leftPadding + rightPadding)
    implicitHeight: Math.max(Sizes.scaledForWidth(44), contentHeight + topPadding + bottomPadding)
    leftPadding: Sizes.scaledForWidth(14)
    rightPadding: Sizes.scaledForWidth(14)
    topPadding: Sizes.scaledForWidth(12)
    bottomPadding: Sizes.scaledForWidth(12)
    wrapMode: TextEdit.Wrap
    font { family: Sizes.fontFamily; pixelSize: Sizes.bodyText }
    opacity: enabled ? 1 : 0.38
    color: Theme.surfaceText
    placeholderTextColor: Theme.mutedText
    selectionColor: Theme.keyFill
    selectedTextColor: Theme.keyText
    selectByMouse: true
    horizontalAlignment: TextEdit.AlignLeft
    KeyNavigation.priority: KeyNavigation.BeforeItem
    KeyNavigation.tab: nextItemInFocusChain()
    Keys.onEscapePressed: focus = false // the next one leaves the page

    background: FieldBox { field: control }

    Label {
        x: control.leftPadding
        y: control.topPadding
        width: parent.width - control.leftPadding - control.rightPadding
        visible: !control.length && !control.preeditText
        text: control.placeholderText
        color: control.placeholderTextColor
        font: control.font
        wrapMode: Text.Wrap
    }
}
