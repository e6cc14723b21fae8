/*
 * Sets up the root widget at a scale that fits the frame, and passes input from the director on to
 * widgets. Touches and the wheel go to the touch router, keys and text to the focus. The focus is
 * a weak reference, so it does not keep its widget alive. It is checked when a key or text
 * arrives, not when the widget is hidden.
 */
#include "platform/qx/WidgetManager.h"

#include <algorithm>

#include "platform/engine/Director.h"
#include "platform/qx/ScrollView.h"
#include "platform/qx/TouchRouter.h"
#include "platform/qx/layout/LayoutLibrary.h"

namespace qx {
namespace {

/// Typing goes to the focus before the game's own keys hear it.
constexpr int kFocusPriority = 100;

}  // namespace

WidgetManager::WidgetManager()
    : _layouts(std::make_unique<LayoutLibrary>()), _touches(std::make_unique<TouchRouter>(*_root, _globalEvents)) {
    const Size frame = Director::get().getFrameSize();
    _root->setAnchorPoint(0, 0);
    // A frame of 1080 by 2400 gives min(1.5, 1.875) = 1.5, and so a root of 720 by 1600 design
    // units.
    setUIScale(std::min(frame.width / kDesignSize.width, frame.height / kDesignSize.height));
    Director::get().getRunningScene()->addChild(_root);
    listenToInput();
}

// The input listeners capture this manager and are tied to the root by `whileAlive`, so the root
// goes while the members they use still exist.
WidgetManager::~WidgetManager() {
    _root->destroy();
}

void WidgetManager::listenToInput() {
    Input& input = Director::get().input();
    input.touches.listen(_root->whileAlive([this](const TouchEvent& touch) {
        // Runs before the router handles the touch, so a focus that a touch handler sets is not
        // dropped again by the same touch.
        if (touch.phase == TouchEvent::Phase::Began && getFocus()) {
            const Ref<Widget> touched = hitTest(touch.position);
            if (!touched || !getFocus()->contains(*touched)) setFocus(nullptr);
        }
        return _touches->handle(touch);
    }));
    input.wheel.listen(_root->whileAlive([this](const WheelEvent& wheel) { return _touches->handle(wheel); }));
    input.keys.listen(_root->whileAlive([this](const KeyEvent& key) {
        const Ref<Widget> focus = checkedFocus();
        return focus && focus->onKey(key);
    }),
                      kFocusPriority);
    input.text.listen(_root->whileAlive([this](const TextEvent& text) {
        const Ref<Widget> focus = checkedFocus();
        return focus && focus->onTextInput(text);
    }),
                      kFocusPriority);
}

void WidgetManager::setUIScale(double scale) {
    require(scale > 0, "the UI scale must be above 0");
    const Size frame = Director::get().getFrameSize();
    _root->setScale(scale);
    // The size shrinks as the scale grows, so that the scaled root still covers the frame exactly.
    _root->setSize(frame.width / scale, frame.height / scale);
}

void WidgetManager::loadUIResourceConfig(std::string_view path) {
    _layouts->setStyleSheet(path);
}

std::string WidgetManager::resolveText(int id) const {
    // Without a resolver, id 140 shows as "#140".
    return _textResolver ? _textResolver(id) : fmt::format("#{}", id);
}

std::vector<std::string> WidgetManager::listLayouts() const {
    return _layouts->list();
}

std::vector<int> WidgetManager::getLayoutTextIds(std::string_view layout) const {
    return _layouts->load(layout)->textIds();
}

Connection WidgetManager::subscribeEvent(WidgetEvent event, WidgetHandler handler) {
    return _globalEvents.subscribe(event, std::move(handler));
}

Ref<Widget> WidgetManager::hitTest(Vec2 screenPoint) const {
    return atOr(hitTestAll(screenPoint), 0);
}

std::vector<Ref<Widget>> WidgetManager::hitTestAll(Vec2 screenPoint) const {
    return _touches->hitTest(screenPoint).widgets;
}

bool WidgetManager::isAnyScrollMoving() const {
    // Walks the whole widget tree, up to the first view that is scrolling.
    return std::ranges::any_of(_root->collectTree(), [](const Ref<Widget>& widget) {
        const auto view = widget.as<ScrollView>();
        return view && view->isScrolling();
    });
}

void WidgetManager::setFocus(const Ref<Widget>& widget) {
    const Ref<Widget> old = getFocus();
    if (old == widget) return;
    // Stored before anyone is told, because `onFocusChanged` may itself set the focus. The second
    // check below keeps `widget` from being told of a focus that it has already lost.
    _focus = widget;
    if (old) old->onFocusChanged(false);
    if (widget && getFocus() == widget) widget->onFocusChanged(true);
}

Ref<Widget> WidgetManager::checkedFocus() {
    const Ref<Widget> focus = getFocus();
    if (focus && !(focus->isRunning() && focus->isVisibleInTree())) setFocus(nullptr);
    // Read again, since losing the focus may have led the old widget to pass it on.
    return getFocus();
}

}  // namespace qx
