#include "core/mvc/BaseController.h"

void BaseController::init() {
    if (!_model) _model = ModelManager::get().createModel(_moduleID);
    addAllGlobalEventHandler();
    registerSocketHandler();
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
    if (findView(name).get() == &view) _views.erase(name);
}

Ref<BaseView> BaseController::findView(UIName name) const {
    const auto found = _views.find(name);
    return found == _views.end() ? nullptr : found->second.lock();
}
