/*
 * Covers the pages of bosses fought in pairs, by a whole server or on a ranking, from the button
 * on the page through the battle to the counts and lists afterwards. Several activities share one
 * screen and differ in words, shop and opening talk, so many cases just open another id. Where the
 * state of a boss matters, the test pushes a record of its own and reads how the page answers.
 * Real fights are run to their end with a generous limit on the waiting.
 */
#include "core/utils/TimeUtil.h"
#include "package/activity/ActivityController.h"
#include "package/activity/ActivityProtocol.h"
#include "package/activity/boss/ActivityBossProtocol.h"
#include "package/activity/boss/ActivityBossScreens.h"
#include "package/activity/model/ActivityModel.h"
#include "package/activity/model/vo/ActivityVo.h"
#include "package/battle/BattleProtocol.h"
#include "package/battle/BattleScreens.h"
#include "package/common/Holdings.h"
#include "package/dup/DupScreens.h"
#include "package/formation/FormationScreens.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/guide/GuideScreens.h"
#include "package/rank/RankProtocol.h"
#include "package/shop/ShopProtocol.h"
#include "package/shop/ShopScreens.h"
#include "platform/qx/List.h"
#include "standin/Server.h"
#include "support/Scenario.h"
#include "support/Steps.h"

namespace {

using testing::ElementsAre;
using enum ITEM_AWARD_STATE;

constexpr int kYearBeast = 536, kGodHeroes = 557, kBlackDragon = 588, kAgainstHuns = 613, kDemon = 645;

void openPage(TestGame& game, int activityId) {
    ActivityController::get().openActivityViewById(activityId);
    game.settle();
}

// The matching view is reached through the page of the activity, as a player would do it.
void openMatching(TestGame& game) {
    openPage(game, kBlackDragon);
    tapAndSettle(game, "btn_fight");
}

}  // namespace

SCENARIO(ActivityBlackDragonTrialChallengeView, .season = Season::Games) {
    openPage(game, kBlackDragon);
}
SCENARIO(ActivityBlackDragonTrialChallengeView, .variant = "targets", .season = Season::Games) {
    openPage(game, kBlackDragon);
    game.tap("sc_tab2");
}
SCENARIO(ActivityBlackDragonTrialChallengeView, .variant = "demon", .season = Season::Games) {
    openPage(game, kDemon);
    // This activity begins with a talk that lies over the page, so it is given time to open and is
    // then closed.
    game.advance(1);
    Game().UI.closeUI(UI::GuideTalkView);
}
SCENARIO(ActivityBlackDragonTrialChallengeView, .variant = "wolong", .season = Season::Games) {
    openPage(game, 660);
    game.advance(1);
    Game().UI.closeUI(UI::GuideTalkView);
}
SCENARIO(ActivityBlackDragonTrialMatchingView, .season = Season::Games) {
    openMatching(game);
}
SCENARIO(ActivityBlackDragonTrialMatchingView, .variant = "partner", .season = Season::Games) {
    openMatching(game);
    game.tap("btn_matching");
    // Long enough for the server's partner to appear in the view.
    game.advance(3);
}
SCENARIO(ActivityGodHeroesView, .season = Season::Summer) {
    openPage(game, kGodHeroes);
}
SCENARIO(ActivityGodHeroesView, .variant = "captive", .season = Season::Summer) {
    openPage(game, 573);
}
SCENARIO(ActivityGodHeroesView, .variant = "conqueror", .season = Season::Autumn) {
    openPage(game, 561);
}
SCENARIO(ActivityGodHeroesView, .variant = "huns", .season = Season::Autumn) {
    openPage(game, kAgainstHuns);
}
SCENARIO(ActivityGodHeroesRankAwardView, .season = Season::Summer) {
    openPage(game, kGodHeroes);
    game.tap("btn_reward");
}
SCENARIO(ActivityYearBeastView, .season = Season::Spring) {
    openPage(game, kYearBeast);
}
SCENARIO(ActivityYearBeastView, .variant = "ranking", .season = Season::Spring) {
    openPage(game, kYearBeast);
    game.tap("sc_tab2");
}
SCENARIO(ActivityYearBeastView, .variant = "awards", .season = Season::Spring) {
    openPage(game, kYearBeast);
    game.tap("sc_tab3");
}
SCENARIO(ActivityYearBeastRewardView, .season = Season::Spring) {
    openPage(game, kYearBeast);
    game.tap("btn_reward");
}

namespace {

/// Keeps an activity in its place, and has it end then.
void setEnd(TestGame& game, int activityId, Timestamp end) {
    // The update replaces the whole entry, so type, state and panel are taken from the present one
    // and the end is all that changes. The activity must already be known, as its entry is read
    // without a check.
    const Ref<ActivityVo> activity = ActivityController::get().getModel().getActivityInfoById(activityId);
    game.push(SC_ACTIVITY_YUNYING_UPDATE{{{.id = activityId,
                                           .type = activity->getType(),
                                           .end_time = end,
                                           .state = activity->getState(),
                                           .panel_id = activity->getPanelID()}}});
    game.settle();
}

TEST(BossPage, FollowsAnEndThatTheServerMoves) {
    TestGame game({.season = Season::Summer});
    openPage(game, kGodHeroes);
    const std::string announced = game.text("rlab_endTime");
    // An end far off first, to see that the label follows. The tests of the button come after it
    // with ends close by.
    setEnd(game, kGodHeroes, serverTime() + 90 * TimeUtil::kDay);
    EXPECT_NE(game.text("rlab_endTime"), announced);

    // Taken once, so that all the pushes below carry the same moment. Settling after each of them
    // lets time pass until that moment is behind.
    const Timestamp end = serverTime() + 3;
    setEnd(game, kGodHeroes, end);
    EXPECT_TRUE(game.find("btn_fight")->isEnabled());
    // Another change of the activity does not put off what is due.
    for (int time = 0; time < 8; ++time) setEnd(game, kGodHeroes, end);
    EXPECT_FALSE(game.find("btn_fight")->isEnabled());

    // An end is not final: a later one makes the button usable again, and one in the past takes it
    // away without any waiting.
    setEnd(game, kGodHeroes, serverTime() + TimeUtil::kDay);
    EXPECT_TRUE(game.find("btn_fight")->isEnabled());
    setEnd(game, kGodHeroes, serverTime() - 1);
    EXPECT_FALSE(game.find("btn_fight")->isEnabled());
}

bool isRed(const TestGame& game, std::string_view tab) {
    return hasRedDot(game.find(tab));
}

TEST(TeamBoss, TwoFindEachOtherAndFight) {
    TestGame game({.season = Season::Games});
    tapAndSettle(game, fmt::format("btn_func{}", Func_ID_BlackDragonTrial));
    tapAndSettle(game, "btn_fight");
    tapAndSettle(game, "btn_matching");
    // Tapped again while the search is on. The single match request counted below shows that this
    // did not start another search.
    game.tap("btn_matching");
    EXPECT_TRUE(game.shows("Looking for a partner"));
    EXPECT_FALSE(game.isVisible("wt_opponent"));
    game.advance(2);
    EXPECT_EQ(game.text("wt_opponent.lab_name"), "OldTiger");
    EXPECT_EQ(game.sent<CS_YUNYING_TEAM_BOSS_MATCH>().size(), 1u);

    // Closing the view keeps the partner. Opening it again must show him without a new search.
    tapAndSettle(game, "btn_close");
    tapAndSettle(game, "btn_fight");
    EXPECT_TRUE(game.isVisible("wt_opponent")) << "he has waited";
    tapAndSettle(game, "btn_fight");
    EXPECT_FALSE(game.isOpen(UI::ActivityBlackDragonTrialMatchingView));
    // Two fights follow each other before this screen comes, hence the high limit. The damage on
    // it is the sum of both.
    ASSERT_TRUE(game.advanceUntil([&] { return game.isVisible("blab_damage"); }, 240)) << game.screenText();
    EXPECT_EQ(game.text("blab_damage"), "7650000") << "of both fights";
    EXPECT_EQ(Holdings::count(38175), 30);
    tapAndSettle(game, "btn_harm");
    EXPECT_TRUE(game.isOpen(UI::BattleHarmListView));
    game.tapText("Fight 2");
    EXPECT_TRUE(game.shows("OldTiger"));
    tapAndSettle(game, "btn_close");
    game.advance(6);
    EXPECT_EQ(game.text("rlab_times"), "Fights left: 1/3");

    tapAndSettle(game, "sc_tab2");
    // The first row is the target to claim next. Once 240 is claimed it moves to the end, and 360
    // takes its place at the front.
    EXPECT_EQ(textsOf(game, "lab_value").front(), "240");
    tapAndSettle(game, "btn_receive");
    EXPECT_EQ(game.lastSent<CS_YUNYING_TEAM_BOSS_TARGET_AWARD>(), R"({"activityId":588,"targetId":2})");
    game.advance(1);
    Game().UI.closeUI({"GetItemView"});
    game.settle();
    EXPECT_EQ(textsOf(game, "lab_value").front(), "360") << "what is claimed goes to the end";
}

TEST(TeamBoss, ALatePartnerShowsAtOnce) {
    TestGame game({.season = Season::Games});
    // The search gets no answer, so the button returns to its first text. A partner who comes in a
    // later record must still be taken in.
    game.server().ignore<CS_YUNYING_TEAM_BOSS_MATCH>();
    openMatching(game);
    game.tap("btn_matching");
    game.advance(3);
    EXPECT_EQ(game.text("btn_matching"), "Find a Partner");
    SC_YUNYING_TEAM_BOSS boss{
        .activityId = kBlackDragon, .times = 1, .limit = 3, .cfdwsVsInfo = {{.player_name = "Late"}}};
    game.push(boss);
    EXPECT_EQ(game.text("wt_opponent.lab_name"), "Late");
    tapAndSettle(game, "btn_fight");
    EXPECT_EQ(game.sent<CS_BATTLE>().size(), 1u);

    // A record without a partner does not close the view as long as times stays the same. When
    // times changes from 1 to 0, the view has to go.
    boss.cfdwsVsInfo.clear();
    game.push(boss);
    EXPECT_TRUE(game.isOpen(UI::ActivityBlackDragonTrialMatchingView));
    boss.times = 0;
    game.push(boss);
    EXPECT_FALSE(game.isOpen(UI::ActivityBlackDragonTrialMatchingView));
}

TEST(TeamBoss, RefusesWithoutFightsAndAfterItsEnd) {
    TestGame game({.season = Season::Games});
    openPage(game, kBlackDragon);
    // The field times counts the fights already used: 3 of 3 leaves none, so the tab has no red
    // dot and the button refuses. With 1 of 3 the dot comes back.
    game.push(SC_YUNYING_TEAM_BOSS{.activityId = kBlackDragon, .times = 3, .limit = 3});
    EXPECT_FALSE(isRed(game, "sc_tab1"));
    game.tap("btn_fight");
    EXPECT_TRUE(game.shows("You have no fights left"));

    game.push(SC_YUNYING_TEAM_BOSS{
        .activityId = kBlackDragon, .times = 1, .limit = 3, .target_list = {{.id = 1, .state = CanGet}}});
    EXPECT_TRUE(isRed(game, "sc_tab1"));
    // Seven days on, the activity is over. The fights lose their red dot, but the target that can
    // be claimed keeps the one on the second tab.
    game.jump(7 * 86400);
    game.advance(1);
    EXPECT_TRUE(game.shows("Ended"));
    EXPECT_FALSE(game.isVisible("rlab_times"));
    EXPECT_FALSE(isRed(game, "sc_tab1"));
    EXPECT_TRUE(isRed(game, "sc_tab2"));
}

TEST(TeamBoss, TalksOnceToEachPlayer) {
    TestGame game({.season = Season::Games});
    openPage(game, kDemon);
    EXPECT_TRUE(game.isOpen(UI::GuideTalkView));
    Game().UI.closeUI(UI::GuideTalkView);
    // Another activity is shown in between, so the last call really changes the page back, and the
    // talk must still stay away.
    openPage(game, kBlackDragon);
    openPage(game, kDemon);
    EXPECT_FALSE(game.isOpen(UI::GuideTalkView));
}

TEST(ServerBoss, EachActivityHasItsWordsAndItsShop) {
    // One row for each activity: its season, the text of its button, the header of its ranking and
    // the shop it leads to.
    struct Case {
        int activityId;
        Season season;
        std::string_view fight, header;
        int shop;
    };
    for (const Case& each : {Case{557, Season::Summer, "Challenge", "Points", 23},
                             {561, Season::Autumn, "Duel", "Points", 24},
                             {573, Season::Summer, "Set Him Free", "Points", 27},
                             {613, Season::Autumn, "Drive Them Off", "Merit", 36}}) {
        // A new game for every row, because the season is fixed at its start and requests of the
        // row before must not be seen.
        TestGame game({.season = each.season});
        openPage(game, each.activityId);
        EXPECT_EQ(game.text("btn_fight"), each.fight);
        tapAndSettle(game, "btn_shop");
        // The doubled braces stand for single ones in the result, so shop 23 gives {"shopId":23}.
        EXPECT_EQ(game.lastSent<CS_SHOP_INFO>(), fmt::format(R"({{"shopId":{}}})", each.shop));
        tapAndSettle(game, "btn_close");
        game.tap("sc_tab2");
        EXPECT_EQ(game.text("lab_header"), each.header);
    }
}

TEST(ServerBoss, ABeatenBossIsOnlyTheLast) {
    TestGame game({.season = Season::Summer});
    openPage(game, kGodHeroes);
    // Level 5 counts as beaten and refuses the fight, while level 4 leads on to the line-up
    // editor. The same record is pushed twice with just this field changed.
    SC_YUNYING_SERVER_BOSS boss{
        .activityId = kGodHeroes, .boss_lv = 5, .limit = 3, .battle_type = BATTLE_TYPE::YUNYING_SERVER_BOSS};
    game.push(boss);
    game.tap("btn_fight");
    EXPECT_TRUE(game.shows("The boss has been beaten"));
    boss.boss_lv = 4;
    game.push(boss);
    tapAndSettle(game, "btn_fight");
    EXPECT_TRUE(game.isOpen(UI::FormationView));
}

TEST(YearBeast, WhoeverFightsItIsOnItsBoard) {
    TestGame game({.season = Season::Spring});
    openPage(game, kYearBeast);
    tapAndSettle(game, "btn_fight");
    tapAndSettle(game, "btn_battle");
    // The fight is not skipped here but runs by itself, so the wait may be long.
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::EndlessBattleSuccView); }, 120)) << game.screenText();
    Game().UI.closeUI(UI::EndlessBattleSuccView);
    game.settle();
    EXPECT_EQ(game.text("rlab_times"), "Tries left: 1/3");
    tapAndSettle(game, "sc_tab2");
    EXPECT_EQ(game.text("wt_my_rank.lbl_rank"), "49");
    EXPECT_EQ(game.text("wt_my_rank.lab_hurt"), "3600000");
    // The player's own rank is asked for once, after the fight. Going to another tab and back must
    // not load the list a second time either.
    EXPECT_EQ(game.sent<CS_RANK_MY_INFO>().size(), 1u);
    tapAndSettle(game, "sc_tab1");
    tapAndSettle(game, "sc_tab2");
    EXPECT_EQ(game.sent<CS_RANK_INFO>().size(), 1u);
}

}  // namespace
