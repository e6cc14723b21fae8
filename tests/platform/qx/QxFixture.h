/*
 * Lets a test write a layout, load it into a fresh screen and play a finger on it. open() builds
 * the screen that rectOf() measures, and tap() and drag() send touch phases to the director's
 * input. Time passes only through run(), and handlers made by note() collect what they hear until
 * takeHeard() empties the list.
 */
#pragma once

#include "base/Clock.h"
#include "base/ContentCache.h"
#include "platform/engine/EngineFixture.h"
#include "platform/qx/UIRoot.h"
#include "platform/qx/WidgetManager.h"

inline void PrintTo(const Rect& rect, std::ostream* out) {
    *out << fmt::format("({}, {}) {} x {}", rect.x, rect.y, rect.width, rect.height);
}

/// Widgets over layouts that the test writes, touched through the director's input.
class QxFixture : public EngineFixture {
protected:
    /// Write styles and included layouts first.
    Ref<UIRoot> open(std::string_view xml) {
        write("ui/feature/test.ui", xml);
        // Both go before the new manager is made, so a second open() in one test starts from an
        // empty root and the newly written files.
        context.remove(typeKey<ContentCache>());
        context.remove(typeKey<WidgetManager>());
        screen = context.emplace<WidgetManager>().getRootWidget()->createChild<UIRoot>("screen");
        screen->load("ui/test.ui");
        return screen;
    }

    Rect rectOf(std::string_view path) const { return screen->find(path)->getScreenRect(); }

    void run(double seconds) {
        // Time passes in whole frames: 0.05 runs three of them. The clock moves first, so that
        // each frame sees its own time.
        for (; seconds > 0; seconds -= 0.02) {
            clock.advance(0.02);
            director.frame(0.02);
        }
    }
    void touch(TouchEvent::Phase phase, Vec2 point) { director.input().touches.send({phase, point}); }
    void tap(Vec2 point) {
        touch(TouchEvent::Phase::Began, point);
        touch(TouchEvent::Phase::Ended, point);
    }
    void tap(const Ref<Widget>& widget) { tap(widget->getScreenRect().center()); }
    /// Over a fifth of a second; a finger that rests before it lifts flings nothing.
    void drag(Vec2 from, Vec2 by, double rest = 0.2) {
        touch(TouchEvent::Phase::Began, from);
        for (int step = 1; step <= 10; ++step) {
            run(0.02);
            touch(TouchEvent::Phase::Moved, from + by * step / 10);
        }
        run(rest);
        touch(TouchEvent::Phase::Ended, from + by);
    }

    WidgetHandler note(std::string text) {
        return detached([this, text] { heard.push_back(text); });
    }
    std::vector<std::string> takeHeard() { return std::exchange(heard, {}); }

    VirtualClock& clock = context.emplace<Clock, VirtualClock>();
    Ref<UIRoot> screen;
    std::vector<std::string> heard;
};
