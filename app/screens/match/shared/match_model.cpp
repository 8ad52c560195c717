#include "screens/match/shared/match_model.h"

namespace tarnwick
{

void MatchModel::setPage(Page *page)
{
    if (!page || m_page)
        return;
    m_page = page;
    takeMatch();
    if (hasMatch())
        connect(page, &Page::closeRequested, this, &MatchModel::leaveAsked);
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
    saveWonMatch();
    Q_EMIT won();
}

QCoro::Task<> MatchModel::saveWonMatch()
{
    const QPointer<MatchModel> self(this);
    m_isWonMatchSaved = false;
    const bool isSaved = co_await save();
    if (!self)
        co_return;
    m_isWonMatchSaved = isSaved;
    if (!isSaved)
        Q_EMIT storeFailed();
}

QCoro::Task<> MatchModel::saveBeforeRematch()
{
    const QPointer<MatchModel> self(this);
    if (!m_isWonMatchSaved)
        co_await saveWonMatch();
    if (self)
        Q_EMIT rematchReady();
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
    m_page->staysOpen = false;
    const QString returnTo = m_page->data().toString();
    m_page->router()->go(returnTo.isEmpty() ? QStringLiteral("NewGame") : returnTo);
}

} // namespace tarnwick
