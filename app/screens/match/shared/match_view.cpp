#include "screens/match/shared/match_view.h"

#include <QTextBoundaryFinder>

namespace tarnwick
{

/// The first letters as people count them: an emoji or a letter with its accent is one.
static QString firstLetters(const QString &word, int count)
{
    QTextBoundaryFinder letters(QTextBoundaryFinder::Grapheme, word);
    while (count-- > 0 && letters.toNextBoundary() >= 0) {
    }
    return letters.position() < 0 ? word : word.first(letters.position());
}

QString participantInitials(const QString &name)
{
    const QStringList words = name.simplified().split(u' ', Qt::SkipEmptyParts);
    if (words.isEmpty())
        return QStringLiteral("?");
    const QString initials = words.size() == 1
                                 ? firstLetters(words.first(), 2)
                                 : firstLetters(words.first(), 1) + firstLetters(words.last(), 1);
    return initials.toUpper();
}

} // namespace tarnwick
