/*
 * Exports the start of the application under an unmangled C name.
 */
#include "engine/application.h"
#include "startup/startup.h"

#include <QtGlobal>

extern "C" Q_DECL_EXPORT void bootstrapApp(QQmlEngine &engine, const MakeView &makeView)
{
    tarnwick::startApp(engine, makeView);
}
