// A whole match as a text that a darts player could write, one line for each thing that happens.
// The first line names the game:
//
//     x01 301 double-out legs 2      # or straight-out, master-out; also double-in, two-clear, and
//                                    # darts: then a visit is its darts
//     cricket cut-throat targets 15 16 17 18 19 20 25      # or all twelve; also two-clear
//     around-the-clock until-hit     # not one dart for each target; also singles, doubles, trebles
//
// all with legs 2, sets 3 and best-of. Then anybody can play:
//
//     players Ann, Lions (Cem, Dee), Bot Level 5
//     chances hit miss 0.5           # all that the computer draws during the next line
//     choose Dee                     # throws next for her team
//     undo
//     rematch
//     reopen                         # the program ends, and the next one goes on with the match
//     undo     refused               # what changes nothing has to say so
//     expect Ann left 61, legs 1, sets 0, Bob throws, opens, wins
//     expect Ann match roundScore 41 75.37 100, Bob leg 2 rounds 3, set 1 hitAttempts.hit 0
//
// In `expect`, a name and a leg, set or match count for what follows too. The figures of the
// statistics stand under their names; several that belong together are listed, and what wasn't
// measured is `none`.
//
// X01:
//     Ann 100                        # a typed total
//     Ann 60 + 41                    # checked scores
//     Cem T20 T20 20                 # darts
//     Ann 61   asks darts 2 double 2, answer darts 2 double 1
//     Ann 32   asks double 3         # left open till a line says `answer double 1`
//
// Cricket:
//     Ann T20 Bull miss              # the third dart ends the visit
//     Cem T19 25                     # fewer leave it open
//     clear                          # takes back the last dart of the open visit
//     expect Ann points 0, marks.20 3
//
// Around the Clock:
//     Ann hit miss hit               # one dart or more; undo takes back one
//     expect Ann target 3, hits 2, darts 3
//
// Another match can follow in the same text.
#pragma once

#include "games/any_game.h"

#include <memory>

namespace tarnwick
{

/// A match of one game type; see scripted_match.h.
class AnyScriptedMatch
{
public:
    virtual ~AnyScriptedMatch() = default;
    virtual void play(const QString &line) = 0;
    virtual AnyGame played() const = 0;
};

class MatchScript
{
public:
    /// Throws std::runtime_error when the line can't be read or doesn't hold.
    void play(QString line);

    /// The match as it stands after the lines so far.
    AnyGame played() const { return m_match->played(); }

private:
    std::unique_ptr<AnyScriptedMatch> m_match;
};

} // namespace tarnwick
