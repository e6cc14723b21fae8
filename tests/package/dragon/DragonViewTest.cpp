#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/dragon/DragonController.h"
#include "package/dragon/DragonProtocol.h"
#include "package/dragon/model/DragonModel.h"
#include "package/hero/HeroController.h"
#include "package/hero/bag/HeroBagScreens.h"
#include "package/props/PropsScreens.h"
#include "platform/qx/List.h"
#include "standin/Server.h"
#include "standin/features/Bag.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using namespace DragonDefine;

namespace {

DragonController& dragons() {
    return DragonController::get();
}
DragonModel& dragon() {
    return dragons().getModel();
}
BagModel& bag() {
    return BagController::get().getModel();
}
/// A ball of the bag.
DragonBallGrowthArgs ballOf(int tid) {
    // The bag must hold a ball of this tid, because the entry found is used at once for its id.
    return {.type = UpgradeType::Bag, .tid = tid, .itemId = bag().getBagItemVoByTID(tid)->getID()};
}
DragonTaskVo task(int id, ITEM_AWARD_STATE state) {
    return {.task_id = id,
            .name = TextId{51104 + id - 2001},
            .cur_progress = 1,
            .max_progress = 1,
            .state = state,
            .award_list = {{3, 50}},
            .jump = 71};
}
void openPage(int tab) {
    HeroController::get().openHeroBagView(HeroBagPage::Dragon, tab);
}

}  // namespace

SCENARIO(DragonSupportTaskView) {
    using enum ITEM_AWARD_STATE;
    // The list must arrive before the page is opened: while awards are unclaimed, the dragon page
    // leads to the tasks instead of the compass.
    game.push(SC_DRAGON_TASK_LIST{{task(2001, Got), task(2002, CanGet), task(2003, NotGet)}});
    openPage(1);
}
SCENARIO(HeroBagView, .variant = "compass") {
    openPage(1);
}
SCENARIO(HeroBagView, .variant = "special-compass") {
    openPage(1);
    // The page has to be up before its widgets can be found and tapped.
    game.settle();
    game.tap("wt_compass_hight");
    game.advance(1);
}
SCENARIO(HeroBagView, .variant = "speed-up") {
    openPage(1);
    game.settle();
    game.tap("wt_compass_hight");
    game.tap("btn_speed");
}
SCENARIO(HeroBagView, .variant = "dragon") {
    openPage(2);
}
SCENARIO(DragonStoneTipsView) {
    BagController::get().clickedBagItem(bag().getBagItemVoByTID(5110));
}
SCENARIO(DragonStoneTipsView, .variant = "elsewhere") {
    // Only a tid is given here, with no entry of the bag behind it, unlike the scenario above.
    dragons().openDragonBallTipsView({.tid = 1003});
}
SCENARIO(DragonUpAttrEffectView) {
    openPage(2);
    game.settle();
    game.push(SC_DRAGON_UPGRADE{UpgradeKind::Step, 3, 91});
    // The effect closes by itself within two seconds, so the scenario stops while it is still
    // showing.
    game.advance(0.4);
}
SCENARIO(DragonCompassUnlockView) {
    Game().UI.openUI(UI::DragonCompassUnlockView);
}
SCENARIO(DragonCompassUpgradeView) {
    dragons().openDragonCompassUpgradeView();
}
SCENARIO(DragonStoneChooseView) {
    dragons().openDragonStoneChooseView(1);
}
SCENARIO(DragonStoneBuyView) {
    Game().UI.openUI(UI::DragonStoneBuyView, 10421);
}
SCENARIO(DragonExploreFinishView) {
    game.push(SC_COMPASS_EXPLORE_FINISH{{1014, 1005}});
}
SCENARIO(DragonExploreFinishView, .variant = "one") {
    game.push(SC_COMPASS_EXPLORE_FINISH{{1006}});
}
SCENARIO(DragonBallChooseView) {
    dragons().openDragonBallChooseView(dragon().getDragonSlotInfoVo(2));
}
SCENARIO(DragonBallChangeView) {
    dragons().openDragonBallChangeView();
}
SCENARIO(DragonBallUpgradeView) {
    dragons().openDragonBallUpgradeView({.type = UpgradeType::Slot, .tid = 1002});
}
SCENARIO(DragonBallUpgradeView, .variant = "evolves") {
    dragons().openDragonBallUpgradeView(ballOf(5011));
}
SCENARIO(DragonBallEvolutionView) {
    // The same call opens either screen, and the ball decides: 5110 goes to the evolution view,
    // while 5011 above still goes to the upgrade view.
    dragons().openDragonBallUpgradeView({.type = UpgradeType::Slot, .tid = 5110});
}
SCENARIO(DragonBallEvolutionView, .variant = "bag") {
    dragons().openDragonBallUpgradeView(ballOf(5110));
}
SCENARIO(DragonBallCollectView) {
    dragons().openDragonBallCollectView();
}
SCENARIO(DragonBallDecomposeView) {
    // The empty item id means the stack of this tid, whose amount can be chosen; an evolved ball
    // is passed with its own id instead.
    dragons().openDragonBallDecomposeView(1001, {});
}

namespace {

// Starts each test one second into a running game and offers the helpers that the tests share. The
// game is a member, so it is complete before the constructor's body advances it.
class Dragon : public testing::Test {
protected:
    Dragon() { game.advance(1); }

    bool toasts(std::string_view text) {
        // Waits for the text instead of expecting it at once, up to a limit of 3, so a call may
        // also use up game time that a running search would notice.
        return game.advanceUntil([&] { return game.shows(text); }, 3);
    }
    /// In the list of the open screen.
    void tapBall(std::string_view name) {
        const auto list = game.find<List>("pgv_balls");
        for (int index = 0; index < list->getItemCount(); ++index) {
            // Each row is brought into view and given two frames to fill before its name is read.
            // The first row with the name is tapped and ends the search, so this cannot reach a
            // second ball of the same name.
            list->scrollToItem(index);
            game.frames(2);
            if (game.text(list->getItem(index)->find("lab_name")) == name) return game.tap(list->getItem(index));
        }
        // Marks the test as failed but does not stop it; the steps after it still run.
        ADD_FAILURE() << "no " << name;
    }
    // Gives 0 for an open slot without a ball. The slot must be known to the model, as the entry
    // is read without a check.
    int ballIn(int slot) const { return dragon().getDragonSlotInfoVo(slot)->dragon_ball_tid; }

    TestGame game;
};

}  // namespace

TEST_F(Dragon, EveryWayLeadsToTheTasksUntilTheLastAwardOpensThePage) {
    using enum ITEM_AWARD_STATE;
    game.push(SC_DRAGON_TASK_LIST{{task(2001, CanGet)}});
    EXPECT_FALSE(dragon().isUnlockAllTask());
    EXPECT_TRUE(dragon().checkIsShowHeroBagRed());
    HeroController::get().openHeroBagView();
    game.settle();
    tapAndSettle(game, "sc_btn4.btn_up");
    ASSERT_TRUE(game.isOpen(UI::DragonSupportTaskView));
    EXPECT_EQ(game.text("lab_pbValue"), "Complete");
    EXPECT_TRUE(game.shows("Clear campaign stage 90 (1/1)"));

    // The stand-in has them all claimed, and only repeats so.
    game.server().on<CS_DRAGON_GET_TASK_AWARD>([](standin::Session& session, const CS_DRAGON_GET_TASK_AWARD& request) {
        // The answer lists only the task that was asked for, now Got. With no other task left
        // open, this was the last award, and the page behind it opens.
        session.send(SC_DRAGON_TASK_LIST{{task(request.taskId, Got)}});
    });
    tapAndSettle(game, "btn_claim");
    EXPECT_FALSE(game.isOpen(UI::DragonSupportTaskView));
    EXPECT_TRUE(game.isVisible("wt_compass_select"));
}

TEST_F(Dragon, ASearchIsSpedUpUntilTheBallIsFound) {
    openPage(1);
    game.settle();
    EXPECT_TRUE(hasRedDot(game.find("wt_compass_select")));
    tapAndSettle(game, "wt_compass_select");
    tapAndSettle(game, "btn_ok");
    EXPECT_EQ(game.lastSent<CS_COMPASS_EXPLORE>(), R"({"slotId":1,"stoneTid":10421})");
    EXPECT_EQ(game.text("lab_progress"), "0/7200");
    // The search gains 1.5 a second, so 4 seconds make 6 of the 7200. The whole way takes 7200 /
    // 1.5 = 4800 seconds, the jump used in the next test.
    game.advance(4);
    EXPECT_EQ(game.text("lab_progress"), "6/7200") << "it goes on by itself";

    game.tap("btn_speed");
    game.tap("btn_confirm");
    // The second tap falls into the animation of the first and must not send another request.
    game.tap("btn_confirm");
    game.advance(1.5);
    EXPECT_EQ(game.sent<CS_DRAGON_EXPLORE_SPEED>().size(), 1u) << "once for each animation";
    EXPECT_TRUE(game.shows("Still to search: 659")) << game.screenText();
    // With the box ticked, one more confirmation is enough to carry the search to its end without
    // asking again.
    game.tap("cb1");
    game.tap("btn_confirm");
    // Leaving the page right after the confirmation shows that the speeding up does not depend on
    // the compass being in view.
    for (const auto page : {"sc_btn1", "sc_btn4"}) game.tap(page);
    game.advance(1.5);
    ASSERT_TRUE(game.isOpen(UI::DragonExploreFinishView)) << "the player has agreed, whatever he looks at meanwhile";
    EXPECT_EQ(bag().getBagItemNumByTID(1002), 2);
    game.tap("btn_close");
    game.settle();
    EXPECT_FALSE(game.isVisible("btn_confirm")) << "without a stone there is nothing to speed up";
}

TEST_F(Dragon, ASearchEndsByItself) {
    dragons().reqCompassExplore(1, 10421);
    game.settle();
    ASSERT_EQ(dragon().getCompassSlotInfoVo(1)->stone_tid, 10421);
    // 4800 seconds at 1.5 a second cover exactly the 7200 needed, without any speeding up.
    game.jump(4800);
    EXPECT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::DragonExploreFinishView); }));
    EXPECT_TRUE(dragon().getCompassSlotInfoVo(1)->awaitsStone());
}

TEST_F(Dragon, AStoneThatIsMissingIsBoughtWithinTheLimits) {
    // With these gone, the dialog can no longer settle on 10421 as it did in the search test, so
    // the first btn_ok leads to the sources of another stone and slot 1 has to be picked by hand.
    standin::takeCost(game.server().session(), {{10421, 2}});
    game.settle();
    dragons().openDragonStoneChooseView(1);
    game.settle();
    tapAndSettle(game, "btn_ok");
    EXPECT_TRUE(game.isOpen(UI::ProItemSourceView)) << "the best stone is not for sale";
    Game().UI.closeUI(UI::ProItemSourceView);
    game.tap("wt_slot1");
    tapAndSettle(game, "btn_ok");
    ASSERT_TRUE(game.isOpen(UI::DragonStoneBuyView));

    setPlayer(game, AttributeDefine::KING_COIN, 150'000);
    // With 15 already bought, it is the coins that set the maximum: 150,000 pay for three stones,
    // not for a fourth. The push of 20 further down reaches the buying limit itself, however many
    // coins are left.
    game.push(SC_COMPASS_BUY{15});
    dragons().openDragonCompassUpgradeView();  // anything that leaves the offer open
    Game().UI.closeUI(UI::DragonCompassUpgradeView);
    Game().UI.openUI(UI::DragonStoneBuyView, 10421);
    game.settle();
    game.tap("btn_max");
    EXPECT_EQ(game.text("lab_count"), "3") << "what the coins buy";
    tapAndSettle(game, "btn_buy");
    EXPECT_EQ(game.lastSent<CS_COMPASS_BUY>(), R"({"count":3,"stoneTid":10421})");

    game.push(SC_COMPASS_BUY{20});
    Game().UI.openUI(UI::DragonStoneBuyView, 10421);
    game.settle();
    EXPECT_TRUE(game.find("btn_buy")->isGray());
    // Gray does not mean disabled here: the tap still gets through and is answered with the
    // reason.
    game.tap("btn_buy");
    EXPECT_TRUE(toasts("You cannot buy any more."));
}

TEST_F(Dragon, TheCompassRisesForHeroes) {
    openPage(1);
    game.settle();
    tapAndSettle(game, "btn_uplv");
    game.tap("btn_ok");
    EXPECT_TRUE(toasts("Choose as many heroes as it takes."));
    EXPECT_TRUE(game.sent<CS_DRAGON_COMPASS_UPGRADE>().empty());
    // The level is pushed, since no heroes are paid in this test. Level 4 is the last one, so the
    // button turns gray but still explains itself when tapped.
    game.push(SC_DRAGON_COMPASS_UPGRADE{4});
    Game().UI.closeUI(UI::DragonCompassUpgradeView);
    game.advance(2);
    EXPECT_TRUE(game.find("btn_uplv")->isGray());
    game.tap("btn_uplv");
    EXPECT_TRUE(toasts("Level limit reached"));
}

TEST_F(Dragon, ABallIsInlaidRaisedAndTakenOut) {
    openPage(2);
    game.settle();
    game.tap("wt_slot4");
    EXPECT_TRUE(toasts("This slot opens at step 3."));
    tapAndSettle(game, "wt_slot3");
    const std::string first = game.text("wt_chosen.lab_name");
    // The dialog starts with the first ball of the list chosen, so another one has to be tapped to
    // show that the choice counts.
    EXPECT_EQ(game.text("pgv_balls.lab_name"), first);
    tapBall("Flame Orb");
    tapAndSettle(game, "btn_choose");
    // Operation 1 carries just the one slot that changes; saving a rearrangement sends operation 2
    // with all four slots.
    EXPECT_EQ(game.lastSent<CS_DRAGON_SLOT_OPERATE>(),
              R"({"operation":1,"slots":[{"slot_id":3,"dragon_ball_tid":"1001"}]})");
    EXPECT_EQ(ballIn(3), 1001);

    tapAndSettle(game, "wt_slot3");
    // Four Flame Orbs were in the bag and one is now in the slot, which leaves three for the one
    // needed.
    EXPECT_EQ(game.text("wt_cost1.lab_count"), "3/1");
    tapAndSettle(game, "btn_upgrade");
    EXPECT_EQ(ballIn(3), 2001);

    tapAndSettle(game, "wt_slot3");
    tapAndSettle(game, "btn_change");
    // This is the ball already in the slot. Choosing it again means taking it out, which the hint
    // announces, so the slot ends at 0 and the ball is back in the bag.
    tapBall("Flame Orb II");
    EXPECT_TRUE(game.isVisible("lab_hint"));
    tapAndSettle(game, "btn_choose");
    EXPECT_EQ(ballIn(3), 0);
    EXPECT_EQ(bag().getBagItemNumByTID(2001), 1);
}

TEST_F(Dragon, TheBallThatGrowsIsNoMaterialForItself) {
    dragons().openDragonBallUpgradeView(ballOf(1003));
    game.settle();
    // The ball being raised is left out of the count, so the bag offers 0 of the 1 needed and no
    // request goes out.
    EXPECT_EQ(game.text("wt_cost1.lab_count"), "0/1");
    game.tap("btn_upgrade");
    EXPECT_TRUE(toasts("You are short of material."));
    EXPECT_TRUE(game.sent<CS_DRAGON_BALL_UPGRADE>().empty());
}

TEST_F(Dragon, AnEvolutionIsUnlockedAndRaised) {
    dragons().openDragonBallUpgradeView(ballOf(5011));
    game.settle();
    tapAndSettle(game, "btn_unlock");
    ASSERT_TRUE(game.isOpen(UI::DragonBallEvolutionView) && !game.isOpen(UI::DragonBallUpgradeView));
    EXPECT_TRUE(game.isVisible("spineE10057_QM")) << "the unlocked ball is celebrated";
    EXPECT_TRUE(toasts("+Attack 2600"));
    EXPECT_EQ(game.text("lab_level"), "Evolution 0");
    // Pays for the first evolution. The one after it also needs a dragon of level 120, so the
    // button is disabled there whatever the bag holds.
    standin::giveItems(game.server().session(), {{1011, 1}});
    tapAndSettle(game, "btn_evolve");
    EXPECT_EQ(game.text("lab_level"), "Evolution 1");
    EXPECT_TRUE(game.shows("Needs a dragon of level 120."));
    EXPECT_FALSE(game.find("btn_evolve")->isEnabled());
}

TEST_F(Dragon, ADoubleTapPaysOnce) {
    // Unanswered requests keep the first tap pending, so the second one meets a button that is
    // still waiting. With an answer in between, a second request could be rightful.
    game.server().ignore<CS_DRAGON_EVOLUTION>();
    game.server().ignore<CS_DRAGON_UPGRADE>();
    openPage(2);
    game.settle();
    for (int tap = 0; tap < 2; ++tap) game.tap("btn_uplv");
    tapAndSettle(game, "wt_slot1");
    for (int tap = 0; tap < 2; ++tap) game.tap("btn_evolve");
    EXPECT_EQ(game.sent<CS_DRAGON_UPGRADE>().size(), 1u);
    EXPECT_EQ(game.sent<CS_DRAGON_EVOLUTION>().size(), 1u);
}

TEST_F(Dragon, ARefusedUnlockIsNotCelebratedLater) {
    game.server().on<CS_DRAGON_UNLOCK_EVOLUTION>([](standin::Session& session, const CS_DRAGON_UNLOCK_EVOLUTION&) {
        // The empty answer stands for a refusal: nothing is unlocked and the upgrade view stays
        // open.
        session.send(SC_DRAGON_UNLOCK_EVOLUTION{});
    });
    dragons().openDragonBallUpgradeView(ballOf(5011));
    game.settle();
    tapAndSettle(game, "btn_unlock");
    EXPECT_TRUE(game.isOpen(UI::DragonBallUpgradeView));
    // A celebration remembered from the refused request would start on this evolution view, the
    // next to open.
    dragons().openDragonBallUpgradeView(ballOf(5110));
    game.frames(2);
    EXPECT_FALSE(game.isVisible("spineE10057_QM"));
}

TEST_F(Dragon, SlotsAreRearrangedByTapsAndDrags) {
    openPage(2);
    game.settle();
    tapAndSettle(game, "btn_replace");
    // The evolved ball moves from slot 1 to the empty slot 3 and leaves slot 1 free.
    game.drag(game.find("wt_slot1"), game.find("wt_slot3"));
    // Slot 4 is still closed at this step, so it cannot take the ball.
    game.drag(game.find("wt_slot2"), game.find("wt_slot4"));
    // Empties slot 2. The taps on the list then fill the first free slot each time: Flame Orb goes
    // to 1, Tide Orb to 2, and Gale Orb finds no room because 3 is taken and 4 is closed.
    game.tap("wt_slot2");
    tapBall("Flame Orb");
    tapBall("Tide Orb");
    tapBall("Gale Orb");
    EXPECT_TRUE(toasts("There is no empty slot."));
    tapAndSettle(game, "btn_save");
    EXPECT_EQ(ballIn(1), 1001);
    EXPECT_EQ(ballIn(2), 1002);
    EXPECT_EQ(ballIn(3), 5110);

    // Forgets the save above, which would otherwise count as a request of the unchanged one.
    game.clearSent();
    tapAndSettle(game, "btn_replace");
    tapAndSettle(game, "btn_save");
    EXPECT_TRUE(game.sent<CS_DRAGON_SLOT_OPERATE>().empty()) << "nothing has changed";
}

TEST_F(Dragon, ABallThatTheClientDoesNotKnowKeepsItsSlot) {
    // The error has to be announced before the push that causes it.
    game.expectError("can't find the item:99");
    game.push(SC_DRAGON_SLOT_UPDATE{{{1, 99}}});
    dragons().openDragonBallChangeView();
    game.settle();
    // Emptying another slot makes a change to save, as an unchanged arrangement sends nothing. The
    // unknown 99 must then go back to the server as it came, or saving would throw the ball out.
    game.tap("wt_slot2");
    tapAndSettle(game, "btn_save");
    EXPECT_EQ(game.lastSent<CS_DRAGON_SLOT_OPERATE>(),
              R"({"operation":2,"slots":[{"slot_id":1,"dragon_ball_tid":"99"},{"slot_id":2,"dragon_ball_tid":"0"},)"
              R"({"slot_id":3,"dragon_ball_tid":"0"},{"slot_id":4,"dragon_ball_tid":"0"}]})");
}

TEST_F(Dragon, AnEvolvedBallGivesWayToAnotherOfItsKind) {
    dragons().openDragonBallChangeView();
    game.settle();
    // Taken before the save, because the ball leaves the bag with it.
    const ItemId other = bag().getBagItemVoByTID(5110)->getID();
    game.tap("wt_slot1");
    const auto names = textsOf(game, "pgv_balls.lab_name");
    // Both rows carry the same name, one for the ball just taken out and one for the ball in the
    // bag, so only the item id sent below proves which was picked.
    ASSERT_EQ(std::ranges::count(names, "True Flame Pearl"), 2);
    // The slotted ones lead the list.
    game.tap(game.findAll("wt_item").at(2));
    tapAndSettle(game, "btn_save");
    ASSERT_EQ(game.sent<CS_DRAGON_SLOT_OPERATE>().size(), 1u);
    EXPECT_EQ(game.sent<CS_DRAGON_SLOT_OPERATE>()[0].slots[0].dragon_ball_tid.value, other.value);
    EXPECT_EQ(dragon().getDragonSlotInfoVo(1)->dragon_ball_evolution_lvl, 3);
}

TEST_F(Dragon, TheDragonRisesToItsNextStep) {
    standin::giveItems(game.server().session(), {{1, 50'000'000}});
    openPage(2);
    game.settle();
    // Level 90 is the top of this step, which is why the button offers a step and sends kind 2.
    // Afterwards the top is 210 and the same button raises levels again.
    EXPECT_EQ(game.text("lab_level"), "90/90");
    EXPECT_EQ(game.text("btn_uplv"), "Step Up");
    tapAndSettle(game, "btn_uplv");
    EXPECT_EQ(game.lastSent<CS_DRAGON_UPGRADE>(), R"({"kind":2})");
    EXPECT_EQ(game.text("lab_level"), "91/210");
    EXPECT_EQ(game.text("btn_uplv"), "Level Up");
    EXPECT_TRUE(game.isOpen(UI::DragonUpAttrEffectView));
    game.advance(2);
    EXPECT_FALSE(game.isOpen(UI::DragonUpAttrEffectView));
    // Slot 4 opens at step 3, which the dragon has just reached.
    EXPECT_EQ(ballIn(4), 0) << "the last slot has opened";

    game.push(SC_DRAGON_UPGRADE{UpgradeKind::Level, 3, 210});
    game.advance(2);
    game.tap("btn_uplv");
    EXPECT_TRUE(toasts("Level limit reached"));
}

TEST_F(Dragon, AnEffectWithoutBannerAndGainsShowsNothing) {
    dragons().showDragonUpAttrEffectView({}, DragonUpEffect::None);
    game.frames(2);
    // The view opens even with nothing to show and still closes by itself.
    EXPECT_TRUE(game.isOpen(UI::DragonUpAttrEffectView));
    EXPECT_FALSE(game.isVisible("wt_fight") || game.isVisible("wt_attr") || game.isVisible("spineE0059_QM"));
    game.advance(2);
    EXPECT_FALSE(game.isOpen(UI::DragonUpAttrEffectView));
}

TEST_F(Dragon, BallsBreakDownIntoScales) {
    const Amount scales = bag().getBagItemNumByTID(10425);
    BagController::get().clickedBagItem(bag().getBagItemVoByTID(1001));
    game.settle();
    game.tapText("Break Down");
    game.settle();
    // Each ball yields 15 scales: four make 60, and one fewer makes 45.
    EXPECT_EQ(game.text("lab_yield"), "60") << "all four";
    game.tap("btn_minus");
    EXPECT_EQ(game.text("lab_yield"), "45");
    tapAndSettle(game, "btn_ok");
    EXPECT_EQ(bag().getBagItemNumByTID(10425), scales + 45);

    const ItemId evolved = bag().getBagItemVoByTID(5114)->getID();
    dragons().openDragonBallDecomposeView(5114, evolved);
    game.settle();
    // An evolved ball is broken down by its own id, so the amount is fixed at one and both buttons
    // are off.
    EXPECT_FALSE(game.find("btn_minus")->isEnabled() || game.find("btn_add")->isEnabled());
    EXPECT_EQ(game.text("lab_yield"), "2150");
    tapAndSettle(game, "btn_ok");
    EXPECT_FALSE(bag().getBagItemVoById(evolved));
}

TEST_F(Dragon, ASaleIsPreviewedFirst) {
    Game().UI.openUI(UI::DragonBallSellView);
    game.settle();
    tapAndSettle(game, "btn_ok");
    ASSERT_TRUE(game.isOpen(UI::DragonBallSellPreview) && !game.isOpen(UI::DragonBallSellView));
    tapAndSettle(game, "btn_ok");
    EXPECT_EQ(bag().getBagItemNumByTID(1001), 0);
    Game().UI.openUI(UI::DragonBallSellView);
    // The first sale took every ball that could be sold, so the view now has nothing to pass on to
    // a preview.
    game.settle();
    game.tap("btn_ok");
    EXPECT_TRUE(toasts("You have no such dragon orbs."));
}

TEST_F(Dragon, ANewlyFoundBallMovesToTheFrontOfItsLevel) {
    dragons().openDragonBallCollectView();
    game.settle();
    EXPECT_EQ(game.text("lab_progress"), "Found: 7/14");
    // Two ids arrive, yet the count rises by only one, from 7 to 8, so it does not simply follow
    // the length of the list.
    game.push(SC_DRAGON_BALL_ACTIVED_LIST{{1001, 1016}});
    EXPECT_EQ(game.text("lab_progress"), "Found: 8/14");
    game.tap("sc_tab4");
    EXPECT_EQ(game.text("lab_progress"), "Found: 1/14");
}

TEST_F(Dragon, RedDotsTellWhatCanBeDone) {
    // Sets the dragon to level 87 with slot 1 as the only open one, so each call replaces the ball
    // and keeps slot 2 closed.
    const auto slots = [&](int tid, int evolution = 0) { game.push(SC_DRAGON_INFO{0, 87, {{1, tid, evolution}}}); };
    slots(5110);
    EXPECT_TRUE(dragon().getDragonBallCanEvo(1) == false) << "the dragon is too low";
    slots(5010);
    EXPECT_TRUE(dragon().getDragonBallCanEvo(1));
    // Being able to evolve is not enough for the dot, which waits for level 88, one above the 87
    // set here.
    EXPECT_FALSE(dragon().getDragonBallEvoRed());
    game.push(SC_DRAGON_UPGRADE{UpgradeKind::Level, 2, 88});
    EXPECT_TRUE(dragon().getDragonBallEvoRed()) << "from level 88 on";

    EXPECT_FALSE(dragon().checkInlayDragonBall(2)) << "it is closed";
    slots(0);
    EXPECT_TRUE(dragon().checkInlayDragonBall(1));
    slots(1002);
    EXPECT_FALSE(dragon().checkInlayDragonBall(1));
    standin::giveItems(game.server().session(), {{3002, 1}, {2002, 1}});
    game.settle();
    // Both new balls would be better than the 1002 in the slot, and the higher of the two is
    // proposed.
    EXPECT_EQ(dragon().checkInlayDragonBall(1).bestTid, 3002);
}
