/*
 * Turns raw touch and wheel input into widget events and scroll movement. hitTest() gathers the
 * widgets under a point; begin() fixes them as the receivers of one touch, move() tells them first
 * and then lets drag() hand the finger to a scroll view, and end() settles the fling and the
 * clicks. They share _touch, which a handler may replace or clear while they run, so they hold a
 * pointer of their own and compare it before sending on.
 */
#include "platform/qx/TouchRouter.h"

#include <algorithm>

#include "base/Clock.h"
#include "platform/qx/UIRoot.h"

namespace qx {
namespace {

/// Design units that a finger travels before a list follows it.
constexpr double kDragThreshold = 20;
/// The seconds before a release from which the speed of a fling is taken.
constexpr double kFlingWindow = 0.1;
/// The seconds between the halves of a double tap.
constexpr double kDoubleTapPause = 0.25;

double now() {
    const Clock* clock = Clock::tryGet();
    return clock ? clock->elapsed() : 0;
}

}  // namespace

// The point comes in the parent's space and is carried into each node's own. Children go last to
// first, so hits come out topmost first, and a swallowing hit keeps both the siblings behind it
// and its ancestors from being added. A node that does not clip can still be hit through children
// outside its bounds.
void TouchRouter::collect(Node& node, Vec2 point, Hit& hit) {
    if (!node.isVisible()) return;
    const Vec2 local = node.getNodeToParentTransform().inverse().apply(point);
    const Size size = node.getContentSize();
    if (node.clipsToBounds() && !Rect{0, 0, size.width, size.height}.contains(local)) return;

    const auto& children = node.getChildren();
    for (auto child = children.rbegin(); child != children.rend() && !hit.swallowed; ++child)
        collect(**child, local, hit);

    Widget* widget = hit.swallowed ? nullptr : asWidget(&node);
    if (!widget || !(widget->isTouchEnabled() || widget->blocksTouches())) return;
    if (!widget->touchArea().contains(local)) return;
    // A tap on something that answers it is none on the background behind.
    const bool isAnswered = std::ranges::any_of(hit.widgets, &Widget::hasClickHandler);
    if (!isAnswered || widget->getType() != UIRoot::kType) hit.widgets.push_back(refOf(*widget));
    // Set even when the root was left out above, so a masked root still swallows.
    hit.swallowed = widget->isSwallowTouches() || widget->blocksTouches();
}

TouchRouter::Hit TouchRouter::hitTest(Vec2 screenPoint) const {
    Hit hit;
    if (const Node* scene = _root.getParent()) collect(_root, scene->convertToNodeSpace(screenPoint), hit);
    return hit;
}

std::vector<Ref<ScrollView>> TouchRouter::scrollViewsOf(const Hit& hit) {
    std::vector<Ref<ScrollView>> views;
    for (const Ref<Widget>& widget : hit.widgets)
        for (Ref<Widget> above = widget; above; above = above->getParentWidget())
            if (const auto view = above.as<ScrollView>(); view && view->answersPlayer())
                if (std::ranges::find(views, view) == views.end()) views.push_back(view);
    return views;
}

bool TouchRouter::handle(const WheelEvent& event) {
    const Hit hit = hitTest(event.position);
    const double notches = event.delta.y != 0 ? -event.delta.y : event.delta.x;
    const std::vector<Ref<ScrollView>> views = scrollViewsOf(hit);
    // A list of rows rather than the strip of awards inside a row.
    auto view = std::ranges::find_if(views, [](const Ref<ScrollView>& view) { return !view->isHorizontal(); });
    // A vertical wheel falls back to the innermost view when only horizontal ones are there; a
    // purely sideways wheel takes the innermost at once.
    if (view == views.end() || event.delta.y == 0) view = views.begin();
    if (view != views.end() && notches != 0 && !_touch) (*view)->onWheel(notches);
    return hit.swallowed;
}

bool TouchRouter::handle(const TouchEvent& event) {
    using enum TouchEvent::Phase;
    // A second finger sends no events, but its press still reports whether something under it
    // would swallow it.
    if (_touch && _touch->id != event.id) return event.phase == Began && hitTest(event.position).swallowed;
    if (event.phase == Began) begin(event);
    const std::shared_ptr<Touch> touch = _touch;
    if (!touch) return event.phase == Began;  // a handler has cancelled it
    // A lift in place adds no sample, which lets end() notice that the finger had rested.
    if (event.phase == Moved || (event.phase == Ended && event.position != touch->point)) move(event.position);
    if (event.phase == Ended || event.phase == Cancelled) end(event.phase == Cancelled);
    return touch->swallowed;
}

void TouchRouter::cancel() {
    end(true);
}

Ref<Widget> TouchRouter::screenOf(Ref<Widget> widget) const {
    while (const Ref<Widget> parent = widget->getParentWidget()) {
        if (parent.get() == &_root) break;
        widget = parent;
    }
    return widget;
}

bool TouchRouter::strays(Vec2 point, const Hit& hit) const {
    return _click && !hit.widgets.empty() && now() - _click->time < kDoubleTapPause &&
           (point - _click->point).length() <= kDragThreshold * _root.getScale() &&
           screenOf(hit.widgets.front()) != _click->screen.lock();
}

void TouchRouter::begin(const TouchEvent& event) {
    cancel();
    Hit hit = hitTest(event.position);
    // Only the widgets are dropped; the touch still reports itself swallowed as the hit did.
    if (strays(event.position, hit)) hit.widgets.clear();
    const auto touch = _touch = std::make_shared<Touch>(Touch{event.id, event.position, event.position});
    touch->swallowed = hit.swallowed;
    touch->samples.push_back({event.position, now()});
    // Disabled widgets are kept too, so that a click on them can be sent as DisabledClicked.
    for (const Ref<Widget>& widget : hit.widgets)
        if (widget->isTouchEnabled())
            touch->receivers.push_back({widget, widget->getScreenRect(), widget->isEnabledInTree()});
    if (!hit.widgets.empty() && !hit.widgets.front()->keepsDrags()) touch->scrollViews = scrollViewsOf(hit);
    for (const Ref<ScrollView>& view : touch->scrollViews)
        if (view->hold()) touch->mayClick = false;

    if (touch->receivers.empty())
        _globalEvents.fire(WidgetEvent::TouchBegan, {.point = touch->point, .startPoint = touch->start});
    for (const Receiver& receiver : touch->receivers)
        if (_touch == touch) send(*touch, receiver, WidgetEvent::TouchBegan);
}

void TouchRouter::move(Vec2 point) {
    const std::shared_ptr<Touch> touch = _touch;
    const Vec2 step = point - std::exchange(touch->point, point);
    touch->samples.push_back({point, now()});
    while (touch->samples.size() > 2 && now() - touch->samples.front().time > kFlingWindow) touch->samples.pop_front();
    // The widgets come first: one that starts a drag of its own may stop its list from scrolling.
    for (const Receiver& receiver : touch->receivers)
        if (_touch == touch) send(*touch, receiver, WidgetEvent::TouchMoved);
    if (_touch == touch) drag(*touch, step);
}

// Once a view is chosen it keeps the finger until the lift. Before that, the travel must exceed 20
// units times the root's scale, so 10 on the screen at a scale of 0.5; the innermost view that can
// move that way wins.
void TouchRouter::drag(Touch& touch, Vec2 step) const {
    if (touch.dragged) return touch.dragged->dragBy(step);
    const Vec2 travel = touch.point - touch.start;
    if (travel.length() <= kDragThreshold * _root.getScale()) return;
    const auto view = std::ranges::find_if(touch.scrollViews, [&](const auto& view) { return view->canDrag(travel); });
    if (view == touch.scrollViews.end()) return;
    touch.dragged = *view;
    touch.mayClick = false;
    // The whole travel, not just the last step, so that the content catches up with the finger.
    touch.dragged->dragBy(travel);
}

void TouchRouter::end(bool cancelled) {
    // Taken out first, so that a touch started by a handler is kept and a nested end() finds
    // nothing.
    const std::shared_ptr<Touch> touch = std::exchange(_touch, nullptr);
    if (!touch) return;
    if (touch->dragged) {
        // The speed is averaged from the oldest sample: 50 units in 0.1 s give 500 a second. A
        // finger that has rested for 0.1 s or longer lets go with none.
        const double seconds = now() - touch->samples.front().time;
        const bool flung = !cancelled && seconds > 0 && now() - touch->samples.back().time < kFlingWindow;
        touch->dragged->release(flung ? (touch->point - touch->samples.front().point) / seconds : Vec2());
    }
    // Before the handlers, which may close the screen.
    if (touch->mayClick && !cancelled && !touch->receivers.empty())
        _click = Click{touch->point, now(), screenOf(touch->receivers.front().widget)};
    for (const Receiver& receiver : touch->receivers) {
        Widget& widget = *receiver.widget;
        // Once a view has been dragged, the other receivers get TouchLeaved wherever the finger
        // is.
        const bool scrolledAway = touch->dragged && touch->dragged.get() != &widget;
        const bool inside = !cancelled && !scrolledAway &&
                            (receiver.pressedArea.contains(touch->point) || widget.containsScreenPoint(touch->point));
        send(*touch, receiver, inside ? WidgetEvent::TouchEnded : WidgetEvent::TouchLeaved);
        // Looked up again because the TouchEnded handler may have hidden, removed or disabled the
        // widget. One that was disabled at the press, or is now, gets DisabledClicked.
        if (inside && touch->mayClick && widget.isRunning() && widget.isVisibleInTree() && widget.isTouchEnabled())
            send(*touch, {receiver.widget, {}, receiver.enabled && widget.isEnabledInTree()}, WidgetEvent::Clicked);
    }
}

// Global listeners hear of it first, for disabled widgets too. Then the widget's own reaction runs
// before its handlers, so those of a slider see the new value.
void TouchRouter::send(const Touch& touch, const Receiver& receiver, WidgetEvent event) const {
    Widget& widget = *receiver.widget;
    if (widget.isDestroyed()) return;
    const WidgetEventArgs args{receiver.widget, receiver.widget, touch.point, touch.start};
    _globalEvents.fire(event, args);
    if (receiver.enabled) {
        guard([&] { widget.onTouch(event, touch.point); });
        widget.fireEvent(event, args);
    } else if (event == WidgetEvent::Clicked) {
        widget.fireEvent(WidgetEvent::DisabledClicked, args);
    }
}

}  // namespace qx
