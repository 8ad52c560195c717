// Takes documents out of the application, from whatever page is open.
pragma Singleton
import Tarnwick.Screens

DocumentExport {
    function tell(kind, text) {
        Toasts.close() // or the notice of an earlier one would keep this one away
        Toasts.showToast(kind, text)
    }

    page: Router.page
    onTaken: tell("success", Texts.statisticsExportedSuccessfully)
    onFailed: tell("error", Texts.failedToExportStatistics)
}
