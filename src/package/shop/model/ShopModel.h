#pragma once

#include <map>

#include "base/Ranges.h"
#include "core/mvc/BaseModel.h"
#include "package/shop/ShopProtocol.h"

/// What outlives the shops' screens. Of their goods that is only the guild-war shop's, for its red dot.
class ShopModel : public BaseModel {
public:
    static bool isKept(SHOP_TYPE shop) { return shop == SHOP_TYPE::GuildWarShop; }
    /// The last goods of a kept shop; null until they have come.
    const SC_SHOP_INFO* getShopData(SHOP_TYPE shop) const;
    void updateShopData(const SC_SHOP_INFO& shop);
    void shopBuySucc(const SC_SHOP_BUY& answer);

    // The guild-war shop's dot tells of goods that the player could buy: at the first look all of them, and later those
    // that a new level of the shop has unlocked.
    int getGuildWarShopLv() const;
    bool getGuildWarShopRed() const { return _isFirstLookRed || _isNewLevelRed; }
    /// False once the player has seen the shop.
    void setGuildWarShopRed(bool isRed);
    void onShopExpChange();

private:
    void calculateGuildShopRed();

    std::map<SHOP_TYPE, SC_SHOP_INFO> _shops;
    bool _hasLooked = false, _isFirstLookRed = false, _isNewLevelRed = false;
    int _lastUnlockedLevel = 0;
};
