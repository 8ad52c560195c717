// Inside a page: puts its children into the header of the page's frame for as long as it lives.
import QtQuick
import Tarnwick.Shell

Item {
    default property list<Item> actions

    Component.onCompleted: {
        let frame = parent
        while (frame && !frame.headerActions)
            frame = frame.parent
        for (const action of frame ? Array.from(actions) : [])
            action.parent = frame.headerActions
    }
}
