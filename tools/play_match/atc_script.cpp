/*
 * Teaches ScriptedMatch the words of Around the Clock. Its choose passes on the settings it
 * doesn't know itself, act hands over a visit to be entered dart by dart, and expect reads the
 * facts added here through people.
 */
#include "games/atc/atc_game_state_holder.h"
#include "scripted_match.h"

#include <numeric>

namespace tarnwick
{

class ScriptedAtc : public ScriptedMatch<AtcGameStateHolder>
{
    void chooseOwn(AtcGameSettings &settings, const QString &word, QStringList &) override
    {
        if (word == u"until-hit"_s)
            settings.oneDartPerDouble = false;
        else if (const auto mode = enumOf<AtcTargetMode>(word))
            settings.targetMode = *mode;
        else
            fail(u"Around the Clock has no \"%1\""_s.arg(word));
    }

    void enter(const QString &line) override
    {
        const Turn turn = turnOf(game());
        for (const QString &dart : wordsOf(line)) {
            // The dart that ends the visit changes the turn; without this check the next word
            // would count for whoever throws then.
            if (turnOf(game()) != turn)
                fail(u"the visit is over before \"%1\""_s.arg(dart));
            if (dart == u"hit"_s)
                add(AtcDartHit{});
            else if (dart == u"miss"_s)
                add(AtcDartMissed{});
            else
                fail(u"\"%1\" is neither hit nor miss"_s.arg(dart));
        }
    }

    void addFacts(Facts &facts, const AtcGameScore &score) const override
    {
        // Summed over the visits logged: two with 2 and 1 hits give 3.
        const int hits =
            std::accumulate(score.scoreLog.begin(), score.scoreLog.end(), 0,
                            [](int sum, const AtcScore &visit) { return sum + visit.hits; });
        facts[u"target"_s] = QString::number(score.currentTarget);
        facts[u"hits"_s] = QString::number(hits);
        facts[u"darts"_s] = QString::number(score.dartsThrown);
    }
};

std::unique_ptr<AnyScriptedMatch> beginAtc(const QStringList &settings)
{
    return begin<ScriptedAtc>(settings);
}

} // namespace tarnwick
