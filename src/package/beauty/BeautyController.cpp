#include "package/beauty/BeautyController.h"

#include "core/NotBuilt.h"

void BeautyController::openView() {
    notBuiltOpener("beauty");
}

void BeautyController::openVisitView() {
    notBuiltOpener("beauty");
}
