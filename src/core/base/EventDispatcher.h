#pragma once

#include <array>
#include <cstring>
#include <string_view>

#include "base/Object.h"

/// An event is known by the address of its constant.
struct EventName {
    std::string_view name;

    constexpr explicit EventName(std::string_view name) : name(name) {}
    EventName(const EventName&) = delete;
};

struct NoPayload {};

template <class Payload = NoPayload>
struct EventKey : EventName {
    using EventName::EventName;
};

/// Declares `Event::name`, with a payload type or none: `EVENT(bagUpdate, BagChange)`.
#define EVENT(name, ...)                                \
    namespace Event {                                   \
    inline constexpr EventKey<__VA_ARGS__> name{#name}; \
    }

/// Tells listeners apart: a method on a target. Lambdas have no method, and so never count as the same listener.
struct ListenerKey {
    const Object* target = nullptr;
    std::array<char, sizeof(void (Object::*)())> method{};

    template <class Handler>
    static ListenerKey of(const Object& target, [[maybe_unused]] const Handler& handler) {
        ListenerKey key{&target};
        if constexpr (std::is_member_function_pointer_v<Handler>)
            std::memcpy(key.method.data(), &handler, sizeof handler);
        return key;
    }
    bool operator==(const ListenerKey&) const = default;
};

template <class Class, class Member>
Class& ownerOfMethod(Object& target, Member Class::*) {
    return dynamic_cast<Class&>(target);
}

/// Calls a lambda, or a method of `target`, with the argument if it takes one.
template <class Handler, class Argument>
void callHandler([[maybe_unused]] Object& target, Handler& handler, [[maybe_unused]] const Argument& argument) {
    if constexpr (std::is_member_function_pointer_v<Handler>) {
        auto& owner = ownerOfMethod(target, handler);
        if constexpr (std::is_invocable_v<Handler, decltype(owner), const Argument&>)
            (owner.*handler)(argument);
        else
            (owner.*handler)();
    } else if constexpr (std::is_invocable_v<Handler&, const Argument&>) {
        handler(argument);
    } else {
        handler();
    }
}

/// A listener registry that any object can carry. Listeners run in the order of subscription and are held weakly. One
/// that is removed during a dispatch is still called by it, unless an add, a dispatch or a query comes in between.
class EventDispatcher : public Object {
public:
    using Listener = Callback<void(const void*)>;

    EventDispatcher() = default;
    /// A copy starts without listeners.
    EventDispatcher(const EventDispatcher& other) : Object(other) {}
    // NOLINTNEXTLINE(bugprone-unhandled-self-assignment): nothing is assigned
    EventDispatcher& operator=(const EventDispatcher&) { return *this; }

    /// `handler` is a method of `target` or a lambda; it may take the payload or nothing.
    template <class Payload, class Handler>
    void addEventListener(const EventKey<Payload>& event, Object& target, Handler handler) {
        const ListenerKey key = ListenerKey::of(target, handler);
        addListener(event, key, target.whileAlive([&target, handler](const void* payload) mutable {
            callHandler(target, handler, *static_cast<const Payload*>(payload));
        }));
    }

    template <class Method>
    void removeEventListener(const EventName& event, const Object& target, Method method) {
        removeListeners(event, ListenerKey::of(target, method));
    }
    /// Every listener of `target` for the event, lambdas included.
    void removeEventListener(const EventName& event, const Object& target) { removeListeners(event, {&target}); }
    void removeAllEventListener();

    template <class Method>
    bool hasEventListener(const EventName& event, const Object& target, Method method) {
        return hasListener(event, ListenerKey::of(target, method));
    }

    /// An error in a listener ends the dispatch and reaches the caller.
    template <class Payload>
    void dispatchEvent(const EventKey<Payload>& event, const std::type_identity_t<Payload>& payload = {}) {
        dispatch(event, &payload);
    }

    std::size_t getListenerCount() const;

private:
    struct Registry;

    void addListener(const EventName& event, const ListenerKey& key, Listener listener);
    void removeListeners(const EventName& event, const ListenerKey& key);
    bool hasListener(const EventName& event, const ListenerKey& key);
    void dispatch(const EventName& event, const void* payload);

    std::shared_ptr<Registry> _registry;
};
