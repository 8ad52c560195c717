// Selects all rows of a PagedList, or none of them when all are.
import Tarnwick.Ui

ToolKey {
    required property PagedList list

    iconName: list?.allSelected ? "check" : "check-double"
    color: Theme.dark ? "#FF9800" : "#C57500"
    tip: Texts.selectDeselectAllParticipants
    onClicked: list.toggleAll()
}
