// A few words to the makers. They go to the service for reports or, when that fails, into a mail.
import QtQuick
import QtQuick.Layouts
import Tarnwick.Screens

FormPage {
    id: screen

    property Page page
    property bool sending: form.submitting
    readonly property alias form: form
    readonly property string contactAddress: Settings.preference("contact_address")
    readonly property bool upright: width < 600
    readonly property real fieldHeight: Math.round(Sizes.scaledForWidth(44))

    sidePadding: Math.max(15, (width - Math.round(Sizes.scaledForWidth(678))) / 2)
    topPadding: 0
    bottomPadding: 18

    // In place of an earlier notice, which is out of date.
    function tell(kind, text) {
        Toasts.close()
        Toasts.showToast(kind, text)
    }

    FeedbackFormModel {
        id: form
        onSucceeded: {
            screen.tell("success", Texts.feedbackSentSuccess)
            message.clear()
            sentNow.start()
        }
        onRefused: screen.tell("error", Texts.directSubmissionFailed)
        onFailed: screen.tell("error", Texts.fill(Texts.emailClientOpenFailed, { address: screen.contactAddress }))
    }

    // The second click of a double click comes when the first one's message may have arrived.
    Timer {
        id: sentNow
        interval: Qt.styleHints.mouseDoubleClickInterval
    }

    component Caption: Column {
        property alias title: title.text
        property alias hint: hint.text

        spacing: 2

        Label {
            id: title
            width: parent.width
            font.weight: Font.Medium
            wrapMode: Text.Wrap
        }
        Label {
            id: hint
            width: parent.width
            color: Theme.mutedText
            font.pixelSize: Sizes.smallText
            wrapMode: Text.Wrap
        }
    }

    Column {
        id: column

        property real rise: 0

        width: parent.width
        spacing: 16
        opacity: 0
        transform: Translate { y: (1 - column.rise) * 0.08 * column.height }

        ParallelAnimation {
            running: true
            NumberAnimation {
                target: column; property: "opacity"; to: 1; duration: 600
                easing { type: Easing.BezierSpline; bezierCurve: [0, 0, 0.58, 1, 1, 1] }
            }
            NumberAnimation {
                target: column; property: "rise"; to: 1; duration: 600
                easing { type: Easing.BezierSpline; bezierCurve: [0.215, 0.61, 0.355, 1, 1, 1] }
            }
        }

        Label {
            id: heading
            width: parent.width
            height: Math.round(implicitHeight)
            text: Texts.contactLabel
            font { bold: true; pixelSize: Sizes.headlineText }
            horizontalAlignment: Text.AlignHCenter
        }
        SurfaceBox {
            id: intro
            width: parent.width
            height: welcome.height + 2 * 14
            radius: 16

            Icon {
                id: mark
                anchors { left: parent.left; leftMargin: 24; verticalCenter: parent.verticalCenter }
                name: "circle-question"
                size: Math.round(Sizes.scaledForWidth(32))
                color: Theme.keyInk
            }
            Column {
                id: welcome
                anchors { left: mark.right; leftMargin: 22; right: parent.right; rightMargin: 24; verticalCenter: parent.verticalCenter }
                spacing: 4

                Label {
                    width: parent.width
                    text: Texts.loveToHearFromYou
                    font { bold: true; pixelSize: Sizes.largeText }
                    wrapMode: Text.Wrap
                }
                Label {
                    width: parent.width
                    text: Texts.fillOutFormToEmail
                    color: Theme.mutedText
                    wrapMode: Text.Wrap
                }
            }
        }
        Grid {
            id: fields

            readonly property real fieldWidth: screen.upright ? width : (width - columnSpacing) / 2

            width: parent.width
            columns: screen.upright ? 1 : 2
            columnSpacing: 16
            rowSpacing: column.spacing

            FormField {
                width: fields.fieldWidth
                label: Texts.whatIsThisAbout

                AppDropdownField {
                    width: parent.width
                    height: screen.fieldHeight
                    items: form.topics
                    value: form.topic
                    itemLabel: topic => Texts[topic + "Label"]
                    itemBuilder: Label {
                        text: Texts[parent.choice + "Label"]
                        font { bold: parent.current; pixelSize: Sizes.largeText }
                        verticalAlignment: Text.AlignVCenter
                        elide: Text.ElideRight
                    }
                    onChosen: topic => form.topic = topic
                }
            }
            FormField {
                width: fields.fieldWidth
                label: Texts.yourEmailAddress
                message: ({ text: form.emailError })

                TextField {
                    id: email

                    readonly property real iconSpace: Math.round(Sizes.scaledForWidth(40))
                    readonly property bool mirrored: LayoutMirroring.enabled

                    width: parent.width
                    height: screen.fieldHeight
                    leftPadding: mirrored ? 16 : iconSpace
                    rightPadding: mirrored ? iconSpace : 16
                    font.pixelSize: Sizes.largeText
                    placeholderText: Texts.emailFieldHint
                    inputMethodHints: Qt.ImhEmailCharactersOnly
                    invalid: form.emailError
                    Accessible.name: Texts.yourEmailAddress

                    Icon {
                        anchors { left: parent.left; leftMargin: 15; verticalCenter: parent.verticalCenter }
                        name: "envelope"
                        color: Theme.mutedText
                    }
                }
            }
        }
        FormField {
            id: words

            // What the page has left.
            readonly property real room: screen.height - screen.topPadding - screen.bottomPadding - heading.height - intro.height
                                         - fields.height - extras.height - send.height - 5 * column.spacing

            width: parent.width
            label: Texts.messageLabel
            message: ({ text: form.messageError })

            FieldBox {
                width: parent.width
                height: Math.round(Math.max(140, Math.min(220, words.room - (form.messageError ? 2 : 1) * 24)))
                field: message

                Flickable {
                    id: writing
                    anchors { fill: parent; margins: 2 }
                    contentHeight: message.height
                    clip: true
                    boundsBehavior: Flickable.StopAtBounds
                    ScrollBar.vertical: ScrollBar {}

                    TextArea {
                        id: message

                        readonly property bool invalid: form.messageError

                        width: writing.width
                        height: Math.max(implicitHeight, writing.height)
                        readOnly: screen.sending // it is cleared once it has arrived
                        background: null
                        font.pixelSize: Sizes.largeText
                        placeholderText: Texts.feedbackMessageHint
                        Accessible.name: Texts.messageLabel
                        onCursorRectangleChanged: {
                            const bottom = cursorRectangle.y + cursorRectangle.height + bottomPadding
                            writing.contentY = Math.max(bottom - writing.height, Math.min(writing.contentY, cursorRectangle.y - topPadding))
                        }
                    }
                }
            }
        }
        SurfaceBox {
            id: extras
            width: parent.width
            height: rows.height
            radius: 16

            Column {
                id: rows
                x: 20
                width: parent.width - 2 * x

                RowLayout {
                    width: parent.width
                    height: Math.max(68, implicitHeight + 20)
                    spacing: 16

                    Caption { Layout.fillWidth: true; title: Texts.includeDiagnostics; hint: Texts.diagnosticsDescription }
                    Switch {
                        padding: 0
                        Accessible.name: Texts.includeDiagnostics
                        checked: form.includesDiagnostics
                        onToggled: form.includesDiagnostics = checked
                    }
                }
                Rectangle {
                    width: parent.width
                    height: 1
                    visible: form.includesMatch
                    color: Theme.faded(Theme.surfaceText, 0.12)
                }
                RowLayout {
                    width: parent.width
                    height: Math.max(75, implicitHeight + 16)
                    visible: form.includesMatch
                    spacing: 18

                    Icon { name: "gamepad"; size: 24; color: Theme.keyInk }
                    Caption { Layout.fillWidth: true; title: Texts.matchDiagnosticsAttached; hint: Texts.matchDiagnosticsInfo }
                    GradientActionButton {
                        implicitHeight: 44
                        horizontalPadding: 16
                        radius: 12
                        filled: false
                        font { pixelSize: Sizes.bodyText; weight: Font.Medium; letterSpacing: 0 }
                        iconName: "copy"
                        text: Texts.copyLogs
                        onClicked: {
                            form.copyMatchReport()
                            screen.tell("success", "Match diagnostics copied to clipboard")
                        }
                    }
                }
            }
        }
        Item {
            id: send
            width: parent.width
            height: Math.round(Sizes.scaledForWidth(47))

            MainKey {
                anchors.centerIn: parent
                width: Math.min(parent.width, Math.round(Sizes.scaledForWidth(271)))
                height: parent.height
                visible: !screen.sending
                enabled: screen.contactAddress // else a failed delivery would end in a mail to nobody
                iconName: "paper-plane"
                text: Texts.submitFeedbackButton
                onClicked: {
                    if (!sentNow.running)
                        form.submit(email.text, message.text, `[${Texts[form.topic + "Label"]}] ${Texts.appTitle} ${Texts.contactLabel}`)
                }
            }
            BusyIndicator {
                anchors.centerIn: parent
                height: parent.height
                width: height
                visible: screen.sending
            }
        }
    }
}
