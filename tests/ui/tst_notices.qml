import QtQuick
import QtTest
import Tarnwick.Screens
import "items.js" as Items

Item {
    id: root
    width: 600
    height: 400

    Debouncer { id: debouncer; interval: 40 }
    DeleteConfirmDialog { id: deletion }
    LeaveMatchDialog {
        id: leaving
        property bool saved: false
        onKeepRequested: if (saved) accept()
    }
    ToastHost {}
    SignalSpy { id: accepted; signalName: "accepted" }
    SignalSpy { id: rejected; signalName: "rejected" }

    TestCase {
        name: "Notices"
        when: windowShown

        function button(dialog, label) {
            return Items.find(dialog.background.parent, item => item.text === label && item.clicked)
        }
        function open(dialog) {
            for (const spy of [accepted, rejected]) {
                spy.target = dialog
                spy.clear()
            }
            dialog.open()
            tryCompare(dialog, "opened", true)
        }

        function test_one_toast_at_a_time() {
            Toasts.showToast("info", "first")
            Toasts.showToast("error", "second")
            compare(Toasts.text, "first")
            mouseClick(Items.find(Items.find(root.Window.contentItem, item => item.look), item => item.tip === Texts.closeLabel))
            Toasts.showToast("error", "third")
            compare(Toasts.text, "third")
            Toasts.close()
        }

        function test_only_last_call_runs() {
            const ran = []
            debouncer.run(() => ran.push(1))
            debouncer.run(() => ran.push(2))
            tryCompare(debouncer, "running", false)
            compare(ran, [2])
        }

        function test_deletion() {
            open(deletion)
            mouseClick(button(deletion, Texts.confirmLabel))
            compare([accepted.count, rejected.count], [1, 0])

            open(deletion)
            keyClick(Qt.Key_Escape)
            compare([accepted.count, rejected.count], [0, 1])
        }

        function test_leaving_waits_for_save() {
            open(leaving)
            mouseClick(button(leaving, Texts.quitAndSave))
            verify(leaving.opened)
            leaving.saved = true
            mouseClick(button(leaving, Texts.quitAndSave))
            compare(accepted.count, 1)
        }
    }
}
