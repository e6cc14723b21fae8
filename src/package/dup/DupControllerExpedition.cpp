/*
 * Routes the hero expedition between the server and the screens. Requests go out through sendMsg;
 * replies are written into the dup model, and an event then tells the views to read it again. A
 * floor reply is the exception, as its packet goes straight to the enemy screen. The _openExped
 * flag links a difficulty request to the info message that follows.
 */
#include "core/GameMode.h"
#include "package/dup/DupController.h"
#include "package/dup/DupEvents.h"
#include "package/dup/DupScreens.h"
#include "package/dup/DupTexts.h"
#include "package/dup/model/DupModel.h"
#include "package/dup/model/vo/HeroExpeditionVo.h"
#include "package/tips/TipsController.h"

namespace {
constexpr TextId kHired{21522};
}

void DupController::registerExpeditionHandlers() {
    handle(&DupController::onSCExpeditionDifficultyInfo, &DupController::onSCExpeditionInfo,
           &DupController::onSCExpeditionFloorInfo, &DupController::onSCExpeditionBoxUpdate,
           &DupController::onSCExpeditionFriendSupportPanel, &DupController::onSCExpeditionDispatchHero,
           &DupController::onSCExpeditionFriendSupportUpdate, &DupController::onSCExpeditionReviveInfo);
}

// With no difficulty chosen the player gets the entry screen. Otherwise a battle still in progress
// takes precedence, and the info screen opens only when there is none to resume.
void DupController::openHeroExpeditionView() {
    if (getModel().getExpeditionInfo()->getChooseType() == 0)
        Game().UI.openUI(UI::HeroExpeditionEnterView);
    else if (!resumeBattle(BATTLE_TYPE::HeroExpedition))
        openHeroExpeditionInfoView();
}

void DupController::openHeroExpeditionInfoView() {
    Game().UI.openUI(UI::HeroExpeditionInfoView);
}

// Closes the screens that show the current run before init() resets the info behind them.
void DupController::closoDupBySystemReset() {
    Game().UI.closeUI(UI::ExpeditionSupportView);
    Game().UI.closeUI(UI::HeroExpeditionEnemyView);
    Game().UI.closeUI(UI::HeroExpeditionInfoView);
    getModel().getExpeditionInfo()->init();
}

void DupController::reqExpditionDifficultyChoose(int difficulty) {
    // Stays set until the next SC_EXPEDITION_INFO, which opens the info screen once the model has
    // the new run.
    _openExped = true;
    sendMsg(CS_EXPEDITION_DIFFICULTY_CHOOSE{difficulty});
}

void DupController::onSCExpeditionDifficultyInfo(const SC_EXPEDITION_DIFFICULTY_INFO& packet) {
    // Must come before the parse, which brings in the new choice: stored 2 and received 0 means
    // the run was reset, while 0 and 0 closes nothing.
    if (packet.chosen == 0 && getModel().getExpeditionInfo()->getChooseType() != 0) closoDupBySystemReset();
    getModel().parseDefficultyInfo(packet.chosen, packet.highestCleared);
}

void DupController::onSCExpeditionInfo(const SC_EXPEDITION_INFO& packet) {
    getModel().parseExpedInfo(packet.difficulty, packet.curFloor, packet.boxes, packet.awards);
    fireGlobalEvent(Event::UPDATE_HEROEXPEDITION_INFO);
    fireGlobalEvent(Event::UPDATE_DUP_RED_DOC);
    // The exchange clears the flag as it reads it, so later info messages refresh the data without
    // opening the screen again.
    if (std::exchange(_openExped, false)) openHeroExpeditionInfoView();
}

void DupController::onSCExpeditionFloorInfo(const SC_EXPEDITION_FLOOR_INFO& packet) {
    Game().UI.openUI(UI::HeroExpeditionEnemyView, packet);
}

void DupController::onSCExpeditionBoxUpdate(const SC_EXPEDITION_BOX_UPDATE& packet) {
    getModel().updateBoxList(packet.boxes);
    fireGlobalEvent(Event::UPDATA_EXPEDITION_AWARD_INFO);
}

void DupController::onSCExpeditionFriendSupportPanel(const SC_EXPEDITION_FRIEND_SUPPORT_PANEL& packet) {
    getModel().getExpeditionInfo()->parseSupportInfo(packet.dispatched, packet.supports);
    fireGlobalEvent(Event::INIT_EXPEDITION_SUPPORT_INFO);
}

void DupController::onSCExpeditionDispatchHero(const SC_EXPEDITION_DISPATCH_HERO& packet) {
    if (packet.result == 0) {
        getModel().getExpeditionInfo()->updateDispatch(packet.dispatched);
        TipsController::get().showTips(DupText::kChosen);
        fireGlobalEvent(Event::UPDATE_EXPEDITION_DISPATCH);
    }
    // Fired on a refusal too, whereas the model, the tip and the dispatch event need result 0.
    fireGlobalEvent(Event::UPDATE_DUP_RED_DOC);
}

void DupController::onSCExpeditionFriendSupportUpdate(const SC_EXPEDITION_FRIEND_SUPPORT_UPDATE& packet) {
    // One tip for each changed entry that is now chosen; entries with another is_choose only
    // update the list.
    for (const ServerLentHero& entry : packet.changed)
        if (entry.is_choose == 1) TipsController::get().showTips(kHired);
    getModel().getExpeditionInfo()->updateSupportInfo(packet.changed, packet.removed);
    fireGlobalEvent(Event::UPDATE_EXPEDITION_CHOOSE_SUPPORT);
}

void DupController::onSCExpeditionReviveInfo(const SC_EXPEDITION_REVIVE_INFO& packet) {
    getModel().updateReviveInfo(packet.left, packet.most, packet.price);
}
