/*
 * Turns the words and lines of a match script into settings and events of an X01 game. Words on
 * the settings line go through chooseOwn(). A visit goes through enter(), which adds the darts or
 * typed digits, submits them if they make up a visit, and compares the question that follows with
 * the one the script expects. An answer may stand on the same line or, by way of actOwn(), on a
 * line of its own.
 */
#include "games/x01/x01_game_state_holder.h"
#include "scripted_match.h"

namespace tarnwick
{

class ScriptedX01 : public ScriptedMatch<X01GameStateHolder>
{
    void chooseOwn(X01GameSettings &settings, const QString &word, QStringList &) override
    {
        if (word == u"two-clear"_s)
            settings.twoLegsDifference = true;
        else if (word == u"darts"_s)
            settings.scoreInputType = X01ScoreInputType::darts;
        else if (word == u"double-in"_s)
            settings.doubleIn = true;
        else if (word.endsWith(u"-out"_s)) {
            // One word sets both flags, so the last "-out" word counts: "master-out" after
            // "double-out" turns doubleOut off again.
            settings.doubleOut = word == u"double-out"_s;
            settings.masterOut = word == u"master-out"_s;
        } else
            settings.points = numberOf(word);
    }

    /// The scores as a hand enters them, and what is said about the question that follows.
    void enter(const QString &line) override
    {
        // Spaces in front of "asks" stay with the scores and are trimmed below.
        const QString scores = line.section(u" asks "_s, 0, 0), talk = line.section(u" asks "_s, 1);
        // Read before anything is added, since the visit may itself raise a question.
        const bool isWaiting = holder().state().question.has_value();

        if (game().settings.scoreInputType == X01ScoreInputType::darts) {
            for (const QString &dart : wordsOf(scores))
                add(X01DartEntered{{.number = dartNotationPoints(dart), .label = dart}});
        } else {
            const QStringList totals = scores.split(u'+');
            for (const QString &total : totals) {
                for (const QChar digit : QString::number(numberOf(total.trimmed())))
                    add(X01DigitTyped{digit.digitValue()});
                // With "60+45" each total is checked in turn, while a single total stays as typed.
                if (totals.size() > 1)
                    add(X01InputEdited{X01InputEdit::checkTypedScore});
            }
        }
        if (const auto visit = enterVisit(game()).visit) {
            add(X01VisitSubmitted{*visit, turnOf(game())});
        } else {
            // Input that makes no visit is taken back in all three forms, so that the next line
            // starts empty.
            for (const auto edit : {X01InputEdit::clearTypedScore, X01InputEdit::clearCheckedScores,
                                    X01InputEdit::clearDarts})
                add(X01InputEdited{edit});
        }

        if (isWaiting)
            return;
        const QString question = textOf(holder().state().question);
        // Without "asks" the talk is empty, so a question that the script does not mention fails
        // too.
        if (question != talk.section(u", answer "_s, 0, 0))
            fail(u"it asks "_s + (question.isEmpty() ? u"nothing"_s : question));
        if (const QString darts = talk.section(u", answer "_s, 1); !darts.isEmpty())
            answer(darts);
    }

    bool actOwn(const QString &line) override
    {
        const bool isAnswer = line.startsWith(u"answer "_s);
        if (isAnswer)
            answer(line.sliced(7));
        return isAnswer;
    }

    void addFacts(Facts &facts, const X01GameScore &score) const override
    {
        facts[u"left"_s] = QString::number(score.remainingScore.number);
    }

    X01Statistics allFigures() const override
    {
        const MinAvgMax measured{.min = 0, .avg = 0, .max = 0};
        return {.roundScore = measured,
                .first9dartsAvg = 0,
                .oneDartScore = measured,
                .dartsPerLeg = measured,
                .checkout = measured};
    }

    // Writes a question as scripts do: "darts 2 double 2", or just "double 2" if fewestDarts is
    // not set.
    static QString textOf(const std::optional<X01DartsQuestion> &question)
    {
        if (!question)
            return {};
        const QString atDouble = u"double %1"_s.arg(question->mostAtDouble);
        return question->fewestDarts ? u"darts %1 "_s.arg(*question->fewestDarts) + atDouble
                                     : atDouble;
    }

    void answer(const QString &text)
    {
        const QStringList words = wordsOf(text);
        X01Darts darts;
        // Words go in pairs: "darts 2 double 1" sets used to 2 and atDouble to 1. An odd last word
        // is dropped.
        for (qsizetype i = 0; i + 1 < words.size(); i += 2)
            (words[i] == u"darts"_s ? darts.used : darts.atDouble) = numberOf(words[i + 1]);
        add(X01DartsGiven{darts});
    }
};

std::unique_ptr<AnyScriptedMatch> beginX01(const QStringList &settings)
{
    return begin<ScriptedX01>(settings);
}

} // namespace tarnwick
