#include "state/services.h"

#include <QTest>

using namespace tarnwick;

namespace
{

struct Board {
};
struct Dart {
    std::shared_ptr<Board> board;
};

} // namespace

class TestServices : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void kinds()
    {
        Services services;
        services.addSingleton<Board>([] { return std::make_shared<Board>(); });
        services.addFactory<Dart>([&] { return std::make_shared<Dart>(services.get<Board>()); });
        services.addInstance(std::make_shared<int>(180));

        const auto first = services.get<Dart>(), second = services.get<Dart>();
        QVERIFY(first != second);
        QCOMPARE(first->board, second->board);
        QCOMPARE(*services.get<int>(), 180);
        QVERIFY_EXCEPTION_THROWN(services.get<QString>(), std::logic_error);
        QVERIFY_EXCEPTION_THROWN(services.addInstance(first->board), std::logic_error);
    }

    void aFailedMakingIsTriedAgain()
    {
        Services services;
        int tries = 0;
        services.addSingleton<Board>([&] {
            if (++tries == 1)
                throw std::runtime_error("no wall");
            return std::make_shared<Board>();
        });
        QVERIFY_EXCEPTION_THROWN(services.get<Board>(), std::runtime_error);
        QVERIFY(services.get<Board>());
    }

    void whatWasMadeLastEndsFirst()
    {
        Services services;
        QStringList ended;
        services.addSingleton<Board>([] { return std::make_shared<Board>(); },
                                     [&](Board &) { ended << QStringLiteral("board"); });
        services.addSingleton<Dart>([&] { return std::make_shared<Dart>(services.get<Board>()); },
                                    [&](Dart &) { ended << QStringLiteral("dart"); });
        services.addSingleton<int>([] { return std::make_shared<int>(); },
                                   [&](int &) { ended << QStringLiteral("never made"); });
        services.get<Dart>();
        services.reset();
        QCOMPARE(ended, (QStringList{QStringLiteral("dart"), QStringLiteral("board")}));
    }
};

QTEST_GUILESS_MAIN(TestServices)
#include "test_services.moc"
