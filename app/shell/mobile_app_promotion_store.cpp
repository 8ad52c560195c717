/*
 * Keeps a yes or no in the preferences as the text "true" or "false".
 */
#include "shell/mobile_app_promotion_store.h"

#include "state/services.h"
#include "state/state_holder.h"
#include "storage/preferences.h"

using namespace Qt::StringLiterals;

namespace tarnwick
{

static const QString key = u"mobile_app_promotion_permanently_dismissed"_s;

bool MobileAppPromotionStore::isPermanentlyDismissed() const
{
    // Any other text counts as not dismissed.
    return services().get<Preferences>()->text(key) == "true"_L1;
}

void MobileAppPromotionStore::setPermanentlyDismissed(bool dismissed)
{
    if (!services().get<Preferences>()->setText(key, dismissed ? u"true"_s : u"false"_s)) {
        // Reported rather than thrown, as the caller is QML, which has no use for a C++ exception.
        const std::runtime_error error("Could not persist mobile app promotion preference");
        StateObserver::reportFailure("MobileAppPromotionStore", std::make_exception_ptr(error));
    }
}

} // namespace tarnwick
