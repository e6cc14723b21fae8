#pragma once

#include "platform/engine/Action.h"
#include "platform/engine/Scheduler.h"

// These three outlive a return to the login screen, so they are for the client's own work and for nodes.

/// Calls `function` once after the delay, as an action of the node; stopping the action cancels the call.
Ref<Action> performWithDelay(const Ref<Node>& node, Callback<> function, double delay);
/// The same, again and again.
Ref<Action> schedule(const Ref<Node>& node, Callback<> function, double interval);
/// Runs one step a frame, the first at once, and `onDone` a frame after the last.
void runOneAFrame(std::vector<Callback<>> steps, Callback<> onDone = {});

/// Delayed and repeating calls that belong to no view. They end with the login.
class Timer {
public:
    using Handle = Scheduler::Handle;

    Ref<Action> delayCallback(double delay, const Callback<>& function);
    void stopDelayCallback(const Ref<Action>& handle);
    /// The function may take the seconds since its last call.
    Handle setTimer(double interval, const Callback<void(double)>& function);
    void killTimer(Handle handle);
};
