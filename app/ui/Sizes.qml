// How large things are drawn: everything grows with the window's shorter side, in three steps.
pragma Singleton
import QtQuick
import Tarnwick.L10n

QtObject {
    // The root window keeps these at its own size.
    property real width: 1280
    property real height: 720

    readonly property real shorterSide: Math.min(width, height)
    readonly property bool isWideScreen: shorterSide >= 600
    readonly property bool isLandscape: width > height
    readonly property real widthScaleFactor: shorterSide >= 900 ? 1.3 : isWideScreen ? 1.18 : 1
    readonly property real textScale: shorterSide >= 900 ? 1.28 : isWideScreen ? 1.18 : 1

    readonly property string fontFamily: Texts.fontFamily
    // Whole pixels: of a fraction, some bindings would take the next pixel and some cut it off.
    readonly property real smallText: Math.round(12 * textScale)
    readonly property real bodyText: Math.round(14 * textScale)
    readonly property real largeText: Math.round(16 * textScale)
    readonly property real titleText: Math.round(22 * textScale)
    readonly property real headlineText: Math.round(28 * textScale)

    // What a dialog and its buttons have at most.
    readonly property real dialogWidth: Math.min(width - 32, scaledForWidth(480))

    // On both sides of a column of settings, which gets no wider than 1040.
    readonly property real setupHorizontalPadding: (isWideScreen ? 20 : 14) + Math.max(0, width - 1040) / 2

    function scaledForWidth(size, cap = 1.3) {
        return size * Math.min(cap, widthScaleFactor)
    }

    // The size for narrow windows is taken as it is.
    function responsiveValue(narrow, wide, cap = 1.3) {
        return isWideScreen ? scaledForWidth(wide, cap) : narrow
    }
}
