/*
 * Works out what a war flag costs and gives from its config row, which initLocalData must find
 * first and the other methods share as _cfg. levelRow picks the row of one level, from which the
 * materials and fixed attributes follow. Those level-based methods answer with zero or nothing
 * when no row exists, while the getters for roll ranges, wash cost and season need _cfg to be set.
 */
#include "package/hero/companion/model/vo/FlagVo.h"

#include "base/Ranges.h"
#include "core/config/Lang.h"
#include "package/common/Amounts.h"
#include "package/common/Holdings.h"
#include "package/common/KnownKeys.h"
#include "package/hero/companion/HeroCompanionTables.h"
#include "package/nationalwar/NationalWarController.h"
#include "package/nationalwar/model/NationalWarModel.h"

namespace {

ItemCounts toItemCounts(const std::vector<FlagCostCfg>& cost) {
    return mapped(cost, [](const FlagCostCfg& entry) { return ItemCount{entry.item, entry.num}; });
}

}  // namespace

void FlagVo::initLocalData(int itemTid) {
    _cfg = ConfigManager::getFlagConfig(itemTid);
}

// Counts rows, so levels must run from 1 without gaps for getTopAttrDic to find the last one.
int FlagVo::getMaxLv() const {
    return _cfg ? static_cast<int>(_cfg->base_attr.size()) : 0;
}

ItemCounts FlagVo::getMaterialList() const {
    const FlagLevelCfg* level = levelRow();
    return level ? toItemCounts(level->up_cost) : ItemCounts();
}

bool FlagVo::isLvupMaterialEnough() const {
    // At the top level the answer is false whatever the player holds.
    return !getIsMaxLv() && isCostHeld(getMaterialList(), Holdings::count);
}

std::vector<AddOnLevelAttr> FlagVo::getFixAttrList() const {
    const FlagLevelCfg* level = levelRow();
    if (!level) return {};
    // level must point into base_attr itself and not to a copy, because the row's index is taken
    // from its address.
    return getAddOnLevelAttrs(_cfg->base_attr, *level);
}

AttrValues FlagVo::getAttrList() const {
    AttrValues attrs;
    for (const AddOnLevelAttr& attr : getFixAttrList()) attrs.push_back({attr.type, attr.totolValue});
    // Washed attributes are appended, not merged, so a type that the levels also give appears
    // twice.
    for (const FlagAttr& attr : knownAttrs(getRandAttrList())) attrs.push_back({attr.type, attr.value});
    return attrs;
}

AttrMap FlagVo::getTopAttrDic() const {
    constexpr int kMostSlots = 4;
    AttrMap top;
    const FlagLevelCfg* level = levelRow(getMaxLv());
    if (!level) return top;
    for (const AddOnLevelAttr& attr : getAddOnLevelAttrs(_cfg->base_attr, *level)) {
        top.add({attr.type, attr.totolValue});
        // Counts the best roll in all four slots, but only for types the levels also give: a level
        // total of 60 and a max_value of 25 make 60 + 4 * 25 = 160.
        for (const FlagRollCfg& roll : _cfg->rand_attr)
            if (roll.type == attr.type) top.add({attr.type, kMostSlots * roll.max_value});
    }
    return top;
}

const std::vector<FlagRollCfg>& FlagVo::getRandRangeAttr() const {
    return _cfg->rand_attr;
}

ItemCounts FlagVo::getWashCost() const {
    return toItemCounts(_cfg->wash_cost);
}

int FlagVo::getSeason() const {
    return _cfg->season;
}

std::string FlagVo::getDes() const {
    return getSeason() == 0 ? "" : lang(_cfg->season_dec);
}

bool FlagVo::getDoubleIsActive() const {
    const NationalWarModel& war = NationalWarController::get().getModel();
    return war.getSeason() == getSeason() && war.getIsOpening();
}

// Searches by the lv field and not by position, so a level without a row gives null, as does a
// missing config.
const FlagLevelCfg* FlagVo::levelRow(int level) const {
    return _cfg ? findBy(_cfg->base_attr, &FlagLevelCfg::lv, level) : nullptr;
}
