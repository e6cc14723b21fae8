#include "package/heaven/HeavenController.h"

#include "core/NotBuilt.h"

void HeavenController::openPrayView() {
    notBuiltOpener("heaven");
}

void HeavenController::openShopView() {
    notBuiltOpener("heaven");
}
