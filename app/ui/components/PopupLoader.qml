// Makes a drawer or a sheet when it is asked for, and lets go of it once it has closed.
import QtQuick

Loader {
    id: loader

    function open() {
        active = true
    }

    active: false
    onLoaded: item.open()

    Connections {
        target: loader.item
        function onClosed() {
            loader.active = false
        }
    }
}
