/*
 * Takes the hero expedition from the choice of difficulty through floors, boxes, hired heroes and
 * revival to the reset. Most tests start with beginNormal, which leaves floors 1 to 6 swept and
 * floor 7 as the next to fight, and the floor numbers below rest on that. Revival can also be
 * opened directly with a chosen number of heroes. Refusals are checked twice, by the message shown
 * and by the request that was not sent.
 */
#include "base/Ranges.h"
#include "package/dup/DupFixture.h"
#include "package/dup/expedition/DupExpeditionController.h"
#include "package/dup/expedition/DupExpeditionScreens.h"
#include "package/dup/expedition/model/DupExpeditionModel.h"
#include "package/dup/expedition/model/vo/HeroExpeditionVo.h"
#include "package/hero/HeroController.h"
#include "package/hero/model/HeroModel.h"
#include "package/hero/model/vo/HeroVo.h"

using namespace dup_test;

namespace {

/// Normal is cleared, so its first six floors are swept.
void beginNormal(TestGame& game) {
    enterFromHub(game, DUP_TYPE::HERO_EXPEDITION);
    tapAndSettle(game, "btn_choose");
    // Dismisses the sweep's result so that the floors can be tapped.
    tapAndSettle(game, "btn_sure");
}

// Opens the view for the first heroes of the player's list, with no expedition begun. The view
// takes ids, not the heroes themselves.
void openRevival(TestGame& game, int count) {
    const auto heroes = subTable(HeroController::get().getModel().getHeroList(), 1, count);
    Game().UI.openUI(UI::ExpeditionReViveView, {mapped(heroes, &HeroVo::getId)});
    game.settle();
}

}  // namespace

SCENARIO(HeroExpeditionEnterView) {
    DupExpeditionController::get().openHeroExpeditionView();
}
SCENARIO(HeroExpeditionInfoView) {
    game.push(SC_EXPEDITION_INFO{1, 8, {{1, 2}, {2, 1}}, {{1, 312400}, {25, 520}}});
    DupExpeditionController::get().openHeroExpeditionView();
}
SCENARIO(HeroExpeditionEnemyView) {
    beginNormal(game);
    // Six floors are swept, so 7 is the first that can be fought.
    game.tap("btn_floor7");
}
SCENARIO(ExpeditionSupportView) {
    beginNormal(game);
    game.tap("btn_hire");
    DupExpeditionController::get().reqExpeditinChooseSupport(SupportId("73"));
    game.advance(4);
}
SCENARIO(ExpeditionReViveView) {
    openRevival(game, 8);
    tapAndSettle(game, "wt_head", 1);
}

namespace {

TEST(Expedition, DifficultiesAreLockedOrNeedPower) {
    TestGame game;
    // Set before entering, so the difficulties are shown for this power. One can be chosen, the
    // second asks for more power, and another names the difficulty to clear first.
    setPlayer(game, AttributeDefine::KING_FIGHT, 999999);
    enterFromHub(game, DUP_TYPE::HERO_EXPEDITION);
    EXPECT_EQ(game.findAll("btn_choose").size(), 1u);
    EXPECT_EQ(game.text("lab_lock"), "Clear Hard first");
    tapAndSettle(game, "img_difficulty", 1);
    EXPECT_TRUE(game.shows("power is too low"));
    // The refusal happens in the client; no choice is sent.
    EXPECT_EQ(game.lastSent<CS_EXPEDITION_DIFFICULTY_CHOOSE>(), "");
}

TEST(Expedition, AFloorIsFoughtAndTheFallenRevived) {
    TestGame game;
    beginNormal(game);
    // Floor 7 is still open, so 8 is refused. Floor 6 is already passed: its view opens, but its
    // fight button is disabled.
    tapAndSettle(game, "btn_floor8");
    EXPECT_TRUE(game.shows("Clear the floors before it"));
    tapAndSettle(game, "btn_floor6");
    EXPECT_FALSE(game.find("btn_fight")->isEnabled());
    tapAndSettle(game, "btn_close");

    tapAndSettle(game, "btn_floor7");
    tapAndSettle(game, "btn_fight");
    tapAndSettle(game, "btn_battle");
    EXPECT_EQ(game.lastSent<CS_BATTLE>(), R"({"battleType":16,"id":7,"target":"0","skipType":0})");
    finishBattle(game, BATTLE_TYPE::HeroExpedition);
    tapAndSettle(game, "btn_sure");
    // Six swept floors and the one just fought make seven.
    EXPECT_EQ(game.findAll("img_passed").size(), 7u);

    const Amount diamonds = Holdings::count(kDiamonds);
    tapAndSettle(game, "btn_revive");
    tapAndSettle(game, "wt_head", 0);
    tapAndSettle(game, "wt_head", 1);
    // Tapped by its price label, since btn_revive is also the name of the button that opened this
    // view. Two heroes cost 100, so 50 each.
    tapAndSettle(game, "lab_price");
    EXPECT_EQ(Holdings::count(kDiamonds), diamonds - 100);
    tapAndSettle(game, "btn_revive");
    // The two revived heroes were all that had fallen, so the view does not open a second time.
    EXPECT_TRUE(game.shows("None of your heroes has fallen"));
}

TEST(Expedition, ABoxIsPreviewedClaimedAndThenRefused) {
    TestGame game;
    beginNormal(game);
    const Amount medals = Holdings::count(25);
    // The first tap already pays the box out; the later ones must not.
    tapAndSettle(game, "wt_box1");
    EXPECT_GT(Holdings::count(25), medals);
    // Removes the award dialog, which would otherwise lie over the boxes.
    Game().UI.closeAllDialogOpenUI2();
    game.settle();
    EXPECT_EQ(game.find("wt_box1.img_box")->getPicture(), "expboxopen.png");
    EXPECT_EQ(game.findAll("wt_glow").size(), 1u);

    tapAndSettle(game, "wt_box1");
    EXPECT_TRUE(game.shows("Already claimed"));
    tapAndSettle(game, "wt_box5");
    // Three taps on boxes, one request: the second tap on box 1 and the tap on box 5 stay in the
    // client.
    EXPECT_EQ(game.sent<CS_EXPEDITION_GET_AWARD>().size(), 1u);
}

TEST(Expedition, ThreeHeroesAreHiredAndOneHiredOutUntilTheReset) {
    TestGame game;
    beginNormal(game);
    tapAndSettle(game, "btn_hire");
    for (int row = 0; row < 3; ++row) {
        // The buttons are looked up anew for each row, because a hire may change the list.
        game.tap(game.findAll("btn_support").at(row));
        confirm(game);
    }
    EXPECT_EQ(game.text("lab_hireCount"), "Hired: 3/3");
    // With three of three hired, a fourth tap must not even ask for confirmation.
    tapAndSettle(game, "btn_support", 3);
    EXPECT_FALSE(game.isVisible("btn_ok"));

    tapAndSettle(game, "btn_myTab");
    game.tap(game.findAll("btn_support").at(3));
    confirm(game);
    // The row keeps its place after the hire. Once the tab is opened anew, a disabled button
    // stands at the front.
    EXPECT_EQ(game.text(game.findAll("btn_support").at(3)), "Hired Out");
    tapAndSettle(game, "btn_friendTab");
    tapAndSettle(game, "btn_myTab");
    EXPECT_FALSE(game.findAll("btn_support").front()->isEnabled());

    // A reset by the server closes both views, as what they show no longer holds, and puts the
    // expedition back to floor 1.
    game.push(SC_EXPEDITION_DIFFICULTY_INFO{0, 2});
    EXPECT_FALSE(game.isOpen(UI::ExpeditionSupportView) || game.isOpen(UI::HeroExpeditionInfoView));
    EXPECT_EQ(DupExpeditionController::get().getModel().getExpeditionInfo()->getCurFloor(), 1);
}

TEST(Expedition, AHiredHeroThatTheClientDoesNotKnowCountsToo) {
    TestGame game;
    beginNormal(game);
    tapAndSettle(game, "btn_hire");
    game.expectError("hero_data has no config:99");
    game.push(SC_EXPEDITION_FRIEND_SUPPORT_UPDATE{{{SupportId("99"), "RedCliff", 99, 180, 10, 312400, 1}}});
    // The place is taken even though hero 99 cannot be shown; without counting it the client would
    // offer one hire too many.
    EXPECT_EQ(game.text("lab_hireCount"), "Hired: 1/3");
}

TEST(Expedition, RevivalTakesSixAtMostAndChecksThePrice) {
    TestGame game;
    // One diamond short of six revivals at 50 each, 6 * 50 = 300.
    setPlayer(game, AttributeDefine::KING_DIAMOND, 299);
    openRevival(game, 7);
    for (int index = 0; index < 7; ++index) game.tap(game.findAll("wt_head").at(index));
    game.settle();
    // The seventh head is refused and not added, so the price stays at 300 instead of 350.
    EXPECT_TRUE(game.shows("six heroes at a time"));
    EXPECT_EQ(game.text("lab_price"), "300   Revive");
    tapAndSettle(game, "btn_revive");
    EXPECT_TRUE(game.shows("Top up now?"));
    EXPECT_EQ(game.lastSent<CS_EXPEDITION_REVIVE>(), "");
}

}  // namespace
