/*
 * Keeps one match and a journal of up to 50 events, and tells them as JSON or as readable text. A
 * match that startGameSession() or recordEvent() takes in replaces the kept one and is then
 * journalled by append(), which also sets the time that hasRecentGameSession() counts from. Both
 * reports are drawn from gameMap(), and reportText() looks its values up by the JSON keys. A key
 * renamed in settingsMap() or participantMaps() therefore has to be renamed in reportText() as
 * well.
 */
#include "reports/diagnostic_log.h"

#include "reports/crash_reports.h"

#include <QCoreApplication>
#include <QSysInfo>

using namespace Qt::StringLiterals;

namespace tarnwick
{

static QString gameTypeLabel(const AnyGame &game)
{
    // The labels must stand in the order of AnyGame's alternatives, because index() picks one. The
    // assertion checks only their number, so swapped alternatives would still compile and be
    // mislabelled.
    const QString labels[] = {u"x01"_s, u"cricket"_s, u"atc"_s};
    static_assert(std::size(labels) == std::variant_size_v<AnyGame>);
    return labels[game.index()];
}

static Json settingsMap(const AnyGame &game)
{
    const auto map = [](const auto &game) {
        const auto &settings = game.settings;
        Json map{{"sets", settings.sets},
                 {"legs", settings.legs},
                 {"currentSet", settings.currentSet},
                 {"currentLeg", settings.currentLeg},
                 {"winType", textOf(settings.winType).toStdString()},
                 {"scoreInputType", textOf(settings.scoreInputType).toStdString()}};
        // The branch is chosen at compile time by the fields that the settings type has: points
        // first, then ruleMode, and the rest must have targetMode. reportText() makes the same
        // choice at run time from the keys put in here.
        if constexpr (requires { settings.points; }) {
            map["points"] = settings.points;
            map["doubleIn"] = settings.doubleIn;
            map["doubleOut"] = settings.doubleOut;
            map["masterOut"] = settings.masterOut;
            map["twoLegsDifference"] = settings.twoLegsDifference;
        } else if constexpr (requires { settings.ruleMode; }) {
            map["doubleIn"] = settings.doubleIn;
            map["doubleOut"] = settings.doubleOut;
            map["twoLegsDifference"] = settings.twoLegsDifference;
            map["ruleMode"] = textOf(settings.ruleMode).toStdString();
        } else {
            map["targetMode"] = textOf(settings.targetMode).toStdString();
            map["oneDartPerDouble"] = settings.oneDartPerDouble;
        }
        return map;
    };
    return std::visit(map, game);
}

static Json participantMaps(const AnyGame &game)
{
    Json maps = Json::array();
    const auto add = [&](const auto &participant) {
        Json map{{"uid", participant.uid.toStdString()},
                 {"name", participant.name.toStdString()},
                 {"isBot", false}};
        // A participant whose type has a level counts as a bot. "botLevel" exists only then, so
        // "isBot" has to be checked before it is read.
        if constexpr (requires { participant.level; }) {
            map["isBot"] = true;
            map["botLevel"] = participant.level;
        }
        maps.push_back(std::move(map));
    };
    std::visit(
        [&](const auto &game) {
            // Two visits are nested here: the outer one finds the type of game, the inner one the
            // type of each participant in it.
            for (const auto &[uid, participant] : game.participants)
                std::visit(add, participant);
        },
        game);
    return maps;
}

/// The match as both reports tell it.
static Json gameMap(const AnyGame &game)
{
    const auto status = [](const auto &game) { return textOf(game.status).toStdString(); };
    // A match without a winner yields a null value, not a missing key, and reportText() relies on
    // that to print "None".
    const auto winner = [](const auto &game) {
        return game.winner ? Json(nameOf(*game.winner).toStdString()) : Json();
    };
    return {{"status", std::visit(status, game)},
            {"settings", settingsMap(game)},
            {"participants", participantMaps(game)},
            {"winner", std::visit(winner, game)}};
}

void DiagnosticEventLog::startGameSession(AnyGame game)
{
    const auto count = [](const auto &game) { return game.participants.size(); };
    // The details are put together before the game is moved into m_game, as it can't be relied on
    // afterwards.
    const QString details = u"Started %1 match with %2 participants"_s.arg(gameTypeLabel(game))
                                .arg(std::visit(count, game));
    m_game = std::move(game);
    append(u"GameStarted"_s, details, settingsMap(*m_game));
}

static bool hasStarted(const AnyGame &game)
{
    return std::visit([](const auto &g) { return g.status != GameStatus::notStarted; }, game);
}

// Drops the event when the kept match has started and the given one hasn't: after a finished
// match, choosing settings for the next leaves the journal and its time as they were.
// startGameSession() has no such check, so a real start does replace the old match.
void DiagnosticEventLog::recordEvent(AnyGame game, const QString &action)
{
    // Whoever sets up the next match may yet want to tell of the last one.
    if (m_game && hasStarted(*m_game) && !hasStarted(game))
        return;
    m_game = std::move(game);
    append(action, u"Turn action dispatched: "_s + action);
}

void DiagnosticEventLog::append(const QString &action, const QString &details, Json data)
{
    // Needs m_game to be set, since the label is read from it; both callers assign it first. The
    // time serves the event and the 45 minutes alike.
    m_lastUpdate = currentTime();
    m_events.append({m_lastUpdate, gameTypeLabel(*m_game), action, details, std::move(data)});
    // Each call adds one event, so removing one is enough: the 51st pushes out the oldest.
    if (m_events.size() > 50)
        m_events.removeFirst();
}

bool DiagnosticEventLog::hasRecentGameSession() const
{
    // The limit is 2700 seconds and is itself excluded: 2699 is still recent, 2700 no longer.
    // m_game is tested first because m_lastUpdate is invalid before the first event, and secsTo()
    // would then return 0, which looks recent.
    return m_game && m_lastUpdate.secsTo(currentTime()) < 45 * 60;
}

Json DiagnosticEventLog::reportJson() const
{
    if (!hasRecentGameSession())
        return {};
    Json report{{"game_type", gameTypeLabel(*m_game).toStdString()}};
    report.update(gameMap(*m_game));
    // This refers to the array inside the report, so what is pushed below lands there directly.
    Json &actions = report["recent_actions"] = Json::array();
    for (const DiagnosticEvent &event : m_events) {
        actions.push_back({{"time", event.time.toString(Qt::ISODateWithMs).toStdString()},
                           {"gameType", event.gameType.toStdString()},
                           {"action", event.action.toStdString()},
                           {"details", event.details.toStdString()}});
        // Events from recordEvent() carry no data and get no "data" key; those from
        // startGameSession() carry the settings.
        if (!event.data.is_null())
            actions.back()["data"] = event.data;
    }
    return report;
}

QString DiagnosticEventLog::reportText() const
{
    // Age doesn't matter here: a match from hours ago is still described, while reportJson()
    // returns null for it.
    if (!m_game)
        return u"No active or recent game session recorded."_s;

    const Json game = gameMap(*m_game);
    const Json &settings = game["settings"];
    // dump() would put quotes around a string, so strings are taken out as they are. Numbers and
    // booleans are dumped: 3 becomes "3", true becomes "true".
    const auto text = [](const Json &value) {
        return QString::fromStdString(value.is_string() ? value.get<std::string>() : value.dump());
    };
    QStringList lines{
        u"=== GAME DIAGNOSTICS & ACTION JOURNAL ==="_s,
        u"Game Type: "_s + gameTypeLabel(*m_game),
        u"Status: "_s + text(game["status"]),
        u"Settings:"_s,
        u"  - Sets: %1, Legs: %2, WinType: %3"_s.arg(text(settings["sets"]), text(settings["legs"]),
                                                     text(settings["winType"])),
    };
    if (settings.contains("points")) {
        // Master out is asked first, so it wins when both flags are set.
        const QString outMode = settings["masterOut"].get<bool>()   ? u"master"_s
                                : settings["doubleOut"].get<bool>() ? u"double"_s
                                                                    : u"straight"_s;
        lines << u"  - Points: %1, DoubleIn: %2, OutMode: %3"_s.arg(
            text(settings["points"]), text(settings["doubleIn"]), outMode);
    } else if (settings.contains("ruleMode")) {
        lines << u"  - RuleMode: "_s + text(settings["ruleMode"]);
    } else {
        lines << u"  - TargetMode: %1, OneDartPerDouble: %2"_s.arg(
            text(settings["targetMode"]), text(settings["oneDartPerDouble"]));
    }
    // X01 and cricket settings have this key; those with a target mode don't.
    if (settings.contains("twoLegsDifference"))
        lines << u"  - TwoLegsDifference: "_s + text(settings["twoLegsDifference"]);

    lines << u"Participants (%1):"_s.arg(game["participants"].size());
    for (const Json &participant : game["participants"]) {
        const QString name = text(participant["name"]);
        const QString kind = participant["isBot"].get<bool>()
                                 ? u"Bot (Level %1)"_s.arg(text(participant["botLevel"]))
                                 : u"Human"_s;
        // Both values go into a single arg() call, so a name that contains "%2" is printed as it
        // is and not filled with the kind.
        lines << u"  - %1 (%2)"_s.arg(name.isEmpty() ? u"Unnamed"_s : name, kind);
    }
    lines << u"Winner: "_s + (game["winner"].is_null() ? u"None"_s : text(game["winner"]));

    // The number is that of the events kept, so it stops at 50 and may include earlier matches.
    lines << QString() << u"Recent Action History (Total: %1):"_s.arg(m_events.size());
    for (const DiagnosticEvent &event : m_events) {
        lines << u"  [%1] %2: %3"_s.arg(event.time.toString(u"HH:mm:ss"_s), event.action,
                                        event.details);
    }
    lines << QString(41, u'=') << QString();
    return lines.join(u'\n');
}

// The try block spans the whole function. If installationId() throws because the id can't be
// stored, the caller gets one line about the failure in place of the report.
QString diagnosticsText(const DiagnosticEventLog &log, bool withGame, PreferenceTexts &preferences)
try {
    const QString version = QCoreApplication::applicationVersion();
    const QString rule(34, u'-');
    QString text =
        QStringList{
            rule,
            u"DIAGNOSTIC LOGS (System Info)"_s,
            rule,
            u"App Name: "_s + QCoreApplication::applicationName(),
            u"Version: %1 (%2)"_s.arg(version, version.section(u'.', -1)),
            u"OS: %1 (%2)"_s.arg(QSysInfo::productType(), QSysInfo::kernelVersion()),
            u"Device: %1 (%2)"_s.arg(QSysInfo::machineHostName(), QSysInfo::prettyProductName()),
            u"Support ID: "_s + installationId(preferences),
            u"User UDID: Unknown UDID"_s,
            u"Date/Time: %1 UTC"_s.arg(currentTime().toUTC().toString(Qt::ISODateWithMs)),
            rule,
            QString(),
        }
            .join(u'\n');
    // The check for a recent match is needed for both parts: reportText() would describe an old
    // match, and reportJson() would add a bare null.
    if (withGame && log.hasRecentGameSession()) {
        text += u'\n' + log.reportText() + u'\n';
        text += u"\n--- GAME REPLAY STATE (JSON) ---\n"_s +
                QString::fromStdString(log.reportJson().dump(2)) + u'\n' + QString(32, u'-') +
                u'\n';
    }
    return text;
} catch (const std::exception &error) {
    qCritical("Can't gather diagnostics: %s", error.what());
    return u"\nFailed to gather diagnostic info: %1\n"_s.arg(QString::fromUtf8(error.what()));
}

} // namespace tarnwick
