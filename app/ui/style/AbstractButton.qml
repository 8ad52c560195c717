import QtQuick
import QtQuick.Templates as T

T.AbstractButton {
    hoverEnabled: true
    // By themselves, buttons only know the space bar.
    Keys.onReturnPressed: event => event.isAutoRepeat || clicked()
    Keys.onEnterPressed: event => event.isAutoRepeat || clicked()
}
