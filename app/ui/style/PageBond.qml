// Hides an open popup while the page that it is declared in is covered. By itself it would lie above
// every page, since a window keeps all popups in one layer. And keeps it open when the key that has
// opened it was clicked twice.
import QtQuick
import QtQuick.Templates as T

QtObject {
    id: bond

    required property T.Popup popup
    property Item place // where the popup is declared
    // Hiding it changes what `visible` says, without a notice: this stays true until it has closed.
    readonly property bool covered: popup.visible && place && !place.visible
    property bool isLeaving: false // on its way out: it doesn't take the keyboard back
    readonly property Connections course: Connections {
        target: bond.popup
        function onAboutToShow() {
            bond.isLeaving = false
            bond.policyAtFirst = bond.popup.closePolicy & ~T.Popup.CloseOnPressOutside
            doubleClick.restart()
        }
        function onAboutToHide() { bond.isLeaving = true }
    }

    // The second click lies beside the popup.
    property int policyAtFirst: T.Popup.NoAutoClose
    readonly property Timer doubleClick: Timer {
        id: doubleClick
        interval: Qt.styleHints.mouseDoubleClickInterval
    }

    onCoveredChanged: if (!covered) uncovered.restart()
    readonly property Timer uncovered: Timer {
        id: uncovered
        interval: 0 // when the page has its own keyboard focus back
        onTriggered: if (bond.popup.visible && bond.popup.focus && !bond.isLeaving) bond.popup.forceActiveFocus()
    }

    component Hidden: Binding {
        when: bond.covered
        value: false
    }
    readonly property Item nowhere: Item {}
    // They are changed back from the last to the first: the popup shows again before it dims the page,
    // and new margins put it in its place, since the window may have another size by now.
    readonly property list<Binding> hiding: [
        Hidden { target: bond.popup; property: "margins"; value: -2 },
        Hidden { target: bond.popup; property: "modal" },
        Binding {
            target: bond.popup
            property: "closePolicy"
            when: bond.covered || doubleClick.running
            value: bond.covered ? T.Popup.NoAutoClose : bond.policyAtFirst
        },
        Hidden { target: bond.popup; property: "enabled" },
        Hidden { target: bond.popup.contentItem.parent; property: "containmentMask"; value: bond.nowhere },
        Hidden { target: bond.popup.contentItem.parent; property: "visible" }
    ]
}
