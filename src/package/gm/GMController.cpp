#include "package/gm/GMController.h"

#include "core/GameMode.h"
#include "core/debug/KeybordManager.h"
#include "package/gm/GMScreens.h"
#include "package/gm/model/GMModel.h"
#include "package/mainUI/MainUIEvents.h"
#include "package/tips/TipsController.h"

void GMController::init() {
    BaseController::init();
    KeybordManager::get().bindKey(KeyCode::F1, whileAlive([this] { toggleGMView(); }));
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
    fireGlobalEvent(Event::MainUI_Update_GM);
}

void GMController::onSCGmCommand(const SC_GM_COMMAND& packet) {
    TipsController::get().showTips(packet.text);
}
