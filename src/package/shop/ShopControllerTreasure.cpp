/*
 * Runs the lucky wheel: its packets go to the model, and a level check guards opening, a cost
 * check drawing. A draw starts in reqLuckyTreasure and its answer lands in the model; a repeat is
 * passed as an event instead of being sent from onMoreLuck. Refreshing the wheel and fetching a
 * luck award are sent without a check here.
 */
#include "base/Ranges.h"
#include "core/GameMode.h"
#include "package/common/CostSlot.h"
#include "package/props/PropsController.h"
#include "package/shop/ShopController.h"
#include "package/shop/ShopEvents.h"
#include "package/shop/model/LuckyTreasureRules.h"
#include "package/shop/model/ShopModel.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kWheelClosed{12218};

}  // namespace

void ShopController::registerTreasureHandlers() {
    handle<SC_SEND_TREASURE_INFO>(
        [this](const SC_SEND_TREASURE_INFO& packet) { getModel().parseLuckyTreasureServerData(packet.list); });
    handle<SC_EXTRACT_TREASURE>(
        [this](const SC_EXTRACT_TREASURE& packet) { getModel().parseLuckyTreasureReward(packet); });
    handle<SC_REFRESH_TREASURE>([this](const SC_REFRESH_TREASURE& packet) { getModel().refreshLuckyTreasure(packet); });
    handle<SC_UPDATE_FREE_TIME>([this](const SC_UPDATE_FREE_TIME& packet) { getModel().updateFreeTime(packet); });
    handle<SC_UPDATE_RECORD_INFO>([this](const SC_UPDATE_RECORD_INFO& packet) { getModel().updateRecordInfo(packet); });
    handle<SC_GET_LUCK_AWARD>([this](const SC_GET_LUCK_AWARD& packet) { getModel().updateLuckAward(packet); });
}

void ShopController::openLuckyTreasureView(LuckyTreasure type) {
    // When the level check fails, nothing opens and this method itself says nothing to the player.
    if (LuckyTreasureRules::checkLevel(type)) Game().UI.openUI(UI::LuckyTreasureView, {type});
}

void ShopController::onMoreLuck(LuckyTreasure type, LuckyDraw draw) {
    // The repeat is meant for the open wheel, so with that screen closed the player gets a tip and
    // no event is fired.
    if (!Game().UI.getIsOpenUI(UI::LuckyTreasureView)) return TipsController::get().showTips(kWheelClosed);
    fireGlobalEvent(Event::ONE_MORE_Lucky, {type, draw});
}

void ShopController::openRewardDisplayView(const std::vector<ServerItem>& awardList, int sourceType) {
    const auto toItem = [](const ServerItem& award) {
        return award.rune_info ? PropsController::createServerItemVo(award)
                               : PropsController::createBaseItemVo({award.tid, award.num});
    };
    Game().UI.openUI(UI::RewardDisplayView, {mapped(awardList, toItem), sourceType});
}

void ShopController::openRewardDisplayView(const ItemCounts& awardList, int sourceType) {
    Game().UI.openUI(UI::RewardDisplayView, {PropsController::createBaseItemVos(awardList), sourceType});
}

// True means only that the request has gone out, not that the draw succeeded; what was drawn comes
// later with SC_EXTRACT_TREASURE.
bool ShopController::reqLuckyTreasure(LuckyTreasure type, LuckyDraw draw) {
    const ItemCount cost = LuckyTreasureRules::getCost(type, draw);
    // The comma opens the sources first and then makes the result false. Nothing is sent on this
    // path, so the caller must not wait for an answer.
    if (!isCostHeld({cost}, Holdings::count)) return openSourcesOf(cost), false;
    sendMsg(CS_EXTRACT_TREASURE{type, draw});
    return true;
}

void ShopController::reqRefreshLuckyTreasure(LuckyTreasure type) {
    sendMsg(CS_REFRESH_TREASURE{type});
}

void ShopController::reqGetLuckAward(LuckyTreasure type, int luckValue) {
    sendMsg(CS_GET_LUCK_AWARD{type, luckValue});
}
