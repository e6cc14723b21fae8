#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"
#include "package/dup/StarConditions.h"
#include "package/heaven/HeavenPrayRecords.h"

struct HeavenDupStageCfg {
    /// The recommended fight power.
    Amount fight = 0;
    /// Only the first entry counts.
    std::vector<StarConditionsCfg> cond_list;
    /// For the first victory, and for later ones.
    ItemCounts first_award, auto_award;
    FIELDS(fight, cond_list, first_award, auto_award)
};

/// What opens a chapter besides the one before it.
struct HeavenOpenCfg {
    int type = 0;
    int level = 0, worldLevel = 0;
    FIELDS(type, level, worldLevel)
};

/// A chapter of ten stages.
struct HeavenDupCfg {
    std::map<int, HeavenDupStageCfg> dup_list;
    std::vector<HeavenOpenCfg> open;
    FIELDS(dup_list, open)
};
TABLE(getHeavenDupCfg, "heaven_dup_config", HeavenDupCfg)

struct HeavenGoodsCfg {
    ItemTid item_id;
    Amount item_num = 0;
    Amount price = 0;
    /// Purchases a day; 0 for any number.
    int limit_day = 0;
    /// The chapters that have to be passed before it is shown, and before it can be bought.
    int notice_chapter = 0, open_chapter = 0;
    /// What counts in the question how many; only the first goods of all need it.
    ItemTid pay_item;
    FIELDS(item_id, item_num, price, limit_day, notice_chapter, open_chapter, pay_item)
};

/// A tab of the heaven shop. Goods that are shown later stand after the others, since the server knows them by place.
struct HeavenShopCfg {
    TextId name;
    std::vector<HeavenGoodsCfg> item_list;
    FIELDS(name, item_list)
};
TABLE(getHeavenShopCfg, "heaven_shop_config", HeavenShopCfg)

/// A prayer pool.
struct HeavenPrayCfg {
    /// Diamonds for one prayer, and how many such ten prayers cost.
    Amount cost = 0, ten_discount = 10;
    /// The chapter that opens it.
    int chapter = 0;
    /// One of these pays for a prayer too.
    ItemTid cost_item;
    /// From that many prayers on, a certain prize is near.
    int must_num = 0;
    ItemCounts award_show;
    /// The statue's name, and what the pool holds.
    TextId name, overview;
    /// What each prayer gives back.
    Amount coin = 0;
    std::vector<PrayTargetCfg> target_award;
    FIELDS(cost, ten_discount, chapter, cost_item, must_num, award_show, name, overview, coin, target_award)

    PrayPrice getPrice(PrayKind kind) const {
        const int count = countOf(kind);
        return {.costItem = cost_item,
                .count = count,
                .diamonds = kind == PrayKind::Ten ? cost * ten_discount : cost,
                .coins = coin * count};
    }
};
TABLE(getHeavenPrayCfg, "heaven_pray_config", HeavenPrayCfg)
