#include "platform/engine/Scheduler.h"

#include "base/Clock.h"
#include "base/Error.h"
#include "platform/engine/Transform.h"

Scheduler::Handle Scheduler::schedule(Function function, double interval) {
    return add(std::move(function), interval, true);
}

Scheduler::Handle Scheduler::scheduleUnscaled(Function function, double interval) {
    return add(std::move(function), interval, false);
}

Scheduler::Handle Scheduler::add(Function function, double interval, bool scaled) {
    _entries.push_back({++_lastHandle, std::move(function), interval > 0 ? interval : 0, scaled});
    return _lastHandle;
}

// An entry is only emptied here, and swept out after the next tick. Its function is released once the list is sound
// again, since letting go of an owner may come back to the scheduler.
void Scheduler::unschedule(Handle handle) {
    const auto found = std::ranges::find(_entries, handle, &Entry::handle);
    if (found != _entries.end()) std::exchange(found->function, nullptr);
}

void Scheduler::unscheduleAll() {
    for (std::size_t i = 0; i < _entries.size(); ++i) std::exchange(_entries[i].function, nullptr);
}

bool Scheduler::isScheduled(Handle handle) const {
    const auto found = std::ranges::find(_entries, handle, &Entry::handle);
    return found != _entries.end() && found->function.isAlive();
}

void Scheduler::setTimeScale(double scale) {
    _timeScale = clampFinite(scale, 0, 1000);
}

void Scheduler::tick(double dt) {
    require(!_ticking, "the scheduler is already ticking");
    _ticking = true;
    const double scaledDt = dt * _timeScale;
    for (std::size_t i = 0, count = _entries.size(); i < count; ++i) {
        Entry& entry = _entries[i];
        if (!entry.function.isAlive()) {
            std::exchange(entry.function, nullptr);
            continue;
        }
        const double step = entry.scaled ? scaledDt : dt;
        entry.sinceCall += step;
        entry.untilDue -= step;
        if (entry.untilDue > kTimeTolerance) continue;

        // Lateness is carried over, but rounds that were missed altogether are not made up for.
        entry.untilDue += entry.interval;
        if (entry.untilDue <= 0) entry.untilDue = entry.interval;
        const double elapsed = std::exchange(entry.sinceCall, 0);
        const Function function = entry.function;
        guard([&] { function(elapsed); });
    }
    std::erase_if(_entries, [](const Entry& entry) { return !entry.function; });
    _ticking = false;
}
