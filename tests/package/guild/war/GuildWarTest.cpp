/*
 * Exercises the guild war from the map down to its shop, boxes, log and phases. The scenarios open
 * one screen each; the tests play through the UI or push server messages, then compare what is
 * shown with the requests sent. The war's phase is shared state: enterPhase changes it by a
 * command, and a screen opened afterwards is built from it. Tests that count requests tell the
 * server to ignore them first, so that no answer refills the data.
 */
#include "package/battle/BattleScreens.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/global/KingData.h"
#include "package/guild/GuildFixture.h"
#include "package/guild/war/GuildWarController.h"
#include "package/guild/war/GuildWarEvents.h"
#include "package/guild/war/GuildWarScreens.h"
#include "package/guild/war/model/GuildWarModel.h"
#include "package/props/PropsScreens.h"
#include "package/shop/ShopController.h"
#include "package/shop/ShopProtocol.h"
#include "package/shop/model/ShopModel.h"
#include "package/task/TaskProtocol.h"
#include "platform/qx/List.h"
#include "platform/qx/StarBar.h"
#include "standin/Server.h"
#include "support/Steps.h"

using namespace guild_test;

namespace {

// The numbers are what the guild_war command takes, so their order matters: Decided is sent as
// "guild_war 3".
enum Phase { Prepared = 1, Fighting, Decided, Closing };

void openMap(TestGame& game) {
    GuildWarController::get().openGuildWarView();
    game.settle();
}

void enterPhase(TestGame& game, Phase phase) {
    runCommand(game, fmt::format("guild_war {}", static_cast<int>(phase)));
}

GuildWarModel& war() {
    return GuildWarController::get().getModel();
}

// Picks an enemy by the stars of his tower, so that the scenarios depend on no fixed player id. It
// needs the foe list to be loaded, and require stops with the star count when no tower matches.
PlayerId foeWithStars(int stars) {
    const GuildWarTower* tower = findBy(war().getGuildWarFoeBattleList(), &GuildWarTower::star, stars);
    require(tower, "no tower with {} stars", stars);
    return tower->player_id;
}

// Builds a won result by hand, with a battle record and three kinds of items, so that the success
// view can open without a fight.
BattleResult wonFight() {
    BattleResult result{make<OneBattleDataVo>()};
    result.battle->parseServerData({.battleId = BattleId("1"), .result = 1, .battleType = BATTLE_TYPE::GuildWar});
    for (const auto& [tid, num] : {std::pair{1, 30000}, {10, 100}, {3, 20}})
        result.items.push_back({.tid = tid, .num = num});
    return result;
}

}  // namespace

SCENARIO(GuildWarView) {
    openMap(game);
}
SCENARIO(GuildWarView, .variant = "own") {
    openMap(game);
    game.tap("btn_switch");
}
SCENARIO(GuildWarView, .variant = "decided") {
    enterPhase(game, Decided);
    openMap(game);
}
SCENARIO(GuildWarView, .variant = "prepared") {
    enterPhase(game, Prepared);
    openMap(game);
}
SCENARIO(GuildWarAttackListView) {
    Game().UI.openUI(UI::GuildWarAttackListView);
}
SCENARIO(GuildWarChallengeInfoView) {
    GuildWarController::get().reqGetFoeGuildBattleInfo(foeWithStars(2));
}
SCENARIO(GuildWarChallengeInfoView, .variant = "ruin") {
    // A tower with no stars gives the ruined look of the same view.
    GuildWarController::get().reqGetFoeGuildBattleInfo(foeWithStars(0));
}
SCENARIO(BattleGuildWarSuccView) {
    GuildWarController::get().openBattleGuildWarSuccView(wonFight());
}
SCENARIO(GuildWarRecordView) {
    GuildWarController::get().reqGetMyGuildBattleInfo(KingData::get().getPlayerId());
}
SCENARIO(GuildWarLogView) {
    GuildWarController::get().reqGetGuildBattleLog(GuildWarLogType::Guild);
}
SCENARIO(GuildWarBattleListView) {
    enterPhase(game, Decided);
    GuildWarController::get().reqGetGuildBattleMatchList();
}
SCENARIO(GuildWarRankView) {
    GuildWarController::get().reqGetGuildBattleRank();
}
SCENARIO(GuildWarAwardListView) {
    Game().UI.openUI(UI::GuildWarAwardListView);
}
SCENARIO(GuildWarBoxListView) {
    enterPhase(game, Decided);
    GuildWarController::get().reqGetGuildBattleBox();
}
SCENARIO(GuildWarBoxListView, .variant = "empty") {
    // No phase is set here, unlike in the scenario above, and the box list comes up empty.
    GuildWarController::get().reqGetGuildBattleBox();
}
SCENARIO(GuildWarShopView) {
    Game().UI.openUI(UI::GuildWarShopView);
}
SCENARIO(GuildWarAchievementView) {
    Game().UI.openUI(UI::GuildWarAchievementView);
}

namespace {

// Finishes a fight that has already been asked for and returns to the map. The battle must have
// begun before it can be skipped, hence the first settle. A failed ASSERT leaves this helper but
// not the test that called it.
void winFight(TestGame& game) {
    game.settle();
    ASSERT_TRUE(BattleController::get().getIsInBattleTime(BATTLE_TYPE::GuildWar));
    BattleController::get().skipBattle(BATTLE_TYPE::GuildWar);
    game.settle();
    tapAndSettle(game, "btn_sure");
}

TEST(GuildWar, AMemberWinsStarsUntilHisChallengesAreUsed) {
    TestGame game;
    tapAndSettle(game, "btn_union");
    tapAndSettle(game, "btn_war");
    // The guild's stars are read at the start, so the later check is on the gain of 2 and not on a
    // fixed total.
    const int ownStars = parseInt(game.text("wt_ownGuild.lab_stars")).value();
    // The bar is looked up again on every call, so no pointer is kept across a fight that may
    // rebuild the map.
    const auto starsLost = [&] { return game.find<StarBar>("wt_tower1.spb_stars")->getValue(); };
    EXPECT_EQ(starsLost(), 0);

    tapAndSettle(game, "wt_tower1.img_tower");
    tapAndSettle(game, "btn_level2");
    winFight(game);
    EXPECT_EQ(starsLost(), 2);
    EXPECT_EQ(game.text("wt_ownGuild.lab_stars"), std::to_string(ownStars + 2));

    tapAndSettle(game, "wt_tower1.img_tower");
    // The second level has given its two stars, so it is refused and costs no challenge. The first
    // level still yields one, which brings the tower from 2 to 3.
    tapAndSettle(game, "btn_level2");
    EXPECT_TRUE(game.shows("Those stars are won already"));
    tapAndSettle(game, "btn_level1");
    winFight(game);
    EXPECT_EQ(starsLost(), 3);

    tapAndSettle(game, "wt_tower2.img_tower");
    tapAndSettle(game, "btn_level1");
    EXPECT_TRUE(game.shows("You have no challenge left"));
    // Two fights make two requests; the attack on won stars and the one without a challenge never
    // reach the server.
    EXPECT_EQ(game.sent<CS_CHALLENGE_FOE_GUILD>().size(), 2u);
}

TEST(GuildWar, AMemberOpensOneBoxWhenTheWarIsDecided) {
    TestGame game;
    openMap(game);
    // The phase changes while the map is open, so the red dot must appear on a screen that is
    // already there.
    enterPhase(game, Decided);
    EXPECT_TRUE(hasRedDot(game.find("btn_boxes")));
    tapAndSettle(game, "btn_boxes");
    tapAndSettle(game, "img_box");
    EXPECT_EQ(game.text("lab_time"), "You have opened your box");
    EXPECT_TRUE(Game().UI.isTopingUI(UI::GetItemView));
    // The prize window has to lie on top of the list, so the box beneath it can't be reached.
    EXPECT_FALSE(TestGame::reach(game.find("img_box"))) << "the list covers its prize";
    Game().UI.closeUI(UI::GetItemView);
    game.advance(3);
    // Another box is tapped after the first is opened. The count below stays at one, so the client
    // itself holds back the second request.
    tapAndSettle(game, "img_box", 1);
    EXPECT_EQ(game.sent<CS_OPEN_GUILD_BATTLE_BOX>().size(), 1u);
}

TEST(GuildWar, ADefenceIsWatchedAgain) {
    TestGame game;
    openMap(game);
    // The switch turns the map to the player's own guild, whose towers offer a replay of a
    // defence.
    tapAndSettle(game, "btn_switch");
    tapAndSettle(game, "wt_tower1.img_tower");
    tapAndSettle(game, "btn_look");
    EXPECT_TRUE(game.isOpen(UI::BattleScene));
}

TEST(GuildWar, AFeatIsClaimedAndTheShopSells) {
    TestGame game;
    openMap(game);
    EXPECT_TRUE(hasRedDot(game.find("btn_feats")));
    tapAndSettle(game, "btn_feats");
    tapAndSettle(game, "btn_claim");
    EXPECT_EQ(game.lastSent<CS_TASK_COMMIT>(), R"({"taskId":4013})");
    // Whatever the claim has put over the form must go before its close button can be tapped.
    uncover(game, "wt_form.btn_close");
    tapAndSettle(game, "wt_form.btn_close");

    EXPECT_TRUE(hasRedDot(game.find("btn_shop")));
    tapAndSettle(game, "btn_shop");
    // Opening the shop is enough to clear its red dot; nothing has to be bought.
    EXPECT_FALSE(ShopController::get().getModel().getGuildWarShopRed());
    // Goods one level ahead show, and wait.
    const auto goods = game.find<List>("pgv1");
    EXPECT_EQ(goods->getItemCount(), 6);
    game.tap(goods->getItem(5));
    game.settle();
    EXPECT_TRUE(game.shows("Needs shop level 4"));
    game.tap(goods->getItem(0));
    game.settle();
    tapAndSettle(game, "btn_buy");
    EXPECT_EQ(game.lastSent<CS_SHOP_BUY>(), R"({"shopId":25,"goodsId":1,"count":1})");
}

TEST(GuildWar, ItsPhasesFollowTheClock) {
    TestGame game;
    constexpr Seconds kClosing = 14400;
    using enum GuildWarStatus;
    // The names here are those of GuildWarStatus, which hide the Phase values of the same name.
    // State 3 covers three statuses, split by the time left: 14401 seconds is still Decided, 14400
    // down to 0 is Closing, and a negative rest is Over.
    for (const auto& [state, left, status] : {std::tuple{0, Seconds{50}, None},
                                              {1, 50, Prepared},
                                              {2, 50, Fighting},
                                              {3, kClosing + 1, Decided},
                                              {3, kClosing, Closing},
                                              {3, 0, Closing},
                                              {3, -1, Over}}) {
        // The model takes the moment when the state ends, not a duration, so the rest is added to
        // the server's clock.
        war().updateGuildWarStateData(state, serverTime() + left);
        EXPECT_EQ(war().getGuildWarStatus(), status) << state << " " << left;
    }
}

TEST(GuildWar, ANewWarAsksForItsMapEachTimeAndALaterPhaseOnce) {
    TestGame game;
    // Without an answer the foe list stays as the push leaves it, and its clearing can be seen.
    game.server().ignore<CS_GET_GUILD_BATTLE_INFO>();
    game.clearSent();
    // Pushes one state and returns how many map requests that push alone caused.
    const auto asked = [&](int state) {
        game.clearSent();
        game.push(SC_CROSS_GUILD_BATTLE_STATE{state, serverTime() + 100});
        return game.sent<CS_GET_GUILD_BATTLE_INFO>().size();
    };
    EXPECT_EQ(asked(2), 0u);
    EXPECT_FALSE(war().getGuildWarFoeBattleList().empty());
    // State 1 starts a new war: the old towers are dropped and the map is asked for, even when the
    // same state comes twice. State 2 asks on the change from 1 and stays quiet when repeated.
    EXPECT_EQ(asked(1), 1u);
    EXPECT_TRUE(war().getGuildWarFoeBattleList().empty());
    EXPECT_EQ(asked(1), 1u);
    EXPECT_EQ(asked(2), 1u);
    EXPECT_EQ(asked(2), 0u);
}

TEST(GuildWar, ItsDataOutliveTheGuildButNotTheLink) {
    TestGame game;
    game.push(SC_GUILD_QUIT{1});
    EXPECT_FALSE(war().getGuildWarFoeBattleList().empty());
    // The request has to be ignored before the links are cut, or a reconnect could fill the list
    // again before it is checked.
    game.server().ignore<CS_GET_GUILD_BATTLE_INFO>();
    game.server().cutLinks();
    game.settle();
    EXPECT_TRUE(war().getGuildWarFoeBattleList().empty());
}

TEST(GuildWar, TheMapAsksAgainWhenItsCountdownEndsLate) {
    TestGame game;
    enterPhase(game, Decided);
    openMap(game);
    // The given seconds are what is left until Decided turns into Closing, which happens 14400
    // seconds before the state ends. The event hands the new end to the open map, and the sent
    // list is cleared after it, so that only requests made by the countdown count.
    const auto askedAfter = [&](Seconds left, double wait) {
        game.push(SC_CROSS_GUILD_BATTLE_STATE{3, serverTime() + 14400 + left});
        fireGlobalEvent(Event::GuildWarUpdateInfo);
        game.server().ignore<CS_GET_GUILD_BATTLE_INFO>();
        game.clearSent();
        game.jump(wait);
        game.advance(3);
        return game.sent<CS_GET_GUILD_BATTLE_INFO>().size();
    };
    // With 5 seconds left, a jump of 8 lands 3 seconds past the end and the map asks once. With -5
    // the phase had turned before the push, so there is no countdown to end and no request.
    EXPECT_EQ(askedAfter(5, 8), 1u);
    EXPECT_EQ(askedAfter(-5, 1), 0u);
}

TEST(GuildWar, ItsLogShowsStarsAndChangesTabsWithTheAnswer) {
    TestGame game;
    game.push(SC_GET_GUILD_BATTLE_LOG{GuildWarLogType::Guild, {{5, TextId{17001}, {"Ann", "Bo", "2", "", "", "7"}}}});
    game.settle();
    const std::string markup = game.find<RichLabel>("rlab_text")->getText();
    std::size_t stars = 0;
    // The stars are images inside the markup, so they are counted by their tags. Each search
    // starts one character past the last hit, or it would find the same tag forever.
    for (std::size_t at = markup.find("<image"); at != std::string::npos; at = markup.find("<image", at + 1)) ++stars;
    EXPECT_EQ(stars, 3u);

    game.server().ignore<CS_GET_GUILD_BATTLE_LOG>();
    // The tap sends the request but leaves the old tab's text in place. The answer for Own, which
    // has no entries, is what changes the tab and hides the text.
    tapAndSettle(game, "sc_tab2");
    EXPECT_TRUE(game.isVisible("rlab_text"));
    game.push(SC_GET_GUILD_BATTLE_LOG{GuildWarLogType::Own});
    game.settle();
    EXPECT_FALSE(game.isVisible("rlab_text"));
    EXPECT_EQ(game.sent<CS_GET_GUILD_BATTLE_LOG>().size(), 1u);
}

}  // namespace
