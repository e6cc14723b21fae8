#include "package/jzarena/JZArenaController.h"

#include "core/NotBuilt.h"

void JZArenaController::openJZArenaView() {
    notBuiltOpener("jzarena");
}
