#include "package/ornament/OrnamentController.h"

#include "core/NotBuilt.h"

void OrnamentController::openOrnamentView(OrnamentTab) {
    notBuiltOpener("ornament");
}
