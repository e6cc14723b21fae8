/*
 * Animates nodes in two ways: stock actions given to the node itself, and a height tween run by
 * the scheduler. The bubble, breath and shake actions first stop whatever the node is running, so
 * the latest call wins, while the float and the combined move, scale and fade are added beside
 * running actions. Turning a node to a heading happens at once, without animation.
 */
#include <cmath>

#include "core/utils/MathUtil.h"
#include "core/utils/UIUtil.h"
#include "platform/engine/Action.h"
#include "platform/qx/Widget.h"

void UIUtil::playBubbleAction(const Ref<Node>& widget, double scale, double time) {
    if (!widget) return;
    widget->stopAllActions();
    // The way back goes to scale 1, whatever scale the node had before the call.
    widget->runAction(act::sequence(act::scaleTo(time, scale), act::scaleTo(time, 1)));
}

void UIUtil::playBreathScaleAction(const Ref<Node>& widget, double baseScale, double factor) {
    if (!widget) return;
    widget->setScale(baseScale);
    widget->stopAllActions();
    widget->runAction(act::repeatForever(
        act::sequence(act::scaleTo(1.2, baseScale * factor), act::delay(0.1), act::scaleTo(1, baseScale))));
}

void UIUtil::statrItemShakeAction(const Ref<Node>& widget, bool on, bool loop) {
    if (!widget) return;
    widget->stopAllActions();
    // An action stopped in mid-swing leaves the node tilted, so it is set upright first. With `on`
    // false, this is all that happens.
    widget->setRotation(0);
    if (!on) return;
    // The swings take 1.25 seconds together and the rest takes 1, so a loop repeats every 2.25
    // seconds.
    const auto shake =
        act::sequence(act::rotateTo(0.2, -15), act::rotateTo(0.3, 10), act::rotateTo(0.2, -2), act::rotateTo(0.2, 4),
                      act::rotateTo(0.2, -5), act::rotateTo(0.15, 0), act::delay(1));
    widget->runAction(loop ? act::repeatForever(shake) : shake);
}

void UIUtil::playNodePSOAction(const Ref<Node>& node, double duration, const MoveScaleFade& change) {
    if (!node) return;
    std::vector<Ref<Action>> parts;
    if (change.toPosition) {
        // A start value is applied at once, before the action runs, and is ignored without its
        // target.
        if (change.fromPosition) node->setPosition(*change.fromPosition);
        parts.push_back(act::moveTo(duration, *change.toPosition));
    }
    if (change.toScale) {
        if (change.fromScale) node->setScale(*change.fromScale);
        parts.push_back(act::scaleTo(duration, *change.toScale));
    }
    if (change.toAlpha) {
        if (change.fromAlpha) node->setAlpha(*change.fromAlpha);
        // The target is a fraction, scaled here for the action: 0.5 becomes 127.5. The start value
        // above goes to `setAlpha` unscaled.
        parts.push_back(act::fadeTo(duration, *change.toAlpha * 255));
    }
    // The parts run side by side and the callback follows in sequence, once all have ended. With
    // no target nothing runs, and neither does the callback.
    if (!parts.empty()) node->runAction(act::sequence(act::spawn(std::move(parts)), act::call(change.onComplete)));
}

void UIUtil::runFloat(const Ref<Node>& widget, double period, double amplitude) {
    if (!widget) return;
    // Relative moves that cancel out: with the defaults, 10 down in one second and 10 up in the
    // next. The node thus keeps the place it had at the start.
    widget->runAction(act::repeatForever(
        act::sequence(act::moveBy(period / 2, {0, -amplitude}), act::moveBy(period / 2, {0, amplitude}))));
}

Scheduler::Handle UIUtil::tweenSpriteHeight(const Ref<Widget>& widget, double height, double duration,
                                            Callback<> onComplete, Callback<void(double)> onProgress) {
    if (!widget) return 0;
    const double start = widget->getHeight();
    // Gives whether the end is reached.
    const auto show = [=, target = widget.get()](double progress) {
        // At full progress the target itself is taken, so the comparison below is not upset by
        // rounding in the sum. The shown height is rounded up: from 10 to 15 at progress 0.25,
        // 11.25 is shown as 12.
        const double exact = progress < 1 ? start + (height - start) * progress : height;
        target->setHeight(std::ceil(exact));
        onProgress(progress);
        // When the start already equals the target this holds at the first tick, so the tween ends
        // without waiting for the duration.
        return exact == height;
    };
    // Without a duration both callbacks run before this method returns, and there is no handle to
    // unschedule.
    if (duration <= 0) {
        show(1);
        onComplete();
        return 0;
    }
    // On the scheduler and not an action, so that stopping the widget's actions leaves it running.
    const auto handle = std::make_shared<Scheduler::Handle>();
    // The tick needs its own handle in order to stop itself, but that exists only after `schedule`
    // returns; hence the shared slot, filled here.
    return *handle = Scheduler::get().schedule(widget->whileAlive([=, elapsed = 0.0](double seconds) mutable {
        elapsed += seconds;
        if (!show(std::min(elapsed / duration, 1.0))) return;
        Scheduler::get().unschedule(*handle);
        onComplete();
    }));
}

double UIUtil::point2PointNode(Node& node, Vec2 from, Vec2 to, double angleOffset) {
    const double heading = MathUtil::point2PointAngle(from, to);
    node.setRotation(heading + angleOffset);
    return heading;
}
