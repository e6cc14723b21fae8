#pragma once

#include <deque>
#include <optional>

#include "platform/engine/Input.h"
#include "platform/qx/ScrollView.h"

namespace qx {

/// Follows one finger at a time. The widgets that it came down on keep it until it lifts, and share it with the scroll
/// views above them; once one of those moves, the touch is no longer a click.
/// The second half of a double tap is none for another screen, which the first half has opened or uncovered.
class TouchRouter {
public:
    struct Hit {
        /// Topmost first.
        std::vector<Ref<Widget>> widgets;
        bool swallowed = false;
    };

    TouchRouter(Widget& root, const EventSet& globalEvents) : _root(root), _globalEvents(globalEvents) {}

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
    };

    /// The last click: where, when, and on which screen.
    struct Click {
        Vec2 point;
        double time = 0;
        WeakRef<Widget> screen;
    };

    static void collect(Node& node, Vec2 point, Hit& hit);
    void cancel();
    static std::vector<Ref<ScrollView>> scrollViewsOf(const Hit& hit);
    void begin(const TouchEvent& event);
    Ref<Widget> screenOf(Ref<Widget> widget) const;
    bool strays(Vec2 point, const Hit& hit) const;
    void move(Vec2 point);
    void drag(Touch& touch, Vec2 step) const;
    void end(bool cancelled);
    void send(const Touch& touch, const Receiver& receiver, WidgetEvent event) const;

    Widget& _root;
    const EventSet& _globalEvents;
    /// Shared, since a handler may end the touch that it is told of.
    std::shared_ptr<Touch> _touch;
    std::optional<Click> _click;
};

}  // namespace qx
