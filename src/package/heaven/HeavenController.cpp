#include "package/heaven/HeavenController.h"

#include "core/GameMode.h"
#include "core/NotBuilt.h"
#include "package/heaven/HeavenEvents.h"
#include "package/heaven/HeavenScreens.h"
#include "package/heaven/model/HeavenModel.h"

void HeavenController::openPrayView() {
    notBuiltOpener("heaven");
}

void HeavenController::openPrayAwardView(const std::string& text) {
    Game().UI.openUI(UI::HeavenPrayAwardView, text);
}

void HeavenController::reqHeavenPray(int, PrayKind) {
    notBuiltOpener("heaven");
}

void HeavenController::openShopView() {
    Game().UI.openUI(UI::HeavenShopView);
}

void HeavenController::reqShopInfo(int shopType) {
    sendMsg(CS_HEAVEN_SHOP_INFO{std::max(shopType, 1)});
}

void HeavenController::reqBuyShop(int shopType, int goodsIndex, Amount count) {
    sendMsg(CS_HEAVEN_SHOP_BUY{shopType, goodsIndex, count});
}

std::optional<FeatureState> HeavenController::getHeavenState() const {
    return notBuilt<std::optional<FeatureState>>("heaven");
}

void HeavenController::reqChallenge(int, int, bool) {
    notBuiltOpener("heaven");
}

void HeavenController::openHeavenBattleInfoView(const Ref<OneBattleDataVo>&) {
    notBuilt("heaven");
}

void HeavenController::closeHeavenBattleInfoView() {
    notBuilt("heaven");
}

void HeavenController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::OpenHeavenView, [] { notBuiltOpener("heaven"); });
}

void HeavenController::registerSocketHandler() {
    handle(&HeavenController::onSCHeavenDupChapterState, &HeavenController::onSCHeavenShopInfo);
}

void HeavenController::onSCHeavenDupChapterState(const SC_HEAVEN_DUP_CHAPTER_STATE& packet) {
    getModel().updateChapters(packet.chapters);
}

void HeavenController::onSCHeavenShopInfo(const SC_HEAVEN_SHOP_INFO& packet) {
    getModel().updateShop(packet);
}
