// A text to search for, and whether the case of its letters counts. Its owner keeps both.
import QtQuick
import Tarnwick.Ui

TextField {
    id: field

    property bool hasCaseKey: false
    property bool caseSensitive: false
    signal caseKeyPressed

    readonly property real iconSpace: Sizes.scaledForWidth(39)
    readonly property real keySpace: (clearKey.visible ? clearKey.width + 6 : 8) + (hasCaseKey ? caseKey.width : 0)
    readonly property bool mirrored: LayoutMirroring.enabled
    // At which the whole hint shows.
    readonly property real hintWidth: Math.ceil(1.04 * hint.advanceWidth) + iconSpace + 8 + (hasCaseKey ? caseKey.width : 0)

    implicitHeight: Math.round(Sizes.scaledForWidth(44))
    leftPadding: mirrored ? keySpace : iconSpace
    rightPadding: mirrored ? iconSpace : keySpace

    TextMetrics {
        id: hint
        font: field.font
        text: field.placeholderText
    }
    Icon {
        anchors { left: parent.left; leftMargin: Sizes.scaledForWidth(13); verticalCenter: parent.verticalCenter }
        name: "magnifying-glass"
        size: Sizes.scaledForWidth(16)
        color: Theme.mutedText
    }
    ClearFieldButton {
        id: clearKey
        anchors { right: caseKey.visible ? caseKey.left : parent.right; rightMargin: 6; verticalCenter: parent.verticalCenter }
        visible: field.length > 0
        tip: Texts.removeLabel
        onClicked: {
            field.clear()
            field.textEdited()
            field.forceActiveFocus()
        }
    }
    AbstractButton {
        id: caseKey
        anchors.right: parent.right
        width: field.height
        height: field.height
        visible: field.hasCaseKey
        checked: field.caseSensitive
        Accessible.role: Accessible.CheckBox
        Accessible.name: Texts.caseSensitiveLabel
        ToolTip.text: Texts.caseSensitiveLabel
        ToolTip.visible: hovered || visualFocus
        onClicked: field.caseKeyPressed()

        contentItem: Label {
            text: "Aa"
            color: caseKey.checked ? Theme.keyText : Theme.mutedText
            font.weight: Font.DemiBold
            horizontalAlignment: Text.AlignHCenter
            verticalAlignment: Text.AlignVCenter
        }
        background: Panel {
            radius: 12
            corners: caseKey.mirrored ? Panel.Left : Panel.Right
            color: caseKey.checked ? Theme.keyFill : Theme.faded(Theme.surfaceText, caseKey.hovered ? 0.08 : 0)

            Rectangle {
                x: caseKey.mirrored ? parent.width - 1 : 0
                width: 1
                height: parent.height
                color: Theme.faded(Theme.surfaceText, 0.16)
            }
            FocusRing { visible: caseKey.visualFocus; gap: -3; radius: 9 }
        }
    }
}
