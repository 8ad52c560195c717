// Darkens what lies below a popup.
import QtQuick

Rectangle { color: "#80000000" }
