/*
 * Teaches ScriptedMatch the words of Cricket: its settings, its darts, clear, and the points and
 * marks that expect can ask for. A visit stays open between lines until a third dart is in, so the
 * same player can go on with it or take back its last dart.
 */
#include "games/cricket/cricket_game_state_holder.h"
#include "scripted_match.h"

namespace tarnwick
{

class ScriptedCricket : public ScriptedMatch<CricketGameStateHolder>
{
    void chooseOwn(CricketGameSettings &settings, const QString &word, QStringList &next) override
    {
        if (word == u"two-clear"_s)
            settings.twoLegsDifference = true;
        else if (word == u"cut-throat"_s)
            settings.ruleMode = CricketRuleMode::cutthroat;
        else if (word == u"targets"_s) {
            // Naming targets replaces the default choice: all go off, then each number that
            // follows goes on. In targets 20 25 legs 2 it takes 20 and 25 and leaves legs to
            // choose.
            for (qsizetype i = 0; i < settings.targetNumbers.size(); ++i)
                settings.targetNumbers.valueAt(i).enabled = false;
            while (!next.isEmpty() && next.first().front().isDigit())
                settings.targetNumbers[numberOf(next.takeFirst())].enabled = true;
        } else
            fail(u"Cricket has no \"%1\""_s.arg(word));
    }

    void enter(const QString &line) override
    {
        const Turn turn = turnOf(game());
        for (const QString &dart : wordsOf(line)) {
            if (turnOf(game()) != turn)
                fail(u"the visit is over before \"%1\""_s.arg(dart));
            add(CricketDartEntered{
                cricketDart(dart == u"miss"_s ? u"0"_s : dart, game().settings)});
            add(CricketVisitSubmitted{}); // refused before the third dart
        }
    }

    // True for clear even if nothing changed, as act itself compares the match before and after.
    bool actOwn(const QString &line) override
    {
        const bool isClear = line == u"clear"_s;
        if (isClear)
            add(CricketLastDartRemoved{});
        return isClear;
    }

    void addFacts(Facts &facts, const CricketGameScore &score) const override
    {
        facts[u"points"_s] = QString::number(score.totalScore);
        for (const auto &[number, status] : game().settings.targetNumbers)
            facts[u"marks.%1"_s.arg(number)] =
                QString::number(score.typedTargetNumbersStatus.value(number).total);
    }
};

std::unique_ptr<AnyScriptedMatch> beginCricket(const QStringList &settings)
{
    return begin<ScriptedCricket>(settings);
}

} // namespace tarnwick
