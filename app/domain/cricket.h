// The records of a Cricket match.
#pragma once

#include "domain/match.h"

namespace tarnwick
{

/// What was thrown at one number: marks, points and darts.
struct CricketTargetNumber {
    int score = 0;        ///< points scored on it
    int darts = 0;        ///< darts that hit it
    int total = 0;        ///< marks; three close the number
    int totalToScore = 0; ///< marks beyond the third
    int singles = 0;
    int doubles = 0;
    int trebles = 0;

    bool operator==(const CricketTargetNumber &) const = default;
};

/// One dart.
struct CricketScore {
    /// What a dart thrown for a team adds.
    struct TeamPart {
        QString playerId; ///< the uid of the member who threw

        bool operator==(const TeamPart &) const = default;
    };

    qint64 id = 0;
    int number = 0; ///< the number hit, 0 for a miss
    QString label = {};
    int value = 0;                        ///< the points of the dart as such
    std::optional<int> score = {};        ///< the points that it brought in the match
    QStringList cutthroatRecipients = {}; ///< the uids of those who got them
    std::optional<int> index = {};        ///< the place of `number` among the target numbers
    std::optional<TeamPart> team = {};
    QString uid = newUid();

    bool operator==(const CricketScore &) const = default;
};
using CricketTeamScore = CricketScore; ///< one with its team part

/// The darts of the visit in progress.
struct CricketTypedScore {
    std::optional<CricketScore> dart1 = {}, dart2 = {}, dart3 = {};
    bool isRoundFinished = false;

    bool operator==(const CricketTypedScore &) const = default;
};

/// Three entries for each visit; one is empty when that dart wasn't thrown.
using CricketScoreLog = QList<std::optional<CricketScore>>;

/// Where a participant stands in the match. Numbers without an entry have had no dart yet.
struct CricketGameScore {
    qint64 id = 0;
    OrderedMap<int, CricketTargetNumber> typedTargetNumbersStatus =
        {}; ///< with the visit in progress
    OrderedMap<int, CricketTargetNumber> enteredTargetNumbersStatus =
        {}; ///< after the last whole visit
    CricketScoreLog scoreLog = {};
    int totalScore = 0;
    PerLeg<CricketScoreLog> legsAndSetsLogs = {};
    QString uid = newUid();
    LegsAndSetsWins legsAndSetsWins = {};
    CricketTypedScore typedScore = {};

    bool operator==(const CricketGameScore &) const = default;
};

/// The statistics of one leg, one set or a whole match.
struct CricketStatistics {
    /// An empty record for 0 (a miss), 10 to 20 and 25 (the bull).
    static OrderedMap<int, CricketTargetNumber> noDarts();

    qint64 id = 0;
    int rounds = 0;
    int legsWon = 0;
    int setsWon = 0;
    int matchesWon = 0;
    CricketTargetNumber singlesDoublesTreblesTotal = {};
    OrderedMap<int, CricketTargetNumber> singlesDoublesTrebles = noDarts();
    QDateTime date = currentTime();
    QString uid = newUid();

    bool operator==(const CricketStatistics &) const = default;
};
using CricketGameStatistics = MatchStatistics<CricketStatistics>;

using CricketPlayer = MatchPlayer<CricketGameScore, CricketGameStatistics>;
using CricketTeam = MatchTeam<CricketGameScore, CricketGameStatistics, CricketPlayer>;
using CricketBot = MatchBot<CricketGameScore, CricketGameStatistics>;
using ICricketParticipant = std::variant<CricketPlayer, CricketTeam, CricketBot>;

struct CricketTargetNumberStatus {
    bool enabled = false; ///< in play in this match
    bool closed = false;

    bool operator==(const CricketTargetNumberStatus &) const = default;
};

struct CricketGameSettings {
    /// 10 to 20 and 25 (the bull), all in play and open.
    static OrderedMap<int, CricketTargetNumberStatus> allTargets();

    qint64 id = 0;
    int sets = 1;
    int legs = 1;
    int currentSet = 1;
    int currentLeg = 1;
    X01ScoreInputType scoreInputType = X01ScoreInputType::numbers;
    WinType winType = WinType::firstTo;
    bool doubleIn = false;
    bool doubleOut = true;
    bool twoLegsDifference = false;
    CricketRuleMode ruleMode = CricketRuleMode::standard;
    bool isExcludedFromStats = false;
    OrderedMap<int, CricketTargetNumberStatus> targetNumbers = allTargets();
    QString uid = newUid();

    bool operator==(const CricketGameSettings &) const = default;
};

using CricketGame = Match<ICricketParticipant, CricketGameSettings>;

} // namespace tarnwick
