// A chart below its title, which opens and closes it.
import QtQuick
import Tarnwick.Screens

Item {
    id: card

    property var section   // a ChartSection
    property var types: [] // the names of lowest, average and highest
    property int type
    property bool takesWheel: false
    signal toggled
    signal typeChosen(int type)

    readonly property bool isOpen: section?.isOpen ?? false
    readonly property real inset: Math.round(Sizes.scaledForWidth(15))

    implicitHeight: header.height + fold.height

    SurfaceBox {
        anchors.fill: parent
        radius: 14
    }
    AbstractButton {
        id: header

        width: parent.width
        height: Math.round(Sizes.scaledForWidth(39))
        text: card.section?.title ?? ""
        onClicked: card.toggled()

        contentItem: Item {
            Label {
                anchors { left: parent.left; leftMargin: card.inset; right: arrow.left; rightMargin: 12 + (typeKeys.visible ? typeKeys.width : 0); verticalCenter: parent.verticalCenter }
                text: header.text
                font { pixelSize: Sizes.largeText; weight: Font.DemiBold }
                fontSizeMode: Text.HorizontalFit
                minimumPixelSize: Sizes.smallText
                elide: Text.ElideRight
            }
            Icon {
                id: arrow
                anchors { right: parent.right; rightMargin: card.inset; verticalCenter: parent.verticalCenter }
                name: header.mirrored ? "chevron-left" : "chevron-right"
                size: Math.round(Sizes.scaledForWidth(14))
                color: Theme.mutedText
                rotation: card.isOpen ? header.mirrored ? -90 : 90 : 0
                Behavior on rotation { NumberAnimation { duration: 200 } }
            }
        }
        background: Rectangle {
            radius: 14
            color: Theme.faded(Theme.surfaceText, header.down ? 0.1 : header.hovered ? 0.05 : 0)
            FocusRing { visible: header.visualFocus; gap: 0; radius: 14 }
        }
    }
    SegmentedSelector {
        id: typeKeys
        anchors { right: parent.right; rightMargin: card.inset + Math.round(Sizes.scaledForWidth(26)); verticalCenter: header.verticalCenter }
        visible: card.isOpen && card.section.hasTypes
        width: Math.round(Sizes.scaledForWidth(224))
        rowHeight: Math.round(Sizes.scaledForWidth(29))
        segments: card.types.map((label, value) => ({ label: label, value: value }))
        selected: [card.type]
        onSelectionRequested: selection => card.typeChosen(selection[0])
    }

    Item {
        id: fold

        y: header.height
        width: parent.width
        height: card.isOpen ? body.height : 0
        visible: height > 0
        enabled: card.isOpen
        clip: true
        Behavior on height {
            NumberAnimation { duration: 200; easing { type: Easing.BezierSpline; bezierCurve: [0.25, 0.1, 0.25, 1, 1, 1] } }
        }

        Loader {
            id: body
            active: card.isOpen || fold.visible
            x: card.inset
            width: parent.width - 2 * x

            sourceComponent: ChartItem {
                id: chart

                chart: card.section.chart
                implicitHeight: Math.round(headHeight + Sizes.scaledForWidth(232))
                activeFocusOnTab: true
                Accessible.role: Accessible.Chart
                Accessible.name: header.text
                font.family: Sizes.fontFamily
                textColor: Theme.surfaceText
                mutedColor: Theme.mutedText
                groundColor: Theme.dark ? Theme.surface1 : Theme.surface
                textScale: Sizes.scaledForWidth(1) / 1.18
                mirrored: LayoutMirroring.enabled
                takesWheel: card.takesWheel

                PinchHandler {
                    property real before: 1

                    target: null
                    onActiveChanged: before = 1
                    onActiveScaleChanged: {
                        chart.zoom(activeScale / before, centroid.position.x)
                        before = activeScale
                    }
                }
                FocusRing { gap: 0; anchors { leftMargin: -8; rightMargin: -8 } radius: 8 }
            }
        }
    }
}
