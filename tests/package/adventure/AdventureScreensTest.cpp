/*
 * Brings the adventure screens into a state worth looking at, one SCENARIO for each view or
 * dialog. Where a dialog depends on a cell, openOn sets out, pushes a made-up cell and opens the
 * dialog on what the model holds. Others go through the controller or push a message, and for some
 * the message alone is what brings up the view.
 */
#include "core/GameMode.h"
#include "package/adventure/AdventureEvents.h"
#include "package/adventure/AdventureFixture.h"
#include "support/Scenario.h"

using namespace AdventureDefine;
using namespace adventure_test;

namespace {

/// A screen over the floor, for a cell that is made up.
template <class View>
void openOn(TestGame& game, Screen<View, Ref<AdventureGridInfoVo>> screen, const AdventureGrid& cell) {
    // Setting out comes first because push looks the cell up in the adventure info.
    setOut(game);
    Game().UI.openUI(screen, push(game, cell));
}

using enum EventParamKey;

}  // namespace

SCENARIO(AdventureView) {
    fireGlobalEvent(Event::ADVENTURE_OPEN_VIEW);
}
SCENARIO(AdventureChooseHeroView) {
    AdventureController::get().openGodView();
    game.settle();
    game.tap("btn_embattle");
}
SCENARIO(AdventureGodView) {
    setOut(game);
    SC_ADVENTURE_GRID_INFO_UPDATE update;
    for (int id = 1; id <= 16; ++id) {
        // Cells 1 to 13 take the event type of their own number and the remaining three are shops,
        // so that one floor shows the different kinds side by side.
        AdventureGrid cell = grid(id, id > 13 ? EventType::Shop : EventType(id), {}, GridState::Doing);
        // A made-up cell has no monster. On fight cells the one already on the floor is carried
        // over, since the update would otherwise leave the cell without it.
        if (isFightGrid(id)) cell.monster_info = model().getAdventureInfoVo()->getGridInfoVo(id)->getMonsterInfoVo();
        update.grids.push_back(cell);
    }
    game.push(update);
}
SCENARIO(AdventureChallengeView) {
    setOut(game);
    // Cell 5 is taken as the floor has it, with its guard.
    Game().UI.openUI(UI::AdventureChallengeView, model().getAdventureInfoVo()->getGridInfoVo(5));
}
SCENARIO(AdventureAnswerStartView) {
    openOn(game, UI::AdventureAnswerStartView, grid(2, EventType::Answer));
}
SCENARIO(AdventureAnswerView) {
    // The second question of three, with one answered rightly so far.
    openOn(game, UI::AdventureAnswerView,
           grid(2, EventType::Answer, {{AnswerId, 4}, {CurAnswer, 2}, {RightAnswerNum, 1}, {AnswerTotalNum, 3}}));
}
SCENARIO(AdventureDialogView) {
    openOn(game, UI::AdventureDialogView, grid(8, EventType::Dialog, {{AnswerId, 9}, {Option, 2}, {RightOption, 1}}));
}
SCENARIO(AdventureMysteryEventView) {
    openOn(game, UI::AdventureMysteryEventView, grid(12, EventType::Mystery1, {{AnswerId, 6}}));
}
SCENARIO(AdventureMorraView) {
    openOn(game, UI::AdventureMorraView, grid(4, EventType::Morra));
}
SCENARIO(AdventureBoxView) {
    openOn(game, UI::AdventureBoxView, grid(3, EventType::Box));
}
SCENARIO(AdventureShopView) {
    AdventureController::get().openShopView();
}
SCENARIO(AdventureMysteryShopView) {
    setOut(game);
    AdventureController::get().reqAdventureMerchant();
}
SCENARIO(AdventureRecoverHpView) {
    setOut(game);
    Game().UI.openUI(UI::AdventureRecoverHpView);
}
SCENARIO(AdventureKillGuardView) {
    setOut(game);
    SC_ADVENTURE_GRID_INFO_UPDATE update;
    // Three guards are laid open at once to give the dialog a list to choose from.
    for (const int id : {5, 10, 15}) {
        AdventureGrid cell = grid(id, EventType::Monster);
        cell.monster_info = model().getAdventureInfoVo()->getGridInfoVo(id)->getMonsterInfoVo();
        update.grids.push_back(cell);
    }
    game.push(update);
    Game().UI.openUI(UI::AdventureKillGuardView);
}
SCENARIO(AdventureTargetAwardView) {
    // Seven kills are past the target of 5, whose award is already taken.
    game.push(SC_ADVENTURE_KILL_NUM_UPDATE{7});
    game.push(SC_ADVENTURE_TARGET_AWARD_UPDATE{{{5, ITEM_AWARD_STATE::Got}}});
    Game().UI.openUI(UI::AdventureTargetAwardView);
}
SCENARIO(AdventureAttrView) {
    // Attribute 119 is in both lists, with 50 in one and 500 in the other. No view is opened here,
    // as the message does that.
    game.push(SC_ADVENTURE_ATTR_BUFF_INFO{{{{118, 1550}, {119, 50}, {120, 800}}}, {{{119, 500}}}});
}
SCENARIO(AdventureResultView) {
    // The message about the next floor opens the result view with these three rewards.
    game.push(SC_ADVENTURE_ENTER_NEXT{{{.tid = 72001, .num = 10}, {.tid = 1, .num = 50000}, {.tid = 10450, .num = 5}}});
}
