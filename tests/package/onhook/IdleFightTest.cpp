/*
 * Drives the idle battle on the stage screen and checks its flying rewards, lane heights,
 * scrolling ground and hero lines. Each test builds its own game, opens the screen with
 * openStageScreen, then moves simulated time or pushes a stage message and reads the widgets.
 * Nothing is shared between tests, so a changed table or stage ends with the test that set it.
 */
#include "base/Ranges.h"
#include "package/global/KingData.h"
#include "package/onhook/OnHookFixture.h"

namespace {

/// Each figure has a shadow.
int countFigures(TestGame& game) {
    return static_cast<int>(filtered(game.find("wt_backLayer")->getChildWidgets(), &Node::isVisible).size());
}

TEST(IdleFight, MonstersKeepComingAndDropRewardsIntoTheChest) {
    TestGame game;
    openStageScreen(game);
    const auto areIconsFlying = [&] { return game.findAll("img_reward").size() >= 6; };
    // Both start beyond any expected count, so the first sample replaces them.
    int fewest = 99, most = 0;
    for (int kill = 0; kill < 8; ++kill) {
        ASSERT_TRUE(game.advanceUntil(areIconsFlying, 10)) << kill;
        most = std::max(most, countFigures(game));
        ASSERT_TRUE(game.advanceUntil([&] { return !game.isVisible("img_reward"); }, 10));
        fewest = std::min(fewest, countFigures(game));
    }
    EXPECT_GT(most, fewest);
    EXPECT_LE(most, fewest + 3);
    EXPECT_LT(game.find("wt_reward")->getChildren().size(), 40u) << "icons are reused";

    ASSERT_TRUE(game.advanceUntil(areIconsFlying, 10));
    // Closes the screen while icons are in the air. Reopening has to begin with an empty field and
    // no leftover icon, and then fill again.
    OnHookController::get().closeOnHookView();
    game.advance(3);
    fireGlobalEvent(Event::ON_HOOK_OPEN_VIEW);
    EXPECT_EQ(countFigures(game), 0);
    EXPECT_FALSE(game.isVisible("img_reward"));
    EXPECT_TRUE(game.advanceUntil(areIconsFlying, 10));
}

TEST(IdleFight, TheFirstLaneIsTheLowestAsInTheLineUpEditor) {
    TestGame game;
    openStageScreen(game);
    for (const int side : {1, 2})
        for (const int cell : {1, 2, 4, 5, 7, 8})
            EXPECT_LT(game.find(fmt::format("wt{}_{}", side, cell))->getPositionY(),
                      game.find(fmt::format("wt{}_{}", side, cell + 1))->getPositionY());
}

TEST(IdleFight, OnlyAnotherMapStartsTheLandscapeOver) {
    TestGame game;
    openStageScreen(game);
    const auto ground = game.find("img_fg1");
    const double x = ground->getPositionX();
    game.frames(10);
    game.push(SC_ON_HOOK_INFO{10490});
    // Ten frames move the ground by 20, two a frame. The message for 10490 in between must not put
    // it back to 0, as 10510 does below.
    EXPECT_EQ(ground->getPositionX(), x - 20);

    game.push(SC_ON_HOOK_INFO{10510});
    EXPECT_EQ(ground->getPositionX(), 0);
    EXPECT_EQ(ground->getPicture(), "battle/battle_bg/10006/map_bg.png");
}

TEST(IdleFight, HeroesSpeakOnlyTheLinesOfThePlayersLevel) {
    for (const bool hasLine : {true, false}) {
        TestGame game;
        // The line's upper bound is the player's own level when hasLine is true and one less when
        // it is false, so the second run ends just below the player.
        game.setTable("hook_random_help", fmt::format(R"({{"1": {{"level_down": 1, "level_up": {}, "desc": 960207}}}})",
                                                      KingData::get().getLevel() - !hasLine));
        openStageScreen(game);
        EXPECT_EQ(game.shows("Onward!"), hasLine);
        game.advance(4);
        EXPECT_FALSE(game.shows("Onward!"));
    }
}

}  // namespace
