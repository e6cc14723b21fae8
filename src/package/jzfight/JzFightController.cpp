#include "package/jzfight/JzFightController.h"

#include "core/NotBuilt.h"

void JzFightController::openView() {
    notBuiltOpener("jzfight");
}

void JzFightController::openBuffTipsView(const std::vector<int>&) {
    notBuiltOpener("jzfight");
}
