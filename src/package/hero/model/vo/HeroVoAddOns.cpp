#include "base/Ranges.h"
#include "core/config/ConfigManager.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/global/GameData.h"
#include "package/hero/HeroBonusTables.h"
#include "package/hero/HeroTables.h"
#include "package/hero/companion/model/vo/FlagVo.h"
#include "package/hero/companion/model/vo/ViceVo.h"
#include "package/hero/exclusive/model/vo/EquipExclusiveVo.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/hero/stone/HeroStoneTables.h"
#include "package/hero/stone/model/vo/HeroStoneVo.h"
#include "package/onhook/OnHookController.h"
#include "package/onhook/model/OnHookModel.h"
#include "package/props/model/vo/ItemVo.h"

namespace {

constexpr ParamId<int> kTotemStar{348};
/// The idle stages after which the totem slot is shown, and unlocked.
constexpr ParamId<std::vector<int>> kTotemStages{349};
constexpr ParamId<int> kFlagStar{357};
constexpr ParamId<int> kFlagOpenDays{358};

int idleStageLevel() {
    return OnHookController::get().getModel().getStoryPassLv();
}

}  // namespace

bool HeroVo::isShowExclusivieTreasure() const {
    return _heroCfg->exclusive_treasure > 0;
}

bool HeroVo::isEquipExclusiveLock() const {
    return !_equipExclusiveVo || _equipExclusiveVo->isLock();
}

AttrMap HeroVo::getExclusiveEquipAttrList() const {
    return _equipExclusiveVo ? AttrMap(_equipExclusiveVo->getAttrList()) : AttrMap();
}

AttrMap HeroVo::getExclusiveGemAttrList() const {
    return _equipExclusiveVo ? AttrMap(_equipExclusiveVo->getGemAttr()) : AttrMap();
}

AttrMap HeroVo::getExclusiveGroupAttrList() const {
    return _equipExclusiveVo ? AttrMap(_equipExclusiveVo->getGroupAttr()) : AttrMap();
}

Ref<ViceVo> HeroVo::getVice() const {
    return getOr(_loadout.viceList, 1);
}

AttrMap HeroVo::getViceAttrList() const {
    const Ref<ViceVo> vice = getVice();
    return vice ? AttrMap(vice->getAttr()) : AttrMap();
}

int HeroVo::getStoneLv() const {
    return sumOf(getStoneList(), &HeroStoneVo::getLv);
}

Ref<HeroStoneVo> HeroVo::getStoneVoById(int slotId) const {
    const auto* stone = findBy(getStoneList(), &HeroStoneVo::getId, slotId);
    return stone ? *stone : nullptr;
}

std::vector<int> HeroVo::getStoneTypeList() const {
    return mapped(filtered(getStoneList(), std::not_fn(&HeroStoneVo::getIsEmpty)), &HeroStoneVo::getStoneType);
}

std::vector<int> HeroVo::getCanWearStoneTypeList() const {
    const std::vector<int> worn = getStoneTypeList();
    return filtered(HeroDefine::STONE_TYPE_LIST, [&](int type) { return !contains(worn, type); });
}

AttrValues HeroVo::getStoneAttrList() const {
    AttrValues attrs;
    for (const Ref<HeroStoneVo>& stone : getStoneList())
        for (const auto& attr : stone->getAllAttrList()) attrs.push_back({attr.type, attr.value});
    return attrs;
}

Amount HeroVo::getStoneFight() const {
    return sumOf(getStoneList(), &HeroStoneVo::getFushiFight);
}

AttrMap HeroVo::getStonePotentialArrt() const {
    const std::span<const int> ofJob = HeroDefine::JOB_POTENTIAL(getJob());
    AttrMap rates;
    for (const auto& [type, value] : getStoneAttrList())
        if (contains(HeroDefine::JOB_BASE_POTENTIAL, type) || contains(ofJob, type))
            rates.add(*HeroDefine::POTENTIAL_TO_ATTR(type), static_cast<double>(value));
    return rates;
}

AttrValues HeroVo::getStoneActiveAttr() const {
    return StoneArrayRules::getAttrs(getStoneLv());
}

HeroVo::AddOnState HeroVo::getTotemStateData() const {
    if (_star < ConfigManager::getSystemParam(kTotemStar)) return {};
    const std::vector<int> stages = ConfigManager::getSystemParam(kTotemStages);
    const int stage = idleStageLevel();
    return {.shown = stage > at(stages, 0), .unlocked = stage > at(stages, 1)};
}

int HeroVo::getFlagItemTid() const {
    return _flagItemVo ? _flagItemVo->getTID() : 0;
}

Ref<FlagVo> HeroVo::getFlagVo() const {
    return _flagItemVo ? _flagItemVo->getFlagVo() : nullptr;
}

int HeroVo::getFlagLv() const {
    const Ref<FlagVo> flag = getFlagVo();
    return flag ? flag->getLv() : 0;
}

HeroVo::AddOnState HeroVo::getFlagStateData() const {
    if (_star < ConfigManager::getSystemParam(kFlagStar)) return {};
    return {.shown = GameData::get().getOpenDays() >= ConfigManager::getSystemParam(kFlagOpenDays),
            .unlocked = FuncOpenController::get().isFuncOpen(Func_ID_NationalWar)};
}
