/*
 * Entry points for the engine to call by name: one writes its arguments into the window's name,
 * the other throws.
 */
#include "engine/application.h"

#include <QCoreApplication>
#include <QQuickView>

#include <stdexcept>

extern "C" Q_DECL_EXPORT void bootstrapApp(QQmlEngine &, const MakeView &makeView)
{
    makeView().setObjectName(QCoreApplication::arguments().mid(1).join(u'|'));
}

extern "C" Q_DECL_EXPORT void failingApp(QQmlEngine &, const MakeView &)
{
    throw std::runtime_error("no board on the wall");
}
