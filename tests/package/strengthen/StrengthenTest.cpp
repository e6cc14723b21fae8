/*
 * Plays the strengthen screens through a TestGame: it taps widgets, pushes server messages, and
 * checks the open screens, their texts and the requests sent. One journey comes in from a lost
 * fight. HeroScores opens page 2 with the server told to ignore CS_HERO_GRADE, so its tests push
 * each answer themselves. The remaining tests look at pages 3 and 4 and the default page. After
 * opening a page they let the game settle before looking for its widgets.
 */
#include "core/Config.h"
#include "package/battle/BattleScreens.h"
#include "package/forge/ForgeScreens.h"
#include "package/guide/GuideController.h"
#include "package/guide/GuideScreens.h"
#include "package/guide/model/GuideModel.h"
#include "package/hero/HeroProtocol.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/onhook/OnHookFixture.h"
#include "package/strengthen/StrengthenController.h"
#include "package/strengthen/StrengthenScreens.h"
#include "platform/qx/ListBox.h"
#include "platform/qx/ProgressBar.h"
#include "standin/Server.h"
#include "standin/features/Battle.h"
#include "support/Steps.h"

using testing::ElementsAre;

TEST(StrengthenJourney, ALostFightLeadsToAWayOfBecomingStronger) {
    TestGame game;
    // The loss is forced, so the journey does not hang on how strong either team happens to be.
    game.server().state<standin::BattleOverrides>().leftWins = false;
    openStageScreen(game);
    tapAndSettle(game, "wt_panel.btn_challenge");
    game.tap("btn_battle");
    // The fight gets at most 120 seconds of game time. The steps below tap inside the fail view,
    // so the test stops here if it does not come.
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::BattleFailView); }, 120));
    game.advance(1);
    tapAndSettle(game, "btn_strengthen");
    EXPECT_FALSE(game.isOpen(UI::BattleFailView));
    ASSERT_TRUE(game.isOpen(UI::RecommendFormatView));

    game.tapText("Heroes");
    game.settle();
    EXPECT_EQ(game.sent<CS_HERO_GRADE>().size(), 1u);
    game.tap(game.findAll("wt_heroNode").at(1));
    game.settle();
    EXPECT_TRUE(game.shows("Zhao Yun's score"));
    game.tap("btn_goto");
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::HeroView));
    EXPECT_FALSE(game.isOpen(UI::StrengthenView)) << "it would hide the hero";
}

namespace {

class HeroScores : public testing::Test {
protected:
    HeroScores() {
        // Requests are still recorded although the server stays silent; asked() depends on that.
        game.server().ignore<CS_HERO_GRADE>();
        StrengthenController::get().openStrongthenView(2);
        game.settle();
    }
    // Takes the hero id from the latest request. It needs at least one to have been sent, which
    // opening page 2 in the constructor provides.
    HeroId asked() const { return game.sent<CS_HERO_GRADE>().back().heroId; }

    TestGame game;
};

}  // namespace

TEST_F(HeroScores, AreSummedUpForTheChosenHeroAlone) {
    EXPECT_FALSE(game.isVisible("btn_goto"));
    const HeroId first = asked();
    game.tap(game.findAll("wt_heroNode").at(2));
    game.push(SC_HERO_GRADE{first, {{99, 100}}});
    EXPECT_FALSE(game.isVisible("btn_goto")) << "the answer for the hero chosen before came late";

    // The sums are 30+50+70+0 = 150 and 100+100+50+0 = 250, so the ratio is 0.6. The third pair
    // counts with its whole 70 in the sum, while its own bar stops at 1 instead of 1.4. The
    // fourth, 0 of 0, must give 0 and not a division by zero.
    game.push(SC_HERO_GRADE{asked(), {{30, 100}, {50, 100}, {70, 50}, {0, 0}}});
    EXPECT_EQ(game.text("wt_score"), "150/250");
    EXPECT_EQ(game.find<ProgressBar>("img_scorePre")->getRatio(), 0.6);
    const auto bars = game.findAll("pro_node");
    EXPECT_EQ(bars.at(0).as<ProgressBar>()->getRatio(), 0.3);
    EXPECT_EQ(bars.at(2).as<ProgressBar>()->getRatio(), 1);
    EXPECT_EQ(bars.at(3).as<ProgressBar>()->getRatio(), 0);

    // Earlier requests would hide the result, so they are dropped before the hero already chosen
    // is tapped again.
    game.clearSent();
    game.tap(game.findAll("wt_heroNode").at(2));
    EXPECT_TRUE(game.sent<CS_HERO_GRADE>().empty());
}

TEST_F(HeroScores, TheTutorialPointsAtTheFirstWay) {
    Config::get().showGuide = true;
    // The guide is set to step 3 before the scores arrive, because btn_goto shows up only with the
    // answer.
    GuideController::get().getModel().updateData(GuideId::ToBeStronger, 3);
    game.push(SC_HERO_GRADE{asked(), {{30, 100}}});
    game.settle();
    ASSERT_TRUE(game.isOpen(UI::GuideView));
    game.tapAt(game.find("btn_goto")->getScreenRect().center());
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::HeroView));
    EXPECT_GT(GuideController::get().getCurStep(), 3);
}

TEST(StrengthenPages, OneEntryIsOpenAtATime) {
    TestGame game;
    StrengthenController::get().openStrongthenView(4);
    game.settle();
    const auto list = game.find<qx::ListBox>("lv_list");
    // An opened entry adds one item to the list. After moving from the first entry to the second
    // the count is therefore still entries + 1, not + 2.
    const int entries = list->getItemCount();
    const auto buttons = game.findAll("btn_look");
    game.tap(buttons.at(0));
    EXPECT_TRUE(game.shows("Camps and line-ups matter"));
    EXPECT_EQ(game.text(buttons.at(0)), "Hide");
    game.tap(buttons.at(1));
    EXPECT_FALSE(game.shows("Camps and line-ups matter"));
    EXPECT_EQ(game.text(buttons.at(0)), "Show");
    EXPECT_EQ(list->getItemCount(), entries + 1);
    game.tap(buttons.at(1));
    EXPECT_EQ(list->getItemCount(), entries);
}

TEST(StrengthenPages, AResourceListsItsSources) {
    TestGame game;
    StrengthenController::get().openStrongthenView(3);
    game.settle();
    game.tap("btn_look");
    EXPECT_THAT(textsOf(game, "lab_title"), ElementsAre("Idle chest", "Quick fight", "Coin Exchange"));
    // Index 1 is "Quick fight" in the order checked above, hence the fast fight view.
    game.tap(game.findAll("btn_goto").at(1));
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::OnHookFastFightView));
}

TEST(StrengthenPages, ATapOnTheReasonsFoldsThemAway) {
    TestGame game;
    StrengthenController::get().openStrongthenView();
    game.settle();
    game.tap("btn_look");
    game.tap("wt_detail");
    EXPECT_FALSE(game.shows("Why it works"));
}
