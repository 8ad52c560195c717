/*
 * Keeps the stack of open pages in line with a fixed table of routes. go() works out the chain of
 * routes that leads to a page, keeps the part of the stack that matches it and opens the rest,
 * while push() and back() add or take a single page. Where pages would close, mayCloseAbove()
 * first asks whether one wants to stay. After construction the stack changes in replaceAbove()
 * alone, which tells the views, then marks the top page, and closes state holders last.
 */
#include "shell/router.h"

#include <algorithm>

using namespace Qt::StringLiterals;

namespace tarnwick
{

/// What the frame around a page offers.
enum class Frame {
    Home,   ///< palette button and menu
    Main,   ///< menu
    Detail, ///< only the way back
    Match,  ///< the match's own settings, and no leaving by accident
};

/// A route's parents are the routes whose paths begin its own.
struct Route {
    // Has to be unique, as routeOf() takes the first match. A match's settings route is also built
    // from it.
    QLatin1StringView name;
    // Parents must stand before their children in the table, because go() collects the chain in
    // table order.
    QLatin1StringView path;
    QLatin1StringView title; ///< its message in the catalogue
    Frame frame;
    QLatin1StringView source; ///< its QML file
};

static constexpr auto matchStatistics =
    "Screens/match/statistics/MatchStatisticsScreen.qml"_L1; ///< whatever was played

// clang-format off
static constexpr Route routes[] = {
    {"Root"_L1, "/"_L1, "homeLabel"_L1, Frame::Home, "Shell/HomePage.qml"_L1},
    {"Participants"_L1, "/participants"_L1, "participantsTitle"_L1, Frame::Main,
     "Screens/participants/ParticipantsScreen.qml"_L1},
    {"Games"_L1, "/games"_L1, "gamesLabel"_L1, Frame::Main,
     "Screens/games/GamesHistoryScreen.qml"_L1},
    {"NewGame"_L1, "/game"_L1, "newGame"_L1, Frame::Main,
     "Screens/setup/NewGameScreen.qml"_L1},
    {"X01"_L1, "/game/x01"_L1, "x01GameSettingsTitle"_L1, Frame::Detail,
     "Screens/setup/X01SetupScreen.qml"_L1},
    {"X01Match"_L1, "/game/x01/match"_L1, "x01Label"_L1, Frame::Match,
     "Screens/match/x01/X01MatchScreen.qml"_L1},
    {"X01MatchSettings"_L1, "/game/x01/match/settings"_L1, "settingsTitle"_L1, Frame::Detail,
     "Screens/settings/SettingsScreen.qml"_L1},
    {"MatchStats"_L1, "/game/x01/match/stats"_L1, "statisticsLabel"_L1, Frame::Detail, matchStatistics},
    {"X01Team"_L1, "/game/x01/match/stats/team"_L1, "teamPlayersStatsTitle"_L1, Frame::Detail, matchStatistics},
    {"Cricket"_L1, "/game/cricket"_L1, "cricketGameSettingsTitle"_L1, Frame::Detail,
     "Screens/setup/CricketSetupScreen.qml"_L1},
    {"CricketMatch"_L1, "/game/cricket/match"_L1, "gameTypeCricket"_L1, Frame::Match,
     "Screens/match/cricket/CricketMatchScreen.qml"_L1},
    {"CricketMatchSettings"_L1, "/game/cricket/match/settings"_L1, "settingsTitle"_L1, Frame::Detail,
     "Screens/settings/SettingsScreen.qml"_L1},
    {"CricketMatchStats"_L1, "/game/cricket/match/stats"_L1, "statisticsLabel"_L1, Frame::Detail, matchStatistics},
    {"CricketTeam"_L1, "/game/cricket/match/stats/team"_L1, "teamPlayersStatsTitle"_L1, Frame::Detail, matchStatistics},
    {"AroundTheClock"_L1, "/game/aroundTheClock"_L1, "aroundTheClockSettingsTitle"_L1, Frame::Detail,
     "Screens/setup/AtcSetupScreen.qml"_L1},
    {"AtcMatch"_L1, "/game/aroundTheClock/match"_L1, "gameTypeAroundTheClock"_L1, Frame::Match,
     "Screens/match/atc/AtcMatchScreen.qml"_L1},
    {"AtcMatchSettings"_L1, "/game/aroundTheClock/match/settings"_L1, "settingsTitle"_L1, Frame::Detail,
     "Screens/settings/SettingsScreen.qml"_L1},
    {"AtcMatchStats"_L1, "/game/aroundTheClock/match/stats"_L1, "statisticsLabel"_L1, Frame::Detail, matchStatistics},
    {"AtcTeam"_L1, "/game/aroundTheClock/match/stats/team"_L1, "teamPlayersStatsTitle"_L1, Frame::Detail, matchStatistics},
    {"ParticipantsAggStats"_L1, "/participants-agg-stats"_L1, "aggregateStatistics"_L1, Frame::Main,
     "Screens/statistics/ParticipantsStatisticsScreen.qml"_L1},
    {"AggStats"_L1, "/participants-agg-stats/stats"_L1, "aggregateStatistics"_L1, Frame::Detail,
     "Screens/statistics/ComparisonScreen.qml"_L1},
    {"Settings"_L1, "/settings"_L1, "settingsTitle"_L1, Frame::Detail,
     "Screens/settings/SettingsScreen.qml"_L1},
    {"PrivacyPolicy"_L1, "/privacy-policy"_L1, "privacyPolicyTitle"_L1, Frame::Detail,
     "Screens/settings/LegalScreen.qml"_L1},
    {"TermsOfUse"_L1, "/terms-of-use"_L1, "termsOfUseTitle"_L1, Frame::Detail,
     "Screens/settings/LegalScreen.qml"_L1},
    {"Contact"_L1, "/contact"_L1, "contactLabel"_L1, Frame::Detail,
     "Screens/feedback/FeedbackForm.qml"_L1},
    {"Guides"_L1, "/guides"_L1, "guidesTitle"_L1, Frame::Detail,
     "Screens/guides/GuidesScreen.qml"_L1},
    {"GuideDetail"_L1, "/guides/guide-detail"_L1, "guideLabel"_L1, Frame::Detail,
     "Screens/guides/GuideDetailScreen.qml"_L1},
};
// clang-format on

static const Route *routeOf(const QString &name)
{
    const auto found = std::ranges::find(routes, name, &Route::name);
    if (found != std::end(routes))
        return found;
    // A wrong name is logged, and go() and push() then do nothing.
    qCritical() << "No page is called" << name;
    return nullptr;
}

// A page of a match that comes with a holder gets its settings route from its name: "AtcMatch"
// gives "AtcMatchSettings", so the table needs a route of that name for each Match frame. The
// holder is tested before the body moves it away.
Page::Page(const Route &route, QVariant data, std::shared_ptr<StateHolderBase> holder,
           QObject *parent)
    : QObject(parent)
    , m_route(route)
    , m_data(std::move(data))
    , m_settingsRoute(route.frame == Frame::Match && holder ? route.name + "Settings"_L1
                                                            : QString())
{
    if (holder)
        m_holders.push_back(std::move(holder));
}

Router *Page::router() const
{
    // The router makes itself the parent of each page it opens, which is what this cast rests on.
    return static_cast<Router *>(parent());
}

QString Page::name() const
{
    return m_route.name;
}
QString Page::title() const
{
    return m_route.title;
}
QString Page::source() const
{
    return m_route.source;
}
bool Page::isDetailPage() const
{
    return m_route.frame == Frame::Detail;
}
bool Page::isHome() const
{
    return m_route.frame == Frame::Home;
}

void Page::setOnTop(bool onTop)
{
    // replaceAbove() calls this for every open page, so the signal goes out only where the value
    // changes.
    if (std::exchange(m_isOnTop, onTop) != onTop)
        Q_EMIT isOnTopChanged();
}

// The first entry of the table has to be the home page. page() takes the last page without a
// check, so the stack must have one from the start.
Router::Router(QObject *parent)
    : QAbstractListModel(parent)
    , m_pages{new Page(routes[0], {}, {}, this)}
{
    page()->setOnTop(true);
}

Router::~Router()
{
    for (Page *page : m_pages) {
        for (const auto &holder : page->holders())
            holder->close();
    }
}

void Router::go(const QString &name, const QVariant &data, std::shared_ptr<StateHolderBase> holder)
{
    const Route *last = routeOf(name);
    if (!last)
        return;
    std::vector<const Route *> chain;
    // For "MatchStats" this gives Root, NewGame, X01, X01Match, MatchStats. The added slash keeps
    // "/participants" from passing as a parent of "/participants-agg-stats". The root's path would
    // become "//" with it and so has a test of its own.
    for (const Route &route : routes) {
        if (&route == last || route.path == "/"_L1 || last->path.startsWith(route.path + u'/'))
            chain.push_back(&route);
    }

    const auto isOpen = [](const Page *page, const Route *route) {
        return page->name() == route->name;
    };
    // Counts the pages from the bottom that can stay. With Root, NewGame and X01 open, the chain
    // to Cricket is Root, NewGame, Cricket: two stay and X01 closes.
    size_t kept = size_t(std::ranges::mismatch(m_pages, chain, isOpen).in1 - m_pages.begin());
    const bool isNew = holder || !data.isNull();
    // A page's data can't change once it is made, so the open one gives way to a new one.
    if (kept == chain.size() && isNew)
        --kept;
    // Asked before any page is made, so that a refusal leaves no unused page behind.
    if (!mayCloseAbove(kept))
        return;

    std::vector<Page *> opened;
    for (size_t i = kept; i < chain.size(); ++i) {
        // Only the page that was asked for gets the data and the holder; parents opened on the way
        // get neither.
        const bool isLast = i + 1 == chain.size();
        opened.push_back(new Page(*chain[i], isLast ? data : QVariant(),
                                  isLast ? std::move(holder) : nullptr, this));
    }
    replaceAbove(kept, opened);
}

void Router::push(const QString &name, const QVariant &data,
                  std::shared_ptr<StateHolderBase> holder)
{
    // Nothing closes here, so no page is asked. The route's path doesn't matter either: the page
    // may lie on top of any other.
    if (const Route *route = routeOf(name))
        replaceAbove(m_pages.size(), {new Page(*route, data, std::move(holder), this)});
}

void Router::back()
{
    if (canPop() && mayCloseAbove(m_pages.size() - 1))
        replaceAbove(m_pages.size() - 1, {});
}

bool Router::mayCloseAbove(size_t kept)
{
    // Goes from the top down and stops at the first page that wants to stay. With five pages of
    // which the fourth does, i is 4 there, and only the fifth is closed.
    for (size_t i = m_pages.size(); i > kept; --i) {
        Page *page = m_pages[i - 1];
        if (!page->staysOpen)
            continue;
        if (i < m_pages.size())
            replaceAbove(i, {});
        // The stack isn't read again after this signal, since a slot may change it.
        Q_EMIT page->closeRequested();
        return false;
    }
    return true;
}

void Router::replaceAbove(size_t kept, const std::vector<Page *> &opened)
{
    // A copy, because the closed pages are still needed after they have left the stack.
    const std::vector<Page *> closed(m_pages.begin() + kept, m_pages.end());
    if (!closed.empty()) {
        // The model wants the last row itself, not the one after it: going from five pages to
        // three removes rows 3 to 4.
        beginRemoveRows({}, int(kept), int(m_pages.size()) - 1);
        m_pages.resize(kept);
        endRemoveRows();
    }
    if (!opened.empty()) {
        beginInsertRows({}, int(kept), int(kept + opened.size()) - 1);
        m_pages.insert(m_pages.end(), opened.begin(), opened.end());
        endInsertRows();
    }
    for (Page *open : m_pages)
        open->setOnTop(open == page());
    // Sent while the holders of the closed pages are still open, so that whoever follows the top
    // page can turn away from them first.
    Q_EMIT pageChanged();

    // Holders can be shared: a page above a match may have the match's own holder, and closing
    // that page must not end the match.
    const auto isHeld = [this](const auto &holder) {
        return std::ranges::any_of(m_pages, [&](const Page *open) {
            return std::ranges::find(open->holders(), holder) != open->holders().end();
        });
    };
    for (Page *page : closed) {
        for (const auto &holder : page->holders()) {
            if (!isHeld(holder))
                holder->close();
        }
        // Not deleted at once, as the call may come from a signal or from the QML of this very
        // page.
        page->deleteLater();
    }
}

int Router::rowCount(const QModelIndex &parent) const
{
    // A list has no rows below its rows, so a valid parent has none.
    return parent.isValid() ? 0 : int(m_pages.size());
}

QVariant Router::data(const QModelIndex &index, int role) const
{
    return index.isValid() && role == Qt::UserRole
               ? QVariant::fromValue(m_pages[size_t(index.row())])
               : QVariant();
}

QHash<int, QByteArray> Router::roleNames() const
{
    return {{Qt::UserRole, "page"_ba}};
}

} // namespace tarnwick
