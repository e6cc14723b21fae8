#include "package/nktrials/NKTrialsController.h"

#include "core/NotBuilt.h"

void NKTrialsController::openNKTrialsView() {
    notBuiltOpener("nktrials");
}

void NKTrialsController::openNKTrialsSelectBuffView() {
    notBuiltOpener("nktrials");
}
