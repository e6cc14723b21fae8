/*
 * Links the temple's screens, its model and the server. Requests go out as packets; the panel
 * reply is stored in the model, while the boss and record replies each open a screen with what
 * they bring. Both the panel reply and a visit to the temple end by asking for the red mark to be
 * worked out again.
 */
#include "package/dup/temple/DupTempleController.h"

#include "core/GameMode.h"
#include "package/battle/BattleController.h"
#include "package/dup/DupBattles.h"
#include "package/dup/DupEvents.h"
#include "package/dup/temple/DupTempleScreens.h"
#include "package/dup/temple/model/DupTempleModel.h"

void DupTempleController::registerSocketHandler() {
    handle(&DupTempleController::onSCTemplePanel, &DupTempleController::onSCTempleBossData,
           &DupTempleController::onSCTempleBossRecord);
}

void DupTempleController::disconnect() {
    // Forgets the seats and the visit, so that nothing carries over into the next session.
    getModel().resetData();
}

void DupTempleController::openStarRiverDupView() {
    if (!DupBattles::resume(BATTLE_TYPE::StarRiverTemple)) Game().UI.openUI(UI::StarRiverInfoView);
    // Has to come before the event, or listeners would still find the temple unvisited. It runs
    // even when a battle was resumed instead of the view opening.
    getModel().getStarRiverInfo()->setInitState(false);
    fireGlobalEvent(Event::UPDATE_DUP_RED_DOC);
}

void DupTempleController::reqTempleBossPanel() {
    sendMsg(CS_TEMPLE_PANEL{});
}

void DupTempleController::reqTempBossInfo(int bossId) {
    sendMsg(CS_TEMPLE_BOSS_DATA{bossId});
}

void DupTempleController::reqTempleChallenge(int bossId, int upgrade) {
    // The packet goes out only if the battle side accepts the request.
    if (BattleController::get().beginRequest(BATTLE_TYPE::StarRiverTemple, {.id = bossId}))
        sendMsg(CS_TEMPLE_CHALLENGE{bossId, upgrade});
}

void DupTempleController::reqTempleBossRecord(int bossId) {
    sendMsg(CS_TEMPLE_BOSS_RECORD{bossId});
}

void DupTempleController::onSCTemplePanel(const SC_TEMPLE_PANEL& packet) {
    // Stores the seats before the event below, as the mark depends on them.
    getModel().parseTempleInfo(packet.seats);
    fireGlobalEvent(Event::UPDATE_DUP_RED_DOC);
}

void DupTempleController::onSCTempleBossData(const SC_TEMPLE_BOSS_DATA& packet) {
    Game().UI.openUI(UI::StarRiverChallengeView, packet);
}

void DupTempleController::onSCTempleBossRecord(const SC_TEMPLE_BOSS_RECORD& packet) {
    Game().UI.openUI(UI::StarRiverRecordView,
                     {std::vector<TempleBattleRecordVo>(packet.records.begin(), packet.records.end())});
}
