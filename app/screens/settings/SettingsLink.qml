// A row that leads to another page.
import QtQuick
import QtQuick.Layouts
import Tarnwick.Screens

ItemDelegate {
    id: link

    property string iconName
    property string route

    focusPolicy: Qt.StrongFocus
    horizontalPadding: 0
    onClicked: Router.push(route)

    contentItem: RowLayout {
        SettingsCaption {
            Layout.fillWidth: true
            iconName: link.iconName
            text: link.text
        }
        Icon {
            name: link.mirrored ? "chevron-left" : "chevron-right"
            size: Sizes.scaledForWidth(14)
            color: Theme.faded(Theme.surfaceText, 0.4)
        }
    }
}
