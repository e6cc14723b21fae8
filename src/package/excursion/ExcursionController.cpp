#include "package/excursion/ExcursionController.h"

#include "core/NotBuilt.h"

void ExcursionController::openView() {
    notBuiltOpener("excursion");
}

void ExcursionController::openSceneView(std::optional<int>) {
    notBuiltOpener("excursion");
}
