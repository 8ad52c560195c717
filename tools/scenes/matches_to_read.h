// Matches for the pictures of score logs and statistics, as texts (see match_script.h).
#pragma once

#include <QString>

using namespace Qt::StringLiterals;

/// Three legs of darts, with a bust and a finish.
const QString x01ToRead = uR"(
    x01 301 double-out legs 3 darts
    players Ann, Bob
    Ann T20 T20 20
    Bob T20 5 20
    Ann T20 T19 19
    Bob 20 1 5
    Ann T19
    Bob 20 20 20
    Ann 5 D4 D6
    Bob T20 T20 20
    Ann 20 5 1
    Bob T20 T19 D6
    Ann T20 T20 20
    Bob D16
    Ann 20 20 20
    Bob T20 5 1
    Ann T19 20 20
    Bob 20 20 1
)"_s;

// The team's three take turns between Bob's visits. When Dora throws three T20 the team has 150
// left, so 180 is a bust and the 150 stay for Emil, who brings them down to 50.
const QString x01Team = uR"(
    x01 501 double-out legs 3 darts
    players The Bullseye Club (Dora, Emil, Friederike), Bob
    Dora 20 20 20
    Bob T20 20 20
    Emil 20 5 20
    Bob T20 T20 20
    Friederike T20 20 20
    Bob 20 5 1
    Dora T20 5 20
    Bob T20 5 1
    Emil 20 1 20
    Bob 20 20 5
    Friederike 5 14 1
    Bob 5 5 1
    Dora T20 T20 T20
    Bob 1 1 1
    Emil T20 20 20
    Bob 1 5 20
)"_s;

// Each set is one leg. Ann, Bob, Ann and Bob win the first four with a finish of 121 each, so it
// stands at 2 to 2 with the fifth begun. The first throw of a set moves on by one person, which is
// why Ann has two lines in a row.
const QString x01Sets = uR"(
    x01 301 double-out legs 1 sets 3
    players Ann, Bob, Carl
    Ann 100
    Bob 60
    Carl 45
    Ann 80
    Bob 140
    Carl 60
    Ann 121
    Bob 140
    Carl 81
    Ann 60
    Bob 40
    Carl 60
    Ann 95
    Bob 121
    Carl 60
    Ann 140
    Bob 60
    Carl 60
    Ann 40
    Bob 45
    Carl 60
    Ann 121
    Ann 60
    Bob 100
    Carl 41
    Ann 45
    Bob 80
    Carl 100
    Ann 26
    Bob 121
    Bob 45
    Carl 140
    Ann 85
)"_s;

// The first visit is shared: Ann throws two darts and Cleo, once chosen, the third. The leg stays
// open, as the team has no 15 yet.
const QString cricketToRead = uR"(
    cricket targets 15 16 17 18 19 20 25 legs 3
    players The Bullseye Club (Ann, Cleo), Dan
    Ann T20 20
    choose Cleo
    Cleo 19
    Dan 20 D20 miss
    choose Cleo
    Cleo 18 D18 miss
    Dan 19 19 miss
    Ann T19 miss 19
    Dan T18 miss miss
    Cleo 20 miss 17
    Dan 17 17 16
    Ann 17 miss miss
    Dan T20 miss 15
    Cleo T17 17 miss
    Dan 15 D15 miss
    Ann 25 miss Bull
    Dan Bull miss miss
    Cleo 16 miss D16
)"_s;

// Stops after 18 darts of Ann with 11 hits and 15 of Bob with 8.
const QString clockToRead = uR"(
    around-the-clock doubles
    players Ann, Bob
    Ann hit hit miss
    Bob hit miss miss
    Ann hit hit miss
    Bob hit hit miss
    Ann hit hit miss
    Bob miss miss hit
    Ann hit miss hit
    Bob hit hit hit
    Ann miss miss hit
    Bob miss miss hit
    Ann hit hit miss
)"_s;

// The team has 9 hits from 12 darts, Ann 4 from 12.
const QString clockTeam = uR"(
    around-the-clock
    players The Bullseye Club (Dora, Emil, Friederike), Ann
    Dora hit miss hit
    Ann hit hit miss
    Emil miss hit miss
    Ann hit miss miss
    Friederike hit hit hit
    Ann hit miss miss
    Dora hit hit hit
    Ann miss miss miss
)"_s;

// The bot has no lines, as it throws right after Eve. Its chances must therefore stand before her
// visit.
const QString x01Six = uR"(
    x01 501 double-out legs 3
    players Ann, Bob, Carl, The Bullseye Club (Dora, Emil), Eve, Bot Level 3
    Ann 100
    Bob 180
    Carl 45
    Dora 60
    chances miss 0 miss 0 miss 0
    Eve 26
    Ann 140
    Bob 41
    Carl 60
    Emil 85
    chances miss 0 miss 0 miss 0
    Eve 7
)"_s;

const QString cricketSix = uR"(
    cricket
    players Ann, Bob, The Bullseye Club (Dora, Emil), Cem, Fay, Bot Level 3
    Ann T20 D17 25
    Bob T20 T18 16
    Dora 20 D20 T17
    Cem T20 D16 17
    chances hit miss 0.9 hit
    Fay T20 T17 19
)"_s;

// One visit each, with every number of hits from none (Cem) to three (Dora).
const QString clockSix = uR"(
    around-the-clock
    players Ann, Bob, The Bullseye Club (Dora, Emil), Cem, Fay, Gus
    Ann hit hit miss
    Bob hit miss miss
    Dora hit hit hit
    Cem miss miss miss
    Fay hit miss miss
    Gus hit hit miss
)"_s;
