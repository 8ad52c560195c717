// A question to the user that a handler waits for. The answer reaches it directly, since the lane
// through which events come is taken by the one who asks.
//
//     m_question.open();
//     const std::optional<Answer> answer = co_await m_question;
#pragma once

#include <coroutine>
#include <optional>
#include <utility>

namespace tarnwick
{

template <class Answer>
class Question
{
public:
    bool isOpen() const { return m_isOpen; }
    void open() { m_isOpen = true; }

    /// Ends the question; without an answer when it has become pointless.
    void close(std::optional<Answer> answer = {})
    {
        if (!std::exchange(m_isOpen, false))
            return;
        m_answer = std::move(answer);
        if (const auto asker = std::exchange(m_asker, {}))
            asker.resume();
    }

    /// GCC 12 waits on a copy of what it is given; a copy of this still points to the question.
    struct Wait {
        Question *question;

        bool await_ready() const noexcept { return !question->m_isOpen; }
        void await_suspend(std::coroutine_handle<> asker) noexcept { question->m_asker = asker; }
        std::optional<Answer> await_resume() { return std::exchange(question->m_answer, {}); }
    };
    Wait operator co_await() { return {this}; }

private:
    bool m_isOpen = false;
    std::optional<Answer> m_answer;
    std::coroutine_handle<> m_asker;
};

} // namespace tarnwick
