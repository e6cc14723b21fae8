/*
 * Sends pages numbers outside what they can draw, such as a far position, a prize id of zero or a
 * short card list, and checks that play goes on. A test builds its own TestGame, brings the odd
 * value in through game.push or a replaced server answer, and then looks for something that comes
 * only after the value has been handled. A page that hangs on the number therefore fails by never
 * reaching that later step.
 */
#include "package/activity/ActivityController.h"
#include "package/activity/board/ActivityBoardProtocol.h"
#include "package/activity/boss/ActivityBossController.h"
#include "package/activity/boss/ActivityBossProtocol.h"
#include "package/activity/boss/ActivityBossScreens.h"
#include "package/activity/lottery/ActivityLotteryProtocol.h"
#include "package/activity/pick/FlipCardProtocol.h"
#include "package/formation/FormationProtocol.h"
#include "package/global/KingData.h"
#include "package/hero/HeroProtocol.h"
#include "package/hero/Roster.h"
#include "package/props/PropsScreens.h"
#include "package/recruit/RecruitProtocol.h"
#include "package/recruit/RecruitScreens.h"
#include "package/shop/ShopScreens.h"
#include "standin/Server.h"
#include "support/Steps.h"
#include "support/TestGame.h"

// A number that no page expects costs the player what it stands for, and not the page.

namespace {

// Still fits a 32-bit int, whose maximum is 2,147,483,647, yet doubling it would overflow.
constexpr int kFar = 2'000'000'000;

void openPage(TestGame& game, int activityId) {
    ActivityController::get().openActivityViewById(activityId);
    game.advance(1);
}

bool opens(TestGame& game, UIName screen) {
    return game.advanceUntil([&] { return game.isOpen(screen); });
}

TEST(OddNumbers, ALightStopsInItsRing) {
    TestGame game({.season = Season::Winter});
    openPage(game, 530);
    tapAndSettle(game, "sc2.btn_up");
    // The handler has to be in place before btnOnce is tapped. Its stop position is far off the
    // ring while the reward is ordinary, so the reward window opens only if the light finds a
    // place to stop.
    game.server().on<CS_YUNYING_DIAL_DRAW>([](standin::Session& session, const CS_YUNYING_DIAL_DRAW& request) {
        session.send(SC_YUNYING_DIAL_DRAW{request.activityId, {kFar}, {{.tid = 3, .num = 1}}});
    });
    game.tap("btnOnce");
    EXPECT_TRUE(opens(game, UI::GetItemView));
}

TEST(OddNumbers, ATowerMayEndWithThePrizeZero) {
    TestGame game({.season = Season::Summer});
    openPage(game, 598);
    game.push(SC_BEAUTY_DRAW_PANEL{
        .activityId = 598, .drawCostTid = 3, .drawCostNum = 1, .curTowerFloor = 1, .itemList = {{0, 3, 1, false, 1}}});
    game.tap("btn_one");
    EXPECT_TRUE(opens(game, UI::RewardDisplayView));
}

TEST(OddNumbers, AWalkStaysOnItsBoard) {
    TestGame game({.season = Season::Games});
    openPage(game, 594);
    // The far position comes first and a normal one follows. The request must name 5, which shows
    // that the first update neither blocked the walk nor leaked into what is sent.
    game.push(SC_UPDATE_YUNGYING_ARTIFACT_BEFALL{.curPos = kFar, .times = 2});
    game.push(SC_UPDATE_YUNGYING_ARTIFACT_BEFALL{.curPos = 5, .times = 2});
    ASSERT_TRUE(game.advanceUntil([&] { return !game.sent<CS_SEND_POS_AWARD>().empty(); }));
    EXPECT_EQ(game.lastSent<CS_SEND_POS_AWARD>(), R"({"activityId":594,"pos":5})");
}

TEST(OddNumbers, ABoardMayHaveFewerCards) {
    TestGame game({.season = Season::Treasures});
    openPage(game, 672);
    // Only places 3 and 7 are on this board. The draw names place 7, which is past the end of a
    // list of two if it is used as an index.
    game.push(SC_SEND_SPRING_PLACE_INFO{.activityId = 672, .cardList = {{3, 1, 0}, {7, 1, 0}}, .costTid = 89005});
    game.push(SC_SPRING_PLACE_DRAW{672, {{7, 2, 1}}});
    game.advance(3);
    EXPECT_FALSE(game.isVisible("wt_block")) << "the player can go on";
}

TEST(OddNumbers, AChoiceOfFiveTakesFiveOfTheSaved) {
    TestGame game({.season = Season::Games});
    ServerFormation saved{.type = Formation_Type::ActivityTaotieSmallBoss_2, .formation_id = 1};
    for (int cell = 1; cell <= 6; ++cell)
        saved.list.push_back({cell, at(roster().getAllHeroes(), cell)->getId(), KingData::get().getPlayerId()});
    game.push(SC_FORMATION_UPDATE{{saved}});
    ActivityBossController::get().openTaotieSelectHeroView(622, 2, 1000);
    game.settle();
    EXPECT_NE(game.text("lab_fight"), "0");
}

TEST(OddNumbers, AHeroShowsOnlySoManyStars) {
    TestGame game;
    // The hero must be in the roster before the recruit message refers to it by the id "x".
    game.push(SC_REQUEST_HERO_LIST{.type = HeroListType::Added,
                                   .heroes = {{.id = HeroId{"x"}, .hero_tid = 10501, .hero_star = 1'000'000}}});
    game.push(SC_RECRUIT_HERO{RecruitDefine::RECRUIT_TYPE_NORMAL, {{HeroId{"x"}, 10501}}});
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::RecruitAwardView));
}

}  // namespace
