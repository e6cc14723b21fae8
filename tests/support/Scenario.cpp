/*
 * Turns each registered scenario into tests: one per screen size that inspects the layout, and one
 * that taps the controls. An inspection opens the screen on its own client, takes a picture,
 * checks texts, buttons and touches, and finally closes everything to see whether anything stays
 * alive. Checks mostly report with ADD_FAILURE, so one run can list several faults of a screen.
 * Widgets are looked up again between steps, because scrolling and tapping can replace them.
 */
#include "support/Scenario.h"

#include <regex>

#include "core/GameHooks.h"
#include "core/ui/TouchFeedback.h"
#include "platform/qx/Label.h"
#include "platform/qx/Picturebox.h"
#include "platform/qx/ScrollView.h"
#include "platform/qx/StateContainer.h"
#include "platform/qx/WidgetManager.h"
#include "support/OpenScreen.h"
#include "support/Steps.h"

namespace {

struct ScreenSize {
    std::string_view name;
    Size size;
};
constexpr ScreenSize kSizes[] = {{"phone", kPhone}, {"tall", kTallPhone}, {"tablet", kTablet}};

// Climbs from the widget itself to the root. A null widget gives false, so the result of a hit
// test that met nothing can be passed in directly.
template <class Predicate>
bool isAtOrBelow(Ref<Widget> widget, Predicate matches) {
    for (; widget; widget = widget->getParentWidget())
        if (matches(widget)) return true;
    return false;
}

/// A label without a width grows with the text that code gives it, but what stands beside it stays where it was.
void checkNeighbours(const Ref<Label>& label) {
    constexpr double kSlack = 4;
    // Picks out labels that are about as wide as their text; one with clearly more room has a
    // width of its own.
    const auto isText = [](const Ref<Label>& text) {
        return text && !text->getPlainText().empty() && text->getWidth() < text->getTextSize().width + kSlack;
    };
    if (!isText(label)) return;
    const Rect box = label->getBoundingBox();
    for (const Ref<Widget>& other : label->getParentWidget()->getChildWidgets()) {
        // A different z-order is taken for deliberate overlap.
        if (other == label || !other->isVisible() || other->getZOrder() != label->getZOrder()) continue;
        const Rect beside = other->getBoundingBox();
        const bool isInLine = std::abs(box.center().y - beside.center().y) < kSlack;
        // Looks only at neighbours to the right, so a pair is reported from its left label. With a
        // neighbour at x = 200, a label from 100 to 203 passes, and one that reaches 208 is
        // reported.
        const bool runsInto = box.x < beside.x + kSlack && box.right() > beside.x + kSlack;
        if (isInLine && runsInto && (other->getType() == "Button" || isText(other.as<Label>())))
            ADD_FAILURE() << label->describe() << " runs into " << other->getName()
                          << "; give it a width, or restack its row: " << label->getPlainText();
    }
}

void checkText(const Ref<Label>& label) {
    // Finds numbered placeholders such as `{0}`, but not a bare `{}`. The word boundary keeps
    // `<br` apart from longer words such as `<bread`.
    static const std::regex kLeftover(R"(\{\d+\}|%[ds]|</?(font|text|image|img|br)\b)");
    const std::string text = label->getPlainText();
    if (text.empty()) return;
    if (std::regex_search(text, kLeftover))
        ADD_FAILURE() << label->describe() << " shows a placeholder or markup: " << text;
    if (const Size box = label->getSize(), needed = label->getTextSize(); label->overflowsBox())
        ADD_FAILURE() << fmt::format("{} is {:.0f} x {:.0f}, but needs {:.0f} x {:.0f} for: {}", label->describe(),
                                     box.width, box.height, needed.width, needed.height, text);
    checkNeighbours(label);

    // What lies in a scroll view or a clipping widget may stand outside the screen, since it can
    // be scrolled in or is cut off.
    const bool mayLeaveScreen =
        isAtOrBelow(label, [](const Ref<Widget>& outer) { return outer.as<ScrollView>() || outer->clipsToBounds(); });
    const Rect box = label->getScreenRect();
    const Size screen = Game().getFrameSize();
    const bool onScreen = box.x > -2 && box.y > -2 && box.right() < screen.width + 2 && box.top() < screen.height + 2;
    if (!onScreen && !mayLeaveScreen) ADD_FAILURE() << label->describe() << " lies off the screen with: " << text;
}

void checkReachable(const Ref<Widget>& control) {
    // A control that is no longer running is passed over, and so is one for which `reach` finds a
    // point to touch.
    if (!control->isRunning() || TestGame::reach(control)) return;  // scrolling may have recycled its row
    const Ref<Widget> cover = WidgetManager::get().hitTest(control->getScreenRect().center());
    // An overlay is allowed to cover controls, so only other covers are reported.
    if (isAtOrBelow(cover, [](const Ref<Widget>& outer) { return outer->isOverlay(); })) return;
    ADD_FAILURE() << "a touch cannot reach " << control->describe() << "; it meets "
                  << (cover ? cover->describe() : "nothing");
}

/// The bars and the chat button lie over the screens. A control may reach below their edge, but not with its middle,
/// unless the player can scroll it away from there.
void checkMiddle(const Ref<Widget>& control) {
    const auto floats = [](const Ref<Widget>& widget) {
        return contains(std::array{"btn_chat", "ui/mainui_topleft.ui", "ui/mainui_bottom.ui"}, widget->getName());
    };
    const auto scrolls = [](const Ref<Widget>& widget) { return widget.as<ScrollView>(); };
    // The bars' own controls are left out, as they would otherwise count as covered by their own
    // bar.
    if (!control->isRunning() || isAtOrBelow(control, floats) || isAtOrBelow(control, scrolls)) return;
    const Ref<Widget> cover = WidgetManager::get().hitTest(control->getScreenRect().center());
    if (isAtOrBelow(cover, floats))
        ADD_FAILURE() << cover->describe() << " covers the middle of " << control->describe();
}

/// What a notch and the home bar cover must not matter: of a title's frame, say, only the edge may lie there.
void checkNotch(const Ref<Widget>& widget) {
    // Coordinates count upwards from the bottom edge, so the notch has the large y and the home
    // bar the small one.
    constexpr Rect kNotch{249, 2346, 627, 90}, kHomeBar{361, 24, 403, 15};  // on the tall phone
    constexpr double kMostHidden = 0.3, kLargestPicture = 300;
    const Rect box = widget->getScreenRect();
    const auto label = widget.as<Label>();
    // Labels matter when they have text. Other widgets matter when they are controls or pictures
    // less than 300 high; larger pictures pass as backgrounds.
    const bool matters = label ? !label->getPlainText().empty()
                               : isControl(widget) || (widget.as<qx::Picturebox>() && box.height < kLargestPicture);
    const auto scrolls = [](const Ref<Widget>& outer) { return outer.as<ScrollView>() || outer->clipsToBounds(); };
    if (!matters || isAtOrBelow(widget, scrolls)) return;
    for (const Rect& hole : {kNotch, kHomeBar}) {
        // The height that both share, negative when they do not meet. A label 60 high at y = 2320
        // has 34 behind the notch, more than the 18 allowed; at y = 2300 it has 14 and passes. The
        // home bar is 15 high, so it can only fail widgets lower than 50.
        const double hidden = std::min(box.top(), hole.top()) - std::max(box.y, hole.y);
        if (box.x < hole.right() && hole.x < box.right() && hidden > kMostHidden * box.height)
            ADD_FAILURE() << widget->describe() << " lies behind the notch or the home bar; see ScreenPlacement.h";
    }
}

/// A button that nobody listens to looks broken. Only the face of a chosen tab has nothing to do.
void checkAnswers(const Ref<Widget>& control) {
    constexpr std::array kEvents{WidgetEvent::Clicked, WidgetEvent::TouchBegan, WidgetEvent::TouchEnded};
    // Edit boxes and other controls are not asked for a handler. A button directly in a
    // StateContainer is exempt as the face of a tab.
    if (control->getType() != "Button" || control->getParentWidget().as<StateContainer>()) return;
    const bool isHeard =
        std::ranges::any_of(kEvents, [&](WidgetEvent event) { return control->hasEventHandler(event); });
    EXPECT_TRUE(isHeard) << "nothing answers a tap on " << control->describe();
}

void checkPress(const Ref<Widget>& widget) {
    constexpr double kLargestButton = 300;
    if (!movesWhenPressed(*widget)) return;
    // Both limits must be exceeded: 320 high and 400 wide passes, 320 high and 500 wide does not.
    if (widget->getHeight() > kLargestButton && widget->getWidth() > 1.5 * kLargestButton)
        ADD_FAILURE() << widget->describe() << " moves as a whole when it is pressed; it needs scale_disabled";
    if (widget->getScale() != 1)
        ADD_FAILURE() << widget->describe() << " has a scale, which a tap resets to 1; give it a size instead";
}

/// An icon in a row lets touches through, so where the row answers taps too, one tap does two things.
void checkTapIsForOne(const Ref<Widget>& control) {
    if (control->isSwallowTouches() || !control->isRunning()) return;
    const std::vector<Ref<Widget>> touched = WidgetManager::get().hitTestAll(control->getScreenRect().center());
    // When something else is hit first, the tap does not belong to this control and says nothing
    // about it.
    if (touched.empty() || touched.front() != control) return;
    for (const Ref<Widget>& beneath : touched | std::views::drop(1))
        if (beneath->hasClickHandler() || beneath->hasEventHandler(WidgetEvent::TouchEnded))
            ADD_FAILURE() << "a tap on " << control->describe() << " also presses " << beneath->describe();
}

void checkNothingOutlivesIt(OpenScreen& screen) {
    std::vector<WeakRef<Widget>> widgets;
    // Takes the whole tree, so hidden widgets must go as well. Weak references keep the check
    // itself from holding them alive.
    for (const Ref<Widget>& widget : screen.view->getRoot()->collectTree()) widgets.emplace_back(widget);
    // Gives up the Ref that OpenScreen holds, which would otherwise keep the view alive.
    // `screen.view` is null from here on.
    const WeakRef<BaseView> view = std::exchange(screen.view, nullptr);

    Game().doBackLogin();
    const auto isGone = [&] { return view.expired() && std::ranges::all_of(widgets, &WeakRef<Widget>::expired); };
    if (screen.game.advanceUntil(isGone, 5)) return;
    EXPECT_TRUE(view.expired()) << "the view outlives its closing: a Ref to it, or a `bind` of it, is still stored";
    // FAIL returns from the function, so only the first surviving widget is named.
    for (const WeakRef<Widget>& widget : widgets)
        if (const Ref<Widget> alive = widget.lock()) FAIL() << alive->describe() << " outlives its view";
}

void inspect(const Scenario& scenario, const ScreenSize& size) {
    OpenScreen screen(scenario, size.size);
    // The picture comes before the checks, because `checkReachable` may scroll. The phone's has
    // the plain name, the others add their size, as in `BagView_chips.tall`.
    screen.game.shot(size.size == kPhone ? nameOf(scenario) : fmt::format("{}.{}", nameOf(scenario), size.name));
    for (const Ref<Widget>& widget : screen.widgets())
        if (const Ref<Label> label = widget.as<Label>()) checkText(label);
    for (const auto& entry : screen.controls()) checkAnswers(entry.second);
    for (const Ref<Widget>& widget : screen.widgets()) checkPress(widget);
    for (const Ref<Widget>& widget : screen.widgets()) {
        // The list was taken before the loop, and an earlier `checkReachable` may have scrolled,
        // so each widget is tested again before use.
        if (!widget->isVisibleInTree() || !isControl(widget)) continue;
        checkMiddle(widget);
        checkReachable(widget);
        checkTapIsForOne(widget);
    }
    if (size.size == kTallPhone && GameHooks::get().isIphoneBorder())
        for (const Ref<Widget>& widget : screen.widgets()) checkNotch(widget);
    // Must stay last, since it closes the screen and clears `screen.view`.
    checkNothingOutlivesIt(screen);
}

/// A tap must not open a screen that what was open before still hides. The tutorial only points at what lies beneath.
void checkNewcomersShow(const std::set<UIName>& openBefore) {
    for (const Ref<BaseView>& opened : Game().UI.getOpenViews()) {
        // Only full screens without a parent that were not open before the tap are newcomers.
        if (!opened->isFullScreen() || opened->getParent() || openBefore.contains(opened->getName())) continue;
        for (const Ref<BaseView>& former : Game().UI.getOpenViews())
            if (openBefore.contains(former->getName()) && !former->getParent() &&
                former->getOrder() > opened->getOrder() && former->getUIDefineData().style != UIStyle::NONE &&
                former->getUIDefineData().style != UIStyle::GUIDE)
                ADD_FAILURE() << former->getName().name << " hides " << opened->getName().name;
    }
}

/// Taps each control once. When earlier taps have covered or removed one, it is tapped on a fresh client.
void tapEveryControl(const Scenario& scenario) {
    std::optional<OpenScreen> screen(std::in_place, scenario, kPhone);
    // Keeps names instead of widgets, because widgets do not survive a change to a fresh client.
    std::vector<std::string> names;
    for (const auto& entry : screen->controls()) names.push_back(entry.first);

    // True while the current client has not been tapped. It saves closing views or starting anew
    // when that could not change the result.
    bool isFresh = true;
    for (const std::string& name : names) {
        SCOPED_TRACE("tapping " + name);
        // Searches the current client at each call, so it also works after `screen` has been
        // replaced.
        const auto pointOfControl = [&] {
            const auto controls = screen->controls();
            return screen->view->isShow() && controls.contains(name) ? TestGame::reach(controls.at(name))
                                                                     : std::nullopt;
        };
        std::optional<Vec2> point = pointOfControl();
        if (!point && !isFresh) {
            // Closing what taps have opened is tried first; a new client is the last resort.
            screen->closeNewcomers();
            point = pointOfControl();
        }
        if (!point && !isFresh) {
            // `emplace` destroys the old client before it builds the new one, so the two never
            // exist together.
            screen.emplace(scenario, kPhone);
            point = pointOfControl();
        }
        // With a point, the tap below uses up the freshness. Without one, the client is untouched,
        // either still or anew, and the next name can use it as it is.
        isFresh = !point;
        if (!point) continue;
        const std::set<UIName> openBefore = openScreens();
        screen->game.tapAt(*point);
        screen->game.settle();
        checkNewcomersShow(openBefore);
    }
}

void addTest(const std::string& name, const char* file, int line, std::function<void()> body) {
    struct Test : testing::Test {
        explicit Test(std::function<void()> body) : body(std::move(body)) {}
        void TestBody() override { body(); }
        std::function<void()> body;
    };
    // GoogleTest calls the factory when the test runs and deletes the object afterwards. The
    // factory holds its own copy of `body`, so the caller's may be gone by then.
    testing::RegisterTest("Screens", name.c_str(), nullptr, nullptr, file, line,
                          [body]() -> testing::Test* { return new Test(body); });
}

}  // namespace

std::vector<Scenario>& allScenarios() {
    // Created at the first call, so scenarios can register during static initialization, whatever
    // the order of the source files.
    static std::vector<Scenario> scenarios;
    return scenarios;
}

bool registerScenario(const Scenario& scenario, const char* file, int line) {
    allScenarios().push_back(scenario);
    // `[=]` copies the scenario and the size into the test, which runs long after this call. A
    // scenario named `BagView_chips` gives `BagView_chips/phone`, `/tall`, `/tablet` and `/taps`.
    for (const ScreenSize& size : kSizes)
        addTest(fmt::format("{}/{}", nameOf(scenario), size.name), file, line, [=] { inspect(scenario, size); });
    addTest(nameOf(scenario) + "/taps", file, line, [=] { tapEveryControl(scenario); });
    return true;
}
