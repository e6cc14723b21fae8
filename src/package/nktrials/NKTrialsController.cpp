#include "package/nktrials/NKTrialsController.h"

#include "core/NotBuilt.h"

void NKTrialsController::openNKTrialsView() {
    notBuiltOpener("nktrials");
}
