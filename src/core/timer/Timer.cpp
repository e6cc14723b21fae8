/*
 * Turns delays and repeats into actions of a node or entries of the scheduler. The free functions
 * pass the callback on as it is, while `Timer` first binds it to the present login, so that it
 * ends with that login.
 */
#include "core/timer/Timer.h"

#include "base/Error.h"
#include "core/timer/LoginScope.h"
#include "platform/engine/Director.h"

Ref<Action> performWithDelay(const Ref<Node>& node, Callback<> function, double delay) {
    require(node, "node is nil");
    require(!node->isDestroyed(), "node is destroyed");
    return node->runAction(act::sequence(act::delay(delay), act::call(std::move(function))));
}

Ref<Action> schedule(const Ref<Node>& node, Callback<> function, double interval) {
    return node->runAction(act::repeatForever(act::sequence(act::delay(interval), act::call(std::move(function)))));
}

void runOneAFrame(std::vector<Callback<>> steps, Callback<> onDone) {
    struct Run {
        std::vector<Callback<>> steps;
        Callback<> onDone;
        std::size_t next = 0;
        Scheduler::Handle timer = 0;

        void runNext() {
            // `next` moves on before the step runs, so a step that fails is not run again. With
            // two steps, the first runs at once, the second on the first tick and `onDone` on the
            // tick after; with no steps, `onDone` runs at once.
            if (next < steps.size()) return void(guard(steps[next++]));
            Scheduler::get().unschedule(timer);
            guard(onDone);
        }
    };
    const auto run = std::make_shared<Run>(std::move(steps), std::move(onDone));
    // The closure shares `run` and so keeps the steps alive after this function returns. The
    // handle must be stored before the first `runNext`, which already unschedules it when there
    // are no steps.
    run->timer = Scheduler::get().schedule(detached([run] { run->runNext(); }));
    run->runNext();
}

Ref<Action> Timer::delayCallback(double delay, const Callback<>& function) {
    return performWithDelay(Director::get().getRunningScene(), function.within(thisLogin()), delay);
}

void Timer::stopDelayCallback(const Ref<Action>& handle) {
    if (handle) Director::get().getRunningScene()->stopAction(handle);
}

Timer::Handle Timer::setTimer(double interval, const Callback<void(double)>& function) {
    return Scheduler::get().schedule(function.within(thisLogin()), interval);
}

void Timer::killTimer(Handle handle) {
    Scheduler::get().unschedule(handle);
}
