/*
 * Shows part of a container that can be larger than the view, and moves it by drags, glides, the
 * wheel and timed scrolls. The offset counts right and down from the content's top-left corner;
 * moveTo stores it, places the container and reports the change. When the container has to arrange
 * its children it asks the view to restack, and the view's arrangeChildren measures, resizes and
 * arranges. dragBy stops a running motion, release starts a glide, and update advances the current
 * motion until it ends.
 */
#include "platform/qx/ScrollView.h"

#include <algorithm>

#include "platform/engine/Director.h"
#include "platform/qx/layout/Arranger.h"

namespace qx {

namespace {

// Speeds are in design units a second; a friction is the rate at which something dies away, each second.
constexpr double kMaxSpeed = 6000, kRestSpeed = 30, kCatchSpeed = 300;
constexpr double kGlideFriction = 3, kEdgeFriction = 30, kSpringFriction = 14;
constexpr double kMaxOvershoot = 120, kPullResistance = 0.4;
constexpr double kWheelStep = 120, kWheelSeconds = 0.15;

/// Its size and its children's places are the scroll view's to decide.
class ScrollContainer : public Widget {
public:
    // placeContainer computes the position of the bottom-left corner, so the anchor has to be
    // there.
    ScrollContainer() { setAnchorPoint(0, 0); }

protected:
    Size measureContent(FixedSize) override { return getSize(); }
    void arrangeChildren() override {
        if (const Ref<Widget> view = getParentWidget()) view->restack();
    }
};

/// Moves one axis on, and tells whether it is still moving.
bool glideAxis(double& offset, double& speed, double max, double overshoot, double seconds) {
    const double edge = std::clamp(offset, 0.0, max);
    // Once slow, the axis springs back to the edge: 100 beyond it shrinks to about 25 in a tenth
    // of a second, and less than half a unit snaps.
    if (std::abs(speed) < kRestSpeed) {
        speed = 0;
        const double beyond = (offset - edge) * std::exp(-kSpringFriction * seconds);
        offset = std::abs(beyond) < 0.5 ? edge : edge + beyond;
        return offset != edge;
    }
    const double friction = offset == edge ? kGlideFriction : kEdgeFriction, left = std::exp(-friction * seconds);
    // Content pulled further out than the overshoot must not jump when it is let go, so its
    // present distance is allowed as well.
    const double reach = std::max(overshoot, std::abs(offset - edge));
    // Adds up the decaying speed exactly, so the way does not depend on the frame rate. At a speed
    // of 300 and a friction of 3 it tends towards 100 units.
    const double free = offset + speed * (1 - left) / friction;
    offset = std::clamp(free, -reach, max + reach);
    // Running into the limit takes all speed, so the next step starts the spring.
    speed = offset == free ? speed * left : 0;
    return true;
}

/// The least change of an offset that brings [start, end] into a view of that length.
double reveal(double offset, double start, double end, double view) {
    // With a view of 100 at offset 0, an item from 150 to 180 gives 80. If the item is longer than
    // the view, its start wins.
    return std::min(start, std::max(offset, end - view));
}

}  // namespace

ScrollView::ScrollView() : _container(make<ScrollContainer>()) {
    setClipsToBounds(true);
    addChild(_container);
}

Box ScrollView::contentBox() const {
    Box content = box();
    if (content.flow == Flow::None && _direction != ScrollDirection::Both)
        content.flow = isHorizontal() ? Flow::Row : Flow::Column;
    return content;
}

Size ScrollView::measureContent(FixedSize fixed) {
    // A side along which the content scrolls is left open, so that the children can ask for more
    // than the view has.
    if (_direction != ScrollDirection::Vertical) fixed.width.reset();
    if (_direction != ScrollDirection::Horizontal) fixed.height.reset();
    return _givenInnerSize ? *_givenInnerSize
                           : Arranger::measureChildren(*_container, contentBox(), fixed).value_or(Size());
}

void ScrollView::arrangeChildren() {
    resizeContainer(measureContent({getWidth(), getHeight()}));
    if (_givenInnerSize) return;  // code places the children
    FixedSize settled;
    if (_direction == ScrollDirection::Vertical) settled.width = getWidth();
    if (_direction == ScrollDirection::Horizontal) settled.height = getHeight();
    Arranger::arrange(*_container, contentBox(), settled);
}

void ScrollView::setInnerSize(Size size) {
    _givenInnerSize = size;
    resizeContainer(size);
}

void ScrollView::resizeContainer(Size size) {
    // The container is never smaller than the view, and across a single scroll direction it has
    // exactly the view's size.
    _container->setContentSize({_direction == ScrollDirection::Vertical ? getWidth() : std::max(size.width, getWidth()),
                                isHorizontal() ? getHeight() : std::max(size.height, getHeight())});
    placeContainer();
    // While a scroll is under way the offset may lie beyond an edge on purpose, so it is not
    // pulled back here.
    if (!isScrolling()) moveTo(clamped(_offset));
}

Vec2 ScrollView::getMaxOffset() const {
    return {std::max(getInnerSize().width - getWidth(), 0.0), std::max(getInnerSize().height - getHeight(), 0.0)};
}

Vec2 ScrollView::clamped(Vec2 offset) const {
    const Vec2 max = getMaxOffset();
    return {clampFinite(offset.x, 0, max.x), clampFinite(offset.y, 0, max.y)};
}

void ScrollView::placeContainer() {
    // With a view of 100 and content of 300, offset 0 gives -200, where both tops meet; offset 200
    // gives 0, where both bottoms do.
    _container->setPosition(-_offset.x, getHeight() - getInnerSize().height + _offset.y);
}

void ScrollView::moveTo(Vec2 offset) {
    // An unchanged offset reports nothing. Otherwise the container is placed before the callbacks,
    // which thus find it where it belongs.
    if (std::exchange(_offset, offset) == offset) return;
    placeContainer();
    onScrolled();
    fireEvent(WidgetEvent::ContainerMoved);
}

void ScrollView::startMotion(Motion motion) {
    _motion = motion;
    setUpdateEnabled(motion != Motion::None);
}

void ScrollView::scrollTo(Vec2 offset, double seconds) {
    startMotion(seconds > 0 ? Motion::Timed : Motion::None);
    // Without a duration the view jumps, and no AutoScrollEnded follows.
    if (_motion == Motion::None) return moveTo(clamped(offset));
    _from = _offset;
    _to = clamped(offset);
    _elapsed = 0;
    _duration = seconds;
}

void ScrollView::scrollToWidget(const Widget& widget, double seconds) {
    const Rect area = _container->getNodeToWorldTransform().inverse().bounds(widget.getScreenRect());
    // Turns a height above the content's bottom into a distance from its top, as offsets need: 250
    // in content of 300 becomes 50.
    const double top = getInnerSize().height - area.top();
    scrollTo(
        {reveal(_offset.x, area.x, area.right(), getWidth()), reveal(_offset.y, top, top + area.height, getHeight())},
        seconds);
}

void ScrollView::update(double) {
    const double seconds = Director::get().getDeltaTime();  // the game's speed is not the interface's
    if (_motion == Motion::None) return;
    Vec2 offset = _offset;
    bool goesOn;
    if (_motion == Motion::Glide) {
        goesOn = glide(offset, seconds);
    } else {
        _elapsed += seconds;
        goesOn = _elapsed < _duration;
        const double left = goesOn ? 1 - _elapsed / _duration : 0;
        // Squaring what is left slows the end: halfway in time from 0 to 100 the offset is 75. The
        // target is clamped at each step because the content may have changed size.
        offset = clamped(_to) + (_from - clamped(_to)) * (left * left);
    }
    // Stops before the events are fired, so a motion that a handler starts is not switched off
    // again.
    if (!goesOn) startMotion(Motion::None);
    moveTo(offset);
    if (!goesOn) fireEvent(WidgetEvent::AutoScrollEnded);
}

bool ScrollView::glide(Vec2& offset, double seconds) {
    const Vec2 max = getMaxOffset();
    const double overshoot = _bounces ? kMaxOvershoot : 0;
    // Done before the return, because the || there could otherwise skip an axis and leave it
    // standing.
    const bool movesAcross = glideAxis(offset.x, _velocity.x, max.x, overshoot, seconds);
    return glideAxis(offset.y, _velocity.y, max.y, overshoot, seconds) || movesAcross;
}

Vec2 ScrollView::toOffsetUnits(Vec2 screenDelta) const {
    // Subtracting the converted origin leaves a pure distance. Dragging right lowers the x offset,
    // dragging up raises the y offset, and an axis with no room stays put.
    const Vec2 local = convertToNodeSpace(screenDelta) - convertToNodeSpace({}), max = getMaxOffset();
    return {max.x > 0 ? -local.x : 0, max.y > 0 ? local.y : 0};
}

bool ScrollView::canDrag(Vec2 screenDelta) const {
    if (isDestroyed() || !answersPlayer()) return false;
    const Vec2 max = getMaxOffset();
    if (_direction == ScrollDirection::Both) return max != Vec2();
    // The larger part of the movement decides: a mostly sideways drag is refused if there is only
    // room up and down.
    return std::abs(screenDelta.x) > std::abs(screenDelta.y) ? max.x > 0 : max.y > 0;
}

bool ScrollView::hold() {
    // Zeroes the speed of a glide and tells whether it was above kCatchSpeed. The motion itself
    // goes on, so content beyond an edge still springs back.
    return _motion == Motion::Glide && std::exchange(_velocity, {}).length() > kCatchSpeed;
}

void ScrollView::dragBy(Vec2 screenDelta) {
    if (!answersPlayer()) return;
    _dragging = true;
    startMotion(Motion::None);
    // Beyond an edge the content follows only a part of the finger's way.
    const Vec2 beyond = _offset - clamped(_offset);
    // Undoes the resistance before adding the new movement: 40 beyond the edge stands for a pull
    // of 100, and 50 more make 150, shown as 60.
    const Vec2 pulled = clamped(_offset) + beyond / kPullResistance + toOffsetUnits(screenDelta);
    moveTo(clamped(pulled) + (pulled - clamped(pulled)) * (_bounces ? kPullResistance : 0));
}

void ScrollView::release(Vec2 screenVelocity) {
    _dragging = false;
    const Vec2 velocity = answersPlayer() ? toOffsetUnits(screenVelocity) : Vec2();
    // Scales both axes alike, so the direction survives the speed limit; the inner max avoids a
    // division by zero. A speed of zero also starts a glide, which brings pulled content back.
    if (!isDestroyed()) onReleased(velocity * std::min(1.0, kMaxSpeed / std::max(velocity.length(), 1.0)));
}

void ScrollView::onReleased(Vec2 velocity) {
    _velocity = velocity;
    startMotion(Motion::Glide);
}

void ScrollView::onWheel(double notches) {
    const Vec2 step = isHorizontal() ? Vec2(kWheelStep, 0) : Vec2(0, kWheelStep);
    // Counts from the target of a running timed scroll, so quick notches add up: two from offset 0
    // aim for 240.
    scrollTo((_motion == Motion::Timed ? _to : _offset) + step * notches, kWheelSeconds);
}

void ScrollView::copyFrom(const Widget& source) {
    Widget::copyFrom(source);
    const auto& other = static_cast<const ScrollView&>(source);
    // Settings are copied, but not the offset or a running motion.
    _givenInnerSize = other._givenInnerSize;
    _direction = other._direction;
    _bounces = other._bounces;
    _scrollEnabled = other._scrollEnabled;
}

void ScrollView::copyChildrenFrom(const Widget& source) {
    const auto& other = static_cast<const ScrollView&>(source);
    // The constructor has already made a container, so the children are copied into that one
    // rather than added to the view.
    _container->copyChildrenFrom(*other._container);
    resizeContainer(other.getInnerSize());
}

}  // namespace qx
