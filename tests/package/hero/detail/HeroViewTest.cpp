#include "package/hero/HeroController.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/hero/model/HeroModel.h"
#include "support/Scenario.h"

SCENARIO(HeroView) {
    const HeroModel& roster = HeroController::get().getModel();
    HeroController::get().openHeroView({.id = HeroId{"107"}, .list = roster.getHeroList()});
}
