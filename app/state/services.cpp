/*
 * Makes registered services when they are looked up and takes them down again, the shared ones in
 * the reverse order of their making.
 */
#include "state/services.h"

#include <algorithm>

namespace tarnwick
{

std::shared_ptr<void> Services::instanceOf(std::type_index type, Registration &registration)
{
    if (!registration.shared)
        return registration.make();
    if (!registration.instance) {
        registration.instance = registration.make();
        // Noted only after make() has returned, so services it looked up on its way stand earlier
        // in the list and are removed later by reset().
        m_made.push_back(type);
    }
    return registration.instance;
}

void Services::remove(std::type_index type)
{
    auto removed = m_registrations.extract(type);
    std::erase(m_made, type);
    if (!removed.empty() && removed.mapped().instance && removed.mapped().dispose)
        removed.mapped().dispose(removed.mapped().instance.get());
}

void Services::reset()
{
    while (!m_made.empty())
        remove(m_made.back());
    m_registrations.clear();
}

Services &services()
{
    static Services all;
    return all;
}

} // namespace tarnwick
