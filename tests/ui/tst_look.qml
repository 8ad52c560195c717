import QtQuick
import QtTest
import Tarnwick.Screens

TestCase {
    id: look

    name: "Look"

    Component { id: iconComponent; Icon { size: 20 } }

    function test_icons_are_found_by_the_names_of_the_font() {
        for (const name of ["shuffle", "plus"]) // one is named by the font, one by the standard
            verify(createTemporaryObject(iconComponent, look, { name: name }).implicitWidth > 10, name)
        ignoreWarning('No icon is named "dart"')
        createTemporaryObject(iconComponent, look, { name: "dart" })
    }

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

    // The colour that stands on the other, and how much they must differ: 4.5 for texts, 3 for icons
    // and large texts.
    function test_contrast_data() {
        const surfaces = ["surface", "surface1", "surface2", "surface3", "surface4"]
        const pairs = [
            ...surfaces.map(surface => ["surfaceText", surface, 4.5]),
            ...surfaces.map(surface => ["keyInk", surface, 4.5]),
            ["keyInk", "keyContainer", 3],
            ["keyInk", "gradientStart", 3],
            ["keyText", "keyFill", 3]
        ]
        const rows = []
        for (const mode of ["light", "dark"])
            for (const palette of ["sapphire", "ruby", "emerald", "amber", "amethyst"])
                rows.push({ tag: palette + " " + mode, palette: palette, mode: mode, pairs: pairs })
        return rows
    }
    function test_contrast(data) {
        const linear = part => part <= 0.04 ? part / 12.92 : Math.pow((part + 0.055) / 1.055, 2.4)
        const light = colour => 0.2126 * linear(colour.r) + 0.7152 * linear(colour.g) + 0.0722 * linear(colour.b) + 0.05
        Theme.palette = data.palette
        Theme.mode = data.mode
        for (const [name, groundName, least] of data.pairs) {
            const ground = Theme[groundName]
            const lights = [light(Qt.tint(ground, Theme[name])), light(ground)]
            const contrast = Math.max(...lights) / Math.min(...lights)
            verify(contrast >= least, name + " on " + groundName + ": " + contrast.toFixed(2))
        }
    }
}
