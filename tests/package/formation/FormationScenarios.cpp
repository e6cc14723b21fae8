/*
 * Stages the formation screens in states that show their parts: packets and lent heroes go in
 * before the screen opens, and taps follow. Scenarios of one screen are told apart by .variant,
 * and .boot picks the player who sees it. The callbacks passed to the editor are empty, so
 * pressing on to a fight starts none.
 */
#include "FormationTestKit.h"
#include "support/Scenario.h"

using namespace formationtest;
using Editor = Formation_Tab_Type;

SCENARIO(FormationView) {
    FormationController::get().openFormationView();
}

SCENARIO(FormationView, .variant = "firstFight", .boot = Boot::NewPlayer) {
    FormationController::get().openFormationView2(Editor::Main, detached([] {}));
}

SCENARIO(FormationSupportView) {
    lendHeroes(game, Formation_Type::Trial);
    game.push(lockedSubstitute({1}));
    FormationController::get().openFormationView2(Editor::Trial, detached([] {}), {{CAMP::SHU, 2}});
}

SCENARIO(FormationExpeditionView) {
    lendHeroes(game, Formation_Type::Expedition);
    FormationController::get().openFormationView2(Editor::Expedition, detached([] {}));
}

SCENARIO(FormationFilterView) {
    // The condition's two numbers are the camp and the least count, here two heroes of camp 2.
    FormationController::get().openFormationView({.type = Editor::JZFight,
                                                  .callBack = detached([] {}),
                                                  .conditionData = {{FormationCondition::Kind::AtLeastOfCamp, 2, 2}},
                                                  .conditionStr = "Field at least 2 Wei heroes"});
    game.tap("btn_onekey");
    game.tap("btn_category");
    game.tap("btn_job");
}

SCENARIO(FormationSelectView) {
    FormationController::get().openFormationSelectView({2});
}

SCENARIO(FormationSelectView, .variant = "locked", .boot = Boot::NewPlayer) {
    FormationController::get().openFormationSelectView({1});
}

SCENARIO(FormationEffectView) {
    FormationController::get().openFormationEffectView({hero(101), hero(102), hero(107), hero(105)});
}

SCENARIO(FormationSupportTask) {
    // The states go to tasks 2001 to 2004 in turn, so 0, 1 and 2 can be seen side by side.
    game.push(lockedSubstitute({0, 0, 1, 2}));
    Game().UI.openUI(UI::FormationSupportTask);
}

SCENARIO(FormationSupportTaskAward) {
    Game().UI.openUI(UI::FormationSupportTaskAward);
}
