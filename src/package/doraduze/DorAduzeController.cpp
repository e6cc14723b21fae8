#include "package/doraduze/DorAduzeController.h"

#include "core/NotBuilt.h"

void DorAduzeController::openDorAduzeView() {
    notBuiltOpener("doraduze");
}

std::optional<FeatureState> DorAduzeController::getDorAduzeState() const {
    return notBuilt<std::optional<FeatureState>>("doraduze");
}
