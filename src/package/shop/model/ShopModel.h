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

    // The elf shop.
    void parseElfData(const SC_ELF_SHOP_PANEL& shop);
    void onElfInfoUpdate(const SC_UPDATE_ELF_INFO& info);
    void onElfRefresh(const std::vector<ElfVo>& changed);
    void onBuyResponse(const SC_ELF_BUY& answer);
    /// Its free and paid refreshes.
    const SC_UPDATE_ELF_INFO& getElfInfo() const { return _elfInfo; }
    /// Null for a place that has none.
    const ElfVo* getElfItem(int place) const { return findValue(_elfItems, place); }
    /// For the tutorial, which buys the first offer.
    bool checkElfShopCanBuy() const;

    // The lucky treasure.
    void parseLuckyTreasureServerData(const std::vector<LuckyTreasureVo>& list);
    void parseLuckyTreasureReward(const SC_EXTRACT_TREASURE& draw);
    void refreshLuckyTreasure(const SC_REFRESH_TREASURE& ring);
    void updateFreeTime(const SC_UPDATE_FREE_TIME& change);
    void updateRecordInfo(const SC_UPDATE_RECORD_INFO& change);
    void updateLuckAward(const SC_GET_LUCK_AWARD& change);
    /// Null until the server has told of it.
    const LuckyTreasureVo* getLuckyTreasureVo(LuckyTreasure type) const { return findValue(_treasures, type); }
    /// Whether a luck award can be claimed: of one wheel, or of any.
    bool getShowRedById(LuckyTreasure type) const;
    bool getShowRed() const;

private:
    void calculateGuildShopRed();

    std::map<SHOP_TYPE, SC_SHOP_INFO> _shops;
    bool _hasLooked = false, _isFirstLookRed = false, _isNewLevelRed = false;
    int _lastUnlockedLevel = 0;
    SC_UPDATE_ELF_INFO _elfInfo;
    std::map<int, ElfVo> _elfItems;
    std::map<LuckyTreasure, LuckyTreasureVo> _treasures;
};
