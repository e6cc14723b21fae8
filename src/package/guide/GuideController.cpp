#include "package/guide/GuideController.h"

#include "core/NotBuilt.h"

void GuideController::startPlayDrama() {
    notBuilt("guide");
}

bool GuideController::isGuiding(std::optional<GuideId>) const {
    return notBuilt<bool>("guide");
}

int GuideController::getGuideId() const {
    return notBuilt<int>("guide");
}

int GuideController::getCurStep() const {
    return notBuilt<int>("guide");
}

bool GuideController::isEnd() const {
    return notBuilt<bool>("guide");
}

void GuideController::openGuideView(const GuidePointer&) {
    notBuilt("guide");
}

void GuideController::clickFightGuide() {
    notBuilt("guide");
}

void GuideController::closeGuide() {
    notBuilt("guide");
}

void GuideController::updateStepIndex() {
    notBuilt("guide");
}

void GuideController::saveGuideFinish() {
    notBuilt("guide");
}

void GuideController::checkNextGuide() {
    notBuilt("guide");
}

void GuideController::delayToCheckNextGuide() {
    notBuilt("guide");
}

void GuideController::delayToCheckStroyGuide() {
    notBuilt("guide");
}

void GuideController::openGuideTalkView(int, const Callback<>& onDone) {
    notBuilt("guide");
    onDone();
}

void GuideController::openGameStartDramaView(int, const Callback<>& onDone) {
    notBuilt("guide");
    onDone();
}
