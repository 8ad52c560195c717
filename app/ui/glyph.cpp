#include "ui/glyph.h"

#include <QDataStream>
#include <QDebug>
#include <QHash>
#include <QPainter>
#include <QRawFont>

using namespace Qt::StringLiterals;

namespace tarnwick
{

namespace
{

constexpr qreal em = 100; // the size at which outlines are kept

/// The font's own table of names ("post"): for each glyph the number of its name, then all names
/// but the 258 standard ones, each after its length.
QHash<QByteArray, quint32> glyphsByName(const QRawFont &font)
{
    QHash<quint16, QByteArray> names{
        {8, "percent"}, {13, "asterisk"}, {14, "plus"}, {34, "question"}, {35, "at"}};
    QDataStream table(font.fontTable("post"));
    table.skipRawData(32);
    quint16 count = 0;
    table >> count;
    std::vector<quint16> numbers(count);
    for (quint16 &number : numbers)
        table >> number;
    for (quint16 number = 258; !table.atEnd(); ++number) {
        quint8 length = 0;
        table >> length;
        QByteArray name(length, Qt::Uninitialized);
        table.readRawData(name.data(), length);
        names[number] = name;
    }

    QHash<QByteArray, quint32> glyphs;
    for (quint32 glyph = 1; glyph < count; ++glyph) // the first stands for missing ones
        glyphs[names.value(numbers[glyph])] = glyph;
    return glyphs;
}

struct IconFont {
    explicit IconFont(const QString &file)
        : font(u":/assets/fonts/"_s + file, em, QFont::PreferNoHinting)
    {
    }
    QPainterPath outlineOf(const QString &name) const
    {
        const quint32 glyph = glyphs.value(name.toLatin1());
        return glyph ? font.pathForGlyph(glyph) : QPainterPath();
    }

    const QRawFont font;
    const QHash<QByteArray, quint32> glyphs = glyphsByName(font);
};

/// An icon around its middle; nothing where the fonts have none of that name.
QPainterPath outlineOf(const QString &name)
{
    static QHash<QString, QPainterPath> known;
    const auto found = known.constFind(name);
    if (found != known.cend() || name.isEmpty())
        return known.value(name);
    static const IconFont icons(u"fa-solid-900.ttf"_s);
    QPainterPath path = icons.outlineOf(name);
    if (path.isEmpty()) {
        static const IconFont brands(u"fa-brands-400.ttf"_s); // read only where a brand shows
        path = brands.outlineOf(name);
    }
    if (path.isEmpty()) {
        qWarning() << "No icon is named" << name;
        return {};
    }
    return known[name] = path.translated(-path.boundingRect().center());
}

} // namespace

Glyph::Glyph(QQuickItem *parent)
    : QQuickPaintedItem(parent)
{
    setAntialiasing(true);
    connect(this, &Glyph::nameChanged, this, [this] {
        m_outline = outlineOf(m_name);
        Q_EMIT changed();
    });
    connect(this, &Glyph::changed, this, [this] {
        setImplicitSize(qMax(m_outline.boundingRect().width() / em, 1.0) * m_size, m_size);
        update();
    });
}

void Glyph::paint(QPainter *painter)
{
    painter->translate(width() / 2, height() / 2);
    painter->scale(m_size / em, m_size / em);
    painter->fillPath(m_outline, m_color);
}

QString glyphOfParticipant(size_t kind)
{
    const QString glyphs[] = {u"user"_s, u"users"_s, u"robot"_s};
    return glyphs[kind];
}

} // namespace tarnwick
