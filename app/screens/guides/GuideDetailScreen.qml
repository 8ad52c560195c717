// The rules of a game and how to win it, to be read from top to bottom. The last key starts a match.
import QtQuick
import QtQuick.Layouts
import Tarnwick.Screens

FocusScope {
    id: screen

    property Page page
    readonly property var guide: GameGuides.guideOf(page.data)
    readonly property string title: GameGuides.text(guide.title)

    focus: true

    // In the page's header, once the title has left the page.
    Label {
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.top }
        width: parent.width - 2 * Sizes.scaledForWidth(60)
        height: Sizes.scaledForWidth(44)
        text: screen.title
        font { bold: true; pixelSize: Sizes.largeText }
        horizontalAlignment: Text.AlignHCenter
        verticalAlignment: Text.AlignVCenter
        elide: Text.ElideRight
        opacity: view.contentY > head.height ? 1 : 0
        Behavior on opacity { NumberAnimation { duration: 120 } }
    }

    FormPage {
        id: view

        anchors.fill: parent
        focus: true
        sidePadding: Math.max(15, (width - Math.round(Sizes.scaledForWidth(678))) / 2)
        topPadding: Math.round(Sizes.scaledForWidth(22))
        bottomPadding: Math.round(Sizes.scaledForWidth(20))
        ScrollBar.vertical: ScrollBar {
            parent: screen
            x: mirrored ? view.sidePadding - width - 4 : screen.width - view.sidePadding + 4
            height: screen.height
            policy: ScrollBar.AlwaysOn
        }

        Column {
            width: parent.width
            spacing: 16

            RowLayout {
                id: head
                width: parent.width
                spacing: 24

                GuideBadge { iconName: screen.guide.icon }
                ColumnLayout {
                    spacing: 4

                    Label {
                        Layout.fillWidth: true
                        text: screen.title
                        font { bold: true; pixelSize: Sizes.headlineText }
                        wrapMode: Text.Wrap
                    }
                    Label {
                        Layout.fillWidth: true
                        text: Texts[screen.guide.intro]
                        color: Theme.mutedText
                        wrapMode: Text.Wrap
                    }
                }
            }
            Item { width: parent.width; height: 2 }
            Repeater {
                model: screen.guide.sections

                GuideSection {
                    width: parent.width
                    heading: Texts[modelData.heading]
                    body: Texts[modelData.body]
                    points: modelData.points.map(point => Texts[point])
                    tip: modelData.tip ? Texts[modelData.tip] : ""
                }
            }
            GuideCheckouts {
                width: parent.width
                visible: rows.length > 0
                rows: screen.guide.checkouts ?? []
            }
            SurfaceBox {
                id: last

                readonly property real gap: Math.round(Sizes.scaledForWidth(24))

                width: parent.width
                height: play.height + 2 * gap
                radius: 16

                GridLayout {
                    id: play
                    anchors { left: parent.left; right: parent.right; top: parent.top; margins: last.gap }
                    columns: width < 480 ? 1 : 2
                    columnSpacing: 24
                    rowSpacing: 16

                    ColumnLayout {
                        spacing: 6

                        Label {
                            Layout.fillWidth: true
                            text: Texts.readyToStartMatchQuestion
                            font { bold: true; pixelSize: Math.round(Sizes.scaledForWidth(19)) }
                            wrapMode: Text.Wrap
                        }
                        Label {
                            Layout.fillWidth: true
                            text: Texts.jumpStraightIntoMatchText
                            color: Theme.mutedText
                            wrapMode: Text.Wrap
                        }
                    }
                    MainKey {
                        Layout.alignment: Qt.AlignCenter
                        implicitHeight: Math.round(Sizes.scaledForWidth(47))
                        iconName: "play"
                        text: Texts.fill(Texts.playGameLabel, { game: Texts[screen.guide.game] })
                        onClicked: Router.go(screen.guide.route)
                    }
                }
            }
        }
    }
}
