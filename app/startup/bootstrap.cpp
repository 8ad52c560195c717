#include "engine/application.h"
#include "startup/startup.h"

#include <QtGlobal>

extern "C" Q_DECL_EXPORT void bootstrapApp(QQuickView *view)
{
    tarnwick::startApp(*view);
}
