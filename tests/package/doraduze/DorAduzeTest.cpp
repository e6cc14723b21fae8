#include "core/config/Lang.h"
#include "core/utils/ServerClock.h"
#include "package/battle/BattleScreens.h"
#include "package/champion/ChampionScreens.h"
#include "package/doraduze/DorAduzeController.h"
#include "package/doraduze/DorAduzeEvents.h"
#include "package/doraduze/model/DorAduzeModel.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/funcopen/FuncOpenProtocol.h"
#include "package/global/GameData.h"
#include "standin/Deployment.h"
#include "standin/Server.h"
#include "support/EventLog.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using namespace DorAduzeDefine;
using testing::HasSubstr;

namespace {

const TestOptions kContests{.season = Season::Contests};

DorAduzeModel& war() {
    return DorAduzeController::get().getModel();
}

/// Without a war of its own, the stand-in does not answer the request for the details.
void enterStage(TestGame& game, Stage stage) {
    // The stage ends 600 seconds from now, which the timer test reads as "10m".
    game.push(SC_PUSH_HZ_STAGE{stage, serverTime() + 600});
}

TEST(DorAduze, TheTaskGuideSaysWhatAStageAsksFor) {
    TestGame game;
    const auto state = [](std::string_view part = "times") {
        const std::optional<FeatureState> known = DorAduzeController::get().getDorAduzeState();
        if (!known) return std::string("none");
        // The number and the count are joined without a space, so state 1 with "(0/1)" reads
        // "1(0/1)", and a stage without a count leaves the bare number, such as "2".
        return part == "times" ? fmt::format("{}{}", static_cast<int>(known->state), known->times)
                               : lang(known->notice);
    };
    EXPECT_EQ(state(), "none");
    enterStage(game, Stage::Sign);
    EXPECT_EQ(state(), "1(0/1)");
    game.push(SC_GET_HZ_SIGN_UP_STAGE_INFO{1});
    EXPECT_EQ(state(), "2(1/1)");
    enterStage(game, Stage::Match);
    EXPECT_EQ(state(), "2");
    enterStage(game, Stage::Prepare);
    EXPECT_EQ(state("notice"), "Not taking part");
    game.push(SC_HZ_JOIN_TEAM{2, 0});
    EXPECT_EQ(state(), "1(0/1)");
    // Only the second number differs from the push before; it moves the count from 0 to 1 while
    // the state stays 1.
    game.push(SC_HZ_JOIN_TEAM{2, 1});
    EXPECT_EQ(state(), "1(1/1)");
    enterStage(game, Stage::March);
    EXPECT_EQ(state(), "2");
    enterStage(game, Stage::Battle);
    EXPECT_EQ(state(), "1");
    enterStage(game, Stage::End);
    EXPECT_EQ(state(), "3(1/1)");
}

TEST(DorAduze, ItsRedDotFollowsWhatThePlayerCanDo) {
    TestGame game;
    const auto isRed = [] { return war().getDorAduzeRed(); };
    EXPECT_FALSE(isRed());
    enterStage(game, Stage::Sign);
    EXPECT_TRUE(isRed());
    // The entry carries no state here, which puts the dot out although the stage still asks for a
    // sign-up. It must be switched on again below, or the check after the sign-up would pass for
    // the wrong reason.
    game.push(SC_UPDATE_MODULE_LIST{{{.id = Func_ID_DorAduze}}});
    EXPECT_FALSE(isRed());
    game.push(SC_UPDATE_MODULE_LIST{{{.id = Func_ID_DorAduze, .state = 1}}});
    game.push(SC_GET_HZ_SIGN_UP_STAGE_INFO{1});
    EXPECT_FALSE(isRed());

    game.push(SC_HZ_RED_LIST{{RED_ID::No_JoinTeam}});
    EXPECT_FALSE(isRed());
    enterStage(game, Stage::Prepare);
    EXPECT_TRUE(isRed());
    // An empty list does not put the dot out: in Prepare it stays lit until a team is joined.
    game.push(SC_HZ_RED_LIST{});
    EXPECT_TRUE(isRed());
    game.push(SC_HZ_JOIN_TEAM{1, 1});
    EXPECT_FALSE(isRed());
    game.push(SC_HZ_JOIN_TEAM{0, 1});
    EXPECT_TRUE(isRed());

    // The side is known only once the coins have come, and an award waits even after the war.
    enterStage(game, Stage::Battle);
    game.push(SC_UPDATE_HZ_GUESS_STAGE{DorAduze_Battle_Stage::GUESS, 1, serverTime() + 60});
    EXPECT_FALSE(isRed());
    // Player "0" means that no side has been chosen, so the dot lights; "7001" below is a choice
    // and puts it out, though 90 coins are left.
    game.push(SC_GET_HZ_MY_GUESS_COIN{100, PlayerId("0")});
    EXPECT_TRUE(isRed());
    game.push(SC_GET_HZ_MY_GUESS_COIN{90, PlayerId("7001")});
    EXPECT_FALSE(isRed());
    game.push(SC_HZ_RED_LIST{{RED_ID::Trips_Award}});
    enterStage(game, Stage::End);
    EXPECT_TRUE(isRed());
    // An answer of 0 claims nothing and leaves the award waiting; only the 1 below clears it.
    game.push(SC_GET_HZ_HAPPY_ENCOUNTER_REWARD{0});
    EXPECT_TRUE(isRed());
    game.push(SC_GET_HZ_HAPPY_ENCOUNTER_REWARD{1});
    EXPECT_FALSE(isRed());
}

TEST(DorAduze, TheOwnServerComesFirstAndTheChosenPlayerOnTheLeft) {
    TestGame game;
    const int own = war().getServerId();
    const Heard situations(Event::Update_Battle_SituationInfo);
    // The other server is named first, so the paired numbers must change places along with the
    // ids: 31, 24 puts 24 first, and 9, 5 puts 9 second.
    SC_GET_HZ_BATTLE_INFO_BY_TROOP route{1, own + 1, own, 31, 24, 9, 5};
    game.push(route);
    EXPECT_EQ(situations.last().server_id_1, own);
    EXPECT_EQ(situations.last().max_team_1, 24);
    EXPECT_EQ(situations.last().surplus_team_2, 9);

    DorAduzeBattleInfoVo fight;
    fight.player1.player_info.player_id = PlayerId("1");
    fight.player2.player_info.player_id = PlayerId("2");
    // Player "3" is in neither place and still sees player 2 on the left, so not being player 1 is
    // enough to swap the sides.
    for (const auto& [player, left] : {std::pair{"1", "1"}, {"2", "2"}, {"3", "2"}})
        EXPECT_EQ(fight.seenBy(PlayerId(player)).player1.player_info.player_id.value, left);

    EXPECT_EQ(war().getServerName(), "[S1]");
    EXPECT_EQ(war().getVsServerName(own + 1), "[S2]");
    EXPECT_EQ(war().getVsServerName(FAKE_VS_SERVERID), "[Rebels]");
    enterStage(game, Stage::Match);
    EXPECT_FALSE(war().getIsEmptyVs());
    enterStage(game, Stage::Prepare);
    EXPECT_TRUE(war().getIsEmptyVs());
}

TEST(DorAduze, TheTimerCountsDownTheMarchAndUpTheBattle) {
    TestGame game;
    EXPECT_EQ(war().getUITimeStr(), "");
    enterStage(game, Stage::March);
    EXPECT_TRUE(war().getIsShow());
    EXPECT_EQ(war().getUITimeStr(), "March: 10m");
    // 900 seconds run past the 600 of the stage; the countdown stops at zero instead of going
    // negative.
    game.jump(900);
    EXPECT_EQ(war().getUITimeStr(), "March: 0s");
    enterStage(game, Stage::Battle);
    EXPECT_EQ(war().getUITimeStr(), "Battle: 0s");
    // The battle counts up from its start time, and 7200 seconds ago reads as two hours.
    game.push(SC_GET_HZ_BATTLE_STAGE_INFO{.start_time = serverTime() - 7200});
    EXPECT_EQ(war().getUITimeStr(), "Battle: 2h");
}

TEST(DorAduze, AnEncounterTellsWhatItBrought) {
    TestGame game;
    DorAduzeTripsVo find{0, serverTime(), {}};
    EXPECT_EQ(find.getContentStr().second, "A quiet stretch of road.");
    find.id = 1;
    find.item_list = {{.tid = 1, .num = 500}, {.tid = 3, .num = 20}};
    // The match spans the end of one item and the start of the next, so it proves that the comma
    // stands outside the coloured parts.
    EXPECT_THAT(find.getContentStr().second, HasSubstr("×500</font>, <font"));
}

TEST(DorAduze, AYoungServerHasNoWar) {
    TestGame game;
    GameData::get().openTime = serverTime();
    DorAduzeController::get().openDorAduzeView();
    game.settle();
    EXPECT_TRUE(game.shows("too young"));
}

TEST(DorAduze, TheGameMasterLeadsThroughAWar) {
    TestGame game(kContests);
    const Heard changes(Event::Update_DorAduze_Info);
    EXPECT_TRUE(war().getDorAduzeVo().is(Stage::Sign));
    DorAduzeController::get().reqSign();
    game.settle();
    EXPECT_TRUE(war().getDorAduzeVo().isSign);
    runCommand(game, "doraduze 3");
    EXPECT_TRUE(war().getFormationRed());
    // This has to listen before the request goes out, because the answer arrives as this event.
    const Heard camps(Event::Update_DorAduze_Camp);
    DorAduzeController::get().reqTeamInfo(1);
    game.settle();
    EXPECT_EQ(camps.last().num, 70);
    EXPECT_EQ(std::ssize(camps.last().list), Camp_Num_Per_Page);
    DorAduzeController::get().reqJoinTeam(1);
    game.settle();
    EXPECT_EQ(war().getDorAduzeVo().joinTeamId, 1);

    runCommand(game, "doraduze next");
    game.advance(60);
    EXPECT_TRUE(war().getHaveTripsAward());
    runCommand(game, "doraduze next");
    EXPECT_TRUE(game.isOpen(UI::ActivitySignView));
    EXPECT_TRUE(war().getDorAduzeRed());
    // The 70 teams counted above have become 71 with the player's own.
    EXPECT_EQ(changes.last().battle_list.at(1).my_team_num, 71);
    runCommand(game, "doraduze next");
    runCommand(game, "doraduze next");
    // The maps ask for it whenever the guess stage changes.
    DorAduzeController::get().reqStateInfo();
    game.settle();
    // The battle has used up teams by now, so fewer are left than the 71 that set out.
    EXPECT_LT(changes.last().battle_list.at(1).my_team_num, 71);
    EXPECT_TRUE(changes.last().battle_list.at(3).getIsWin());
    runCommand(game, "doraduze 6");
    EXPECT_TRUE(changes.last().battle_list.at(1).getIsWin());
    EXPECT_TRUE(changes.last().battle_list.at(2).getVsIsWin());
}

}  // namespace
