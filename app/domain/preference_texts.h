// Small texts that outlast the program but belong to no record.
#pragma once

#include <QString>

namespace tarnwick
{

/// Each text stands under its key. The program keeps them in a file, a test where it likes.
class PreferenceTexts
{
public:
    virtual ~PreferenceTexts() = default;
    virtual QString text(const QString &key) const = 0; ///< empty without one
    virtual bool setText(const QString &key, const QString &text) = 0;
};

} // namespace tarnwick
