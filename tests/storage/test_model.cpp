// The stored types as files know them: their ids, and what each holds. Whatever this test finds
// changed can't be read from files that exist.
#include "storage/model/model.h"

#include <QFile>
#include <QFileInfo>
#include <QMap>
#include <QSet>
#include <QTest>

using namespace tarnwick;
using namespace Qt::StringLiterals;

namespace
{

/// A line for each stored type, and below it one for everything that it holds.
QStringList listing()
{
    // A new property type needs a word here. For a missing one the constant map returns a null
    // pointer, and the type would be absent from the listing.
    static const QMap<PropertyType, const char *> types = {
        {PropertyType::Flag, "flag"},         {PropertyType::Integer, "integer"},
        {PropertyType::Real, "real"},         {PropertyType::Text, "text"},
        {PropertyType::Date, "date"},         {PropertyType::Relation, "one"},
        {PropertyType::Integers, "integers"}, {PropertyType::Texts, "texts"},
    };
    QStringList lines;
    // Puts a space after each word and trims the ends. Empty words leave their spaces inside a
    // line: a relation with a link but no source reads "many", the target, three spaces and the
    // link. The stored listing has to have the same spaces.
    const auto add = [&](const auto &...words) {
        QString line;
        QTextStream stream(&line);
        ((stream << words << ' '), ...);
        lines << line.trimmed();
    };
    for (const EntityModel &entity : entityModels()) {
        // Read as a C string, so the name has to end with a zero.
        const char *name = entity.name.data();
        add(name, entity.id, "last property", entity.lastPropertyId);
        for (const PropertyModel &property : entity.properties) {
            const QString index =
                property.indexId ? u"index %1"_s.arg(property.indexId) : QString();
            add(name, property.id, property.name.data(), types[property.type],
                property.relationTarget.data(), index);
        }
        for (const RelationModel &relation : entity.relations) {
            if (relation.kind == RelationModel::PointsTo)
                continue;
            add(name, relation.name.data(), "many", relation.targetName.data(),
                relation.sourceRelation.empty() ? "" : "by", relation.sourceRelation.data(),
                relation.relationId ? u"link %1"_s.arg(relation.relationId) : QString());
        }
    }
    return lines;
}

} // namespace

class TestModel : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void typesAreThoseOfTheFile()
    {
        QFile file(TEST_DATA "/model.txt");
        QVERIFY(file.open(QFile::ReadOnly | QFile::Text));
        // Trimmed, so that the newline at the end of the file doesn't count as one more line.
        const QStringList stored = QString::fromUtf8(file.readAll()).trimmed().split(u'\n');
        const QStringList lines = listing();
        QString changes;
        // Lines are looked up wherever they stand, so a different order is no change. What is gone
        // gets a minus, what is new a plus; an altered line shows up as both.
        for (const QString &line : stored)
            changes += lines.contains(line) ? QString() : u"\n- "_s + line;
        for (const QString &line : lines)
            changes += stored.contains(line) ? QString() : u"\n+ "_s + line;
        // The test fails in this case, but first leaves the complete new listing in the working
        // directory and names its path in the message.
        if (!changes.isEmpty()) {
            QFile now(u"model.txt"_s);
            QVERIFY(now.open(QFile::WriteOnly | QFile::Text));
            now.write(lines.join(u'\n').toUtf8() + '\n');
            changes += u"\nWhere it only grew, the new listing can take the place of the old: "_s +
                       QFileInfo(now).absoluteFilePath();
        }
        QVERIFY2(changes.isEmpty(), qPrintable(changes));
    }

    void indexesAreNumberedInOrder()
    {
        int indexId = 0;
        for (const EntityModel &entity : entityModels()) {
            for (const PropertyModel &property : entity.properties) {
                const bool isRelation = property.type == PropertyType::Relation;
                // One counter runs through all entities, so the relations have to be numbered 1,
                // 2, 3 and so on without a gap. Other properties have no index, which is 0.
                QCOMPARE(property.indexId, isRelation ? ++indexId : 0);
                QCOMPARE(property.flags(), isRelation ? 520 : property.id == 1 ? 1 : 0);
            }
        }
        // The highest number given out has to be the one the model states as its last.
        QCOMPARE(indexId, lastIndexId);
    }

    void uidsAllDiffer()
    {
        // The uid of the last entity id goes in first, so those of the listed entities have to
        // differ from it too.
        QSet<quint64> uids{modelUid(ModelPart::Entity, lastEntityId)};
        const auto isNew = [&](quint64 uid) {
            const qsizetype before = uids.size();
            uids.insert(uid);
            // The set grows by one just when the uid wasn't in it. The upper bound keeps uids
            // positive when read as signed 64-bit numbers.
            return uid > 0 && uid < quint64(1) << 63 && uids.size() == before + 1;
        };
        for (const EntityModel &entity : entityModels()) {
            QVERIFY(isNew(modelUid(ModelPart::Entity, entity.id)));
            // Property ids start again in each entity, so the entity's id has to go into the uid.
            for (const PropertyModel &property : entity.properties)
                QVERIFY(isNew(modelUid(ModelPart::Property, property.id, entity.id)));
        }
        // Runs through the numbers up to the last one rather than through what the entities list.
        for (int id = 1; id <= lastIndexId; ++id)
            QVERIFY(isNew(modelUid(ModelPart::Index, id)));
        for (int id = 1; id <= lastRelationId; ++id)
            QVERIFY(isNew(modelUid(ModelPart::Relation, id)));
    }
};

QTEST_APPLESS_MAIN(TestModel)
#include "test_model.moc"
