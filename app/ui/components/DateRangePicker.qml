// Picks the days from one to another, or a single one.
import QtQuick
import QtQuick.Templates as T
import Tarnwick.Ui

Dialog {
    id: picker

    property var range // a DayRange
    property alias untilToday: calendar.untilToday
    signal picked(var range)

    readonly property int side: Math.round(Sizes.scaledForWidth(39)) // of a day
    readonly property int gap: Math.round(Sizes.scaledForWidth(34))
    readonly property bool isWide: Sizes.width >= 14 * side + gap + 2 * horizontalPadding

    implicitWidth: months.width + 2 * horizontalPadding
    horizontalPadding: Math.round(Sizes.scaledForWidth(24))
    bottomPadding: horizontalPadding
    title: calendar.title
    onAboutToShow: calendar.range = range

    header: DialogTitleBar {
        title: picker.title
        titleSize: Math.round(Sizes.scaledForWidth(18.5))
        onClosed: picker.reject()
    }

    RangeCalendar {
        id: calendar
        language: Texts.language
        monthCount: picker.isWide ? 2 : 1
    }

    component Turner: IconButton {
        side: Math.round(Sizes.scaledForWidth(34))
        anchors.verticalCenter: parent.verticalCenter
    }

    Column {
        spacing: Math.round(Sizes.scaledForWidth(18))

        T.Control {
            id: months

            implicitWidth: implicitContentWidth
            implicitHeight: implicitContentHeight
            focus: true
            focusPolicy: Qt.StrongFocus
            Keys.onLeftPressed: calendar.moveCursor(mirrored ? 1 : -1)
            Keys.onRightPressed: calendar.moveCursor(mirrored ? -1 : 1)
            Keys.onUpPressed: calendar.moveCursor(-7)
            Keys.onDownPressed: calendar.moveCursor(7)
            Keys.onSpacePressed: calendar.pick(calendar.cursor)
            Keys.onReturnPressed: calendar.pick(calendar.cursor)
            Keys.onEnterPressed: calendar.pick(calendar.cursor)
            Keys.onPressed: event => {
                if (event.key === Qt.Key_PageUp || event.key === Qt.Key_PageDown) {
                    calendar.turnPages(event.key === Qt.Key_PageUp ? -1 : 1)
                    event.accepted = true
                }
            }

            contentItem: Row {
                spacing: picker.gap

                Repeater {
                    model: calendar.monthCount

                    Column {
                        id: page

                        readonly property var month: calendar.months[index]

                        width: 7 * picker.side

                        Item {
                            width: parent.width
                            height: Math.round(Sizes.scaledForWidth(34))

                            Turner {
                                anchors.left: parent.left
                                visible: index === 0
                                iconName: months.mirrored ? "chevron-right" : "chevron-left"
                                tip: Texts.backLabel
                                onClicked: calendar.turnPages(-1)
                            }
                            Label {
                                anchors.centerIn: parent
                                text: page.month.name
                                font { bold: true; pixelSize: Sizes.largeText }
                            }
                            Turner {
                                anchors.right: parent.right
                                visible: index === calendar.monthCount - 1 && calendar.hasNextMonth
                                iconName: months.mirrored ? "chevron-left" : "chevron-right"
                                tip: Texts.nextLabel
                                onClicked: calendar.turnPages(1)
                            }
                        }
                        Row {
                            Repeater {
                                model: calendar.weekdays

                                Label {
                                    width: picker.side
                                    height: Math.round(Sizes.scaledForWidth(26))
                                    text: modelData
                                    color: Theme.mutedText
                                    font { pixelSize: Sizes.smallText; weight: Font.Medium }
                                    fontSizeMode: Text.HorizontalFit
                                    minimumPixelSize: 10
                                    horizontalAlignment: Text.AlignHCenter
                                    verticalAlignment: Text.AlignVCenter
                                }
                            }
                        }
                        Grid {
                            columns: 7

                            Repeater {
                                model: 42

                                Item {
                                    width: picker.side
                                    height: picker.side

                                    Loader {
                                        readonly property int place: index - page.month.daysBefore
                                        readonly property int day: page.month.firstDay + place
                                        readonly property int column: index % 7

                                        anchors.fill: parent
                                        active: place >= 0 && place < page.month.length
                                        sourceComponent: dayKey
                                    }
                                }
                            }
                        }
                    }
                }
            }
        }

        Item {
            width: months.width // the column's own never shrinks
            height: confirm.height

            Button {
                id: today
                anchors { left: parent.left; verticalCenter: parent.verticalCenter }
                visible: picker.untilToday
                flat: true
                horizontalPadding: 12
                text: Texts.todayLabel
                onClicked: calendar.showToday()
            }
            MainKey {
                id: confirm
                anchors.horizontalCenter: picker.untilToday ? undefined : parent.horizontalCenter
                anchors.right: picker.untilToday ? parent.right : undefined
                width: Math.min(Math.round(Sizes.scaledForWidth(203)), parent.width - (picker.untilToday ? today.width + 8 : 0))
                iconName: "check"
                text: Texts.confirmLabel
                onClicked: {
                    picker.picked(calendar.range)
                    picker.close()
                }
            }
        }
    }

    Component {
        id: dayKey

        AbstractButton {
            id: key

            readonly property int day: parent.day
            readonly property bool isFirst: day === calendar.firstDay
            readonly property bool isLast: day === calendar.lastDay
            readonly property bool isEnd: isFirst || isLast
            readonly property real inset: 3

            text: parent.place + 1
            enabled: !picker.untilToday || day <= calendar.today
            focusPolicy: Qt.NoFocus // the months have the keyboard
            onClicked: calendar.pick(day)

            contentItem: Label {
                text: key.text
                opacity: key.enabled ? 1 : 0.35
                color: key.isEnd ? Theme.keyText : Theme.surfaceText
                font { weight: key.isEnd ? Font.Bold : Font.Medium; pixelSize: Sizes.bodyText }
                horizontalAlignment: Text.AlignHCenter
                verticalAlignment: Text.AlignVCenter
            }
            background: Item {
                Panel { // the range, which begins and ends round, as its rows do
                    readonly property int start: key.mirrored ? Panel.Right : Panel.Left
                    readonly property int end: Panel.All - start

                    anchors { fill: parent; topMargin: key.inset; bottomMargin: key.inset }
                    anchors.leftMargin: (key.mirrored ? key.isLast : key.isFirst) ? key.inset : 0
                    anchors.rightMargin: (key.mirrored ? key.isFirst : key.isLast) ? key.inset : 0
                    visible: key.day >= calendar.firstDay && key.day <= calendar.lastDay
                    radius: height / 2
                    corners: (key.isFirst || key.parent.column === 0 ? start : 0) | (key.isLast || key.parent.column === 6 ? end : 0)
                    color: Theme.faded(Theme.key, 0.28)
                }
                Rectangle {
                    anchors { fill: parent; margins: key.inset }
                    radius: width / 2
                    color: key.isEnd ? Theme.keyFill : Theme.faded(Theme.surfaceText, key.down ? 0.16 : key.hovered ? 0.08 : 0)
                }
                Panel {
                    anchors { fill: parent; margins: key.inset }
                    visible: key.day === calendar.today && !key.isEnd
                    radius: width / 2
                    borderWidth: 1.5
                    borderColor: Theme.key
                }
                FocusRing {
                    visible: months.visualFocus && key.day === calendar.cursor
                    gap: 0
                    radius: width / 2
                }
            }
        }
    }
}
