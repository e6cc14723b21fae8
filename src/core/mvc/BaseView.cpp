/*
 * Carries a screen through its life: loading the layout, building, opening, closing, caching and
 * destruction. `build` constructs the view and then finishes it in a fixed order, `runActive` and
 * `runDeactive` bracket an opening, and `enterCache` and `leaveCache` put a view aside and bring
 * it back without building it again. `_cached` decides whether the global listeners and the
 * per-frame update are on. `onDestroy` also cleans up after a building that failed halfway.
 */
#include "core/mvc/BaseView.h"

#include "core/GameMode.h"
#include "core/mvc/BaseController.h"
#include "core/ui/OpeningRequests.h"
#include "core/utils/ScreenAdapter.h"
#include "platform/qx/UIRoot.h"
#include "platform/qx/WidgetManager.h"

namespace {

constexpr double kDetachDelay = 0.01;

Ref<Widget> loadUI(const ScreenEntry& entry) {
    const Ref<qx::UIRoot> root =
        qx::WidgetManager::get().getRootWidget()->createChild<qx::UIRoot>(std::string(entry.layout));
    // The root already hangs in the widget tree here, so a failed load must take it out again.
    try {
        root->load(entry.layout);
        root->adapScreenSize();
        root->setTouchEnabled(entry.style != UIStyle::NONE);
    } catch (...) {
        root->destroy();
        throw;
    }
    return root;
}

}  // namespace

BaseView::BaseView(const ViewInit& init) : _entry(init.entry), _controller(init.controller), _ui(loadUI(init.entry)) {}

BaseView::~BaseView() {
    _ui->destroy();  // a constructor that missed a widget never gets as far as destroy()
}

// Building takes a second step because virtual hooks called from the base constructor would not
// reach the concrete class. If a hook throws, `destroy` takes back what the earlier steps
// registered.
Ref<BaseView> BaseView::build(const ViewInit& init, const Ref<BaseView>& parent) {
    const Ref<BaseView> view = init.entry.create(init);
    try {
        view->finishBuilding(parent);
    } catch (...) {
        view->destroy();
        throw;
    }
    return view;
}

void BaseView::finishBuilding(const Ref<BaseView>& parent) {
    _controller->addView(getName(), refOf(*this));
    if (_entry.style != UIStyle::NONE && (isProp() || isModal2() || isTouchClose()))
        _ui->subscribeEvent(WidgetEvent::Clicked, whileAlive([this] { doPropClose(); }));
    addToParent(parent);
    // Bound before the view's own hooks run, so that an `onClick` of theirs for the same button
    // replaces it.
    onClick(findOptional("btn_close"), &BaseView::close);
    bindFrameEvents();
    bindAllEvents();
    addFrameEventHandlers();
    addAllGlobalEventHandler();
    fixIphoneBorder();
    setUpFrame();
    setUp();
}

// Runs once per built view. `leaveCache` does not repeat it, or the root would shift by another
// notch on each reuse.
void BaseView::fixIphoneBorder() {
    const ScreenAdapter& screen = ScreenAdapter::get();
    if (_entry.ui_border_fix == UI_BORDER_FIX_TOP) _ui->setPositionY(_ui->getPositionY() - screen.notchTop);
    if (_entry.ui_border_fix == UI_BORDER_FIX_BOTTOM) _ui->setPositionY(_ui->getPositionY() + screen.notchBottom);
}

// The flag and the count change first, so `active` already sees itself as open, and reads an
// opening count of 1 the first time.
void BaseView::runActive(const void* args) {
    _isActive = true;
    ++_openingCount;
    OpeningRequests::get().record(getName(), [&] {
        activeFrame();
        _entry.activate(*this, args);
    });
}

// Timers and delayed calls end before the hooks run, so none that was set during the opening can
// fire into a view that has cleaned up.
void BaseView::runDeactive() {
    clearAllTimer();
    clearAllDelayCallback();
    _isActive = false;
    OpeningRequests::get().act([this] {
        deactiveFrame();
        deactive();
    });
}

void BaseView::closeUI() {
    // A view that has been closed must not close a newer one of its name.
    const Ref<BaseView> shown = Game().UI.getOpenUI(getName());
    if (!isDestroyed() && (!shown || shown.get() == this)) Game().UI.closeUI(getName());
}

void BaseView::showUI() {
    _isShow = true;
    _ui->setAlpha(1);
    _ui->setVisible(true);
    // A child that is not active stays hidden when its parent returns, whereas `hideUI` hides
    // children in either state.
    for (const Ref<BaseView>& child : _childrenList)
        if (child->isActive()) child->showUI();
}

void BaseView::hideUI() {
    _isShow = false;
    _ui->setVisible(false);
    for (const Ref<BaseView>& child : _childrenList) child->hideUI();
}

void BaseView::setMaskColor(Color color, bool enabled) {
    auto& root = static_cast<qx::UIRoot&>(*_ui);
    root.setMaskColor(color);
    root.setMaskEnabled(enabled);
}

void BaseView::addToParent(const Ref<BaseView>& parent) {
    _parent = parent;
    if (!parent || parent->isDestroyed()) return;
    parent->_childrenList.push_back(refOf(*this));
    attachRoot();
}

void BaseView::removeFromParent() {
    if (const Ref<BaseView> parent = std::exchange(_parent, {}).lock()) std::erase(parent->_childrenList, refOf(*this));
}

void BaseView::attachRoot() {
    const Ref<BaseView> parent = getParent();
    const Ref<Widget> holder = parent ? parent->_ui : qx::WidgetManager::get().getRootWidget();
    if (_ui->getParent() != holder.get()) holder->addChild(_ui);
}

// Children go first, each leaving its own controller. `_cached` must be set before
// `refreshUpdate`, which reads it to stop the update; `_updateEnabled` keeps its value, so
// `leaveCache` can start it again.
void BaseView::enterCache() {
    for (const Ref<BaseView>& child : _childrenList) child->enterCache();
    _controller->removeView(getName(), *this);
    if (std::exchange(_cached, true)) return;
    removeAllGlobalEventHandler();
    refreshUpdate();
    clearAllTimer();
    const auto detach = [this] {
        // The view may have been reopened within the delay of 0.01; then its root has to stay.
        if (_cached) _ui->removeFromParent();
    };
    performWithDelay(Game().getRunningScene(), whileAlive(detach), kDetachDelay);
}

void BaseView::leaveCache() {
    attachRoot();
    for (const Ref<BaseView>& child : _childrenList) child->leaveCache();
    _controller->addView(getName(), refOf(*this));
    // A view that was not cached still has its listeners, and adding them again would double them.
    if (!std::exchange(_cached, false)) return;
    addFrameEventHandlers();
    addAllGlobalEventHandler();
    refreshUpdate();
}

void BaseView::onDestroy() {
    _isShow = _isActive = false;
    guard([this] { tearDown(); });
    // The update timer is not in `_timerList`, so `clearAllTimer` would miss it.
    enableUpdate(false);
    removeFromParent();
    // The list is emptied before the loop, because each child erases itself from its parent's list
    // while it is destroyed.
    for (const Ref<BaseView>& child : std::exchange(_childrenList, {})) child->destroy();
    clearAllTimer();
    clearAllDelayCallback();
    removeAllGlobalEventHandler();
    unBindAllEvents();
    // Has to come before the loop below: the panel is a `UIRoot` as well, and would only be
    // detached there, not destroyed.
    if (_propPanel) std::exchange(_propPanel, std::nullopt)->panel->destroy();
    // The root of a cached page may still hang here; it belongs to that page.
    for (const Ref<Node>& node : std::vector(_ui->getChildren()))
        if (node.as<qx::UIRoot>()) node->removeFromParent();
    _ui->destroy();
    _controller->removeView(getName(), *this);
}
