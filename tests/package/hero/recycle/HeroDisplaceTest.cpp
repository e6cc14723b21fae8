#include "package/hero/recycle/HeroRecycleController.h"
#include "package/hero/recycle/HeroRecycleScreens.h"
#include "package/hero/HeroFixture.h"
#include "support/Scenario.h"
#include "support/Steps.h"

SCENARIO(HeroDisplaceView) {
    HeroController::get().openHeroDisplaceView(1);
    tapAndSettle(game, "wt_slot");
    tapAndSettle(game, "sc_item", 0);
    tapAndSettle(game, "btn_choose");
    game.shot("HeroDisplaceView-resolve");
    tapAndSettle(game, "sc_tab2");
    tapAndSettle(game, "sc_item", 0);
    tapAndSettle(game, "wt_slot");
    tapAndSettle(game, "sc_item", 0);
    tapAndSettle(game, "btn_choose");
    game.shot("HeroDisplaceView-displace");
    tapAndSettle(game, "sc_tab3");
    game.shot("HeroDisplaceView-nobody");
    tapAndSettle(game, "wt_slot");
    tapAndSettle(game, "sc_item", 0);
    tapAndSettle(game, "btn_choose");
}

SCENARIO(HeroDisplaceChooseView) {
    Game().UI.openUI(UI::HeroDisplaceChooseView,
                     {.source = HeroDisplaceChooseArgs::Source::Fodder, .chooseId = HeroId{"140"}});
}

SCENARIO(HeroDisplaceResultView) {
    Game().UI.openUI(UI::HeroDisplaceResultView, {HeroId{"140"}, 20507});
}

SCENARIO(HeroBackTipsView) {
    Game().UI.openUI(UI::HeroBackTipsView, {{{HeroId{"140"}, 20501, 9, 205}, {{}, 20501, 5, 1}}, {{.tid = 11, .num = 500}}, HeroId{"140"}, 2});
}

SCENARIO(HeroResetView) {
    HeroRecycleController::get().CSHeroBackPreview(HeroBackKind::Reset, HeroId{"107"});
}
