// An icon in the size and colour of ordinary text, unless told otherwise.
import Tarnwick

Glyph {
    size: Sizes.scaledForWidth(18)
    color: Theme.surfaceText
}
