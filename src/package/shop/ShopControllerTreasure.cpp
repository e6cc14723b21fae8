#include "base/Ranges.h"
#include "core/GameMode.h"
#include "core/NotBuilt.h"
#include "package/props/PropsController.h"
#include "package/shop/ShopController.h"
#include "package/shop/ShopProtocol.h"
#include "package/shop/ShopScreens.h"

void ShopController::openLuckyTreasureView(LuckyTreasureTab) {
    notBuiltOpener("shop");
}

void ShopController::onMoreLuck(int, int) {
    notBuilt("shop");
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

void ShopController::reqLuckyTreasure(int type, int drawMode) {
    sendMsg(CS_EXTRACT_TREASURE{type, drawMode});
}

void ShopController::reqRefreshLuckyTreasure(int type) {
    sendMsg(CS_REFRESH_TREASURE{type});
}

void ShopController::reqGetLuckAward(int type, int luckValue) {
    sendMsg(CS_GET_LUCK_AWARD{type, luckValue});
}

void ShopController::onSCSendTreasureInfo(const SC_SEND_TREASURE_INFO&) {
    notBuilt("shop");
}

void ShopController::onSCExtractTreasure(const SC_EXTRACT_TREASURE&) {
    notBuilt("shop");
}

void ShopController::onSCRefreshTreasure(const SC_REFRESH_TREASURE&) {
    notBuilt("shop");
}

void ShopController::onSCUpdateFreeTime(const SC_UPDATE_FREE_TIME&) {
    notBuilt("shop");
}

void ShopController::onSCUpdateRecordInfo(const SC_UPDATE_RECORD_INFO&) {
    notBuilt("shop");
}

void ShopController::onSCGetLuckAward(const SC_GET_LUCK_AWARD&) {
    notBuilt("shop");
}
