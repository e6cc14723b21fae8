/*
 * Keeps the server's entry for a vice general and reads its values from config. The attribute,
 * cost and skill getters go through levelRow, which gives null without a config or a row, and turn
 * that into an empty list or 0.
 */
#include "package/hero/companion/model/vo/ViceVo.h"

#include "base/Ranges.h"
#include "package/hero/companion/HeroCompanionTables.h"
#include "package/props/PropsTables.h"

void ViceVo::parseServerData(const ServerVice& entry) {
    _entry = entry;
    _viceCfg = ConfigManager::getViceHeroCfg(entry.item_tid);
}

int ViceVo::getMaxLv() const {
    return _viceCfg ? static_cast<int>(_viceCfg->level_up.size()) : 0;
}

// A level without a row counts as the top, as does one whose next_lv is 0.
bool ViceVo::isMaxLv() const {
    const ViceLevelCfg* level = levelRow(getLv());
    return !level || level->next_lv == 0;
}

const std::string& ViceVo::getName() const {
    return ConfigManager::getItemConfig(getTid())->name;
}

int ViceVo::getColor() const {
    return ConfigManager::getItemConfig(getTid())->quality;
}

AttrValues ViceVo::getAttr() const {
    const ViceLevelCfg* level = levelRow(getLv());
    return level ? level->attr : AttrValues();
}

// isMaxLv comes first: when it is false, the present level has a row, so the inner levelRow can be
// dereferenced.
AttrValues ViceVo::getNextAttr() const {
    const ViceLevelCfg* next = isMaxLv() ? nullptr : levelRow(levelRow(getLv())->next_lv);
    return next ? next->attr : AttrValues();
}

ItemCounts ViceVo::getUpgradeCost() const {
    const ViceLevelCfg* level = levelRow(getLv());
    return level ? level->level_up_cost : ItemCounts();
}

int ViceVo::getSkill() const {
    const ViceLevelCfg* level = levelRow(getLv());
    return level ? level->skill.value : 0;
}

const ViceLevelCfg* ViceVo::levelRow(int level) const {
    return _viceCfg ? findValue(_viceCfg->level_up, level) : nullptr;
}
