#include "package/guide/GuideController.h"

#include "core/NotBuilt.h"
#include "platform/qx/Widget.h"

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

void GuideController::pointAt(const Ref<Widget>& target, Callback<> onTap, bool closeOnTap) {
    openGuideView({target, target->getScreenRect().center(), std::move(onTap), closeOnTap});
}

void GuideController::clickFightGuide() {
    notBuilt("guide");
}

void GuideController::doGuide(GuideId) {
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
