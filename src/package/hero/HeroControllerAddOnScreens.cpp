#include "package/hero/HeroAddOnScreens.h"
#include "package/hero/HeroControllerKit.h"
#include "package/hero/HeroSideRecords.h"
#include "package/hero/model/vo/TotemVo.h"
#include "package/props/PropsController.h"

using namespace HeroControllerKit;

void HeroController::openTotemTipsView(int type, int level, int step, const HeroId& heroId) {
    const auto totem = make<TotemVo>(type);
    totem->parseServerData({type, level, step, heroId});
    openScreen(UI::TotemTipsView, totem);
}

void HeroController::openTotemListView(const Ref<HeroVo>& hero) {
    openScreen(UI::TotemListView, hero);
}

void HeroController::openTotemDetailView(const Ref<TotemVo>& totem, bool isSwornStage) {
    openScreen(UI::TotemDetailView, {totem, isSwornStage});
}

void HeroController::openTotemUpView(const Ref<TotemVo>& totem) {
    openScreen(UI::TotemUpView, totem);
}

void HeroController::openFlagListView(const HeroId& heroId) {
    openScreen(UI::FlagListView, heroId);
}

void HeroController::openFlagAtlasView() {
    openScreen(UI::FlagAtlasView);
}

void HeroController::openFlagWashView(const Ref<ItemVo>& flag) {
    openScreen(UI::FlagWashView, flag);
}

void HeroController::openFlagUpView(const Ref<ItemVo>& flag) {
    openScreen(UI::FlagUpView, flag);
}

void HeroController::openFlagTipsView(const Ref<ItemVo>& flag, bool isShowBtn, bool isSwornStage) {
    openScreen(UI::FlagTipsView, {flag, isShowBtn, isSwornStage});
}

void HeroController::openFlagTipsView(int flagTid, bool isSwornStage) {
    openFlagTipsView(PropsController::createBaseItemVo({flagTid, 1}), false, isSwornStage);
}

void HeroController::openZhenFaView(const Ref<HeroVo>& hero, bool isSwornPreview, const HeroId& leaderId) {
    openScreen(UI::ZhenFaView, {hero, isSwornPreview, leaderId});
}

void HeroController::openZhenFaInheritView(const Ref<HeroStoneVo>& stone, const Ref<HeroVo>& hero) {
    openScreen(UI::ZhenFaInheritView, {ZhenFaInheritArgs::Mode::Inherit, stone, hero});
}

void HeroController::openZhenFaStoneChangeView(const Ref<HeroStoneVo>& stone, const Ref<HeroVo>& hero) {
    openScreen(UI::ZhenFaInheritView, {ZhenFaInheritArgs::Mode::Change, stone, hero});
}

void HeroController::openStoneTipsView(const StoneTipsArgs& args) {
    openScreen(UI::StoneTipView, args);
}

void HeroController::openStoneWearView(const StoneWearArgs& args) {
    openScreen(UI::StoneWearView, args);
}

void HeroController::openFakeStoneTipsView(const FakeStoneTipsArgs& args) {
    openScreen(UI::FakeStoneTipView, args);
}

void HeroController::openStoneUpLvChooseView(const StoneUpLvChooseArgs& args) {
    openScreen(UI::StoneUpLvChooseView, args);
}

void HeroController::openRuneRefineView(const Ref<ItemVo>& rune, const Ref<HeroVo>& wearer) {
    openScreen(UI::RuneRefineView, {rune, wearer});
}

void HeroController::openRuneRefineSelectView(const RuneRefineSelectArgs& args) {
    openScreen(UI::RuneRefineSelectView, args);
}

void HeroController::openExclusiviePreview(const Ref<HeroVo>& hero, int pos) {
    openScreen(UI::ExclusivePreview, {hero, pos});
}

void HeroController::openDragonBossList() {
    openScreen(UI::DragonBossListView);
}

void HeroController::openDragonDestinyTest(int bossId) {
    openScreen(UI::DragonDestinyTestView, bossId);
}

void HeroController::openDragonDestingyView() {
    openScreen(UI::DragonVeinView);
}

void HeroController::openDragonVeinAttrTipsView() {
    openScreen(UI::DragonVeinAttrTipsView);
}

void HeroController::openDragonVeinAllAttrTipsView() {
    openScreen(UI::DragonVeinAllAttrTipsView);
}
