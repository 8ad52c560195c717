import QtQuick
import QtQuick.Templates as T
import Tarnwick.Ui

T.AbstractButton {
    hoverEnabled: true
    containmentMask: TouchArea {}
    // By themselves, buttons only know the space bar.
    Keys.onReturnPressed: event => event.isAutoRepeat || clicked()
    Keys.onEnterPressed: event => event.isAutoRepeat || clicked()
}
