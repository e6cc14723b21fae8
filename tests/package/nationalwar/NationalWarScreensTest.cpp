#include "package/battle/BattleController.h"
#include "package/nationalwar/NationalWarScreens.h"
#include "package/nationalwar/NationalWarSteps.h"
#include "package/nationalwar/pass/NationalWarPassController.h"
#include "package/nationalwar/pass/NationalWarPassScreens.h"
#include "package/nationalwar/pass/model/NationalWarPassModel.h"
#include "package/props/PropsScreens.h"
#include "package/shop/ShopScreens.h"
#include "platform/qx/StarBar.h"
#include "standin/Deployment.h"
#include "standin/Server.h"

using namespace NationalWarSteps;
using testing::ElementsAre;

namespace {

NationalWarController& controller() {
    return NationalWarController::get();
}

// Attacks Wancheng, skips the battle and returns with the result screen open. The ASSERT macros
// leave just this helper when they fail, so the calling scenario would still go on.
void fight(TestGame& game) {
    controller().reqNationalBattleCity(Wancheng);
    // The battle data arrives some time after the request, and skipping has to wait until the
    // controller reports it.
    ASSERT_TRUE(game.advanceUntil([] { return static_cast<bool>(BattleController::get().getIsShowBattleData()); }));
    BattleController::get().skipBattle(BATTLE_TYPE::NationalWar);
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::NationalWarSuccView); }));
    game.advance(1);
}

}  // namespace

SCENARIO(NationalWarSuccView, .season = Season::Contests) {
    fight(game);
}
SCENARIO(NationalWarSuccView, .variant = "lost", .season = Season::Contests) {
    // The defeat is ordered before the attack is requested. NationalWarSuccView serves as the
    // result screen for a lost fight too, so the same helper can wait for it.
    runCommand(game, "lose_fights 1");
    game.advance(3);
    fight(game);
}
SCENARIO(NationalWarMapView, .season = Season::Contests) {
    controller().openNationalWarMapView();
}
SCENARIO(NationalWarMapView, .variant = "rewards", .season = Season::Contests) {
    controller().openNationalWarMapView();
    tapAndSettle(game, "sc_tab2");
}
SCENARIO(NationalWarFlagTaskView, .season = Season::Contests) {
    controller().openNationalWarFlagTaskView();
}
SCENARIO(NationalWarFlagTaskView, .variant = "done", .season = Season::Contests) {
    // The tasks are finished before the screen opens, so it is drawn in its completed state from
    // the start.
    run(game, FinishFlagTasks);
    game.advance(3);
    controller().openNationalWarFlagTaskView();
}
SCENARIO(NationalWarLogView, .season = Season::Contests) {
    controller().openNationalWarLogView();
}
SCENARIO(NationalWarLuckyTreasureView, .season = Season::Contests) {
    controller().openNationalWarLuckyTreasureView();
}
SCENARIO(NationalWarRankView, .season = Season::Contests) {
    controller().openNationalWarRankView();
}
SCENARIO(NationalWarRankView, .variant = "players", .season = Season::Contests) {
    controller().openNationalWarRankView();
    tapAndSettle(game, "sc_kind2");
}
SCENARIO(NationalWarRankView, .variant = "awards", .season = Season::Contests) {
    controller().openNationalWarRankView();
    // The kind is switched to players first and the tab to awards second, so the picture shows the
    // players' awards and not those of the servers.
    tapAndSettle(game, "sc_kind2");
    tapAndSettle(game, "sc_tab2");
}
SCENARIO(NationalWarScoreView, .season = Season::Contests) {
    // Opened by its id, which makes the scenario independent of the platform setting that the pass
    // test below needs to get the second screen.
    Game().UI.openUI(UI::NationalWarScoreView);
}
SCENARIO(NationalWarScoreView2, .season = Season::Contests) {
    Game().UI.openUI(UI::NationalWarScoreView2);
}
SCENARIO(NationalWarScoreView2, .variant = "tasks", .season = Season::Contests) {
    Game().UI.openUI(UI::NationalWarScoreView2);
    tapAndSettle(game, "sc2");
}
SCENARIO(NationalWarScoreBuyView, .season = Season::Contests) {
    NationalWarPassController::get().openNationalWarScoreBuyView();
}
SCENARIO(NationalWarScoreBuyLvView, .season = Season::Contests) {
    NationalWarPassController::get().openNationalWarScoreBuyLvView();
}

namespace {

// Same season as kContests, but with android as the platform. The pass test starts with it and
// expects btn_score to lead to NationalWarScoreView2.
const TestOptions kOnPhone{.season = Season::Contests, .settings = R"({"platform": "android"})"};

NationalWarPassModel& pass() {
    return NationalWarPassController::get().getModel();
}

// A point on the map is a child of wt_points named by its city's number, for example "22" for
// Nanpi. The order of the City enum therefore has to match the ids of the season's table.
Ref<Widget> pointOf(const TestGame& game, int cityId) {
    return game.find("wt_points")->getChild(std::to_string(cityId));
}

// Claims the bottom task in the list and needs at least one claim button, since back() on an empty
// list is undefined. It stops before the award window is dealt with, so that a test can check the
// state in between and call takeAwards afterwards.
void tapLastTask(TestGame& game) {
    game.tap(game.findAll("btn_claim").back());
    game.settle();
}

/// Waits for the awards and closes them.
void takeAwards(TestGame& game) {
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::GetItemView); }));
    Game().UI.closeUI(UI::GetItemView);
    game.settle();
}

}  // namespace

TEST(NationalWarMap, ShowsWhoHoldsWhatAndLeadsToACity) {
    TestGame game(kContests);
    openMap(game);
    tapAndSettle(game, "btn_map");
    EXPECT_THAT(textsOf(game, "rlab_name"), ElementsAre("S2", "S1 (allied)", "S3", "S4 (allied)"));
    // Looks the picture up at each call, so the same lambda sees the change after a push. The
    // number in the name follows the holder: 2 for a city of S2, 0 for one without an owner, 1 for
    // the player's server.
    const auto pictureOf = [&](int city) { return pointOf(game, city)->find("img_owner")->getPicture(); };
    EXPECT_EQ(pictureOf(Tianshui), "national_flag2.png");
    EXPECT_EQ(pictureOf(Luoyang), "national_point0.png");
    EXPECT_TRUE(pointOf(game, Xiangyang)->find("img_me")->isVisible());
    EXPECT_TRUE(pointOf(game, Zitong)->find("img_shop")->isVisible());

    // The city changes hands, and with it the first place: the score is the same, the cities are not.
    game.push(SC_NATIONAL_UPDATE_CITY_LIST{{{.id = Luoyang, .server_id = standin::kServerId}}});
    EXPECT_EQ(pictureOf(Luoyang), "national_point1.png");
    // With 51,900 points S1 moves from second place to first. The pushed entry sets just the id
    // and the score, and S1 loses its allied mark, while S4, which was not pushed, keeps its own.
    game.push(SC_NATIONAL_UPDATE_SERVER_LIST{{{.server_id = standin::kServerId, .integral = 51'900}}});
    EXPECT_THAT(textsOf(game, "rlab_name"), ElementsAre("S1", "S2", "S3", "S4 (allied)"));

    // Tapping a point closes the map and brings the main view to that city, whose picture must
    // then be within reach.
    game.tap(pointOf(game, Nanpi));
    game.settle();
    EXPECT_FALSE(game.isOpen(UI::NationalWarMapView));
    EXPECT_TRUE(TestGame::reach(game.find("wt_city")->getChild(std::to_string(Nanpi))->find("img_city")));
}

TEST(NationalWarFlagTasks, AStarLightsOnceTheAwardOfItsLastTaskIsSeen) {
    TestGame game(kContests);
    openMap(game);
    tapAndSettle(game, "btn_flagTask");
    const auto stars = game.find<StarBar>("spb_star");
    EXPECT_EQ(stars->getValue(), 0);
    // The task's count is full as soon as it is claimed, but the star stays at 0 while the award
    // window is open and goes to 1 once takeAwards has closed it.
    tapLastTask(game);
    EXPECT_TRUE(game.shows("Attack cities (5/5)"));
    EXPECT_EQ(stars->getValue(), 0);
    takeAwards(game);
    EXPECT_EQ(stars->getValue(), 1);

    tapAndSettle(game, "wt_flag");
    EXPECT_TRUE(game.isOpen({"FlagTipsView"}));
    Game().UI.closeUI({"FlagTipsView"});
    // The same flag has two answers: with tasks open it explains itself in the tips window, and
    // with them finished it pays the final awards. The tips are closed first so that the second
    // tap reaches the flag.
    run(game, FinishFlagTasks);
    tapAndSettle(game, "wt_flag");
    takeAwards(game);
    EXPECT_EQ(stars->getValue(), 5);
    EXPECT_TRUE(game.isVisible("img_claimed"));
    EXPECT_FALSE(game.isVisible("lab_talk"));

    run(game, End);
    EXPECT_FALSE(game.isOpen(UI::NationalWarFlagTaskView));
}

TEST(NationalWarLog, EachTabShowsItsNewestEntriesFirst) {
    TestGame game(kContests);
    openMap(game);
    tapAndSettle(game, "btn_log");
    EXPECT_EQ(textsOf(game, "rlab_content").front(), "S3 attacks Puyang.");
    // That of the other tab changes nothing.
    game.push(SC_NATIONAL_LOGS{NationalLogType::Own, {}});
    // The screen opened on the other tab, so an empty list of type Own must leave its three
    // entries alone.
    EXPECT_EQ(textsOf(game, "rlab_content").size(), 3U);
    tapAndSettle(game, "sc_tab2");
    // The player's own entry is here although an empty Own list was pushed before. The same push
    // with this tab open does replace the list, and the placeholder text appears.
    EXPECT_THAT(textsOf(game, "rlab_content"), ElementsAre("You have gone to Xiangyang."));
    game.push(SC_NATIONAL_LOGS{NationalLogType::Own, {}});
    EXPECT_TRUE(game.shows("Nothing has happened yet"));
}

TEST(NationalWarDial, DrawsFiveAndAgainUntilTheTokensRunOut) {
    TestGame game(kContests);
    openMap(game);
    tapAndSettle(game, "btn_draw");
    EXPECT_EQ(game.text("wt_held.lab_count"), "12");
    game.tap("btn_five");
    // The second tap comes while the light is still running. It is answered with a hint, and one
    // request in total shows that it cost nothing.
    game.tap("btn_five");
    EXPECT_TRUE(game.shows("Wait until the light has stopped"));
    EXPECT_EQ(game.sent<CS_NATIONAL_DIAL_DRAW>().size(), 1U);
    EXPECT_EQ(textsOf(game, "rlab_record").size(), 3U) << "what was won is still to come";

    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::RewardDisplayView); }));
    // The light has to come to rest on the cell of the first prize, so its centre is tested
    // against that cell's rectangle. The record grows at the same time, from 3 lines to 3 + 5 = 8.
    const Vec2 light = game.find("img_light")->getScreenRect().center();
    EXPECT_TRUE(game.find("wt_cell3")->getScreenRect().contains(light)) << "the first prize";
    EXPECT_EQ(textsOf(game, "rlab_record").size(), 8U);
    game.advance(2);
    tapAndSettle(game, "btn_right");
    EXPECT_TRUE(game.isOpen(UI::RewardDisplayView)) << "without a run";
    game.advance(2);
    // Two draws of five leave 12 - 5 - 5 = 2 tokens. The third try is refused on the client, which
    // offers sources for the item instead, and the number of requests stays at 2.
    EXPECT_EQ(game.text("wt_held.lab_count"), "2");
    tapAndSettle(game, "btn_right");
    EXPECT_TRUE(game.isOpen(UI::ProItemSourceView));
    EXPECT_TRUE(game.shows("You do not have enough of this item"));
    EXPECT_EQ(game.sent<CS_NATIONAL_DIAL_DRAW>().size(), 2U);
    Game().UI.closeUI(UI::ProItemSourceView);
    // The award window must be closed here, or the last check of the test would find this old one
    // open and prove nothing.
    Game().UI.closeUI(UI::RewardDisplayView);

    // Who leaves meanwhile sees what he has won at once.
    game.tap("btn_one");
    // Follows the tap without settling in between, so the screen closes while the draw is still
    // under way.
    Game().UI.closeUI(UI::NationalWarLuckyTreasureView);
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::RewardDisplayView));
}

TEST(NationalWarRank, ShowsServersPlayersAndWhatEachRankPays) {
    TestGame game(kContests);
    openMap(game);
    tapAndSettle(game, "btn_rank");
    // The four servers come in order of rank, and the fifth label is the player's own row, which
    // repeats S1. This list is there without a request having been sent.
    EXPECT_THAT(textsOf(game, "lab_server"), ElementsAre("S2", "S1", "S3", "S4", "S1"));
    EXPECT_TRUE(game.sent<CS_NATIONAL_RANK_LIST>().empty());

    // The awards ask for a ranking that has not come yet, and only then.
    tapAndSettle(game, "sc_tab2");
    tapAndSettle(game, "sc_kind2");
    EXPECT_EQ(game.text("wt_myAward.lbl_rank"), "8");
    EXPECT_EQ(game.sent<CS_NATIONAL_RANK_LIST>().size(), 1U);
    // Going back from the awards to the ranking asks for the list once more, which brings the
    // count from 1 to 2.
    tapAndSettle(game, "sc_tab1");
    EXPECT_EQ(game.text("wt_myRank.rlab_value"), "32");
    EXPECT_EQ(game.sent<CS_NATIONAL_RANK_LIST>().size(), 2U);

    // Type 2 is not the ranking on screen, so its value 7 must not replace the 32. The same
    // message with type 1 is taken over: without a rank of his own the player reads Unranked, and
    // server 0 reads Neutral.
    SC_NATIONAL_RANK_LIST other{.type = 2, .value = 7};
    game.push(other);
    EXPECT_EQ(game.text("wt_myRank.rlab_value"), "32");
    other.type = 1;
    other.list = {{0, "Nobody", 9}};
    game.push(other);
    EXPECT_EQ(game.text("wt_myRank.lbl_rank"), "Unranked");
    EXPECT_EQ(textsOf(game, "lab_server").front(), "Neutral");
}

TEST(NationalWarPass, IsPlayedBoughtAndAfterTheWarCompleted) {
    TestGame game(kOnPhone);
    openMap(game);
    tapAndSettle(game, "btn_score");
    ASSERT_TRUE(game.isOpen(UI::NationalWarScoreView2));
    EXPECT_EQ(game.text("lab_barTxt"), "730/800");
    tapAndSettle(game, "sc2");
    tapAndSettle(game, "btn_claim");
    takeAwards(game);
    // The claimed task is worth 40 points, 730 + 40 = 770, which is short of the next level at
    // 800.
    EXPECT_EQ(game.text("lab_barTxt"), "770/800");

    tapAndSettle(game, "sc1");
    tapAndSettle(game, "btn_reward");
    takeAwards(game);
    EXPECT_FALSE(pass().getHaveScoreReward());
    EXPECT_TRUE(game.find("btn_reward")->isGray());
    // A grey button still takes taps and answers with a hint, so grey here is a look and not a
    // lock.
    tapAndSettle(game, "btn_reward");
    EXPECT_TRUE(game.shows("There is nothing to claim"));

    tapAndSettle(game, "btn_unlock");
    tapAndSettle(game, "btn_buy");
    takeAwards(game);
    tapAndSettle(game, "btn_ok");
    EXPECT_TRUE(pass().getIsPay());
    // Buying the pass opens a second row of awards for levels already reached, so the button that
    // had just gone grey has something to claim again.
    EXPECT_FALSE(game.find("btn_reward")->isGray()) << "the paid awards of the levels reached";
    EXPECT_EQ(game.find("img_pic")->getPicture(), "png/nationalwar/national_score_topBg2.png");
    tapAndSettle(game, "btn_buyLv");
    EXPECT_TRUE(game.shows("Levels are sold when the war is over"));

    run(game, End);
    game.advance(3);
    // After the end the tasks tab refuses to open and the award list stays in view.
    tapAndSettle(game, "sc2");
    EXPECT_TRUE(game.shows("The war has ended"));
    EXPECT_TRUE(game.isVisible("pgv_award"));
    // 250 diamonds pay for the first purchase of levels but not for the second. The second
    // therefore ends in the VIPView after another confirmation, and the count of requests stays at
    // 1.
    setPlayer(game, AttributeDefine::KING_DIAMOND, 250);
    tapAndSettle(game, "btn_buyLv");
    game.tap("btn_add");
    EXPECT_EQ(game.text("blab_targetLv"), "9");
    tapAndSettle(game, "btn_buy");
    confirm(game);
    EXPECT_EQ(game.text("blab_totalLv"), "9");
    tapAndSettle(game, "btn_buyLv");
    tapAndSettle(game, "btn_buy");
    confirm(game);
    confirm(game);
    EXPECT_TRUE(game.isOpen({"VIPView"}));
    EXPECT_TRUE(game.isOpen(UI::NationalWarScoreView2)) << "beneath";
    EXPECT_EQ(game.sent<CS_NATIONAL_ACHIEVEMENT_LV>().size(), 1U);
}

TEST(NationalWarPass, TheFirstVersionGoesByTheScoreOfTheServer) {
    TestGame game(kContests);
    game.server().ignore<CS_NATIONAL_ACHIEVEMENT_LIST>();
    game.push(SC_NATIONAL_ACHIEVEMENT_LIST{.isPaid = 1, .score = 50});
    // The pass score is the player's own plus that of his server: 50 + 250 = 300, which is exactly
    // level 3, with 400 as the next mark.
    game.push(SC_NATIONAL_UPDATE_SERVER_LIST{{{.server_id = standin::kServerId, .integral = 250}}});
    controller().openNationalWarScoreView();
    game.settle();
    ASSERT_TRUE(game.isOpen(UI::NationalWarScoreView));
    EXPECT_EQ(game.text("blab_totalLv"), "3") << "a level is reached with its last point";
    EXPECT_EQ(game.text("lab_barTxt"), "300/400");
    game.push(SC_NATIONAL_UPDATE_SERVER_LIST{{{.server_id = standin::kServerId, .integral = 99'999}}});
    // Beyond the top level the score is not capped in the text: 50 + 99,999 = 100,049 against the
    // last mark of 2,500.
    EXPECT_EQ(game.text("lab_barTxt"), "100049/2500");
    run(game, End);
    // The pass state is pushed again after the end, still with 50 points, so the refusal to sell
    // levels comes from the highest level being reached.
    game.push(SC_NATIONAL_ACHIEVEMENT_LIST{.isPaid = 1, .score = 50});
    tapAndSettle(game, "btn_buyLv");
    EXPECT_TRUE(game.shows("This is the highest level"));

    // On sale only while the war runs.
    game.push(SC_NATIONAL_ACHIEVEMENT_LIST{});
    tapAndSettle(game, "btn_unlock");
    EXPECT_TRUE(game.shows("The war has ended"));
    EXPECT_FALSE(game.isOpen(UI::NationalWarScoreBuyView));
}
