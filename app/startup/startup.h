// How the application comes up: services, crash reports, database, first page, in this order.
#pragma once

#include "engine/application.h"
#include "state/services.h"

namespace tarnwick
{

/// Makes the QML modules and their Controls style known; before the engine loads any page.
void prepareUi(QQmlEngine &engine);

/// Starts the application in the view, and ends its services with the engine. Throws when a step
/// fails. `replace` may put other services in the place of the registered ones.
void startApp(QQmlEngine &engine, const MakeView &makeView,
              const std::function<void(Services &)> &replace = {});

} // namespace tarnwick
