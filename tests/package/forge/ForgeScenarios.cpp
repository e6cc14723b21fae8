/*
 * Brings the forge pages, their choosers and the gem tips into one state each. Three helpers build
 * on one another: one opens a tab, the next also fills it with "add all", and the last also opens
 * the chooser from the first source slot. Scenarios that need more push a server message or send a
 * request first.
 */
#include "package/forge/ForgeController.h"
#include "package/forge/ForgeProtocol.h"
#include "package/forge/model/ForgeModel.h"
#include "support/Scenario.h"
#include "support/Steps.h"

namespace {

// Settles before returning, so that the page is there for the taps that follow.
void open(TestGame& game, ForgeTabIndex tab) {
    ForgeController::get().onOpenView(tab);
    game.settle();
}

/// With the first sets that "add all" finds.
void openFilled(TestGame& game, ForgeTabIndex tab) {
    open(game, tab);
    tapAndSettle(game, "btn_addAll");
}

// The page is filled first, so the chooser opens with a set already chosen.
void openChooser(TestGame& game, ForgeTabIndex tab) {
    openFilled(game, tab);
    tapAndSettle(game, "wt_source1");
}

}  // namespace

SCENARIO(ForgeView) {
    open(game, ForgeTabIndex::Equip);
}
SCENARIO(ForgeView, .variant = "newPlayer", .boot = Boot::NewPlayer) {
    open(game, ForgeTabIndex::Equip);
}

SCENARIO(ForgeEquipView) {
    open(game, ForgeTabIndex::Equip);
    tapAndSettle(game, "wt_recipeCell", 2);
}
SCENARIO(ForgeRuneView) {
    openFilled(game, ForgeTabIndex::Rune);
}
SCENARIO(ForgeRuneView, .variant = "empty") {
    // Pushed before the page opens, so that it starts with this value.
    game.push(SC_FORGE_INFO{1200});
    open(game, ForgeTabIndex::Rune);
}
SCENARIO(ForgeTreasureView) {
    openFilled(game, ForgeTabIndex::Treasure);
}
SCENARIO(ForgeTreasureView, .variant = "empty") {
    open(game, ForgeTabIndex::Treasure);
}
SCENARIO(ForgeStoneView) {
    openFilled(game, ForgeTabIndex::Stone);
}
SCENARIO(ForgeGemView) {
    openFilled(game, ForgeTabIndex::Gem);
}

SCENARIO(ForgeRuneChooseView) {
    openChooser(game, ForgeTabIndex::Rune);
}
SCENARIO(ForgeTreasureChooseView) {
    openChooser(game, ForgeTabIndex::Treasure);
}
SCENARIO(ForgeStoneChooseView) {
    openChooser(game, ForgeTabIndex::Stone);
}
SCENARIO(ForgeGemChooseView) {
    openChooser(game, ForgeTabIndex::Gem);
}

// Stops at what the button opens. Nothing is confirmed, so the merge itself is not sent.
SCENARIO(ForgeAllEquipView) {
    open(game, ForgeTabIndex::Equip);
    tapAndSettle(game, "btn_mergeAll");
}
SCENARIO(ForgeAllFushiView) {
    open(game, ForgeTabIndex::Stone);
    tapAndSettle(game, "btn_oneKey");
}
SCENARIO(ForgeRecordView) {
    // One merge of a number and one of everything go out before the record opens, so that it has
    // both kinds to show.
    ForgeController::get().reqForgeEquip(40104, 2);
    ForgeController::get().reqForgeAllEquip(ITEM_SUB_TYPE::SHOES);
    ForgeController::get().openRecordView();
}
SCENARIO(ForgeSmeltAwardView) {
    game.push(SC_FORGE_INFO{1200});
    Game().UI.openUI(UI::ForgeSmeltAwardView);
}

SCENARIO(GemTipsView) {
    ForgeController::get().openGemTipsView({.id = ItemId{"1098"}, .btnType = GemTipsButtons::InBag, .tid = 91104});
}
SCENARIO(GemTipsView, .variant = "inlaid") {
    // An inlaid gem is named by its hero and position, where the one in the bag above has an item
    // id.
    ForgeController::get().openGemTipsView(
        {.btnType = GemTipsButtons::Inlaid, .tid = 91202, .heroId = HeroId{"103"}, .pos = 2});
}
SCENARIO(GemTipsView, .variant = "sworn") {
    ForgeController::get().openGemTipsView({.tid = 91305, .isSwornPreview = true});
}
