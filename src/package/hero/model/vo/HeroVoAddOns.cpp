/*
 * Answers questions about a hero's add-ons: holy equipment, the exclusive treasure, the vice
 * general, the stone array, the totem and the war flag. The gates compare system parameters with
 * the hero's star, the player's levels, story progress or open days. The other queries read what
 * parseServerData stored, and a missing record comes back as null, 0 or locked.
 */
#include "base/Ranges.h"
#include "core/config/ConfigManager.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/global/GameData.h"
#include "package/global/KingData.h"
#include "package/hero/AddOnGates.h"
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

struct HolyEquipGate {
    int playerLevel = 0, worldLevel = 0, star = 0;
    FIELDS(playerLevel, worldLevel, star)
};

/// Passing either gate is enough.
constexpr ParamId<std::vector<HolyEquipGate>> kHolyEquipGates{220};

constexpr ParamId<int> kFlagOpenDays{358};

}  // namespace

bool HeroVo::isHolyEquipOpen(int firstGate) const {
    const KingData& king = KingData::get();
    const auto isPassed = [&](const HolyEquipGate& gate) {
        return king.getLevel() >= gate.playerLevel && king.getWorldLevel() >= gate.worldLevel && _star >= gate.star;
    };
    const std::vector<HolyEquipGate> gates = ConfigManager::getSystemParam(kHolyEquipGates);
    // One gate needs all three of its values, but one passed gate is enough. With gates (100, 0,
    // 6) and (0, 90, 5), a star 5 hero at player level 80 and world level 95 fails the first and
    // passes the second. firstGate counts from 0 and must not be negative; at or past the end no
    // gate is left and the answer is false.
    return std::ranges::any_of(gates | std::views::drop(firstGate), isPassed);
}

bool HeroVo::isShowExclusivieTreasure() const {
    return _heroCfg->exclusive_treasure > 0;
}

bool HeroVo::isEquipExclusiveLock() const {
    // A hero without a treasure counts as locked, so after a false answer _equipExclusiveVo is not
    // null.
    return !_equipExclusiveVo || _equipExclusiveVo->isLock();
}

void HeroVo::setExclusiveEquipRedDocInvalid(TreasureDot dot, int gemSlot) {
    _exclusiveEquipRedDocState.emplace(dot, gemSlot);
}

bool HeroVo::isTreasureDotSeen(TreasureDot dot, int gemSlot) const {
    return _exclusiveEquipRedDocState.contains({dot, gemSlot});
}

Ref<ViceVo> HeroVo::getVice() const {
    // Position 1 alone is read, though updateVices accepts higher ones.
    return getOr(_loadout.viceList, 1);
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
    // Values are listed stone by stone and not merged: two stones that give 50 and 30 of one type
    // leave two entries.
    for (const Ref<HeroStoneVo>& stone : getStoneList())
        for (const auto& attr : stone->getAllAttrList()) attrs.push_back({attr.type, attr.value});
    return attrs;
}

Amount HeroVo::getStoneFight() const {
    return sumOf(getStoneList(), &HeroStoneVo::getFushiFight);
}

AttrValues HeroVo::getStoneActiveAttr() const {
    // Depends on the summed level of the slots, not on any single stone.
    return StoneArrayRules::getAttrs(getStoneLv());
}

HeroVo::AddOnState HeroVo::getTotemStateData() const {
    if (_star < ConfigManager::getSystemParam(AddOnGates::kTotemStar)) return {};
    const std::vector<int> stages = ConfigManager::getSystemParam(AddOnGates::kTotemStages);
    const int stage = OnHookController::get().getModel().getStoryPassLv();
    // The stage must be passed, not just reached. With stages 20 and 30, stage 20 shows nothing,
    // 25 shows the totem locked and 31 unlocks it.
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
    if (_star < ConfigManager::getSystemParam(AddOnGates::kFlagStar)) return {};
    // The two answers are worked out separately, so a caller that needs both must test both. The
    // opening day itself counts as shown.
    return {.shown = GameData::get().getOpenDays() >= ConfigManager::getSystemParam(kFlagOpenDays),
            .unlocked = FuncOpenController::get().isFuncOpen(Func_ID_NationalWar)};
}
