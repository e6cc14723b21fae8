#include "package/crosswar/CrosswarController.h"

#include "core/NotBuilt.h"

void CrosswarController::openUI() {
    notBuiltOpener("crosswar");
}
