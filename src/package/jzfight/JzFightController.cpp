#include "package/jzfight/JzFightController.h"

#include "core/NotBuilt.h"

void JzFightController::openView() {
    notBuiltOpener("jzfight");
}
