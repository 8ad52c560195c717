// The whole application with a match in front, played as by hand.
#pragma once

#include "games/match_events.h"
#include "tests/shell/app_window.h"

#include <QStyleHints>

namespace tarnwick
{

/// By itself with Ann and Bob.
template <class Holder>
struct MatchWindowOf : AppWindow {
    using Game = typename Holder::Game;

    MatchWindowOf(const QString &folder, const QString &route,
                  const typename Game::Settings &settings,
                  const QStringList &players = {QStringLiteral("Ann"), QStringLiteral("Bob")})
        : AppWindow(folder)
    {
        resize(1280, 720);
        for (const QString &name : players)
            match->add(ParticipantsAdded<Game>{{Player{.name = name}}});
        match->add(SettingsChanged<Game>{settings});
        match->add(StartRequested{});
        router().go(route, {}, match);
    }

    GameStatus status() const { return match->game().status; }

    /// Keeps a finger on the key for a while.
    void hold(const QString &key)
    {
        const QQuickItem *found = item(key);
        QVERIFY2(found, qPrintable(key));
        const QPoint middle = found->mapRectToScene(found->boundingRect()).center().toPoint();
        QTest::mousePress(this, Qt::LeftButton, {}, middle);
        QTest::qWait(2 * QGuiApplication::styleHints()->mousePressAndHoldInterval());
        QTest::mouseRelease(this, Qt::LeftButton, {}, middle);
    }

    std::shared_ptr<Holder> match = services().get<Holder>();
};

} // namespace tarnwick
