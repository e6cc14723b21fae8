/*
 * Finds widgets as a player would see them and sends touches and keys through the director's
 * input. A search goes through the screens from the top down and stops at the first that has a
 * match, so widgets of a covered screen turn up only when those above have none. A tap turns the
 * widget into a point that a touch really reaches, sends the touch there and runs a few frames for
 * the reply. A widget that is hidden or stays covered fails the test with a message that says what
 * was in the way.
 */
#include "platform/engine/Director.h"
#include "platform/qx/EditBox.h"
#include "platform/qx/Label.h"
#include "platform/qx/WidgetManager.h"
#include "support/TestGame.h"
#include "support/VisibleWidgets.h"

namespace {

constexpr int kFramesForAReply = 3;

void sendTouch(TouchEvent::Phase phase, Vec2 point) {
    Director::get().input().touches.send({phase, point});
}

// Matches from the right: "wt_panel.btn_show" needs a widget called btn_show with wt_panel
// somewhere above it, not necessarily as its direct parent. Without a dot, rfind gives npos, and
// npos + 1 wraps to 0, so the whole path is compared.
bool matchesPath(const Widget& widget, std::string_view path) {
    const std::size_t dot = path.rfind('.');
    if (widget.getName() != path.substr(dot + 1)) return false;
    if (dot == path.npos) return true;
    for (auto outer = widget.getParentWidget(); outer; outer = outer->getParentWidget())
        if (matchesPath(*outer, path.substr(0, dot))) return true;
    return false;
}

/// The visible widgets that pass the test, of the topmost screen that has any, in reading order.
std::vector<Ref<Widget>> topmostMatches(const std::function<bool(const Widget&)>& matches) {
    const std::vector<Ref<Widget>> screens = WidgetManager::get().getRootWidget()->getChildWidgets();
    for (const Ref<Widget>& screen : screens | std::views::reverse) {
        std::vector<Ref<Widget>> found = visibleWidgets(screen);
        std::erase_if(found, [&](const Ref<Widget>& widget) { return !matches(*widget); });
        // Sorts by row from the top, where y is largest, then from the left. Rounding keeps a row
        // together: centers at (300, 500.2) and (100, 499.8) both count as 500, so the one at x =
        // 100 comes first.
        std::ranges::stable_sort(found, {}, [](const Ref<Widget>& widget) {
            const Vec2 center = widget->getScreenRect().center();
            return std::pair(-std::round(center.y), center.x);
        });
        if (!found.empty()) return found;
    }
    return {};
}

/// The widget that answers a touch on this one: itself, or the row or button that it lies in.
Ref<Widget> touchTarget(Ref<Widget> widget) {
    // The nearest touchable widget on the way up wins; if there is none, the widget stands for
    // itself.
    for (Ref<Widget> outer = widget; outer; outer = outer->getParentWidget())
        if (outer->isTouchEnabled()) return outer;
    return widget;
}

}  // namespace

std::vector<Ref<Widget>> TestGame::findAll(std::string_view name) const {
    return topmostMatches([&](const Widget& widget) { return matchesPath(widget, name); });
}

Ref<Widget> TestGame::tryFindWidget(std::string_view path) const {
    return atOr(findAll(path), 0);
}

Ref<Widget> TestGame::findWidget(std::string_view path) const {
    const Ref<Widget> widget = tryFindWidget(path);
    if (!widget) fail("no visible widget is called {}. The screen reads:\n{}", path, screenText());
    return widget;
}

std::string TestGame::text(const Ref<Widget>& widget) {
    std::string lines;
    for (const Ref<Widget>& part : visibleWidgets(widget)) {
        const Ref<Label> label = part.as<Label>();
        // Empty labels are skipped, so they leave no blank lines.
        if (label && !label->getPlainText().empty()) lines += (lines.empty() ? "" : "\n") + label->getPlainText();
    }
    return lines;
}

std::string TestGame::screenText() const {
    return text(WidgetManager::get().getRootWidget());
}

std::optional<Vec2> TestGame::reach(const Ref<Widget>& widget) {
    // Scrolling comes first, because the box measured below would otherwise be out of date.
    widget->scrollIntoView();
    const Ref<Widget> target = touchTarget(widget);
    const Rect box = widget->getScreenRect();
    const Rect screen{0, 0, Game().getFrameSize().width, Game().getFrameSize().height};
    std::optional<Vec2> onChild;
    // Tries 25 points, the center first and the edges last, so that a partly covered widget can
    // still be hit. For a box at x = 100 that is 200 wide, the columns are 200, 140, 260, 106 and
    // 294.
    for (const double y : {0.5, 0.2, 0.8, 0.03, 0.97}) {
        for (const double x : {0.5, 0.2, 0.8, 0.03, 0.97}) {
            const Vec2 point{box.x + box.width * x, box.y + box.height * y};
            // Points outside the frame are passed over, since a player could not touch there.
            if (!screen.contains(point)) continue;
            const std::vector<Ref<Widget>> hits = WidgetManager::get().hitTestAll(point);
            if (std::ranges::find(hits, target) != hits.end() && widget->isTouchEnabled()) return point;
            // A placeholder is tapped through the cell that it holds, a caption through its button.
            const bool hitsPart = !hits.empty() && !widget->isTouchEnabled() &&
                                  (widget->contains(*hits.front()) || std::ranges::find(hits, target) != hits.end());
            if (hitsPart && !onChild) onChild = point;
        }
    }
    return onChild;
}

Vec2 TestGame::touchPoint(const Ref<Widget>& widget) {
    // A hidden widget fails at once; only one that is shown but not yet reachable is worth the
    // wait below.
    require(widget->isVisibleInTree() && widget->isRunning(), "{} is hidden", widget->describe());
    std::optional<Vec2> point;
    // A screen may still be sliding in or popping out.
    advanceUntil([&] { return (point = reach(widget)).has_value(); }, 0.5);
    if (point) return *point;
    // Looked up only for the message, to name what lies over the center.
    const Ref<Widget> cover = WidgetManager::get().hitTest(widget->getScreenRect().center());
    fail("a touch cannot reach {}; it meets {}", widget->describe(), cover ? cover->describe() : "nothing");
}

void TestGame::tap(const Ref<Widget>& widget) {
    tapAt(touchPoint(widget));
}

void TestGame::tapText(std::string_view text) {
    const auto labels = topmostMatches([&](const Widget& widget) {
        const auto* label = dynamic_cast<const Label*>(&widget);
        // Compares the whole text, so "OK" does not find "OK, go".
        return label && label->getPlainText() == text;
    });
    if (labels.empty()) fail("nothing reads \"{}\". The screen reads:\n{}", text, screenText());
    tap(labels.front());
}

void TestGame::holdAt(Vec2 point, double seconds) {
    sendTouch(TouchEvent::Phase::Began, point);
    // With zero seconds, press and release fall into the same frame, a tap; otherwise time runs
    // while the finger is down, as a long press needs.
    if (seconds > 0) advance(seconds);
    sendTouch(TouchEvent::Phase::Ended, point);
    frames(kFramesForAReply);
}

void TestGame::drag(Vec2 from, Vec2 to, double seconds) {
    // A drag of 0.25 seconds makes 15 moves, one per frame. At least two are sent, even for a drag
    // that takes no time.
    const int steps = std::max(2, static_cast<int>(seconds * 60));
    sendTouch(TouchEvent::Phase::Began, from);
    for (int step = 1; step <= steps; ++step) {
        frame(seconds / steps);
        // The last step equals steps, so the final move arrives at the target before the release.
        sendTouch(TouchEvent::Phase::Moved, from + (to - from) * step / steps);
    }
    sendTouch(TouchEvent::Phase::Ended, to);
    frames(kFramesForAReply);
}

void TestGame::type(std::string_view path, std::string_view text) {
    // The tap gives the box the focus, and End puts the caret behind the text, so that the
    // backspaces remove all of it.
    tap(path);
    Input& input = Director::get().input();
    input.keys.send({KeyCode::End});
    for (std::size_t left = find<EditBox>(path)->getText().size(); left > 0; --left)
        input.keys.send({KeyCode::Backspace});
    input.text.send({std::string(text)});
    frames(1);
}

void TestGame::press(KeyCode key) {
    // Sends the key down and then up, with no frame in between.
    for (const bool pressed : {true, false}) Director::get().input().keys.send({key, pressed});
    frames(kFramesForAReply);
}
