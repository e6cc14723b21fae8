#include "package/vip/VIPController.h"

#include "core/NotBuilt.h"

void VIPController::openVIPView(VIPTab) {
    notBuiltOpener("vip");
}

void VIPController::paySuccess() {
    notBuiltOpener("vip");
}

bool VIPController::getFirstChargeRed() const {
    return notBuilt<bool>("vip");
}
