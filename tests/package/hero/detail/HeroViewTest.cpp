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

TEST(HeroViewShots, EveryPageAndMode) {
    TestGame game;
    const auto show = [&game](const char* name, const HeroViewArgs& args, std::string_view tab = {}) {
        Game().UI.closeUI(UI::HeroView);
        HeroController::get().openHeroView(args);
        game.advance(1);
        if (!tab.empty()) game.tap(std::string("lv_pageList.").append(tab));
        game.shot(name);
    };
    show("HeroView-star-9", {.id = HeroId{"107"}}, "btn_upstar");
    show("HeroView-star-5", {.id = HeroId{"114"}}, "btn_upstar");
    show("HeroView-star-10", {.id = HeroId{"104"}}, "btn_upstar");
    show("HeroView-holy", {.id = HeroId{"101"}}, "btn_holyequip");
    show("HeroView-material", {.id = HeroId{"127"}});
    show("HeroView-template", {.tid = 30508, .star = 10});
    show("HeroView-addons", {.id = HeroId{"101"}});
    game.tap("btn_state");
    game.shot("HeroView-unfolded");
    game.tap("btn_state");
    game.tap("btn_showBaseBtn");
    game.shot("HeroView-more");
}
