// What all stored objects have in common, and how one holds the children that it owns.
#pragma once

#include <QString>

#include <optional>
#include <vector>

namespace tarnwick
{

struct Entity {
    qint64 id = 0; ///< given by the store; 0 for an object that was never stored
    QString uid; ///< the uid of the record that it stores; the store makes one where there is none
};

/// The one child of its kind. After a read that left it out only its id is known: storing the
/// parent then leaves the child as it is.
template <class T>
class Owned
{
public:
    qint64 id = 0;

    Owned() = default;
    Owned(T child) { emplace() = std::move(child); }

    T &emplace()
    {
        m_child.clear();
        return m_child.emplace_back();
    }

    explicit operator bool() const { return !m_child.empty(); }
    T *operator->() { return &m_child.at(0); }
    const T *operator->() const { return &m_child.at(0); }
    T &operator*() { return m_child.at(0); }
    const T &operator*() const { return m_child.at(0); }

private:
    std::vector<T> m_child; ///< none or one: in effect a pointer that copies what it points to
};

/// A list of children, which comes back in the order in which it was first stored. After a read
/// that left the list out, storing the parent leaves the stored children as they are, and nothing
/// can be added.
template <class T>
struct Children : std::vector<T> {
    using std::vector<T>::vector;

    bool isLoaded = true;
};

} // namespace tarnwick
