// Where the user is: the stack of open pages, the home page at its bottom.
//
// The stack also owns what its pages show: matches, forms. A state holder lives as long as a page
// has it, whoever opened it, and is closed when the last of its pages goes: no match plays on
// behind the user's back.
#pragma once

#include "state/services.h"
#include "state/state_holder.h"

#include <QAbstractListModel>
#include <QVariant>
#include <QtQml/qqmlregistration.h>

namespace tarnwick
{

class Router;
struct Route;

/// One open page, as its screen and its frame see it.
class Page : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Pages are made by the Router")
    Q_PROPERTY(QString name READ name CONSTANT)
    Q_PROPERTY(QString title READ title CONSTANT) ///< the name of its message in Texts
    Q_PROPERTY(QString source READ source CONSTANT)
    Q_PROPERTY(QVariant data READ data CONSTANT) ///< what the page was opened with
    Q_PROPERTY(bool isDetailPage READ isDetailPage CONSTANT)
    Q_PROPERTY(bool isHome READ isHome CONSTANT)
    /// Of the match that the page was opened with, else empty.
    Q_PROPERTY(QString settingsRoute READ settingsRoute CONSTANT)
    /// Whether nothing covers it. A page that comes to the top again may have to read anew.
    Q_PROPERTY(bool isOnTop READ isOnTop NOTIFY isOnTopChanged)
    /// While this is set the page stays open: closeRequested() tells that somebody wants to leave.
    Q_PROPERTY(bool staysOpen MEMBER staysOpen)

public:
    Page(const Route &route, QVariant data, std::shared_ptr<StateHolderBase> holder,
         QObject *parent);

    Router *router() const;
    QString name() const;
    QString title() const;
    QString source() const;
    QVariant data() const { return m_data; }
    bool isDetailPage() const;
    bool isHome() const;
    QString settingsRoute() const { return m_settingsRoute; }

    bool isOnTop() const { return m_isOnTop; }
    void setOnTop(bool onTop);

    /// The state holder of this type that the page was opened with. A page without one gets a new
    /// one from the services, where it has to be a factory: it is closed with the page.
    template <class Holder>
    std::shared_ptr<Holder> holder()
    {
        if (auto held = holderIfAny<Holder>())
            return held;
        auto made = services().get<Holder>();
        m_holders.push_back(made);
        return made;
    }
    template <class Holder>
    std::shared_ptr<Holder> holderIfAny() const
    {
        for (const auto &holder : m_holders) {
            if (auto held = std::dynamic_pointer_cast<Holder>(holder))
                return held;
        }
        return nullptr;
    }
    const std::vector<std::shared_ptr<StateHolderBase>> &holders() const { return m_holders; }

    bool staysOpen = false;

Q_SIGNALS:
    void isOnTopChanged();
    void closeRequested();

private:
    const Route &m_route;
    const QVariant m_data;
    const QString m_settingsRoute;
    std::vector<std::shared_ptr<StateHolderBase>> m_holders;
    bool m_isOnTop = false;
};

/// The open pages, from the home page up, in the role "page".
class Router : public QAbstractListModel
{
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    Q_PROPERTY(tarnwick::Page *page READ page NOTIFY pageChanged) ///< the one on top
    Q_PROPERTY(bool canPop READ canPop NOTIFY pageChanged)

public:
    explicit Router(QObject *parent = nullptr);
    ~Router() override; ///< closes what the pages have

    Page *page() const { return m_pages.back(); }
    bool canPop() const { return m_pages.size() > 1; }

    /// Makes the stack the chain of pages that leads to this route. Pages of the chain that are
    /// open already stay as they are; the last one is opened anew when it comes with data. Nothing
    /// happens when a page that would close stays open.
    void go(const QString &name, const QVariant &data, std::shared_ptr<StateHolderBase> holder);
    Q_INVOKABLE void go(const QString &name, const QVariant &data = {}) { go(name, data, {}); }
    /// Opens the page on top of the current one.
    void push(const QString &name, const QVariant &data, std::shared_ptr<StateHolderBase> holder);
    Q_INVOKABLE void push(const QString &name, const QVariant &data = {}) { push(name, data, {}); }
    /// Closes the page on top, unless it stays open. The home page always does.
    Q_INVOKABLE void back();

    int rowCount(const QModelIndex &parent = {}) const override;
    QVariant data(const QModelIndex &index, int role) const override;
    QHash<int, QByteArray> roleNames() const override;

Q_SIGNALS:
    void pageChanged();

private:
    /// Whether no page above that many wants to stay. The one that does comes to the top and hears
    /// of it.
    bool mayCloseAbove(size_t kept);
    /// Keeps that many pages and puts the new ones above them.
    void replaceAbove(size_t kept, const std::vector<Page *> &opened);

    std::vector<Page *> m_pages;
};

} // namespace tarnwick
