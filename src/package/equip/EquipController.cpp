/*
 * Opens the equipment screens and decides whether a change of a loadout needs the player's consent
 * first. `checkChangeHolyEquipManage` runs the change at once if the warning is silenced or nobody
 * loses anything; otherwise it hands the change to the warning screen as a callback. The silence
 * is kept in the key-value store as a server time.
 */
#include "package/equip/EquipController.h"

#include "base/Ranges.h"
#include "base/Text.h"
#include "core/GameMode.h"
#include "core/utils/TimeUtil.h"
#include "package/equip/EquipScreens.h"
#include "package/equip/model/EquipModel.h"
#include "package/global/KingData.h"
#include "package/hero/HeroController.h"
#include "package/hero/model/HeroModel.h"
#include "platform/device/KeyValueStore.h"

namespace {

// The player id is part of the key, so silencing the warning for one player leaves it on for
// others on the same device.
std::string warningKey() {
    return KingData::get().getPlayerId().value + "HOLYEQUIPMANAGETIPS";
}

// The stored time counts only on its own date, so the silence ends by itself when the server date
// changes.
bool isPlanWarningOff() {
    const auto since = parseInteger(KeyValueStore::get().getStringForKey(warningKey(), "0"));
    return since && TimeUtil::isSameDate(*since, serverTime());
}

/// Whether a hero other than the one to be dressed wears a piece of the loadout.
bool takesFromAnotherHero(const HolyEquipManagerVo& plan, const HeroId& dressed) {
    return std::ranges::any_of(HeroDefine::kHolyEquipSlots,
                               [&](int slot) { return findOtherWearer(plan, slot, dressed) != nullptr; });
}

/// The loadout that the change disturbs; 0 for a hero, and none when nobody loses anything.
std::optional<int> findDisturbedPlan(const EquipModel& model, const HolyPlanChange& change) {
    using enum HolyPlanChange::Mode;
    // A piece is sought in the other loadouts only; moving it within `planId` disturbs nobody.
    if (change.mode == SetPosition) {
        const auto* holder = findIf(model.getHolyEquipManagerList(), [&](const HolyEquipManagerVo& plan) {
            return plan.getId() != change.planId && plan.isHasEquipId(change.itemId);
        });
        return holder ? std::optional(holder->getId()) : std::nullopt;
    }
    // The other two modes concern the named loadout itself, and an unknown or empty one has
    // nothing to lose or to take.
    const HolyEquipManagerVo* plan = model.getHolyEquipManagerVoById(change.planId);
    if (!plan || plan->isEmpty()) return std::nullopt;
    // Saving a hero's equipment overwrites this loadout, so it is the one that loses.
    if (change.mode == SaveFromHero) return change.planId;
    return takesFromAnotherHero(*plan, change.heroId) ? std::optional(0) : std::nullopt;
}

}  // namespace

void EquipController::openEquipTips(const EquipTipsArgs& args) {
    Game().UI.openUI(UI::EquipTipsView, args);
}

void EquipController::openEquipChangeView(const HeroId& heroId, int slot, int wornTid) {
    Game().UI.openUI(UI::EquipChangeView, {heroId, slot, wornTid});
}

void EquipController::openHolyEquipLibraryView() {
    Game().UI.openUI(UI::HolyEquipLibraryView);
}

void EquipController::openHolyEquipTips(const HolyEquipTipsArgs& args) {
    Game().UI.openUI(UI::HolyEquipTipsView, args);
}

void EquipController::openHolyEquipChangeView(const HeroId& heroId, int slot, const ItemId& held) {
    Game().UI.openUI(UI::HolyEquipChangeView, {heroId, slot, held});
}

void EquipController::openHolyEquipManageChangeView(int planId, int slot, const ItemId& held) {
    Game().UI.openUI(UI::HolyEquipManageChangeView, {planId, slot, held});
}

void EquipController::openHolyEquipSwitchView(const HeroId& heroId, int slot, const ItemId& itemId) {
    Game().UI.openUI(UI::HolyEquipSwitchView, {heroId, slot, itemId});
}

void EquipController::openHolyEquipSellChooseView(bool isFlag) {
    Game().UI.openUI(UI::HolyEquipSellChooseView, isFlag);
}

void EquipController::checkChangeHolyEquipManage(const Callback<>& proceed, const HolyPlanChange& change) {
    // Test for a value, not for nonzero: 0 means that another hero loses a piece, and it must
    // still open the warning.
    const std::optional<int> disturbed = isPlanWarningOff() ? std::nullopt : findDisturbedPlan(getModel(), change);
    if (!disturbed) return proceed();
    // `proceed` is not run here; the warning screen receives it together with the loadout that
    // loses.
    Game().UI.openUI(UI::HolyEquipManageChangeTipsView, {change, proceed, *disturbed});
}

void EquipController::setIsPlanWarningOff(bool isOff) {
    KeyValueStore::get().setStringForKey(warningKey(), isOff ? toText(serverTime()) : "");
}
