// How objects lie in the file, a database of SQLite:
//
//     X01GameModel (id, uid, date, data)   a table for each stored type. `data` has the object's
//                                          bytes, as row.h tells; each lookup has a column with an
//                                          index, X01GameModel_date. Texts stand there case-folded.
//     links (relation, source, target)     pairs of objects that point to each other in neither's
//                                          bytes, by their ids
//     store (format, lastId)               one row
//
// What was saved last can still be in objects.db-wal: a copy needs both files.
#pragma once

#include "storage/store/connection.h"

namespace tarnwick
{

/// Makes what is missing. A property that has become a lookup gets its column from the objects that
/// are there.
void openTables(Connection &connection);

/// SQL for a property's value in a row of its type's table: what isn't stored is 0 or empty, texts
/// are case-folded, and damage gives NULL.
std::string valueOf(const EntityModel &entity, const PropertyModel &property);

/// A text as it was written.
std::string exactText(const EntityModel &entity, const PropertyModel &property);

/// These write an object's row. They bind its id and its bytes.
std::string insertionInto(const EntityModel &entity);
std::string updateOf(const EntityModel &entity);

} // namespace tarnwick
