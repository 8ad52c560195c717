// Asks what a typed total doesn't tell: how many darts went for a double, and how many it took to
// end the leg. The match waits, so nothing closes the question but its answer.
import QtQuick
import Tarnwick.Screens

Dialog {
    id: questions

    required property X01Input input
    readonly property int fewestDarts: input.view.fewestDarts
    readonly property bool isLegEnded: fewestDarts > 0

    property int atDouble: -1 // until they are chosen
    property int used: -1
    readonly property int leastUsed: fewestDarts + Math.max(atDouble, 1) - 1 // all but the first missed

    function chooseAtDouble(darts) {
        atDouble = darts
        if (!isLegEnded)
            input.giveDarts(darts)
        else if (used > 0)
            used = Math.max(used, leastUsed)
    }

    visible: input.view.isAsking
    closePolicy: Popup.NoAutoClose
    verticalPadding: Sizes.scaledForWidth(20)
    onAboutToShow: atDouble = used = -1

    component Question: Label {
        width: column.width
        font { pixelSize: Sizes.titleText; bold: true }
        horizontalAlignment: Text.AlignHCenter
        wrapMode: Text.Wrap
    }
    component Answers: Row {
        id: answers

        property int first
        property int last
        property int least: first // that can be true
        property int chosen: -1
        signal choose(int darts)

        anchors.horizontalCenter: parent.horizontalCenter
        spacing: 20

        Repeater {
            model: answers.last - answers.first + 1

            AbstractButton {
                id: answer

                readonly property int darts: answers.first + index
                readonly property bool isChosen: darts === answers.chosen

                width: 54
                height: 54
                enabled: darts >= answers.least
                opacity: enabled ? 1 : 0.38
                Accessible.name: darts
                onClicked: answers.choose(darts)

                contentItem: Label {
                    text: answer.darts
                    color: answer.isChosen ? Theme.keyText : Theme.surfaceText
                    font { pixelSize: 26; bold: true }
                    horizontalAlignment: Text.AlignHCenter
                    verticalAlignment: Text.AlignVCenter
                }
                background: Rectangle {
                    radius: 10
                    color: answer.isChosen ? Theme.keyFill : Theme.faded(Theme.key, answer.down ? 0.3 : answer.hovered ? 0.15 : 0)
                    border { width: 2; color: answer.enabled ? Theme.key : Theme.outline }
                    FocusRing { visible: answer.visualFocus }
                }
            }
        }
    }

    Column {
        id: column
        width: Math.min(300, Sizes.width - 70)
        spacing: Math.min(20, Sizes.height / 27) // the last key is in reach in a low window too

        Question { text: Texts.dartsAtDouble }
        Answers {
            first: questions.isLegEnded ? 1 : 0
            last: questions.input.view.mostAtDouble
            chosen: questions.atDouble
            onChoose: darts => questions.chooseAtDouble(darts)
        }
        Question { visible: questions.isLegEnded; text: Texts.dartsUsedForCheckout }
        Answers {
            visible: questions.isLegEnded
            first: questions.fewestDarts
            last: 3
            least: questions.leastUsed
            chosen: questions.used
            onChoose: darts => questions.used = darts
        }
        Button {
            visible: questions.isLegEnded
            anchors.horizontalCenter: parent.horizontalCenter
            text: Texts.confirmLabel
            enabled: questions.atDouble > 0 && questions.used > 0
            onClicked: questions.input.giveDarts(questions.atDouble, questions.used)
        }
    }
}
