/*
 * Runs waiting calls from `tick` in a fixed order: a deferred bucket, one batch of split work,
 * then the three maps of timers. Calls are bound to the present login as they are added. The maps
 * share one id counter, so the last id taken at the start of a tick separates the entries that may
 * run now from those that its calls add.
 */
#include "core/timer/TimerManager.h"

#include "base/Error.h"
#include "core/timer/LoginScope.h"

void TimerManager::delayToNextFrame(const Call& call) {
    // At frame 4 the call goes into bucket 0. The next tick is frame 5 and empties bucket 1; the
    // one after is frame 6 and empties bucket 0.
    _deferred[_currentFrame % 2].push_back(call.within(thisLogin()));
}

void TimerManager::splitToFrames(const std::vector<Call>& calls, int countPerFrame) {
    require(countPerFrame >= 1, "splitToFrames needs at least one call a frame");
    for (std::size_t i = 0; i < calls.size(); ++i) {
        // Five calls at two a frame go to batches 0, 0, 1, 1 and 2. Batches that already wait grow
        // longer, so a tick may run more than `countPerFrame`.
        const std::size_t batch = i / countPerFrame;
        if (batch >= _batches.size()) _batches.emplace_back();
        _batches[batch].push_back(calls[i].within(thisLogin()));
    }
}

TimerManager::Id TimerManager::addEachFrame(Call call) {
    return add(_eachFrame, {std::move(call)});
}

TimerManager::Id TimerManager::addTimer(Call call, double interval, Repeats repeats) {
    return add(_timers, {std::move(call), interval, std::move(repeats)});
}

TimerManager::Id TimerManager::addLoopTimer(Call call, double interval) {
    return add(_loopTimers, {std::move(call), interval});
}

TimerManager::Id TimerManager::add(Entries& entries, Entry entry) {
    entry.call = entry.call.within(thisLogin());
    entry.repeats.onComplete = entry.repeats.onComplete.within(thisLogin());
    entries.emplace(++_lastId, std::move(entry));
    return _lastId;
}

void TimerManager::tick(double delta) {
    if (isDestroyed()) return;
    _currentTime += delta;
    _deltaTime = delta;
    ++_currentFrame;
    const Id lastId = _lastId;  // what a call adds starts with the next tick

    // The bucket is emptied before its calls run, so what they defer does not land in the list
    // being walked.
    run(std::exchange(_deferred[_currentFrame % 2], {}));
    if (!_batches.empty()) {
        std::vector<Call> batch = std::move(_batches.front());
        _batches.pop_front();
        run(std::move(batch));
    }
    for (Entries* entries : {&_eachFrame, &_timers, &_loopTimers}) advance(*entries, lastId);
}

void TimerManager::run(std::vector<Call> calls) const {
    for (const Call& call : calls) guard([&] { call(_deltaTime); });
}

void TimerManager::advance(Entries& entries, Id lastId) {
    // Walked by id, since any call may add and remove entries.
    for (auto next = entries.begin(); next != entries.end() && next->first <= lastId;) {
        const Id id = next->first;
        Entry& entry = next->second;
        entry.elapsed += _deltaTime;
        // An entry whose owner is gone is dropped without a last call and without `onComplete`.
        if (!entry.call.isAlive())
            entries.erase(id);
        else if (!entry.interval || entry.elapsed > *entry.interval)
            fire(entries, id);
        next = entries.upper_bound(id);
    }
}

void TimerManager::fire(Entries& entries, Id id) {
    guard([&] { entries.at(id).call(_deltaTime); });
    // Looked up again, since the call may have removed its own timer.
    const auto found = entries.find(id);
    if (found == entries.end()) return;
    Entry& entry = found->second;
    // The excess carries over: an interval of 1 with 1.3 elapsed leaves 0.3. Without an interval
    // the elapsed time returns to 0.
    entry.elapsed -= entry.interval.value_or(entry.elapsed);
    if (!entry.repeats.count || --*entry.repeats.count > 0) return;
    // Moved out first, because erasing destroys the entry. By the time it runs, the timer no
    // longer counts.
    const Callback<> onComplete = std::move(entry.repeats.onComplete);
    entries.erase(found);
    guard(onComplete);
}

void TimerManager::onDestroy() {
    for (auto& bucket : _deferred) bucket.clear();
    _batches.clear();
    for (Entries* entries : {&_eachFrame, &_timers, &_loopTimers}) entries->clear();
}
