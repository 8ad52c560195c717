// A square key with an icon, as they stand beside the main action of a page.
import QtQuick
import Tarnwick.Ui

AbstractButton {
    id: key

    property string iconName
    property color color: Theme.keyInk
    property string tip

    implicitWidth: Math.round(Sizes.scaledForWidth(44))
    implicitHeight: implicitWidth
    Accessible.name: tip
    ToolTip.text: tip
    ToolTip.visible: tip && (hovered || visualFocus)

    contentItem: Icon {
        name: key.iconName
        color: key.enabled ? key.color : Theme.faded(Theme.surfaceText, 0.38)
    }
    background: SurfaceBox { control: key }
}
