#pragma once

#include <map>

#include "core/mvc/BaseModel.h"
#include "package/heaven/HeavenProtocol.h"
#include "package/heaven/HeavenTables.h"

class HeavenDupVo;
class HeavenPrayInfoVo;
class HeavenVo;

/// The state and rules of the heaven dungeon and its prayer.
class HeavenModel : public BaseModel {
public:
    // The dungeon.
    void updateChapters(const std::vector<ServerHeavenChapter>& chapters);
    void updateTimes(const SC_HEAVEN_DUP_TIMES_INFO& times);
    // Both ignore a chapter that is unknown.
    void updateStarAwards(const SC_HEAVEN_DUP_STAR_AWARD& packet);
    void updateDups(const SC_HEAVEN_DUP_INFO& packet);

    /// Today's tries left, those that can still be bought, and the diamonds for the next.
    int getCount() const { return _times.count; }
    int getBuyCount() const { return _times.buyCount; }
    Amount getCurBuyPrice() const { return _times.price; }
    /// How many are open.
    int getCurMaxChapter() const { return _curMaxChapter; }
    /// The chapter being fought or, once all are passed, the last one that is open.
    int getCurFightingChapter() const { return _curFightingChapter; }

    Ref<HeavenVo> getHeavenVo(int chapter) const;
    std::vector<Ref<HeavenVo>> getShowChapterList() const;
    /// The stage of that id in the chapters up to the one being fought.
    Ref<HeavenDupVo> getFightingDupVo(int dupId) const;
    /// Of the dungeon's entrance: a star award, a try or a prayer waits.
    bool getHasRedPt() const;

    // The shop.
    /// What a tab of the shop offers to a player who has come so far.
    std::vector<HeavenGoodsCfg> getShowGoodsList(int shopType) const;
    /// Today's purchases. Goods count from 1, as in that list.
    int getGoodsBuyedNum(int shopType, int goodsIndex) const;
    void updateShop(const SC_HEAVEN_SHOP_INFO& packet);

    // The prayer.
    void setPrayers(const SC_HEAVEN_PRAY_INFO& packet);
    void updatePrayers(const std::vector<ServerPrayInfo>& pools);
    void updatePrayFreeTimes(int freeTimes);
    void updatePrayRecords(const SC_HEAVEN_PRAY_DETAIL_RECORD& records);

    int getPrayFreeTimes() const { return _prayFreeTimes; }
    /// Null while the pool is closed.
    Ref<HeavenPrayInfoVo> getHeavenPrayInfoVo(int prayId) const;
    /// The pool that opened last; null when none is open.
    Ref<HeavenPrayInfoVo> getLastOpenPray() const;
    /// None while the pool is closed.
    std::optional<PrayPrice> getPrayPrice(int prayId, PrayKind kind) const;
    /// The last ones asked for.
    const SC_HEAVEN_PRAY_DETAIL_RECORD& getPrayRecords() const { return _prayRecords; }

    bool hasPrayRedDot() const;
    /// From then on only free prayers light the dot.
    void setPrayItemCheckedRed();

private:
    SC_HEAVEN_DUP_TIMES_INFO _times;
    std::map<int, Ref<HeavenVo>> _chapterList;
    int _curMaxChapter = 1, _curFightingChapter = 0;

    /// By shop type and goods.
    std::map<int, std::map<int, int>> _buyedShopDic;

    int _prayFreeTimes = 0;
    std::vector<Ref<HeavenPrayInfoVo>> _prayList;
    SC_HEAVEN_PRAY_DETAIL_RECORD _prayRecords;
    bool _prayItemCheckedRed = false;
};
