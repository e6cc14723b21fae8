#include "package/strengthen/StrengthenController.h"

#include "core/NotBuilt.h"

void StrengthenController::openStrongthenView(std::optional<int>) {
    notBuiltOpener("strengthen");
}
