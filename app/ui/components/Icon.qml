// An icon in the size and colour of ordinary text, unless told otherwise.
import Tarnwick.Ui

Glyph {
    size: Sizes.scaledForWidth(18)
    color: Theme.surfaceText
}
