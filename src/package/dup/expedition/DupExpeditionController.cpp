/*
 * Carries the hero expedition between the server, the model and the screens. The request methods
 * only send; the record changes when the answering packet arrives. A handler first stores the
 * packet in the model and then fires an event, so that listeners read the new state. The exception
 * is the floor info, which goes straight to its screen as an argument. The opensWithInfo flag in
 * the model links the choice of a difficulty to the later packet that opens the main screen.
 */
#include "package/dup/expedition/DupExpeditionController.h"

#include "core/GameMode.h"
#include "package/dup/DupBattles.h"
#include "package/dup/DupEvents.h"
#include "package/dup/DupTexts.h"
#include "package/dup/expedition/DupExpeditionEvents.h"
#include "package/dup/expedition/DupExpeditionScreens.h"
#include "package/dup/expedition/model/DupExpeditionModel.h"
#include "package/dup/expedition/model/vo/HeroExpeditionVo.h"
#include "package/dup/model/DupStates.h"
#include "package/tips/TipsController.h"

namespace {
constexpr TextId kHired{21522};
}

// The packet that a handler receives is given by its parameter type, so a new handler has to be
// added to this list as well.
void DupExpeditionController::registerSocketHandler() {
    handle(&DupExpeditionController::onSCExpeditionDifficultyInfo, &DupExpeditionController::onSCExpeditionInfo,
           &DupExpeditionController::onSCExpeditionFloorInfo, &DupExpeditionController::onSCExpeditionBoxUpdate,
           &DupExpeditionController::onSCExpeditionFriendSupportPanel,
           &DupExpeditionController::onSCExpeditionDispatchHero,
           &DupExpeditionController::onSCExpeditionFriendSupportUpdate,
           &DupExpeditionController::onSCExpeditionReviveInfo);
}

// Clears the record and the pending flag, so that the next session does not start from the old
// one.
void DupExpeditionController::disconnect() {
    getModel().resetData();
}

// Picks one of three ways in. Without a chosen difficulty the selection screen opens. Otherwise a
// battle that can be resumed takes precedence, and the info screen opens only if resume() reports
// that there was none.
void DupExpeditionController::openHeroExpeditionView() {
    if (getModel().getExpeditionInfo()->getChooseType() == 0)
        Game().UI.openUI(UI::HeroExpeditionEnterView);
    else if (!DupBattles::resume(BATTLE_TYPE::HeroExpedition))
        openHeroExpeditionInfoView();
}

void DupExpeditionController::openHeroExpeditionInfoView() {
    Game().UI.openUI(UI::HeroExpeditionInfoView);
}

// Closes screens that show the expedition that has ended, then puts the whole record back to its
// defaults, including the lent and borrowed heroes.
void DupExpeditionController::closoDupBySystemReset() {
    Game().UI.closeUI(UI::ExpeditionSupportView);
    Game().UI.closeUI(UI::HeroExpeditionEnemyView);
    Game().UI.closeUI(UI::HeroExpeditionInfoView);
    getModel().getExpeditionInfo()->init();
}

void DupExpeditionController::reqExpditionDifficultyChoose(int difficulty) {
    // Set before sending, so that onSCExpeditionInfo() finds it when the answer comes.
    getModel().opensWithInfo = true;
    sendMsg(CS_EXPEDITION_DIFFICULTY_CHOOSE{difficulty});
}

// The state is derived from the current floor and from whether an expedition battle is running;
// nothing is stored for it.
std::optional<FeatureState> DupExpeditionController::getExpeditionState() const {
    return DupStates::ofExpedition(getModel().getExpeditionInfo()->getCurFloor(),
                                   DupBattles::isRunning(BATTLE_TYPE::HeroExpedition));
}

// The answer opens the enemy screen.
void DupExpeditionController::reqExpeditionFloorInfo(int floor) {
    sendMsg(CS_EXPEDITION_FLOOR_INFO{floor});
}

// The box keeps its state here; the box update packet changes it.
void DupExpeditionController::reqExpeditionGetAward(int boxId) {
    sendMsg(CS_EXPEDITION_GET_AWARD{boxId});
}

// The answer replaces both support lists through initSupportInfo().
void DupExpeditionController::reqExpeditionFriendSupporPanel() {
    sendMsg(CS_EXPEDITION_FRIEND_SUPPORT_PANEL{});
}

void DupExpeditionController::reqExpeditionDispatchHero(const HeroId& heroId) {
    sendMsg(CS_EXPEDITION_DISPATCH_HERO{heroId});
}

// Whether the hero was really taken is learned from the support update, so nothing is marked as
// chosen here.
void DupExpeditionController::reqExpeditinChooseSupport(const SupportId& id) {
    sendMsg(CS_EXPEDITION_CHOOSE_SUPPORT{id});
}

void DupExpeditionController::reqReviveHero(const std::vector<HeroId>& heroIds) {
    sendMsg(CS_EXPEDITION_REVIVE{heroIds});
}

void DupExpeditionController::onSCExpeditionDifficultyInfo(const SC_EXPEDITION_DIFFICULTY_INFO& packet) {
    // A reset by the server shows as no chosen difficulty while the record still holds one, for
    // example 0 against a stored 2. This must run before the parse below: init() restores default
    // values and would wipe out the ones just stored.
    if (packet.chosen == 0 && getModel().getExpeditionInfo()->getChooseType() != 0) closoDupBySystemReset();
    getModel().parseDefficultyInfo(packet.chosen, packet.highestCleared);
}

void DupExpeditionController::onSCExpeditionInfo(const SC_EXPEDITION_INFO& packet) {
    // This packet carries the difficulty too, so the record's choice is up to date before a screen
    // opens.
    getModel().parseExpedInfo(packet.difficulty, packet.curFloor, packet.boxes, packet.awards);
    fireGlobalEvent(Event::UPDATE_HEROEXPEDITION_INFO);
    fireGlobalEvent(Event::UPDATE_DUP_RED_DOC);
    // Reads the flag and clears it in one step. Only the first info after a choice opens the
    // screen; later ones just refresh what is shown.
    if (std::exchange(getModel().opensWithInfo, false)) openHeroExpeditionInfoView();
}

void DupExpeditionController::onSCExpeditionFloorInfo(const SC_EXPEDITION_FLOOR_INFO& packet) {
    // The packet itself is the screen's argument and is not kept in the model.
    Game().UI.openUI(UI::HeroExpeditionEnemyView, packet);
}

void DupExpeditionController::onSCExpeditionBoxUpdate(const SC_EXPEDITION_BOX_UPDATE& packet) {
    getModel().updateBoxList(packet.boxes);
    fireGlobalEvent(Event::UPDATA_EXPEDITION_AWARD_INFO);
}

void DupExpeditionController::onSCExpeditionFriendSupportPanel(const SC_EXPEDITION_FRIEND_SUPPORT_PANEL& packet) {
    initSupportInfo(packet.dispatched, packet.supports);
}

// Shared by the expedition's own panel packet and by callers that got the lists elsewhere, so that
// both store them and announce them alike.
void DupExpeditionController::initSupportInfo(const std::vector<ServerDispatchHero>& dispatched,
                                              const std::vector<ServerLentHero>& supports) {
    getModel().getExpeditionInfo()->parseSupportInfo(dispatched, supports);
    fireGlobalEvent(Event::INIT_EXPEDITION_SUPPORT_INFO);
}

void DupExpeditionController::onSCExpeditionDispatchHero(const SC_EXPEDITION_DISPATCH_HERO& packet) {
    // Any other result leaves the lent hero as it was and shows no tip.
    if (packet.result == 0) {
        getModel().getExpeditionInfo()->updateDispatch(packet.dispatched);
        TipsController::get().showTips(DupText::kChosen);
        fireGlobalEvent(Event::UPDATE_EXPEDITION_DISPATCH);
    }
    fireGlobalEvent(Event::UPDATE_DUP_RED_DOC);
}

void DupExpeditionController::onSCExpeditionFriendSupportUpdate(const SC_EXPEDITION_FRIEND_SUPPORT_UPDATE& packet) {
    // The tip depends on the packet's entries alone, so it does not matter that the record is
    // updated only afterwards.
    for (const ServerLentHero& entry : packet.changed)
        if (entry.is_choose == 1) TipsController::get().showTips(kHired);
    getModel().getExpeditionInfo()->updateSupportInfo(packet.changed, packet.removed);
    fireGlobalEvent(Event::UPDATE_EXPEDITION_CHOOSE_SUPPORT);
}

void DupExpeditionController::onSCExpeditionReviveInfo(const SC_EXPEDITION_REVIVE_INFO& packet) {
    // No event follows; a screen picks up the new counts and price when it next reads the record.
    getModel().updateReviveInfo(packet.left, packet.most, packet.price);
}
