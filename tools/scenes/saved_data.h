// People and matches in the store, for the pictures of lists.
#pragma once

#include "storage/store/transaction.h"

/// The same names and colours each time; two teams come with more than three players.
void savePeople(tarnwick::Transaction &transaction, int count);

/// Of all kinds that the list shows: going on, won by a team or the computer, with six people, left
/// out of the statistics.
void saveMatches(tarnwick::Transaction &transaction, int count);

/// Leaves figures behind for everybody who is saved.
void playMatch();
