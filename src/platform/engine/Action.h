#pragma once

#include <vector>

#include "base/Color.h"
#include "base/Geometry.h"
#include "base/Object.h"

class Node;

/// A change of a node over time. Build one with the functions of `act` and give it to `Node::runAction`. An action
/// runs on one node at a time; once it is over it may be run again.
class Action : public Object {
public:
    /// One step of a running action.
    class Step {
    public:
        Step(Node& node, const Action& root) : node(node), _root(root), _run(root._run) {}
        /// A call has stopped the action, so nothing more of it may happen.
        bool isCancelled() const { return !_root._running || _root._run != _run; }
        Node& node;

    private:
        const Action& _root;
        unsigned _run;
    };

    explicit Action(double duration);

    /// In seconds; infinite for an endless one.
    double getDuration() const { return _duration; }
    int getTag() const { return _tag; }
    /// From `runAction` until it ends or is stopped.
    bool isRunning() const { return _running; }

    /// Notes the state that the action sets out from.
    virtual void start(Node& /*node*/) {}
    /// Brings the node to the state at `time`, which rises from 0 and ends exactly at the duration.
    virtual void seek(const Step& step, double time) = 0;

private:
    friend class Node;

    double _duration, _elapsed = 0;
    int _tag = -1;
    unsigned _run = 0;
    bool _running = false;
    std::shared_ptr<const void> _liveToken;
};

/// Times are in seconds, angles in degrees clockwise, opacities from 0 to 255.
namespace act {

Ref<Action> moveTo(double duration, Vec2 position);
/// Adds to whatever else moves the node meanwhile.
Ref<Action> moveBy(double duration, Vec2 offset);
Ref<Action> jumpTo(double duration, Vec2 position, double height, int jumps = 1);
Ref<Action> jumpBy(double duration, Vec2 offset, double height, int jumps = 1);
Ref<Action> scaleTo(double duration, double scale);
Ref<Action> scaleTo(double duration, double x, double y);
Ref<Action> fadeTo(double duration, double opacity);
Ref<Action> fadeIn(double duration);
Ref<Action> fadeOut(double duration);
/// By the shorter way round.
Ref<Action> rotateTo(double duration, double degrees);
/// About the vertical axis.
Ref<Action> turnTo(double duration, double degrees);
/// Leaves the node as visible as it found it.
Ref<Action> blink(double duration, int times);
/// Calls `apply` every frame with the progress, last with exactly 1.
Ref<Action> progress(double duration, Callback<void(double)> apply);
Ref<Action> delay(double duration);

Ref<Action> place(Vec2 position);
Ref<Action> show();
Ref<Action> hide();
/// Destroys the node.
Ref<Action> removeSelf();
/// A call that throws is reported, and the action goes on.
Ref<Action> call(Callback<> function);

/// One after another; time that one leaves over in a frame goes to the next.
Ref<Action> sequence(std::vector<Ref<Action>> actions);
/// All at once.
Ref<Action> spawn(std::vector<Ref<Action>> actions);
Ref<Action> repeat(Ref<Action> action, int times);
Ref<Action> repeatForever(Ref<Action> action);

/// Progress p becomes p^rate.
Ref<Action> easeIn(Ref<Action> action, double rate = 2);
/// Progress p becomes p^(1 / rate).
Ref<Action> easeOut(Ref<Action> action, double rate = 2);
Ref<Action> easeInOut(Ref<Action> action, double rate = 2);

template <class... More>
Ref<Action> sequence(Ref<Action> first, More... more) {
    return sequence(std::vector<Ref<Action>>{std::move(first), std::move(more)...});
}

template <class... More>
Ref<Action> spawn(Ref<Action> first, More... more) {
    return spawn(std::vector<Ref<Action>>{std::move(first), std::move(more)...});
}

}  // namespace act
