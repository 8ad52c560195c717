// The side drawer: the main places of the application, and its version.
import QtQuick
import Tarnwick.Shell

Drawer {
    id: drawer

    readonly property var entries: [
        { icon: "house", label: Texts.homeLabel, route: "Root" },
        { icon: "users", label: Texts.participantsTitle, route: "Participants" },
        { icon: "gamepad", label: Texts.gamesLabel, route: "Games" },
        { icon: "chart-line", label: Texts.statisticsLabel, route: "ParticipantsAggStats" },
        { icon: "book-open", label: Texts.guidesTitle, route: "Guides" },
        { icon: "gear", label: Texts.settingsTitle, route: "Settings", newGroup: true },
        { icon: "key", label: Texts.privacyPolicyTitle, route: "PrivacyPolicy" },
        { icon: "envelope", label: Texts.contactLabel, route: "Contact" }
    ]

    edge: Texts.rightToLeft ? Qt.LeftEdge : Qt.RightEdge // on the side of the menu button
    width: parent ? Math.min(parent.width, Math.max(320, parent.width * (Sizes.isLandscape ? 0.4 : 0.65))) : 0
    height: parent ? parent.height : 0
    focus: true

    contentItem: Item {
        Panel {
            id: title
            width: parent.width
            height: Sizes.isLandscape ? 80 : 150
            radius: 30
            corners: Texts.rightToLeft ? Panel.TopRight : Panel.TopLeft
            color: Theme.keyFill
            endColor: Theme.faded(Theme.keyFill, 0.7)

            Label {
                anchors { fill: parent; margins: 20 }
                text: Texts.appTitle
                color: Theme.keyText
                font { bold: true; pixelSize: Sizes.headlineText }
                fontSizeMode: Text.Fit
                verticalAlignment: Text.AlignBottom
            }
        }

        ListView {
            id: list
            anchors { top: title.bottom; topMargin: 10; bottom: footer.top }
            x: 10
            width: parent.width - 20
            clip: true
            focus: true
            currentIndex: -1
            boundsBehavior: Flickable.StopAtBounds
            model: drawer.entries
            Keys.onUpPressed: Window.activeFocusItem.nextItemInFocusChain(false).forceActiveFocus(Qt.BacktabFocusReason)
            Keys.onDownPressed: Window.activeFocusItem.nextItemInFocusChain().forceActiveFocus(Qt.TabFocusReason)
            delegate: NavigationEntry {
                width: list.width
                highlighted: activeFocus
                iconName: modelData.icon
                text: modelData.label
                newGroup: modelData.newGroup ?? false
                onActiveFocusChanged: if (activeFocus) list.currentIndex = index
                onClicked: {
                    drawer.close()
                    Router.go(modelData.route)
                }
            }
            ScrollBar.vertical: ScrollBar {}
        }

        Item {
            id: footer
            anchors { bottom: parent.bottom; left: parent.left; right: parent.right }
            height: version.implicitHeight + 30

            Rectangle {
                width: parent.width
                height: 1
                color: Theme.faded(Theme.surfaceText, 0.1)
            }
            Label {
                id: version
                anchors { left: parent.left; leftMargin: 20; verticalCenter: parent.verticalCenter }
                text: Texts.versionLabel + ": "
                color: Theme.faded(Theme.surfaceText, 0.6)
            }
            Label {
                anchors { right: parent.right; rightMargin: 20; verticalCenter: parent.verticalCenter }
                text: Qt.application.version
                font.bold: true
            }
        }
    }
}
