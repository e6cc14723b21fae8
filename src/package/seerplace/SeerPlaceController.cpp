#include "package/seerplace/SeerPlaceController.h"

#include "core/NotBuilt.h"

void SeerPlaceController::openSeerPlaceViewHandler(SeerPlaceTab) {
    notBuiltOpener("seerplace");
}
