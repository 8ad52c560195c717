// Chooses between typing a visit as a total and entering it dart by dart.
import QtQuick
import Tarnwick.Screens

Row {
    id: selector

    required property X01Input input

    component Segment: AbstractButton {
        id: segment

        required property bool dartByDart
        required property string iconName
        required property string tip
        property real fill: dartByDart === selector.input.view.dartByDart ? 1 : 0

        Behavior on fill { NumberAnimation { duration: 200 } }

        width: selector.width / 2
        height: selector.height
        enabled: selector.input.view.canSwitchInput
        focusPolicy: Qt.TabFocus
        Accessible.role: Accessible.RadioButton
        Accessible.name: tip
        ToolTip.text: tip
        ToolTip.visible: hovered || visualFocus
        onClicked: selector.input.switchInput(dartByDart)

        contentItem: Icon {
            name: segment.iconName
            size: Sizes.scaledForWidth(20)
            color: !segment.enabled ? Theme.faded(Theme.surfaceText, 90 / 255) : segment.fill > 0.5 ? Theme.keyText : Theme.surfaceText
        }
        background: Panel {
            corners: segment.dartByDart === segment.mirrored ? Panel.TopLeft : Panel.TopRight
            radius: Sizes.scaledForWidth(12)
            color: Theme.faded(Theme.keyFill, segment.fill)
            borderWidth: 1
            borderColor: Theme.outline
            FocusRing { visible: segment.visualFocus; gap: -4; radius: 8 }
        }
    }

    Segment { objectName: "x01-score-input-numbers"; dartByDart: false; iconName: "calculator"; tip: Texts.numbersLabel }
    Segment { objectName: "x01-score-input-darts"; dartByDart: true; iconName: "bullseye"; tip: Texts.dartsLabel }
}
