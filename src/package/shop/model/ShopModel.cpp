/*
 * Keeps the goods of the guild-war shop and works out its red dot; data of other shops is ignored.
 * `updateShopData` stores the goods and then runs the check, and a change of the shop's experience
 * runs it again. The first check and the later ones each set a flag of their own, and
 * `setGuildWarShopRed` overwrites both.
 */
#include "package/shop/model/ShopModel.h"

#include "base/Ranges.h"
#include "core/config/ConfigManager.h"
#include "package/global/KingData.h"
#include "package/shop/ShopEvents.h"
#include "package/shop/ShopTables.h"

namespace {

bool canBuy(const ShopItemVo& goods) {
    return !goods.getIsSellFinish() && goods.getHeld() >= goods.price;
}

}  // namespace

const SC_SHOP_INFO* ShopModel::getShopData(SHOP_TYPE shop) const {
    return findValue(_shops, shop);
}

void ShopModel::updateShopData(const SC_SHOP_INFO& shop) {
    if (!isKept(shop.id)) return;
    _shops[shop.id] = shop;
    calculateGuildShopRed();
}

void ShopModel::shopBuySucc(const SC_SHOP_BUY& answer) {
    if (SC_SHOP_INFO* shop = findValue(_shops, answer.id)) replaceGoods(shop->list, answer.list);
}

int ShopModel::getGuildWarShopLv() const {
    const Amount exp = KingData::get().getGuildBattleShopExp();
    int level = 0;
    for (const GuildBattleShopLvlCfg& row : ConfigManager::getGuildBattleShopLvlCfg().rows()) {
        // Stops at the first row out of reach, so the rows must rise by `exp`: with 0, 100 and
        // 300, an exp of 150 gives level 2.
        if (row.exp > exp) break;
        ++level;
    }
    return level;
}

void ShopModel::setGuildWarShopRed(bool isRed) {
    _isFirstLookRed = _isNewLevelRed = isRed;
    fireGlobalEvent(Event::UpdateGuildWarShopRed);
}

void ShopModel::onShopExpChange() {
    // Before any goods have come, a check would spend the first look on an empty list.
    if (_hasLooked) calculateGuildShopRed();
}

void ShopModel::calculateGuildShopRed() {
    const int shopLevel = getGuildWarShopLv();
    ShopItemVos goodsList = _shops[SHOP_TYPE::GuildWarShop].list;
    // Works on a copy, which leaves the stored order alone. Levels must rise here: a high one met
    // first would lift `_lastUnlockedLevel` and hide the goods of the levels below it.
    sortBy(goodsList, [](const ShopItemVo& goods) { return std::pair(goods.guild_battle_shop_lvl, goods.id); });

    const bool isFirstLook = !std::exchange(_hasLooked, true);
    bool& isRed = isFirstLook ? _isFirstLookRed : _isNewLevelRed;
    for (const ShopItemVo& goods : goodsList) {
        const int level = goods.guild_battle_shop_lvl;
        // Later on the first goods of a new level decide for all of them.
        if (level > shopLevel || (!isFirstLook && level <= _lastUnlockedLevel)) continue;
        _lastUnlockedLevel = std::max(_lastUnlockedLevel, level);
        if (canBuy(goods)) isRed = true;
    }
    fireGlobalEvent(Event::UpdateGuildWarShopRed);
}
