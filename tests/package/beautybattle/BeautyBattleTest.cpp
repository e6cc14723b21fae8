/*
 * Checks what the contest's controller and model make of server messages: the red dot, the daily
 * prompt, the greeting, the sorting of a match into teams, and the record itself. That record
 * exists only after an SC_BEAUTY_BATTLE_INFO, which pushInfo sends, so the order of the pushes is
 * part of what is tested. Several tests begin without it to show that other messages then have no
 * effect. Each test has a fresh game, and the controller is reached through a reference to its
 * single instance.
 */
#include "core/utils/ServerClock.h"
#include "package/beautybattle/BeautyBattleController.h"
#include "package/beautybattle/BeautyBattleEvents.h"
#include "package/beautybattle/BeautyBattleScreens.h"
#include "package/beautybattle/model/BeautyBattleModel.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/funcopen/FuncOpenProtocol.h"
#include "package/mainUI/MainUIEvents.h"
#include "support/EventLog.h"
#include "support/Steps.h"
#include "support/TestGame.h"

namespace {

using testing::ElementsAre;
using enum ContestPhase;
using enum ContestStage;

class BeautyBattle : public testing::Test {
protected:
    BeautyBattleModel& model() { return contest.getModel(); }
    // Creates the record if there is none yet. Votes and fights default to zero, so nothing is
    // left to do unless a test says so.
    void pushInfo(ContestPhase phase, ContestStage stage, int votes = 0, int fights = 0) {
        game.push(SC_BEAUTY_BATTLE_INFO{.phase = phase, .stage = stage, .remaindTimes = fights, .voteTimes = votes});
    }
    // Reads whether the prompt is open before closing it; otherwise the next call would take the
    // old prompt for a new one. It also expects the contest to be shown, so it suits only tests in
    // which that holds.
    bool isPrompted() {
        EXPECT_TRUE(contest.getBeautyBattleIsShow());
        const bool isOpen = game.isOpen(UI::ActivityBeautyBattlePromptLSHYView);
        Game().UI.closeUI(UI::ActivityBeautyBattlePromptLSHYView);
        game.settle();
        return isOpen;
    }

    TestGame game;
    // Declared after the game, and members are initialised in that order, so the game exists
    // before the controller is asked for.
    BeautyBattleController& contest = BeautyBattleController::get();
};

TEST_F(BeautyBattle, TheRedDotFollowsWhatIsLeftToDo) {
    EXPECT_FALSE(model().getBeautyBattleHasRed());
    struct Case {
        ContestPhase phase;
        ContestStage stage;
        int votes, fights;
        bool isRed;
    };
    const auto check = [this](std::initializer_list<Case> cases) {
        for (const auto& [phase, stage, votes, fights, isRed] : cases) {
            pushInfo(phase, stage, votes, fights);
            EXPECT_EQ(model().getBeautyBattleHasRed(), isRed)
                << fmt::format("phase {} stage {} votes {} fights {}", int(phase), int(stage), votes, fights);
        }
    };
    // In the areas phase votes count only during the vote and fights only during the fights. In
    // the final a fight left counts even at the vote stage, and once that is finished nothing
    // does.
    check({{Areas, Vote, 1, 0, true},
           {Areas, Vote, 0, 1, false},
           {Areas, Fight, 1, 0, false},
           {Areas, Fight, 0, 1, true},
           {Final, Vote, 0, 1, true},
           {Final, Finished, 1, 1, false}});
    const Heard refreshed(Event::MainUI_Top_Fun_Red_Update);
    // The first number of an award assigns it to an achievement, counted from one: both awards
    // with a 2 end up at index 1, and the 50 with a 1 does not.
    game.push(SC_BEAUTY_BATTLE_ACHIEVEMENT{{{.id = 4}, {.id = 9, .state = TaskState::Completed}},
                                           {{2, 3, 100}, {1, 3, 50}, {2, 11003, 1}}});
    EXPECT_EQ(refreshed.last().funcId, int{Func_ID_BeautyBattle});
    const auto& achievements = model().getBeautyBattleData()->achievementList;
    EXPECT_EQ(achievements.at(1).awardList, (ItemCounts{{3, 100}, {11003, 1}}));
    // The completed achievement now keeps the dot red without votes or fights, but not in a
    // finished stage.
    check({{Areas, Vote, 0, 0, true}, {Areas, Finished, 0, 0, false}});
}

TEST_F(BeautyBattle, ThePromptOpensOnceADayWhileTheContestRuns) {
    EXPECT_FALSE(contest.getBeautyBattleIsShow()) << "the server has not told of it";
    // This is enough for the contest to be shown, but not for the prompt.
    game.push(SC_BEAUTY_BATTLE_ACHIEVEMENT{});
    EXPECT_FALSE(isPrompted());
    pushInfo(Final, Finished);
    EXPECT_FALSE(isPrompted());
    // The end of the areas is not the end of the contest, unlike the finished final before it.
    pushInfo(Areas, Finished);
    EXPECT_TRUE(isPrompted());
    EXPECT_FALSE(isPrompted());
    // A full day later the prompt is due again, with no new message about the contest.
    game.jump(24 * 3600);
    EXPECT_TRUE(isPrompted());
}

TEST_F(BeautyBattle, ThePlayerIsGreetedOnceAndLeavesWithTheFeature) {
    game.push(SC_BEAUTY_BATTLE_AREA_INFO{.playerTeam = 2});
    EXPECT_FALSE(game.isOpen(UI::ActivityBeautyBattleGreetLSHYView)) << "without a record";
    pushInfo(Areas, Vote);
    game.push(SC_BEAUTY_BATTLE_AREA_INFO{.playerTeam = 2});
    EXPECT_TRUE(game.isOpen(UI::ActivityBeautyBattleGreetLSHYView));
    EXPECT_EQ(model().getBeautyBattleData()->playerTeam, 2);

    game.push(SC_UPDATE_MODULE_LIST{{{Func_ID_BeautyBattle, 1}}});
    EXPECT_TRUE(game.isOpen(UI::ActivityBeautyBattleGreetLSHYView));
    // State 1 has left the greeting open. State 0 closes it, hides the contest and turns an
    // attempt to open it into a hint.
    game.push(SC_UPDATE_MODULE_LIST{{{Func_ID_BeautyBattle, 0}}});
    game.settle();
    EXPECT_FALSE(game.isOpen(UI::ActivityBeautyBattleGreetLSHYView));
    EXPECT_FALSE(contest.getBeautyBattleIsShow());
    contest.openBeautyBattleView();
    EXPECT_TRUE(game.shows("This event is not running"));

    game.push(SC_UPDATE_MODULE_LIST{{{Func_ID_BeautyBattle, 1}}});
    game.push(SC_BEAUTY_BATTLE_AREA_INFO{.playerTeam = 2});
    EXPECT_FALSE(game.isOpen(UI::ActivityBeautyBattleGreetLSHYView)) << "the second time";
}

TEST_F(BeautyBattle, AMatchPutsEachHeroIntoItsTeam) {
    const ContestTeamId first("71"), second("72");
    const Heard matches(Event::EventBeautyBattleMatchInfo);
    pushInfo(Final, Fight);
    // The heroes arrive as one mixed list and find their team by its id. The orders 2 and 1 put
    // team 71 second and team 72 first, so key 1 holds 30501 and 30503, in the order of their
    // arrival, and key 2 holds 30502.
    game.push(
        SC_BEAUTY_BATTLE_PVP_INFO{.battleTime = 5000,
                                  .myTeams = {{first, "AzureDragon", 900, 60}, {second, "AzureDragon", 800, 60}},
                                  .myHeroes = {{second, 30501, 5, 10}, {first, 30502, 6, 20}, {second, 30503, 7, 30}},
                                  .myOrders = {2, 1}});
    const ContestMatch& match = matches.last();
    // Stops the test here if a team is missing, before the lookups by key can throw.
    ASSERT_EQ(match.myData.size(), 2u);
    EXPECT_THAT(mapped(match.myData.at(1).heroData, &ContestHero::tid), ElementsAre(30501, 30503));
    EXPECT_THAT(mapped(match.myData.at(2).heroData, &ContestHero::tid), ElementsAre(30502));
    EXPECT_TRUE(match.targetData.empty());
    EXPECT_EQ(model().getBeautyBattleData()->battleTime, 5000);
    // Starting the battle uses up the time of the match, so 5000 falls back to 0.
    contest.reqBeautyBattleBattleStart();
    EXPECT_EQ(model().getBeautyBattleData()->battleTime, 0);
}

TEST_F(BeautyBattle, WhatChangesTheRecordNeedsOne) {
    EventLog events;
    events.hear(Event::EventBeautyBattleDataUpdate);
    game.push(SC_BEAUTY_BATTLE_UPDATE_TIMES{.remaindTimes = 3});
    game.push(SC_BEAUTY_BATTLE_FORMATION_INFO{{37}});
    // Without a record neither the messages nor this request create one, and no update is
    // announced.
    contest.reqBeautyBattleSetMatch({38});
    EXPECT_EQ(model().getBeautyBattleData(), nullptr);
    EXPECT_TRUE(events.take().empty());

    pushInfo(Areas, Fight);
    game.push(SC_BEAUTY_BATTLE_UPDATE_TIMES{.remaindTimes = 3, .voteIds = {4}});
    EXPECT_THAT(events.take(), ElementsAre("EventBeautyBattleDataUpdate"));
    EXPECT_EQ(model().getBeautyBattleData()->info.remaindTimes, 3);
    contest.reqBeautyBattleSetMatch({38});
    EXPECT_THAT(model().getBeautyBattleData()->hideIds, ElementsAre(38));
}

}  // namespace
