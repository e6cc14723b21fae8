/*
 * Joins what the server says of a totem with the rows of its config table. parseServerData stores
 * the level, step and wearer. The attributes, the cost and the end-of-step test look up the
 * matching row through levelRow when they are called, so a new parse needs no further update.
 */
#include "package/hero/companion/model/vo/TotemVo.h"

#include "base/Ranges.h"
#include "core/config/Lang.h"
#include "package/hero/companion/HeroCompanionProtocol.h"
#include "package/hero/companion/HeroCompanionTables.h"

void TotemVo::parseServerData(const ServerTotem& entry) {
    _isActive = true;
    _lv = entry.lv;
    _step = entry.step;
    _heroId = entry.hero_id ? entry.hero_id : HeroId{"0"};
}

std::string TotemVo::getIconPath() const {
    return fmt::format("icons/totem/totem{}_1.png", getType());
}

std::string TotemVo::getName() const {
    return lang(_cfg->name);
}

std::string TotemVo::getLockDesc() const {
    return lang(_cfg->lock_desc);
}

std::string TotemVo::getDesc() const {
    return lang(_cfg->des);
}

std::vector<AddOnLevelAttr> TotemVo::getAttrList() const {
    const TotemLevelCfg* level = levelRow();
    if (!level) return {};
    return getAddOnLevelAttrs(_cfg->totem_attribute, *level);
}

AttrMap TotemVo::getAttrAddedKeyDic(bool totals) const {
    AttrMap attrs;
    for (const AddOnLevelAttr& attr : getAttrList()) attrs.add({attr.type, totals ? attr.totolValue : attr.value});
    return attrs;
}

ItemCounts TotemVo::getMaterialList() const {
    const TotemLevelCfg* level = levelRow();
    return level ? level->expend : ItemCounts();
}

// True on the table's last row, or where the next row has another step; the rows of one step must
// therefore lie together. The last row is tested first because nothing may be read behind it.
bool TotemVo::getIsUpStep() const {
    const TotemLevelCfg* level = levelRow();
    return level && (level == &_cfg->totem_attribute.back() || std::next(level)->step != _step);
}

const TotemLevelCfg* TotemVo::levelRow() const {
    return findIf(_cfg->totem_attribute,
                  [this](const TotemLevelCfg& row) { return row.step == _step && row.lv == _lv; });
}
