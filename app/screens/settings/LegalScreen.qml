// The privacy policy or the terms of use: both stand on a web page.
import QtQuick
import Tarnwick.Screens

Item {
    id: screen

    property Page page
    // Whoever publishes the application names the addresses in the preferences.
    readonly property string address: Settings.preference(page.name === "PrivacyPolicy" ? "privacy_policy_address"
                                                                                        : "terms_of_use_address")

    Column {
        anchors.centerIn: parent
        width: parent.width - 2 * Sizes.setupHorizontalPadding
        spacing: Sizes.scaledForWidth(20)

        Label {
            width: parent.width
            text: Texts[screen.page.title]
            font { bold: true; pixelSize: Sizes.headlineText }
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
        }
        Button {
            anchors.horizontalCenter: parent.horizontalCenter
            enabled: screen.address
            iconName: "arrow-up-right-from-square"
            text: Texts.openInBrowser
            onClicked: Qt.openUrlExternally(screen.address)
        }
    }
}
