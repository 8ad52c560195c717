// What all stored objects have in common, and how one holds the children that it owns.
//
// An entity is a stored object as a struct, its EntityModel describes its type, and its row is the
// bytes in the file. Records are what the rest of the application works with.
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

/// The children that live and die with an object, as the store sees them whatever their type.
class ChildList
{
public:
    /// False after a read that left them out: storing the parent then leaves them as they are.
    bool isLoaded = true;

    virtual size_t count() const = 0;
    virtual Entity &child(size_t index) = 0;
    virtual Entity &addChild() = 0;
};

/// The one child of its kind.
template <class T>
class Owned : public ChildList
{
public:
    qint64 id = 0; ///< known also when the child wasn't loaded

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

    size_t count() const override { return m_child.size(); }
    Entity &child(size_t index) override { return m_child.at(index); }
    Entity &addChild() override { return emplace(); }

private:
    std::vector<T> m_child; ///< none or one: in effect a pointer that copies what it points to
};

/// A list of children, which comes back in the order in which it was first stored. To one that
/// wasn't loaded nothing can be added.
template <class T>
struct Children : ChildList, std::vector<T> {
    using std::vector<T>::vector;

    size_t count() const override { return this->size(); }
    Entity &child(size_t index) override { return this->at(index); }
    Entity &addChild() override { return this->emplace_back(); }
};

} // namespace tarnwick
