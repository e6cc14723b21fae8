/*
 * Runs loading work on background threads and hands the results back on the game thread. `enqueue`
 * puts a job into its level, a thread takes it from the first level that has room, and `update`
 * collects what is loaded and calls `done`, a few a frame. The mutex guards the queues, but not
 * `_pending`, so the public calls that change it belong on the thread that runs `update`. Without
 * threads, `update` does the work itself through `takeLoaded`.
 */
#include "platform/engine/LoaderPool.h"

#include <array>
#include <climits>
#include <condition_variable>
#include <deque>
#include <mutex>
#include <thread>

#include "base/Error.h"
#include "platform/engine/Director.h"
#include "platform/engine/Scheduler.h"

namespace {

constexpr double kSlowFrame = 1.0 / 20;

/// The game thread keeps a core to itself where it can.
int threadCount() {
    // Eight cores give 4 threads; an unknown count is reported as 0 and gives 2.
    return std::clamp(int(std::thread::hardware_concurrency()) - 1, 2, 4);
}

/// So that waking the thread never takes the processor from the one that woke it.
void becomeBackgroundThread() {
#ifdef __linux__
    const sched_param none{};
    pthread_setschedparam(pthread_self(), SCHED_BATCH, &none);
#endif
}

// Negative priorities name the same levels counted from the end: -1 is the last one, `-kLevels`
// the first. `enqueue` uses the sign as well, to choose the end of the queue.
int levelOf(int priority) {
    require(priority >= -LoaderPool::kLevels && priority < LoaderPool::kLevels, "no load priority {}", priority);
    return priority < 0 ? priority + LoaderPool::kLevels : priority;
}

}  // namespace

/// All that the threads share. A job is only ever moved by them, so its callbacks end on the game thread.
struct LoaderPool::Queues {
    struct Level {
        std::deque<Job> waiting;
        // Jobs begun and not yet collected by `takeLoaded`, so the limit also holds back finished
        // results that pile up.
        int begun = 0, maxBegun = INT_MAX;
    };
    struct Loaded {
        Level* level;
        Job job;
        std::exception_ptr error;
    };

    // Call with the mutex held. A level at its limit is passed over, so later levels can go on
    // meanwhile.
    Level* nextLevel() {
        for (Level& level : levels)
            if (!level.waiting.empty() && level.begun < level.maxBegun) return &level;
        return nullptr;
    }

    // Enters and leaves with the lock held, and gives it up only while `work` runs. An exception
    // is kept with the result, so that a failed job is still collected and counted.
    void loadNext(std::unique_lock<std::mutex>& lock) {
        Level* level = nextLevel();
        if (!level) return;
        Loaded result{level, std::move(level->waiting.front())};
        level->waiting.pop_front();
        ++level->begun;
        lock.unlock();
        try {
            if (result.job.work) result.job.work();
        } catch (...) {
            result.error = std::current_exception();
        }
        lock.lock();
        loaded.push_back(std::move(result));
    }

    void serve(std::stop_token stop) {
        becomeBackgroundThread();
        std::unique_lock lock(mutex);
        // On a stop the wait still answers true if jobs are waiting, so the stop has to be tested
        // separately.
        while (changed.wait(lock, stop, [this] { return nextLevel() != nullptr; }) && !stop.stop_requested())
            loadNext(lock);
    }

    std::optional<Loaded> takeLoaded() {
        std::unique_lock lock(mutex);
        if (threads.empty()) loadNext(lock);
        if (loaded.empty()) return std::nullopt;
        Loaded result = std::move(loaded.front());
        loaded.pop_front();
        --result.level->begun;
        // Lowering `begun` may have freed a place in a level that was at its limit.
        changed.notify_one();
        return result;
    }

    std::mutex mutex;
    std::condition_variable_any changed;
    std::array<Level, kLevels> levels;
    std::deque<Loaded> loaded;
    std::vector<std::jthread> threads;  // last, so that they are joined first
};

LoaderPool::LoaderPool() : _queues(std::make_unique<Queues>()) {
    const Director* director = Director::tryGet();
    // Otherwise no threads are started, and jobs run one by one inside `update`.
    _threaded = director && director->drawsEveryFrame();
}

LoaderPool::~LoaderPool() {
    // All at once: while one is waited for, the others would go on through the queues.
    for (std::jthread& thread : _queues->threads) thread.request_stop();
}

void LoaderPool::enqueue(int priority, Job job) {
    {
        const std::lock_guard lock(_queues->mutex);
        std::deque<Job>& waiting = _queues->levels[levelOf(priority)].waiting;
        // Negative priorities go to the front, so the newest of them loads first; the others keep
        // their order.
        waiting.insert(priority < 0 ? waiting.begin() : waiting.end(), std::move(job));
    }
    ++_pending;
    _queues->changed.notify_one();
    // The first job starts the pool. Threads that begin after it was queued still find it, since
    // they check the queues before they sleep.
    if (std::exchange(_started, true)) return;
    Scheduler::get().scheduleUnscaled(whileAlive([this](double seconds) { update(seconds); }));
    for (int i = 0; _threaded && i < threadCount(); ++i)
        _queues->threads.emplace_back([queues = _queues.get()](std::stop_token stop) { queues->serve(stop); });
}

void LoaderPool::clearQueue(int priority) {
    std::deque<Job> dropped;
    {
        const std::lock_guard lock(_queues->mutex);
        // Swapped out so that the `dropped` callbacks run without the lock and may call the pool
        // again. Jobs already begun are not touched and still reach `done`.
        dropped.swap(_queues->levels[levelOf(priority)].waiting);
    }
    _pending -= static_cast<int>(dropped.size());
    for (const Job& job : dropped) guard(job.dropped);
}

void LoaderPool::setPerFrameCount(int least, int most) {
    _leastPerFrame = std::max(least, 1);
    _mostPerFrame = std::max(most, _leastPerFrame);
}

void LoaderPool::setMaxCount(int priority, int count) {
    const std::lock_guard lock(_queues->mutex);
    // At least 1, or the level's jobs would wait for ever. A raised limit can let several jobs
    // start, hence `notify_all`.
    _queues->levels[levelOf(priority)].maxBegun = std::max(count, 1);
    _queues->changed.notify_all();
}

void LoaderPool::update(double seconds) {
    const int perFrame = seconds > kSlowFrame ? _leastPerFrame : _mostPerFrame;
    // `_pending` includes jobs still loading, so the loop can also end early, when nothing is
    // loaded yet. Jobs without `done` use up no budget.
    for (int budget = _fastMode ? _pending : std::min(_pending, perFrame); budget > 0;) {
        const auto loaded = _queues->takeLoaded();
        if (!loaded) return;
        --_pending;
        // Rethrown here so that `guard` meets the error on the game thread; `done` is called
        // afterwards all the same.
        if (loaded->error) guard([&] { std::rethrow_exception(loaded->error); });
        if (!loaded->job.done) continue;
        --budget;
        guard(loaded->job.done);
    }
}
