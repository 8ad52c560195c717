// Asks what becomes of a match that isn't finished; one of the two answers loses it. The dialog stays
// open until its owner closes it: both answers may take time, and fail.
import QtQuick
import Tarnwick.Ui

Dialog {
    id: dialog

    property string text
    property string discardLabel
    property string keepLabel
    signal discardRequested
    signal keepRequested

    closePolicy: Popup.CloseOnEscape

    header: DialogTitleBar {
        title: dialog.title
        titleSize: Sizes.headlineText
        onClosed: dialog.reject()
    }

    Label {
        x: (dialog.availableWidth - width) / 2
        // Not of the dialog's own width, which follows from the text.
        width: Math.min(Sizes.dialogWidth - 2 * dialog.horizontalPadding, Sizes.scaledForWidth(400))
        text: dialog.text
        font.pixelSize: Sizes.largeText * 1.15
        color: Theme.mutedText
        horizontalAlignment: Text.AlignHCenter
        wrapMode: Text.Wrap
    }

    footer: DialogButtonBox {
        component Answer: Button {
            implicitWidth: Math.max(Sizes.scaledForWidth(190), implicitContentWidth + 2 * horizontalPadding)
            implicitHeight: Sizes.scaledForWidth(50)
            font.pixelSize: Sizes.largeText * 1.15
            DialogButtonBox.buttonRole: DialogButtonBox.ActionRole
        }
        verticalPadding: Sizes.scaledForWidth(24)

        Answer {
            text: dialog.discardLabel
            color: "#C62828"
            textColor: "white"
            onClicked: dialog.discardRequested()
        }
        Answer {
            text: dialog.keepLabel
            onClicked: dialog.keepRequested()
        }
    }
}
