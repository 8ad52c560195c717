/*
 * Answers two questions about ending a leg: how few darts it takes, which is computed from the
 * totals that darts can make, and by which routes, which are looked up in a fixed table of text.
 * The two don't consult each other, and the table also holds setup routes for scores that three
 * darts can't end. checkoutSuggestion ties the table to the visit in progress: it takes off what
 * is already entered, looks up the rest and drops routes that can't open the leg. Nothing is kept
 * between calls; an entry is parsed anew at each lookup.
 */
#include "games/x01/checkout.h"

#include "games/x01/score_input.h"
#include "games/x01/totals.h"

#include <numeric>

namespace tarnwick
{

using namespace Qt::StringLiterals;

// Tries each double as the last dart and asks for the fewest darts that make the rest. For 170 the
// bull leaves 120, which two treble 20s make, so the answer is 3. For 169 no double leaves a rest
// that two darts can make, so there is none. Scores below 2 fail the first test and never enter
// the loop, which gives none as well.
std::optional<int> fewestDartsToFinish(int remaining, bool opensWithDouble)
{
    // A single double can open and end the leg at once, so opensWithDouble makes no difference
    // here.
    if (isFinishingDouble(remaining))
        return 1;
    std::optional<int> fewest;
    // The last dart has to leave at least one point for the darts before it; the case where it
    // makes the whole score is dealt with above.
    for (int last = 2; last < remaining; ++last) {
        if (!isFinishingDouble(last))
            continue;
        // With a double needed at both ends the reach is shorter. From 170 the bull leaves 120,
        // which two darts can't make if the first is a double, while 160 still goes as bull,
        // treble 20, bull.
        const auto before = opensWithDouble ? minDartsFromDouble(remaining - last)
                                            : minDartsForTotal(remaining - last);
        // The 3 stands in until there is a result and keeps the darts before the last one at two.
        // After that, an equally short way only writes the same value again.
        if (before && *before < fewest.value_or(3))
            fewest = *before + 1;
    }
    return fewest;
}

// The table is indexed by the score minus this, so its entries have to run on without a gap: the
// routes for 40 stand at index 38. An entry put in or left out shifts all that follow, since the
// numbers in the comments are not read by anything.
static constexpr int lowestFinish = 2;

/// From the lowest finish up. Of equally good routes the computer opponent takes the first.
static constexpr const char *routeTable[] = {
    /*   2 */ "D1",
    /*   3 */ "1 D1",
    /*   4 */ "D2",
    /*   5 */ "1 D2, 3 D1",
    /*   6 */ "D3",
    /*   7 */ "3 D2, 1 D3",
    /*   8 */ "D4",
    /*   9 */ "1 D4, 5 D2, 3 D3",
    /*  10 */ "D5",
    /*  11 */ "3 D4, 7 D2, 1 D5, 5 D3",
    /*  12 */ "D6",
    /*  13 */ "5 D4, 9 D2, 3 D5, 7 D3",
    /*  14 */ "D7",
    /*  15 */ "7 D4, 11 D2, 3 D6, 5 D5, 9 D3",
    /*  16 */ "D8",
    /*  17 */ "1 D8, 9 D4, 13 D2, 5 D6, 3 D7, 7 D5, 11 D3",
    /*  18 */ "D9",
    /*  19 */ "3 D8, 11 D4, 15 D2, 7 D6, 5 D7, 9 D5, 13 D3",
    /*  20 */ "D10",
    /*  21 */ "5 D8, 13 D4, 17 D2, 1 D10, 9 D6, 3 D9, 7 D7, 11 D5, 15 D3",
    /*  22 */ "D11",
    /*  23 */ "7 D8, 15 D4, 19 D2, 3 D10, 11 D6, 5 D9, 9 D7, 13 D5, 17 D3",
    /*  24 */ "D12",
    /*  25 */ "9 D8, 17 D4, 1 D12, 5 D10, 13 D6, 3 D11, 7 D9, 11 D7, 15 D5",
    /*  26 */ "D13",
    /*  27 */ "11 D8, 19 D4, 3 D12, 7 D10, 15 D6, 5 D11, 9 D9, 13 D7, 17 D5",
    /*  28 */ "D14",
    /*  29 */ "13 D8, 25 D2, 5 D12, 9 D10, 17 D6, T7 D4, 7 D11, 11 D9, 15 D7",
    /*  30 */ "D15",
    /*  31 */ "15 D8, 7 D12, 11 D10, 19 D6, 1 D15, 9 D11, 13 D9",
    /*  32 */ "D16",
    /*  33 */ "1 D16, 17 D8, 25 D4, 5 D14, 9 D12, 13 D10, 7 D13, 15 D9, 19 D7",
    /*  34 */ "D17",
    /*  35 */ "3 D16, 19 D8, 7 D14, 11 D12, 15 D10, T9 D4, 5 D15, 13 D11, 17 D9",
    /*  36 */ "D18",
    /*  37 */ "5 D16, 1 D18, 9 D14, 13 D12, 17 D10, 25 D6, 3 D17, 7 D15, 11 D13",
    /*  38 */ "D19",
    /*  39 */ "7 D16, 3 D18, 11 D14, 15 D12, 19 D10, 1 D19, 5 D17, 13 D13, 17 D11",
    /*  40 */ "D20",
    /*  41 */ "9 D16, 25 D8, 5 D18, 13 D14, 17 D12, T11 D4, T7 D10, 3 D19, 7 D17",
    /*  42 */ "10 D16, 6 D18, 14 D14, 18 D12, 4 D19, 8 D17, 12 D15, 16 D13, 20 D11",
    /*  43 */ "3 D20, 11 D16, 7 D18, 15 D14, 19 D12, T9 D8, 5 D19, 9 D17, 13 D15",
    /*  44 */ "12 D16, 4 D20, 8 D18, 16 D14, 20 D12, 6 D19, 10 D17, 14 D15, 18 D13",
    /*  45 */ "13 D16, 9 D18, 17 D14, 25 D10, 7 D19, 11 D17, 15 D15, 19 D13",
    /*  46 */ "6 D20, 14 D16, 10 D18, 18 D14, 8 D19, 12 D17, 16 D15, 20 D13",
    /*  47 */ "7 D20, 15 D16, 11 D18, 19 D14, T13 D4, T9 D10, 9 D19, 13 D17, 17 D15",
    /*  48 */ "8 D20, 16 D16, 12 D18, 20 D14, 10 D19, 14 D17, 18 D15",
    /*  49 */ "9 D20, 17 D16, 13 D18, 25 D12, T11 D8, 11 D19, 15 D17, 19 D15",
    /*  50 */ "Bull, 10 D20, 18 D16, 20 D15",
    /*  51 */ "11 D20, 19 D16, 15 D18",
    /*  52 */ "12 D20, 20 D16",
    /*  53 */ "13 D20, 5 16 D16",
    /*  54 */ "14 D20, 6 16 D16",
    /*  55 */ "15 D20, 7 16 D16",
    /*  56 */ "T16 D4, 8 16 D16",
    /*  57 */ "17 D20, 9 16 D16",
    /*  58 */ "18 D20, 10 16 D16",
    /*  59 */ "19 D20, 11 16 D16",
    /*  60 */ "20 D20, 12 16 D16",
    /*  61 */ "T15 D8, T7 D20, T11 D14, 25 D18",
    /*  62 */ "T10 D16, T12 D13",
    /*  63 */ "T13 D12, T17 D6, T9 D18",
    /*  64 */ "T16 D8, T14 D11",
    /*  65 */ "25 D20, T11 D16, T19 D4, T15 D10",
    /*  66 */ "T10 D18, T18 D6, T16 D9, Bull D8",
    /*  67 */ "T9 D20, T17 D8",
    /*  68 */ "T20 D4, T16 D10, T18 D7, T12 D16",
    /*  69 */ "T11 D18, T19 D6, T15 D12",
    /*  70 */ "T18 D8, T20 D5, T10 D20",
    /*  71 */ "T13 D16, T17 D10",
    /*  72 */ "T16 D12, T20 D6, T12 D18",
    /*  73 */ "T19 D8",
    /*  74 */ "T14 D16, T18 D10",
    /*  75 */ "T17 D12",
    /*  76 */ "T20 D8, T16 D14",
    /*  77 */ "T19 D10",
    /*  78 */ "T18 D12, T14 D18",
    /*  79 */ "T19 D11, T13 D20",
    /*  80 */ "T20 D10, D20 D20",
    /*  81 */ "T19 D12, T15 D18, 25 16 D20",
    /*  82 */ "Bull D16, T14 D20",
    /*  83 */ "T17 D16, 25 18 D20",
    /*  84 */ "T20 D12, 25 19 D20",
    /*  85 */ "25 20 D20, T15 D20, T19 D14",
    /*  86 */ "T18 D16",
    /*  87 */ "T17 D18",
    /*  88 */ "T20 D14",
    /*  89 */ "T19 D16",
    /*  90 */ "T20 D15, T18 D18, Bull D20",
    /*  91 */ "T17 D20, 25 T16 D9, Bull 9 D16",
    /*  92 */ "T20 D16, 25 T17 D8, Bull 10 D16",
    /*  93 */ "T19 D18, 25 T18 D7, Bull 11 D16",
    /*  94 */ "T18 D20, 25 T19 D6, Bull 12 D16",
    /*  95 */ "T19 D19, T19 6 D16, 25 T18 D8, 25 T20 D5",
    /*  96 */ "T20 D18",
    /*  97 */ "T19 D20",
    /*  98 */ "T20 D19, T20 6 D16",
    /*  99 */ "T19 10 D16, T19 6 D18",
    /* 100 */ "T20 D20, Bull Bull",
    /* 101 */ "T17 Bull, T20 9 D16, T19 12 D16",
    /* 102 */ "T20 10 D16, T20 6 D18",
    /* 103 */ "T20 11 D16, T19 6 D20, T19 10 D18",
    /* 104 */ "T18 Bull, T20 12 D16, T18 18 D16, T19 15 D16, T18 10 D20, T16 16 D20",
    /* 105 */ "T20 13 D16",
    /* 106 */ "T20 14 D16, T20 T10 D8, T20 6 D20, T20 10 D18",
    /* 107 */ "T19 Bull, T19 18 D16, T19 T10 D10",
    /* 108 */ "T20 16 D16, T20 8 D20, T16 20 D20, T18 18 D18",
    /* 109 */ "T20 9 D20, T19 12 D20",
    /* 110 */ "T20 Bull, T20 10 D20, T20 18 D16, T20 T10 D10",
    /* 111 */ "T19 14 D20, T20 11 D20",
    /* 112 */ "T20 T12 D8, T20 12 D20, T20 16 D18",
    /* 113 */ "T19 16 D20, T20 13 D20",
    /* 114 */ "T20 14 D20, T19 17 D20, T18 20 D20",
    /* 115 */ "T20 15 D20, T19 18 D20",
    /* 116 */ "T19 19 D20, T20 16 D20",
    /* 117 */ "T19 20 D20, T20 17 D20",
    /* 118 */ "T20 18 D20",
    /* 119 */ "T19 T12 D13",
    /* 120 */ "T20 20 D20",
    /* 121 */ "T20 T11 D14, T17 T20 D5, T17 T18 D8",
    /* 122 */ "T18 T18 D7",
    /* 123 */ "T19 T16 D9",
    /* 124 */ "T20 T14 D11",
    /* 125 */ "T20 T15 D10, T18 T19 D7, 25 T20 D20",
    /* 126 */ "T20 Bull D8, T19 T19 D6",
    /* 127 */ "T20 T17 D8, T19 Bull D10, T19 T20 D5",
    /* 128 */ "T20 T18 D7, T18 T14 D16, T18 T16 D13",
    /* 129 */ "T19 T16 D12, T20 T19 D6, 25 T18 Bull",
    /* 130 */ "T20 T20 D5, T19 T19 D8",
    /* 131 */ "T19 T14 D16, T19 T16 D13, T20 T13 D16",
    /* 132 */ "Bull Bull D16, T20 T16 D12, Bull T14 D20, 25 T19 Bull",
    /* 133 */ "T20 T19 D8",
    /* 134 */ "T20 T16 D13, T20 T14 D16",
    /* 135 */ "T20 T17 D12, 25 T20 Bull, Bull T15 D20, Bull T19 D14",
    /* 136 */ "T20 T20 D8",
    /* 137 */ "T20 T19 D10",
    /* 138 */ "T20 T18 D12, T20 T14 D18, T19 T19 D12",
    /* 139 */ "T20 T13 D20, T20 T19 D11, T19 Bull D16, T19 T14 D20, T19 T18 D14",
    /* 140 */ "T20 T20 D10, T20 T16 D16",
    /* 141 */ "T20 T19 D12",
    /* 142 */ "T20 T14 D20, T19 T19 D14",
    /* 143 */ "T20 T17 D16, T19 T18 D16",
    /* 144 */ "T20 T20 D12, T18 T18 D18",
    /* 145 */ "T20 T19 D14, T20 T15 D20",
    /* 146 */ "T20 T18 D16, T19 T19 D16",
    /* 147 */ "T20 T17 D18, T19 T18 D18",
    /* 148 */ "T20 T20 D14, T19 T17 D20",
    /* 149 */ "T20 T19 D16",
    /* 150 */ "T20 T18 D18, T19 T19 D18, Bull Bull Bull",
    /* 151 */ "T20 T17 D20, T19 T18 D20",
    /* 152 */ "T20 T20 D16, T19 T19 D19",
    /* 153 */ "T20 T19 D18",
    /* 154 */ "T20 T18 D20, T19 T19 D20",
    /* 155 */ "T20 T19 D19",
    /* 156 */ "T20 T20 D18",
    /* 157 */ "T20 T19 D20",
    /* 158 */ "T20 T20 D19",
    /* 159 */ "T20 T19 10, T20 T17 16",
    /* 160 */ "T20 T20 D20",
    /* 161 */ "T20 T17 Bull",
    /* 162 */ "T20 T20 10, T20 Bull 20, T20 T20 2",
    /* 163 */ "T20 T20 11, T20 T19 14, T20 T20 3, T20 T19 6",
    /* 164 */ "T20 T18 Bull, T19 T19 Bull",
    /* 165 */ "T20 T19 16, T20 T15 20",
    /* 166 */ "T20 T20 14, T20 T20 6",
    /* 167 */ "T20 T19 Bull",
    /* 168 */ "T20 T20 16, T20 T20 8",
    /* 169 */ "T20 T19 20, T20 T19 12",
    /* 170 */ "T20 T20 Bull",
    /* 171 */ "T20 T20 19, T20 T19 14, T20 T20 11",
    /* 172 */ "T20 T20 20, T20 T20 12",
    /* 173 */ "T20 T19 16, T20 T20 13, T19 T19 19, T20 T20 T7",
    /* 174 */ "T20 T20 14, T20 T20 18",
    /* 175 */ "T20 T19 18, T20 T20 15",
    /* 176 */ "T20 T20 16, T20 T20 20",
    /* 177 */ "T20 T20 17",
    /* 178 */ "T20 T20 18, T20 T18 T16",
    /* 179 */ "T20 T20 19, T20 T19 T10, T20 T19 T18",
    /* 180 */ "T20 T20 20, T20 T20 T12, T20 T20 T8",
    /* 181 */ "T20 T20 T7, T20 T20 T15",
    /* 182 */ "T20 T20 T10, T20 T20 T18",
    /* 183 */ "T20 T20 T13, T20 T20 T9",
    /* 184 */ "T20 T20 T8, T20 T20 T16",
    /* 185 */ "T20 T20 T11, T20 T20 T19",
    /* 186 */ "T20 T20 T14, T20 T20 T10",
    /* 187 */ "T20 T20 T9, T19 T19 T19",
    /* 188 */ "T20 T20 T12, T20 T20 T20",
    /* 189 */ "T20 T20 T15, T20 T20 T11, T20 T20 T19",
    /* 190 */ "T20 T20 T10, T20 T20 T18, T20 T20 T14",
    /* 191 */ "T20 T20 T13, T20 T19 T18",
    /* 192 */ "T20 T20 T16, T20 T20 T12, T20 T20 T20",
    /* 193 */ "T20 T20 T19, T20 T20 T15",
    /* 194 */ "T20 T20 T14, T20 T20 T18",
    /* 195 */ "T20 T20 T17, T20 T20 T15",
    /* 196 */ "T20 T20 T20, T20 T20 T16, T20 T20 T18",
    /* 197 */ "T20 T19 T16, T20 T20 T19, T20 T20 T17",
    /* 198 */ "T20 T20 T18, T20 T20 T20",
    /* 199 */ "T20 T19 T14, T20 T19 Bull, T20 T19 T18",
    /* 200 */ "T20 T20 T16, T20 T20 T20",
    /* 201 */ "T20 T20 T19, T20 T20 T15",
    /* 202 */ "T20 T20 T14, T20 T20 Bull, T20 T20 T18",
    /* 203 */ "T20 T20 T17, T20 T20 T15",
    /* 204 */ "T20 T20 T20, T20 T20 T16",
    /* 205 */ "T20 T20 T15, T20 T20 T19",
    /* 206 */ "T20 T20 T18, T20 T20 T16",
    /* 207 */ "T20 T20 T17, T20 T20 T19",
    /* 208 */ "T20 T20 T16, T20 T20 T20",
    /* 209 */ "T20 T20 T19, T20 T20 T17",
    /* 210 */ "T20 T20 T18, T20 T20 T20",
    /* 211 */ "T20 T20 T17, T20 T20 T19",
    /* 212 */ "T20 T20 T20, T20 T20 T18",
    /* 213 */ "T20 T20 T19",
    /* 214 */ "T20 T20 T18, T20 T20 T20",
    /* 215 */ "T20 T20 T19",
    /* 216 */ "T20 T20 T20",
    /* 217 */ "T20 T20 T19",
    /* 218 */ "T20 T20 T20",
    /* 219 */ "T20 T20 T19",
    /* 220 */ "T20 T20 T20",
    /* 221 */ "T20 T20 T20",
    /* 222 */ "T20 T20 T20",
    /* 223 */ "T20 T20 T20",
    /* 224 */ "T20 T20 T20",
    /* 225 */ "T20 T20 T20",
    /* 226 */ "T20 T20 T20",
    /* 227 */ "T20 T20 T20",
    /* 228 */ "T20 T20 T20",
    /* 229 */ "T20 T20 T20",
    /* 230 */ "T20 T20 T20",
    /* 231 */ "T20 T20 T19, T20 T20 T20",
    /* 232 */ "T20 T20 T20",
    /* 233 */ "T20 T20 T19, T20 T20 T20",
    /* 234 */ "T20 T20 T20, T20 T20 T18",
    /* 235 */ "T20 T20 T19, T20 T20 T20",
    /* 236 */ "T20 T20 T20, T20 T20 T19",
    /* 237 */ "T20 T20 T20, T20 T20 T19",
    /* 238 */ "T20 T20 T20, T20 T20 T18",
    /* 239 */ "T20 T20 T20, T20 T20 T19",
    /* 240 */ "T20 T20 T20",
    /* 241 */ "T20 T20 T20",
    /* 242 */ "T20 T20 T20",
    /* 243 */ "T20 T20 T20",
    /* 244 */ "T20 T20 T20",
    /* 245 */ "T20 T20 T20",
    /* 246 */ "T20 T20 T20",
    /* 247 */ "T20 T20 T20, T20 T20 T19",
    /* 248 */ "T20 T20 T20",
    /* 249 */ "T20 T20 T20",
    /* 250 */ "T20 T20 T20, T20 T20 T19",
};
// Follows from the length of the table: 249 entries that start at 2 reach 2 + 249 - 1 = 250.
// Entries added at the end raise it, and with it the limit in checkoutSuggestion.
static constexpr int highestRoute = lowestFinish + int(std::size(routeTable)) - 1;

// Splits an entry twice, first into routes and then into darts, and keeps the order of the table.
// The entry for 159, "T20 T19 10, T20 T17 16", gives two routes of three darts each.
QList<CheckoutRoute> checkoutRoutes(int remaining)
{
    // Has to come before the lookup, since scores outside the table do get here:
    // checkoutSuggestion passes 0 or less once the entered darts reach or exceed the score.
    if (remaining < lowestFinish || remaining > highestRoute)
        return {};
    QList<CheckoutRoute> routes;
    // The separators are exact. A comma without its space, or two spaces in a row, would hand
    // dartOf a text that is no dart.
    const QString entry = QString::fromLatin1(routeTable[remaining - lowestFinish]);
    for (const QString &route : entry.split(u", "_s)) {
        QList<Dart> darts;
        for (const QString &notation : route.split(u' '))
            darts.append(dartOf(notation));
        // This is 0 for a route that ends the leg. At 159, treble 20, treble 19 and 10 make 127
        // and leave 32. The computer opponent passes over routes that leave something.
        routes.append({.darts = darts, .leaves = remaining - pointsOf(darts)});
    }
    return routes;
}

// The result carries either routes or a text; the text is empty whenever there is a route to show.
X01CheckoutSuggestion checkoutSuggestion(const X01GameScore &score, const X01GameSettings &settings)
{
    const int remaining = score.remainingScore.number;
    // Looks at the score from before the visit, not at what the entered darts leave, so this text
    // doesn't change while the visit is being entered.
    if (remaining > highestRoute)
        return {.text = u"No outshot available"_s};
    const QList<int> &checked = score.checkedScoresLog;
    // On the pad for darts the entered darts count, otherwise the scores set aside. A total that
    // is still being typed is left out until it is checked, so the routes don't change with each
    // digit.
    const int entered = settings.scoreInputType == X01ScoreInputType::darts
                            ? pointsOf(enteredDarts(score.typedScorePerDart))
                            : std::accumulate(checked.begin(), checked.end(), 0);
    // The difference is 0, 1 or negative when the visit ends the leg, leaves 1 or goes too far.
    // The lookup then finds nothing and the text becomes a dash.
    QList<CheckoutRoute> routes = checkoutRoutes(remaining - entered);
    // Matters only while the leg still needs its double. With 80 left and nothing scored, T20 D10
    // is dropped and D20 D20 stays. Misses keep the entered points at 0, so routes that start with
    // a double survive them. Once a double has opened the leg, this is skipped and the routes stay
    // as they are.
    if (!isLegOpened(settings, score)) {
        // Nothing mends a visit that has scored without the double.
        routes.removeIf([&](const CheckoutRoute &route) {
            // Calling first() needs a route with at least one dart, and split gives at least one
            // part for any text.
            return entered > 0 || route.darts.first().multiplier != 2;
        });
    }
    // The dash stands for a score within reach of the table that has no route to show, be it 1 or
    // one whose routes were all dropped for lack of a double at the start.
    return {.routes = routes, .text = routes.isEmpty() ? u"-"_s : QString()};
}

} // namespace tarnwick
