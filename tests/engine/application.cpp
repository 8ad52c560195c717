#include "engine/application.h"

#include <QCoreApplication>
#include <QQuickView>

#include <stdexcept>

extern "C" Q_DECL_EXPORT void bootstrapApp(QQuickView *view)
{
    view->setObjectName(QCoreApplication::arguments().mid(1).join(u'|'));
}

extern "C" Q_DECL_EXPORT void failingApp(QQuickView *)
{
    throw std::runtime_error("no board on the wall");
}
