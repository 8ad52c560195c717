/*
 * Shows a match on its page and guards the ways out of it, so that nobody leaves unasked while
 * something is unsaved. The page comes first: setPage() takes the match from it and connects the
 * two. The coroutines wait for the store and share m_isWonMatchUnsaved, which endMatch() raises
 * and a save that worked clears.
 */
#include "screens/match/shared/match_model.h"

using namespace std::chrono_literals;

namespace tarnwick
{

void MatchModel::setPage(Page *page)
{
    if (!page || m_page)
        return;
    m_page = page;
    // Needs m_page already set, since the match is fetched through page().
    takeMatch();
    if (hasMatch()) {
        connect(page, &Page::closeRequested, this, [this] {
            if (m_view.finished)
                leaveWonMatch({});
            else
                Q_EMIT leaveAsked();
        });
    }
    m_nextSave.setSingleShot(true);
    m_nextSave.callOnTimeout(this, [this] { saveAgain(); });
    Q_EMIT pageChanged();
}

void MatchModel::show(const MatchView &view, const QList<ParticipantView> &participants)
{
    m_participants.setRows(participants);
    if (m_view == view)
        return;
    m_view = view;
    Q_EMIT viewChanged();
}

void MatchModel::endMatch()
{
    // A QCoro task runs at once up to its first wait, so the match is already marked as unsaved
    // when won() goes out.
    saveWonMatch();
    Q_EMIT won();
}

void MatchModel::setUnsaved(bool isUnsaved)
{
    if (isUnsaved)
        m_nextSave.start(3s); // only now: a store can take its time to refuse
    else
        m_nextSave.stop();
    if (std::exchange(m_isUnsaved, isUnsaved) != isUnsaved)
        Q_EMIT isUnsavedChanged();
}

QCoro::Task<> MatchModel::saveWonMatch()
{
    const QPointer<MatchModel> self(this);
    m_isWonMatchUnsaved = m_page->staysOpen = true;
    const bool isSaved = co_await save();
    if (!self || !isSaved)
        co_return;
    m_isWonMatchUnsaved = false;
    // The match may have ceased to be finished during the save; then the page keeps its hold.
    if (m_page && m_view.finished)
        m_page->staysOpen = false;
}

QCoro::Task<> MatchModel::saveBeforeRematch()
{
    const QPointer<MatchModel> self(this);
    if (m_isWonMatchUnsaved)
        co_await saveWonMatch();
    if (!self)
        co_return;
    if (m_isWonMatchUnsaved)
        Q_EMIT storeFailed();
    Q_EMIT rematchReady();
}

/// To the page before it, if no other is named.
QCoro::Task<> MatchModel::leaveWonMatch(QString route)
{
    // A second request during the save is dropped. The flag falls again afterwards, so leaving can
    // be retried after a failure.
    if (std::exchange(m_isLeaving, true))
        co_return;
    const QPointer<MatchModel> self(this);
    if (m_isWonMatchUnsaved)
        co_await saveWonMatch();
    if (!self || !m_page)
        co_return;
    m_isLeaving = false;
    if (m_isWonMatchUnsaved) {
        Q_EMIT storeFailed();
        Q_EMIT leaveAsked();
    } else if (route.isEmpty()) {
        m_page->router()->back();
    } else {
        m_page->router()->go(route);
    }
}

QCoro::Task<> MatchModel::leaveAfter(QCoro::Task<bool> step)
{
    const QPointer<MatchModel> self(this);
    const bool hasWorked = co_await step;
    if (!self || !m_page)
        co_return;
    if (!hasWorked) {
        Q_EMIT storeFailed();
        co_return;
    }
    // A match saved midway is still going on and holds its page open, so that is lifted before the
    // router moves on.
    m_page->staysOpen = false;
    const QString returnTo = m_page->data().toString();
    m_page->router()->go(returnTo.isEmpty() ? QStringLiteral("NewGame") : returnTo);
}

} // namespace tarnwick
