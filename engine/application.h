// What the engine asks of the application library that it loads.
#pragma once

#include <functional>

class QQmlEngine;
class QQuickView;

/// Makes the view that the application shows itself in, once. It waits for the graphics driver,
/// which is loaded in the meantime: whatever needs no window is better done before.
using MakeView = std::function<QQuickView &()>;

extern "C" {
/// The library's entry point, `bootstrapApp`: starts the application in the view, with pages of the
/// QML engine. Throws a std::exception with a sentence for the user when it can't.
using BootstrapApp = void(QQmlEngine &engine, const MakeView &makeView);
}
