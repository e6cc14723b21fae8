/*
 * Stores event handlers and runs them when an event fires. An EventSet shares ownership of its
 * subscriptions, while a Connection holds a weak reference and may outlive the set. Ending a
 * subscription empties its handler; except in `clear`, the dead entry stays in the list until the
 * next `subscribe` sweeps it out.
 */
#include "platform/qx/WidgetEvent.h"

#include <algorithm>

#include "base/Error.h"

namespace qx {

struct Subscription {
    WidgetEvent event;
    /// Empty once it is disconnected.
    WidgetHandler handler;
    bool isReplaceable = false;
};

void Connection::disconnect() {
    if (const auto subscription = _subscription.lock()) subscription->handler = nullptr;
}

bool Connection::isConnected() const {
    const auto subscription = _subscription.lock();
    return subscription && subscription->handler;
}

Connection EventSet::subscribe(WidgetEvent event, WidgetHandler handler) {
    // Swept here because `disconnect` cannot reach the list.
    std::erase_if(_subscriptions, [](const auto& old) { return !old->handler.isAlive(); });
    return Connection(_subscriptions.emplace_back(new Subscription{event, std::move(handler)}));
}

Connection EventSet::replace(WidgetEvent event, WidgetHandler handler) {
    for (const auto& old : _subscriptions)
        if (old->event == event && old->isReplaceable) old->handler = nullptr;
    // `subscribe` appends, so `back()` below is the new entry, even when the handler is empty.
    const Connection connection = subscribe(event, std::move(handler));
    _subscriptions.back()->isReplaceable = true;
    return connection;
}

void EventSet::remove(WidgetEvent event) {
    for (const auto& subscription : _subscriptions)
        if (subscription->event == event) subscription->handler = nullptr;
}

void EventSet::clear() {
    for (const auto& subscription : std::exchange(_subscriptions, {})) subscription->handler = nullptr;
}

bool EventSet::has(WidgetEvent event) const {
    return std::ranges::any_of(_subscriptions,
                               [&](const auto& entry) { return entry->event == event && entry->handler.isAlive(); });
}

bool EventSet::hasTouchHandler() const {
    return std::ranges::any_of(
        _subscriptions, [](const auto& entry) { return isTouchEvent(entry->event) && entry->handler.isAlive(); });
}

void EventSet::fire(WidgetEvent event, const WidgetEventArgs& args) const {
    if (!has(event)) return;
    // Iterates over a copy, since a handler that subscribes may reallocate the list. One added
    // meanwhile waits for a later firing.
    for (const auto& subscription : std::vector(_subscriptions))
        if (subscription->event == event) guard([&] { subscription->handler(args); });
}

}  // namespace qx
