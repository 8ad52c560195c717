/*
 * Reopens matches that were broken off and starts rematches. A match is a variant over the games:
 * `withHolder` visits it, and overloads pick the holder and the route for its game. The holder
 * gets its first event and then goes to the router together with the route. `UnfinishedGames` puts
 * the page's holder behind properties for QML, where requests go in as events and `stateChanged`
 * makes the views read again.
 */
#include "screens/match/shared/unfinished_games_model.h"

#include "games/atc/atc_game_state_holder.h"
#include "games/cricket/cricket_game_state_holder.h"
#include "games/x01/x01_game_state_holder.h"

using namespace Qt::StringLiterals;

namespace tarnwick
{

QString matchRoute(const X01Game &)
{
    return u"X01Match"_s;
}
QString matchRoute(const CricketGame &)
{
    return u"CricketMatch"_s;
}
QString matchRoute(const AtcGame &)
{
    return u"AtcMatch"_s;
}

static auto newHolder(const X01Game &)
{
    return services().get<X01GameStateHolder>();
}
static auto newHolder(const CricketGame &)
{
    return services().get<CricketGameStateHolder>();
}
static auto newHolder(const AtcGame &)
{
    return services().get<AtcGameStateHolder>();
}

/// Calls `open` with the match, a new holder for its game, and the route of its page.
template <class Open>
static void withHolder(const AnyGame &game, Open open)
{
    std::visit([&](const auto &match) { open(match, newHolder(match), matchRoute(match)); }, game);
}

void openSavedGame(Router &router, const AnyGame &game, const QString &returnTo)
{
    // `match` is a copy, so it can be altered before loading while the caller's game stays as it
    // was.
    withHolder(game, [&](auto match, const auto &holder, const QString &route) {
        // Only a running match takes visits, and is saved. Some were kept before they ran.
        if (match.id != 0 && match.status == GameStatus::notStarted) {
            match.status = GameStatus::onGoing;
            // A match that already has a last thrower or a previous leg just becomes ongoing.
            // `startMatch` is for one with neither, and is skipped without participants.
            const bool hasVisits = !lastThrower(match).isEmpty() || previousLeg(match);
            if (!hasVisits && !match.participants.isEmpty())
                match = startMatch(match);
        }
        holder->add(GameLoaded{match});
        if (returnTo.isEmpty()) {
            router.go(route, {}, holder);
        } else {
            // `returnTo` goes underneath first, so that leaving the match uncovers it.
            router.go(returnTo);
            router.push(route, returnTo, holder);
        }
    });
}

void openRematch(Router &router, const AnyGame &game)
{
    withHolder(game, [&](const auto &match, const auto &holder, const QString &route) {
        holder->add(RematchRequested{std::optional(match)});
        router.push(route, {}, holder);
    });
}

void UnfinishedGames::setPage(Page *page)
{
    // The first page stays: null or a second one is ignored, so the connection below is made once.
    if (!page || m_page)
        return;
    m_page = page;
    m_holder = page->holder<UnfinishedGamesStateHolder>();
    // Connected before `load()`, so that no change it causes is missed.
    connect(m_holder.get(), &StateHolderBase::stateChanged, this, [this] {
        Q_EMIT changed();
        if (const auto type = m_holder->state().discardedType)
            Q_EMIT discarded(textOf(*type));
    });
    load();
    Q_EMIT pageChanged();
}

UnfinishedGamesState::Status UnfinishedGames::status() const
{
    // Without a page there is no holder yet, which reads as loading rather than as a failure.
    return m_holder ? m_holder->state().status : UnfinishedGamesState::Status::loading;
}

QStringList UnfinishedGames::types() const
{
    QStringList types;
    if (m_holder) {
        for (const auto &[type, game] : m_holder->state().drafts)
            types.append(textOf(type));
    }
    return types;
}

void UnfinishedGames::load()
{
    m_holder->add(UnfinishedGamesLoadRequested{});
}

void UnfinishedGames::resume(const QString &type, const QString &returnTo)
{
    const auto wanted = enumOf<GameType>(type);
    // An unknown name and a type without a draft both end here without effect.
    if (const AnyGame *game = wanted ? m_holder->state().drafts.find(*wanted) : nullptr)
        openSavedGame(*m_page->router(), AnyGame(*game), returnTo);
}

void UnfinishedGames::discard(const QString &type)
{
    if (const auto wanted = enumOf<GameType>(type))
        m_holder->add(UnfinishedGameDiscardRequested{*wanted});
}

} // namespace tarnwick
