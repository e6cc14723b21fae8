/*
 * Plays the view of a single city in the war between servers: refusals, travel, the pages of
 * players, a won battle and the market. The tests enter a city with a tap on the map and then
 * compare labels, open views, the model and the sent requests with what should follow. Position,
 * counts and open views carry over from step to step, so the order within a test matters.
 */
#include "core/utils/ServerClock.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleProtocol.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/formation/FormationScreens.h"
#include "package/nationalwar/NationalWarEvents.h"
#include "package/nationalwar/NationalWarScreens.h"
#include "package/nationalwar/NationalWarSteps.h"
#include "package/shop/ShopProtocol.h"
#include "package/shop/ShopScreens.h"
#include "platform/qx/RichLabel.h"
#include "standin/Server.h"

using namespace NationalWarSteps;
using testing::HasSubstr;

SCENARIO(NationalWarCityView, .season = Season::Contests) {
    NationalWarController::get().openNationalWarCityView(Zitong);
}
SCENARIO(NationalWarPlayerInfoView, .season = Season::Contests) {
    NationalWarController::get().openNationalWarCityView(Zitong);
    game.settle();
    game.tap("wt_player1");
}
SCENARIO(NationalWarShopView, .season = Season::Contests) {
    NationalWarController::get().openNationalCityShop(ShopDefine::SHOP_TYPE::NationalWar2, Zitong);
}

namespace {

/// From the map, by a tap on the city.
void enterCity(TestGame& game, int cityId) {
    // This can be called again within a test: an open map is kept, and the city view left from the
    // last call is closed because it would be in the way of the tap.
    if (!game.isOpen(UI::NationalWarView)) openMap(game);
    if (game.isOpen(UI::NationalWarCityView)) tapAndSettle(game, "btn_close");
    // The map has to bring the city onto the screen before it can be tapped, and the two frames
    // give it time for that.
    fireGlobalEvent(Event::NationalWar_GoToCity, cityId);
    game.frames(2);
    game.tap(game.find("wt_city")->getChild(std::to_string(cityId))->find("img_city"));
    game.settle();
}

/// Presses the button and gives the toast or question that follows.
void expectRefusal(TestGame& game, int cityId, std::string_view button, std::string_view refusal) {
    enterCity(game, cityId);
    // Cleared only after the way in, so the check for a move request covers the press of the
    // button alone.
    game.clearSent();
    tapAndSettle(game, button);
    EXPECT_TRUE(game.shows(refusal)) << war().getCityCfg(cityId).name << ", " << button;
    EXPECT_TRUE(game.sent<CS_NATIONAL_MOVE_CITY>().empty());
    EXPECT_FALSE(game.isOpen(UI::FormationView));
    // Gives the message time to go, so the next call cannot mistake it for its own.
    game.advance(3);
}

}  // namespace

TEST(NationalWarCity, SaysWhyThePlayerCannotAttackOrMove) {
    TestGame game(kContests);
    expectRefusal(game, Zitong, "btn_attack", "This city is ours already");
    expectRefusal(game, Jianye, "btn_attack", "This city belongs to an ally");
    expectRefusal(game, Tianshui, "btn_attack", "A capital cannot be attacked");
    expectRefusal(game, Xuchang, "btn_attack", "You can attack only what borders on your city");
    expectRefusal(game, Xiangyang, "btn_move", "You are in this city already");
    expectRefusal(game, Jianye, "btn_move", "The capitals of other servers are closed to you");
    expectRefusal(game, Wancheng, "btn_move", "Only our own and allied cities let you in");
    expectRefusal(game, YongAn, "btn_move", "This city is full");
    expectRefusal(game, Jinyang, "btn_move", "No open road leads there");
    // The empty state leaves no attacks and no moves. Wancheng can otherwise be attacked and
    // Jiangling entered, as other tests here do, so the empty count must be the reason for both
    // refusals.
    game.push(SC_NATIONAL_WAR_ST{});
    expectRefusal(game, Wancheng, "btn_attack", "You have no attacks left");
    expectRefusal(game, Jiangling, "btn_move", "You have no moves left");
    // There were no attacks left before this either, yet the end of the war is now the reason that
    // the player is told.
    run(game, End);
    expectRefusal(game, Wancheng, "btn_attack", "The war has ended");
}

TEST(NationalWarCity, ThePlayerMovesToAnAllyAndIntoABattle) {
    TestGame game(kContests);
    enterCity(game, Changsha);
    tapAndSettle(game, "btn_move");
    EXPECT_EQ(war().getMyPositionCity(), Changsha);
    EXPECT_EQ(war().getTransferCount(), 3);

    // Changsha lets the player in at once, but Jiangling asks first, and until he confirms he
    // stays in Changsha. The second move takes the count from 3 to 2.
    enterCity(game, Jiangling);
    tapAndSettle(game, "btn_move");
    EXPECT_EQ(war().getMyPositionCity(), Changsha);
    confirm(game);
    EXPECT_EQ(war().getMyPositionCity(), Jiangling);
    EXPECT_EQ(war().getTransferCount(), 2);
}

TEST(NationalWarCity, ItsPlayersStandOnPages) {
    TestGame game(kContests);
    enterCity(game, YongAn);
    EXPECT_EQ(game.text("lab_page"), "1/3");
    EXPECT_EQ(game.text("lab_players"), "45/45");
    // This button does not jump to the last page: on the first one it changes nothing. In the same
    // way the third press of btn_next below stays on page 3.
    tapAndSettle(game, "btn_last");
    EXPECT_EQ(game.text("lab_page"), "1/3");
    game.tap("wt_player3");
    game.settle();
    EXPECT_TRUE(game.shows("This player has no card to show"));
    game.tap("wt_player1");
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::NationalWarPlayerInfoView));
    tapAndSettle(game, "wt_hero");
    EXPECT_THAT(game.lastSent<CS_GET_HERO_INFO>(), testing::HasSubstr(R"("source":4,"funType":6)"));
    EXPECT_TRUE(game.isOpen({"HeroInfoView"}));
    Game().UI.closeUI({"HeroInfoView"});
    Game().UI.closeUI(UI::NationalWarPlayerInfoView);

    tapAndSettle(game, "btn_next");
    tapAndSettle(game, "btn_next");
    tapAndSettle(game, "btn_next");
    EXPECT_EQ(game.text("lab_page"), "3/3");
    // Three players on the last page fit 45 in all at 21 to a page: 21 + 21 + 3.
    EXPECT_EQ(game.findAll("lab_player").size(), 3U);
    // Most have left: the page that was shown is gone. Another city's players do not matter.
    game.push(SC_NATIONAL_CITY_INFO{Zitong, {}});
    EXPECT_EQ(game.text("lab_page"), "3/3");
    game.push(SC_NATIONAL_CITY_INFO{YongAn, {{PlayerId("7001"), "CedarWolf"}}});
    EXPECT_EQ(game.text("lab_page"), "1/1");

    // The panel goes by itself, and comes back on demand.
    game.advance(6);
    EXPECT_EQ(game.find("wt_info")->getAlpha(), 0);
    tapAndSettle(game, "btn_info");
    EXPECT_EQ(game.find("wt_info")->getAlpha(), 1);
}

TEST(NationalWarCity, AWonBattleHandsItOverAndIsWatchedFromTheWarsChannel) {
    TestGame game(kContests);
    enterCity(game, Wancheng);
    tapAndSettle(game, "btn_attack");
    tapAndSettle(game, "btn_battle");
    ASSERT_TRUE(game.advanceUntil([] { return static_cast<bool>(BattleController::get().getIsShowBattleData()); }));
    // Kept until the end of the test, where the replay requested through the chat must carry this
    // same id.
    const BattleId battle = BattleController::get().getIsShowBattleData()->getId();
    BattleController::get().skipBattle(BATTLE_TYPE::NationalWar);
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::NationalWarSuccView); }));
    game.settle();
    tapAndSettle(game, "btn_guildShare");
    EXPECT_FALSE(game.isOpen(UI::NationalWarSuccView));
    EXPECT_EQ(game.text("wt_hud.lab_owner"), "S1");
    tapAndSettle(game, "btn_close");
    EXPECT_EQ(game.find("wt_city")->getChild(std::to_string(Wancheng))->find("img_flag")->getPicture(),
              "national_flag1.png");
    EXPECT_EQ(game.text("wt_attack.lab_num"), "4");

    game.advance(12);  // until the notes have gone
    tapAndSettle(game, "wt_topRight.btn_chat");
    const auto message = game.findAll("wt_own").back()->find<RichLabel>("rlab_text");
    // The tap goes to a point on the screen. The message must therefore be scrolled into view,
    // with two frames to settle, before the rectangle of its first element is read.
    message->scrollIntoView();
    game.frames(2);
    game.tapAt(message->getElementScreenRect(0).center());
    game.settle();
    EXPECT_EQ(game.server().received<CS_BATTLE_VIDEO>().back().battleId, battle);
    EXPECT_TRUE(game.isOpen({"BattleScene"}));
}

TEST(NationalWarCity, ItsMarketServesItsOwnServer) {
    TestGame game(kContests);
    enterCity(game, Puyang);
    tapAndSettle(game, "btn_shop");
    game.tap(game.findAll("wt_item").front());
    game.settle();
    // The market of another server can be looked at but sells nothing to the player. An item
    // offers the way to his own market instead, and accepting it closes both the shop and the
    // city.
    EXPECT_TRUE(game.shows("Go to the market in Zitong?"));
    confirm(game);
    EXPECT_FALSE(game.isOpen(UI::NationalWarShopView));
    EXPECT_FALSE(game.isOpen(UI::NationalWarCityView));

    enterCity(game, Zitong);
    tapAndSettle(game, "btn_shop");
    game.tap(game.findAll("wt_item").front());
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::ShopBuyTipsView));
    Game().UI.closeUI(UI::ShopBuyTipsView);

    // Another market closes; then this one does.
    game.push(SC_NATIONAL_WAR_EVENT{Puyang, 3, 0});
    EXPECT_TRUE(game.isOpen(UI::NationalWarShopView));
    // The last value is the time when the event ends. It lies 2 ahead, and the game runs for 5, so
    // the shop has to close by then without being told again.
    game.push(SC_NATIONAL_WAR_EVENT{Zitong, 3, serverTime() + 2});
    game.advance(5);
    EXPECT_FALSE(game.isOpen(UI::NationalWarShopView));
}
