#include "package/supergift/SuperGiftController.h"

#include "core/NotBuilt.h"

void SuperGiftController::openSuperGift() {
    notBuiltOpener("supergift");
}

std::string SuperGiftController::getFundEndTime() const {
    return notBuilt<std::string>("supergift");
}
