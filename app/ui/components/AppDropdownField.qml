// Chooses one of a list of items of any kind. `itemBuilder` shows an item where a text won't do: it
// reads `choice`, the item, and `current`, whether it is the chosen one.
import QtQuick
import Tarnwick.Ui

ComboBox {
    id: field

    property alias items: field.model
    property var value
    property var itemLabel: item => item ?? ""
    property Component itemBuilder
    signal chosen(var value)

    currentIndex: items.indexOf(value)
    Accessible.name: itemLabel(value)
    onActivated: index => {
        const item = items[index]
        currentIndex = Qt.binding(() => items.indexOf(value)) // whoever hears of it may keep the value
        chosen(item)
    }

    component Entry: Loader {
        property var choice
        property bool current

        sourceComponent: field.itemBuilder ?? plain
        Component {
            id: plain
            Label {
                text: field.itemLabel(choice)
                font.bold: current
                verticalAlignment: Text.AlignVCenter
                elide: Text.ElideRight
            }
        }
    }

    contentItem: Entry {
        choice: field.value
    }

    delegate: ItemDelegate {
        width: ListView.view.width
        highlighted: field.highlightedIndex === index
        Accessible.name: field.itemLabel(modelData)
        contentItem: Entry {
            choice: modelData
            current: index === field.currentIndex
        }
    }
}
