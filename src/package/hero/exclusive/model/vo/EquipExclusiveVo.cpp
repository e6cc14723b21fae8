/*
 * Holds the state of one treasure and answers questions about its growth, gems and combinations.
 * Server data for the player's own hero goes through parseServerData, and another player's hero is
 * first reshaped into the same record. What depends on step, level and gems is worked out once on
 * loading and then only read, so a change to those fields has to be followed by the matching
 * update method. Config pointers in the combinations come from the treasure's row.
 */
#include "package/hero/exclusive/model/vo/EquipExclusiveVo.h"

#include "base/Error.h"
#include "base/Ranges.h"
#include "core/config/ConfigManager.h"
#include "core/config/Lang.h"
#include "package/common/KnownRows.h"
#include "package/hero/exclusive/HeroExclusiveTables.h"
#include "package/props/PropsTables.h"

namespace {

constexpr ParamId<int> kLowestLentGemQuality{385};

void countGem(EquipExclusiveVo::GemCounts& counts, int gemType) {
    // A type outside 1 to 3 is ignored.
    if (int* count = tryAt(counts, gemType - 1LL)) ++*count;
}

}  // namespace

EquipExclusiveVo::EquipExclusiveVo(int id) : _cfg(ConfigManager::getExclusiveTreasureCfg(id)) {
    updateAttrList();
}

void EquipExclusiveVo::parseServerData(const ServerTreasure& entry) {
    // Step and level are set first, since updateAttrList and initOpenPos read them.
    _step = entry.step;
    _lv = entry.lv;
    updateGemList(entry.gem_list);
    _groupList = toCombinations(entry.comb_list);
    _resetGroupList = toCombinations(entry.recast_comb_list);
    updateAttrList();
    initOpenPos();
}

void EquipExclusiveVo::parseOtherExclusive(const ServerOtherHero& hero) {
    ServerTreasure entry{.step = hero.treasure_step, .lv = hero.treasure_lv, .gem_list = hero.treasure_gems};
    // Another player's combinations arrive as flat pairs, one per gem needed. The pairs (5, 1),
    // (5, 1), (5, 3) become one combination 5 with the types 1, 1, 3, whose needs are then {2, 0,
    // 1}.
    for (const auto [combId, gemType] : hero.treasure_combs) {
        ServerGemComb* comb = findBy(entry.comb_list, &ServerGemComb::comb_id, combId);
        if (!comb) comb = &entry.comb_list.emplace_back(ServerGemComb{combId});
        comb->type_list.push_back(gemType);
    }
    parseServerData(entry);
}

void EquipExclusiveVo::cloneOhterInfo(const EquipExclusiveVo& other) {
    _step = other._step;
    _lv = other._lv;
    const int lowestQuality = ConfigManager::getSystemParam(kLowestLentGemQuality);
    // Only the list of gems is filtered. The totals below are copied as they are, which is why a
    // gem that is left out still counts.
    std::ranges::transform(other._gemList, _gemList.begin(), [&](int tid) {
        const auto item = ConfigManager::getItemConfig(tid);
        return item && item->quality >= lowestQuality ? tid : 0;
    });
    _groupList = other._groupList;
    _attrList = other._attrList;
    _gemAttrList = other._gemAttrList;
    _gemGroup = other._gemGroup;
    // The open slots are worked out from this treasure's own config, with the step and level just
    // taken over.
    initOpenPos();
}

std::string EquipExclusiveVo::getName() const {
    return lang(_cfg->name);
}

std::string EquipExclusiveVo::getDesc() const {
    return lang(_cfg->des);
}

ItemCounts EquipExclusiveVo::getUpgradeCost() const {
    const ExclusiveTreasureLevelCfg* rung = ExclusiveTreasureRules::getLevel(*_cfg, _step, _lv);
    return rung ? rung->expend : ItemCounts();
}

bool EquipExclusiveVo::isShowStepBtn() const {
    // True when no rung of the present step lies higher. This also holds at the very top, where
    // the empty upgrade cost tells the difference.
    return std::ranges::none_of(_cfg->base_attr,
                                [this](const auto& rung) { return rung.step == _step && rung.lv > _lv; });
}

int EquipExclusiveVo::getEquipId(int position) const {
    return atOr(_gemList, position - 1LL);
}

int EquipExclusiveVo::getGemNumByType(int gemType) const {
    return atOr(_gemGroup, gemType - 1LL);
}

std::optional<EquipExclusiveVo::SameGem> EquipExclusiveVo::isSameGem(int position, int gemTid) const {
    const auto gem = ConfigManager::getGemEquipCfg(gemTid);
    // An unknown gem skips the loop and clashes with nothing. The given position is passed over,
    // so a gem can be replaced by one of its own sub-type.
    for (int other = 1; gem && other <= std::ssize(_gemList); ++other) {
        const auto held = ConfigManager::getGemEquipCfg(getEquipId(other));
        if (held && other != position && held->sub_type == gem->sub_type)
            return SameGem{held.key(), held->subtype_name};
    }
    return std::nullopt;
}

bool EquipExclusiveVo::isActivity(int slot) const {
    const Combination* combination = tryAt(_groupList, slot - 1LL);
    return combination && hasGemsFor(*combination);
}

bool EquipExclusiveVo::hasGemsFor(const Combination& combination) const {
    // Compares type by type: gems {2, 1, 0} satisfy needs {1, 1, 0} but not {1, 1, 1}.
    return std::ranges::equal(_gemGroup, combination.needs, std::greater_equal());
}

int EquipExclusiveVo::getCombId(int slot) const {
    // A slot without a combination gives id 0.
    return atOr(_groupList, slot - 1LL).id;
}

const ExclusiveCombinationCfg* EquipExclusiveVo::getGemAttrList(int slot) const {
    return atOr(_groupList, slot - 1LL).bonus;
}

AttrMap EquipExclusiveVo::getGroupAttr() const {
    AttrMap attrs;
    if (const auto* bonus = getGemAttrList(1); bonus && isActivity(1)) attrs.set(bonus->type, bonus->value);
    return attrs;
}

// Writes the positions that the list names, with 0 for an unknown item; other positions keep what
// they hold. The totals are then rebuilt from all positions.
void EquipExclusiveVo::updateGemList(const std::vector<ServerGem>& gems) {
    for (const ServerGem& gem : gems)
        if (int* slot = tryAt(_gemList, gem.pos - 1LL)) *slot = isKnownItem(gem.item_tid) ? gem.item_tid.value : 0;

    _gemAttrList = {};
    _gemGroup = {};
    std::vector<int> subTypes;
    for (const int tid : _gemList) {
        const auto gem = ConfigManager::getGemEquipCfg(tid);
        if (!gem) continue;
        // Two gems that give 100 and 150 of one type yield 150.
        for (const auto& [type, value] : gem->attr)
            _gemAttrList.set(type, std::max(_gemAttrList[type], static_cast<double>(value)));
        // A sub-type that was already seen adds nothing to the count of its gem type, though its
        // attributes were still compared above.
        if (insertUnique(subTypes, gem->sub_type)) countGem(_gemGroup, gem->type);
    }
}

std::vector<EquipExclusiveVo::Combination> EquipExclusiveVo::toCombinations(
    const std::vector<ServerGemComb>& entries) const {
    return mapped(entries, [this](const ServerGemComb& entry) {
        Combination combination{entry.comb_id, ExclusiveTreasureRules::getCombination(*_cfg, entry.comb_id)};
        for (const int gemType : entry.type_list) countGem(combination.needs, gemType);
        return combination;
    });
}

void EquipExclusiveVo::updateAttrList() {
    _attrList = AttrMap(ExclusiveTreasureRules::getAttrs(*_cfg, _step, _lv));
}

void EquipExclusiveVo::initOpenPos() {
    _curPos = ExclusiveTreasureRules::getOpenGemSlots(*_cfg, _step, _lv);
}
