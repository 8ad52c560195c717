/*
 * Turns one visit into an ordered list of clips, each with the pause before it and the speed it is
 * said at. planScoreCall() puts the score or the bust first, then a game shot if the leg was won,
 * and last the remaining score, if the mode asks for it. Clips are only named here, by an id and a
 * path made from it; no sound is read. The plan can come out empty, for instance when only the
 * remaining score was wanted and it can't be finished.
 */
#include "audio/call_plan.h"

#include "games/x01/checkout.h"

namespace tarnwick
{

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace
{

ScoreCallClipEntity wordClip(const QString &voice, const QString &word, ScoreCallEventType event)
{
    const QString id = u"en/%1/words/%2"_s.arg(voice, word);
    return {.id = id, .eventType = event, .assetPath = u"assets/audio/%1.mp3"_s.arg(id)};
}

/// The clip of the number, or those of its digits.
QList<ScoreCallClipEntity> numberClips(const QString &voice, int number,
                                       ScorePronunciationStyle style, ScoreCallEventType event)
{
    // With digits, 180 becomes the clips "1", "8" and "0"; otherwise it is the one clip "180".
    // Splitting at an empty separator also gives an empty text at either end, which would name a
    // clip without a number if it weren't skipped.
    const QString text = QString::number(number);
    const bool areDigits = style == ScorePronunciationStyle::digits;
    QList<ScoreCallClipEntity> clips;
    for (const QString &said :
         areDigits ? text.split(QString(), Qt::SkipEmptyParts) : QStringList(text)) {
        const QString id = u"en/%1/numbers/%2"_s.arg(voice, said);
        clips.append({id, style, said.toInt(), event, u"assets/audio/%1.mp3"_s.arg(id)});
    }
    return clips;
}

// The greatest win is asked for first: a visit with both `match` and `set` true is called as the
// match.
ScoreCallClipEntity gameShotClip(const QString &voice, const VisitWins &wins)
{
    if (wins.match)
        return wordClip(voice, u"game_shot_and_the_match"_s, ScoreCallEventType::matchWon);
    if (wins.set)
        return wordClip(voice, u"game_shot_and_the_set"_s, ScoreCallEventType::setWon);
    return wordClip(voice, u"game_shot"_s, ScoreCallEventType::legWon);
}

} // namespace

// Upper and lower case are alike, and a missing or unknown text gives "male".
QString voiceFolder(const ScoreCallerSettingsEntity &settings)
{
    const QString voice = settings.participantNameVoiceGender.value_or(QString()).toLower();
    return voice == u"female"_s || voice == u"f"_s ? u"female"_s : u"male"_s;
}

CallPlan planScoreCall(const ScoreCallRequest &call, const ScoreCallerSettingsEntity &settings,
                       bool remainingOnly)
{
    const QString voice = voiceFolder(settings);
    // at() throws when the rate has no entry, so callSpeeds needs one for each rate, in the order
    // of the enum.
    const double speed = callSpeeds.at(size_t(settings.playbackRate));
    CallPlan plan;

    const auto sayWord = [&](std::chrono::milliseconds pause, const ScoreCallClipEntity &clip) {
        plan.append({clip, pause, speed});
    };
    // `pause` holds for the first digit only. At speed 1.0 the digits are said at 1.45 with 21 ms
    // between them; at 2.0 the limit of 2.5 applies and leaves 12 ms.
    const auto sayNumber = [&](std::chrono::milliseconds pause, int number,
                               ScoreCallEventType event) {
        const auto clips = numberClips(voice, number, settings.pronunciationStyle, event);
        // Several digits are said in quick succession.
        const double ownSpeed = clips.size() > 1 ? std::min(speed * 1.45, 2.5) : speed;
        for (const ScoreCallClipEntity &clip : clips) {
            plan.append({clip, pause, ownSpeed});
            pause = std::chrono::milliseconds(std::lround(30 / ownSpeed));
        }
    };

    // The wait depends on what was said before: 150 ms after nothing, 450 ms after a score or
    // bust, 600 ms after a game shot.
    std::chrono::milliseconds beforeRemaining = 150ms;
    if (!remainingOnly) {
        if (call.isBust)
            sayWord(0ms, wordClip(voice, u"bust"_s, ScoreCallEventType::bust));
        else
            sayNumber(0ms, call.score, ScoreCallEventType::score);
        beforeRemaining = 450ms;
        if (call.wins.leg) {
            sayWord(250ms, gameShotClip(voice, call.wins));
            beforeRemaining = 600ms;
        }
    }
    if (settings.mode == ScoreCallerMode::scoreAndRemaining && !call.wins.match && call.remaining &&
        isFinishableScore(*call.remaining)) {
        sayNumber(beforeRemaining, *call.remaining, ScoreCallEventType::remaining);
        // A pause of exactly 0 also makes samplesOf() cut the silence at the end of a long clip
        // before it, so the word follows the number closely.
        sayWord(0ms, wordClip(voice, u"remaining"_s, ScoreCallEventType::remaining));
    }
    return plan;
}

} // namespace tarnwick
