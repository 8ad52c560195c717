// Marks hits and misses, always beside a sign: not everybody tells green from red.
pragma Singleton
import QtQuick
import Tarnwick.Ui

QtObject {
    readonly property color hit: Theme.dark ? "#46A05A" : "#2E8B45"
    readonly property color missed: Theme.dark ? "#D0564C" : "#C8372D"
}
