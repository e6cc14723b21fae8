/*
 * Builds timed changes of a node from two functions: one reads the starting state, the other
 * applies a progress from 0 to 1. `start` stores that state and each `seek` computes the node's
 * value from it, so the number of steps doesn't affect where most changes end. The factories in
 * `act` differ mainly in what they read and apply; relative moves also follow outside changes
 * between steps.
 */
#include "platform/engine/Action.h"

#include "base/Error.h"
#include "platform/engine/LiveCounts.h"
#include "platform/engine/Node.h"

// Negative durations, and NaN, become 0.
Action::Action(double duration) : _duration(duration > 0 ? duration : 0), _liveToken(LiveCounts::actionToken()) {}

namespace {

/// Reads a state of the node when it starts, and hands it to `apply` with the progress.
template <class Read, class Apply>
class Change : public Action {
public:
    Change(double duration, Read read, Apply apply) : Action(duration), _read(read), _apply(std::move(apply)) {}

    // Read at the start and not at creation, so the change sets out from wherever the node is by
    // then.
    void start(Node& node) override { _from = std::invoke(_read, node); }
    void seek(const Step& step, double time) override {
        // A duration of 0 gives 1.0 at once and is never a divisor; a late step also ends at
        // exactly 1.0. `_from` is passed as an lvalue, so `apply` may update it.
        _apply(step.node, _from, time < getDuration() ? time / getDuration() : 1.0);
    }

private:
    Read _read;
    Apply _apply;
    std::invoke_result_t<Read, Node&> _from{};
};

template <class Read, class Apply>
Ref<Action> change(double duration, Read read, Apply apply) {
    return Ref<Action>(std::shared_ptr<Action>(new Change<Read, Apply>(duration, read, std::move(apply))));
}

template <class Apply>
Ref<Action> over(double duration, Apply apply) {
    // The tag only fills the place of the starting state, which these actions don't need.
    return change(duration, &Node::getTag, [apply = std::move(apply)](Node& node, int, double t) { apply(node, t); });
}

Vec2 mix(Vec2 from, Vec2 to, double t) {
    return {std::lerp(from.x, to.x, t), std::lerp(from.y, to.y, t)};
}

Vec2 scaleOf(Node& node) {
    return {node.getScaleX(), node.getScaleY()};
}

Vec2 hop(double height, int jumps, double t) {
    // Each jump is a parabola. With height 40 and 2 jumps, progress 0.25 gives phase 0.5 and the
    // full 40; progress 1 gives phase 0, back on the ground.
    const double phase = std::fmod(t * jumps, 1);
    return {0, 4 * height * phase * (1 - phase)};
}

/// Where a relative move set out from, and where it last put the node; a difference to that is someone else's doing.
struct Track {
    Vec2 origin, last;
};

}  // namespace

namespace act {

Ref<Action> moveTo(double duration, Vec2 position) {
    return jumpTo(duration, position, 0);
}

Ref<Action> moveBy(double duration, Vec2 offset) {
    return jumpBy(duration, offset, 0);
}

Ref<Action> jumpTo(double duration, Vec2 position, double height, int jumps) {
    return change(duration, &Node::getPosition, [=](Node& node, Vec2 from, double t) {
        node.setPosition(mix(from, position, t) + hop(height, jumps, t));
    });
}

Ref<Action> jumpBy(double duration, Vec2 offset, double height, int jumps) {
    const auto read = [](Node& node) { return Track{node.getPosition(), node.getPosition()}; };
    return change(duration, read, [=](Node& node, Track& track, double t) {
        // Adds what others moved since the last step. With an offset of 100 from 0, the node is at
        // 50 halfway; if something pushes it to 60, the origin becomes 10 and the move ends at
        // 110. Two relative moves can thus run together.
        track.origin += node.getPosition() - track.last;
        node.setPosition(track.origin + offset * t + hop(height, jumps, t));
        // Read back from the node, so that a position it stores differently isn't taken for an
        // outside move.
        track.last = node.getPosition();
    });
}

Ref<Action> scaleTo(double duration, double scale) {
    return scaleTo(duration, scale, scale);
}

Ref<Action> scaleTo(double duration, double x, double y) {
    return change(duration, scaleOf, [=](Node& node, Vec2 from, double t) {
        node.setScale(std::lerp(from.x, x, t), std::lerp(from.y, y, t));
    });
}

Ref<Action> fadeTo(double duration, double opacity) {
    // Opacity counts to 255, alpha to 1.
    return change(duration, &Node::getAlpha,
                  [=](Node& node, double from, double t) { node.setAlpha(std::lerp(from, opacity / 255, t)); });
}

Ref<Action> fadeIn(double duration) {
    return fadeTo(duration, 255);
}

Ref<Action> fadeOut(double duration) {
    return fadeTo(duration, 0);
}

Ref<Action> rotateTo(double duration, double degrees) {
    return change(duration, &Node::getRotation, [=](Node& node, double from, double t) {
        // Takes the shorter way round. From 350 to 10 the remainder of -340 is 20, so the angle
        // runs from -10, the same direction as 350, up to 10.
        node.setRotation(degrees - std::remainder(degrees - from, 360) * (1 - t));
    });
}

Ref<Action> turnTo(double duration, double degrees) {
    // Unlike `rotateTo`, it goes straight through the numbers: 0 to 720 makes two full turns.
    return change(duration, &Node::getRotationY,
                  [=](Node& node, double from, double t) { node.setRotationY(std::lerp(from, degrees, t)); });
}

Ref<Action> blink(double duration, int times) {
    return change(duration, &Node::isVisible, [=](Node& node, bool wasVisible, double t) {
        // Each blink is hidden for its first half and visible for the second; the end restores the
        // visibility found at the start.
        node.setVisible(t < 1 ? std::fmod(t * times, 1) > 0.5 : wasVisible);
    });
}

Ref<Action> progress(double duration, Callback<void(double)> apply) {
    return over(duration, [apply = std::move(apply)](Node&, double t) { apply(t); });
}

Ref<Action> delay(double duration) {
    return over(duration, [](Node&, double) {});
}

Ref<Action> place(Vec2 position) {
    // With no duration, the first `seek` already sets the final position.
    return moveTo(0, position);
}

Ref<Action> show() {
    return over(0, [](Node& node, double) { node.setVisible(true); });
}

Ref<Action> hide() {
    return over(0, [](Node& node, double) { node.setVisible(false); });
}

Ref<Action> removeSelf() {
    return over(0, [](Node& node, double) { node.removeSelf(); });
}

Ref<Action> call(Callback<> function) {
    return over(0, [function = std::move(function)](Node&, double) { guard(function); });
}

}  // namespace act
