/*
 * Builds the colours of a scheme from a small table for each palette, and fades from one scheme to
 * the next. The setters of palette and mode, and the desktop when its mode changes, all lead to
 * change(), which works out the new goal and starts the fade. While it runs, shown() mixes the
 * former goal with the new one each time QML reads a colour; otherwise it returns the goal itself.
 */
#include "ui/theme.h"

#include <utility>

namespace tarnwick
{

namespace
{

// What differs from palette to palette. Everything else in a scheme is derived in colourScheme()
// or is the same for all of them.
struct PaletteColours {
    QRgb key;
    QRgb lightInk; ///< light surfaces ask for a darker key colour
    QRgb lightFill;
    QRgb lightLevels[4];
    QRgb darkSurface;
    QRgb darkLevels[4];
};

PaletteColours coloursOf(ThemePalette palette)
{
    switch (palette) {
    case ThemePalette::sapphire:
        return {.key = 0xFF38B6FF,
                .lightInk = 0xFF0069A6,
                .lightFill = 0xFF007BC3,
                .lightLevels = {0xFFF8FBFC, 0xFFF2F7FA, 0xFFE7EFF2, 0xFFDDE8EC},
                .darkSurface = 0xFF070E11,
                .darkLevels = {0xFF060E12, 0xFF0A141A, 0xFF101E26, 0xFF172933}};
    case ThemePalette::ruby:
        return {.key = 0xFFFF6B35,
                .lightInk = 0xFFB03000,
                .lightFill = 0xFFDB3B00,
                .lightLevels = {0xFFFCF9F8, 0xFFFAF4F2, 0xFFF2E9E7, 0xFFECE7D9},
                .darkSurface = 0xFF110707,
                .darkLevels = {0xFF0F0606, 0xFF170A0A, 0xFF221010, 0xFF2E1717}};
    case ThemePalette::emerald:
        return {.key = 0xFF10B981,
                .lightInk = 0xFF0A714F,
                .lightFill = 0xFF0B875E,
                .lightLevels = {0xFFF8FBFA, 0xFFF2F7F6, 0xFFE7EFEE, 0xFFDDE8E6},
                .darkSurface = 0xFF07110F,
                .darkLevels = {0xFF06100E, 0xFF0A1815, 0xFF10231F, 0xFF17302A}};
    case ThemePalette::amber:
        return {.key = 0xFFFFC800,
                .lightInk = 0xFF7A5C00,
                .lightFill = 0xFFFFC800,
                .lightLevels = {0xFFFCFBF8, 0xFFFAF9F2, 0xFFF2EFE7, 0xFFECE7DD},
                .darkSurface = 0xFF111007,
                .darkLevels = {0xFF100F06, 0xFF16150A, 0xFF222010, 0xFF2F2C17}};
    case ThemePalette::amethyst:
        return {.key = 0xFFB55FE6,
                .lightInk = 0xFF8C20CC,
                .lightFill = 0xFFA54DD9,
                .lightLevels = {0xFFFCF8FC, 0xFFFAF2FA, 0xFFF2E7F2, 0xFFEADBEA},
                .darkSurface = 0xFF090510,
                .darkLevels = {0xFF0B0713, 0xFF0F0A1A, 0xFF160F25, 0xFF1F1534}};
    }
    return {};
}

} // namespace

// A share of 0 gives `from` and 1 gives `to`; from white to black, 0.3 leaves each colour channel
// at 0.7. The share isn't clamped, so it has to lie between 0 and 1.
QColor mixed(const QColor &from, const QColor &to, float share)
{
    const auto mix = [share](float a, float b) { return a + (b - a) * share; };
    return QColor::fromRgbF(mix(from.redF(), to.redF()), mix(from.greenF(), to.greenF()),
                            mix(from.blueF(), to.blueF()), mix(from.alphaF(), to.alphaF()));
}

// The opacity replaces the one the colour had and isn't multiplied with it: black87 at 0.45 ends
// up at 0.45.
QColor faded(QColor colour, float opacity)
{
    colour.setAlphaF(opacity);
    return colour;
}

ColourScheme colourScheme(ThemePalette palette, bool dark)
{
    const PaletteColours colours = coloursOf(palette);
    // Points into the local `colours`, so the levels have to be copied into the scheme before this
    // returns.
    const QRgb *levels = dark ? colours.darkLevels : colours.lightLevels;
    const QColor black87(0, 0, 0, 0xDD);
    const QColor key(colours.key);
    const QColor surface = dark ? QColor(colours.darkSurface) : QColor(Qt::white);
    const QColor surfaceText = dark ? QColor(Qt::white) : black87;

    ColourScheme scheme;
    scheme.key = key;
    // White on amber can't be read.
    const bool lightAmber = !dark && palette == ThemePalette::amber;
    scheme.keyText = dark ? surface : lightAmber ? black87 : QColor(Qt::white);
    scheme.keyInk = dark ? key : QColor(colours.lightInk);
    scheme.keyFill = dark ? key : QColor(colours.lightFill);
    scheme.keyContainer = mixed(surface, key, 0.3f);
    scheme.surface = surface;
    scheme.surfaceText = surfaceText;
    scheme.mutedText = dark ? QColor(255, 255, 255, 0xB3) : QColor(0, 0, 0, 0x99);
    scheme.outline = faded(surfaceText, 0.45f);
    scheme.surface1 = levels[0];
    scheme.surface2 = levels[1];
    scheme.surface3 = levels[2];
    scheme.surface4 = levels[3];
    scheme.secondary = 0xFF03DAC6;
    scheme.secondaryText = Qt::black;
    scheme.error = dark ? 0xFFDB8B99 : 0xFFB00020;
    scheme.errorText = dark ? Qt::black : Qt::white;
    scheme.contrast = dark ? 0xFFEEEEEE : 0xFF212121;
    scheme.contrastText = dark ? 0xFF424242 : 0xFFE0E0E0;
    scheme.gradientStart = mixed(surface, key, dark ? 0.32f : 0.42f);
    return scheme;
}

// dark() is called while the members are still being set up. That works because palette, mode and
// desktop are declared before m_to, and because the mode starts as dark, so m_desktop isn't
// touched.
Theme::Theme(QObject *parent)
    : QObject(parent)
    , m_to(colourScheme(m_palette, dark()))
{
    m_from = m_to;
    m_fade.setStartValue(0.0f);
    m_fade.setEndValue(1.0f);
    m_fade.setDuration(200);
    connect(&m_fade, &QVariantAnimation::valueChanged, this, &Theme::coloursChanged);
}

// A name that stands for no palette keeps the present one. The signal of change() goes out even
// then.
void Theme::setPalette(const QString &palette)
{
    m_palette = enumOf<ThemePalette>(palette).value_or(m_palette);
    change();
}

void Theme::setMode(const QString &mode)
{
    m_mode = enumOf<ThemeMode>(mode).value_or(m_mode);
    // Reaching the desktop takes time, which a start in a mode of its own doesn't have to spend.
    if (m_mode == ThemeMode::system && !m_desktop) {
        // Has to exist before change() below, as dark() looks into it without a check in this
        // mode. It stays when the mode is left again; a change of the desktop then gives the same
        // scheme and starts no fade.
        m_desktop = std::make_unique<DesktopMode>();
        connect(m_desktop.get(), &DesktopMode::changed, this, &Theme::change);
    }
    change();
}

bool Theme::dark() const
{
    return m_mode == ThemeMode::dark || (m_mode == ThemeMode::system && m_desktop->dark());
}

QColor Theme::keyOf(const QString &palette) const
{
    return coloursOf(enumOf<ThemePalette>(palette).value_or(m_palette)).key;
}

// The scheme's signal comes first and without condition, since palette or mode can change while
// the colours stay the same, as from dark to a system mode that is dark as well.
void Theme::change()
{
    Q_EMIT schemeChanged();
    const ColourScheme scheme = colourScheme(m_palette, dark());
    if (scheme == m_to)
        return;
    m_from = std::exchange(m_to, scheme);
    // start() does nothing on a running animation, so a fade under way is stopped first. Without
    // fading, this also makes shown() return the new colours at once.
    m_fade.stop();
    if (m_fades)
        m_fade.start();
    else
        Q_EMIT coloursChanged();
}

QColor Theme::shown(QColor ColourScheme::*role) const
{
    return m_fade.state() == QVariantAnimation::Running
               ? mixed(m_from.*role, m_to.*role, m_fade.currentValue().toFloat())
               : m_to.*role;
}

} // namespace tarnwick
