#pragma once

#include <functional>
#include <memory>

#include "base/Context.h"
#include "base/Object.h"

/// Loads resources in the background and completes them on the game thread, in a later frame. Level 0 is served first;
/// a level minus `kLevels` queues ahead of what waits at that level. Threads start with the first load, and only for a
/// client that draws every frame: otherwise the frame does the work itself, so that tests always see the same order.
class LoaderPool : public Object, public LazyService<LoaderPool> {
public:
    static constexpr int kLevels = 5;

    struct Job {
        /// Runs on any thread, so it touches nothing but what it captured.
        std::function<void()> work;
        /// Runs even when `work` threw.
        Callback<> done;
        /// Runs in place of both when the job is cleared from its queue.
        Callback<> dropped;
    };

    LoaderPool();
    ~LoaderPool() override;

    void enqueue(int priority, Job job);
    /// Drops the jobs of a level that have not begun.
    void clearQueue(int priority);
    /// Jobs that have not completed.
    int countPending() const { return _pending; }

    /// How many jobs complete after a slow frame, and how many after any other.
    void setPerFrameCount(int least, int most);
    /// How many jobs of a level may be loaded and waiting to complete.
    void setMaxCount(int priority, int count);
    /// Lifts the per-frame count, for loading screens.
    void enableFastMode(bool on) { _fastMode = on; }
    /// Overrides the choice; only before the first job.
    void setThreaded(bool threaded) { _threaded = threaded; }

private:
    struct Queues;

    void update(double seconds);

    std::unique_ptr<Queues> _queues;
    int _pending = 0;
    int _leastPerFrame = 4, _mostPerFrame = 16;
    bool _fastMode = false, _threaded = false, _started = false;
};
