import QtQuick
import QtTest
import Tarnwick.Screens

TestCase {
    name: "Look"

    function test_sizes_data() {
        return [
            { tag: "599x1000", width: 599, height: 1000, scaled: 10, responsive: 35, text: 14 },
            { tag: "1280x720", width: 1280, height: 720, scaled: 11.8, responsive: 57.5, text: 17 },
            { tag: "899x2000", width: 899, height: 2000, scaled: 11.8, responsive: 57.5, text: 17 },
            { tag: "900x900", width: 900, height: 900, scaled: 13, responsive: 57.5, text: 18 }
        ]
    }
    function test_sizes(data) {
        Sizes.width = data.width
        Sizes.height = data.height
        fuzzyCompare(Sizes.scaledForWidth(10), data.scaled, 0.001)
        fuzzyCompare(Sizes.responsiveValue(35, 50, 1.15), data.responsive, 0.001)
        compare(Sizes.bodyText, data.text)
        compare(Sizes.isLandscape, data.width > data.height)
    }

    function test_theme_data() {
        return [
            { tag: "emerald dark", palette: "emerald", mode: "dark", key: "#10b981", keyText: "#07110f", gradientStart: "#0a4733" },
            { tag: "ruby light", palette: "ruby", mode: "light", key: "#ff6b35", keyText: "#ffffff", gradientStart: "#ffc1aa" },
            { tag: "amber light", palette: "amber", mode: "light", key: "#ffc800", keyText: "#dd000000", gradientStart: "#ffe894" }
        ]
    }
    function test_theme(data) {
        Theme.palette = data.palette
        Theme.mode = data.mode
        // They fade, and each arrives in its own time.
        for (const role of ["gradientStart", "key", "keyText"])
            tryVerify(() => Theme[role].toString() === data[role])
    }
}
