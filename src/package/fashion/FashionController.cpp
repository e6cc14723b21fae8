#include "package/fashion/FashionController.h"

#include "core/NotBuilt.h"

void FashionController::openFashionView(int, bool) {
    notBuiltOpener("fashion");
}
