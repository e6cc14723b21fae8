/*
 * Sorts a touch into tap, long press or drag with one small state machine shared by the widgets
 * bound here. A touch begins undecided and starts a timer; the timer or a move past the drag
 * distance settles it, whichever comes first. If neither does, the click after the release makes
 * it a tap.
 */
#include "package/common/LongPress.h"

#include "core/GameMode.h"
#include "core/utils/ScreenAdapter.h"
#include "platform/qx/Widget.h"

namespace {

/// The one touch on the screen. It is kept apart from its widget, whose handlers a redraw may replace.
class Press : public LazyService<Press> {
public:
    enum class Phase { Over, Undecided, Dragging };

    void enter(Phase phase) {
        _phase = phase;
        // Each change of phase also stops the timer, so no long press can fire once a drag has
        // begun.
        Game().Timer.stopDelayCallback(std::exchange(_wait, nullptr));
    }

    void begin(Widget& widget, const PressHandlers& handlers) {
        enter(Phase::Undecided);
        const auto onHeld = [this, &widget, onLongPress = handlers.onLongPress] {
            // Comes before the handler, so the release and the click that follow a long press find
            // the touch over and do nothing.
            enter(Phase::Over);
            if (widget.isRunning()) onLongPress();
        };
        _wait = Game().Timer.delayCallback(handlers.seconds, widget.whileAlive(onHeld));
    }

    void move(const WidgetEventArgs& touch, const PressHandlers& handlers) {
        // Brings the distance to the scale of the layout: at a scale of 2, a finger has to go more
        // than 40 to pass a `dragDistance` of 20.
        const Vec2 moved = (touch.point - touch.startPoint) / ScreenAdapter::get().UIScale;
        if (_phase == Phase::Undecided && std::max(std::abs(moved.x), std::abs(moved.y)) > handlers.dragDistance) {
            enter(Phase::Dragging);
            handlers.onDragBegan(touch.point);
        }
        // Not an alternative to the branch above: the move that starts a drag is also reported as
        // its first step, unless `onDragBegan` has cancelled the press.
        if (_phase == Phase::Dragging) handlers.onDragMoved(touch.point);
    }

    /// One that is still undecided stays so, for the click that follows.
    void end(const WidgetEventArgs& touch, const PressHandlers& handlers) {
        // Entering the same phase again is there to stop the timer.
        if (_phase != Phase::Dragging) return enter(_phase);
        enter(Phase::Over);
        handlers.onDragEnded(touch.point);
    }

    void click(const PressHandlers& handlers) {
        // The phase is over before `onTap` runs, so the handler finds no touch under way.
        if (std::exchange(_phase, Phase::Over) == Phase::Undecided) handlers.onTap();
    }

private:
    Phase _phase = Phase::Over;
    Ref<Action> _wait;
};

}  // namespace

void bindPress(const Ref<Widget>& widget, const PressHandlers& handlers) {
    const auto on = [&widget](WidgetEvent event, auto handler) {
        widget->setEventHandler(event, widget->whileAlive(handler));
    };
    using Touch = const WidgetEventArgs&;
    on(WidgetEvent::TouchBegan, [&self = *widget, handlers] { Press::get().begin(self, handlers); });
    on(WidgetEvent::TouchMoved, [handlers](Touch touch) { Press::get().move(touch, handlers); });
    for (const WidgetEvent end : {WidgetEvent::TouchEnded, WidgetEvent::TouchLeaved})
        on(end, [handlers](Touch touch) { Press::get().end(touch, handlers); });
    on(WidgetEvent::Clicked, [handlers] { Press::get().click(handlers); });
}

void cancelPress() {
    Press::get().enter(Press::Phase::Over);
}
