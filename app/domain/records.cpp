// The field table of every record, and the key under which each field is stored. The order of the
// fields is that of the keys in stored texts.

#include "domain/atc.h"
#include "domain/cricket.h"
#include "domain/people.h"
#include "domain/record_type.h"
#include "domain/score_caller.h"
#include "domain/x01.h"

namespace tarnwick
{

/// A field's key in maps and texts: its name in snake case. A digit joins what follows it, so
/// "first9PointsScored" becomes "first9points_scored".
static std::string storedKey(const char *name)
{
    // The key is derived from the C++ member name that F and TF turn into a string, so renaming a
    // member also changes the key under which its value is stored. A trace: "legsAndSetsWins"
    // gives "legs_and_sets_wins", and "s1_29" passes through unchanged.
    std::string key;
    char before = 0;
    // `before` keeps the character as it was written, not its lowered form. It starts at 0, so a
    // leading capital gets no underscore.
    for (const char *c = name; *c; before = *c++) {
        const bool upper = *c >= 'A' && *c <= 'Z';
        // Only a small letter before a capital opens a new word. In "first9PointsScored" the P
        // follows a 9 and is merely lowered, while the S follows an s and gets its underscore.
        // Hence the mapping cannot be reversed: "first9dartsAvg" and "first9DartsAvg" would share
        // the key "first9darts_avg", so one record must not have two members that differ only in
        // this way.
        if (upper && before >= 'a' && before <= 'z')
            key += '_';
        key += upper ? char(*c - 'A' + 'a') : *c;
    }
    return key;
}

// Declared without a general body: RECORD supplies a specialisation for each record. A type
// without one compiles here but fails at link time once its table is asked for.
template <class Record>
RecordType describe();

// The body is in this source file, so other sources link against the explicit instantiation that
// ends each RECORD. A record that is left out has none.
template <class Record>
const RecordType &recordType()
{
    // Built on the first call and then kept until the program ends, so callers may hold on to the
    // reference. The initialisation runs once even if several threads arrive together. It must not
    // lead back to the same recordType, because re-entering the initialisation of a local static
    // is undefined.
    static const RecordType type = describe<Record>();
    return type;
}

// RECORD(User, F(name), ...) defines the table of User. Records stand before those that hold them.
#define F(member) field<R, &R::member>(#member, storedKey(#member))
// `R` lets F name members without being told the record; with INTERFACE no field uses it, hence
// `maybe_unused`. `#Record` keeps the name as spelled in the call, so an alias such as X01Player
// is called "X01Player" and not by its template. The specialisation has to precede the
// instantiation in the last line, which would otherwise instantiate describe first, and that is an
// error. Two names for the same type cannot both have a RECORD, as that would define one
// specialisation twice.
#define RECORD(Record, ...)                                                                        \
    template <>                                                                                    \
    RecordType describe<Record>()                                                                  \
    {                                                                                              \
        using R [[maybe_unused]] = Record;                                                         \
        return {#Record, {__VA_ARGS__}};                                                           \
    }                                                                                              \
    template const RecordType &recordType<Record>();

// People and settings

RECORD(Player, F(name), F(id), F(uid), F(color))
RECORD(Team, F(name), F(id), F(players), F(uid), F(color))
RECORD(User, F(name).must(), F(id), F(email), F(uid))
RECORD(AppSettings, F(id), F(uid), F(botScoringSpeed), F(themeMode), F(themePalette),
       F(languageCode), F(showTutorial), F(inputPadLayout))

RECORD(ScoreCallerSettingsEntity, F(enabled), F(packId), F(localeId), F(pronunciationStyle),
       F(volume), F(playbackRate), F(mode), F(participantNameVoiceGender))
RECORD(ScoreCallClipEntity, F(id).must(), F(style).must(), F(number), F(eventType), F(assetPath))

// What the three games share

RECORD(LegsAndSetsWins, F(id), F(sets), F(legs), F(uid))

#define PLAYER(Record)                                                                             \
    RECORD(Record, F(id), F(startedFirst), F(name), F(uid), F(color), F(gameScore),                \
           F(gameStatistics))
#define TEAM(Record)                                                                               \
    RECORD(Record, F(name), F(currentPlayerId), F(id), F(startedFirst), F(uid), F(color),          \
           F(gameScore), F(gameStatistics), F(players))
#define BOT(Record)                                                                                \
    RECORD(Record, F(level).must(), F(id), F(startedFirst), F(name), F(uid), F(color),             \
           F(gameScore), F(gameStatistics))
// An interface has a name but no fields of its own: its kinds have them.
#define INTERFACE(Record) RECORD(Record)
#define MATCH(Record)                                                                              \
    RECORD(Record, F(id),                                                                          \
           F(currentParticipantId).orElse(&beginWithFirst<R, &R::currentParticipantId>),           \
           F(viewParticipantId).orElse(&beginWithFirst<R, &R::viewParticipantId>), F(status),      \
           F(participants), F(winner), F(settings), F(date), F(uid))

template <class Game, QString Game::*Id>
void beginWithFirst(void *record)
{
    // The pointer arrives without its type, so the cast holds only if the record really is the
    // `Game` named in the table entry; MATCH ensures this by passing its own `R`. The function
    // reads `participants`, which the table lists after both ids, so it gives the right id only
    // once that list has been filled.
    Game &game = *static_cast<Game *>(record);
    // The pointer to member is a template argument, so one function serves both
    // currentParticipantId and viewParticipantId. If both fall back on the same participants, they
    // start out equal.
    game.*Id = Game::firstOf(game.participants);
}

// X01

RECORD(X01Score, F(id), F(number), F(dartsUsed), F(remainingScoreNum), F(label),
       F(dartsUsedOnDouble), F(history), F(isBust), F(uid))

/// A member of the team part, which must be there.
template <class Score, auto Member>
Field teamField(const char *name, const std::string &key)
{
    using T = std::decay_t<decltype(std::declval<typename Score::TeamPart>().*Member)>;
    // The reader captures nothing, since `Score` and `Member` are template arguments. It returns
    // an address inside the record, valid only as long as that record lives and its team part
    // stays in place. Dereferencing an empty optional is undefined, so a score without a team part
    // must never be read through this table.
    return {name, key, &valueType<T>, [](const void *record) -> const void * {
                return &(*static_cast<const Score *>(record)->team.*Member);
            }};
}

// The key comes from the member's name alone: "indexByPlayer" becomes "index_by_player", listed
// beside the score's own keys with no prefix. A member of TeamPart must therefore not share a name
// with a listed member of the score itself.
#define TF(member) teamField<R, &R::TeamPart::member>(#member, storedKey(#member))
/// The table of a `Score` with its team part.
#define TEAM_SCORE(Name, Score, ...)                                                               \
    template <>                                                                                    \
    const RecordType &teamScoreType<Score>()                                                       \
    {                                                                                              \
        using R = Score;                                                                           \
        static const RecordType type{#Name, {__VA_ARGS__}};                                        \
        return type;                                                                               \
    }

// X01TeamScore is only another name for X01Score, so it cannot have a RECORD of its own and gets
// this second table. It repeats the nine fields of X01Score and puts the two of the team part
// before `uid`. A field added to one list has to be added to the other by hand.
TEAM_SCORE(X01TeamScore, X01Score, F(id), F(number), F(dartsUsed), F(remainingScoreNum), F(label),
           F(dartsUsedOnDouble), F(history), F(isBust), TF(playerId), TF(indexByPlayer), F(uid))

RECORD(X01ScorePerDart, F(dart1), F(dart2), F(dart3))

#define X01_GAME_SCORE(Record)                                                                     \
    RECORD(Record, F(id), F(scoreLog), F(legsAndSetsLogs), F(typedScorePerDart),                   \
           F(checkedScoresLog), F(uid), F(remainingScore), F(legsAndSetsWins), F(typedScore))
X01_GAME_SCORE(X01GameScore)
X01_GAME_SCORE(X01TeamGameScore)

RECORD(MinAvgMax, F(id), F(min), F(avg), F(max), F(uid))
RECORD(HitAttempts, F(id), F(hit), F(attempts), F(uid))
RECORD(ScoreIntervals, F(id), F(s0), F(s1_29), F(s30_59), F(s60_99), F(s100_139), F(s140_179),
       F(s180), F(uid))
RECORD(CheckoutIntervals, F(id), F(c39), F(c40_69), F(c70_99), F(c100_129), F(c130_169), F(c170),
       F(uid))
RECORD(X01Statistics, F(id), F(rounds), F(pointsScored), F(dartsThrown), F(first9PointsScored),
       F(first9DartsThrown), F(legsWon), F(setsWon), F(matchesWon), F(breakOfThrow), F(holdOfThrow),
       F(uid), F(date), F(roundScore), F(first9dartsAvg), F(oneDartScore), F(dartsPerLeg),
       F(checkout), F(hitAttempts), F(scoreIntervals), F(checkoutIntervals))
RECORD(X01GameStatistics, F(id), F(uid), F(matchStats), F(setsStats), F(legsStats))

PLAYER(X01Player)
TEAM(X01Team)
BOT(X01Bot)
INTERFACE(IX01Participant)
RECORD(X01GameSettings, F(id), F(sets), F(legs), F(currentSet), F(currentLeg), F(scoreInputType),
       F(winType), F(doubleIn), F(doubleOut), F(masterOut), F(twoLegsDifference),
       F(isExcludedFromStats), F(uid), F(points))
MATCH(X01Game)

// Cricket

RECORD(CricketTargetNumber, F(score).must(), F(darts).must(), F(total).must(),
       F(totalToScore).must(), F(singles).must(), F(doubles).must(), F(trebles).must())

RECORD(CricketScore, F(id), F(number), F(label), F(value), F(score), F(cutthroatRecipients),
       F(index), F(uid))

TEAM_SCORE(CricketTeamScore, CricketScore, F(id), F(uid), F(number), F(label), F(value), F(index),
           F(score), F(cutthroatRecipients), TF(playerId))

RECORD(CricketTypedScore, F(dart1), F(dart2), F(dart3), F(isRoundFinished))
RECORD(CricketGameScore, F(id), F(typedTargetNumbersStatus), F(enteredTargetNumbersStatus),
       F(scoreLog), F(totalScore), F(legsAndSetsLogs), F(uid), F(legsAndSetsWins), F(typedScore))
RECORD(CricketStatistics, F(id), F(rounds), F(legsWon), F(setsWon), F(matchesWon),
       F(singlesDoublesTreblesTotal), F(singlesDoublesTrebles), F(date), F(uid))
RECORD(CricketGameStatistics, F(id), F(matchStats), F(setsStats), F(legsStats), F(uid))

PLAYER(CricketPlayer)
TEAM(CricketTeam)
BOT(CricketBot)
INTERFACE(ICricketParticipant)
RECORD(CricketTargetNumberStatus, F(enabled).must(), F(closed).must())
RECORD(CricketGameSettings, F(id), F(sets), F(legs), F(currentSet), F(currentLeg),
       F(scoreInputType), F(winType), F(doubleIn), F(doubleOut), F(twoLegsDifference), F(ruleMode),
       F(isExcludedFromStats), F(targetNumbers), F(uid))
MATCH(CricketGame)

// Around the Clock

RECORD(AtcScore, F(id), F(targetNum), F(hits), F(dartsUsed), F(history), F(uid))
RECORD(AtcGameScore, F(id), F(currentTarget), F(dartsThrown), F(scoreLog), F(legsAndSetsLogs),
       F(uid), F(legsAndSetsWins))
RECORD(AtcStatistics, F(id), F(rounds), F(legsWon), F(setsWon), F(matchesWon), F(dartsThrown),
       F(hitRate), F(date), F(uid))
RECORD(AtcGameStatistics, F(id), F(matchStats), F(setsStats), F(legsStats), F(uid))

PLAYER(AtcPlayer)
TEAM(AtcTeam)
BOT(AtcBot)
INTERFACE(IAtcParticipant)
RECORD(AtcGameSettings, F(id), F(sets), F(legs), F(currentSet), F(currentLeg), F(scoreInputType),
       F(winType), F(targetMode), F(oneDartPerDouble), F(isExcludedFromStats), F(uid))
MATCH(AtcGame)

} // namespace tarnwick
