/*
 * Answers what a wheel costs and whether the player may use it, from system parameters and the
 * player's levels. The price functions only look up. The two checks also show a tip when they
 * refuse, so call them on an action of the player and not while merely drawing the screen.
 */
#include "package/shop/treasure/model/LuckyTreasureRules.h"

#include "core/config/ConfigManager.h"
#include "package/global/KingData.h"
#include "package/props/PropsDefine.h"
#include "package/tips/TipsController.h"

namespace LuckyTreasureRules {

namespace {

// The type of each id fixes what getSystemParam returns: an item with its count for a draw, a bare
// amount for a refresh, a number for a level.
constexpr ParamId<ItemCount> kOne{153}, kMany{154}, kOneAdvanced{160}, kManyAdvanced{161};
constexpr ParamId<Amount> kRefresh{155}, kRefreshAdvanced{165};
constexpr ParamId<int> kAdvancedLevel{166}, kManyVip{238};
constexpr int kAdvancedKey = 37002;
/// Around the level.
constexpr TextId kLevelNeeded{12214}, kVipNeeded{12216};

}  // namespace

int getKeyTid(LuckyTreasure type) {
    return type == LuckyTreasure::Advanced ? kAdvancedKey : ITEM_TID::LuckyTreasure;
}

ItemCount getCost(LuckyTreasure type, LuckyDraw draw) {
    const bool isMany = draw == LuckyDraw::Many;
    if (type == LuckyTreasure::Advanced) return ConfigManager::getSystemParam(isMany ? kManyAdvanced : kOneAdvanced);
    return ConfigManager::getSystemParam(isMany ? kMany : kOne);
}

Amount getRefreshPrice(LuckyTreasure type) {
    return ConfigManager::getSystemParam(type == LuckyTreasure::Advanced ? kRefreshAdvanced : kRefresh);
}

bool checkLevel(LuckyTreasure type) {
    const int level = ConfigManager::getSystemParam(kAdvancedLevel);
    // Only the advanced wheel has a level. If the parameter were 40, a player of level 39 would
    // get the tip naming 40, and one of level 40 would pass.
    if (type != LuckyTreasure::Advanced || KingData::get().getLevel() >= level) return true;
    TipsController::get().showTips(kLevelNeeded, level);
    return false;
}

bool checkVip(LuckyDraw draw) {
    const int level = ConfigManager::getSystemParam(kManyVip);
    // The VIP level matters for the many-draw alone, and alike on both wheels, which is why no
    // wheel is passed.
    if (draw != LuckyDraw::Many || KingData::get().getVipLevel() >= level) return true;
    TipsController::get().showTips(kVipNeeded, level);
    return false;
}

}  // namespace LuckyTreasureRules
