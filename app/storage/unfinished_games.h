// The matches that were left in the middle, at most one of each game.
#pragma once

#include "state/state_holder.h"
#include "storage/games_repository.h"

namespace tarnwick
{

struct UnfinishedGamesState {
    enum class Status { loading, ready, failure }; ///< of what was asked for last

    OrderedMap<GameType, AnyGame> drafts = {};
    Status status = Status::loading;
    std::optional<GameType> discardedType = {}; ///< in the one state that follows
};

struct UnfinishedGamesLoadRequested {
    static constexpr const char *name = "UnfinishedGamesLoadRequested";
};

struct UnfinishedGameDiscardRequested {
    static constexpr const char *name = "UnfinishedGameDiscardRequested";
    GameType type = GameType::x01;
};

using UnfinishedGamesEvent =
    std::variant<UnfinishedGamesLoadRequested, UnfinishedGameDiscardRequested>;

class UnfinishedGamesStateHolder : public StateHolder<UnfinishedGamesState, UnfinishedGamesEvent>
{
public:
    /// They outlive the holder.
    UnfinishedGamesStateHolder(GamesRepository<X01Game> &x01, GamesRepository<CricketGame> &cricket,
                               GamesRepository<AtcGame> &aroundTheClock)
        : StateHolder({})
        , m_x01(x01)
        , m_cricket(cricket)
        , m_aroundTheClock(aroundTheClock)
    {
    }

    const char *name() const override { return "UnfinishedGamesStateHolder"; }

protected:
    /// The program ends only after what was asked of the store, which goes with it.
    Lane laneOf(const UnfinishedGamesEvent &) const override { return {.outlivesClosing = true}; }
    QCoro::Task<> handle(UnfinishedGamesEvent event) override;

private:
    QCoro::Task<> load(UnfinishedGamesState &next);
    QCoro::Task<> discard(GameType type, UnfinishedGamesState &next);

    GamesRepository<X01Game> &m_x01;
    GamesRepository<CricketGame> &m_cricket;
    GamesRepository<AtcGame> &m_aroundTheClock;
};

} // namespace tarnwick
