/*
 * Provides what a view offers its derived classes: widget bindings, timers, delayed calls,
 * refreshes, the per-frame update, the panel and the opening effects. Bindings, timers and delayed
 * calls are listed in the view as they are made, so that closing or destruction can end them
 * together. Refreshes are built on delayed calls and have to be cleared with them. The update
 * timer is kept outside those lists, so `clearAllTimer` leaves it running.
 */
#include "core/GameMode.h"
#include "core/mvc/BaseView.h"
#include "platform/qx/UIRoot.h"

void BaseView::addBinding(const Ref<Widget>& widget, WidgetEvent event, qx::WidgetHandler handler) {
    if (!widget) return;
    // Drops entries whose connection has ended, so the list does not grow in a view that binds
    // again and again.
    std::erase_if(_uiEventList, [](const Binding& binding) { return !binding.connection.isConnected(); });
    _uiEventList.push_back({widget, event, widget->subscribeEvent(event, std::move(handler))});
}

void BaseView::unBindEvent(const Ref<Widget>& widget, WidgetEvent event) {
    // Takes the first match only: two handlers for the same event of one widget need two calls.
    const auto binding = std::ranges::find_if(
        _uiEventList, [&](const Binding& each) { return each.event == event && each.widget.lock() == widget; });
    if (binding == _uiEventList.end()) return;
    binding->connection.disconnect();
    _uiEventList.erase(binding);
}

void BaseView::unBindAllEvents() {
    for (Binding& binding : std::exchange(_uiEventList, {})) binding.connection.disconnect();
}

Timer::Handle BaseView::addTimer(double interval, Callback<void(double)> function) {
    return _timerList.emplace_back(Game().Timer.setTimer(interval, function));
}

void BaseView::killTimer(Timer::Handle handle) {
    // A handle that this view does not list, such as one already killed, is ignored.
    if (std::erase(_timerList, handle)) Game().Timer.killTimer(handle);
}

void BaseView::clearAllTimer() {
    for (const Timer::Handle handle : std::exchange(_timerList, {})) Game().Timer.killTimer(handle);
}

Ref<Action> BaseView::addDelay(double delay, Callback<> function) {
    std::erase_if(_delayList, [](const Ref<Action>& action) { return !action->isRunning(); });
    return _delayList.emplace_back(Game().Timer.delayCallback(delay, function));
}

void BaseView::stopDelayCallback(const Ref<Action>& handle) {
    if (std::erase(_delayList, Ref<Action>(handle))) Game().Timer.stopDelayCallback(handle);
}

void BaseView::clearAllDelayCallback() {
    for (const Ref<Action>& action : std::exchange(_delayList, {})) Game().Timer.stopDelayCallback(action);
    // The stopped calls can no longer remove their entries. If these stayed, `addRefresh` would
    // take the methods for pending and ignore every later request.
    _refreshList.clear();
}

void BaseView::addRefresh(const ListenerKey& method, double delay, Callback<> function) {
    // The first request sets the time and later ones do not extend it: with a delay of 0.1,
    // requests at 0 and 0.05 give one run at about 0.1.
    if (std::ranges::count(_refreshList, method, &Refresh::method) > 0) return;
    // The entry goes before the method runs, so the method may itself ask for another refresh.
    _refreshList.push_back({method, delayCallback(delay, [this, method, function] {
                                std::erase_if(_refreshList, [&](const Refresh& each) { return each.method == method; });
                                function();
                            })});
}

void BaseView::removeRefresh(const ListenerKey& method) {
    const auto refresh = std::ranges::find(_refreshList, method, &Refresh::method);
    if (refresh == _refreshList.end()) return;
    stopDelayCallback(refresh->delay);
    _refreshList.erase(refresh);
}

void BaseView::enableUpdate(bool enabled) {
    // While the view is cached, a change is only remembered; `leaveCache` then acts on it.
    if (std::exchange(_updateEnabled, enabled) != enabled) refreshUpdate();
}

void BaseView::refreshUpdate() {
    // The former timer is killed first, so there is at most one however often this is called.
    Game().Timer.killTimer(std::exchange(_updateTimer, 0));
    if (_updateEnabled && !_cached)
        _updateTimer = Game().Timer.setTimer(0, whileAlive([this](double delta) { onUpdate(delta); }));
}

void BaseView::setWidgetEnabled(const Ref<Widget>& widget, bool enabled) {
    widget->setEnabled(enabled);
    widget->setGray(!enabled);
}

void BaseView::showPropPanel(const Ref<Widget>& widget, PropPanelOptions options) {
    constexpr int kAboveAll = 2 * UI_ORDER_TOAST;  // child views lie beside the panel, at their layer orders
    // Comes before the widget's parent and position are read. If the same widget is shown again,
    // its real home is recorded and not the old panel.
    if (_propPanel) hidePropPanel(_propPanel->widget);
    require(widget->getParent(), "{} is not on screen", widget->getName());
    // Read before the move, since the same local position would mean another place under the
    // panel.
    const Vec2 onScreen = options.position.value_or(widget->getScreenPosition());

    const auto panel = _ui->createChild<qx::UIRoot>("PropPanel");
    // Parent, position and touch state are saved before the lines below change them, for
    // `hidePropPanel` to restore.
    _propPanel = {panel, widget, refOf(*widget->getParent()), widget->getPosition(), widget->isTouchEnabled()};
    panel->adapScreenSize();
    panel->setZOrder(kAboveAll);
    panel->setMaskColor(options.maskColor);
    panel->setMaskEnabled(true);
    onClick(panel, [this, widget, options] {
        if (options.stayOpen) return;
        hidePropPanel(widget);
        options.onHide();
    });
    panel->addChild(widget);
    widget->setScreenPosition(onScreen);
    widget->setTouchEnabled(true);
    widget->setVisible(true);
}

// Taken by value, because `showPropPanel` passes `_propPanel->widget`, and a reference to that
// would dangle once `_propPanel` is emptied. The widget must be the one on the panel, as the saved
// state is applied to it.
void BaseView::hidePropPanel(Ref<Widget> widget) {
    if (!_propPanel) return;
    const PropPanel former = *std::exchange(_propPanel, std::nullopt);
    former.formerParent->addChild(widget);
    widget->setPosition(former.formerPosition);
    widget->setTouchEnabled(former.tookTouches);
    widget->setVisible(false);
    former.panel->setVisible(false);
    // The tap that hides the panel may still be running in the panel's own click handler, so it is
    // hidden now and destroyed later.
    performWithDelay(Game().getRunningScene(), detached([panel = former.panel] { panel->destroy(); }), 0);
}

// With an effect other than these two nothing runs, and `openEffectEnd` is not called.
void BaseView::openUIEffectAction(const Ref<Widget>& widget, UIOpenEffect effect) {
    const Callback<> onDone = whileAlive([this] { openEffectEnd(); });
    if (effect == LEFT_TO_RIGHT) Game().UIEffect.runLeftToRightAction(*widget, onDone);
    if (effect == MIN_TO_MAX) Game().UIEffect.runCenterMinToMaxAction(*widget, onDone);
}
