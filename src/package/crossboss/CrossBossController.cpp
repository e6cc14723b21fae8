#include "package/crossboss/CrossBossController.h"

#include "core/NotBuilt.h"

void CrossBossController::openMainView() {
    notBuiltOpener("crossboss");
}
