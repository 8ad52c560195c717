// What the engine asks of the application library that it loads.
#pragma once

class QQuickView;

extern "C" {
/// The library's entry point, `bootstrapApp`: starts the application in the view. Throws a
/// std::exception with a sentence for the user when it can't.
using BootstrapApp = void(QQuickView *view);
}
