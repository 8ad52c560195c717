/*
 * Runs the Qt Quick tests after letting prepareUi set up their QML engine.
 */
#include "startup/startup.h"

#include <QQmlEngine>
#include <QtQuickTest>

class Setup : public QObject
{
    Q_OBJECT

public Q_SLOTS:
    void qmlEngineAvailable(QQmlEngine *engine) { tarnwick::prepareUi(*engine); }
};

QUICK_TEST_MAIN_WITH_SETUP(ui, Setup)

#include "main.moc"
