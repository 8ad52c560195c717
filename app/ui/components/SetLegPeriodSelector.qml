// Chooses a set, and a leg of it where there are legs to choose from.
import Tarnwick.Ui

JoinedChips {
    id: selector

    property alias sets: selector.choices
    property alias legs: selector.details
    signal setChosen(string set)
    signal legChosen(string leg)

    caption: Texts.setLabel
    detailCaption: Texts.legLabel
    onChosen: value => setChosen(value)
    onDetailChosen: value => legChosen(value)
}
