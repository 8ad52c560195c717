// play-match FILE ...: plays matches that are written as texts (see match_script.h), and ends with
// an error at the first line that doesn't hold.
#include "match_script.h"

#include <QCoreApplication>
#include <QFile>
#include <QTextStream>

int main(int argc, char **argv)
{
    QCoreApplication application(argc, argv);
    QTextStream errors(stderr);
    for (int i = 1; i < argc; ++i) {
        const QString path = QString::fromLocal8Bit(argv[i]);
        QFile file(path);
        if (!file.open(QIODevice::ReadOnly)) {
            errors << path << ": " << file.errorString() << '\n';
            return 1;
        }
        tarnwick::MatchScript match;
        for (int number = 1; !file.atEnd(); ++number) {
            const QString line = QString::fromUtf8(file.readLine()).trimmed();
            try {
                match.play(line);
            } catch (const std::exception &error) {
                errors << path << ':' << number << ": " << line << "\n    " << error.what() << '\n';
                return 1;
            }
        }
    }
    return 0;
}
