import QtQuick
import QtTest
import Tarnwick

TestCase {
    name: "Look"

    function test_sizes_data() {
        return [
            { tag: "599x1000", width: 599, height: 1000, scaled: 10, responsive: 35, text: 14 },
            { tag: "1280x720", width: 1280, height: 720, scaled: 11.8, responsive: 57.5, text: 14 * 1.18 },
            { tag: "899x2000", width: 899, height: 2000, scaled: 11.8, responsive: 57.5, text: 14 * 1.18 },
            { tag: "900x900", width: 900, height: 900, scaled: 13, responsive: 57.5, text: 14 * 1.28 }
        ]
    }
    function test_sizes(data) {
        Sizes.width = data.width
        Sizes.height = data.height
        fuzzyCompare(Sizes.scaledForWidth(10), data.scaled, 0.001)
        fuzzyCompare(Sizes.responsiveValue(35, 50, 1.15), data.responsive, 0.001)
        fuzzyCompare(Sizes.bodyText, data.text, 0.001)
        compare(Sizes.isLandscape, data.width > data.height)
    }

    function test_theme_data() {
        return [
            { tag: "emerald dark", palette: "emerald", mode: "dark", key: "#10b981", keyText: "#07110f", start: "#0a4733" },
            { tag: "ruby light", palette: "ruby", mode: "light", key: "#ff6b35", keyText: "#ffffff", start: "#ffc1aa" },
            { tag: "amber light", palette: "amber", mode: "light", key: "#ffc800", keyText: "#dd000000", start: "#ffe894" }
        ]
    }
    function test_theme(data) {
        Theme.palette = data.palette
        Theme.mode = data.mode
        tryVerify(() => Theme.gradientStart.toString() === data.start) // after the fade
        compare(Theme.key.toString(), data.key)
        compare(Theme.keyText.toString(), data.keyText)
    }
}
