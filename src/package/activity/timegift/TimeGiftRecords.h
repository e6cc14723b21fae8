#pragma once

#include "package/props/ItemRecords.h"

/// What a gift was offered for. The numbers must equal the server's.
enum class TimeLimitGiftType {
    Hero = 1,
    Level,
    Equip,
    Excursion,
    Open,
    // What these offer for is told by their picture and name alone.
    NationalWar,
    ReqEquip1,
    ReqEquip2,
    ReqEquip3,
    // Features whose gifts stay on offer.
    Adventure,
    EleTemple,
    Heaven,
    Ladder,
    National,
    TeamArena,
    Dan,
    Arena,
    Tower,
    HighTower,
    GuildBattle,
    HighTowerStar,
};

constexpr bool isForeverGiftType(TimeLimitGiftType type) {
    return type >= TimeLimitGiftType::Adventure && type <= TimeLimitGiftType::HighTowerStar;
}

/// A pack that is offered for money, for a time or for good.
struct ActivityGiftInfoVo {
    int gift_id = 0;
    TimeLimitGiftType type{};
    /// In server time.
    std::int64_t end_time = 0;
    /// The purchases that are left.
    int buy_time = 0;
    double price = 0;
    ServerItems award_list;
    int pay_id = 0;
    TextId name;
    /// Begins with the star, or the level, that earned it.
    std::vector<int> key;
    /// The tab's picture, and the one behind the gift.
    int icon = 0;
    std::string pic_res;
    /// 1 for a gift that stays on offer, whatever its type.
    int tab = 0;
    FIELDS(gift_id, type, end_time, buy_time, price, award_list, pay_id, name, key, icon, pic_res, tab)

    int getTargetKey() const { return key.empty() ? 0 : key.front(); }
    bool getIsForeverGift() const { return tab == 1; }
    bool isForever() const { return getIsForeverGift() || isForeverGiftType(type); }
};

/// The rest of a gift stays as it is.
struct TimeGiftChange {
    int gift_id = 0;
    std::int64_t end_time = 0;
    int buy_time = 0;
    double price = 0;
    TimeLimitGiftType type{};
    int tab = 0;
    TextId name;
    FIELDS(gift_id, end_time, buy_time, price, type, tab, name)
};
