// For deleting the selected rows of a PagedList; the page asks first.
import Tarnwick.Ui

ToolKey {
    required property PagedList list

    enabled: list?.selectedCount > 0
    iconName: "trash"
    color: "#EF5350"
    tip: Texts.removeSelectedParticipants
}
