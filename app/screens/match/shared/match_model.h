// Between a match page and its match: what the page shows, and what can be done there whatever is
// played. Each game derives its model from MatchModelOf and adds what differs.
#pragma once

#include "games/any_game.h"
#include "games/match_state_holder.h"
#include "screens/match/shared/match_view.h"
#include "shell/router.h"
#include "storage/games_repository.h"
#include "ui/row_list.h"

#include <QCoroFuture>
#include <QPointer>
#include <QTimer>

namespace tarnwick
{

class MatchModel : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Each game has its own")
    Q_PROPERTY(tarnwick::Page *page READ page WRITE setPage NOTIFY pageChanged)
    /// The page may have been opened without one.
    Q_PROPERTY(bool hasMatch READ hasMatch NOTIFY pageChanged)
    Q_PROPERTY(tarnwick::MatchView view READ view NOTIFY viewChanged)
    Q_PROPERTY(QAbstractItemModel *participants READ participants CONSTANT)
    /// The match as it stands, an AnyGame: for its score log and its statistics.
    Q_PROPERTY(QVariant record READ record NOTIFY recordChanged)
    /// The store has refused something of the match. It is offered again until that works.
    Q_PROPERTY(bool isUnsaved READ isUnsaved NOTIFY isUnsavedChanged)

public:
    using QObject::QObject;

    Page *page() const { return m_page; }
    void setPage(Page *page);
    virtual bool hasMatch() const = 0;
    const MatchView &view() const { return m_view; }
    QAbstractItemModel *participants() { return &m_participants; }
    virtual QVariant record() const = 0;
    bool isUnsaved() const { return m_isUnsaved; }

    /// Shows this participant in place of the one to throw. Who is on view already makes way again.
    Q_INVOKABLE virtual void viewParticipant(const QString &uid) = 0;
    /// Lets this member throw next for the team whose turn it is.
    Q_INVOKABLE virtual void choosePlayer(const QString &uid) = 0;
    /// The next match takes the place of what the store has of this one: rematchReady() tells that
    /// it was saved, or can't be.
    Q_INVOKABLE void prepareRematch() { saveBeforeRematch(); }
    Q_INVOKABLE virtual void rematch() = 0;
    Q_INVOKABLE void saveAndLeave() { leaveAfter(save()); }
    Q_INVOKABLE void discardAndLeave() { leaveAfter(discard()); }
    /// From a match that is over.
    Q_INVOKABLE void goHome() { leaveWonMatch(QStringLiteral("Root")); }

Q_SIGNALS:
    void pageChanged();
    void viewChanged();
    void recordChanged();
    void isUnsavedChanged();
    void won();          ///< the last visit has just ended the match
    void rematchReady(); ///< see prepareRematch()
    void leaveAsked();   ///< somebody wants to leave, and something would be lost
    void storeFailed();

protected:
    virtual void takeMatch() = 0; ///< that the page was opened with, if any
    void show(const MatchView &view, const QList<ParticipantView> &participants);
    void endMatch();
    void setUnsaved(bool isUnsaved);
    /// A match that is over is left without a question once it is saved.
    bool isWonMatchUnsaved() const { return m_isWonMatchUnsaved; }

private:
    // Both tell whether the match can be left now, and never throw.
    virtual QCoro::Task<bool> save() = 0;
    virtual QCoro::Task<bool> discard() = 0;
    virtual void saveAgain() = 0;

    QCoro::Task<> saveWonMatch();
    QCoro::Task<> saveBeforeRematch();
    QCoro::Task<> leaveWonMatch(QString route);
    QCoro::Task<> leaveAfter(QCoro::Task<bool> step);

    QPointer<Page> m_page;
    MatchView m_view;
    RowList<ParticipantView> m_participants;
    QTimer m_nextSave;
    bool m_isUnsaved = false;
    bool m_isWonMatchUnsaved = false;
    bool m_isLeaving = false;
};

template <class Holder>
class MatchModelOf : public MatchModel
{
public:
    using Game = typename Holder::Game;
    using MatchModel::MatchModel;

    bool hasMatch() const override { return bool(m_match); }
    QVariant record() const override
    {
        return m_match ? QVariant::fromValue(AnyGame(m_match->game())) : QVariant();
    }
    void viewParticipant(const QString &uid) override
    {
        const bool isOnView = uid == m_match->game().viewParticipantId;
        m_match->add(ViewedParticipantChanged{isOnView ? QString() : uid});
    }
    void choosePlayer(const QString &uid) override
    {
        m_match->add(TeamPlayerSelected{m_match->game().currentParticipantId, uid});
    }

    void rematch() override { m_match->add(RematchRequested<Game>{}); }

protected:
    const std::shared_ptr<Holder> &match() const { return m_match; }
    virtual void showMatch() = 0; ///< after each change

    void takeMatch() override
    {
        m_match = page()->template holderIfAny<Holder>();
        if (!m_match)
            return;
        const auto follow = [this] {
            const GameStatus status = m_match->game().status;
            page()->staysOpen = status == GameStatus::onGoing ||
                                (status == GameStatus::finished && isWonMatchUnsaved());
            showMatch();
            Q_EMIT recordChanged();
        };
        connect(m_match.get(), &StateHolderBase::stateChanged, this, follow);
        m_messages = m_match->messages.subscribe([this](const auto &message) {
            if (std::holds_alternative<MatchFinished>(message))
                endMatch();
            else if (std::holds_alternative<MatchStarted>(message))
                setUnsaved(false);
        });
        m_saves = m_match->saveEnded.subscribe([this](bool isWhole) { setUnsaved(!isWhole); });
        follow();
    }

private:
    QCoro::Task<bool> save() override
    {
        const auto outcome = std::make_shared<QPromise<bool>>();
        outcome->start();
        const auto done = [outcome](bool isSaved) {
            outcome->addResult(isSaved);
            outcome->finish();
        };
        m_match->add(SaveMatchRequested{done});
        co_return co_await outcome->future();
    }

    /// Removes what the store has of the match. When that fails, it can be taken up again later.
    QCoro::Task<bool> discard() override
    {
        m_match->add(GameStatusSet{GameStatus::notStarted}); // no save that waits brings it back
        const QString uid = m_match->game().uid;
        try {
            co_await services().get<GamesRepository<Game>>()->removeDraftGame(uid);
        } catch (const std::exception &error) {
            qWarning() << "A match could not be discarded:" << error.what();
        }
        co_return true;
    }

    void saveAgain() override { m_match->add(RefusedSaveRepeated{}); }

    std::shared_ptr<Holder> m_match;
    Subscription m_messages;
    Subscription m_saves;
};

} // namespace tarnwick
