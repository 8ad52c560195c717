// Marks a card's corner, following its rounding: the card of whoever throws.
import QtQuick
import QtQuick.Shapes

Shape {
    property alias color: path.fillColor
    property bool atBottom: false
    readonly property bool mirrored: LayoutMirroring.enabled

    width: 26
    height: 26
    layer { enabled: true; samples: 4 } // by themselves, shapes have ragged edges
    transform: Scale { origin { x: 13; y: 13 } xScale: mirrored ? -1 : 1; yScale: atBottom ? -1 : 1 }

    ShapePath {
        id: path
        strokeWidth: -1
        PathSvg { path: "M 0 0 H 10 A 16 16 0 0 1 26 16 V 26 Z" }
    }
}
