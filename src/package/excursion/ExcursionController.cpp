#include "package/excursion/ExcursionController.h"

#include "core/NotBuilt.h"

void ExcursionController::openView() {
    notBuiltOpener("excursion");
}
