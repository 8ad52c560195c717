// The main action among the keys of a page or a dialog.
import Tarnwick.Ui

GradientActionButton {
    implicitHeight: Math.round(Sizes.scaledForWidth(44))
    horizontalPadding: 24
    font { pixelSize: Sizes.bodyText; letterSpacing: 0 }
}
