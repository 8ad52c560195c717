#include "screens/match/shared/unfinished_games_model.h"

#include "games/atc/atc_game_state_holder.h"
#include "games/cricket/cricket_game_state_holder.h"
#include "games/x01/x01_game_state_holder.h"

using namespace Qt::StringLiterals;

namespace tarnwick
{

template <class Holder>
static void openGame(Router &router, const QString &route, const typename Holder::Game &game,
                     const QString &returnTo)
{
    const auto match = services().get<Holder>();
    match->add(GameLoaded<typename Holder::Game>{game});
    router.go(route, returnTo.isEmpty() ? QVariant() : QVariant(returnTo), match);
}

void openSavedGame(Router &router, const AnyGame &game, const QString &returnTo)
{
    if (const auto *x01 = std::get_if<X01Game>(&game))
        openGame<X01GameStateHolder>(router, u"X01Match"_s, *x01, returnTo);
    else if (const auto *cricket = std::get_if<CricketGame>(&game))
        openGame<CricketGameStateHolder>(router, u"CricketMatch"_s, *cricket, returnTo);
    else
        openGame<AtcGameStateHolder>(router, u"AtcMatch"_s, std::get<AtcGame>(game), returnTo);
}

void UnfinishedGames::setPage(Page *page)
{
    if (!page || m_page)
        return;
    m_page = page;
    m_holder = page->holder<UnfinishedGamesStateHolder>();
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

void UnfinishedGames::resume(const QString &type)
{
    const auto wanted = enumOf<GameType>(type);
    if (const AnyGame *game = wanted ? m_holder->state().drafts.find(*wanted) : nullptr)
        openSavedGame(*m_page->router(), AnyGame(*game));
}

void UnfinishedGames::discard(const QString &type)
{
    if (const auto wanted = enumOf<GameType>(type))
        m_holder->add(UnfinishedGameDiscardRequested{*wanted});
}

} // namespace tarnwick
