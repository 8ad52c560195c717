// Where everything that has state or dependencies is made and found by its type. Rules and
// conversions without state are plain functions and need no registration.
#pragma once

#include <functional>
#include <map>
#include <memory>
#include <stdexcept>
#include <typeindex>
#include <vector>

namespace tarnwick
{

class Services
{
public:
    template <class T>
    using Make = std::function<std::shared_ptr<T>()>;
    template <class T>
    using Dispose = std::function<void(T &)>;

    Services() = default;
    ~Services() { reset(); }
    Services(const Services &) = delete;
    Services &operator=(const Services &) = delete;

    /// Every look-up makes a new one.
    template <class T>
    void addFactory(Make<T> make)
    {
        add<T>({.make = std::move(make)});
    }

    /// The first look-up makes it. `dispose` gets it when its registration goes.
    template <class T>
    void addSingleton(Make<T> make, Dispose<T> dispose = {})
    {
        std::function<void(void *)> end;
        if (dispose)
            end = [dispose = std::move(dispose)](void *it) { dispose(*static_cast<T *>(it)); };
        add<T>({.make = std::move(make), .dispose = std::move(end), .shared = true});
    }

    template <class T>
    void addInstance(std::shared_ptr<T> instance)
    {
        add<T>({.shared = true, .instance = std::move(instance)});
    }

    /// Puts an instance in the place of a registration, before anybody has asked for it.
    template <class T>
    void replace(std::shared_ptr<T> instance)
    {
        remove<T>();
        addInstance(std::move(instance));
    }

    template <class T>
    std::shared_ptr<T> get()
    {
        const auto found = m_registrations.find(typeid(T));
        if (found == m_registrations.end())
            throw std::logic_error(std::string("No service ") + typeid(T).name());
        return std::static_pointer_cast<T>(instanceOf(found->first, found->second));
    }

    template <class T>
    void remove()
    {
        remove(typeid(T));
    }

    /// Removes everything, what was made last first: it may use what was made before it.
    void reset();

private:
    struct Registration {
        std::function<std::shared_ptr<void>()> make = {};
        std::function<void(void *)> dispose = {};
        bool shared = false;
        std::shared_ptr<void> instance = {};
    };

    template <class T>
    void add(Registration registration)
    {
        if (!m_registrations.try_emplace(typeid(T), std::move(registration)).second)
            throw std::logic_error(std::string("Service registered twice: ") + typeid(T).name());
    }

    std::shared_ptr<void> instanceOf(std::type_index type, Registration &registration);
    void remove(std::type_index type);

    std::map<std::type_index, Registration> m_registrations;
    std::vector<std::type_index> m_made; ///< shared ones in the order in which they were made
};

/// The services of this process. Only the UI thread asks for them.
Services &services();

} // namespace tarnwick
