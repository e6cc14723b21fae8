/*
 * Plays the journey from the player's side: cities, the boss and its buffs, the star course, the
 * shop, videos and the bars around the map. Each test runs its own game and steers it by taps,
 * console commands or pushed server messages, then checks what is shown and which requests went
 * out. The helpers carry the long way to a fight and back, and their order matters: a fight is
 * started, finished, and its victory closed before the map shows the result. Screens are mostly
 * left to settle before the next tap.
 */
#include "package/battle/BattleController.h"
#include "package/battle/BattleScreens.h"
#include "package/dup/DupFixture.h"
#include "package/guide/GuideScreens.h"
#include "package/jzfight/JzFightController.h"
#include "package/jzfight/JzFightProtocol.h"
#include "package/jzfight/JzFightScreens.h"
#include "package/jzfight/model/JzFightModel.h"
#include "package/jzfight/view/JzFightView.h"
#include "package/link/LinkDefine.h"
#include "package/mainUI/MainUIScreens.h"
#include "package/props/PropsScreens.h"
#include "package/shop/ShopProtocol.h"
#include "package/video/VideoProtocol.h"
#include "platform/qx/Checkbox.h"
#include "standin/features/Bag.h"

using namespace dup_test;

namespace {

constexpr int kToken = 38256;

/// On the map, whatever lies over it.
bool isOnMap(std::string_view name) {
    // The search starts at the map's own view, so a widget of the same name in a dialog does not
    // count. The map must be open, as the result is used without a check.
    return Game().UI.getOpenUI(UI::JzFightView)->find(name)->isVisible();
}

/// From the screen of a city to the victory.
void win(TestGame& game) {
    // Needs the screen of a city or boss to be open. The quick choice fills the team, since a
    // fight with too few heroes is refused. The last tap sends the fight or, without tries, raises
    // a question, so the caller goes on with finishBattle or confirm.
    tapAndSettle(game, "btn_fight");
    tapAndSettle(game, "btn_onekey");
    tapAndSettle(game, "btn_battle");
}

void closeVictory(TestGame& game) {
    // Taps nothing: time runs until the victory view is gone, and the three frames after it let
    // the map take over. If no victory is open, the wait ends at once.
    game.advanceUntil([&] { return !game.isOpen(UI::JzFightBattleSuccView); });
    game.frames(3);
}

void closeAwards(TestGame& game) {
    // The awards come with the server's answer, so they need time to open before they can be
    // closed.
    game.settle();
    Game().UI.closeUI(UI::GetItemView);
    game.settle();
}

/// Eight, with both buffs of the first floor at their best.
void earnStars(TestGame& game) {
    // Four taken cities open the way to the boss. The buffs are chosen before the fight because
    // its stars come from them; they are the same pair that the buff screen counts as ×8 in a test
    // below. The target is the floor, written as text.
    runCommand(game, "journey_cities 4");
    JzFightController::get().reqJourneyChooseBuff(1, {1104, 2104});
    BattleController::get().reqStartBattle(BATTLE_TYPE::JZ_FIGHT, {.id = JzFightModel::kBossCity, .target = "1"});
    finishBattle(game, BATTLE_TYPE::JZ_FIGHT);
    closeVictory(game);
    // The guide speaks up a little after the victory and would lie over whatever the caller taps
    // next.
    game.advance(3);
    Game().UI.closeUI(UI::GuideTalkView);
    game.settle();
}

TEST(JzFight, AFourthCityOpensTheLeftRoute) {
    TestGame game;
    openFromTaskGuide(game, LinkId::JzFight);
    ASSERT_TRUE(game.isOpen(UI::JzFightView));
    EXPECT_FALSE(isOnMap("btn5"));
    // With no city taken yet, the boss answers with a hint instead of its screen.
    game.tap("btn_boss");
    EXPECT_TRUE(game.shows("Take the cities before it first"));

    tapAndSettle(game, "btn4");
    game.tap("btn_fight");
    game.settle();
    // One hero alone cannot meet the demand for two of Wei, so the tap on the battle button must
    // end in a hint and send nothing.
    game.tap(game.find<List>("pgv_hero")->getItem(2)->find("wt_heroInfo"));
    game.tap("btn_battle");
    EXPECT_TRUE(game.shows("At least 2 heroes of Wei"));
    EXPECT_TRUE(game.sent<CS_BATTLE>().empty());
    tapAndSettle(game, "btn_onekey");
    tapAndSettle(game, "btn_battle");
    EXPECT_EQ(game.lastSent<CS_BATTLE>(), R"({"battleType":58,"id":4,"target":"1","skipType":0})");
    finishBattle(game, BATTLE_TYPE::JZ_FIGHT);
    ASSERT_TRUE(game.isOpen(UI::JzFightBattleSuccView));
    EXPECT_FALSE(isOnMap("btn5")) << "until the player has seen the victory";
    closeVictory(game);
    EXPECT_TRUE(isOnMap("btn5"));
    EXPECT_TRUE(isOnMap("img_leftLine1"));
    EXPECT_FALSE(isOnMap("btn9"));
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::GuideTalkView); }, 5));
    // A tap on a free spot is enough to send the guide away.
    game.tapAt({360, 300});
    game.settle();
    EXPECT_FALSE(game.isOpen(UI::GuideTalkView));

    // The one try is spent: now a question comes first, until its box is ticked.
    tapAndSettle(game, "btn5");
    win(game);
    EXPECT_TRUE(game.shows("You have no tries left"));
    game.tap("cb1");
    confirm(game);
    finishBattle(game, BATTLE_TYPE::JZ_FIGHT);
    closeVictory(game);
    tapAndSettle(game, "btn6");
    win(game);
    // One fight each for btn4, btn5 and btn6. The last went out straight from win, without a
    // confirm, which shows that the ticked box silenced the question.
    EXPECT_EQ(game.sent<CS_BATTLE>().size(), 3u);
}

TEST(JzFight, BuffsAgainstTheBossEarnStarsAndTheWayOn) {
    TestGame game;
    JzFightController::get().openView();
    game.settle();
    // The map is already open here, so the command also checks that it follows a change that no
    // fight on the screen has caused.
    runCommand(game, "journey_cities 4");
    game.settle();
    EXPECT_TRUE(isOnMap("btn5")) << "no fight holds the route back";
    game.advance(3);
    game.tapAt({360, 300});
    game.settle();

    tapAndSettle(game, "btn_boss");
    tapAndSettle(game, "btn_select");
    game.tap("wt_checkbox4");
    game.tap("sc_tab2");
    // Two ticks on one tab do not add up: the second takes the place of the first, and the request
    // below holds only 2104 for this tab.
    game.tap("wt_checkbox1");
    game.tap("wt_checkbox4");
    EXPECT_EQ(game.text("lab_nowStar"), "×8");
    game.tap("sc_tab3");
    // Two buffs are chosen by now, one on each of the first two tabs. A third is refused, and its
    // box must fall back to unticked.
    game.tap("wt_checkbox2");
    EXPECT_TRUE(game.shows("No more buffs can be chosen"));
    EXPECT_FALSE(game.find<Checkbox>("wt_checkbox2")->isChecked());
    tapAndSettle(game, "btn_define");
    EXPECT_EQ(game.lastSent<CS_JOURNEY_CHOOSE_BUFF>(), R"({"floor":1,"buffIdList":[1104,2104]})");
    EXPECT_FALSE(game.isVisible("lab_empty"));

    win(game);
    EXPECT_TRUE(game.isOpen(UI::BattleInfoJzFightBossView));
    finishBattle(game, BATTLE_TYPE::JZ_FIGHT);
    closeVictory(game);
    tapAndSettle(game, "btn_boss");
    EXPECT_EQ(game.text("lab_passStar"), "×8");
    EXPECT_TRUE(game.isVisible("lab_empty")) << "the same stars bring nothing more";
    tapAndSettle(game, "btn_close");

    game.tap("btn_next");
    // The move to the next floor takes a while, and the label is read after it.
    game.advance(3);
    EXPECT_EQ(game.text("lab_floor"), "Floor 2");
    EXPECT_FALSE(game.isVisible("btn_right"));
    tapAndSettle(game, "btn_pass_star");
    // One entry per floor: the first has all of its 8 stars, the other two have none of their 12.
    EXPECT_EQ(textsOf(game, "lab_star"), (std::vector<std::string>{"8/8", "0/12", "0/12"}));
    // Three floors are listed but only two can be visited, as the third is not reached yet. The
    // tap below takes the first button, which leads back to floor 1.
    EXPECT_EQ(game.findAll("btn_go").size(), 2u);
    tapAndSettle(game, "btn_go");
    EXPECT_EQ(game.text("lab_floor"), "Floor 1");
}

TEST(JzFight, OnlyStarsBeyondTheBestVictoryAddAwards) {
    TestGame game;
    JzFightController::get().openBossView(2, JzFightModel::kBossCity);
    game.settle();
    // Finds the item anew on each call, because a pushed message may rebuild the list.
    const auto tokens = [&game] { return game.text(game.find<List>("pgv_star")->getItem(0)); };
    // No stars are won yet, so all 7 stars of these buffs count: 7 × 60 = 420, and a tenth more
    // makes 462.
    game.push(SC_JOURNEY_BOSS_CITY_INFO{2, 0, 0, {1104, 2203}});
    EXPECT_EQ(tokens(), "462") << "60 a star, with a tenth more for the difficulty";
    // With a best of 4 only 7 - 4 = 3 stars are new: 3 × 60 = 180, and a tenth more makes 198.
    game.push(SC_JOURNEY_BOSS_CITY_INFO{2, 1, 4, {1104, 2203}});
    EXPECT_EQ(tokens(), "198");
    // The one buff left does not get beyond the best of 4, so the award list is empty, and one
    // place for a buff is free again.
    game.push(SC_JOURNEY_CHOOSE_BUFF{2, {1104}});
    EXPECT_TRUE(game.isVisible("lab_empty"));
    EXPECT_EQ(game.findAll("img_add").size(), 1u);
}

TEST(JzFight, TheLastDaysBringFirstAwardsWithoutTriesYetAskFirst) {
    TestGame game;
    // Both are set before the map opens. With two days to go the label stops counting tries, yet
    // the spent tries still bring the question, and no fight is sent before it is answered.
    runCommand(game, "journey_tries 0");
    runCommand(game, "journey_days 2");
    JzFightController::get().openView();
    game.settle();
    EXPECT_EQ(game.text("lab_tries"), "Tries left: no limit");
    tapAndSettle(game, "btn4");
    EXPECT_EQ(game.text(game.find<List>("pgv_award")->getItem(0)), "88") << "those of a first victory";
    win(game);
    EXPECT_TRUE(game.shows("You have no tries left"));
    EXPECT_TRUE(game.sent<CS_BATTLE>().empty());
}

TEST(JzFight, TheCourseOpensAtItsStarsAndSellsItsSecondTab) {
    TestGame game({.settings = R"({"platform": "android"})"});
    JzFightController::get().openView();
    game.settle();
    tapAndSettle(game, "wt_map.btn_award");
    // The second tab stays shut below 6 stars, and its offer to unlock must not show either.
    game.tap("sc_tab2");
    EXPECT_TRUE(game.shows("This opens at 6 stars"));
    EXPECT_FALSE(game.isVisible("btn_unlock"));
    tapAndSettle(game, "btn_close");
    earnStars(game);

    EXPECT_TRUE(hasRedDot(game.find("wt_map.btn_award")));
    tapAndSettle(game, "wt_map.btn_award");
    game.tap("btn_claim");
    EXPECT_EQ(game.lastSent<CS_JOURNEY_GET_COURSE_AWARD>(), R"({"type":1,"star":2})");
    closeAwards(game);
    // The 8 stars reach four steps of the course; one was claimed just now, which leaves three.
    EXPECT_EQ(game.findAll("btn_claim").size(), 3u);

    tapAndSettle(game, "sc_tab2");
    // The stars are there, but the second tab gives nothing until it is bought.
    EXPECT_FALSE(game.isVisible("btn_claim"));
    tapAndSettle(game, "btn_unlock");
    tapAndSettle(game, "btn_buy");
    // The purchase needs a moment to come back before its awards can be closed.
    game.advance(1);
    closeAwards(game);
    tapAndSettle(game, "btn_ok");
    EXPECT_FALSE(game.isVisible("btn_unlock"));
    game.tap("btn_claim");
    EXPECT_EQ(game.lastSent<CS_JOURNEY_GET_COURSE_AWARD>(), R"({"type":2,"star":2})");
}

TEST(JzFight, GoodsTakeStarsAndTokens) {
    TestGame game;
    standin::giveItems(game.server().session(), {{kToken, 100}});
    JzFightController::get().openView();
    game.settle();
    tapAndSettle(game, "btn_shop");
    // Looked up anew each time, since the shop is closed and opened again in between. The index is
    // the place in the list, not the goodsId: the goods at index 3 are bought as 5.
    const auto goods = [&game](int index) { return game.find<List>("pgv1")->getItem(index); };
    EXPECT_EQ(game.text(goods(3)->find("rlab_limit")), "At 4 stars");
    game.tap(goods(3));
    EXPECT_TRUE(game.shows("You need 4 journey stars"));
    tapAndSettle(game, "btn_close");
    earnStars(game);

    tapAndSettle(game, "btn_shop");
    game.tap(goods(3));
    game.settle();
    tapAndSettle(game, "btn_buy");
    EXPECT_EQ(game.lastSent<CS_SHOP_BUY>(), R"({"shopId":55,"goodsId":5,"count":1})");
    closeAwards(game);

    // Too few diamonds end with the question.
    setPlayer(game, AttributeDefine::KING_DIAMOND, 0);
    game.tap(goods(2));
    game.settle();
    EXPECT_TRUE(game.shows("You do not have enough diamonds"));
    tapAndSettle(game, "btn_ok");
    // Agreeing to the question must not cost the player the shop beneath it.
    EXPECT_TRUE(game.isOpen(UI::JzFightShopView));
}

TEST(JzFight, AnotherPlayersVictoryPlaysOverTheMap) {
    TestGame game;
    JzFightController::get().openView();
    game.settle();
    tapAndSettle(game, "btn4");
    tapAndSettle(game, "btn_video");
    EXPECT_EQ(textsOf(game, "lab_title").back(), "Latest Victory");
    tapAndSettle(game, "btn_view");
    // The fight plays above the map, which stays open, and the bottom bar that the map hides is
    // back. Leaving through that bar closes the map and keeps the bar.
    EXPECT_TRUE(game.isOpen(UI::BattleScene));
    EXPECT_TRUE(game.isOpen(UI::JzFightView));
    EXPECT_TRUE(game.isOpen(UI::MainUIBottomView));
    tapAndSettle(game, "btn_bag");
    EXPECT_FALSE(game.isOpen(UI::JzFightView));
    EXPECT_TRUE(game.isOpen(UI::MainUIBottomView));
}

TEST(JzFight, TheMapLeavesTheBarsAsTheyWere) {
    TestGame game;
    const auto open = [&game] {
        JzFightController::get().openView();
        game.settle();
        EXPECT_FALSE(game.isOpen(UI::MainUIBottomView));
    };
    open();
    // The new month closes the map without the player's doing, and the bars must come back all the
    // same.
    runCommand(game, "journey_month");
    game.settle();
    EXPECT_FALSE(game.isOpen(UI::JzFightView));
    EXPECT_TRUE(game.isOpen(UI::MainUIBottomView));

    open();
    game.push(SC_JOURNEY_INFO{.maxFloor = 2});
    game.push(SC_JOURNEY_FLOOR_INFO{1, 4, {1, 2, 3, 4}, 1});
    // No settling here: the map is closed while the change of floor is still under way, which must
    // not leave the bars hidden.
    game.tap("btn_next");
    EXPECT_FALSE(game.isOpen(UI::MainUITopleftView));
    Game().UI.closeUI(UI::JzFightView);
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::MainUITopleftView));
    EXPECT_TRUE(game.isOpen(UI::MainUIChatView));

    open();
    // On the way back to the login the closing map must not bring its bars back.
    Game().doBackLogin();
    game.settle();
    EXPECT_FALSE(game.isOpen(UI::MainUIBottomView));
}

TEST(JzFight, TheLastFloorLeadsNowhere) {
    TestGame game;
    // Floor 4 lies beyond the last one, so the map has to ask for floor 3 instead.
    game.push(SC_JOURNEY_INFO{.maxFloor = 4, .curFloor = 4});
    JzFightController::get().openView();
    EXPECT_EQ(game.lastSent<CS_JOURNEY_FLOOR_INFO>(), R"({"floor":3})");
    game.settle();
    // A beaten floor would normally offer the way on. This is the last, so only the way back is
    // left.
    game.push(SC_JOURNEY_FLOOR_INFO{3, 4, {1, 2, 3, 4}, 1});
    EXPECT_FALSE(game.isVisible("btn_next"));
    EXPECT_FALSE(game.isVisible("btn_right"));
    EXPECT_TRUE(game.isVisible("btn_left"));
    // The button must not ask for a floor that does not exist: the latest request is still the one
    // for floor 3.
    tapAndSettle(game, "wt_bottom.btn_award");
    EXPECT_EQ(game.lastSent<CS_JOURNEY_FLOOR_INFO>(), R"({"floor":3})");
}

}  // namespace
