// The colours of the application: five palettes, each light and dark, and the one that is shown.
#pragma once

#include "domain/enums.h"
#include "ui/desktop_mode.h"

#include <QColor>
#include <QObject>
#include <QVariantAnimation>
#include <QtQml/qqmlregistration.h>

namespace tarnwick
{

struct ColourScheme {
    QColor key; ///< the palette's own colour, "accent" in all shared components
    QColor keyText;
    QColor keyInk;       ///< the key colour where it is a text or an icon on a surface
    QColor keyFill;      ///< the key colour below large texts and icons of keyText
    QColor keyContainer; ///< behind the active choice among keys
    QColor surface;
    QColor surfaceText;
    QColor mutedText;
    QColor outline;
    QColor surface1; ///< four steps from the surface towards its contrast
    QColor surface2;
    QColor surface3;
    QColor surface4;
    QColor secondary;
    QColor secondaryText;
    QColor error;
    QColor errorText;
    QColor contrast;
    QColor contrastText;
    QColor gradientStart; ///< top left of the page; the gradient ends in the surface colour

    bool operator==(const ColourScheme &) const = default;
};

/// Part of the way from one colour to another, opacity included.
QColor mixed(const QColor &from, const QColor &to, float share);

/// The colour at this opacity.
QColor faded(QColor colour, float opacity);

ColourScheme colourScheme(ThemePalette palette, bool dark);

/// The scheme on the screen. A change of palette or mode fades over 200 ms.
class Theme : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    Q_PROPERTY(QString palette READ palette WRITE setPalette NOTIFY schemeChanged)
    Q_PROPERTY(QString mode READ mode WRITE setMode NOTIFY schemeChanged)
    Q_PROPERTY(bool dark READ dark NOTIFY schemeChanged)
    Q_PROPERTY(QColor key READ key NOTIFY coloursChanged)
    Q_PROPERTY(QColor keyText READ keyText NOTIFY coloursChanged)
    Q_PROPERTY(QColor keyInk READ keyInk NOTIFY coloursChanged)
    Q_PROPERTY(QColor keyFill READ keyFill NOTIFY coloursChanged)
    Q_PROPERTY(QColor keyContainer READ keyContainer NOTIFY coloursChanged)
    Q_PROPERTY(QColor surface READ surface NOTIFY coloursChanged)
    Q_PROPERTY(QColor surfaceText READ surfaceText NOTIFY coloursChanged)
    Q_PROPERTY(QColor mutedText READ mutedText NOTIFY coloursChanged)
    Q_PROPERTY(QColor outline READ outline NOTIFY coloursChanged)
    Q_PROPERTY(QColor surface1 READ surface1 NOTIFY coloursChanged)
    Q_PROPERTY(QColor surface2 READ surface2 NOTIFY coloursChanged)
    Q_PROPERTY(QColor surface3 READ surface3 NOTIFY coloursChanged)
    Q_PROPERTY(QColor surface4 READ surface4 NOTIFY coloursChanged)
    Q_PROPERTY(QColor secondary READ secondary NOTIFY coloursChanged)
    Q_PROPERTY(QColor secondaryText READ secondaryText NOTIFY coloursChanged)
    Q_PROPERTY(QColor error READ error NOTIFY coloursChanged)
    Q_PROPERTY(QColor errorText READ errorText NOTIFY coloursChanged)
    Q_PROPERTY(QColor contrast READ contrast NOTIFY coloursChanged)
    Q_PROPERTY(QColor contrastText READ contrastText NOTIFY coloursChanged)
    Q_PROPERTY(QColor gradientStart READ gradientStart NOTIFY coloursChanged)

public:
    explicit Theme(QObject *parent = nullptr);

    QString palette() const { return textOf(m_palette); }
    void setPalette(const QString &palette);
    QString mode() const { return textOf(m_mode); }
    void setMode(const QString &mode);
    bool dark() const;
    /// Lets the colours fade when they change. Until then nobody has seen any to fade from.
    void startFading() { m_fades = true; }

    QColor key() const { return shown(&ColourScheme::key); }
    QColor keyText() const { return shown(&ColourScheme::keyText); }
    QColor keyInk() const { return shown(&ColourScheme::keyInk); }
    QColor keyFill() const { return shown(&ColourScheme::keyFill); }
    QColor keyContainer() const { return shown(&ColourScheme::keyContainer); }
    QColor surface() const { return shown(&ColourScheme::surface); }
    QColor surfaceText() const { return shown(&ColourScheme::surfaceText); }
    QColor mutedText() const { return shown(&ColourScheme::mutedText); }
    QColor outline() const { return shown(&ColourScheme::outline); }
    QColor surface1() const { return shown(&ColourScheme::surface1); }
    QColor surface2() const { return shown(&ColourScheme::surface2); }
    QColor surface3() const { return shown(&ColourScheme::surface3); }
    QColor surface4() const { return shown(&ColourScheme::surface4); }
    QColor secondary() const { return shown(&ColourScheme::secondary); }
    QColor secondaryText() const { return shown(&ColourScheme::secondaryText); }
    QColor error() const { return shown(&ColourScheme::error); }
    QColor errorText() const { return shown(&ColourScheme::errorText); }
    QColor contrast() const { return shown(&ColourScheme::contrast); }
    QColor contrastText() const { return shown(&ColourScheme::contrastText); }
    QColor gradientStart() const { return shown(&ColourScheme::gradientStart); }

    /// The key colour of any palette, for swatches.
    Q_INVOKABLE QColor keyOf(const QString &palette) const;
    Q_INVOKABLE QColor faded(const QColor &colour, qreal opacity) const
    {
        return tarnwick::faded(colour, float(opacity));
    }

Q_SIGNALS:
    void schemeChanged();
    void coloursChanged();

private:
    void change();
    QColor shown(QColor ColourScheme::*role) const;

    ThemePalette m_palette = ThemePalette::emerald;
    ThemeMode m_mode = ThemeMode::dark;
    std::unique_ptr<DesktopMode> m_desktop; ///< once the mode follows it
    ColourScheme m_from;
    ColourScheme m_to;
    QVariantAnimation m_fade;
    bool m_fades = false;
};

} // namespace tarnwick
