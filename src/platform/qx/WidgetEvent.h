#pragma once

#include <memory>
#include <string>
#include <vector>

#include "base/Callback.h"
#include "base/Geometry.h"
#include "platform/qx/Fwd.h"

namespace qx {

/// A touch gives TouchBegan, any number of TouchMoved, and then exactly one of TouchEnded and TouchLeaved.
enum class WidgetEvent : unsigned char {
    Clicked,          ///< After TouchEnded, unless the touch scrolled a list.
    DisabledClicked,  ///< All that a disabled widget reports.
    TouchBegan,
    TouchMoved,   ///< Also outside the widget, while it is hidden, and while its list scrolls.
    TouchEnded,   ///< Released on the widget.
    TouchLeaved,  ///< Released elsewhere, or cancelled.
    Destroy,
    ItemAdd,
    ItemRemove,
    PageIndexChanged,
    ContainerMoved,
    AutoScrollEnded,
    ValueChanged,  ///< The player moved a slider or ticked a box; setters report nothing.
    TextChanged,
    ElementClicked,
};

struct WidgetEventArgs {
    /// Whose event it is. Both are null in the global TouchBegan of a touch that met no widget.
    Ref<Widget> widget, sender;
    /// Touch events: where the touch is and where it began, in screen units.
    Vec2 point, startPoint;
    /// ItemAdd and ItemRemove: the row.
    Ref<Widget> item;
    /// The row or page, from 0.
    int index = 0;
    /// ElementClicked: the element's value.
    std::string value;
    /// ElementClicked: the element's text. TextChanged: the new text.
    std::string text;
};

using WidgetHandler = Callback<void(const WidgetEventArgs&)>;

struct Subscription;

/// One subscription. Letting go of it does not disconnect.
class Connection {
public:
    Connection() = default;
    explicit Connection(std::weak_ptr<Subscription> subscription) : _subscription(std::move(subscription)) {}
    void disconnect();
    bool isConnected() const;

private:
    std::weak_ptr<Subscription> _subscription;
};

/// The handlers of one widget, or the global ones. Handlers may subscribe and disconnect while it fires.
class EventSet {
public:
    Connection subscribe(WidgetEvent event, WidgetHandler handler);
    /// As `subscribe`, in place of the handler that the last `replace` gave this event. An empty one only removes.
    Connection replace(WidgetEvent event, WidgetHandler handler);
    void remove(WidgetEvent event);
    void clear();
    bool has(WidgetEvent event) const;
    bool hasTouchHandler() const;
    /// Runs each handler under its own guard.
    void fire(WidgetEvent event, const WidgetEventArgs& args) const;

private:
    std::vector<std::shared_ptr<Subscription>> _subscriptions;
};

constexpr bool isTouchEvent(WidgetEvent event) {
    return event <= WidgetEvent::TouchLeaved;
}

}  // namespace qx

using qx::WidgetHandler;
