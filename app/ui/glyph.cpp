#include "ui/glyph.h"

#include <QDebug>
#include <QHash>
#include <QPainter>
#include <QPainterPath>
#include <QRawFont>

using namespace Qt::StringLiterals;

namespace tarnwick
{

namespace
{

const QHash<QString, char16_t> codes = {
    {u"arrow-up-right-from-square"_s, 0xf08e},
    {u"bars"_s, 0xf0c9},
    {u"bolt"_s, 0xf0e7},
    {u"book-open"_s, 0xf518},
    {u"bullseye"_s, 0xf140},
    {u"chart-line"_s, 0xf201},
    {u"check"_s, 0xf00c},
    {u"chevron-down"_s, 0xf078},
    {u"chevron-left"_s, 0xf053},
    {u"chevron-right"_s, 0xf054},
    {u"circle-check"_s, 0xf058},
    {u"circle-exclamation"_s, 0xf06a},
    {u"circle-half-stroke"_s, 0xf042},
    {u"circle-info"_s, 0xf05a},
    {u"compress"_s, 0xf066},
    {u"envelope"_s, 0xf0e0},
    {u"expand"_s, 0xf065},
    {u"floppy-disk"_s, 0xf0c7},
    {u"gamepad"_s, 0xf11b},
    {u"gauge-high"_s, 0xf625},
    {u"gavel"_s, 0xf0e3},
    {u"gear"_s, 0xf013},
    {u"gem"_s, 0xf3a5},
    {u"headset"_s, 0xf590},
    {u"house"_s, 0xf015},
    {u"key"_s, 0xf084},
    {u"language"_s, 0xf1ab},
    {u"minus"_s, 0xf068},
    {u"moon"_s, 0xf186},
    {u"palette"_s, 0xf53f},
    {u"pen"_s, 0xf304},
    {u"person-running"_s, 0xf70c},
    {u"person-walking"_s, 0xf554},
    {u"plus"_s, u'+'},
    {u"rocket"_s, 0xf135},
    {u"rotate-left"_s, 0xf2ea},
    {u"route"_s, 0xf4d7},
    {u"shield-halved"_s, 0xf3ed},
    {u"sliders"_s, 0xf1de},
    {u"sun"_s, 0xf185},
    {u"trash"_s, 0xf1f8},
    {u"triangle-exclamation"_s, 0xf071},
    {u"user"_s, 0xf007},
    {u"users"_s, 0xf0c0},
    {u"worm"_s, 0xe599},
    {u"xmark"_s, 0xf00d},
};

constexpr qreal em = 100; // the size at which outlines are kept

/// Each outline is around its middle.
const QHash<QString, QPainterPath> &outlines()
{
    static const auto all = [] {
        const QRawFont font(u":/assets/fonts/fa-solid-900.ttf"_s, em, QFont::PreferNoHinting);
        QHash<QString, QPainterPath> paths;
        for (auto code = codes.begin(); code != codes.end(); ++code) {
            const quint32 index = font.glyphIndexesForString(QString(QChar(*code))).value(0);
            const QPainterPath path = font.pathForGlyph(index);
            paths[code.key()] = path.translated(-path.boundingRect().center());
        }
        return paths;
    }();
    return all;
}

} // namespace

Glyph::Glyph(QQuickItem *parent)
    : QQuickPaintedItem(parent)
{
    setAntialiasing(true);
    connect(this, &Glyph::changed, this, [this] {
        if (!m_name.isEmpty() && !outlines().contains(m_name))
            qWarning() << "No icon is named" << m_name;
        const QRectF outline = outlines().value(m_name).boundingRect();
        setImplicitSize(qMax(outline.width() / em, 1.0) * m_size, m_size);
        update();
    });
}

void Glyph::paint(QPainter *painter)
{
    painter->translate(width() / 2, height() / 2);
    painter->scale(m_size / em, m_size / em);
    painter->fillPath(outlines().value(m_name), m_color);
}

} // namespace tarnwick
