#include "package/equitypvp/EquityPVPController.h"

#include "core/NotBuilt.h"

void EquityPVPController::openEquityPvpView() {
    notBuiltOpener("equitypvp");
}
