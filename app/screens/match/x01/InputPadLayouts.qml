// The arrangements of the X01 pads, in the order in which they are offered, drawn for PadGrid. They
// are called the same in every language.
pragma Singleton
import QtQuick

QtObject {
    readonly property var all: [
        {
            layout: "standard",
            name: "Standard",
            totals: "check undo // 1 2 3 / 4 5 6 / 7 8 9 / remove 0 enter",
            darts: "remove undo // 1 2 3 4 5 / 6 7 8 9 10 / 11 12 13 14 15 / 16 17 18 19 20 / 0 25 D T enter"
        }, {
            layout: "dualTall",
            name: "Side Actions",
            totals: "1 2 3 / 4 5 6 / 7 8 9 / undo 0 check | remove / enter",
            darts: "1 2 3 4 5 / 6 7 8 9 10 / 11 12 13 14 15 / 16 17 18 19 20 / 0 25 D T undo | remove / enter"
        }, {
            layout: "actionRail",
            name: "Balanced Grid",
            totals: "1 2 3 check / 4 5 6 0 / 7 8 9 undo / remove remove enter enter",
            darts: "1 2 3 4 5 undo / 6 7 8 9 10 remove / 11 12 13 14 15 D / 16 17 18 19 20 T / 0 25 enter enter"
        }, {
            layout: "twinRails",
            name: "Twin Rails",
            totals: "check / undo | 1 2 3 / 4 5 6 / 7 8 9 / 0 | remove / enter",
            darts: "remove / undo | 1 2 3 4 5 / 6 7 8 9 10 / 11 12 13 14 15 / 16 17 18 19 20 / 0 25 | D / T / enter / enter / enter"
        }, {
            layout: "actionBar",
            name: "Left Rail",
            totals: "check 1 2 3 / undo 4 5 6 / remove 7 8 9 / enter 0 0 0",
            darts: "undo 1 2 3 4 5 / remove 6 7 8 9 10 / D 11 12 13 14 15 / T 16 17 18 19 20 / enter 0 25"
        }, {
            layout: "rightRail",
            name: "Right Rail",
            totals: "1 2 3 check / 4 5 6 undo / 7 8 9 remove / 0 0 0 enter",
            darts: "1 2 3 4 5 undo / 6 7 8 9 10 remove / 11 12 13 14 15 D / 16 17 18 19 20 T / 0 25 enter"
        }
    ]

    function keysOf(layout, dartByDart) {
        const arrangement = all.find(each => each.layout === layout)
        return dartByDart ? arrangement.darts : arrangement.totals
    }
}
