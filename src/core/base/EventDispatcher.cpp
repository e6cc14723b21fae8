/*
 * Keeps listeners per event and calls them in the order they were added. A listener may add,
 * remove or dispatch while a dispatch is walking the list, so removal goes in stages: an entry
 * turns from Listening to Leaving to Gone, and is erased only at depth 0. A running dispatch
 * shares ownership of the registry, which therefore outlasts the dispatcher's own pointer.
 */
#include "core/base/EventDispatcher.h"

namespace {

struct Entry {
    // A running dispatch still calls a Leaving entry but skips a Gone one.
    enum class State { Listening, Leaving, Gone };

    ListenerKey key;
    EventDispatcher::Listener listener;
    State state = State::Listening;

    bool listens() const { return state != State::Gone && listener.isAlive(); }
};

// A key without a method matches by target alone in removeListeners, and is not checked for
// duplicates in addListener.
bool hasMethod(const ListenerKey& key) {
    return key.method != ListenerKey().method;
}

}  // namespace

/// Entries only change state while a dispatch walks them; they are erased once the outermost one has returned.
struct EventDispatcher::Registry {
    std::unordered_map<const EventName*, std::vector<Entry>> entries;
    std::vector<const EventName*> changedEvents;
    int depth = 0;

    void applyPendingRemovals() {
        for (const EventName* event : changedEvents) {
            for (Entry& entry : entries[event])
                if (entry.state == Entry::State::Leaving) entry.state = Entry::State::Gone;
            if (depth == 0) std::erase_if(entries[event], std::not_fn(&Entry::listens));
        }
        if (depth == 0) changedEvents.clear();
    }
};

void EventDispatcher::addListener(const EventName& event, const ListenerKey& key, Listener listener) {
    if (!_registry) _registry = std::make_shared<Registry>();
    // hasListener comes first because it also applies pending removals, for lambdas too. A method
    // removed just before is then Gone and joins again at the end.
    if (hasListener(event, key) && hasMethod(key)) return;
    std::vector<Entry>& entries = _registry->entries[&event];
    if (_registry->depth == 0) std::erase_if(entries, std::not_fn(&Entry::listens));
    entries.push_back({key, std::move(listener)});
}

void EventDispatcher::removeListeners(const EventName& event, const ListenerKey& key) {
    if (!_registry) return;
    for (Entry& entry : _registry->entries[&event]) {
        const bool matches = hasMethod(key) ? entry.key == key : entry.key.target == key.target;
        if (matches && entry.state == Entry::State::Listening) entry.state = Entry::State::Leaving;
    }
    _registry->changedEvents.push_back(&event);
    if (_registry->depth == 0) _registry->applyPendingRemovals();
}

void EventDispatcher::removeAllEventListener() {
    if (!_registry) return;
    // A running dispatch holds its own share of the registry, so the reset alone would not stop it
    // from calling the remaining entries.
    for (auto& [event, entries] : _registry->entries)
        for (Entry& entry : entries) entry.state = Entry::State::Gone;
    _registry.reset();
}

bool EventDispatcher::hasListener(const EventName& event, const ListenerKey& key) {
    if (!_registry) return false;
    _registry->applyPendingRemovals();
    return std::ranges::any_of(_registry->entries[&event],
                               [&](const Entry& entry) { return entry.key == key && entry.listens(); });
}

void EventDispatcher::dispatch(const EventName& event, const void* payload) {
    const std::shared_ptr<Registry> registry = _registry;  // a listener may drop the dispatcher itself
    if (!registry) return;
    registry->applyPendingRemovals();
    const auto found = registry->entries.find(&event);
    if (found == registry->entries.end()) return;

    // Lowers the depth even when a listener throws; otherwise entries would stay unerased from
    // then on.
    struct Nesting {
        int& depth;
        ~Nesting() { --depth; }
    } const nesting{++registry->depth};
    const std::vector<Entry>& entries = found->second;
    // The count is fixed beforehand: if the first of 3 listeners adds a fourth, this dispatch
    // still visits 3.
    for (std::size_t i = 0, count = entries.size(); i < count; ++i)
        if (entries[i].state != Entry::State::Gone) entries[i].listener(payload);
}

std::size_t EventDispatcher::getListenerCount() const {
    std::size_t count = 0;
    if (!_registry) return count;
    for (const auto& [event, entries] : _registry->entries)
        for (const Entry& entry : entries) count += entry.state == Entry::State::Listening && entry.listens();
    return count;
}
