// The catalogue for QML: Texts.saveLabel is a message, and every binding to it follows the
// language.
#pragma once

#include "l10n/catalogue.h"
#include "l10n/dates.h"

#include <QQmlPropertyMap>
#include <qqmlregistration.h>

namespace tarnwick
{

class Texts : public QQmlPropertyMap
{
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    Q_PROPERTY(QString language READ language WRITE setLanguage NOTIFY languageChanged)
    Q_PROPERTY(bool rightToLeft READ isRightToLeft NOTIFY languageChanged)
    Q_PROPERTY(QString fontFamily READ fontFamily NOTIFY languageChanged)
    Q_PROPERTY(QStringList languages READ languages CONSTANT) ///< the codes of all

public:
    explicit Texts(QObject *parent = nullptr);

    QString language() const { return m_l10n.localeName(); }
    void setLanguage(const QString &locale);
    bool isRightToLeft() const;
    /// Chinese and Japanese write some letters that are one to the computer in different shapes.
    QString fontFamily() const;
    QStringList languages() const;

    /// What a language is called by those who speak it, after its flag if fonts have flags.
    Q_INVOKABLE QString nameOf(const QString &language) const;

    /// Texts.fill(Texts.deletePlayersQuestion, {count: 3})
    Q_INVOKABLE QString fill(const QVariant &message, const QVariantMap &arguments) const
    {
        return m_l10n.fill(message, arguments);
    }
    /// "05 Dec 2026"
    Q_INVOKABLE QString date(const QDateTime &time) const
    {
        return textOf(time.date(), DateForm::day, language());
    }
    Q_INVOKABLE QString capitals(const QString &label) const { return m_l10n.capitals(label); }

Q_SIGNALS:
    void languageChanged();

private:
    L10n m_l10n;
};

} // namespace tarnwick
