#include "package/onhook/OnHookController.h"

#include "core/NotBuilt.h"

bool OnHookController::isOnHookViewOpen() const {
    return notBuilt<bool>("onhook");
}

void OnHookController::closeOnHookView() {
    notBuilt("onhook");
}

void OnHookController::openOnHookTopView() {
    notBuilt("onhook");
}

void OnHookController::closeOnHookTopView() {
    notBuilt("onhook");
}
