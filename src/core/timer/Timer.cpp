#include "core/timer/Timer.h"

#include "base/Error.h"
#include "platform/engine/Director.h"

Ref<Action> performWithDelay(const Ref<Node>& node, Callback<> function, double delay) {
    require(node, "node is nil");
    require(!node->isDestroyed(), "node is destroyed");
    return node->runAction(act::sequence(act::delay(delay), act::call(std::move(function))));
}

Ref<Action> schedule(const Ref<Node>& node, Callback<> function, double interval) {
    return node->runAction(act::repeatForever(act::sequence(act::delay(interval), act::call(std::move(function)))));
}

Ref<Action> Timer::delayCallback(double delay, Callback<> function) {
    return performWithDelay(Director::get().getRunningScene(), std::move(function), delay);
}

void Timer::stopDelayCallback(const Ref<Action>& handle) {
    if (handle) Director::get().getRunningScene()->stopAction(handle);
}

Timer::Handle Timer::setTimer(double interval, Callback<void(double)> function) {
    return Scheduler::get().schedule(std::move(function), interval);
}

void Timer::killTimer(Handle handle) {
    Scheduler::get().unschedule(handle);
}
