#include "package/hero/HeroController.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/hero/model/HeroModel.h"
#include "support/Scenario.h"
#include "support/Steps.h"

namespace {

HeroModel& roster() {
    return HeroController::get().getModel();
}

void openHero(const char* id) {
    HeroController::get().openHeroView({.id = HeroId{id}, .list = roster().getHeroList()});
}

}  // namespace

SCENARIO(HeroView) {
    openHero("107");
}
SCENARIO(HeroUpStepTipsView) {
    Game().UI.openUI(UI::HeroUpStepTipsView, HeroId{"114"});
}
SCENARIO(HeroUpStepResultView) {
    Game().UI.openUI(UI::HeroUpStepResultView, HeroId{"113"});
}
SCENARIO(HeroUpStarResultView) {
    Game().UI.openUI(UI::HeroUpStarResultView, HeroId{"107"});
}
SCENARIO(HeroFightUpEffectView) {
    Game().UI.openUI(UI::HeroFightUpEffectView,
                     {.oldFight = 84'817, .addFight = 1'250, .addAttrList = {{100, 120}, {102, 860.5}, {103, 0}}});
}
