#include "core/NotBuilt.h"
#include "package/hero/HeroController.h"

void HeroController::chooseGiftInHeroView() {
    notBuilt("hero");
}

bool HeroController::updateOpenHeroView(const std::vector<HeroId>&) {
    return notBuilt<bool>("hero");
}

bool HeroController::isHeroViewShowingFight() const {
    return notBuilt<bool>("hero");
}

void HeroController::openHeroSkillTipsView(int, const Ref<HeroVo>&) {
    notBuiltOpener("hero");
}

void HeroController::openFushiLotteryView() {
    notBuiltOpener("hero");
}

void HeroController::openLotteryEnterView() {
    notBuiltOpener("hero");
}

void HeroController::openLotteryGemView() {
    notBuiltOpener("hero");
}

void HeroController::openDragonDestinyBattleSuccView(const Ref<VideoVsRecord>&) {
    notBuiltOpener("hero");
}

void HeroController::openFuShiResolveView() {
    notBuiltOpener("hero");
}

void HeroController::openViceHeroResolveView() {
    notBuiltOpener("hero");
}
