import QtQuick
import QtQuick.Templates as T
import Tarnwick.Ui

T.DialogButtonBox {
    id: control

    implicitWidth: contentItem.implicitWidth + leftPadding + rightPadding
    implicitHeight: implicitContentHeight + topPadding + bottomPadding
    verticalPadding: Sizes.scaledForWidth(14)
    horizontalPadding: Sizes.scaledForWidth(16)
    spacing: Sizes.scaledForWidth(12)
    alignment: Qt.AlignHCenter

    delegate: Button {}

    contentItem: ListView {
        implicitWidth: contentWidth
        model: control.contentModel
        spacing: control.spacing
        orientation: ListView.Horizontal
        interactive: false
    }
}
