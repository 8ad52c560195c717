import QtQuick
import QtTest
import Tarnwick.Screens
import "items.js" as Items

Item {
    id: root
    width: 600
    height: 400

    // The page below, whose dialog and sheet stay open while the other page covers it.
    FocusScope {
        id: page
        anchors.fill: parent

        Item {
            width: 20
            height: 20
            Dialog {
                id: dialog
                title: "Dialog"
                Button { id: inDialog; focus: true; text: "Yes" }
            }
        }
        BottomSheet { id: sheet; title: "Sheet"; height: 200 }
    }
    MouseArea {
        id: otherPage
        property int clicks: 0
        anchors.fill: parent
        visible: !page.visible
        onClicked: clicks += 1
    }

    // Nothing around it has a size.
    Loader {
        id: loader
        sourceComponent: Dialog {
            footer: DialogButtonBox {
                Repeater {
                    model: 3
                    Button { text: "An answer" }
                }
            }
        }
    }

    Repeater {
        id: pages
        model: 0
        FocusScope {
            readonly property alias menu: field.popup
            ComboBox { id: field; focus: true; model: 3 }
        }
    }

    ToastHost {}
    SignalSpy { id: closed; signalName: "closed" }

    TestCase {
        name: "Popups"
        when: windowShown

        function init() {
            Sizes.width = root.width
            Sizes.height = root.height
        }

        function test_what_is_closing_stays_away() {
            sheet.open()
            tryCompare(sheet, "opened", true)
            sheet.close()
            page.visible = false
            verify(!sheet.background.parent.visible)
            otherPage.forceActiveFocus()
            page.visible = true
            wait(1)
            verify(!sheet.background.parent.activeFocus)
            tryCompare(sheet, "visible", false)
        }

        function test_popup_hides_with_its_page_data() {
            return [{ tag: "dialog", popup: dialog }, { tag: "sheet", popup: sheet }]
        }
        function test_popup_hides_with_its_page(data) {
            const popup = data.popup
            const box = popup.background.parent
            closed.target = popup
            closed.clear()
            popup.open()
            tryCompare(popup, "opened", true)
            verify(box.activeFocus)
            const window = root.Window.window
            const dimmed = () => Array.from(box.parent.children).some(item => item !== box && item.opacity === 1)
            verify(dimmed())
            const belowBox = () => window.height - box.y - box.height
            const gap = belowBox()

            page.visible = false
            otherPage.forceActiveFocus()
            verify(!box.visible && !dimmed())
            mouseClick(otherPage, 10, 10)
            mouseClick(otherPage, 300, 300)
            keyClick(Qt.Key_Escape)
            compare(otherPage.clicks, 2)
            otherPage.clicks = 0

            window.height += 100
            page.visible = true
            compare([popup.opened, dimmed(), closed.count], [true, true, 0])
            tryCompare(box, "activeFocus", true)
            tryVerify(() => belowBox() === (popup === sheet ? gap : gap + 50))
            window.height -= 100
            wait(Qt.styleHints.mouseDoubleClickInterval)
            mouseClick(otherPage, 10, 10)
            tryCompare(popup, "visible", false)

            // Opened, or closed, by something that goes on below.
            page.visible = false
            popup.open()
            verify(!box.visible)
            page.visible = true
            tryCompare(popup, "opened", true)
            page.visible = false
            popup.close()
            tryCompare(popup, "visible", false)
            page.visible = true
            popup.open()
            tryCompare(popup, "opened", true)
            verify(box.visible)
            keyClick(Qt.Key_Escape)
            tryCompare(popup, "visible", false)
        }

        function test_double_click_opens() {
            sheet.open()
            mouseClick(page, 10, 10)
            tryCompare(sheet, "opened", true)
            wait(Qt.styleHints.mouseDoubleClickInterval)
            mouseClick(page, 10, 10)
            tryCompare(sheet, "visible", false)
        }

        function test_page_goes_while_its_menu_is_open() {
            pages.model = 1
            const menu = pages.itemAt(0).menu
            pages.itemAt(0).forceActiveFocus()
            menu.open()
            tryCompare(menu, "opened", true)
            pages.model = 0
            wait(1)
            compare(pages.count, 0)
        }

        function test_dialog_measures_itself_by_the_window_data() {
            return [{ tag: "600", width: 600, columns: 3 }, { tag: "400", width: 400, columns: 1 }]
        }
        function test_dialog_measures_itself_by_the_window(data) {
            Sizes.width = data.width
            const narrow = loader.item
            narrow.open()
            tryCompare(narrow, "opened", true)
            verify(narrow.width >= 300 && narrow.width <= Sizes.dialogWidth, narrow.width)
            const buttons = Array.from(narrow.footer.contentChildren)
            compare(new Set(buttons.map(button => button.x)).size, data.columns)
            verify(buttons.every(button => {
                const place = button.mapToItem(narrow.background, 0, 0, button.width, button.height)
                return button.width >= button.implicitWidth && place.left >= 0 && place.right <= narrow.width && place.bottom <= narrow.height
            }))
            narrow.close()
            tryCompare(narrow, "visible", false)
        }

        function test_toast_lies_above_a_dialog() {
            dialog.open()
            tryCompare(dialog, "opened", true)
            Toasts.showToast("info", "Saved")
            mouseClick(Items.find(Items.find(root.Window.contentItem, item => item.look), item => item.tip === Texts.closeLabel))
            compare([Toasts.showing, dialog.opened], [false, true])
            dialog.close()
        }
    }
}
