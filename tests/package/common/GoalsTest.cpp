/*
 * Shows goals, milestone boxes, award chests and a countdown on one sheet and checks what a tap on
 * them leads to. The sheet fills itself when it becomes active and gives its parts callbacks that
 * write into one list, which the tests read to see what was asked for. Tests refill the same sheet
 * with other goals or chests, so they also check that nothing of the former content stays behind.
 */
#include "core/mvc/ModuleDefine.h"
#include "core/mvc/ViewKit.h"
#include "package/common/Countdown.h"
#include "package/common/GoalRow.h"
#include "package/common/MilestoneBox.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/props/PropsController.h"
#include "platform/device/FileUtils.h"
#include "support/Scenario.h"
#include "support/SourceRoot.h"
#include "support/Steps.h"

using enum ITEM_AWARD_STATE;
using testing::ElementsAre;

SCREEN(GoalSheet)

/// Goals and boxes in each state, as a list of tasks would show them. It notes what the player asks for.
class GoalSheet : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/goalSheet.ui";
    using BaseView::BaseView;

    void active() {
        // These five rows give the texts the first test expects, in this order. A count above its
        // target is not cut (4/3), and the last row reads "Claim" because of its waiting text, not
        // because it can be claimed. Its end lies 90,061 seconds ahead, which is one day, one
        // hour, one minute and one second.
        showGoals({goal("Win three fights in the arena of the warlords", CanGet, {4, 3}),
                   goal("Earn coins", NotGet, {30'000, 100'000}),
                   goal("Recruit a hero", Got, {1, 1}),
                   {.title = "Reach wave 20", .progress = "3 to go", .awards = itemsOf(kAwards)},
                   {.title = "Log in for three days",
                    .progress = "2/3",
                    .awards = itemsOf({{1, 5000}, {10001, 2}}),
                    .heroAward = HeroAward{10001, 10501},
                    .endTime = serverTime() + 90'061,
                    .onGo = note("tell why"),
                    .waiting = "Claim"}});
        // The order of the states matters: box 2 is the one that can be claimed, and boxes 1 and 3
        // are not.
        for (int box = 1; const ITEM_AWARD_STATE state : {Got, CanGet, NotGet}) {
            const std::string name = fmt::format("wt_box{}", box++);
            showMilestoneBox(find(name), {.state = state, .awards = kAwards, .onClaim = note(name)});
        }
        showChests({Got, CanGet, NotGet});
        startCountdown(find<Label>("lab_reset"), 7200, {.onEnd = note("reset")});
    }
    // The three chests share one AwardChests, which is how an opening chest can hold back the
    // others. A call makes a new one, so no lock carries over from the last call.
    void showChests(std::array<ITEM_AWARD_STATE, 3> states, AwardChests::Lock lock = {}) {
        _chests = make<AwardChests>(lock);
        for (int chest = 1; const ITEM_AWARD_STATE state : states) {
            const std::string name = fmt::format("wt_chest{}", chest);
            // The effect number is the chest number plus four: chest 1 gets E51085_QM and chest 3
            // gets E51087_QM.
            _chests->show(find(name), fmt::format("E5108{}_QM", chest + 4),
                          {.state = state, .awards = kAwards, .onClaim = note(name)});
            ++chest;
        }
    }
    void showGoals(std::vector<Goal> goals) { find<List>("pgv_goals")->setItems(std::move(goals), &showGoal); }
    Goal goal(const std::string& title, ITEM_AWARD_STATE state, GoalCount count) {
        return {.title = title,
                .count = count,
                .awards = itemsOf(kAwards),
                .state = state,
                .onClaim = note("claim " + title),
                .onGo = note("go " + title)};
    }

    std::vector<std::string> asked;

private:
    static inline const ItemCounts kAwards{{3, 10}, {1, 5000}};
    static constexpr auto itemsOf = PropsController::createBaseItemVos;

    Ref<AwardChests> _chests;

    // The callback writes into this sheet, so it is tied to the sheet's life and must not run
    // after it. The line is taken by value because callers pass temporary strings.
    Callback<> note(std::string line) {
        return whileAlive([this, line] { asked.push_back(line); });
    }
};

namespace {

// The layout lies in the tests' own content folder, so that folder has to be on the search path
// before the screen is opened.
void registerGoalSheet(ModuleDefine& modules) {
    FileUtils::get().addSearchPath(sourceRoot() / "tests/content");
    modules.screensOf<PropsController>().addScreen(UI::GoalSheet);
}

class Goals : public testing::Test {
protected:
    // The game is declared first because the sheet's initialiser already opens a screen in it.
    TestGame game{{.registerMore = registerGoalSheet}};
    Ref<GoalSheet> sheet = Game().UI.openUI(UI::GoalSheet).as<GoalSheet>();
};

SCENARIO(GoalSheet, .registerMore = registerGoalSheet) {
    Game().UI.openUI(UI::GoalSheet);
}

TEST_F(Goals, ARowOffersWhatItsStateAllowsAndActsForItsLatestGoal) {
    EXPECT_THAT(textsOf(game, "wt_goalState"),
                ElementsAre("4/3\nClaim", "30K/100K\nGo", "Claimed\n1/1", "3 to go", "2/3\nClaim"));
    EXPECT_TRUE(hasRedDot(game.find("btn_claim")));

    // This is the button of the last row, whose go callback is the one that notes "tell why".
    game.tap("btn_rest");
    EXPECT_THAT(sheet->asked, ElementsAre("tell why"));
    sheet->asked.clear();

    // The list is filled a second time, so a row that kept its first callback would answer with an
    // old title.
    sheet->showGoals({sheet->goal("A", NotGet, {0, 1}), sheet->goal("B", CanGet, {1, 1})});
    game.tap("btn_go");
    game.tap("btn_claim");
    EXPECT_THAT(sheet->asked, ElementsAre("go A", "claim B"));
}

TEST_F(Goals, OneThatIsOverCannotBeClaimedAndTheRowForgetsIt) {
    Goal goal = sheet->goal("A", CanGet, {1, 1});
    goal.heroAward = HeroAward{3, 10501};
    // The goal is still marked CanGet, but the ended text wins: the button shows "Ended" and is
    // disabled.
    goal.ended = "Ended";
    sheet->showGoals({goal});
    EXPECT_THAT(textsOf(game, "wt_goalState"), ElementsAre("1/1\nEnded"));
    EXPECT_FALSE(game.find("btn_rest")->isEnabledInTree());
    tapAndSettle(game, "pgv_goalAwards.wt_award");
    EXPECT_TRUE(game.isOpen(UI::HeroView)) << "its first award is a hero";
    Game().UI.closeUI(UI::HeroView);

    // The new goal has neither a hero award nor an end, and its row must offer Go again in spite
    // of what the last one left there.
    sheet->showGoals({sheet->goal("A", NotGet, {0, 1})});
    game.tap("btn_go");
    EXPECT_THAT(sheet->asked, ElementsAre("go A"));
}

TEST_F(Goals, OnlyAReachedBoxIsClaimedAndTheOthersShowTheirAwards) {
    for (const auto box : {"wt_box1", "wt_box3"}) {
        tapAndSettle(game, box);
        EXPECT_FALSE(TestGame::reach(sheet->find("wt_box2"))) << "the preview covers the sheet";
        // The preview covers the sheet, so without closing it the next box could not be tapped.
        tapAndSettle(game, "btn_close");
    }
    game.tap("wt_box2");
    EXPECT_THAT(sheet->asked, ElementsAre("wt_box2"));
}

TEST_F(Goals, ABoxStillGlowsWhenItsRowIsFilledAnew) {
    const auto list = sheet->find<List>("pgv_goals");
    for (int time = 1; time <= 2; ++time) {
        // The second round fills the same row again. One child means the glow was neither lost nor
        // added twice.
        list->setItems(std::vector{CanGet},
                       [](Widget& row, ITEM_AWARD_STATE state) { showMilestoneBox(refOf(row), {.state = state}); });
        EXPECT_EQ(list->getItem(0)->find("wt_glow")->getChildren().size(), 1u);
    }
}

TEST_F(Goals, AChestThatOpensIgnoresTapsAndMayHoldBackTheOthers) {
    struct Case {
        AwardChests::Lock lock;
        std::size_t claims;
        bool showsAwards;
    };
    using enum AwardChests::Lock;
    // The taps go to chests 2, 2, 3 and 1, where 2 and 3 can be claimed and 1 has a preview. The
    // repeated tap on 2 is ignored throughout. ThatChest lets 3 be claimed as well, which makes
    // two claims; AllClaims blocks 3 but still lets 1 show its awards; AllChests blocks both.
    for (const auto& [lock, claims, showsAwards] :
         {Case{ThatChest, 2, true}, {AllClaims, 1, true}, {AllChests, 1, false}}) {
        sheet->asked.clear();
        sheet->showChests({NotGet, CanGet, CanGet}, lock);
        for (const auto chest : {"wt_chest2", "wt_chest2", "wt_chest3", "wt_chest1"}) game.tap(chest);
        game.settle();
        EXPECT_EQ(!TestGame::reach(sheet->find("wt_chest1")), showsAwards) << "the preview would cover it";
        if (showsAwards) game.tap("btn_close");
        // Claims are counted after the opening time has passed, when those of the chests that
        // opened have come in.
        game.advance(AwardChests::kOpeningSeconds);
        EXPECT_EQ(sheet->asked.size(), claims);
    }
}

TEST_F(Goals, ACountdownFollowsTheClockOverAPauseAndEndsOnce) {
    // The countdown began at 7200 seconds, so one hour is left. The next jump brings the total to
    // 7600, past the end, and the text must stop at zero with a single "reset".
    game.jump(3600);
    game.settle();
    EXPECT_EQ(game.text("lab_reset"), "01:00:00");
    game.jump(4000);
    game.advance(2);
    EXPECT_EQ(game.text("lab_reset"), "00:00:00");
    EXPECT_THAT(sheet->asked, ElementsAre("reset"));
}

}  // namespace
