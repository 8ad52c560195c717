// Saved players and teams within a transaction. A player knows its teams and its place in each of
// them; a team's own row says nothing of either.
#pragma once

#include "domain/people.h"
#include "storage/current_user.h"
#include "storage/mapping/matches.h"
#include "storage/model/people.h"
#include "storage/page.h"
#include "storage/participant_name_error.h"
#include "storage/store/transaction.h"

namespace tarnwick
{

Player toRecord(Transaction &transaction, const PlayerModel &entity);
/// With its members in order.
Team toRecord(Transaction &transaction, const TeamModel &entity);

/// Makes these players the members of a stored team, and nobody else.
void setMembers(Transaction &transaction, const TeamModel &team, const QStringList &playerUids);

void removeTeam(Transaction &transaction, const TeamModel &team);

template <class Record, class Model>
PageOf<Record> readPage(Transaction &transaction, Box<Model> box, const PageQuery &query)
{
    Condition where = is(&Model::userId, defaultUser(transaction).id);
    if (!query.searchText.isEmpty()) // a damaged name contains nothing, but its row is counted
        where = where && compares(&Model::name, Comparison::Contains, query.searchText,
                                  query.caseSensitive ? Qt::CaseSensitive : Qt::CaseInsensitive);
    PageOf<Record> page{.total = transaction.count(box, where)};
    const auto found =
        transaction.find(box, {.where = where,
                               .orderBy = {{offsetOf(&Model::name), query.descending}},
                               .offset = query.offset,
                               .limit = query.limit});
    for (const Model &entity : found)
        page.rows.append(toRecord(transaction, entity));
    return page;
}

/// Stores a player or a team under its uid, with the `place`th statistics rows of each game type.
/// Those of its name become its own, also when they came from somebody else.
template <class Record, class Model>
Model saveParticipant(Transaction &transaction, Box<Model> box, const Record &record, size_t place)
{
    if (const auto error = validateParticipantName(record.name))
        throw ParticipantNameError(record.name, *error);
    const User user = defaultUser(transaction);
    Model entity;
    for (Model &stored : transaction.find(box, {.where = is(&Model::userId, user.id)})) {
        if (isSameParticipantName(stored, record))
            throw ParticipantNameError(record.name, NameValidationError::taken);
        if (stored.uid == record.uid)
            entity = std::move(stored);
    }
    entity.uid = record.uid;
    entity.name = record.name;
    entity.color = record.color;
    entity.userId = user.id;
    transaction.put(box, entity);

    const auto claimRows = [&]<class Row>(Box<Row> rows) {
        const Condition isOwn = is(&Row::participantUid, record.uid) || is(&Row::name, record.name);
        for (Row &row : transaction.find(rows, {.where = isOwn})) {
            row.participantUid = record.uid;
            row.name = record.name;
            row.color = record.color;
            transaction.put(rows, row);
        }
    };
    claimRows(StoredMatch<X01Game>::statistics[place]);
    claimRows(StoredMatch<CricketGame>::statistics[place]);
    return entity;
}

} // namespace tarnwick
