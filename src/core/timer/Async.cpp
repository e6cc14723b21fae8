/*
 * Drives coroutines from a frame sweep. `run` stores a routine and steps it up to its first wait;
 * `sweep` then steps the stored ones in order of handle. A step asks the pending wait whether it
 * is over, resumes the coroutine if so, and erases the routine once it is done or its owner is
 * gone.
 */
#include "core/timer/Async.h"

#include "core/debug/ErrorReport.h"
#include "core/timer/LoginScope.h"

AsyncWait::AsyncWait(std::optional<double> seconds, std::function<bool()> condition)
    : _interval(seconds), _remaining(seconds.value_or(0)), _condition(std::move(condition)) {}

bool AsyncWait::isOver(double delta) {
    _remaining -= delta;
    if (_interval && _remaining > 0) return false;
    // With 0.5 seconds and deltas of 0.2, the third call gets here at -0.1 and starts again from
    // 0.5. A condition that is still false thus waits a whole interval before its next test.
    _remaining = _interval.value_or(0);
    return !_condition || _condition();
}

void AsyncTask::promise_type::unhandled_exception() {
    try {
        throw;
    } catch (const Error& error) {
        logErrorWithTrace(error.what(), error.trace());
    } catch (const std::exception& error) {
        logErrorWithTrace(error.what(), StackTrace::here());
    }
}

AsyncTask::~AsyncTask() {
    if (_coroutine) _coroutine.destroy();
}

struct Async::Routine {
    explicit Routine(Callback<AsyncTask()> function) : body(std::move(function)), task(body()) {}

    // Declared ahead of `task`, so it is built first and destroyed last: the coroutine reads its
    // captures from this closure.
    Callback<AsyncTask()> body;
    AsyncTask task;
};

Async::Handle Async::run(const Callback<AsyncTask()>& body) {
    const Handle handle = ++_lastHandle;
    _routines.emplace(handle, std::make_shared<Routine>(body.within(thisLogin())));
    step(handle, 0);
    return handle;
}

void Async::sweep(double delta) {
    for (auto next = _routines.begin(); next != _routines.end();) {
        const Handle handle = next->first;
        guard([&] { step(handle, delta); });
        // Looked up by handle, since the step may have erased this routine or others.
        next = _routines.upper_bound(handle);
    }
}

void Async::step(Handle handle, double delta) {
    const std::shared_ptr<Routine> routine = _routines.at(handle);  // outlives a stop from inside
    const auto coroutine = routine->task._coroutine;
    std::shared_ptr<Object> owner;
    if (!coroutine || !routine->body.owner().enter(owner)) return stop(handle);

    AsyncWait*& wait = coroutine.promise().wait;
    if ((wait && !wait->isOver(delta)) || !_routines.contains(handle)) return;
    // The wait lives in the coroutine's frame and is gone once it resumes, so the pointer is
    // dropped first.
    wait = nullptr;
    coroutine.resume();
    if (coroutine.done()) stop(handle);
}
