#pragma once

#include "platform/engine/Action.h"
#include "platform/engine/Scheduler.h"

/// Calls `function` once after the delay, as an action of the node; stopping the action cancels the call.
Ref<Action> performWithDelay(const Ref<Node>& node, Callback<> function, double delay);
/// The same, again and again.
Ref<Action> schedule(const Ref<Node>& node, Callback<> function, double interval);

/// Delayed and repeating calls that belong to no view.
class Timer {
public:
    using Handle = Scheduler::Handle;

    Ref<Action> delayCallback(double delay, Callback<> function);
    void stopDelayCallback(const Ref<Action>& handle);
    /// The function may take the seconds since its last call.
    Handle setTimer(double interval, Callback<void(double)> function);
    void killTimer(Handle handle);
};
