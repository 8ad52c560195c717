// The guides to choose from, one for each game.
import QtQuick
import QtQuick.Layouts
import Tarnwick.Screens

FormPage {
    id: screen

    property Page page

    focus: true
    sidePadding: Math.max(15, (width - Math.round(Sizes.scaledForWidth(839))) / 2)
    topPadding: Math.round(height * 0.07)

    Column {
        width: parent.width
        spacing: 16

        Label {
            width: parent.width
            text: Texts.guidesTitle
            font { bold: true; pixelSize: Sizes.headlineText }
        }
        Column {
            width: parent.width
            spacing: 8
            bottomPadding: 8

            Label {
                width: parent.width
                text: Texts.gameRulesAndStrategyGuidesTitle
                font { bold: true; pixelSize: Math.round(Sizes.scaledForWidth(19)) }
                wrapMode: Text.Wrap
            }
            Label {
                width: parent.width
                text: Texts.masterTheRulesSubtitle
                font.pixelSize: Sizes.largeText
                color: Theme.mutedText
                wrapMode: Text.Wrap
            }
        }
        Repeater {
            model: GameGuides.all

            AbstractButton {
                id: card

                width: parent.width
                height: Math.max(Math.round(Sizes.scaledForWidth(102)), implicitContentHeight + 2 * 16)
                horizontalPadding: 24
                text: GameGuides.text(modelData.title)
                Accessible.description: Texts[modelData.intro]
                onClicked: Router.push("GuideDetail", modelData.type)

                background: SurfaceBox { radius: 16; control: card }
                contentItem: RowLayout {
                    spacing: 24

                    GuideBadge { iconName: modelData.icon }
                    ColumnLayout {
                        spacing: 6

                        Label {
                            Layout.fillWidth: true
                            text: card.text
                            font { bold: true; pixelSize: Math.round(Sizes.scaledForWidth(19)) }
                            elide: Text.ElideRight
                        }
                        Label {
                            Layout.fillWidth: true
                            text: Texts[modelData.intro]
                            font.pixelSize: Sizes.largeText
                            color: Theme.mutedText
                            wrapMode: Text.Wrap
                            maximumLineCount: 2
                            elide: Text.ElideRight
                        }
                    }
                    Icon {
                        Layout.rightMargin: 8
                        name: card.mirrored ? "chevron-left" : "chevron-right"
                        color: Theme.mutedText
                    }
                }
            }
        }
    }
}
