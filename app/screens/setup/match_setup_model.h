// Between a set-up page and its match: who plays, in which order, under which settings, and the
// start.
#pragma once

#include "games/atc/atc_game_state_holder.h"
#include "games/cricket/cricket_game_state_holder.h"
#include "games/x01/x01_game_state_holder.h"
#include "shell/router.h"

#include <QJsonObject>
#include <QPointer>

namespace tarnwick
{

class MatchSetup : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Each game has its own")
    Q_PROPERTY(tarnwick::Page *page READ page WRITE setPage NOTIFY pageChanged)
    /// In playing order, as rows of a ReorderList.
    Q_PROPERTY(QVariantList participants READ participants NOTIFY changed)
    Q_PROPERTY(QStringList playerUids READ playerUids NOTIFY changed)
    Q_PROPERTY(QStringList teamUids READ teamUids NOTIFY changed)
    Q_PROPERTY(int botLevel READ botLevel NOTIFY changed) ///< 0 without a computer opponent
    /// Each under its name in the map of the record, as "win_type".
    Q_PROPERTY(QJsonObject settings READ settings NOTIFY changed)
    /// Whether the settings are those of a match that can be played.
    Q_PROPERTY(bool ready READ isReady NOTIFY changed)

public:
    using QObject::QObject;

    Page *page() const { return m_page; }
    void setPage(Page *page);
    virtual QVariantList participants() const = 0;
    virtual QStringList playerUids() const = 0;
    virtual QStringList teamUids() const = 0;
    virtual int botLevel() const = 0;
    virtual QJsonObject settings() const = 0;
    virtual bool isReady() const = 0;

    /// What the picker has settled: the uids of all players and teams who take part from now on,
    /// the records of newcomers among them, and the level of a computer opponent to add or 0.
    Q_INVOKABLE virtual void pick(const QStringList &uids, const QVariantList &people,
                                  int botLevel) = 0;
    Q_INVOKABLE virtual void remove(const QString &uid) = 0;
    Q_INVOKABLE virtual void move(int from, int to) = 0;
    Q_INVOKABLE virtual void shuffle() = 0;
    Q_INVOKABLE virtual QVariant teamOf(const QString &uid) const = 0;
    /// Players and teams as they were stored meanwhile. Those who take part, alone or in a team, do
    /// so as such from now on.
    Q_INVOKABLE virtual void renew(const QVariantList &people) = 0;
    /// What a level means in this game: { message, value, icon }.
    Q_INVOKABLE virtual QVariantList botFacts(int level) const = 0;
    Q_INVOKABLE virtual void change(const QJsonObject &settings) = 0;

    /// Whether these people can play; else refused() says why not.
    Q_INVOKABLE virtual bool check() = 0;
    Q_INVOKABLE virtual void start() = 0;

Q_SIGNALS:
    void pageChanged();
    void changed();
    /// `message` names it in the catalogue.
    void refused(const QString &message, const QVariantMap &arguments);

protected:
    virtual void takeMatch() = 0;

private:
    QPointer<Page> m_page;
};

template <class Holder>
class MatchSetupOf : public MatchSetup
{
public:
    using Game = typename Holder::Game;
    using Bot = std::variant_alternative_t<2, typename Game::Participant>;
    using MatchSetup::MatchSetup;

    QVariantList participants() const override;
    QStringList playerUids() const override { return uidsOfKind(0); }
    QStringList teamUids() const override { return uidsOfKind(1); }
    int botLevel() const override;
    QJsonObject settings() const override;
    bool isReady() const override { return m_match && m_match->state().isSetupLoaded; }

    void pick(const QStringList &uids, const QVariantList &people, int botLevel) override;
    void remove(const QString &uid) override { m_match->add(ParticipantRemoved{uid}); }
    void move(int from, int to) override;
    void shuffle() override;
    QVariant teamOf(const QString &uid) const override;
    void renew(const QVariantList &people) override;
    QVariantList botFacts(int level) const override;
    void change(const QJsonObject &settings) override;
    bool check() override;
    void start() override { m_match->add(StartRequested{}); }

protected:
    const Game &game() const { return m_match ? m_match->game() : m_noGame; }

private:
    void takeMatch() override;
    QStringList uids() const;
    QStringList uidsOfKind(size_t kind) const;
    const Bot *bot() const;
    void putBot(int level);

    std::shared_ptr<Holder> m_match;
    Subscription m_messages;
    const Game m_noGame; ///< what shows before there is a page
};

class X01Setup : public MatchSetupOf<X01GameStateHolder>
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QList<int> startScores READ startScores CONSTANT)

public:
    using MatchSetupOf::MatchSetupOf;

    QList<int> startScores() const { return x01StartScores; }
};

class CricketSetup : public MatchSetupOf<CricketGameStateHolder>
{
    Q_OBJECT
    QML_ELEMENT

public:
    using MatchSetupOf::MatchSetupOf;

    /// Without any number a match would never end.
    bool isReady() const override;
};

class AtcSetup : public MatchSetupOf<AtcGameStateHolder>
{
    Q_OBJECT
    QML_ELEMENT

public:
    using MatchSetupOf::MatchSetupOf;
};

} // namespace tarnwick
