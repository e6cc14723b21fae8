/*
 * Turns the server's entry for one slot into a stone with its fixed and rolled attributes, their
 * scores and its upgrade data. parseServerData() rebuilds everything in place, and
 * updateServerData() does the same and then tells the listeners. Fixed attributes come from the
 * config row for template and level, rolled ones from the server; both share one list, told apart
 * by isDefault.
 */
#include "package/hero/stone/model/vo/HeroStoneVo.h"

#include "base/Ranges.h"
#include "core/config/Wording.h"
#include "core/utils/PathUtil.h"
#include "package/common/KnownKeys.h"
#include "package/common/KnownRows.h"
#include "package/hero/AttributeTables.h"
#include "package/props/PropsController.h"
#include "package/props/model/PropsModel.h"

namespace {

const PropsModel& stoneRows() {
    return PropsController::get().getModel();
}

Amount scoreOf(const HeroStoneVo::Attrs& attrs) {
    return AttributeRules::getStoneScore(mapped(attrs, [](const HeroStoneAttr& attr) {
        return AttrValue{attr.type, attr.value};
    }));
}

}  // namespace

void HeroStoneVo::parseServerData(const ServerStone& entry) {
    _id = entry.id;
    // A template that the config does not know becomes 0, so the slot counts as empty.
    _tid = isKnownItem(entry.tid) ? entry.tid.value : 0;
    _lv = entry.lv;
    _isLock = entry.lock == 1;
    // Has to be set before fixedAttrsOf() runs, which takes the colour of the attributes from it.
    _itemCfg = ConfigManager::getItemConfig(_tid);
    // The cached item belongs to the former template; getItemVo() builds a new one when asked.
    _itemVo = nullptr;

    _attrs = fixedAttrsOf(_tid, _lv);
    // An empty slot takes no rolls, even if the entry brings some, so its scores stay 0.
    if (!getIsEmpty())
        for (const ServerStoneAttr& attr : knownAttrs(entry.attrs))
            _attrs.push_back({attr.type, attr.value, attr.color, attr.best == 1});
    _baseFight = scoreOf(getBaseAttr());
    _rankFight = scoreOf(getAttrList());
}

void HeroStoneVo::updateServerData(const ServerStone& entry) {
    parseServerData(entry);
    dispatchEvent(ValueChange);
}

int HeroStoneVo::getQuality() const {
    return _itemCfg ? _itemCfg->quality : 0;
}

bool HeroStoneVo::getIsOrig() const {
    return getQuality() >= ITEM_COLOR_TYPE::ORANGE;
}

std::string HeroStoneVo::getIcon() const {
    // Needs a filled slot, because the config row is read without a test; getStoneName() has the
    // same condition.
    return PathUtil::getItemIconPath(_itemCfg->icon);
}

std::string HeroStoneVo::getStoneName() const {
    // Level 0 shows the bare name, level 3 the name followed by +3.
    return _lv > 0 ? worded("{}+{}", _itemCfg->name, _lv) : _itemCfg->name;
}

const Ref<ItemVo>& HeroStoneVo::getItemVo() const {
    if (!_itemVo) _itemVo = PropsController::createBaseItemVo({_tid});
    return _itemVo;
}

Ref<ItemVo> HeroStoneVo::converToItemVo() const {
    ServerItem record{
        .tid = _tid, .num = 1, .bind = 1, .color = getQuality(), .vice_lv = 0, .fushi_lv = _lv, .is_lock = _isLock};
    record.rune_info.emplace();
    // Only the rolled attributes go into the record; the fixed ones follow from template and
    // level.
    for (const HeroStoneAttr& attr : getAttrList())
        record.fushi_attrs.push_back({.type = attr.type, .value = attr.value, .isMax = attr.best, .color = attr.color});
    return PropsController::createServerItemVo(record);
}

int HeroStoneVo::getStoneType() const {
    return stoneRows().getStoneTypeByItemTid(_tid);
}

ConfigRow<MagicStoneCfg> HeroStoneVo::getStoneCfg() const {
    return stoneRows().getMagicStoneByKind(getQuality(), _lv, getStoneType());
}

int HeroStoneVo::getNextLvItemTid() const {
    const auto row = getStoneCfg();
    return row ? row->next_tid.value : 0;
}

bool HeroStoneVo::getIsMaxLv() const {
    const auto row = getStoneCfg();
    // An empty upgrade cost marks the last level. Without a config row the answer is false.
    return row && row->up_cost.empty();
}

HeroStoneVo::Attrs HeroStoneVo::getNextLvBaseAttr() const {
    const int nextTid = getNextLvItemTid();
    // Below orange an upgrade changes the template and keeps the level. From orange on the level
    // rises, for example from 3 to 4, and the template stays if no next one is given.
    return fixedAttrsOf(nextTid != 0 ? nextTid : _tid, getIsOrig() ? _lv + 1 : _lv);
}

HeroStoneVo::Attrs HeroStoneVo::getBaseAttr() const {
    return filtered(_attrs, &HeroStoneAttr::isDefault);
}

HeroStoneVo::Attrs HeroStoneVo::getAttrList() const {
    return filtered(_attrs, std::not_fn(&HeroStoneAttr::isDefault));
}

bool HeroStoneVo::getFushiIsHightestAttr(int type, Amount value) const {
    const auto row = getStoneCfg();
    return row && row->isTopRoll(type, value);
}

bool HeroStoneVo::getFushiHasHightestAttr() const {
    return std::ranges::any_of(getAttrList(), [this](const HeroStoneAttr& attr) {
        // Both must hold: the top colour, and a value that the config row counts as a top roll.
        return attr.color == StoneRollCfg::kTopColor && getFushiIsHightestAttr(attr.type, attr.value);
    });
}

HeroStoneVo::Attrs HeroStoneVo::fixedAttrsOf(int tid, int level) const {
    const auto row = stoneRows().getMagicStoneByLv(tid, level);
    if (!row) return {};
    return mapped(row->fix_attr, [this](const AttrValue& attr) {
        return HeroStoneAttr{.type = attr.type, .value = attr.value, .color = getQuality(), .isDefault = true};
    });
}
