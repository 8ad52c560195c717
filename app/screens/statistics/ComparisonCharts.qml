// Everybody's figures day by day, as charts that fold away under their titles.
import QtQuick
import Tarnwick.Screens

FormPage {
    id: view

    property alias people: charts.people   // an AnyCompared
    property alias days: charts.days       // a DayRange
    property alias allOpen: charts.allOpen // a change opens or closes all of them

    readonly property int columnCount: Sizes.isLandscape && width >= Sizes.scaledForWidth(840) ? 2 : 1
    readonly property int perColumn: Math.ceil(charts.sections.length / columnCount)
    readonly property real columnGap: 10
    readonly property real mostWidth: columnCount > 1 ? 2 * Sizes.scaledForWidth(500) + columnGap : width

    // Those to be printed: the open ones, or all once all were opened.
    function chosenCharts() {
        return charts.chosenCharts()
    }

    sidePadding: Math.max(10, Math.round((width - mostWidth) / 2))
    topPadding: 0
    bottomPadding: 0

    ComparisonChartsModel {
        id: charts
        dark: Theme.dark
        language: Texts.language
    }

    Row {
        id: columns
        width: parent.width
        spacing: view.columnGap

        Repeater {
            model: view.columnCount

            Column {
                id: column

                readonly property int first: index * view.perColumn

                width: (columns.width - (view.columnCount - 1) * view.columnGap) / view.columnCount
                spacing: 6

                Repeater {
                    model: Math.min(view.perColumn, charts.sections.length - column.first)

                    ComparisonChart {
                        readonly property int place: column.first + index

                        width: column.width
                        section: charts.sections[place]
                        types: charts.types
                        type: charts.type
                        takesWheel: view.contentHeight <= view.height
                        onToggled: charts.toggle(place)
                        onTypeChosen: type => charts.type = type
                    }
                }
            }
        }
    }
}
