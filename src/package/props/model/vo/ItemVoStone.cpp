/*
 * Holds the magic stone side of an item: its attributes, its scores and the comparison with the
 * best rolls. The rolled attributes come from the server, the fixed ones from the stone's row for
 * its template and level. Both scores are worked out once at parsing, and the getters only return
 * them.
 */
#include "base/Ranges.h"
#include "package/common/KnownKeys.h"
#include "package/hero/AttributeTables.h"
#include "package/hero/model/HeroDefine.h"
#include "package/props/PropsController.h"
#include "package/props/model/PropsModel.h"
#include "package/props/model/vo/ItemVo.h"

namespace {

const PropsModel& stoneRows() {
    return PropsController::get().getModel();
}

Amount scoreOf(const std::vector<FushiAttrVo>& attrs) {
    return AttributeRules::getStoneScore(mapped(attrs, [](const FushiAttrVo& attr) {
        return AttrValue{attr.type, attr.value};
    }));
}

}  // namespace

// A held stack is refilled in place, so the old attributes must go first or they would pile up.
// For other items both lists stay empty.
void ItemVo::parseFushiData(const ServerItem& record) {
    _fushiAttrList.clear();
    _fushiBaseAttr.clear();
    if (isFuShiType()) {
        _fushiLv = record.fushi_lv;
        _fushiAttrList = knownAttrs(record.fushi_attrs);
        if (const auto stone = stoneRows().getMagicStoneByLv(_tid, _fushiLv))
            for (const AttrValue& attr : stone->fix_attr)
                _fushiBaseAttr.push_back({.type = attr.type, .value = attr.value, .color = getQuality()});
    }
    _baseFight = scoreOf(_fushiBaseAttr);
    _rankFight = scoreOf(_fushiAttrList);
}

// The row is found by quality, level and kind, not by template, with the item's sub-type serving
// as the kind.
bool ItemVo::getFushiIsHightestAttr(int type, Amount value) const {
    const auto stone = stoneRows().getMagicStoneByKind(getQuality(), _fushiLv, getSubType());
    return stone && stone->isTopRoll(type, value);
}

// The colour test comes first and spares the table lookup for lesser rolls.
bool ItemVo::getFushiHasHightestAttr() const {
    return std::ranges::any_of(_fushiAttrList, [this](const FushiAttrVo& attr) {
        return attr.color == StoneRollCfg::kTopColor && getFushiIsHightestAttr(attr.type, attr.value);
    });
}

// The item's first parameter names the stone template that it stands for, and its row at level 0
// is scored. The fixed attributes are copied, so the additions below don't touch the table.
Amount ItemVo::getFushiOptionalScore() const {
    const auto stone = stoneRows().getMagicStoneByLv(getItemValue(), 0);
    if (!stone) return 0;

    // The warrior's potentials stand for whichever the player will choose.
    AttrValues attrs = stone->fix_attr;
    // Each top-colour roll of a warrior potential counts at its maximum.
    for (const StoneRollCfg& roll : stone->rand_attr)
        if (roll.color == StoneRollCfg::kTopColor && contains(HeroDefine::WARRIOR_POTENTIAL, roll.type.value))
            attrs.push_back({roll.type, roll.max});
    return AttributeRules::getStoneScore(attrs);
}
