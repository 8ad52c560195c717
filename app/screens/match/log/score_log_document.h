// The score log of a match as a document: a section for each set, a table for each leg, and in it a
// column for everybody. Members of teams have their own.
#pragma once

#include "export/documents.h"
#include "games/any_game.h"
#include "l10n/catalogue.h"

namespace tarnwick
{

ScoreLogDocument buildX01ScoreLogDocument(const X01Game &game, const L10n &texts);
ScoreLogDocument buildCricketScoreLogDocument(const CricketGame &game, const L10n &texts);
ScoreLogDocument buildAtcScoreLogDocument(const AtcGame &game, const L10n &texts);

} // namespace tarnwick
