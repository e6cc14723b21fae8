#pragma once

#include "core/config/ConfigManager.h"
#include "package/common/GameTypes.h"
#include "package/heaven/HeavenPrayRecords.h"

struct ArraySuitSkillCfg {
    int skill_id = 0;
    int job = 0;
    FIELDS(skill_id, job)
};

/// A bonus tier of the magic-stone array.
struct ArraySuitCfg {
    int id = 0;
    /// The sum of the worn stones' levels from which the tier is active.
    int star = 0;
    AttrValues key;
    std::vector<ArraySuitSkillCfg> skill;
    FIELDS(id, star, key, skill)
};
TABLE(getArraySuitConfig, "array_suit_config", ArraySuitCfg)

/// How many of the material an attribute of that colour takes to pass on.
struct StoneInheritCostCfg {
    int unread = 0;
    int color = 0;
    Amount count = 0;
    FIELDS(unread, color, count)
};
/// The star from which a hero has the hole, from the first hole on.
inline constexpr ParamId<std::vector<int>> kStoneHoleStars{335};
inline constexpr ParamId<std::vector<StoneInheritCostCfg>> kStoneInheritCosts{336};

struct MagicStonePrayCfg {
    /// Diamonds for one prayer, and for ten.
    Amount cost = 0, ten_discount = 0;
    ItemCounts award_show;
    TextId overview;
    FIELDS(cost, ten_discount, award_show, overview)
};
TABLE(getMagicStonePrayConfig, "magic_stone_pray_config", MagicStonePrayCfg)

struct GemstonePrayCfg {
    /// Diamonds for one prayer, and for ten.
    Amount cost = 0, ten_discount = 0;
    /// What each prayer gives back.
    Amount coin = 0;
    /// One of these pays for a prayer too.
    ItemTid cost_item;
    ItemCounts award_show;
    std::vector<PrayTargetCfg> target_award;
    TextId overview;
    FIELDS(cost, ten_discount, coin, cost_item, award_show, target_award, overview)

    PrayPrice getPrice(PrayKind kind) const {
        const int count = countOf(kind);
        return {.costItem = cost_item,
                .count = count,
                .diamonds = kind == PrayKind::Ten ? ten_discount : cost,
                .coins = coin * count};
    }
};
TABLE(getGemstonePrayConfig, "gemstone_pray_config", GemstonePrayCfg)

/// A prayer in the lottery hall.
struct LotteryHallCfg {
    /// Its place in the list.
    int rank = 0;
    /// The number of its picture.
    int image = 0;
    RowKey<"module_open"> module_id;
    LinkKey jump;
    FIELDS(rank, image, module_id, jump)
};
TABLE(getLotteryHallCfg, "treasure_config", LotteryHallCfg)

/// `levelSum` is the sum of the levels of a hero's worn magic stones.
namespace StoneArrayRules {

bool isActive(const ArraySuitCfg& tier, int levelSum);
AttrValues getAttrs(int levelSum);
/// The tier's title with the progress towards it.
std::string getTitle(const ArraySuitCfg& tier, int levelSum);
std::optional<int> getJobSkill(const ArraySuitCfg& tier, int job);

}  // namespace StoneArrayRules
