import QtQuick
import QtQuick.Templates as T
import Tarnwick.Ui

T.Label {
    font { family: Sizes.fontFamily; pixelSize: Sizes.bodyText }
    color: Theme.surfaceText
    linkColor: Theme.keyInk
    // Set, so that it is mirrored: by itself it would follow the script of the text.
    horizontalAlignment: Text.AlignLeft
}
