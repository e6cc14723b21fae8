#include "core/utils/ServerClock.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleProtocol.h"
#include "package/battle/BattleScreens.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/mergeserver/MergeServerController.h"
#include "package/mergeserver/MergeServerScreens.h"
#include "package/mergeserver/MergeServerTables.h"
#include "package/mergeserver/model/MergeServerModel.h"
#include "platform/device/KeyValueStore.h"
#include "standin/Deployment.h"
#include "standin/Server.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using testing::ElementsAre;
using testing::HasSubstr;

namespace {

// The partner is three above the player's own server, which makes it the fourth on the map: the
// tests reach it through wt_ser4 and the own server through wt_ser1.
constexpr int kOwn = standin::kServerId, kPartner = kOwn + 3;
// The number itself goes into the command, so Complete is sent as "merge_battle 2". A new entry in
// the middle would change what the later ones ask for.
enum Command { GiveFight = 1, Complete, End, Begin };

const TestOptions kContests{.season = Season::Contests};

MergeServerModel& war() {
    return MergeServerController::get().getModel();
}

void run(TestGame& game, Command command) {
    runCommand(game, fmt::format("merge_battle {}", static_cast<int>(command)));
}

void openMap(TestGame& game) {
    MergeServerController::get().openMergeView();
    game.settle();
}

void openRoad(TestGame& game) {
    openMap(game);
    Game().UI.openUI(UI::MergeServerStageView, {kPartner});
    game.settle();
}

// City 2 is the one marked as next at the start, so a tap on it opens its list of defenders, while
// cities 3 and 7 would only give a refusal.
void openCity(TestGame& game) {
    openRoad(game);
    tapAndSettle(game, "img_cityIcon2");
}

// Places count from 1 and list rows from 0, so place 3 is the button in row 2.
void openDefender(TestGame& game, int place) {
    openCity(game);
    tapAndSettle(game, "pgv_playerList.btn_fight", place - 1);
}

BattleResult wonFight() {
    BattleResult result;
    for (const auto& [tid, num] : {std::pair{1, 30000}, {51, 70}, {11003, 2}})
        result.items.push_back({.tid = tid, .num = num});
    result.attrs = {{static_cast<int>(RESULT_ATTR_KEY::MergeServerId), kPartner}};
    return result;
}

// All cities get the same state. A smaller count leaves a gap at the end: 9 fills positions 1 to 9
// and sends no city 10.
SC_GET_MERGE_BATTLE_LINE_INFO_BY_SERVER lineOf(int server, int partner, MergeCityState state, int cities = 10) {
    SC_GET_MERGE_BATTLE_LINE_INFO_BY_SERVER info{server, {partner}, {}, {0}};
    for (int pos = 1; pos <= cities; ++pos) info.cities.push_back({.pos = pos, .state = state});
    return info;
}

}  // namespace

SCENARIO(MergeServerView, .season = Season::Contests) {
    openMap(game);
}
SCENARIO(MergeServerEnterView, .season = Season::Contests) {
    openMap(game);
    game.tap("wt_ser4");
}
SCENARIO(MergeServerStageView, .season = Season::Contests) {
    openRoad(game);
}
// The line has to be complete before the road opens, because the stage view shows a new link as it
// comes up.
SCENARIO(MergeServerStageView, .variant = "linked", .season = Season::Contests) {
    run(game, Complete);
    openRoad(game);
}
SCENARIO(MergeServerProgress, .season = Season::Contests) {
    openRoad(game);
    game.tap("btn_progress");
}
SCENARIO(MergeServerPointView, .season = Season::Contests) {
    openCity(game);
}
SCENARIO(MergeServerEnemyView, .season = Season::Contests) {
    openDefender(game, 1);
}
// The same button leads to a different view here: place 3 brings up the new enemy view, place 1
// the one above.
SCENARIO(MergeServerNewEnemyView, .season = Season::Contests) {
    openDefender(game, 3);
}
SCENARIO(MergeServerOvervview, .season = Season::Contests) {
    openMap(game);
    game.tap("btn_detail");
}
SCENARIO(MergeServerOvervview, .variant = "awards", .season = Season::Contests) {
    openMap(game);
    tapAndSettle(game, "btn_detail");
    game.tap("sc_tab2");
}
SCENARIO(MergeServerRankView, .season = Season::Contests) {
    openRoad(game);
    game.tap("btn_fightRank");
}
SCENARIO(MergeServerLogView, .season = Season::Contests) {
    MergeServerController::get().reqGetMergeBattleLog(GuildWarLogType::Guild);
}
SCENARIO(MergeServerDefRecrodView, .season = Season::Contests) {
    openMap(game);
    MergeServerController::get().reqGetMergeBattlePlayerDefenceInfo(kPartner, 2, 2);
}
SCENARIO(MergeServerTipsView, .season = Season::Contests) {
    openRoad(game);
    game.tap("wt_middleNode");
    game.advance(3);
}
SCENARIO(MergeServerTipsView, .variant = "met", .season = Season::Contests) {
    openRoad(game);
    game.tap("wt_middleNode");
    game.advance(12);
}
SCENARIO(BattleMergeServerSuccView, .season = Season::Contests) {
    MergeServerController::get().openBattleMergeServerSuccView(wonFight());
}
SCENARIO(MergeServiewShopView, .season = Season::Contests) {
    MergeServerController::get().openMergeShop();
}

TEST(MergeServer, FromTheCityToAVictoryAndBackToALineThatHasMovedOn) {
    TestGame game(kContests);
    tapAndSettle(game, "btn_mergeSever");
    tapAndSettle(game, "wt_ser2");
    EXPECT_TRUE(game.shows("Your server is not paired with this one"));
    tapAndSettle(game, "wt_ser1");
    EXPECT_TRUE(game.shows("This is your own server"));
    tapAndSettle(game, "wt_ser4");
    tapAndSettle(game, "btn_enter");
    EXPECT_FALSE(game.isOpen(UI::MergeServerEnterView));

    // Drops the requests made on the way in, so the empty list below speaks for the taps on cities
    // 3 and 7 alone: a refused city must not ask for its defenders.
    game.clearSent();
    tapAndSettle(game, "img_cityIcon3");
    EXPECT_TRUE(game.shows("This city is still closed"));
    tapAndSettle(game, "img_cityIcon7");
    EXPECT_TRUE(game.shows("Only the other server attacks this half"));
    EXPECT_TRUE(game.sent<CS_GET_MERGE_BATTLE_POS_INFO>().empty());
    EXPECT_TRUE(game.isVisible("img_cityIcon2.img_next"));
    tapAndSettle(game, "img_cityIcon2");

    // The leader is marked, so the player is asked first.
    tapAndSettle(game, "pgv_playerList.btn_fight");
    tapAndSettle(game, "wt_panel.btn_fight");
    confirm(game);
    tapAndSettle(game, "btn_battle");
    // The id is the city, 2, and not the place of the defender, who stands in the first row.
    // Doubled braces give single ones, so only the target is filled in.
    EXPECT_EQ(game.lastSent<CS_BATTLE>(),
              fmt::format(R"({{"battleType":37,"id":2,"target":"{}","skipType":1}})", kPartner));
    EXPECT_FALSE(game.isOpen(UI::MergeServerPointView));
    // The success view does not follow at once, so the test waits for it. The ASSERT stops here if
    // it never comes, as the later taps would have nothing to hit.
    BattleController::get().skipBattle(BATTLE_TYPE::MergeServer);
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::BattleMergeServerSuccView); }));
    game.advance(2);
    tapAndSettle(game, "btn_back");

    ASSERT_TRUE(game.isOpen(UI::MergeServerStageView));
    EXPECT_FALSE(game.isVisible("img_cityIcon2.img_next"));
    EXPECT_TRUE(game.isVisible("img_cityIcon3.img_next"));
    EXPECT_EQ(game.text("lab_fightCount"), "Fights left: 0/1");

    tapAndSettle(game, "img_cityIcon3");
    tapAndSettle(game, "pgv_playerList.btn_fight", 1);
    tapAndSettle(game, "wt_panel.btn_fight");
    EXPECT_TRUE(game.shows("You have no challenge left"));

    run(game, End);
    game.settle();
    EXPECT_FALSE(game.isOpen(UI::MergeServerStageView));
}

TEST(MergeServer, WhichServersARequestNamesDependsOnTheDefender) {
    TestGame game(kContests);
    openRoad(game);
    // Neither of the two servers is the player's own.
    constexpr int kElsewhere = kOwn + 7;
    // Place 2 is sent first, so the check on the place proves that the list sorts its rows: row 0
    // must ask for place 1.
    game.push(SC_GET_MERGE_BATTLE_POS_INFO{
        2, {{2, "Second", kElsewhere, 90, 1, 1, 2}, {1, "First", kElsewhere, 90, 1, 1, 0}}});
    game.settle();
    struct Case {
        int row, target, record;
    };
    // The two defenders differ only in place, name and last value. The first, with 0, is fought on
    // the partner's server and has his record on his own; for the second, with 2, it is the other
    // way round.
    for (const auto& [row, target, record] : {Case{0, kPartner, kElsewhere}, Case{1, kElsewhere, kPartner}}) {
        tapAndSettle(game, "pgv_playerList.btn_fight", row);
        EXPECT_EQ(game.sent<CS_GET_MERGE_BATTLE_PLAYER_INFO>().back().place, row + 1) << "they are in order";
        game.find("rlab_record")->fireEvent(WidgetEvent::ElementClicked);
        game.settle();
        EXPECT_EQ(game.sent<CS_GET_MERGE_BATTLE_PLAYER_DEFENCE_INFO>().back().recordServerId, record);
        Game().UI.closeUI(UI::MergeServerDefRecrodView);
        tapAndSettle(game, "wt_panel.btn_fight");
        // With no answer no battle starts, and the loop can go on to the other defender. The
        // request is still recorded for the check.
        game.server().ignore<CS_BATTLE>();
        tapAndSettle(game, "btn_battle");
        EXPECT_EQ(game.sent<CS_BATTLE>().back().target, toText(target));
        game.push(SC_GET_MERGE_BATTLE_POS_INFO{
            2, {{1, "First", kElsewhere, 90, 1, 1, 0}, {2, "Second", kElsewhere, 90, 1, 1, 2}}});
        game.settle();
    }
}

TEST(MergeServer, ALineIsCompleteWhenEachCityIsHeldAndItLeadsToThePartner) {
    TestGame game(kContests);
    openMap(game);
    game.push(lineOf(kOwn, kPartner, MergeCityState::Taken, 9));
    EXPECT_FALSE(war().isInterchange(kPartner));
    const auto change = [&game](MergeCityState state, int pos = 10) {
        game.push(SC_UPDATE_MERGE_BATTLE_POS_STATE{{{kOwn, kPartner, pos, state}}});
    };
    // A lost city completes the line just as a taken one does, and the same message sent twice
    // must not spoil that.
    change(MergeCityState::Lost);
    change(MergeCityState::Lost);
    EXPECT_TRUE(war().isInterchange(kPartner));
    change(MergeCityState::Contested, 4);
    EXPECT_FALSE(war().isInterchange(kPartner)) << "it is no longer held";
    change(MergeCityState::Taken, 4);
    // Position 11 lies beyond the ten cities of a line and must leave it complete.
    change(MergeCityState::Taken, 11);
    EXPECT_TRUE(war().isInterchange(kPartner));
    // All ten cities are taken here, but the line leads to a server that is not the partner, so it
    // does not count.
    game.push(lineOf(kOwn, kPartner + 1, MergeCityState::Taken));
    EXPECT_FALSE(war().isInterchange(kPartner + 1));
    EXPECT_EQ(war().getOwnLine(kPartner)->getPosByIndex(10)->progress, 3);
}

TEST(MergeServer, OneAnswerMayHoldSeveralLines) {
    TestGame game(kContests);
    auto info = lineOf(kOwn, kPartner, MergeCityState::Taken);
    info.lineIds.push_back(kPartner + 1);
    info.buffPoints.push_back(70);
    // The cities of all lines come in one flat list: the first ten belong to the first id in
    // lineIds, the next ten to the second. The eleventh entry is thus position 1 of the second
    // line. The buff points follow the order of the ids, one for each line.
    for (MergeCity city : lineOf(kOwn, kPartner, MergeCityState::Contested).cities) {
        // A maximum of 0 is not taken over: the line reports 3 for it below.
        city.maxProgress = 0;
        info.cities.push_back(city);
    }
    game.push(info);
    EXPECT_EQ(war().getOwnLine(kPartner)->getPosByIndex(10)->state, MergeCityState::Taken);
    const MergeServerLineVo* second = war().getOwnLine(kPartner + 1);
    EXPECT_EQ(second->getPosByIndex(1)->state, MergeCityState::Contested);
    EXPECT_EQ(second->getPosByIndex(1)->maxProgress, 3);
    EXPECT_EQ(second->getBuffPoint(), 70);
    EXPECT_FALSE(second->isNext(6)) << "the partner's half";
}

TEST(MergeServer, ServersCountFromThePlayersOwn) {
    TestGame game(kContests);
    // The servers arrive out of order and are read back sorted by id. The own server gets index 1
    // and the others count on from 2 in that order. An id that is not in the list also gives 2, so
    // this index alone does not prove that a server is known.
    game.push(SC_GET_MERGE_BATTLE_SERVER_LIST{{{kOwn + 1, 0, 1, 0}, {kOwn - 1, 0, 1, 0}, {kOwn, 0, 1, 0}}});
    EXPECT_THAT(mapped(war().getServerList(), &MergeServerRecord::ser), ElementsAre(kOwn - 1, kOwn, kOwn + 1));
    EXPECT_EQ(war().getServerIndex(kOwn - 1), 2);
    EXPECT_EQ(war().getServerIndex(kOwn), 1);
    EXPECT_EQ(war().getServerIndex(kOwn + 1), 3);
    EXPECT_EQ(war().getServerIndex(5), 2) << "an unknown one";
}

TEST(MergeServer, BuffPointsCompleteLevels) {
    TestGame game(kContests);
    // Two levels of its own keep the expected numbers apart from the game's table. The points are
    // totals: level 2 needs 300 in all, not 300 more.
    game.setTable("merge_battle_buff_config",
                  R"({"1": {"buff_exp": 100, "buff_id": 98701}, "2": {"buff_exp": 300, "buff_id": 98702}})");
    const auto levelOf = [](Amount points) {
        const MergeBuffProgress progress = MergeServerModel::getBuffLvByPoint(points);
        return std::tuple(progress.level, progress.row.key(), progress.minExp, progress.isMax);
    };
    EXPECT_EQ(levelOf(0), std::tuple(0, 1, 0, false));
    // The row is the level now being filled: 100 points complete level 1 and already give row 2,
    // starting at 100. At 300 there is no further row, so row and start stay and isMax says that
    // the last level is complete.
    EXPECT_EQ(levelOf(100), std::tuple(1, 2, 100, false));
    EXPECT_EQ(levelOf(299), std::tuple(1, 2, 100, false));
    EXPECT_EQ(levelOf(300), std::tuple(2, 2, 100, true));
    EXPECT_EQ(levelOf(900), std::tuple(2, 2, 100, true));

    openDefender(game, 2);
    // Both numbers count from the start of the level: 150 points make 150 - 100 = 50 out of 300 -
    // 100 = 200.
    EXPECT_EQ(game.text("lab_buffExp"), "50/200");
    EXPECT_TRUE(game.isVisible("wt_gain"));
    // 450 points lie past the last level, and 450 - 100 = 350 is shown without a cap.
    game.push(SC_GET_MERGE_BATTLE_LINE_INFO_BY_SERVER{kOwn, {kPartner}, {}, {450}});
    game.push(SC_GET_MERGE_BATTLE_PLAYER_INFO{.formation = 1});
    EXPECT_EQ(game.text("lab_buffExp"), "350/200") << "the count goes on, the bar is full";
    EXPECT_FALSE(game.isVisible("wt_gain"));
}

TEST(MergeServer, TheBattleEndsByTheClock) {
    TestGame game(kContests);
    openMap(game);
    // The end lies 2 ahead and the game then runs for 5, so the state has to change with no
    // further message from the server.
    game.push(SC_GET_MERGE_BATTLE_STATE{MergeState::Battling, serverTime() + 2});
    EXPECT_THAT(game.text("lab_state"), HasSubstr("Ends in"));
    game.advance(5);
    EXPECT_EQ(game.text("lab_state"), "Ended");
    EXPECT_EQ(war().getTimeStr(), "00:00:00");
    tapAndSettle(game, "wt_ser4");
    EXPECT_TRUE(game.shows("The battle is not running"));
    EXPECT_FALSE(game.isOpen(UI::MergeServerEnterView));
    tapAndSettle(game, "btn_shop");
    EXPECT_TRUE(game.isOpen(UI::MergeServiewShopView)) << "it stays open longer";

    MergeServerController::get().openBattleMergeServerSuccView(wonFight());
    game.settle();
    tapAndSettle(game, "btn_back");
    EXPECT_FALSE(game.isOpen(UI::MergeServerStageView)) << "there is no line to go back to";

    game.push(SC_GET_MERGE_BATTLE_STATE{});
    // The open map has to go first. Otherwise the last check would find that one and say nothing
    // about whether openMergeView() refuses.
    Game().UI.closeUI(UI::MergeServerView);
    MergeServerController::get().openMergeView();
    EXPECT_FALSE(game.isOpen(UI::MergeServerView));
}

TEST(MergeServer, ANewLinkFlaresUpOnceOnADevice) {
    TestGame game(kContests);
    run(game, Complete);
    // Completing the line does not set the mark yet; opening the stage view does. The key ends in
    // the partner's id, so each partner has a mark of its own.
    EXPECT_EQ(KeyValueStore::get().getIntegerForKey(fmt::format("mergeServer{}", kPartner)), 0);
    openRoad(game);
    EXPECT_EQ(KeyValueStore::get().getIntegerForKey(fmt::format("mergeServer{}", kPartner)), 1);
    EXPECT_FALSE(game.isVisible("img_middle"));
    EXPECT_TRUE(game.isVisible("wt_effect"));
    game.push(SC_UPDATE_MERGE_BATTLE_POS_STATE{{{kOwn, kPartner, 6, MergeCityState::Contested}}});
    EXPECT_TRUE(game.isVisible("img_middle")) << "the link is lost with a city";
}

TEST(MergeServer, TheLogChangesItsTabWithTheAnswer) {
    TestGame game(kContests);
    openRoad(game);
    tapAndSettle(game, "btn_fightRecord");
    EXPECT_FALSE(game.isVisible("rlab_text")) << "the player has not fought yet";
    tapAndSettle(game, "sc_tab1");
    // One request comes from opening the log and one from the tab. The second tap on the tab that
    // is already chosen must not add a third.
    EXPECT_EQ(game.sent<CS_GET_MERGE_BATTLE_LOG>().size(), 2u);
    EXPECT_TRUE(game.isVisible("rlab_text"));
    tapAndSettle(game, "sc_tab1");
    EXPECT_EQ(game.sent<CS_GET_MERGE_BATTLE_LOG>().size(), 2u);
}

TEST(MergeServer, TheShopComesBackAfterTheHeroWhomItSells) {
    TestGame game(kContests);
    MergeServerController::get().openMergeShop();
    game.settle();
    tapAndSettle(game, "wt_prop");
    ASSERT_TRUE(game.isOpen(UI::HeroView));
    EXPECT_FALSE(game.isOpen(UI::MergeServiewShopView));
    Game().UI.closeUI(UI::HeroView);
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::MergeServiewShopView));
}
