#pragma once

#include "core/base/EventBus.h"

/// Writes a line for each of some global events, in the order in which they are fired.
///
///     EventLog events(Event::TASK_INFO_UPDATE, Event::TASK_LIST_UPDATE);
///     game.push(SC_TASK_INFO{});
///     EXPECT_THAT(events.take(), ElementsAre("TASK_INFO_UPDATE"));
class EventLog {
public:
    template <class... Payload>
    explicit EventLog(const EventKey<Payload>&... events) {
        hear(events...);
    }
    EventLog(const EventLog&) = delete;

    /// The line is the event's name.
    template <class... Payload>
    void hear(const EventKey<Payload>&... events) {
        (describe(events, [&events] { return events.name; }), ...);
    }
    /// The line is what `line` returns; it takes the payload or nothing.
    template <class Payload, class Line>
    void describe(const EventKey<Payload>& event, Line line) {
        _listener->addGlobalEventHandler(event, [this, line]([[maybe_unused]] const Payload& payload) {
            if constexpr (std::is_invocable_v<Line>)
                _lines.emplace_back(line());
            else
                _lines.emplace_back(line(payload));
        });
    }

    /// The lines since the last call.
    std::vector<std::string> take() { return std::exchange(_lines, {}); }

private:
    std::vector<std::string> _lines;
    Ref<GlobalEventListener> _listener = make<GlobalEventListener>();
};

/// Keeps the payloads of one global event: `Heard coins(Event::UPDATE_COIN);`, and later `coins.last().curVal`.
template <class Payload>
class Heard {
public:
    explicit Heard(const EventKey<Payload>& event) : _event(event) {
        _listener->addGlobalEventHandler(event, [this](const Payload& payload) { _payloads.push_back(payload); });
    }
    Heard(const Heard&) = delete;

    int count() const { return static_cast<int>(_payloads.size()); }
    const std::vector<Payload>& all() const { return _payloads; }
    const Payload& last() const {
        require(!_payloads.empty(), "{} was not fired", _event.name);
        return _payloads.back();
    }

private:
    const EventName& _event;
    /// Grows even in a constant object.
    mutable std::vector<Payload> _payloads;
    Ref<GlobalEventListener> _listener = make<GlobalEventListener>();
};
