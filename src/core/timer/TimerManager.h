#pragma once

#include <deque>
#include <map>
#include <optional>
#include <vector>

#include "base/Context.h"
#include "base/Object.h"

/// Runs deferred calls, split work and timers once a frame. A call that fails is reported and the others still run.
/// Those that are waiting when the player goes back to the login screen never run.
class TimerManager : public Object, public Service<TimerManager> {
public:
    /// Gets the frame's delta, if it takes an argument.
    using Call = Callback<void(double)>;
    /// 0 is none.
    using Id = int;

    struct Repeats {
        /// Endless when absent.
        std::optional<int> count;
        Callback<> onComplete;
    };

    /// Runs in the second tick from now, not in the next.
    void delayToNextFrame(const Call& call);
    /// Spreads the calls over the coming ticks, together with any that are already waiting.
    void splitToFrames(const std::vector<Call>& calls, int countPerFrame);

    Id addEachFrame(Call call);
    /// Fires, at most once a tick, when its elapsed time is past the interval.
    Id addTimer(Call call, double interval, Repeats repeats = {});
    Id addLoopTimer(Call call, double interval);
    Id delayToTime(Call call, double delay) { return addTimer(std::move(call), delay, {.count = 1}); }
    Id delayToTimeRepeat(Call call, double interval) { return addTimer(std::move(call), interval); }
    void removeEachFrame(Id id) { _eachFrame.erase(id); }
    void removeTimer(Id id) { _timers.erase(id); }
    void removeLoopTimer(Id id) { _loopTimers.erase(id); }

    double getCurrentTime() const { return _currentTime; }
    double getDeltaTime() const { return _deltaTime; }
    long getCurrentFrame() const { return _currentFrame; }
    std::size_t getTimerCount() const { return _eachFrame.size() + _timers.size() + _loopTimers.size(); }

    void tick(double delta);

protected:
    void onDestroy() override;

private:
    struct Entry {
        Call call;
        /// Absent for a call of every frame.
        std::optional<double> interval;
        Repeats repeats;
        double elapsed = 0;
    };
    using Entries = std::map<Id, Entry>;

    Id add(Entries& entries, Entry entry);
    void run(std::vector<Call> calls) const;
    void advance(Entries& entries, Id lastId);
    void fire(Entries& entries, Id id);

    double _currentTime = 0, _deltaTime = 0;
    long _currentFrame = 0;
    Id _lastId = 0;
    std::vector<Call> _deferred[2];
    std::deque<std::vector<Call>> _batches;
    Entries _eachFrame, _timers, _loopTimers;
};
