#include "package/hero/recycle/HeroRecycleController.h"
#include "package/hero/recycle/HeroRecycleScreens.h"
#include "package/hero/HeroFixture.h"
#include "support/Scenario.h"
#include "support/Steps.h"

SCENARIO(HeroSacrificeView) {
    HeroController::get().openHeroSacrificeView();
    tapAndSettle(game, "btn_putin");
    game.shot("HeroSacrificeView-heroes");
    tapAndSettle(game, "sc_tab2");
    tapAndSettle(game, "wt_chip", 1);
}

SCENARIO(HeroSacrificeTipsView) {
    HeroRecycleController::get().CSSacrificeHeroShow(SacrificeKind::Sacrifice, false, {HeroId{"107"}, HeroId{"120"}});
}

SCENARIO(HeroSacrificeTipsForgetView) {
    HeroRecycleController::get().CSSacrificeHeroShow(SacrificeKind::Forget, false, {HeroId{"107"}});
}
