// Invites to the phone versions, with a key for each store that the preferences have a link to.
import QtQuick
import QtQuick.Layouts
import QtQuick.Templates as T
import Tarnwick.Shell

Popup {
    id: dialog

    readonly property var stores: [
        { icon: "android", label: Texts.googlePlayStoreLabel, link: Settings.preference("google_play_address") },
        { icon: "apple", label: Texts.appleAppStoreLabel, link: Settings.preference("app_store_address") }
    ].filter(store => store.link)
    readonly property real keyWidth: Math.round(Sizes.scaledForWidth(241))

    anchors.centerIn: T.Overlay.overlay
    width: Math.min(Sizes.width - 32, 2 * keyWidth + 12 + 2 * padding)
    padding: 28
    modal: true
    focus: true

    background: Item {
        SoftShadow { box: box; radius: box.radius; color: Theme.faded(Theme.key, 0.18); blur: 36 }
        Panel {
            id: box
            anchors.fill: parent
            radius: 28
            color: Qt.tint(Theme.surface, Theme.faded(Theme.key, 0.22))
            endColor: Qt.tint(Theme.surface, Theme.faded(Theme.key, 0.08))
            borderWidth: 1
            borderColor: Theme.faded(Theme.key, 0.32)
        }
    }

    contentItem: Item {
        implicitHeight: column.height

        Column {
            id: column
            width: parent.width
            topPadding: 40

            Label {
                width: parent.width
                bottomPadding: 10
                text: Texts.mobileAppPromoTitle
                font { bold: true; pixelSize: Sizes.headlineText }
                horizontalAlignment: Text.AlignHCenter
                wrapMode: Text.Wrap
            }
            Label {
                width: parent.width
                bottomPadding: 24
                text: Texts.mobileAppPromoBody
                font.pixelSize: Sizes.largeText
                color: Theme.mutedText
                horizontalAlignment: Text.AlignHCenter
                wrapMode: Text.Wrap
            }
            Grid {
                anchors.horizontalCenter: parent.horizontalCenter
                columns: dialog.stores.length === 1 || column.width < 2 * dialog.keyWidth + spacing ? 1 : 2
                spacing: 12

                Repeater {
                    model: dialog.stores

                    AbstractButton {
                        id: store

                        width: Math.min(column.width, dialog.keyWidth)
                        height: 76
                        horizontalPadding: 18
                        text: modelData.label
                        onClicked: Qt.openUrlExternally(modelData.link)

                        background: SurfaceBox {
                            radius: 18
                            color: Qt.tint(Theme.surface, Theme.faded(Theme.key, 0.08))
                            border.color: Theme.faded(Theme.key, 0.3)
                            control: store
                        }
                        contentItem: RowLayout {
                            spacing: 12

                            Icon { name: modelData.icon; size: 26; color: Theme.keyInk }
                            Label {
                                Layout.fillWidth: true
                                text: store.text
                                font { bold: true; pixelSize: Sizes.largeText }
                                fontSizeMode: Text.HorizontalFit
                                minimumPixelSize: Sizes.smallText
                                elide: Text.ElideRight
                            }
                            Icon { name: "arrow-up-right-from-square"; size: 15; color: Theme.mutedText }
                        }
                    }
                }
            }
            Item { width: 1; height: 20 }
            CheckBox {
                id: never
                anchors.horizontalCenter: parent.horizontalCenter
                width: Math.min(implicitWidth, parent.width)
                text: Texts.neverShowAgain
            }
        }
        IconButton {
            anchors { top: parent.top; right: parent.right; margins: -12 }
            iconName: "xmark"
            color: Theme.mutedText
            tip: Texts.closeLabel
            onClicked: {
                if (never.checked)
                    MobileAppPromotionStore.setPermanentlyDismissed(true)
                dialog.close()
            }
        }
    }
}
