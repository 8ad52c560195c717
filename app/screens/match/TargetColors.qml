// Marks hits and misses, always beside a sign: not everybody tells green from red.
pragma Singleton
import QtQuick
import Tarnwick.Ui

QtObject {
    readonly property color hit: Theme.dark ? "#46A05A" : "#27793C"
    readonly property color missed: Theme.dark ? "#D9695F" : "#C8372D"
}
