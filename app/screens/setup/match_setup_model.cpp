/*
 * Stands between a set-up page and the state holder of its match. What the page shows is read from
 * the holder's game, and what the user does is sent to the holder as events; its stateChanged
 * comes back as changed(). The page has to be set first, because the holder is taken from it:
 * until then reading gives an empty game, and nothing can be sent.
 */
#include "screens/setup/match_setup_model.h"

#include "domain/record.h"
#include "games/start_checks.h"
#include "screens/match/shared/match_view.h"
#include "screens/match/shared/unfinished_games_model.h"
#include "ui/glyph.h"

#include <QJsonDocument>
#include <QRandomGenerator>

using namespace Qt::StringLiterals;

namespace tarnwick
{

// Only the first page counts; null and later ones are ignored. m_page is set before takeMatch(),
// which reads it, and pageChanged() comes last, so that its listeners already find the match.
void MatchSetup::setPage(Page *page)
{
    if (!page || m_page)
        return;
    m_page = page;
    takeMatch();
    Q_EMIT pageChanged();
}

template <class Holder>
void MatchSetupOf<Holder>::takeMatch()
{
    m_match = page()->template holder<Holder>();
    connect(m_match.get(), &StateHolderBase::stateChanged, this, &MatchSetup::changed);
    m_messages = m_match->messages.subscribe([this](const auto &message) {
        // A rematch starts on the match page itself.
        if (std::holds_alternative<MatchStarted>(message) && page()->isOnTop())
            page()->router()->go(matchRoute(game()), {}, m_match);
    });
    // Added last, so that the connection and the subscription above miss nothing that it sets off.
    m_match->add(SetupInitialised{});
}

// People

template <class Holder>
QVariantList MatchSetupOf<Holder>::participants() const
{
    QVariantList rows;
    for (const auto &[uid, participant] : game().participants) {
        rows.append(QVariantMap{{u"uid"_s, uid},
                                {u"name"_s, nameOf(participant)},
                                {u"color"_s, colorOf(participant)},
                                {u"icon"_s, glyphOfParticipant(participant.index())},
                                {u"editable"_s, teamIn(participant) != nullptr}});
    }
    return rows;
}

template <class Holder>
QStringList MatchSetupOf<Holder>::uids() const
{
    QStringList uids;
    for (const auto &[uid, participant] : game().participants)
        uids.append(uid);
    return uids;
}

// The kind is the position in the game's Participant variant: 0 for players, 1 for teams, 2 for
// the computer opponent.
template <class Holder>
QStringList MatchSetupOf<Holder>::uidsOfKind(size_t kind) const
{
    QStringList uids;
    for (const auto &[uid, participant] : game().participants) {
        if (participant.index() == kind)
            uids.append(uid);
    }
    return uids;
}

// Points into the game's state, so use it before an event changes that state. If there were
// several, the first would count.
template <class Holder>
auto MatchSetupOf<Holder>::bot() const -> const Bot *
{
    for (const auto &[uid, participant] : game().participants) {
        if (isBot(participant))
            return std::get_if<Bot>(&participant);
    }
    return nullptr;
}

template <class Holder>
int MatchSetupOf<Holder>::botLevel() const
{
    return bot() ? bot()->level : 0;
}

// Whatever isn't a Team is read as a Player. A value of another type would give an empty Player,
// since QVariant::value() falls back to a default.
template <class Game>
static QList<Entrant<Game>> entrantsOf(const QVariantList &people)
{
    QList<Entrant<Game>> entrants;
    for (const QVariant &person : people) {
        if (person.metaType() == QMetaType::fromType<Team>())
            entrants.append(person.value<Team>());
        else
            entrants.append(person.value<Player>());
    }
    return entrants;
}

template <class Holder>
void MatchSetupOf<Holder>::pick(const QStringList &uids, const QVariantList &people, int botLevel)
{
    // The sum is a list of its own, so removing people doesn't disturb the loop. A computer
    // opponent isn't in it and stays, even if its uid isn't among those picked.
    for (const QString &uid : playerUids() + teamUids()) {
        if (!uids.contains(uid))
            remove(uid);
    }
    m_match->add(ParticipantsAdded<Game>{entrantsOf<Game>(people)});
    // With level 3 present, 3 or 0 leaves the opponent as it is, while 5 puts a new one in its
    // place.
    if (botLevel && botLevel != this->botLevel())
        putBot(botLevel);
}

/// In the place of the present one, if there is one.
template <class Holder>
void MatchSetupOf<Holder>::putBot(int level)
{
    const Bot next = newBot<Bot>(level);
    // The order is worked out before anything is sent, while the present opponent can still be
    // found: a, old, b becomes a, new, b. The reordering is sent last because it names the
    // newcomer.
    QStringList order = uids();
    if (const Bot *present = bot())
        order.replace(order.indexOf(present->uid), next.uid);
    else
        order.append(next.uid);
    m_match->add(ParticipantsAdded<Game>{{typename Game::Participant(next)}});
    m_match->add(ParticipantsReordered{order});
}

template <class Holder>
void MatchSetupOf<Holder>::move(int from, int to)
{
    QStringList order = uids();
    // Both have to be valid positions in the list; QList::move() doesn't check them.
    order.move(from, to);
    m_match->add(ParticipantsReordered{order});
}

template <class Holder>
void MatchSetupOf<Holder>::shuffle()
{
    QStringList order = uids();
    std::ranges::shuffle(order, *QRandomGenerator::global());
    m_match->add(ParticipantsReordered{order});
}

template <class Holder>
QVariant MatchSetupOf<Holder>::teamOf(const QString &uid) const
{
    // An unknown uid, a player and a computer opponent all give an invalid QVariant. A team is
    // copied field by field from the match's own type into the one that the lists and forms use.
    const auto *participant = game().participants.find(uid);
    const auto *inMatch = participant ? teamIn(*participant) : nullptr;
    if (!inMatch)
        return {};
    Team team{
        .name = inMatch->name, .id = inMatch->id, .uid = inMatch->uid, .color = inMatch->color};
    for (const auto &player : inMatch->players)
        team.players.append({player.name, player.id, player.uid, player.color});
    return QVariant::fromValue(team);
}

template <class Holder>
void MatchSetupOf<Holder>::renew(const QVariantList &people)
{
    for (const Entrant<Game> &person : entrantsOf<Game>(people)) {
        QList<Entrant<Game>> renewed;
        // Somebody who doesn't take part alone isn't added here. A player who is only in a team
        // reaches the match through that team below.
        if (game().participants.contains(uidOf(participantOf(person))))
            renewed.append(person);
        if (const auto *player = std::get_if<Player>(&person)) {
            for (const QString &uid : teamUids()) {
                auto team = teamOf(uid).template value<Team>();
                // Teams without this player pass through unchanged and are sent along all the
                // same.
                std::ranges::replace(team.players, player->uid, *player, &Player::uid);
                renewed.append(team);
            }
        }
        m_match->add(ParticipantsAdded<Game>{renewed});
    }
}

template <class Holder>
QVariantList MatchSetupOf<Holder>::botFacts(int level) const
{
    // X01 has facts of its own; the other games share those of Cricket.
    constexpr bool isX01 = std::is_same_v<Game, X01Game>;
    QVariantList facts;
    for (const BotInfoRow &row : isX01 ? x01BotInfoRows(level) : cricketBotInfoRows(level))
        facts.append(QVariantMap{
            {u"message"_s, row.message}, {u"value"_s, row.value}, {u"icon"_s, row.icon}});
    return facts;
}

// Settings

template <class Holder>
QJsonObject MatchSetupOf<Holder>::settings() const
{
    return QJsonDocument::fromJson(encodeModelJson(game().settings).toUtf8()).object();
}

template <class Holder>
void MatchSetupOf<Holder>::change(const QJsonObject &settings)
{
    // The given settings are laid over the present ones, so the page can send just what it
    // changes. Values that can't be mapped leave the match as it was, and values that change
    // nothing send no event.
    Json map = toMap(game().settings);
    map.update(Json::parse(QJsonDocument(settings).toJson().toStdString()));
    try {
        const auto changed = fromMap<typename Game::Settings>(map);
        if (changed != game().settings)
            m_match->add(SettingsChanged<Game>{changed});
    } catch (const MappingError &error) {
        qWarning() << error.what();
    }
}

bool CricketSetup::isReady() const
{
    // With no entries at all any_of() is false, so an empty map isn't ready either.
    const auto &numbers = game().settings.targetNumbers;
    return MatchSetupOf::isReady() &&
           std::any_of(numbers.begin(), numbers.end(),
                       [](const auto &entry) { return entry.second.enabled; });
}

// The start

template <class Holder>
bool MatchSetupOf<Holder>::check()
{
    // Stops at the first reason, so a call refuses once at most. It only answers; starting is left
    // to start().
    const auto &participants = game().participants;
    if (participants.isEmpty() || allParticipantsAreBots(participants)) {
        Q_EMIT refused(u"addAtLeastOneParticipant"_s, {});
        return false;
    }
    if (const auto doubled = findDuplicateTeamMember(participants)) {
        Q_EMIT refused(u"playerAlreadyInTeamMessage"_s,
                       {{u"player"_s, doubled->player}, {u"team"_s, doubled->team}});
        return false;
    }
    return true;
}

// The members are defined in this file, so each game's holder has to be named here, or its set-up
// won't link.
template class MatchSetupOf<X01GameStateHolder>;
template class MatchSetupOf<CricketGameStateHolder>;
template class MatchSetupOf<AtcGameStateHolder>;

} // namespace tarnwick
