// The root of the window: the open pages, one above the other, and the toasts above them all.
import QtQuick
import Tarnwick.Shell

FocusScope {
    id: root

    // A popup that closes leaves the keyboard to the window itself; the page goes on with it.
    Window.onActiveFocusItemChanged: if (Window.activeFocusItem === parent) forceActiveFocus()

    // No bindings: these would lay everything out for a window without size first.
    onWidthChanged: Sizes.width = width
    onHeightChanged: Sizes.height = height

    focus: true
    Keys.onEscapePressed: Router.back()

    Shortcut {
        sequences: ["Alt+Left", "Back"]
        onActivated: Router.back()
    }

    // The whole window is mirrored: drawers and dialogs hang beside this item, not in it.
    Binding { target: root.parent?.LayoutMirroring ?? null; property: "enabled"; value: Texts.rightToLeft }
    Binding { target: root.parent?.LayoutMirroring ?? null; property: "childrenInherit"; value: true }

    Binding { target: Theme; property: "mode"; value: Settings.themeMode }
    Binding { target: Theme; property: "palette"; value: Settings.themePalette }
    Binding { target: Texts; property: "language"; value: Settings.language }

    Repeater {
        model: Router
        delegate: Loader {
            id: slot

            required property Page page
            readonly property bool current: Router.page === page

            anchors.fill: root
            visible: current
            focus: current
            // A page that opens covered is built when it first comes to the top.
            active: false
            onCurrentChanged: active = active || current
            sourceComponent: PageFrame {
                isDetailPage: slot.page.isDetailPage
                showPaletteButton: slot.page.isHome
                settingsRoute: slot.page.settingsRoute

                Loader {
                    anchors.fill: parent
                    focus: true
                    Component.onCompleted: setSource("qrc:/qt/qml/Tarnwick/" + slot.page.source, { page: slot.page })
                }
            }
        }
    }

    // Asked for once the first frame shows.
    function promoteMobileApps() {
        const hasLinks = Settings.preference("google_play_address") || Settings.preference("app_store_address")
        if (hasLinks && !MobileAppPromotionStore.isPermanentlyDismissed())
            promotion.open()
    }
    PopupLoader {
        id: promotion
        source: "MobileAppPromotionDialog.qml"
    }

    ToastHost { atTop: Router.page.settingsRoute !== "" } // the keys of a match lie at the bottom
}
