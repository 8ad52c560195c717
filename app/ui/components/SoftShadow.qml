// A blurred shadow below a rounded box. Place it before the box.
import QtQuick
import Tarnwick.Ui

BlurredBox {
    required property Item box
    property real drop: 4

    anchors { fill: box; margins: -blur / 2; topMargin: drop - blur / 2; bottomMargin: -drop - blur / 2 }
}
