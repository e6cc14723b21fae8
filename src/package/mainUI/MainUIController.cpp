#include "package/mainUI/MainUIController.h"

#include "core/NotBuilt.h"

bool MainUIController::isInCity() const {
    return notBuilt<bool>("mainUI");
}
