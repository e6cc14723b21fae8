/*
 * Packs the arguments for the screens of totems, flags, stones, runes and dragon veins, and hands
 * them to notBuiltScreen with the "heroaddons" name and a screen id. Most methods pass on what
 * they were given; two build a value object first, a totem from plain numbers and a flag from its
 * template id. No roster data is read or changed here, so the caller must bring whatever the
 * screen is to show.
 */
#include "package/hero/HeroAddOnScreens.h"
#include "package/hero/HeroControllerKit.h"
#include "package/hero/HeroSideRecords.h"
#include "package/hero/model/vo/TotemVo.h"
#include "package/props/PropsController.h"

using namespace HeroControllerKit;

// Builds a separate totem from the given numbers instead of looking one up, so any level and step
// can be described, such as level 3, step 2, without touching the roster's own totems.
void HeroController::openTotemTipsView(int type, int level, int step, const HeroId& heroId) {
    const auto totem = make<TotemVo>(type);
    // The record's fields are positional: type, level, step, hero. The first three are plain ints,
    // so a swapped pair would still compile.
    totem->parseServerData({type, level, step, heroId});
    notBuiltScreen("heroaddons", UI::TotemTipsView, totem);
}

void HeroController::openTotemListView(const Ref<HeroVo>& hero) {
    notBuiltScreen("heroaddons", UI::TotemListView, hero);
}

// The flag travels with the totem in one argument, so both must stay in the order that the
// screen's argument type declares.
void HeroController::openTotemDetailView(const Ref<TotemVo>& totem, bool isSwornStage) {
    notBuiltScreen("heroaddons", UI::TotemDetailView, {totem, isSwornStage});
}

void HeroController::openTotemUpView(const Ref<TotemVo>& totem) {
    notBuiltScreen("heroaddons", UI::TotemUpView, totem);
}

// Takes the hero's id, where openTotemListView takes the hero itself.
void HeroController::openFlagListView(const HeroId& heroId) {
    notBuiltScreen("heroaddons", UI::FlagListView, heroId);
}

void HeroController::openFlagAtlasView() {
    notBuiltScreen("heroaddons", UI::FlagAtlasView);
}

void HeroController::openFlagWashView(const Ref<ItemVo>& flag) {
    notBuiltScreen("heroaddons", UI::FlagWashView, flag);
}

void HeroController::openFlagUpView(const Ref<ItemVo>& flag) {
    notBuiltScreen("heroaddons", UI::FlagUpView, flag);
}

// A caller that gives just the flag gets false for both switches, from the defaults in the header.
void HeroController::openFlagTipsView(const Ref<ItemVo>& flag, bool isShowBtn, bool isSwornStage) {
    notBuiltScreen("heroaddons", UI::FlagTipsView, {flag, isShowBtn, isSwornStage});
}

// For a flag known only by its template id: makes a stand-alone item with a count of 1 and goes on
// through the overload above. The button switch is fixed to false on this path.
void HeroController::openFlagTipsView(int flagTid, bool isSwornStage) {
    openFlagTipsView(PropsController::createBaseItemVo({flagTid, 1}), false, isSwornStage);
}

void HeroController::openZhenFaView(const Ref<HeroVo>& hero, bool isSwornPreview, const HeroId& leaderId) {
    notBuiltScreen("heroaddons", UI::ZhenFaView, {hero, isSwornPreview, leaderId});
}

// Shares its screen id with openZhenFaStoneChangeView; the mode at the front of the arguments is
// what tells the two uses apart.
void HeroController::openZhenFaInheritView(const Ref<HeroStoneVo>& stone, const Ref<HeroVo>& hero) {
    notBuiltScreen("heroaddons", UI::ZhenFaInheritView, {ZhenFaInheritArgs::Mode::Inherit, stone, hero});
}

// The same arguments as for inheriting, with the mode set to Change. A change to the argument type
// has to be made in both methods.
void HeroController::openZhenFaStoneChangeView(const Ref<HeroStoneVo>& stone, const Ref<HeroVo>& hero) {
    notBuiltScreen("heroaddons", UI::ZhenFaInheritView, {ZhenFaInheritArgs::Mode::Change, stone, hero});
}

void HeroController::openStoneTipsView(const StoneTipsArgs& args) {
    notBuiltScreen("heroaddons", UI::StoneTipView, args);
}

void HeroController::openStoneWearView(const StoneWearArgs& args) {
    notBuiltScreen("heroaddons", UI::StoneWearView, args);
}

// Has an argument type and a screen id of its own, apart from those of openStoneTipsView; the two
// pairs must not be mixed.
void HeroController::openFakeStoneTipsView(const FakeStoneTipsArgs& args) {
    notBuiltScreen("heroaddons", UI::FakeStoneTipView, args);
}

void HeroController::openStoneUpLvChooseView(const StoneUpLvChooseArgs& args) {
    notBuiltScreen("heroaddons", UI::StoneUpLvChooseView, args);
}

void HeroController::openRuneRefineView(const Ref<ItemVo>& rune, const Ref<HeroVo>& wearer) {
    notBuiltScreen("heroaddons", UI::RuneRefineView, {rune, wearer});
}

void HeroController::openRuneRefineSelectView(const RuneRefineSelectArgs& args) {
    notBuiltScreen("heroaddons", UI::RuneRefineSelectView, args);
}

// The position is passed on unchecked, so its range is the caller's to keep.
void HeroController::openExclusiviePreview(const Ref<HeroVo>& hero, int pos) {
    notBuiltScreen("heroaddons", UI::ExclusivePreview, {hero, pos});
}

void HeroController::openDragonBossList() {
    notBuiltScreen("heroaddons", UI::DragonBossListView);
}

void HeroController::openDragonDestinyTest(int bossId) {
    notBuiltScreen("heroaddons", UI::DragonDestinyTestView, bossId);
}

void HeroController::openDragonDestingyView() {
    notBuiltScreen("heroaddons", UI::DragonVeinView);
}

// Takes no arguments, like openDragonVeinAllAttrTipsView, which differs from it only in the screen
// id.
void HeroController::openDragonVeinAttrTipsView() {
    notBuiltScreen("heroaddons", UI::DragonVeinAttrTipsView);
}

void HeroController::openDragonVeinAllAttrTipsView() {
    notBuiltScreen("heroaddons", UI::DragonVeinAllAttrTipsView);
}
