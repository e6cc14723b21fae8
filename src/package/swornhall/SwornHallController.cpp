#include "package/swornhall/SwornHallController.h"

#include "core/NotBuilt.h"

void SwornHallController::openSwornView(SwornHallPage) {
    notBuiltOpener("swornhall");
}
