#include "package/battle/BattleScreens.h"
#include "package/global/KingData.h"
#include "package/hero/HeroController.h"
#include "package/hero/model/HeroModel.h"
#include "package/kingInfo/KingInfoScreens.h"
#include "package/onhook/OnHookFixture.h"
#include "standin/Server.h"
#include "standin/features/Battle.h"
#include "support/Steps.h"

namespace {

// Expects the stage screen to be open. A failed ASSERT here leaves only this helper, so the
// calling test goes on.
void startBossFight(TestGame& game) {
    game.tap("wt_panel.btn_challenge");
    game.settle();
    game.tap("btn_battle");
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::BattleScene); }, 5));
    game.advance(2);
}

/// Taps the result, and the level-up screen that may come with it, away.
void leaveResult(TestGame& game, UIName result) {
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(result); }, 120));
    // The level-up screen can come before or after the result is tapped away, so this runs on both
    // sides of the tap. The second of waiting gives it time to appear.
    const auto leaveLevelUp = [&] {
        game.advance(1);
        if (game.isOpen(UI::KingLevupRewardView)) game.tapAt({20, 150});
    };
    leaveLevelUp();
    game.tap("btn_sure");
    leaveLevelUp();
    game.settle();
    ASSERT_FALSE(game.isOpen(result));
}

TEST(StoryJourney, TheLastBossOfAChapterOpensTheNext) {
    TestGame game;
    openStageScreen(game);
    startBossFight(game);
    EXPECT_FALSE(game.isOpen(UI::OnHookView));
    EXPECT_EQ(game.text("lab_stage"), "Stage 50");
    EXPECT_FALSE(game.isVisible("btn_online_award"));
    // Asking for the stage screen during a fight must not bring it up.
    fireGlobalEvent(Event::ON_HOOK_OPEN_VIEW);
    EXPECT_FALSE(game.isOpen(UI::OnHookView)) << "the running fight is resumed";

    leaveResult(game, UI::BattleSuccView);
    ASSERT_TRUE(game.isOpen(UI::OnHookDialogView));
    game.tapAt({360, 300});
    // The map opens on the finished chapter and travels to the next one while it settles.
    EXPECT_EQ(game.text("lab_chapter"), "Red Cliffs");
    game.settle();
    EXPECT_EQ(game.text("lab_chapter"), "Land of Shu");
    EXPECT_FALSE(stageModel().isOpenNewState());

    tapAndSettle(game, "btn_back");
    EXPECT_EQ(game.text("lab_stage"), "Stage 51");
    EXPECT_TRUE(game.isVisible("wt_resultTip"));
}

TEST(StoryJourney, ANewPlayerLevelsUpAlongTheFirstStagesAndWinsAHero) {
    TestGame game({.boot = Boot::NewPlayer});
    openStageScreen(game);
    for (int stage = 1; stage <= 3; ++stage) {
        // A new player's stages count from 1, and each win has to move on by exactly one.
        ASSERT_EQ(stageModel().getCurLevel(), stage);
        startBossFight(game);
        leaveResult(game, UI::BattleSuccView);
    }
    EXPECT_GE(KingData::get().getLevel(), 4);
    EXPECT_EQ(stageModel().getOnHookAwardState(10010), OnHookDefine::AwardState::CanGet);

    const auto heroes = HeroController::get().getModel().getHeroList().size();
    game.tap("btn_pass_award");
    EXPECT_EQ(HeroController::get().getModel().getHeroList().size(), heroes + 1);
    // The claim puts the next award on the button, for stage 10 with three cleared.
    EXPECT_EQ(game.text("pt_award"), "3/10");
}

TEST(StoryJourney, AFightCutOffByALostLinkGoesOnAndIsWon) {
    TestGame game({.boot = Boot::NewPlayer});
    openStageScreen(game);
    startBossFight(game);
    // The link goes while the fight is on. The win must still be counted, and the single request
    // shows that the battle was not asked for twice.
    game.server().cutLinks();
    EXPECT_TRUE(game.advanceUntil([] { return stageModel().getCurLevel() == 2; }, 60));
    EXPECT_EQ(game.sent<CS_BATTLE>().size(), 1u);
}

TEST(StoryJourney, ADefeatLeadsBackToTheSameStage) {
    TestGame game;
    // Set before the fight, because the server settles the outcome when it is asked for the
    // battle.
    game.server().state<standin::BattleOverrides>().leftWins = false;
    openStageScreen(game);
    startBossFight(game);
    leaveResult(game, UI::BattleFailView);
    EXPECT_TRUE(game.isOpen(UI::OnHookView));
    EXPECT_EQ(game.text("lab_stage"), "Stage 50");
    EXPECT_FALSE(game.isVisible("wt_resultTip"));
}

}  // namespace
