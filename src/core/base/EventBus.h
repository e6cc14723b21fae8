#pragma once

#include <vector>

#include "base/Context.h"
#include "core/base/EventDispatcher.h"

/// The one dispatcher of client-wide events.
class EventBus : public EventDispatcher, public LazyService<EventBus> {};

template <class Payload>
void fireGlobalEvent(const EventKey<Payload>& event, const std::type_identity_t<Payload>& payload = {}) {
    EventBus::get().dispatchEvent(event, payload);
}

/// An object that listens on the bus and can let go of all its listeners at once: the root of controllers and views.
class GlobalEventListener : public Object {
public:
    /// `handler` is a method of this object or a lambda; it may take the payload or nothing.
    template <class Payload, class Handler>
    void addGlobalEventHandler(const EventKey<Payload>& event, Handler handler) {
        EventBus::get().addEventListener(event, *this, std::move(handler));
        _heardEvents.push_back(&event);
    }

    /// One reaction to any of several events, whatever their payloads.
    template <class Handler, class... Payload>
    void addGlobalEventHandlers(Handler handler, const EventKey<Payload>&... events) {
        const Callback<> reaction = whileAlive([this, handler]() mutable { callHandler(*this, handler, NoPayload{}); });
        (addGlobalEventHandler(events, reaction), ...);
    }

    template <class Method>
    void removeGlobalEventHandler(const EventName& event, Method method) {
        EventBus::get().removeEventListener(event, *this, method);
    }
    void removeAllGlobalEventHandler();

protected:
    /// A method of this object, or a lambda, as a callback that ends with this object.
    template <class Argument, class Handler>
    Callback<void(Argument)> ownCallback(Handler handler) {
        return whileAlive([this, handler](Argument argument) mutable { callHandler(*this, handler, argument); });
    }

private:
    std::vector<const EventName*> _heardEvents;
};
