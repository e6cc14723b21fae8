/*
 * Ties a feature's model, event listeners, packet handlers and open views to its controller.
 * `init` makes the model before it registers anything, so a handler can count on it, and
 * `onDestroy` drops the registrations before it destroys the model.
 */
#include "core/mvc/BaseController.h"

#include "core/timer/Timer.h"
#include "platform/engine/Director.h"

void BaseController::init() {
    if (!_model) _model = ModelManager::get().createModel(_moduleID);
    addAllGlobalEventHandler();
    registerSocketHandler();
}

void BaseController::backLogin() {
    if (!_model) return;
    // The new model is made and initialised before the old one is destroyed, so `_model` is not
    // left empty in between.
    const Ref<BaseModel> former = std::exchange(_model, ModelManager::get().createModel(_moduleID));
    former->destroy();
    // Kept for another frame, since whoever asked for the return may be running in it.
    performWithDelay(Director::get().getRunningScene(), detached([former] {}), 0);
}

void BaseController::onDestroy() {
    removeAllGlobalEventHandler();
    Network::get().unregisterHandlers(this);
    if (_model) _model->destroy();
}

void BaseController::addView(UIName name, const Ref<BaseView>& view) {
    _views[name] = view;
}

void BaseController::removeView(UIName name, const BaseView& view) {
    // A newer view may have taken the name since; its entry must survive the removal of the older
    // one.
    if (findView(name).get() == &view) _views.erase(name);
}

Ref<BaseView> BaseController::findView(UIName name) const {
    const auto found = _views.find(name);
    return found == _views.end() ? nullptr : found->second.lock();
}
