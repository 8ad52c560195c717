// A ring of dots that runs round once in 1.4 s.
import QtQuick
import QtQuick.Templates as T
import Tarnwick.Ui

T.BusyIndicator {
    id: control

    implicitWidth: 40
    implicitHeight: 40

    contentItem: Item {
        Repeater {
            model: 8
            Rectangle {
                readonly property real turn: index / 8 * 2 * Math.PI

                width: parent.width * 0.16
                height: width
                radius: width / 2
                x: (parent.width - width) / 2 * (1 + Math.sin(turn))
                y: (parent.height - height) / 2 * (1 - Math.cos(turn))
                color: Theme.key
                opacity: 0.15 + 0.85 * index / 7
            }
        }
        RotationAnimator on rotation {
            from: 0
            to: 360
            duration: 1400
            loops: Animation.Infinite
            running: control.running && control.visible
        }
    }
}
