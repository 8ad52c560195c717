#include "state/channel.h"
#include "state/state_holder.h"

#include <QCoroFuture>
#include <QPromise>
#include <QTest>

using namespace tarnwick;
using namespace Qt::StringLiterals;

namespace
{

/// Waits until its gate opens, then adds its letter; without a gate it does so at once.
struct Step {
    static constexpr const char *name = "Step";
    QString letter;
    QFuture<void> gate;
    Scheduling scheduling = Scheduling::OneAtATime;
};
struct Fail {
    static constexpr const char *name = "Fail";
};

using Event = std::variant<Step, Fail>;

class Letters : public StateHolder<QString, Event>
{
public:
    Letters()
        : StateHolder(QString())
    {
    }
    const char *name() const override { return "Letters"; }

private:
    Lane laneOf(const Event &event) const override
    {
        const Step *step = std::get_if<Step>(&event);
        return step ? Lane{int(step->scheduling), step->scheduling} : Lane{};
    }
    QCoro::Task<> handle(Event event) override
    {
        if (std::holds_alternative<Fail>(event))
            throw std::runtime_error("failed");
        const Step step = std::get<Step>(event);
        if (step.gate.isValid())
            co_await step.gate;
        emitState(Step::name, state() + step.letter);
    }
};

struct Observer : StateObserver {
    Observer() { install(this); }
    ~Observer() override { install(nullptr); }
    void transition(const StateHolderBase &, const char *) override { ++transitions; }
    void failed(const char *, std::exception_ptr error) override
    {
        try {
            std::rethrow_exception(error);
        } catch (const std::exception &e) {
            errors << QString::fromUtf8(e.what());
        }
    }
    int transitions = 0;
    QStringList errors;
};

/// A future that is finished by hand.
struct Gate {
    Gate() { promise.start(); }
    void open()
    {
        promise.finish();
        QCoreApplication::processEvents();
    }
    QPromise<void> promise;
    QFuture<void> future = promise.future();
};

} // namespace

class TestStateHolder : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void lanes()
    {
        Observer observer;
        const auto holder = std::make_shared<Letters>();
        Gate first, dropping;

        holder->add(Step{u"a"_s, first.future});
        holder->add(Step{u"b"_s, {}});
        holder->add(Step{u"c"_s, {}, Scheduling::AtOnce});
        QCOMPARE(holder->state(), u"c");

        holder->add(Step{u"d"_s, dropping.future, Scheduling::DropWhileRunning});
        holder->add(Step{u"e"_s, {}, Scheduling::DropWhileRunning});
        first.open();
        QCOMPARE(holder->state(), u"cab");
        dropping.open();
        QCOMPARE(holder->state(), u"cabd");
        holder->add(Step{u"f"_s, {}, Scheduling::DropWhileRunning});
        QCOMPARE(holder->state(), u"cabdf");
        QCOMPARE(observer.transitions, 5);
    }

    void anErrorIsReportedAndTheLaneGoesOn()
    {
        Observer observer;
        const auto holder = std::make_shared<Letters>();
        holder->add(Fail{});
        holder->add(Step{u"a"_s, {}});
        QCOMPARE(observer.errors, QStringList{u"failed"_s});
        QCOMPARE(holder->state(), u"a");
    }

    void closing()
    {
        Observer observer;
        auto holder = std::make_shared<Letters>();
        Gate gate;
        holder->add(Step{u"a"_s, gate.future});
        holder->add(Step{u"b"_s, {}});
        holder->close();
        holder->add(Step{u"c"_s, {}});
        QCOMPARE(observer.errors, QStringList{u"Step was added to a closed holder"_s});

        // The handler that waits keeps the holder alive, and changes nothing any more.
        const std::weak_ptr<Letters> watched = holder;
        holder.reset();
        QVERIFY(!watched.expired());
        gate.open();
        QVERIFY(watched.expired());
        QCOMPARE(observer.transitions, 0);
    }

    void channel()
    {
        Channel<int> channel;
        QList<int> heard;
        Subscription second;
        const Subscription first = channel.subscribe([&](int message) {
            heard << message;
            second.reset(); // ends another one while the message goes round
        });
        second = channel.subscribe([&](int message) { heard << -message; });
        channel.post(1);
        channel.post(2);
        QCOMPARE(heard, (QList{1, 2}));
    }
};

QTEST_GUILESS_MAIN(TestStateHolder)
#include "test_state_holder.moc"
