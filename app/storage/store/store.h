// The application's database: one file in a directory of its own, which loses nothing that was
// committed.
//
// Work is handed over as a function with its arguments and runs beside the user interface: writing
// functions one after the other in the order in which they were asked for, reading ones at the same
// time, each on the store as it stood when it began.
#pragma once

#include "storage/store/transaction.h"

#include <QFuture>
#include <QMutex>
#include <QPromise>
#include <QThreadPool>

#include <type_traits>

namespace tarnwick
{

class Connection;

class Store
{
public:
    /// Opens the store and makes what is missing of it.
    explicit Store(const QString &directory);
    ~Store();
    Q_DISABLE_COPY_MOVE(Store)

    /// Lets everybody who waits for an answer go on, until nobody asks for more.
    void answerAll();

    /// Waits for everything that was asked for. What is asked for later fails with a StoreError.
    void close();

    /// Calls `function` with the transaction and copies of the arguments, in another thread: prefer
    /// free functions, which can't refer to what may be gone by then.
    ///
    /// The changes of a write are kept when it returns. When it throws, nothing of them is, and the
    /// future has the exception. `co_await` goes on in the thread that asked.
    template <class Function, class... Arguments,
              class Result = std::invoke_result_t<Function, Transaction &, const Arguments &...>>
    QFuture<Result> run(Transaction::Mode mode, Function function, Arguments... arguments)
    {
        auto promise = std::make_shared<QPromise<Result>>();
        promise->start();
        start(mode, [this, mode, function, promise, ... arguments = std::move(arguments)] {
            try {
                Transaction transaction(*this, mode);
                if constexpr (std::is_void_v<Result>) {
                    function(transaction, arguments...);
                    transaction.commit();
                } else {
                    Result result = function(transaction, arguments...);
                    transaction.commit();
                    promise->addResult(std::move(result));
                }
            } catch (...) {
                promise->setException(std::current_exception());
            }
            promise->finish();
        });
        return promise->future();
    }

private:
    friend class Transaction;

    void start(Transaction::Mode mode, std::function<void()> work);

    // A transaction has a connection to itself, which the next one of its kind takes over.
    std::unique_ptr<Connection> takeConnection(Transaction::Mode mode);
    void giveBack(Transaction::Mode mode, std::unique_ptr<Connection> connection);

    std::string m_path;
    QMutex m_mutex;
    std::vector<std::unique_ptr<Connection>> m_idle[2]; ///< for each mode
    bool m_isOpen = false;
    int m_asked = 0; ///< how often
    QThreadPool m_readers;
    QThreadPool m_writer; ///< of one thread
};

} // namespace tarnwick
