// For programs that have nothing to do meanwhile, such as tests and tools.
#pragma once

#include <QCoreApplication>
#include <QCoroTask>

#include <exception>
#include <optional>
#include <variant>

namespace tarnwick
{

/// Waits for a task and gives its result, or throws its error.
template <class Result>
Result await(QCoro::Task<Result> task)
{
    bool isDone = false;
    std::exception_ptr error;
    std::conditional_t<std::is_void_v<Result>, std::monostate, std::optional<Result>> result;
    const auto run = [&]() -> QCoro::Task<> {
        try {
            if constexpr (std::is_void_v<Result>)
                co_await task;
            else
                result = co_await task;
        } catch (...) {
            error = std::current_exception();
        }
        isDone = true;
    };
    run();
    while (!isDone)
        QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
    if (error)
        std::rethrow_exception(error);
    if constexpr (!std::is_void_v<Result>)
        return std::move(*result);
}

} // namespace tarnwick
