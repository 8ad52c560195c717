// Selects all rows of a PagedList, or none of them when all are.
import Tarnwick.Ui

ToolKey {
    required property PagedList list

    iconName: list?.allSelected ? "check" : "check-double"
    color: "#FF9800"
    tip: Texts.selectDeselectAllParticipants
    onClicked: list.toggleAll()
}
