#pragma once

#include <coroutine>
#include <functional>
#include <map>
#include <optional>
#include <utility>

#include "base/Object.h"

/// What a coroutine waits for; made by `Async::pause` and its kin.
class AsyncWait {
public:
    AsyncWait() = default;
    AsyncWait(std::optional<double> seconds, std::function<bool()> condition);

    bool await_ready() const { return _interval && _condition && _condition(); }
    template <class Promise>
    void await_suspend(std::coroutine_handle<Promise> coroutine) {
        coroutine.promise().wait = this;
    }
    void await_resume() const {}

    bool isOver(double delta);

private:
    std::optional<double> _interval;
    double _remaining = 0;
    std::function<bool()> _condition;
};

/// The result type of a coroutine that `Async` runs.
class AsyncTask {
public:
    struct promise_type {
        AsyncWait* wait = nullptr;

        AsyncTask get_return_object() { return AsyncTask(std::coroutine_handle<promise_type>::from_promise(*this)); }
        std::suspend_always initial_suspend() { return {}; }
        std::suspend_always final_suspend() noexcept { return {}; }
        void return_void() {}
        void unhandled_exception();
    };

    AsyncTask() = default;
    AsyncTask(AsyncTask&& other) noexcept : _coroutine(std::exchange(other._coroutine, {})) {}
    ~AsyncTask();

private:
    friend class Async;
    explicit AsyncTask(std::coroutine_handle<promise_type> coroutine) : _coroutine(coroutine) {}

    std::coroutine_handle<promise_type> _coroutine;
};

/// Resumes coroutines once a frame, until they end or the player goes back to the login screen:
///
///     Game().Async.run(whileAlive([this]() -> AsyncTask {
///         co_await Async::waitTime(0.5);
///         showNextAward();
///     }));
class Async : public Object {
public:
    /// 0 is none.
    using Handle = int;

    /// Runs the body up to its first wait. The body is kept, so its captures live as long as the coroutine.
    Handle run(const Callback<AsyncTask()>& body);
    /// Also from inside the coroutine, which then ends at its next wait.
    void stop(Handle handle) { _routines.erase(handle); }

    /// Until the next sweep.
    static AsyncWait pause() { return {}; }
    static AsyncWait waitTime(double seconds) { return {seconds, nullptr}; }
    static AsyncWait waitCondition(std::function<bool()> condition) { return {std::nullopt, std::move(condition)}; }
    /// Tests the condition at once, and then every `seconds`.
    static AsyncWait waitConditionWithTime(std::function<bool()> condition, double seconds) {
        return {seconds, std::move(condition)};
    }

    void sweep(double delta);
    std::size_t getCount() const { return _routines.size(); }

private:
    void onDestroy() override { _routines.clear(); }

    struct Routine;
    void step(Handle handle, double delta);

    std::map<Handle, std::shared_ptr<Routine>> _routines;
    Handle _lastHandle = 0;
};
