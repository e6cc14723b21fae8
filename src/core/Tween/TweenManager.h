#pragma once

#include <map>

#include "base/Context.h"
#include "base/Ref.h"
#include "platform/engine/Scheduler.h"

class TweenBase;

/// Advances every registered tween once a frame, oldest first.
class TweenManager : public LazyService<TweenManager> {
public:
    /// Joins the frame loop, unless it has.
    void play();
    /// A tween that a callback registers waits for the next frame; one that it removes is not updated again.
    void update(double seconds);
    /// Gives the tween's id.
    int playTween(Ref<TweenBase> tween);
    /// Destroys the tween. An unknown id is ignored.
    void removeTweenById(int id);
    void clear();
    /// Clears, leaves the frame loop and starts the ids again.
    void destroy();

    void debugLogLength() const;
    void debugLogAllTweenInfo() const;

private:
    int _tweenID = 0;
    std::map<int, Ref<TweenBase>> _tweenList;
    Scheduler::Handle _updateHandle = 0;
};
