// What a match page shows of its match, whatever is played: finished numbers, names and flags.
// Plain functions make them of the match after each change.
#pragma once

#include "games/match_rules.h"

#include <QColor>

namespace tarnwick
{

/// A member of a team that takes part.
struct TeamPlayerView {
    Q_GADGET
    Q_PROPERTY(QString uid MEMBER uid)
    Q_PROPERTY(QString name MEMBER name)
    Q_PROPERTY(bool startedFirst MEMBER startedFirst)
    Q_PROPERTY(bool isNext MEMBER isNext)

public:
    QString uid = {};
    QString name = {};
    bool startedFirst = false; ///< began the leg for the team
    bool isNext = false;       ///< at the team's next turn, or now

    bool operator==(const TeamPlayerView &) const = default;
};

/// A participant on their card and in the list of all.
struct ParticipantView {
    Q_GADGET
    Q_PROPERTY(QString uid MEMBER uid)
    Q_PROPERTY(QString name MEMBER name)
    Q_PROPERTY(QString initials MEMBER initials)
    Q_PROPERTY(QColor color MEMBER color)
    Q_PROPERTY(bool startedFirst MEMBER startedFirst)
    Q_PROPERTY(bool isCurrent MEMBER isCurrent)
    Q_PROPERTY(bool isHighlighted MEMBER isHighlighted)
    Q_PROPERTY(int sets MEMBER sets)
    Q_PROPERTY(int legs MEMBER legs)
    Q_PROPERTY(QList<tarnwick::TeamPlayerView> players MEMBER players)
    Q_PROPERTY(QString figure MEMBER figure)
    Q_PROPERTY(bool isThrough MEMBER isThrough)
    Q_PROPERTY(int hits MEMBER hits)
    Q_PROPERTY(QString lastScore MEMBER lastScore)
    Q_PROPERTY(QStringList statistics MEMBER statistics)

public:
    QString uid = {};
    QString name = {};
    QString initials = {};
    QColor color = {};
    bool startedFirst = false;  ///< began the leg
    bool isCurrent = false;     ///< is to throw
    bool isHighlighted = false; ///< on view, or to throw while nobody is on view
    int sets = 0;               ///< won in the match
    int legs = 0;               ///< won in the set
    QList<TeamPlayerView> players = {};

    // What the games fill in, each in its own way.
    QString figure = {};         ///< what counts most, such as the points left
    bool isThrough = false;      ///< nothing is left: a check mark says so on the card
    int hits = -1;               ///< in the leg, where the game counts them
    QString lastScore = {};      ///< "-", "Bust" or points, where the game shows it
    QStringList statistics = {}; ///< for the three boxes of the card

    bool operator==(const ParticipantView &) const = default;
};

/// The page as a whole.
struct MatchView {
    Q_GADGET
    Q_PROPERTY(bool finished MEMBER finished)
    Q_PROPERTY(bool locked MEMBER locked)
    Q_PROPERTY(QString winner MEMBER winner)
    Q_PROPERTY(bool isBotScoring MEMBER isBotScoring)
    Q_PROPERTY(QString botName MEMBER botName)
    Q_PROPERTY(int activeRow MEMBER activeRow)
    Q_PROPERTY(QList<tarnwick::TeamPlayerView> players MEMBER players)
    Q_PROPERTY(QString currentPlayerId MEMBER currentPlayerId)
    Q_PROPERTY(bool canChoosePlayer MEMBER canChoosePlayer)
    Q_PROPERTY(bool firstTo MEMBER firstTo)
    Q_PROPERTY(QString legs MEMBER legs)
    Q_PROPERTY(QString sets MEMBER sets)

public:
    bool finished = false;
    bool locked = true;        ///< nothing can be entered
    QString winner = {};       ///< their name
    bool isBotScoring = false; ///< the computer takes its time
    QString botName = {};
    int activeRow = 0;                  ///< the participant on view, or else the one to throw
    QList<TeamPlayerView> players = {}; ///< theirs, if they are a team
    QString currentPlayerId = {};       ///< who of them throws next
    bool canChoosePlayer = false;       ///< another one
    bool firstTo = true;                ///< else the best of them
    QString legs = {};                  ///< "2/5": the second of five
    QString sets = {};

    bool operator==(const MatchView &) const = default;
};

/// In which a participant is drawn.
template <class... Kinds>
QColor colorOf(const std::variant<Kinds...> &participant)
{
    return std::visit([](const auto &p) { return QColor::fromRgba(p.color); }, participant);
}

/// Two letters for an avatar: of the first and the last name, or the beginning of the only one.
QString participantInitials(const QString &name);

/// The match with its last leg as it was won. The rules put that leg away with the last visit, and
/// its winner would stand there with a full score.
template <class Game>
Game withLastLeg(Game game)
{
    if (game.status != GameStatus::finished || !game.winner)
        return game;
    const QString winnerId = uidOf(*game.winner);
    const LegsAndSetsWins won = winsOf(game.participants.value(winnerId));
    const int set = won.sets.value(won.sets.size() - 1);
    const QList<int> legs = won.legs.value(set);
    const int leg = legs.value(legs.size() - 1);
    game.settings.currentSet = set;
    game.settings.currentLeg = leg;
    moveOpeners(game, -GameRules<Game>::openerSteps(leg, true), -1);
    game.currentParticipantId = winnerId;
    forEachParticipant(game, [&](auto &participant) {
        forEachScorer(participant, [&](auto &scorer) {
            scorer.gameScore.scoreLog = scorer.gameScore.legsAndSetsLogs.value(set).value(leg);
        });
    });
    GameRules<Game>::countScores(game);
    return game;
}

/// The members of a team; of anybody else none.
template <class Participant>
QList<TeamPlayerView> playersOf(const Participant &participant)
{
    QList<TeamPlayerView> players;
    if (const auto *team = teamIn(participant)) {
        for (const auto &player : team->players)
            players.append({.uid = player.uid,
                            .name = player.name,
                            .startedFirst = player.startedFirst,
                            .isNext = player.uid == team->currentPlayerId});
    }
    return players;
}

/// What all games show of a participant alike.
template <class Game>
ParticipantView participantView(const Game &game, const typename Game::Participant &participant)
{
    const QString &uid = uidOf(participant);
    const QString &viewed = game.viewParticipantId;
    const LegsAndSetsWins &won = winsOf(participant);
    const bool isCurrent = uid == game.currentParticipantId;
    return {.uid = uid,
            .name = nameOf(participant),
            .initials = participantInitials(nameOf(participant)),
            .color = colorOf(participant),
            .startedFirst = std::visit([](const auto &p) { return p.startedFirst; }, participant),
            .isCurrent = isCurrent,
            .isHighlighted = viewed.isEmpty() ? isCurrent : uid == viewed,
            .sets = int(won.sets.size()),
            .legs = int(won.legs.value(game.settings.currentSet).size()),
            .players = playersOf(participant)};
}

template <class State>
MatchView matchView(const State &state)
{
    const auto &game = state.game;
    const auto &settings = game.settings;
    const QString &viewed = game.viewParticipantId;
    const QString &active = viewed.isEmpty() ? game.currentParticipantId : viewed;
    const auto *activeOne = game.participants.find(active);
    const auto part = [](int current, int all) {
        return QString::number(current) + u'/' + QString::number(all);
    };

    MatchView view;
    view.finished = game.status == GameStatus::finished;
    view.locked = active != game.currentParticipantId || !isPersonToThrow(game);
    view.winner = game.winner ? nameOf(*game.winner) : QString();
    view.isBotScoring = state.scoringBotName.has_value();
    view.botName = state.scoringBotName.value_or(QString());
    view.activeRow = std::max(0, int(game.participants.indexOf(active)));
    if (activeOne) {
        view.players = playersOf(*activeOne);
        if (const auto *team = teamIn(*activeOne))
            view.currentPlayerId = team->currentPlayerId;
    }
    view.canChoosePlayer = !view.locked && !view.players.isEmpty();
    view.firstTo = settings.winType == WinType::firstTo;
    view.legs = part(settings.currentLeg, settings.legs);
    view.sets = part(settings.currentSet, settings.sets);
    return view;
}

} // namespace tarnwick
