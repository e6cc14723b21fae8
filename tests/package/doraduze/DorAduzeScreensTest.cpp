#include "core/utils/ServerClock.h"
#include "package/doraduze/DorAduzeController.h"
#include "package/doraduze/DorAduzeEvents.h"
#include "package/doraduze/model/DorAduzeModel.h"
#include "package/friend/FriendController.h"
#include "package/friend/FriendProtocol.h"
#include "package/props/PropsScreens.h"
#include "package/task/TaskProtocol.h"
#include "standin/Server.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using namespace DorAduzeDefine;

namespace {

const TestOptions kContests{.season = Season::Contests};

void openCard(TestGame& game) {
    FriendController::get().reqPlayerInfo(PlayerId("7001"), 3, 3);
    game.settle();
}

}  // namespace

SCENARIO(DorAduzeScheduleView, .season = Season::Contests) {
    runCommand(game, "doraduze 4");
    DorAduzeController::get().reqSchedule();
    game.settle();
}
SCENARIO(DorAduzeScheduleView, .variant = "sign-up", .season = Season::Contests) {
    DorAduzeController::get().reqSchedule();
    game.settle();
}
SCENARIO(DorAduzeScheduleView, .variant = "end", .season = Season::Contests) {
    runCommand(game, "doraduze 6");
    DorAduzeController::get().reqSchedule();
    game.settle();
}
SCENARIO(DorAduzeStrategyView) {
    DorAduzeController::get().openDorAduzeStrategyView();
}
SCENARIO(DorAduzeAchievementView, .season = Season::Contests) {
    runCommand(game, "doraduze 6");
    DorAduzeController::get().openDorAduzeAchievementView();
}
SCENARIO(DorAduzePlayerInfoView) {
    openCard(game);
}

namespace {

TEST(DorAduzeScreens, AHeroOnAPlayersCardIsAskedForInTheNameOfTheWar) {
    TestGame game;
    openCard(game);
    ASSERT_TRUE(game.isOpen(UI::DorAduzePlayerInfoView));
    tapAndSettle(game, "wt_hero");
    const CS_GET_HERO_INFO request = game.sent<CS_GET_HERO_INFO>().at(0);
    EXPECT_EQ(std::pair(request.source, request.funType), std::pair(3, 3));
    EXPECT_EQ(request.playerId, PlayerId("7001"));

    game.push(SC_GET_PLAYER_INFO{.id = PlayerId("5"), .name = "Hermit", .head_id = 10101, .source = 3});
    EXPECT_EQ(game.text("lab_guild"), "None");
}

TEST(DorAduzeScreens, AFeatIsClaimedOnceAndThenStandsLast) {
    TestGame game(kContests);
    runCommand(game, "doraduze 6");
    DorAduzeController::get().openDorAduzeAchievementView();
    game.settle();
    const std::vector<std::string> before = textsOf(game, "lab_title");
    EXPECT_TRUE(hasRedDot(game.find("sc_tab1")));
    tapAndSettle(game, "btn_claim");
    EXPECT_EQ(game.sent<CS_TASK_COMMIT>().size(), 1U);
    while (game.isOpen(UI::GetItemView)) {
        Game().UI.closeUI(UI::GetItemView);
        game.settle();
    }
    const std::vector<std::string> after = textsOf(game, "lab_title");
    ASSERT_EQ(after.size(), before.size());
    EXPECT_EQ(after.back(), before.at(1));  // beneath the heading
    EXPECT_TRUE(game.isVisible("lab_claimed"));
    EXPECT_FALSE(hasRedDot(game.find("sc_tab1")));
}

TEST(DorAduzeScreens, TheScheduleFollowsTheWar) {
    TestGame game(kContests);
    DorAduzeController::get().reqSchedule();
    game.settle();
    EXPECT_EQ(textsOf(game, "lab_clock").size(), 1U);
    runCommand(game, "doraduze next");
    EXPECT_TRUE(game.shows("Not signed up"));
    EXPECT_EQ(game.text("lab_clock"), "2h 0m 0s left");
    game.jump(3 * 3600);
    game.advance(1.1);
    EXPECT_THAT(game.text("lab_clock"), testing::HasSubstr("0s left"));
    game.push(SC_PUSH_HZ_STAGE{});
    game.settle();
    EXPECT_TRUE(textsOf(game, "lab_clock").empty());
    EXPECT_EQ(textsOf(game, "lab_name").size(), 6U);
}

}  // namespace
