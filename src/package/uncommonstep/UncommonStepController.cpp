#include "package/uncommonstep/UncommonStepController.h"

#include "core/NotBuilt.h"
#include "package/uncommonstep/UncommonStepProtocol.h"

void UncommonStepController::registerSocketHandler() {
    handle(&UncommonStepController::openUncommonStepSharePersonalView);
}

void UncommonStepController::openUncommonStepView(std::optional<UncommonStepDefine::MATCH_TYPE>) {
    notBuiltOpener("uncommonstep");
}

void UncommonStepController::openKingUncommonStep() {
    notBuiltOpener("uncommonstep");
}

void UncommonStepController::openUncommonStepExperienceView() {
    notBuiltOpener("uncommonstep");
}

void UncommonStepController::openUncommonStepSharePersonalView(const SC_CHAT_CFDWS_SEASON_NOTES_INFO&) {
    notBuiltOpener("uncommonstep");
}

std::optional<FeatureState> UncommonStepController::getUncommonStepState() const {
    return notBuilt<std::optional<FeatureState>>("uncommonstep");
}

std::optional<FeatureState> UncommonStepController::getKingUncommonStepState() const {
    return notBuilt<std::optional<FeatureState>>("uncommonstep");
}

void UncommonStepController::openUncommonStepSuccView(const BattleResult&) {
    notBuiltOpener("uncommonstep");
}

void UncommonStepController::openUncommonStepFailView(const BattleResult&) {
    notBuiltOpener("uncommonstep");
}

bool UncommonStepController::isMatchingViewOpen() const {
    return notBuilt<bool>("uncommonstep");
}

void UncommonStepController::onSCGetCfdwsVideo2(const std::vector<VideoVsRecord>&) {
    notBuilt("uncommonstep");
}

void UncommonStepController::onSCGetCfdwsVideoDetails(const std::vector<VideoEntry>&) {
    notBuilt("uncommonstep");
}

void UncommonStepController::reqGetZzdwsLog(int) {
    notBuilt("uncommonstep");
}

void UncommonStepController::reqGetMyZzChampionGuessLog() {
    notBuilt("uncommonstep");
}
