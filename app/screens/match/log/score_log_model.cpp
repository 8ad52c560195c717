/*
 * Keeps the match, the chosen participant and the chosen period, and derives all lists of the
 * sheet from them. Each setter stores its value and calls show(), which rebuilds everything and
 * emits changed() once. document() goes by the record alone, so the choices don't narrow what is
 * exported.
 */
#include "screens/match/log/score_log_model.h"

#include "games/atc/atc_rules.h"
#include "games/cricket/cricket_rules.h"
#include "games/x01/x01_rules.h"
#include "screens/match/log/score_log_document.h"
#include "screens/match/shared/match_view.h"

using namespace Qt::StringLiterals;

namespace tarnwick
{

void ScoreLogModel::setRecord(const QVariant &record)
{
    m_record = record;
    show();
}

QString ScoreLogModel::gameType() const
{
    // The index in the variant is read as a GameType, so the alternatives of AnyGame must stand in
    // the order of that enum. Without a record the first one is reported.
    return textOf(GameType(m_record.value<AnyGame>().index()));
}

void ScoreLogModel::showParticipant(const QString &uid)
{
    m_participantId = uid;
    show();
}

void ScoreLogModel::showSet(const QString &set)
{
    m_picked.pickSet(set.toInt());
    show();
}

void ScoreLogModel::showLeg(const QString &leg)
{
    m_picked.leg = leg.toInt();
    show();
}

Exportable ScoreLogModel::document(const QString &language) const
{
    // The lambdas below copy this and the texts, so a document can be built later even if the
    // record has changed by then.
    const auto any = m_record.value<AnyGame>();
    const L10n texts(language);
    switch (GameType(any.index())) {
    case GameType::x01:
        return {u"x01_score_log"_s,
                [=] { return buildX01ScoreLogDocument(std::get<X01Game>(any), texts); }};
    case GameType::cricket:
        return {u"cricket_score_log"_s,
                [=] { return buildCricketScoreLogDocument(std::get<CricketGame>(any), texts); }};
    case GameType::aroundTheClock:
        return {u"atc_score_log"_s,
                [=] { return buildAtcScoreLogDocument(std::get<AtcGame>(any), texts); }};
    }
    return {};
}

void ScoreLogModel::show()
{
    const auto showGame = [this](const auto &record) {
        const auto game = withLastLeg(record);
        const auto &everybody = game.participants;
        if (everybody.isEmpty())
            return;
        for (const QString &uid :
             {game.viewParticipantId, game.currentParticipantId, everybody.at(0).first}) {
            // An id that is in the match is kept, so a choice outlasts a new record. Otherwise the
            // candidates are tried in turn: with nobody on view and "b" to throw, the id becomes
            // empty, then "b", and stays. The first participant is the last resort, which makes
            // the find() below sure to succeed.
            if (!everybody.contains(m_participantId))
                m_participantId = uid;
        }

        m_participants.clear();
        m_mostColumns = 1;
        for (const auto &[uid, participant] : everybody) {
            m_participants.append({uid, nameOf(participant), uid == m_participantId});
            if (const auto *team = teamIn(participant))
                m_mostColumns = std::max(m_mostColumns, int(team->players.size()));
        }
        const auto &shown = *everybody.find(m_participantId);
        const Period period = scoreLogPeriod(game, shown, m_picked);
        m_sets = choicesOf(period.sets, period.set);
        m_legs = choicesOf(period.legs, period.leg);
        const ScoreLog log = scoreLog(game, shown, {period.set, period.leg});
        m_columns = log.columns;
        m_rounds.setRows(log.rounds);
    };
    std::visit(showGame, m_record.value<AnyGame>());
    Q_EMIT changed();
}

} // namespace tarnwick
