#pragma once

#include <map>

#include "core/mvc/BaseModel.h"
#include "package/heaven/HeavenProtocol.h"
#include "package/heaven/HeavenTables.h"

enum class PrayKind;
struct PrayPrice;

/// The state and rules of the heaven dungeon and its prayer.
class HeavenModel : public BaseModel {
public:
    void updateChapters(const std::vector<ServerHeavenChapter>& chapters);
    /// How many are open.
    int getCurMaxChapter() const { return _curMaxChapter; }
    /// The chapter being fought or, once all are passed, the last one that is open.
    int getCurFightingChapter() const { return _curFightingChapter; }

    /// What a tab of the shop offers to a player who has come so far.
    std::vector<HeavenGoodsCfg> getShowGoodsList(int shopType) const;
    /// Today's purchases. Goods count from 1, as in that list.
    int getGoodsBuyedNum(int shopType, int goodsIndex) const;
    void updateShop(const SC_HEAVEN_SHOP_INFO& packet);

    bool hasPrayRedDot() const;
    /// None while the pool is closed.
    std::optional<PrayPrice> getPrayPrice(int prayId, PrayKind kind) const;

private:
    int _curMaxChapter = 1, _curFightingChapter = 0;
    /// By shop type and goods.
    std::map<int, std::map<int, int>> _buyedShopDic;
};
