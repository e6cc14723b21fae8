#pragma once

#include <span>

#include "core/config/ConfigTable.h"
#include "package/common/AttrMap.h"

struct EquipSuitCfg;
struct HeroMaxStepCfg;
struct HeroStepCfg;
struct HeroTalentCfg;
struct SkillPromotionCfg;

/// The arithmetic of heroes. It keeps no state: every answer is computed from the player's present data. The order of
/// the operations matters, because the results must equal the server's to the last digit.
namespace HeroCalculate {

// Totals. They are not rounded.

/// What template, star, step and level give. `potential` adds to the template's growth rates.
AttrMap calBaseAttrList(std::span<const int> attrs, int tid, int star, int step, int level,
                        const AttrMap& potential = {});
double calBaseAttr(int attr, int tid, int star, int step, int level);
AttrMap calHeroAttrList(const HeroVo& hero);
double calAttr(const HeroVo& hero, int attr);
/// Without holy equipment and its suits.
double calAttrExclude(const HeroVo& hero, int attr);
/// Growth and skills only.
AttrMap calHeroBaseAttrList(const HeroVo& hero);
/// Under the rules of the fair contest.
AttrMap getEquityPvpHeroAttrList(const HeroVo& hero, int artifactLv, int refineLv);
/// "13" or "15.0%".
std::string getAttrStr(int attr, double value);

// Single sources.

AttrMap calSkillAttr(const HeroVo& hero);
AttrMap calTalentAndRuneSkillAttr(const HeroVo& hero);
AttrMap calEquitySkillAttr(const HeroVo& hero);
AttrMap calEquipAttr(const HeroVo& hero);
AttrMap calEquipSuitAttr(const HeroVo& hero);
AttrMap calRuneAttr(const HeroVo& hero);
AttrMap calHolyEquipAttr(const HeroVo& hero);
AttrMap calHolyEquipSuitAttr(const HeroVo& hero);
AttrMap calFashionAttr(const HeroVo& hero);
AttrMap calSkillFashionAttr(const HeroVo& hero);
AttrMap calGuildAttr(const HeroVo& hero);
AttrMap calHolyAttr(const HeroVo& hero);
AttrMap calTotemAttr(const HeroVo& hero);
AttrMap calStoneAttr(const HeroVo& hero);
/// What the stones add to the template's growth rates, by the attribute that grows.
AttrMap getStonePotentialArrt(const HeroVo& hero);
AttrMap getViceAttrList(const HeroVo& hero);
AttrMap getExclusiveEquipAttrList(const HeroVo& hero);
AttrMap getExclusiveGemAttrList(const HeroVo& hero);
AttrMap getExclusiveGroupAttrList(const HeroVo& hero);
AttrMap getDestinyAttr(const HeroVo& hero);
AttrMap getDestinySkillAttr(const HeroVo& hero);
AttrMap calGuildActiveAttr();
const AttrMap& calTitleAttr();
const AttrMap& calHeadFrameAttr();
AttrMap calCatalogueAttr();
AttrMap calBeautyAttr();
const AttrMap& calArtifactAttr();

// Fight power.

double calAttrFight(int attr, double value);
Amount calFighty(const HeroVo& hero);
/// Of growth alone.
Amount calFighty2(int tid, int star, int step, int level);
/// Of growth and skills.
Amount calFighty3(const HeroVo& hero);
/// The same with the template's own skills, without any add-on.
Amount calBaseFight(const HeroVo& hero);
Amount calEquityPvpFight(const HeroVo& hero, int artifactLv, int refineLv);

// Equipment and holy equipment.

/// The pieces that count, by suit id.
using SuitPieces = std::map<int, int>;

struct BetterEquip {
    bool isBetter = false;
    /// The bag's best piece for the slot, if it has any.
    Ref<ItemVo> best;
    explicit operator bool() const { return isBetter; }
};

/// The suits in force within one family; 0 for none.
struct HolySuitState {
    int twoPieceSuit = 0;
    int fourPieceSuit = 0;
    int mostPieces = 0;
    bool operator==(const HolySuitState&) const = default;
};

struct AttrRange {
    Amount max = 0;
    Amount min = 0;
};

/// `index` counts from 1.
std::optional<AttrValue> getEquipAttr(int itemTid, int index = 1);
int getSuitId(int itemTid);
SuitPieces getHeroVoSuitAttr(const HeroVo& hero);
ConfigRow<EquipSuitCfg> getSuitCfg(int suitId, int pieces);
bool compareEquip(const ItemVo& a, const ItemVo& b);
Ref<ItemVo> getBagBestEquipVo(int slot);
BetterEquip hasBetterEquip(const HeroVo& hero, int slot);

AttrValue getHolyEquipBaseAttr(int tid);
/// A piece also counts for the lower suits of its family.
SuitPieces getHolySuitInfo(std::span<const int> tids);
SuitPieces getHeroVoHolySuitAttr(const HeroVo& hero);
HolySuitState getHolyEquipSuitInfo(int tid, const SuitPieces& pieces);
AttrRange getHolyEquipMaxRandAttr(int tid, int attr);

// Costs and limits of growth.

/// Amounts by item template.
using Cost = std::map<int, Amount>;
/// What a step-up takes besides coins.
inline constexpr int kStepStoneTid = 10001;
struct LevelUps {
    int count = 0;
    Cost cost;
};

/// A star can be reached at either level.
struct StarLimit {
    int worldLevel = 0;
    int playerLevel = 0;
    std::vector<int> exhibition;
};

ConfigRow<HeroStepCfg> getStepCfgByStep(int step);
ConfigRow<HeroMaxStepCfg> getStarCfgByStar(int star);
Cost calUpLvRes(int level, int count = 1);
/// How many level-ups the player can pay for.
LevelUps calUpLvEnoughResMax(int level, int most = 5);
Cost calUpStepRes(int step);
bool calUpStepResIsEnough(int step);
int calMaxStepByStar(int star);
/// Without a step: at the star's highest.
int calMaxLevelByStarAndStep(int star, std::optional<int> step = {});
StarLimit getUpStarLvLimit(int star);
bool calCanUpLv(const HeroId& id);
bool calCanUpStep(const HeroId& id);
bool calCanUpStar(const HeroId& id);

// Skills and talents.

ConfigRow<SkillPromotionCfg> getSkillProm(int position, int level);
/// The skill position that opens at this step, or 0.
int getNewSkillUnlockIndex(int step);
std::optional<int> getTalentUnlockStar(int slot);
std::vector<int> getTalentIdList(int level);
ConfigRow<HeroTalentCfg> getTalentCfg(int talentId);

}  // namespace HeroCalculate
