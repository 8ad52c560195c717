// Somebody who takes part: their place in the order, avatar, name, and what can be done with them.
import QtQuick
import QtQuick.Layouts
import Tarnwick.Ui

Item {
    id: row

    property string name
    property color color
    property string iconName: "user"
    property int place // 0 where the order doesn't matter
    property string placeIcon // stands there in its stead
    property bool editable: false
    property bool deletable: false
    property bool keysInTabOrder: true
    signal editRequested
    signal deleteRequested

    implicitWidth: Sizes.scaledForWidth(320)
    implicitHeight: Math.round(Sizes.scaledForWidth(46))

    component Key: IconButton {
        side: Sizes.scaledForWidth(34)
        iconSize: Sizes.scaledForWidth(15)
        color: Theme.mutedText
        focusPolicy: row.keysInTabOrder ? Qt.StrongFocus : Qt.NoFocus
    }

    RowLayout {
        anchors { fill: parent; leftMargin: row.place ? 8 : 10; rightMargin: 8 }
        spacing: 4

        Item {
            visible: row.place
            implicitWidth: 16
            implicitHeight: 16
            Label {
                anchors.centerIn: parent
                visible: !row.placeIcon
                text: row.place
                color: Theme.mutedText
                font { bold: true; pixelSize: Sizes.smallText }
            }
            Icon { anchors.centerIn: parent; name: row.placeIcon; size: 16; color: Theme.keyInk }
        }
        Avatar { Layout.leftMargin: row.place ? 4 : 0; iconName: row.iconName; personColor: row.color }
        Label {
            Layout.fillWidth: true
            Layout.leftMargin: 8
            text: row.name
            font { weight: Font.Medium; pixelSize: Sizes.largeText }
            elide: Text.ElideRight
        }
        Key {
            visible: row.editable
            iconName: "pen"
            tip: Texts.editLabel
            onClicked: row.editRequested()
        }
        Key {
            visible: row.deletable
            iconName: "xmark"
            tip: Texts.removeLabel
            onClicked: row.deleteRequested()
        }
    }
}
