/*
 * Checks the map of the war from two sides: the pure route arithmetic that places and moves a
 * front, and the map view as the war passes through its stages. The view tests move the war on
 * with "doraduze" commands or, where exact counts matter, silence the server's stage answers and
 * push their own messages. Both ways end in the same view, whose widgets are then read for
 * position, visibility and text. Time has to be advanced explicitly before a running front or a
 * marching troop shows its new place.
 */
#include "core/utils/ServerClock.h"
#include "package/battle/BattleScreens.h"
#include "package/doraduze/DorAduzeController.h"
#include "package/doraduze/DorAduzeProtocol.h"
#include "package/doraduze/DorAduzeScreens.h"
#include "package/doraduze/model/DorAduzeModel.h"
#include "package/doraduze/view/DorAduzeRoute.h"
#include "package/formation/FormationScreens.h"
#include "package/guide/GuideController.h"
#include "package/link/LinkDefine.h"
#include "package/props/PropsScreens.h"
#include "package/shop/ShopScreens.h"
#include "platform/qx/List.h"
#include "platform/qx/ScrollView.h"
#include "platform/qx/StarBar.h"
#include "standin/Server.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using namespace DorAduzeDefine;
using testing::ElementsAre;

namespace {

const TestOptions kContests{.season = Season::Contests};

// The stage is set before the view opens, so the map is built for that stage. An empty stage
// leaves the war where the test options put it.
void openMap(TestGame& game, const std::string& stage = "") {
    if (!stage.empty()) runCommand(game, "doraduze " + stage);
    DorAduzeController::get().openDorAduzeView();
    game.settle();
}

}  // namespace

SCENARIO(DorAduzeView, .season = Season::Contests) {
    openMap(game);
}
SCENARIO(DorAduzeView, .variant = "match", .season = Season::Contests) {
    openMap(game, "2");
}
SCENARIO(DorAduzeView, .variant = "prepare", .season = Season::Contests) {
    openMap(game, "3");
}
SCENARIO(DorAduzeView, .variant = "march", .season = Season::Contests) {
    openMap(game, "4");
    // The jump brings the march well under way, and the second after it lets the map catch up with
    // the new time.
    game.jump(700);
    game.advance(1);
}
SCENARIO(DorAduzeView, .variant = "battle", .season = Season::Contests) {
    openMap(game, "5");
    game.advance(11);  // the invitation to bet goes
}
SCENARIO(DorAduzeView, .variant = "end", .season = Season::Contests) {
    openMap(game, "6");
}
SCENARIO(DorAduzeView, .variant = "alone", .season = Season::Contests) {
    openMap(game, "alone");
}
SCENARIO(DorAduzeView, .variant = "closed") {
    openMap(game);
}

namespace {

// The legs differ in length, 100 and 200, so the cases below can tell a share of a leg from a
// share of the whole distance.
constexpr DorAduzeRoute kUpFirst{{0, 0}, {0, 100}, {200, 100}}, kRightFirst{{0, 0}, {100, 0}, {100, 200}};
constexpr DorAduzeRoute kStraight{{0, 0}, {100, 100}, {200, 200}};

TEST(DorAduzeRoute, AFrontStandsWhereTheTroopsThatAreLeftHoldEachOther) {
    struct Case {
        int own, enemy;
        double share;
        Vec2 point;
    };
    // The share is own / (own + enemy), kept to two decimals, and each leg of the route stands for
    // half of it whatever its length. With 57 against 43 the share is 0.57, which is 0.07 past the
    // corner; 0.07 / 0.5 is 0.14 of the second leg, and 0.14 * 200 gives x = 28. With 1 against 2
    // the share is 0.33, so the front stands at 0.66 of the first leg, y = 66.
    for (const Case& each : {Case{5, 5, 0.5, {0, 100}},
                             {1, 3, 0.25, {0, 50}},
                             {3, 1, 0.75, {100, 100}},
                             {57, 43, 0.57, {28, 100}},
                             {1, 2, 0.33, {0, 66}},
                             {0, 4, 0, {0, 0}}}) {
        const FrontPoint front = getBattleEffPos(each.own, each.enemy, kUpFirst);
        // This comparison is exact, so the share must be the very double that the literal gives,
        // not merely one close to it.
        EXPECT_EQ(front.share, each.share);
        EXPECT_NEAR((front.point - each.point).length(), 0, 1e-9) << each.own << " against " << each.enemy;
    }
}

TEST(DorAduzeRoute, AFrontGoesRoundTheCornerOfItsRoute) {
    struct Case {
        int number;
        DorAduzeRoute route;
        Vec2 from;
        int own, enemy;
        std::vector<std::pair<DirAction, double>> moves;
    };
    using enum DirAction;
    // On routes 1 and 3 a leg takes 10 seconds whatever its length. For 3 against 1 from {0, 50}
    // the goal is {100, 100}: half of the first leg takes 5 seconds and half of the second another
    // 5. A goal on the corner still yields a second move, of 0 seconds. Route 2 has no corner, so
    // one diagonal move covers it at 15 seconds for the whole way: from {50, 50} to {150, 150} is
    // half of it, 7.5 seconds.
    for (const Case& each : {
             Case{1, kUpFirst, {0, 50}, 3, 1, {{Forward, 5}, {Right, 5}}},
             {1, kUpFirst, {0, 50}, 1, 9, {{Backward, 3}}},
             {1, kUpFirst, {100, 100}, 1, 3, {{Left, 5}, {Backward, 5}}},
             {1, kUpFirst, {100, 100}, 9, 1, {{Right, 3}}},
             {1, kUpFirst, {100, 100}, 1, 1, {{Left, 5}, {Forward, 0}}},
             {3, kRightFirst, {50, 0}, 3, 1, {{Right, 5}, {Forward, 5}}},
             {3, kRightFirst, {100, 100}, 1, 3, {{Backward, 5}, {Left, 5}}},
             {3, kRightFirst, {100, 100}, 6, 4, {{Backward, 3}}},
             {2, kStraight, {50, 50}, 3, 1, {{TopRight, 7.5}}},
             {2, kStraight, {150, 150}, 1, 1, {{BottomLeft, 3.75}}},
         }) {
        const auto moves =
            planFront(each.number, each.route, each.from, getBattleEffPos(each.own, each.enemy, each.route));
        // This has to stop the test on a mismatch, because the loop below indexes both lists by
        // the same step.
        ASSERT_EQ(moves.size(), each.moves.size());
        for (std::size_t step = 0; step < moves.size(); ++step) {
            EXPECT_EQ(moves[step].direction, each.moves[step].first);
            EXPECT_NEAR(moves[step].seconds, each.moves[step].second, 1e-9);
        }
    }
}

/// Drags a list up until its row of that index has its content.
void dragToRow(TestGame& game, std::string_view listName, int index) {
    const auto list = game.find<List>(listName);
    const Vec2 middle = list->getScreenRect().center();
    // A list may hold no item for a row that is out of view, so the item is fetched anew at each
    // check and tested for null first.
    const auto isShown = [&] {
        const Ref<Widget> row = list->getItem(index);
        return row && row->isVisible();
    };
    // The limit of 60 drags ends the loop when the row never appears; the expectation after it
    // then names the list and the row.
    for (int drag = 0; drag < 60 && !isShown(); ++drag) {
        game.drag(middle, middle + Vec2{0, 250});
        game.settle();
    }
    EXPECT_TRUE(isShown()) << listName << " has no row " << index;
}

void leave(TestGame& game) {
    game.tap("btn_close");
    game.settle();
}

// Taps a fixed spot on the screen instead of a widget, for popups that close when something beside
// them is touched.
void tapBeside(TestGame& game) {
    game.tapAt({360, 1165});
    game.settle();
}

// Plays one war in a single run, so each part builds on the state that the one before it left: the
// sign-up allows the line-up, the line-up puts the troop on a route, and the later stages use
// both.
TEST(DorAduzeMap, AWarIsPlayedFromTheTaskGuideToItsFeats) {
    TestGame game(kContests);
    openFromTaskGuide(game, LinkId::DorAduze);
    ASSERT_TRUE(game.isOpen(UI::DorAduzeView));
    tapAndSettle(game, "btn_myCamp1");
    EXPECT_TRUE(game.shows("once an opponent is found"));
    tapAndSettle(game, "btn_join");
    confirm(game);
    EXPECT_EQ(game.text("btn_join"), "Signed up");
    tapAndSettle(game, "btn_join");
    EXPECT_TRUE(game.shows("signed up already"));
    runCommand(game, "doraduze next");
    EXPECT_TRUE(game.isVisible("img_prepare"));

    // The line-up waits for a route.
    runCommand(game, "doraduze next");
    EXPECT_TRUE(hasRedDot(game.find("btn_form")));
    game.advance(4);
    // The map must have moved away first, or its return to 0 further down would show nothing.
    ASSERT_GT(game.find<ScrollView>("lv1")->getOffset().x, 0);
    tapAndSettle(game, "btn_form");
    EXPECT_TRUE(game.shows("Choose a camp"));
    game.settle();
    EXPECT_EQ(game.find<ScrollView>("lv1")->getOffset().x, 0);
    // The head is missing as long as no camp has been joined; it is looked for again once the
    // line-up is saved.
    EXPECT_FALSE(game.isVisible("wt_content.wt_head"));
    tapAndSettle(game, "btn_myCamp1");
    tapAndSettle(game, "btn_join");
    tapAndSettle(game, "btn_onekey");
    tapAndSettle(game, "btn_save");
    EXPECT_EQ(game.text("lab_count"), "Troops in this camp: 71");
    // Rows count from 0, so 70 is the last of the 71 troops.
    dragToRow(game, "pgv1", 70);
    tapAndSettle(game, "btn_change");
    game.tapText("To River Camp");
    game.settle();
    // The view stays on the camp that was left and marks that the own troop now stands elsewhere.
    EXPECT_TRUE(game.isVisible("img_elsewhere"));
    leave(game);
    EXPECT_TRUE(game.isVisible("wt_content.wt_head"));
    // The same button that asked for a camp before opens the formation now that the troop has a
    // route.
    tapAndSettle(game, "btn_form");
    EXPECT_TRUE(game.isOpen(UI::FormationView));
    leave(game);

    runCommand(game, "doraduze next");
    tapAndSettle(game, "btn_trips");
    EXPECT_TRUE(game.shows("The road is quiet"));
    tapAndSettle(game, "btn_claim");
    EXPECT_TRUE(game.shows("nothing to claim yet"));
    game.advance(60);
    EXPECT_TRUE(game.shows("grateful merchant"));
    tapAndSettle(game, "btn_claim");
    ASSERT_TRUE(game.isOpen(UI::GetItemView));
    tapBeside(game);
    tapAndSettle(game, "btn_claim");
    // The claim button was tapped three times, before there was a reward, with one and after it,
    // and just one of the taps may reach the server.
    EXPECT_EQ(game.sent<CS_GET_HZ_HAPPY_ENCOUNTER_REWARD>().size(), 1U);

    // The battle begins with an invitation to bet.
    runCommand(game, "doraduze next");
    EXPECT_TRUE(game.shows("The march is over"));
    tapAndSettle(game, "btn_ok");
    ASSERT_TRUE(game.isOpen(UI::DorAduzeGuessView));
    tapAndSettle(game, "btn_left");
    tapAndSettle(game, "btn_ok");
    tapAndSettle(game, "btn_right");
    EXPECT_TRUE(game.shows("already bet"));
    tapBeside(game);

    tapAndSettle(game, "wt_battleItem");
    ASSERT_TRUE(game.isOpen(UI::DorAduzeSituationView));
    tapAndSettle(game, "pgv_waiting.wt_head");
    ASSERT_TRUE(game.isOpen(UI::DorAduzePlayerInfoView));
    leave(game);
    dragToRow(game, "pgv_fights", 57);
    tapAndSettle(game, "pgv_fights.wt_eff");
    tapAndSettle(game, "btn_watch");
    ASSERT_TRUE(game.isOpen(UI::BattleScene));
    leave(game);
    ASSERT_TRUE(game.isVisible("wt_battleItem"));

    // The widget is kept across the steps of the battle, so both positions belong to the same
    // front.
    const Ref<Widget> front = game.find("wt_battleItem");
    const Vec2 start = front->getPosition();
    runCommand(game, "doraduze next");
    runCommand(game, "doraduze next");
    // One second is less than the run takes, so the front is caught on its way.
    game.advance(1);
    EXPECT_TRUE(game.isVisible("wt_run"));
    EXPECT_NE(front->getPosition(), start);
    EXPECT_TRUE(game.isVisible("btn_camp3.spineE10026_QM"));
    runCommand(game, "doraduze 6");
    EXPECT_TRUE(game.isVisible("img_leftWin"));
    tapAndSettle(game, "btn_achievement");
    tapAndSettle(game, "btn_claim");
    EXPECT_TRUE(game.isOpen(UI::GetItemView));
}

TEST(DorAduzeMap, ASignUpThatComesTooLateIsNotSent) {
    TestGame game(kContests);
    openMap(game);
    tapAndSettle(game, "btn_join");
    // The stage changes while the question is still open. The check therefore has to be made when
    // the player confirms, not just when the dialog appears.
    runCommand(game, "doraduze next");
    confirm(game);
    EXPECT_TRUE(game.sent<CS_PLAYER_SIGN>().empty());
    EXPECT_TRUE(game.shows("Sign-up is over"));
}

TEST(DorAduzeMap, TheTroopsMeetAtTheEndOfTheMarch) {
    TestGame game(kContests);
    openMap(game, "4");
    // The troops are looked up anew at each call and told apart by their place in the result; at()
    // throws if there are fewer than expected.
    const auto place = [&game](int troop) { return game.findAll("wt_soldiers").at(troop)->getScreenRect().center(); };
    ASSERT_EQ(game.findAll("wt_soldiers").size(), 6U);
    const Vec2 start = place(0);
    game.jump(900);
    game.advance(1.1);
    EXPECT_NE(place(0), start);
    game.jump(895);
    game.advance(1.1);
    const Vec2 centre = game.find("wt_center2")->getScreenRect().center();
    int met = 0;
    // Counts the troops that stand within 2 units of this centre. Two of the six must meet there.
    for (int troop = 0; troop < 6; ++troop) met += (place(troop) - centre).length() < 2;
    EXPECT_EQ(met, 2);
    tapAndSettle(game, "btn_cancel");  // the championship has begun meanwhile, and invites him to bet
    tapAndSettle(game, "btn_camp1");
    EXPECT_TRUE(game.shows("cannot be scouted"));
    runCommand(game, "doraduze next");
    game.advance(1.1);
    EXPECT_TRUE(game.findAll("wt_soldiers").empty());
}

/// Two routes go on, and the third is won by the own server.
SC_GET_HZ_BATTLE_STAGE_INFO standings(int ownOnFirst, int enemyOnFirst) {
    // An entry of the list gives a route, the own count and the enemy's. The first route is left
    // to the caller, the second stands even at 10 to 10, and the third has no enemy left at 2 to
    // 0.
    return {.is_sign = 1,
            .start_time = serverTime(),
            .vs_server_id = 10002,
            .battle_list = {{1, ownOnFirst, enemyOnFirst}, {2, 10, 10}, {3, 2, 0}}};
}

TEST(DorAduzeMap, AFrontRunsToItsNewPlaceAndTheCampOfTheBeatenBurns) {
    TestGame game(kContests);
    // An answer from the server would replace the standings pushed below, so its stage requests go
    // unanswered.
    game.server().ignore<CS_GET_HZ_STAGE_INFO>();
    game.push(SC_PUSH_HZ_STAGE{Stage::Battle, serverTime() + 3600});
    openMap(game);
    game.push(standings(10, 30));
    game.settle();
    // The decided route has no front.
    ASSERT_EQ(game.findAll("wt_battle").size(), 2U);
    const Ref<Widget> front = game.find("wt_battleItem");
    const Vec2 start = front->getPosition();
    // The star comes from the third route alone, the one that is already won.
    EXPECT_EQ(game.find<StarBar>("spb_blue")->getValue(), 1);

    // The share of the first route goes from 0.25 to 0.75, and the way there begins along y.
    game.push(standings(30, 10));
    game.advance(1);
    EXPECT_TRUE(game.isVisible("wt_run"));
    EXPECT_GT(front->getPosition().y, start.y);
    // New counts send it back from where it is.
    game.push(standings(10, 30));
    const Vec2 turn = front->getPosition();
    game.advance(0.5);
    EXPECT_LT(front->getPosition().y, turn.y);
    // Ten seconds are more than enough: the front had run for one second and has been on its way
    // back for half of one.
    game.advance(10);
    EXPECT_EQ(front->getPosition(), start);
    EXPECT_FALSE(game.isVisible("wt_run"));

    // With 0 against 10 the first route is decided as well, so its front goes and the enemy gets a
    // star.
    game.push(standings(0, 10));
    game.settle();
    EXPECT_FALSE(front->isVisible());
    EXPECT_EQ(game.find<StarBar>("spb_red")->getValue(), 1);
}

TEST(DorAduzeMap, TheInvitationLeadsToABattleThatIsWatchedToItsEnd) {
    TestGame game(kContests);
    // The shop is open beforehand to show that accepting the invitation leaves it for the map.
    Game().UI.openUI(UI::DorAduzeShopView);
    runCommand(game, "doraduze 5");
    tapAndSettle(game, "btn_ok");
    ASSERT_TRUE(game.isOpen(UI::DorAduzeView));
    EXPECT_FALSE(game.isOpen(UI::DorAduzeShopView));
    Game().UI.closeUI(UI::DorAduzeGuessView);
    EXPECT_TRUE(hasRedDot(game.find("btn_situation")));
    const Ref<Widget> front = game.find("wt_battleItem");
    const Vec2 start = front->getPosition();
    const auto burns = [&game](const char* camp) { return game.isVisible(fmt::format("{}.spineE10026_QM", camp)); };
    // The camp must not burn yet, so that the fire seen after the two steps is known to come from
    // them.
    EXPECT_FALSE(burns("btn_camp3"));
    runCommand(game, "doraduze next");
    runCommand(game, "doraduze next");
    game.advance(1);
    EXPECT_TRUE(game.isVisible("wt_run"));
    EXPECT_NE(front->getPosition(), start);
    EXPECT_TRUE(burns("btn_camp3"));
    runCommand(game, "doraduze 6");
    EXPECT_TRUE(game.isVisible("img_leftWin"));
    EXPECT_TRUE(burns("btn_myCamp2"));
    // The fire belongs to the war that has ended and must be gone in the stage after it.
    runCommand(game, "doraduze next");
    EXPECT_FALSE(burns("btn_myCamp2"));
}

TEST(DorAduzeMap, TheOutcomeWaitsForTheStandings) {
    TestGame game(kContests);
    game.server().ignore<CS_GET_HZ_STAGE_INFO>();
    game.push(SC_GET_HZ_PREPARE_STAGE_INFO{1, 10002, 1});
    game.push(SC_PUSH_HZ_STAGE{Stage::End, serverTime() + 3600});
    openMap(game);
    // The stage alone says that the war is over but not who won, so no outcome may be shown yet.
    EXPECT_FALSE(game.isVisible("img_draw"));
    // The own server has lost the first route, stands even on the second and has won the third:
    // one each, a draw. With 10 to 0 on the first it has two against none, and the left side wins.
    game.push(standings(0, 10));
    EXPECT_TRUE(game.isVisible("img_draw"));
    game.push(standings(10, 0));
    EXPECT_TRUE(game.isVisible("img_leftWin"));
}

TEST(DorAduzeMap, ANewcomerIsShownTheStrategyOnce) {
    TestGame game({.season = Season::Contests, .settings = R"({"showGuide": true})"});
    openMap(game);
    ASSERT_TRUE(GuideController::get().isGuiding(GuideId::DorAduzeGuide));
    game.tapAt(game.find("guideBtn")->getScreenRect().center());
    game.settle();
    EXPECT_FALSE(GuideController::get().isGuiding());
    // The flag is cleared as well, so the next opening does not start the guide again.
    EXPECT_FALSE(DorAduzeController::get().getIsFirstOpen());
}

}  // namespace
