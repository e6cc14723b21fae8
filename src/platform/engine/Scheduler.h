#pragma once

#include <cstdint>
#include <vector>

#include "base/Callback.h"
#include "base/Context.h"

/// Calls functions from the frame loop, in the order in which they were added, each under `guard`. An entry added
/// during a tick first counts in the next one; an entry whose owner is gone is dropped.
class Scheduler : public LazyService<Scheduler> {
public:
    /// Never 0, so 0 can stand for none.
    using Handle = std::uint64_t;
    /// Is given the seconds since its last call.
    using Function = Callback<void(double)>;

    /// Every `interval` scaled seconds, at most once a frame; with 0, every frame.
    Handle schedule(Function function, double interval = 0);
    /// The same in real seconds, whatever the time scale.
    Handle scheduleUnscaled(Function function, double interval = 0);
    void unschedule(Handle handle);
    void unscheduleAll();
    bool isScheduled(Handle handle) const;
    std::size_t getEntryCount() const { return _entries.size(); }

    /// Speeds up entries, actions and node updates alike.
    void setTimeScale(double scale);
    double getTimeScale() const { return _timeScale; }

    /// `dt` is in real seconds.
    void tick(double dt);

private:
    struct Entry {
        Handle handle;
        Function function;
        double interval;
        bool scaled;
        double untilDue = interval, sinceCall = 0;
    };

    Handle add(Function function, double interval, bool scaled);

    std::vector<Entry> _entries;
    Handle _lastHandle = 0;
    double _timeScale = 1;
    bool _ticking = false;
};
