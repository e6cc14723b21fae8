/*
 * Moves a ring of cards by blending each from the pose where the present motion found it to the
 * pose that `poseAt` gives for its new place. `setOut` records the starting poses, and `move`
 * draws one moment of the motion. A drag calls `move` with the finger's progress, while `settle`
 * calls it from a timed action on the area. `_front` stays as it is during a drag and changes on
 * release, on an arrow tap, or through `show` and `turnTo`.
 */
#include "package/common/Carousel.h"

#include <cmath>

#include "core/utils/ScreenAdapter.h"
#include "platform/engine/Action.h"

namespace {

constexpr int kActionTag = 7302;
constexpr double kTurnSeconds = 0.2, kTurnDistance = 50;
/// After the arrow has set out.
constexpr double kHintRest = 2;

void beckon(Widget& arrow, double way, const ArrowHint& hint) {
    using namespace act;
    const Vec2 step{way * hint.distance, 0};
    // Both loops last 2.5 seconds whatever `returnTime` is, since the rest shrinks as the way back
    // grows. That keeps shift and fade in step, as long as `returnTime` is at most 2.
    arrow.runAction(repeatForever(
        sequence({moveBy(0.5, step), moveBy(hint.returnTime, step * -1), delay(kHintRest - hint.returnTime)})));
    arrow.runAction(repeatForever(sequence({fadeTo(0.5, 0.3 * 255), fadeTo(1, 255), delay(1)})));
}

/// From `start` to `target` by way of `control`.
Vec2 curve(Vec2 start, Vec2 control, Vec2 target, double progress) {
    const double left = 1 - progress;
    return target * (progress * progress) + control * (2 * left * progress) + start * (left * left);
}

CardPose blend(const CardPose& from, const CardPose& to, double progress, bool isDragged) {
    // What is not blended below, such as the order and the visibility, takes its target value from
    // the first step on.
    CardPose pose = to;
    // `bend` is an offset from the starting point. Halfway along, the curve weighs start, control
    // and target by 0.25, 0.5 and 0.25.
    pose.position = isDragged && to.bend ? curve(from.position, from.position + *to.bend, to.position, progress)
                                         : from.position + (to.position - from.position) * progress;
    pose.scale = from.scale + (to.scale - from.scale) * progress;
    pose.opacity = std::lerp(from.opacity, to.opacity, progress);
    pose.turn = std::lerp(from.turn, to.turn, progress);
    return pose;
}

void showPose(Widget& card, const CardPose& pose) {
    card.setVisible(!pose.isHidden);
    if (pose.anchor) card.setAnchorPoint(*pose.anchor);
    card.setPosition(pose.position);
    card.setScale(pose.scale.x, pose.scale.y);
    card.setAlpha(pose.opacity);
    card.setRotationY(pose.turn);
    card.setZOrder(pose.order);
}

double wayOf(const WidgetEventArgs& touch) {
    return (touch.point.x - touch.startPoint.x) / ScreenAdapter::get().UIScale;
}

}  // namespace

Ref<Carousel> Carousel::create(const Ref<Widget>& area, const std::vector<Ref<Widget>>& cards,
                               const CarouselOptions& options) {
    const auto carousel = make<Carousel>();
    Carousel& self = *carousel;
    self._area = area;
    self._options = options;
    for (const Ref<Widget>& card : cards) self._cards.push_back({.widget = card});

    area->setEventHandler(WidgetEvent::TouchBegan, self.whileAlive([&self] { self.onTouchBegan(); }));
    area->setEventHandler(WidgetEvent::TouchMoved,
                          self.whileAlive([&self](const WidgetEventArgs& touch) { self.onTouchMoved(touch); }));
    for (const WidgetEvent release : {WidgetEvent::TouchEnded, WidgetEvent::TouchLeaved})
        area->setEventHandler(release,
                              self.whileAlive([&self](const WidgetEventArgs& touch) { self.onTouchEnded(touch); }));

    for (const int by : {1, -1}) {
        const Ref<Widget>& arrow = by > 0 ? options.leftArrow : options.rightArrow;
        if (!arrow) continue;
        // The left arrow has `by` 1 but moves towards negative x, hence the minus.
        beckon(*arrow, -by, options.hint);
        arrow->setTouchEnabled(options.canTapArrows);
        if (options.canTapArrows) arrow->setClickHandler(self.whileAlive([&self, by] { self.turn(by); }));
    }
    return carousel;
}

int Carousel::wrap(int card) const {
    const int count = static_cast<int>(_cards.size());
    // The added count keeps a negative index in range: with 5 cards, -1 becomes 4. There must be
    // at least one card.
    return (card % count + count) % count;
}

void Carousel::show(int front) {
    _isShown = true;
    _front = wrap(front);
    _area->stopActionByTag(kActionTag);
    // At progress 1 the starting poses carry no weight, so no `setOut` is needed.
    move(_front, 1, 1, false);
}

void Carousel::turnTo(int front) {
    if (!_isShown) return show(front);
    // Unlike a turn by the player, this does not call `onFront`.
    _front = wrap(front);
    settle(1);
}

void Carousel::turn(int by) {
    if (!_isShown) return;
    _hasTurned = true;
    _front = wrap(_front + by);
    _options.onFront(_front);
    settle(by);
}

void Carousel::settle(int way) {
    setOut();
    _area->runAction(
        act::progress(kTurnSeconds, whileAlive([this, way](double progress) { move(_front, way, progress, false); })),
        kActionTag);
}

void Carousel::setOut() {
    _area->stopActionByTag(kActionTag);
    for (Card& card : _cards) {
        // Starting from the pose on screen lets a new motion take over from an interrupted one
        // without a jump.
        card.from = card.pose;
        card.fromNearness = card.nearness;
    }
}

void Carousel::move(int front, int way, double progress, bool isDragged) {
    for (int index = 0; index < std::ssize(_cards); ++index) {
        Card& card = _cards[index];
        // With 5 cards and card 3 in front, card 4 is at place 1 and card 2 at place 4, the last.
        const int place = wrap(index - front);
        card.pose = blend(card.from, _options.poseAt(place, way), progress, isDragged);
        card.nearness = std::lerp(card.fromNearness, place == 0 ? 1 : 0, progress);
        showPose(*card.widget, card.pose);
        _options.onMove(index, card.nearness);
    }
}

void Carousel::onTouchBegan() {
    if (!_isShown) return;
    _hasTurned = false;
    setOut();
    _options.onTouch();
}

void Carousel::onTouchMoved(const WidgetEventArgs& touch) {
    // Once an arrow has turned the ring, the same finger must not drag the cards away from the
    // motion that `settle` runs.
    if (!_isShown || _hasTurned) return;
    const double distance = wayOf(touch);
    const int way = distance > 0 ? -1 : 1;
    // A finger moving right brings the card before. With a swipe of 720, a distance of 360 gives a
    // progress of 0.5, and anything past 720 stays at 1.
    move(wrap(_front + way), way, std::min(std::abs(distance) / _options.swipe, 1.0), true);
}

void Carousel::onTouchEnded(const WidgetEventArgs& touch) {
    if (!_isShown) return;
    const double distance = wayOf(touch);
    const int way = distance > 0 ? -1 : 1;
    // More than 50 design units is enough to turn. A shorter drag lets the same card glide back,
    // and `onFront` still reports it.
    if (std::abs(distance) > kTurnDistance) return turn(way);
    _options.onFront(_front);
    settle(way);
}
