#include "package/uncommonstep/UncommonStepController.h"

#include "core/NotBuilt.h"

void UncommonStepController::openUncommonStepView(std::optional<UncommonStepDefine::MATCH_TYPE>) {
    notBuiltOpener("uncommonstep");
}

void UncommonStepController::openKingUncommonStep() {
    notBuiltOpener("uncommonstep");
}

void UncommonStepController::openUncommonStepExperienceView() {
    notBuiltOpener("uncommonstep");
}
