// Every shared control, in the states that matter.
import QtQuick
import QtQuick.Layouts
import Tarnwick.Screens

PageFrame {
    isDetailPage: true

    component Card: Rectangle {
        default property alias content: column.data
        Layout.fillWidth: true
        Layout.preferredWidth: 1
        Layout.alignment: Qt.AlignTop
        implicitHeight: column.implicitHeight + 32
        radius: 16
        color: Theme.surface2
        ColumnLayout {
            id: column
            anchors { fill: parent; margins: 16 }
            spacing: 12
        }
    }

    PageHeaderActions {
        HeaderIconButton { iconName: "pen"; tip: Texts.editLabel }
        HeaderIconButton { iconName: "trash"; enabled: false }
    }

    GridLayout {
        width: parent.width
        columns: Sizes.isLandscape ? 3 : 2
        columnSpacing: 10
        rowSpacing: 10

        Card {
            Flow {
                Layout.fillWidth: true
                spacing: 10
                Button { text: Texts.saveLabel }
                Button { text: Texts.addLabel; iconName: "plus"; outlined: true }
                Button { text: Texts.closeLabel; flat: true }
                Button { text: Texts.resume; enabled: false }
            }
            GradientActionButton {
                Layout.fillWidth: true
                text: Texts.startGameLabel.toUpperCase()
            }
            GradientActionButton {
                Layout.fillWidth: true
                text: Texts.startGameLabel.toUpperCase()
                enabled: false
            }
            Flow {
                Layout.fillWidth: true
                spacing: 10
                Switch { checked: true; text: Texts.showTutorialTitle }
                Switch {}
                Switch { enabled: false; checked: true }
                CheckBox { checked: true; text: Texts.neverShowAgain }
                CheckBox {}
                CheckBox { tristate: true; checkState: Qt.PartiallyChecked }
            }
            Slider { Layout.fillWidth: true; value: 0.6 }
        }
        Card {
            SegmentedSelector {
                Layout.fillWidth: true
                segments: [{ value: 1, label: Texts.straightLabel }, { value: 2, label: Texts.outModeDouble }, { value: 3, label: Texts.masterLabel }]
                selected: [2]
                onSelectionRequested: selection => selected = selection
            }
            SegmentedSelector {
                Layout.fillWidth: true
                segments: Array.from({ length: 10 }, (_, i) => ({ value: i, label: String(11 + i), enabled: i !== 4 }))
                selected: [1, 6]
                multiSelect: true
                wrap: true
                onSelectionRequested: selection => selected = selection
            }
            LabeledFieldRow {
                Layout.fillWidth: true
                label: Texts.legsLabel
                CustomNumberField { value: "3"; onEdited: text => value = text }
            }
            LabeledFieldRow {
                Layout.fillWidth: true
                label: Texts.outModeLabel
                AppDropdownField {
                    Layout.fillWidth: true
                    items: [Texts.straightLabel, Texts.outModeDouble, Texts.masterLabel]
                    value: Texts.outModeDouble
                    onChosen: item => value = item
                }
            }
            LabeledFieldRow {
                Layout.fillWidth: true
                vertical: true
                label: Texts.nameLabel
                TextField { Layout.fillWidth: true; placeholderText: Texts.searchPlayersHint }
                TextField {
                    Layout.fillWidth: true
                    text: "Ann"
                    ClearFieldButton { anchors { right: parent.right; rightMargin: 6; verticalCenter: parent.verticalCenter } tip: Texts.closeLabel }
                }
            }
            TextArea { Layout.fillWidth: true; text: "Ann\nBob" }
        }
        Card {
            ReorderList {
                Layout.fillWidth: true
                rows: [
                    { name: "Ann", color: "#42A5F5" },
                    { name: "The Checkout Kings of Tarnwick", color: "#FFB300", icon: "users", editable: true }
                ]
                places: 3
            }
            GridLayout {
                columns: 5
                Layout.fillWidth: true
                Repeater {
                    model: 5
                    PadNumberKey { Layout.fillWidth: true; text: 16 + index; enabled: index !== 1; highlighted: index === 2 }
                }
                DartModifierKey { Layout.fillWidth: true; prefix: "D"; highlighted: true }
                DartModifierKey { Layout.fillWidth: true; prefix: "T"; modifierColor: "#FFB300" }
                PadIconButton { Layout.fillWidth: true; iconName: "rotate-left" }
                PadIconButton { Layout.fillWidth: true; iconName: "chart-line"; highlighted: true }
                PadIconButton { Layout.fillWidth: true; iconName: "check"; enabled: false }
            }
            RowLayout {
                spacing: 20
                BusyIndicator {}
                Rectangle {
                    width: 60; height: 60; radius: 16; color: Theme.surface4
                    CornerMarker { anchors { right: parent.right; top: parent.top } color: Theme.key }
                    CornerMarker { anchors { right: parent.right; bottom: parent.bottom } color: Theme.error; atBottom: true }
                }
                DialogActionRow { text: Texts.submitLabel; offerSave: true }
            }
        }
    }

    ToastHost {
        anchors.fill: parent
        Component.onDestruction: Toasts.close()
        Component.onCompleted: Toasts.showToast("success", Texts.statisticsExportedSuccessfully)
    }
}
