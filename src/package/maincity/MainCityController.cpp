#include "package/maincity/MainCityController.h"

#include "core/NotBuilt.h"

void MainCityController::preloadMainCity() {
    notBuilt("maincity");
}
