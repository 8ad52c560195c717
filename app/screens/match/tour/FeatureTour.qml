// Explains a match page step by step: all is dark but one control, and a card beside it says what it
// is for. Nothing reaches the match meanwhile.
import QtQuick
import QtQuick.Templates as T
import Tarnwick.Screens

Popup {
    id: tour

    required property string gameType // a name of GameType
    property int index: 0
    readonly property bool showAgain: !again.checked

    readonly property var steps: TourSteps.of(gameType)
    readonly property var step: steps[index]
    readonly property bool isLast: index === steps.length - 1
    readonly property Item control: TourControls.all[step.control] ?? null
    // Where the control lies in the window. As a binding, this follows whatever moves it.
    readonly property rect place: {
        let x = 0, y = 0
        for (let item = control; item; item = item.parent) {
            x += item.x
            y += item.y
        }
        return control?.visible ? Qt.rect(Math.round(x), Math.round(y), control.width, control.height) : Qt.rect(0, 0, 0, 0)
    }
    readonly property rect space: TourControls.cardSpace(Qt.size(Sizes.width, Sizes.height), place)
    readonly property real keySize: Math.round(Sizes.scaledForWidth(41))

    // As near to the middle of the control as there is space.
    x: Math.round(space.x)
    y: Math.round(Math.max(space.y, Math.min(place.y + (place.height - height) / 2, space.y + space.height - height)))
    width: Math.round(space.width)
    height: Math.round(Math.min(space.height, words.height + keys.height + 18 + 2 * padding))
    padding: 20
    modal: true
    focus: true
    closePolicy: Popup.CloseOnEscape
    onAboutToShow: parent = T.Overlay.overlay

    T.Overlay.modal: TourBackdrop { control: tour.place }

    background: Item {
        SoftShadow { box: box; radius: box.radius; color: Theme.faded("black", 0.54); blur: 16; drop: 6 }
        Panel {
            id: box
            anchors.fill: parent
            radius: 16
            color: Theme.dark ? Theme.surface3 : Theme.surface
            borderWidth: 1.5
            borderColor: Theme.faded(Theme.key, 0.7)
        }
    }

    contentItem: Item {
        Flickable {
            id: page
            anchors { fill: parent; bottomMargin: keys.height + 18 }
            contentHeight: words.height
            clip: contentHeight > height
            interactive: clip
            boundsBehavior: Flickable.StopAtBounds
            T.ScrollBar.vertical: ScrollBar {}

            Column {
                id: words
                width: parent.width

                Label {
                    anchors.left: parent.left
                    text: `${tour.index + 1}/${tour.steps.length}`
                    color: Theme.keyInk
                    font.bold: true
                }
                Label {
                    width: parent.width
                    topPadding: 6
                    text: Texts[tour.step.title]
                    font { pixelSize: Math.round(Sizes.scaledForWidth(19)); bold: true }
                    wrapMode: Text.Wrap
                }
                Label {
                    width: parent.width
                    topPadding: 8
                    bottomPadding: 10
                    text: Texts[tour.step[tour.gameType]]
                    color: Theme.mutedText
                    lineHeight: 1.2
                    wrapMode: Text.Wrap
                }
                CheckBox {
                    id: again
                    width: parent.width
                    horizontalPadding: 0
                    text: Texts.doNotShowTutorialAgain
                    checked: true
                    onActiveFocusChanged: page.contentY = activeFocus ? page.contentHeight - page.height : 0
                }
            }
        }
        Item {
            id: keys
            anchors.bottom: parent.bottom
            width: parent.width
            height: tour.keySize

            Button {
                anchors { left: parent.left; leftMargin: -horizontalPadding }
                width: implicitContentWidth + 2 * horizontalPadding
                height: parent.height
                horizontalPadding: 12
                flat: true
                text: Texts.skipLabel
                textColor: Theme.mutedText
                font.weight: Font.Bold
                onClicked: tour.close()
            }
            ToolKey {
                visible: tour.index > 0
                anchors { right: next.left; rightMargin: 12 }
                width: height
                height: parent.height
                iconName: mirrored ? "arrow-right" : "arrow-left"
                color: Theme.surfaceText
                tip: Texts.backLabel
                onClicked: {
                    --tour.index
                    if (!visible)
                        next.forceActiveFocus()
                }
            }
            MainKey {
                id: next
                anchors.right: parent.right
                height: parent.height
                focus: true
                iconName: tour.isLast ? "check" : mirrored ? "arrow-left" : "arrow-right"
                text: tour.isLast ? Texts.doneLabel : Texts.nextLabel
                onClicked: tour.isLast ? tour.close() : ++tour.index
            }
        }
    }
}
