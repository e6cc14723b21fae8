/*
 * Connects the cross boss feature to server, screens and shared battle code. Packets with boss
 * data go to the model, and the open functions pass boss ids on to the screens. Buying a challenge
 * runs from handleAddBuyTimes(), which checks the state, through the price question in
 * offerChallenge() to the request; the server's answer then brings the toast.
 */
#include "package/crossboss/CrossBossController.h"

#include "base/Ranges.h"
#include "core/GameMode.h"
#include "package/battle/BattleController.h"
#include "package/common/DiamondQuestion.h"
#include "package/crossboss/CrossBossEvents.h"
#include "package/crossboss/CrossBossScreens.h"
#include "package/crossboss/CrossBossTables.h"
#include "package/crossboss/model/CrossBossModel.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kBought{793}, kNoPurchasesLeft{35023};

}  // namespace

void CrossBossController::registerSocketHandler() {
    handle<SC_CROSS_BOSS_INFO>([this](const auto& packet) { getModel().parseCrossBossInfo(packet); });
    handle<SC_CROSS_BOSS_MY_MAX_HURT>([this](const auto& packet) { getModel().parseCrossBossMyMaxHurt(packet); });
    handle<SC_CROSS_BOSS_STATE>([this](const auto& packet) { getModel().parseCrossBossState(packet.flag); });
    handle<SC_CROSS_BOSS_BUY_TIME>([](const auto& packet) {
        // Other results pass here without a message.
        if (packet.result == kSuccess) TipsController::get().showTips(kBought);
    });
    relay(Event::CROSS_BOSS_SHOW_PLAYER);
}

void CrossBossController::openEntranceView() {
    Game().UI.openUI(UI::CrossBossEntranceView);
}

bool CrossBossController::isEntranceViewOpen() const {
    return Game().UI.getIsOpenUI(UI::CrossBossEntranceView);
}

void CrossBossController::openMainView() {
    if (!FuncOpenController::get().isFuncOpen(Func_ID_CrossBoss, true)) return;
    // The main view opens only when tryReBattle() returns false; otherwise the battle takes its
    // place.
    if (!BattleController::get().tryReBattle(BATTLE_TYPE::CrossBoss)) Game().UI.openUI(UI::CrossBossMainView);
}

void CrossBossController::openView(std::optional<int> bossId) {
    // Without an id the view gets the boss that the model reports as open.
    Game().UI.openUI(UI::CrossBossView, {bossId.value_or(getModel().getOpenBossId())});
}

void CrossBossController::openTopThreeView(int bossId) {
    Game().UI.openUI(UI::CrossBossTopThreeView, {bossId});
}

void CrossBossController::openHurtAwardView(int bossId) {
    Game().UI.openUI(UI::CrossBossHurtAwardView, {bossId});
}

void CrossBossController::openRankView() {
    Game().UI.openUI(UI::CrossBossRankView);
}

void CrossBossController::openAwardView() {
    Game().UI.openUI(UI::CrossBossAwardView);
}

void CrossBossController::openShopView() {
    Game().UI.openUI(UI::CrossBossShopView);
}

void CrossBossController::reqCrossBossShowPlayer(int bossId) {
    sendMsg(CS_CROSS_BOSS_SHOW_PLAYER{bossId});
}

void CrossBossController::reqCrossBossBuyTime() {
    sendMsg(CS_CROSS_BOSS_BUY_TIME{});
}

void CrossBossController::reqCrossBossState() {
    sendMsg(CS_CROSS_BOSS_STATE{});
}

void CrossBossController::handleAddBuyTimes() {
    const CrossBossModel& model = getModel();
    // The state is checked first, so while the boss is not open the player reads when it opens,
    // even if no purchases are left.
    if (model.getBossState() != CrossBossDefine::BossState::Open)
        return TipsController::get().showTips(model.getOpeningText(model.getOpenBossId()));
    if (model.getRemainBuyTimes() <= 0) return TipsController::get().showTips(kNoPurchasesLeft);
    offerChallenge();
}

void CrossBossController::offerChallenge() {
    const auto boss = ConfigManager::getCrossBossCfg(getModel().getOpenBossId());
    if (!boss) return;
    // Prices stand in the order of purchase, and the index counts those already made. With two
    // prices, two purchases left give index 0 and one left gives index 1; none left gives index 2,
    // which is past the end, so nothing is asked.
    const Amount* price = tryAt(boss->price, std::ssize(boss->price) - getModel().getRemainBuyTimes());
    // The answer comes later, so the handler reaches the controller through get() and captures
    // nothing.
    if (price) askForDiamonds(*price, detached([] { get().reqCrossBossBuyTime(); }), {.countsFirst = true});
}

std::optional<FeatureState> CrossBossController::getCrossBossState() const {
    // A day's challenges with those that can be bought, and the latter alone.
    constexpr int kChallenges = 4, kPurchases = 2;
    const int purchasesLeft = getModel().getRemainBuyTimes();
    // The allowance grows with each purchase: with both left it is 4 - 2 = 2, after one it is 3,
    // and after both 4. The last argument tells whether a cross boss battle is running now.
    return stateOfTries({.left = getModel().getRemainChallengeTimes(),
                         .allowed = kChallenges - purchasesLeft,
                         .purchasesLeft = purchasesLeft,
                         .purchasesADay = kPurchases,
                         .countsFightsInBattle = true},
                        BattleController::get().getIsInBattleTime(BATTLE_TYPE::CrossBoss) != nullptr);
}
