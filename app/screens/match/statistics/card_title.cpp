#include "screens/match/statistics/card_title.h"

#include "games/bots/bot_levels.h"

using namespace Qt::StringLiterals;

namespace tarnwick
{

/// `expected` says what to expect of a level, and `caption` what that is.
template <class Participant, class Expected>
static QString titleOf(const Participant &participant, const QString &caption, Expected expected)
{
    const QString name = nameOf(participant);
    const auto *bot = std::get_if<2>(&participant);
    if (!bot)
        return name;
    const QString shown = name.trimmed().isEmpty() ? u"Bot Level %1"_s.arg(bot->level) : name;
    // The mark keeps number and percent sign together after Arabic letters.
    const QString colon = caption.isRightToLeft() ? u": \u200E"_s : u": "_s;
    return shown + u" ("_s + caption + colon + expected(bot->level) + u')';
}

QString cardTitle(const IX01Participant &participant, const L10n &texts)
{
    return titleOf(participant, texts.text(u"averageLabel"_s), x01BotAverageLabel);
}

QString cardTitle(const ICricketParticipant &participant, const L10n &texts)
{
    return titleOf(participant, texts.text(u"mprLabel"_s), cricketBotAverageLabel);
}

QString cardTitle(const IAtcParticipant &participant, const L10n &texts)
{
    return titleOf(participant, texts.text(u"hitRateLabel"_s), [](int level) {
        return QString::number(qRound(100 * hitProbability(level))) + u'%';
    });
}

} // namespace tarnwick
