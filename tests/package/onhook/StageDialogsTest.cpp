/*
 * Walks through the dialogs reached from the stage screen: pass awards, drop lists, clear videos
 * and the chapter map. The tests open a dialog by its button or event, let it settle, tap or drag,
 * and compare the texts shown and the requests sent to the server. Rows are picked by position, so
 * each index depends on the order in which the dialog lists them.
 */
#include "package/battle/BattleProtocol.h"
#include "package/global/KingData.h"
#include "package/onhook/OnHookFixture.h"
#include "standin/Server.h"
#include "support/Steps.h"

namespace {

TEST(StageAwards, AClaimPaysAndSendsTheRowToTheEnd) {
    TestGame game;
    openStageScreen(game);
    tapAndSettle(game, "btn_award");
    EXPECT_EQ(game.text(game.findAll("rlab_title").at(0)), "Clear stage 40 (49/40)");
    const Amount diamonds = KingData::get().getDiamond();
    game.tap(game.findAll("btn_get").at(0));
    game.settle();
    EXPECT_EQ(KingData::get().getDiamond(), diamonds + 220);

    // The screen opened by the claim lies on top and has to go before the award list can be used.
    // The claimed row has left the top, so the row for stage 50 is now first.
    Game().UI.closeLastOpenUI();
    EXPECT_EQ(game.text(game.findAll("rlab_title").at(0)), "Clear stage 50 (49/50)");
    // With 49 of 50 stages cleared this row cannot be claimed: the tap closes the dialog and the
    // count of requests stays at one.
    game.tap(game.findAll("btn_get").at(0));
    EXPECT_FALSE(game.isOpen(UI::OnHookAwardView));
    EXPECT_EQ(game.sent<CS_ON_HOOK_GET_LEVEL_AWARD>().size(), 1u);
}

TEST(StageDrops, OneReachedChapterIsUnfoldedAtATime) {
    TestGame game;
    game.push(SC_ON_HOOK_INFO{10130});
    fireGlobalEvent(Event::ON_HOOK_OPEN_DROP_INFO_VIEW);
    game.settle();
    EXPECT_TRUE(game.shows("Xingyang 20"));
    game.tapText("Yellow Turbans");
    EXPECT_TRUE(game.shows("Guangzong 10"));
    EXPECT_FALSE(game.shows("Xingyang 20"));
    // A chapter that is not open yet takes no taps at all.
    EXPECT_FALSE(game.find("wt_not_open")->getParentWidget()->hasClickHandler());
    // Tapping the unfolded chapter again folds it, which leaves no stage rows.
    game.tapText("Yellow Turbans");
    EXPECT_TRUE(game.findAll("lab_stage").empty());

    game.tapText("Idle");
    EXPECT_EQ(game.findAll("lab_stage").size(), 4u);
    tapAndSettle(game, "btn_close");
    // The dialog does not remember the Idle tab; it starts at the boss drops again.
    fireGlobalEvent(Event::ON_HOOK_OPEN_DROP_INFO_VIEW);
    EXPECT_TRUE(game.isOpen(UI::OnHookDropBossView));
    EXPECT_FALSE(game.isOpen(UI::OnHookDropView));
}

TEST(StageVideos, OnlyThePlayersOwnRecordCanBeShared) {
    TestGame game;
    // Without an answer no replay starts, so the list stays open for the rest of the test.
    game.server().ignore<CS_BATTLE_VIDEO>();
    fireGlobalEvent(Event::ON_HOOK_OPEN_VIDEO_VIEW);
    game.settle();
    EXPECT_EQ(game.findAll("btn_view").size(), 4u);
    EXPECT_EQ(game.findAll("btn_share").size(), 1u);
    EXPECT_TRUE(game.shows("Power: 214300") && game.shows("Time: 00:01:05") && game.shows("My record"));
    game.tap(game.findAll("btn_view").at(1));
    EXPECT_EQ(game.sent<CS_BATTLE_VIDEO>().at(0).battleId.value, "stage-1");

    game.push(SC_STORY_VIDEO{});
    EXPECT_TRUE(game.shows("Nobody has cleared"));
}

TEST(StageVideos, AReplayShowsThePlayerOfItsRecord) {
    TestGame game;
    fireGlobalEvent(Event::ON_HOOK_OPEN_VIDEO_VIEW);
    game.settle();
    game.tap(game.findAll("btn_view").at(1));
    game.advance(2);
    EXPECT_EQ(game.text("wt_left.lab_leftName"), "AmberHawk");
}

TEST(ChapterMap, ADragSnapsToAChapterWithinTheStory) {
    TestGame game;
    fireGlobalEvent(Event::ON_HOOK_OPEN_DESC_VIEW);
    game.settle();
    // The drags follow one another, each starting from the chapter the last one left. A drag of 8
    // is too short to change it, -40 is enough for the next chapter, and the last two both end at
    // Three Kingdoms because the story goes no further.
    const std::pair<int, std::string> drags[] = {
        {8, "Red Cliffs"}, {-40, "Land of Shu"}, {170, "Changban"}, {-340, "Three Kingdoms"}, {-100, "Three Kingdoms"}};
    for (const auto& [distance, chapter] : drags) {
        game.drag({360, 860}, {360 + distance, 860});
        EXPECT_EQ(game.text("lab_chapter"), chapter) << distance;
    }
    // The line grows with the story: 50 of 65 parts of 900 is about 692.3.
    EXPECT_NEAR(game.find("img_line")->getWidth(), 900.0 * 50 / 65, 0.01);
}

TEST(ChapterMap, AStoryOfFortyStagesHasAFullLine) {
    TestGame game({.boot = Boot::Loaded});
    // The only chapter ends at stage 40, and the line has its full 900 although no stage has been
    // pushed.
    game.setTable("story_config", R"({"1": {"level": 40, "chapter_id": 1}})");
    fireGlobalEvent(Event::ON_HOOK_OPEN_DESC_VIEW);
    EXPECT_EQ(game.find("img_line")->getWidth(), 900);
}

}  // namespace
