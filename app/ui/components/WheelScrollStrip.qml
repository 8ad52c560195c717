// Inside a horizontal list: lets an ordinary mouse wheel move it sideways.
import QtQuick

WheelHandler {
    required property Flickable strip

    target: null
    acceptedDevices: PointerDevice.Mouse | PointerDevice.TouchPad
    onWheel: event => {
        const onwards = strip.effectiveLayoutDirection === Qt.RightToLeft ? -1 : 1
        const turn = onwards * event.angleDelta.y || event.angleDelta.x
        const end = Math.max(0, strip.contentWidth - strip.width)
        strip.contentX = strip.originX + Math.max(0, Math.min(end, strip.contentX - strip.originX - turn))
    }
}
