#include "package/swornhall/SwornHallController.h"

#include "core/NotBuilt.h"

void SwornHallController::openSwornView(SwornHallPage) {
    notBuiltOpener("swornhall");
}

bool SwornHallController::checkRedDot() const {
    return notBuilt<bool>("swornhall");
}

bool SwornHallController::checkScienceUpgrade() const {
    return notBuilt<bool>("swornhall");
}
