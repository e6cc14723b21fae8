#include "package/task/TaskController.h"

#include "base/Ranges.h"
#include "core/NotBuilt.h"
#include "package/global/GameData.h"
#include "package/guide/GuideController.h"
#include "package/guide/GuideEvents.h"
#include "package/guide/model/GuideModel.h"
#include "package/task/TaskEvents.h"
#include "package/task/TaskProtocol.h"

void TaskController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::TASK_OPEN_VIEW, [] { notBuiltOpener("task"); });
}

void TaskController::registerSocketHandler() {
    handle(&TaskController::onSCSendGuideId);
}

void TaskController::reqSaveGuideDetail(int guideId, int step) {
    sendMsg(CS_GUIDE_DETAIL{guideId, step});
}

void TaskController::reqSaveGuideInfo(int guideId) {
    sendMsg(CS_FINISH_GUIDE_ID{guideId});
}

void TaskController::onSCSendGuideId(const SC_SEND_GUIDE_ID& packet) {
    GuideId guide{packet.guideId};
    if (guide == GuideId::None) {
        const int* feature = findIf(packet.candidates, [](int id) { return GuideModel::isGuideFuncOpen(GuideId{id}); });
        if (feature) guide = GuideId{*feature};
    }
    // The opening drama starts the first guide itself.
    if (guide != GuideId::FirstTalk || !GameData::get().hasDrama) GuideController::get().startGuideById(guide);
    fireGlobalEvent(Event::GuideChange);
}
