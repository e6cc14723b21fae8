#pragma once

#include <deque>
#include <optional>

#include "platform/engine/Input.h"
#include "platform/qx/ScrollView.h"

namespace qx {

/// Follows one finger at a time. The widgets that it came down on keep it until it lifts, and share it with the scroll
/// views above them; once one of those moves, the touch is no longer a click.
class TouchRouter {
public:
    struct Hit {
        /// Topmost first.
        std::vector<Ref<Widget>> widgets;
        bool swallowed = false;
    };

    TouchRouter(Widget& root, const EventSet& globalEvents) : _root(root), _globalEvents(globalEvents) {}

    /// What a touch there would meet now.
    Hit hitTest(Vec2 screenPoint) const;
    /// These tell whether the widgets swallowed it.
    bool handle(const TouchEvent& event);
    bool handle(const WheelEvent& event);

private:
    struct Receiver {
        Ref<Widget> widget;
        /// Where it was when it was pressed; it shrinks under the finger.
        Rect pressedArea;
        bool enabled;
    };
    struct Sample {
        Vec2 point;
        double time;
    };
    struct Touch {
        int id = 0;
        Vec2 start, point;
        std::vector<Receiver> receivers;
        /// Innermost first.
        std::vector<Ref<ScrollView>> scrollViews;
        Ref<ScrollView> dragged;
        std::deque<Sample> samples;
        bool swallowed = false, mayClick = true;
        const Widget* screen = nullptr;
    };
    struct Click {
        /// Only compared, since the click may have closed it.
        const Widget* screen = nullptr;
        Vec2 point;
        double time = 0;
    };

    static void collect(Node& node, Vec2 point, Hit& hit);
    const Widget* screenOf(const Hit& hit) const;
    bool isHasty(const Hit& hit, Vec2 point) const;
    void cancel();
    static std::vector<Ref<ScrollView>> scrollViewsOf(const Hit& hit);
    void begin(const TouchEvent& event);
    void move(Vec2 point);
    void drag(Touch& touch, Vec2 step) const;
    void end(bool cancelled);
    void send(const Touch& touch, const Receiver& receiver, WidgetEvent event) const;

    Widget& _root;
    const EventSet& _globalEvents;
    /// Shared, since a handler may end the touch that it is told of.
    std::shared_ptr<Touch> _touch;
    std::optional<Click> _lastClick;
};

}  // namespace qx
