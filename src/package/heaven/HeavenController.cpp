/*
 * Links the heaven screens with the server: `req` methods send requests, and the answers update
 * the model, open a screen or do both. A challenge first passes a check of the tries; when none is
 * left, it turns into an offer to buy one for diamonds. Prayers share one mark, raised when a
 * request goes out and lowered by its answer, so that two do not overlap.
 */
#include "package/heaven/HeavenController.h"

#include "core/GameMode.h"
#include "package/bag/BagEvents.h"
#include "package/battle/BattleController.h"
#include "package/common/CostSlot.h"
#include "package/common/DiamondQuestion.h"
#include "package/common/Holdings.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/heaven/HeavenEvents.h"
#include "package/heaven/HeavenScreens.h"
#include "package/heaven/model/HeavenModel.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kBuyTry{28007}, kBuyTryToFight{28008}, kBuyTryToSweep{35022};
constexpr TextId kNoTriesLeft{35013}, kNoPurchasesLeft{35023}, kNoPrayRecords{33036};

// True as soon as the change touches the cost item of one pool.
bool isPrayItem(const BagChange& change) {
    return std::ranges::any_of(ConfigManager::getHeavenPrayCfg().rows(),
                               [&change](const HeavenPrayCfg& pool) { return change.touches(pool.cost_item); });
}

}  // namespace

void HeavenController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::OpenHeavenView, &HeavenController::openHeavenView);
    addGlobalEventHandler(Event::bagUpdate, [](const BagChange& change) {
        // Other changes to the bag cannot alter what a prayer costs the player, so they cause no
        // refresh of the dot.
        if (isPrayItem(change)) fireGlobalEvent(Event::HeavenPrayRedDotUpdate);
    });
}

void HeavenController::registerSocketHandler() {
    handle<SC_HEAVEN_DUP_CHAPTER_STATE>([this](const auto& packet) { getModel().updateChapters(packet.chapters); });
    handle<SC_HEAVEN_DUP_TIMES_INFO>([this](const auto& packet) { getModel().updateTimes(packet); });
    handle<SC_HEAVEN_DUP_STAR_AWARD>([this](const auto& packet) { getModel().updateStarAwards(packet); });
    handle<SC_HEAVEN_DUP_INFO>([this](const auto& packet) { getModel().updateDups(packet); });
    handle<SC_HEAVEN_SHOP_INFO>([this](const auto& packet) { getModel().updateShop(packet); });
    handle<SC_HEAVEN_PRAY_INFO>([this](const auto& packet) { getModel().setPrayers(packet); });
    handle<SC_HEAVEN_PRAY_TIMES_UPDATE>(
        [this](const auto& packet) { getModel().updatePrayFreeTimes(packet.freeTimes); });
    handle<SC_HEAVEN_PRAY_LIST_UPDATE>([this](const auto& packet) { getModel().updatePrayers(packet.pools); });
    handle<SC_HEAVEN_PRAY>([this](const SC_HEAVEN_PRAY& packet) {
        // Lowers the mark raised in `reqHeavenPray`; without this the next prayer would be held
        // back.
        _praying.end();
        Game().UI.openUI(UI::HeavenPrayResultView, {packet.prayId, packet.kind, packet.awards});
    });
    handle(&HeavenController::onSCHeavenPrayDetailRecord);
}

void HeavenController::openHeavenView() {
    if (!FuncOpenController::get().isFuncOpen(FUNC_ID_HEAVEN, true)) return;
    // A battle that can be taken up again goes before the screen, which opens only when
    // `tryReBattle` returns false.
    if (!BattleController::get().tryReBattle(BATTLE_TYPE::Heaven)) Game().UI.openUI(UI::HeavenView);
}

void HeavenController::reqChapter(int chapter) {
    sendMsg(CS_HEAVEN_DUP_STAR_AWARD{chapter});
    sendMsg(CS_HEAVEN_DUP_INFO{chapter});
}

void HeavenController::reqGetStarAward(int chapter, int place) {
    // The request names the award by its stars, not its place: place 2 sends twice
    // `kStarsPerAward`. Places therefore count from 1.
    sendMsg(CS_HEAVEN_DUP_GET_STAR_AWARD{chapter, place * HeavenDefine::kStarsPerAward});
}

void HeavenController::reqChallenge(int chapter, int dupId, bool sweep) {
    const CS_HEAVEN_DUP_BATTLE fight{chapter, dupId, sweep ? BATTLE_SKIP_TYPE::Sweep : BATTLE_SKIP_TYPE::Normal};
    // A fight that has begun skips both the count of tries and `beginRequest`, so it can go on
    // even when its try was the last.
    if (chapter == 0) return sendMsg(fight);
    if (getModel().getCount() > 0) {
        if (BattleController::get().beginRequest(BATTLE_TYPE::Heaven, {.id = dupId, .skip = fight.skip}))
            sendMsg(fight);
        // Returns even if `beginRequest` refuses, so a player who still has tries is never offered
        // another.
        return;
    }
    // `offerTry` makes the same check but speaks of purchases; here the player wanted to fight and
    // is told that no tries are left.
    if (getModel().getBuyCount() <= 0) return TipsController::get().showTips(kNoTriesLeft);
    offerTry(HeavenTryUse::Stage, chapter, dupId, sweep);
}

void HeavenController::reqBuy() {
    offerTry(HeavenTryUse::Any, 0, 0, false);
}

void HeavenController::offerTry(HeavenTryUse use, int chapter, int dupId, bool sweep) {
    // Needed for `reqBuy`, which comes here without a check of its own.
    if (getModel().getBuyCount() <= 0) return TipsController::get().showTips(kNoPurchasesLeft);
    // The answer to the question may come later, so the callback holds copies. `use`, chapter and
    // stage go to the server with the purchase, while `sweep` only chooses the wording of the
    // question.
    askForDiamonds(getModel().getCurBuyPrice(), detached([use, chapter, dupId] {
                       sendMsg(CS_HEAVEN_DUP_BUY_TIMES{use, chapter, dupId});
                   }),
                   {.question = sweep                        ? kBuyTryToSweep
                                : use == HeavenTryUse::Stage ? kBuyTryToFight
                                                             : kBuyTry,
                    .countsFirst = true,
                    .onShort = detached([] { openSourcesOf({Holdings::kDiamondTid}); })});
}

std::optional<FeatureState> HeavenController::getHeavenState() const {
    // Each purchase made lowers the number left and so raises the tries allowed by one. If
    // `MAX_NUM` were 10, then 4 purchases left would mean 6 tries allowed, and 3 left would mean
    // 7.
    return stateOfTries({.left = getModel().getCount(),
                         .allowed = HeavenDefine::MAX_NUM - getModel().getBuyCount(),
                         .purchasesLeft = getModel().getBuyCount(),
                         .purchasesADay = HeavenDefine::kPurchasesADay},
                        BattleController::get().getIsInBattleTime(BATTLE_TYPE::Heaven) != nullptr);
}

void HeavenController::openBattleHeavenSuccView(const BattleResult& result) {
    Game().UI.openUI(UI::BattleHeavenSuccView, result);
}

void HeavenController::openHeavenBattleInfoView(const Ref<OneBattleDataVo>& battle) {
    Game().UI.openUI(UI::HeavenBattleInfoView, battle);
}

void HeavenController::closeHeavenBattleInfoView() {
    Game().UI.closeUI(UI::HeavenBattleInfoView);
}

void HeavenController::openShopView() {
    Game().UI.openUI(UI::HeavenShopView);
}

void HeavenController::reqShopInfo(int shopType) {
    // Types below 1 ask for the first tab: 0 becomes 1, while 2 stays 2.
    sendMsg(CS_HEAVEN_SHOP_INFO{std::max(shopType, 1)});
}

void HeavenController::reqBuyShop(int shopType, int goodsIndex, Amount count) {
    sendMsg(CS_HEAVEN_SHOP_BUY{shopType, goodsIndex, count});
}

void HeavenController::openPrayView() {
    Game().UI.openUI(UI::HeavenPrayView);
}

void HeavenController::openPrayAwardView(const std::string& text) {
    Game().UI.openUI(UI::HeavenPrayAwardView, text);
}

void HeavenController::reqHeavenPray(int prayId, PrayKind kind) {
    // While an earlier prayer waits for its answer, `begin` returns false and the new one is
    // dropped without a message.
    if (_praying.begin()) sendMsg(CS_HEAVEN_PRAY{prayId, kind});
}

void HeavenController::reqHeavenPrayDetailRecord(int prayId) {
    sendMsg(CS_HEAVEN_PRAY_DETAIL_RECORD{prayId});
}

void HeavenController::reqHeavenPrayTargetGet(int prayId, int index) {
    sendMsg(CS_HEAVEN_PRAY_TARGET_GET{prayId, index});
}

void HeavenController::onSCHeavenPrayDetailRecord(const SC_HEAVEN_PRAY_DETAIL_RECORD& packet) {
    // The record screen opens without arguments, so the model must hold the records first. An
    // empty answer is stored too, but brings a tip in place of the screen.
    getModel().updatePrayRecords(packet);
    if (packet.all.empty()) return TipsController::get().showTips(kNoPrayRecords);
    Game().UI.openUI(UI::HeavenPrayRecordView);
}
