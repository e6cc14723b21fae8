/*
 * Holds the table of buttons that the bag offers below its grid, and picks out those of one tab.
 * Each entry ties a tab and a button name to a caption and to the screen or event that it opens,
 * so a new action needs an entry here and a button of that name in the layout.
 */
#include "package/bag/view/BagActions.h"

#include "base/Ranges.h"
#include "core/GameMode.h"
#include "package/bag/BagScreens.h"
#include "package/equip/EquipController.h"
#include "package/forge/ForgeController.h"
#include "package/heaven/HeavenEvents.h"
#include "package/hero/HeroController.h"
#include "package/nationalwar/NationalWarController.h"

namespace {

using enum BAG_TAB_INDEX;

constexpr TextId kSellAll{5016}, kSellBalls{613317};
constexpr TextId kGetHolyEquip{32555}, kGetFlags{540223}, kGetStones{915001};
constexpr TextId kResolve{915000}, kFuse{915002};

// `run` is a plain function pointer, so these lambdas cannot capture; they fetch their controller
// when pressed.
constexpr BagAction kActions[] = {
    {EQUIP_UP, "btn_useAll", kSellAll, [] { EquipController::get().openHolyEquipSellChooseView(false); }},
    {EQUIP_UP, "btn_get", kGetHolyEquip, [] { fireGlobalEvent(Event::OpenHeavenView); }},
    {Flag, "btn_useAll", kSellAll, [] { EquipController::get().openHolyEquipSellChooseView(true); }},
    {Flag, "btn_get", kGetFlags, [] { NationalWarController::get().openNationalWarView(); }},
    {ExclusiveEquip, "btn_useAll", kSellAll, [] { Game().UI.openUI(UI::GemSellView); }},
    {DRAGON_BALL, "btn_useAll", kSellBalls, [] { Game().UI.openUI(UI::DragonBallSellView); }},
    {FuShi, "btn_resolve", kResolve, [] { HeroController::get().openFuShiResolveView(); }},
    {FuShi, "btn_get", kGetStones, [] { HeroController::get().openFushiLotteryView(); }},
    {FuShi, "btn_fuse", kFuse, [] { ForgeController::get().onOpenView(ForgeTabIndex::Stone); }},
    {VICE_HERO, "btn_resolve", kResolve, [] { HeroController::get().openViceHeroResolveView(); }},
};

}  // namespace

std::vector<BagAction> getBagActions(BAG_TAB_INDEX tab) {
    // The entries keep the order of the table, and a tab without one gets an empty list.
    return filtered(kActions, [tab](const BagAction& action) { return action.tab == tab; });
}
