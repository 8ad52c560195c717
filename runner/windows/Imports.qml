// What Qt loads by itself when a tooltip shows. Its deployment tool finds only what is imported.
import QtQuick
import QtQuick.Controls

Item {}
