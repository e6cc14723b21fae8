/*
 * Follows the level bosses from the list through the trial screen and the two-team editor to the
 * fight and its outcome. Bosses must be beaten in order and at a high enough level, and both teams
 * must meet their conditions before anything is sent. Most tests enter midway: `openEditor` fills
 * both teams from the server and opens the editor, and `wonAgainst` makes a victory without a
 * fight. `toasts` and `opens` let time run until the expected text or screen appears, so they
 * belong right after the action that causes it.
 */
#include "package/battle/BattleController.h"
#include "package/battle/BattleProtocol.h"
#include "package/battle/BattleScreens.h"
#include "package/formation/FormationTestKit.h"
#include "package/guide/GuideController.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/hero/vein/HeroVeinController.h"
#include "package/hero/vein/HeroVeinProtocol.h"
#include "package/hero/vein/HeroVeinScreens.h"
#include "package/hero/vein/model/HeroVeinModel.h"
#include "package/video/VideoProtocol.h"
#include "standin/features/Battle.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using namespace formationtest;

namespace {

// A record in which side 1 wins, with the boss as the sole entry of `data_list`, which is enough
// to open the victory screen.
VideoVsRecord wonAgainst(int bossId) {
    return {
        .battle_number = BattleId("1"), .type = BattleListType::DragonDestiny, .win_side = 1, .data_list = {bossId}};
}

}  // namespace

SCENARIO(DragonBossListView) {
    HeroController::get().openDragonBossList();
}
SCENARIO(DragonDestinyTestView) {
    HeroVeinController::get().openDragonDestinyTest(2);
}
SCENARIO(DragonDestinyTestView, .variant = "ahead") {
    // Level 300 is what boss 3 asks for, so the level does not stand in the way here.
    setPlayer(game, AttributeDefine::KING_LEVEL, 300);
    HeroVeinController::get().openDragonDestinyTest(3);
}
SCENARIO(DragonDestinyBattleSuccView) {
    HeroController::get().openDragonDestinyBattleSuccView(make<VideoVsRecord>(wonAgainst(2)));
    game.advance(3);
}
SCENARIO(DragonDestinyFormatView) {
    game.push(SC_FORMATION_UPDATE{{lineUp(Formation_Type::DragonDestiny1, kMain)}});
    FormationController::get().openDragonDestinyFormat(2);
}
SCENARIO(DragonDestinyFormatView, .variant = "team") {
    game.push(SC_FORMATION_UPDATE{{lineUp(Formation_Type::DragonDestiny2, kMain)}});
    FormationController::get().openDragonDestinyFormat(2);
    // The editor has to settle first, so that the tab of the second team is there to be tapped.
    game.settle();
    game.tapText("Team 2");
}

namespace {

const Cells kFirstTeam{{2, 101}, {5, 103}}, kSecondTeam{{4, 102}, {5, 104}};

class LevelBoss : public testing::Test {
protected:
    bool toasts(std::string_view text) {
        return game.advanceUntil([&] { return game.shows(text); }, 3);
    }
    // Waits up to 300 seconds, since a whole fight may play before the screen opens.
    bool opens(UIName screen) {
        return game.advanceUntil([&] { return game.isOpen(screen); }, 300);
    }
    void openEditor(const Cells& first, const Cells& second) {
        game.push(SC_FORMATION_UPDATE{{lineUp(Formation_Type::DragonDestiny1, first)}});
        game.push(SC_FORMATION_UPDATE{{lineUp(Formation_Type::DragonDestiny2, second)}});
        FormationController::get().openDragonDestinyFormat(2);
        game.settle();
        // Opening may send requests of its own; after this only those caused by the test remain.
        game.clearSent();
    }

    TestGame game{{.season = Season::Contests}};
};

}  // namespace

TEST_F(LevelBoss, BothTeamsFightAndTheNextBossIsMarked) {
    game.settle();
    tapAndSettle(game, "btn_func71");
    ASSERT_TRUE(game.isOpen(UI::DragonBossListView));
    game.tap("wt_bossNode3");
    EXPECT_TRUE(toasts("Beat the previous boss"));
    tapAndSettle(game, "wt_bossNode2");
    tapAndSettle(game, "btn_challenge");
    ASSERT_TRUE(game.isOpen(UI::DragonDestinyFormatView));

    // One hero goes into the first team, so saving is refused because the second is empty.
    pick(game, 104);
    tapAndSettle(game, "btn_overviewSave");
    EXPECT_TRUE(toasts("Every team needs a hero. Teams: 2"));
    // With 104 already placed, the first five of these fill the first team and 112 is left to
    // start the second.
    for (const int id : {101, 107, 108, 109, 110, 112}) pick(game, id);
    tapAndSettle(game, "btn_overviewSave");
    EXPECT_TRUE(toasts("Field a hero of 9 stars")) << "the second team has one hero of 6";
    EXPECT_TRUE(game.sent<CS_FORMATION>().empty());

    pick(game, 102);
    // A bare tap, because `opens` does the waiting while both fights play.
    game.tap("btn_overviewSave");
    ASSERT_TRUE(opens(UI::DragonDestinyBattleSuccView));
    // One video for each team's fight.
    EXPECT_EQ(game.sent<CS_BATTLE_VIDEO>().size(), 2u);
    game.advance(3);
    EXPECT_TRUE(game.shows("Level cap Lv.250") && game.shows("Lv.300"));
    // The victory sends no finish request, yet the list marks two bosses as beaten once the screen
    // is closed.
    EXPECT_TRUE(game.sent<CS_LV_BOSS_FINISH>().empty());
    tapAndSettle(game, "btn_sure");
    EXPECT_EQ(game.findAll("img_pass").size(), 2u);
}

TEST_F(LevelBoss, ADefeatOpensTheFailureScreen) {
    // Must be set before saving, because saving starts the fight.
    game.server().state<standin::BattleOverrides>().leftWins = false;
    openEditor(kFirstTeam, kSecondTeam);
    game.tap("btn_overviewSave");
    ASSERT_TRUE(opens(UI::BattleFailView));
    Game().UI.closeUI(UI::BattleFailView);
    game.settle();
    EXPECT_TRUE(game.sent<CS_LV_BOSS_FINISH>().empty());
}

TEST_F(LevelBoss, TheTeamsAreSavedBeforeTheFightIsAskedFor) {
    // With the battle request left unanswered, everything stops after the saving, so the requests
    // and the open editor can be examined.
    game.server().ignore<CS_BATTLE>();
    openEditor(kFirstTeam, kSecondTeam);
    tapAndSettle(game, "btn_overviewSave");
    const CS_FORMATION saved = game.sent<CS_FORMATION>().back();
    EXPECT_EQ(cellsOf(saved.list), kFirstTeam);
    EXPECT_EQ(cellsOf(saved.list2), kSecondTeam);
    // The third formation is sent along with the other two, but empty.
    EXPECT_EQ(saved.type3, Formation_Type::DragonDestiny3);
    EXPECT_TRUE(saved.list3.empty());
    EXPECT_EQ(game.lastSent<CS_BATTLE>(), R"({"battleType":56,"id":2,"target":"0","skipType":0})");
    EXPECT_TRUE(game.isOpen(UI::DragonDestinyFormatView)) << "it is the battle scene that closes the editor";
}

TEST_F(LevelBoss, TheListMarksTheBossWhomThePlayerCanFight) {
    // Each boss has a `wt_marker` of the same name, so the search starts from the boss's own node.
    // The mark is the effect playing there.
    const auto isMarked = [this](int bossId) {
        const Ref<Widget> place = game.find(fmt::format("wt_bossNode{}", bossId))->find("wt_marker");
        return static_cast<bool>(Game().UIEffect.findSpine(*place, "E10025_QM"));
    };
    HeroController::get().openDragonBossList();
    game.settle();
    EXPECT_TRUE(isMarked(2) && !isMarked(1));
    // Makes boss 3 the next one. It is unmarked at the player's present level, and boss 2 loses
    // its mark because it counts as beaten.
    game.push(SC_LV_BOSS_INFO{1, 3});
    EXPECT_FALSE(isMarked(2) || isMarked(3)) << "the player's level is too low";
    game.tap("wt_bossNode3");
    EXPECT_TRUE(toasts("Reach level 300"));
    // Zero means that no boss is left, so all three are marked as beaten.
    game.push(SC_LV_BOSS_INFO{1, 0});
    EXPECT_EQ(game.findAll("img_pass").size(), 3u);

    tapAndSettle(game, "wt_bossNode1");
    EXPECT_EQ(game.text("btn_challenge"), "Already beaten");
    game.tap("btn_challenge");
    EXPECT_FALSE(game.isOpen(UI::DragonDestinyFormatView));
    // Accepts either label but demands exactly one between the two.
    EXPECT_EQ(game.findAll("lab_condition1").size() + game.findAll("lab_condition2").size(), 1u);
    tapAndSettle(game, "wt_heroIcon1");
    EXPECT_TRUE(game.isOpen(UI::HeroInfoView));
}

TEST_F(LevelBoss, TheTrialTurnsTheIconsDotOff) {
    game.settle();
    EXPECT_TRUE(game.isVisible("btn_func71.img_red"));
    // Opening the trial is enough to put the dot out; no fight is needed.
    HeroVeinController::get().openDragonDestinyTest(1);
    game.settle();
    Game().UI.closeUI(UI::DragonDestinyTestView);
    EXPECT_FALSE(game.isVisible("btn_func71.img_red"));
}

TEST_F(LevelBoss, TheEditorTellsTheConditionsAndLocksCompanions) {
    // The second team holds a single hero, and the teams fall short of a condition, so
    // `btn_battle` is refused at the end and nothing is sent.
    openEditor(kMain, {{2, 107}});
    game.tap(game.findAll("wt_artifact").front());
    EXPECT_TRUE(toasts("Artifacts take no part"));
    game.tapText("Team 1");
    EXPECT_FALSE(game.isVisible("btn_dragon_skill") || game.isVisible("btn_onekey") || game.isVisible("btn_battle"));
    game.tap("btn_next");
    game.tap("btn_showCondition");
    game.settle();
    EXPECT_TRUE(game.shows("Field a Shu hero") && game.shows("another of 6 or more"));
    game.tapAt({360, 1200});
    game.settle();
    game.tap("btn_battle");
    EXPECT_TRUE(toasts("Field a hero of 9 stars"));
    EXPECT_TRUE(game.sent<CS_FORMATION>().empty() && game.sent<CS_BATTLE>().empty());
}

TEST(LevelBossGuide, TheFirstVictoryAtTheCapStartsTheGuideOnce) {
    // Each row holds level, experience and whether the guide starts. At level 200 it starts with
    // 10 experience but not with 900 million, and at level 201 it does not start at all. Every row
    // gets a new game, so the flag set by one cannot reach the next.
    for (const auto& [level, exp, starts] : {std::tuple{200, 10, true}, {200, 900'000'000, false}, {201, 10, false}}) {
        TestGame game{{.settings = R"({"showGuide": true})"}};
        game.push(SC_LV_BOSS_INFO{0, 1});
        setPlayer(game, AttributeDefine::KING_LEVEL, level);
        setPlayer(game, AttributeDefine::KING_EXP, exp);
        game.settle();
        HeroController::get().openDragonDestinyBattleSuccView(make<VideoVsRecord>(wonAgainst(1)));
        game.settle();
        game.tap("btn_sure");
        game.frames(3);
        EXPECT_EQ(HeroVeinController::get().getModel().isAlreadyGuideLvOpen(), starts) << level << " " << exp;
    }
}
