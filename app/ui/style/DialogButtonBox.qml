// Its buttons stand side by side, or below each other where a dialog has no room for that.
import QtQuick
import QtQuick.Templates as T
import Tarnwick.Ui

T.DialogButtonBox {
    id: control

    implicitWidth: contentWidth + leftPadding + rightPadding
    implicitHeight: contentHeight + topPadding + bottomPadding
    contentWidth: contentItem.implicitWidth
    contentHeight: contentItem.implicitHeight
    verticalPadding: Sizes.scaledForWidth(14)
    horizontalPadding: Sizes.scaledForWidth(16)
    spacing: Sizes.scaledForWidth(12)
    alignment: Qt.AlignCenter

    delegate: Button {}

    contentItem: Grid {
        readonly property real rowWidth: Array.from(control.contentChildren)
                                         .reduce((width, button) => width + button.implicitWidth + spacing, -spacing)

        columns: rowWidth > Sizes.dialogWidth - 2 * control.horizontalPadding ? 1 : control.count
        spacing: control.spacing
        horizontalItemAlignment: Grid.AlignHCenter
        Repeater { model: control.contentModel }
    }
}
