// The first page: the emblem, and a tile for each main place.
import QtQuick
import Tarnwick.Shell

Item {
    id: home

    property Page page
    readonly property real tileSide: Sizes.responsiveValue(70, 104, 1.18)
    readonly property real gap: Sizes.responsiveValue(25, 36, 1.18)

    component Tile: AbstractButton {
        id: tile

        property string iconName
        property string route

        implicitWidth: home.tileSide
        implicitHeight: implicitContentHeight
        onClicked: Router.push(route)
        onVisualFocusChanged: if (visualFocus) area.contentY = Math.min(y, area.contentHeight - area.height)

        contentItem: Column {
            spacing: Sizes.scaledForWidth(8)

            Item {
                width: home.tileSide
                height: width

                SoftShadow { box: box; radius: box.radius; color: Theme.faded(Theme.key, 0.2); blur: 10 }
                Panel {
                    id: box
                    anchors.fill: parent
                    radius: Sizes.responsiveValue(20, 34, 1.18)
                    color: Theme.keyFill
                    endColor: Theme.faded(Theme.keyFill, 0.8)
                }
                Rectangle {
                    anchors.fill: parent
                    radius: box.radius
                    color: Theme.keyText
                    opacity: tile.down ? 0.18 : tile.hovered ? 0.08 : 0
                }
                FocusRing { visible: tile.visualFocus; radius: box.radius + gap }
                Icon {
                    anchors.centerIn: parent
                    name: tile.iconName
                    size: Sizes.responsiveValue(32, 46, 1.18)
                    color: Theme.keyText
                }
            }
            Label {
                // Longer names reach into the gap on both sides.
                anchors.horizontalCenter: parent.horizontalCenter
                width: home.tileSide + home.gap - 4
                text: tile.text
                font { bold: true; pixelSize: Sizes.isWideScreen ? Sizes.bodyText : Sizes.smallText }
                horizontalAlignment: Text.AlignHCenter
                fontSizeMode: Text.HorizontalFit
                minimumPixelSize: Sizes.smallText * 0.8
                elide: Text.ElideRight
            }
        }
    }

    Item {
        anchors { fill: parent; margins: 20 }

        // It has three parts of five along the window's longer side; the tiles have the rest.
        Emblem {
            id: emblem
            anchors { left: parent.left; top: parent.top }
            width: Sizes.isLandscape ? parent.width * 3 / 5 : parent.width
            height: Sizes.isLandscape ? parent.height : parent.height * 3 / 5
            key: Theme.key
            surface: Theme.surface2
            contrast: Theme.contrast
        }

        Flickable {
            id: area

            anchors { right: parent.right; bottom: parent.bottom }
            width: Sizes.isLandscape ? parent.width - emblem.width : parent.width
            height: Sizes.isLandscape ? parent.height : parent.height - emblem.height
            contentHeight: Math.max(height, tiles.height)
            clip: contentHeight > height // needless clipping costs the first frame some shaders
            ScrollBar.vertical: ScrollBar {}

            Grid {
                id: tiles

                anchors.centerIn: parent
                columns: Math.max(1, Math.min(3, Math.floor((area.width + home.gap) / (home.tileSide + home.gap))))
                columnSpacing: home.gap
                // Rows move together before the last one leaves the page.
                rowSpacing: Math.max(12, Math.min(home.gap, (area.height - 8 - rowCount * children[0].height) / (rowCount - 1)))

                readonly property int rowCount: Math.ceil(children.length / columns)

                Tile { iconName: "chart-line"; text: Texts.statisticsLabel; route: "ParticipantsAggStats" }
                Tile { iconName: "gamepad"; text: Texts.gamesLabel; route: "Games" }
                Tile { iconName: "book-open"; text: Texts.guidesTitle; route: "Guides" }
                Tile { iconName: "gear"; text: Texts.settingsTitle; route: "Settings" }
                Tile { iconName: "users"; text: Texts.participantsTitle; route: "Participants" }
                Tile { iconName: "bullseye"; text: Texts.newGame; route: "NewGame" }
            }
        }
    }
}
