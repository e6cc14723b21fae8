/*
 * Gives a group of hero, lottery and resolve entry points bodies that just name the bundle they
 * belong to, "herodetail" or "heroaddons". The arguments are unnamed because they are not used.
 */
#include "core/NotBuilt.h"
#include "package/hero/HeroController.h"

void HeroController::chooseGiftInHeroView() {
    notBuilt("herodetail");
}

// The result comes from notBuilt and does not depend on the ids.
bool HeroController::updateOpenHeroView(const std::vector<HeroId>&) {
    return notBuilt<bool>("herodetail");
}

bool HeroController::isHeroViewShowingFight() const {
    return notBuilt<bool>("herodetail");
}

void HeroController::openHeroSkillTipsView(int, const Ref<HeroVo>&) {
    notBuiltOpener("herodetail");
}

void HeroController::openFushiLotteryView() {
    notBuiltOpener("heroaddons");
}

void HeroController::openLotteryEnterView() {
    notBuiltOpener("heroaddons");
}

void HeroController::openLotteryGemView() {
    notBuiltOpener("heroaddons");
}

void HeroController::openDragonDestinyBattleSuccView(const Ref<VideoVsRecord>&) {
    notBuiltOpener("heroaddons");
}

void HeroController::openFuShiResolveView() {
    notBuiltOpener("heroaddons");
}

void HeroController::openViceHeroResolveView() {
    notBuiltOpener("heroaddons");
}
