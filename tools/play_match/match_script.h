// A whole match as a text that a darts player could write, one line for each thing that happens:
//
//     x01 301 double-out legs 2      # or straight-out, master-out; also double-in, best-of,
//                                    # sets 3, two-clear, and darts: then a visit is its darts
//     players Ann, Lions (Cem, Dee), Bot Level 5
//     chances hit miss 0.5           # all that the computer draws during the next line
//     Ann 100                        # a typed total
//     Ann 60 + 41                    # checked scores
//     Cem T20 T20 20                 # darts
//     Ann 61   asks darts 2 double 2, answer darts 2 double 1
//     Ann 32   asks double 3         # left open till a line says `answer double 1`
//     undo
//     rematch
//     undo     refused              # what changes nothing has to say so
//     expect Ann left 61, legs 1, sets 0, Bob throws, opens, wins
//     expect Ann match roundScore 41 75.37 100, Bob leg 2 rounds 3, set 1 hitAttempts.hit 0
//
// Another match can follow in the same text. In `expect`, a name and a leg, set or match count for
// what follows too. The figures of the statistics stand under their names; several that belong
// together are listed, and what wasn't measured is `none`.
#pragma once

#include "games/x01/x01_game_state_holder.h"

namespace tarnwick
{

class MatchScript : private MatchStore<X01Game>, private PreferenceTexts, private StateObserver
{
public:
    MatchScript();
    ~MatchScript() override;
    Q_DISABLE_COPY_MOVE(MatchScript)

    /// Throws std::runtime_error when the line can't be read or doesn't hold.
    void play(QString line);

private:
    const X01Game &game() const { return m_holder->game(); }

    void begin();
    void choose(const QStringList &settings);
    void seat(const QString &names);
    void act(const QString &line);
    void enter(const QString &scores);
    void answer(const QString &darts);
    void expect(const QString &claims) const;

    double draw();
    void failed(const StateHolderBase &holder, std::exception_ptr error) override;
    void transition(const StateHolderBase &, const char *) override {}

    // Nothing takes time here, and nothing is kept.
    QCoro::Task<User> defaultUser() override { co_return User{}; }
    QCoro::Task<> saveDraftGame(X01Game, User) override { co_return; }
    QCoro::Task<qint64> saveFinishedGame(X01Game, User) override { co_return 1; }
    QCoro::Task<> saveStatistics(X01Game, User) override { co_return; }
    QString text(const QString &) const override { return {}; }
    bool setText(const QString &, const QString &) override { return true; }

    GamesChangedBus m_gamesChanged;
    std::shared_ptr<X01GameStateHolder> m_holder;
    std::deque<double> m_chances;
    std::exception_ptr m_error;
};

} // namespace tarnwick
