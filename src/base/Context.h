#pragma once

#include <memory>
#include <typeinfo>
#include <unordered_map>
#include <vector>

/// Identifies a type at the cost of a pointer.
using TypeKey = const void*;
template <class T>
inline constexpr char kTypeTag = 0;
template <class T>
constexpr TypeKey typeKey() {
    return &kTypeTag<T>;
}

std::string typeName(const std::type_info& type);

/// Everything that one run of the client owns, one object to a type. The pointer to the current context is the only
/// mutable static of the program: a restart, and every test, begins with a new one. `Client` is the context of the
/// real game. Game thread only.
class Context {
public:
    Context();
    Context(const Context&) = delete;
    Context& operator=(const Context&) = delete;
    virtual ~Context();

    static Context& current();
    static Context* tryCurrent();

    /// Builds a service. `As` is the type that it is found under; name `Concrete` too when that is an interface.
    template <class As, class Concrete = As, class... Args>
    Concrete& emplace(Args&&... args) {
        auto service = std::make_shared<Concrete>(std::forward<Args>(args)...);
        provide<As>(service);
        return *service;
    }

    /// Adds a service, replacing any earlier one of its type.
    template <class As>
    void provide(std::shared_ptr<As> service) {
        store(typeKey<As>(), std::move(service));
    }

    template <class T>
    T* tryGet() const {
        return static_cast<T*>(find(typeKey<T>()));
    }

    template <class T>
    T& get() const {
        T* service = tryGet<T>();
        if (!service) [[unlikely]]
            failMissing(typeid(T));
        return *service;
    }

    /// The service of that type, built on first use. This is where a module keeps what would otherwise be a static.
    template <class T>
    T& ensure() {
        T* service = tryGet<T>();
        return service ? *service : emplace<T>();
    }

    void store(TypeKey key, std::shared_ptr<void> service);
    void* find(TypeKey key) const;
    void remove(TypeKey key);

protected:
    /// Lets the services go, newest first, so that each can still reach the ones it was built on.
    void releaseServices();

private:
    [[noreturn]] static void failMissing(const std::type_info& type);

    std::unordered_map<TypeKey, std::shared_ptr<void>> _services;
    std::vector<TypeKey> _order;
    Context* _previous;
};

/// Gives a service its `get()`, which throws while the current context has none, and `tryGet()`, which gives null.
template <class T>
class Service {
public:
    static T& get() { return Context::current().get<T>(); }
    static T* tryGet() {
        Context* context = Context::tryCurrent();
        return context ? context->tryGet<T>() : nullptr;
    }
};

/// A service that needs no set-up and appears on first use.
template <class T>
class LazyService {
public:
    static T& get() { return Context::current().ensure<T>(); }
    static T* tryGet() { return Service<T>::tryGet(); }
};
