/*
 * Carries the game-master commands between the server and the screen, and binds three debug keys.
 * The list is asked for when the game starts, and its answer goes into the model, from which the
 * view reads it. A command goes out as plain text, and the reply comes back only as a tip.
 */
#include "package/gm/GMController.h"

#include "core/GameMode.h"
#include "core/config/Wording.h"
#include "core/debug/KeybordManager.h"
#include "package/battle/BattleController.h"
#include "package/battle/model/BattleModel.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/excursion/ExcursionController.h"
#include "package/gm/GMScreens.h"
#include "package/gm/model/GMModel.h"
#include "package/mainUI/MainUIEvents.h"
#include "package/tips/TipsController.h"

namespace {

void dumpRecentBattle() {
    const Ref<OneBattleDataVo> battle = BattleController::get().getModel().getRecentBattleVo();
    // With no recent battle the key does nothing, and not even the tip appears.
    if (!battle) return;
    battle->printBattleLog();
    TipsController::get().openCustomTipsMessageView(reworded("日志输出成功, 在运行目录"));
}

}  // namespace

void GMController::init() {
    BaseController::init();
    KeybordManager& keys = KeybordManager::get();
    // Bound with whileAlive because it captures `this`; the other two handlers capture nothing.
    keys.bindKey(KeyCode::F1, whileAlive([this] { toggleGMView(); }));
    keys.bindKey(KeyCode::F8, detached([] { ExcursionController::get().openSceneView(1); }));
    keys.bindKey(KeyCode::F12, detached(&dumpRecentBattle));
}

void GMController::registerSocketHandler() {
    handle(&GMController::onSCGmList, &GMController::onSCGmCommand);
}

void GMController::openGMView() {
    Game().UI.openUI(UI::GMView);
}

void GMController::toggleGMView() {
    Game().UI.getIsOpenUI(UI::GMView) ? Game().UI.closeUI(UI::GMView) : openGMView();
}

void GMController::reqGMList() {
    sendMsg(CS_GM_LIST{});
}

void GMController::reqGMCommand(const std::string& text) {
    sendMsg(CS_GM_COMMAND{text});
}

void GMController::onSCGmList(const SC_GM_LIST& packet) {
    getModel().parseGMServerData(packet.list);
    // Comes after the model is filled, so that whoever listens reads the new list.
    fireGlobalEvent(Event::MainUI_Update_GM);
}

void GMController::onSCGmCommand(const SC_GM_COMMAND& packet) {
    TipsController::get().showTips(packet.text);
}
