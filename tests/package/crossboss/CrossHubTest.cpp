/*
 * Checks the hub that leads to the cross-server modes: the order of its rows, the words on locked
 * ones, and the guide's way through it. The state of the modes comes from a pushed module list, in
 * which an entry may carry an opening time or be marked as open.
 */
#include "core/utils/ServerClock.h"
#include "package/crossboss/CrossBossController.h"
#include "package/crossboss/CrossBossScreens.h"
#include "package/funcopen/FuncOpenProtocol.h"
#include "package/guide/GuideController.h"
#include "package/guide/GuideProtocol.h"
#include "package/jzarena/JZArenaScreens.h"
#include "package/nktrials/NKTrialsScreens.h"
#include "platform/qx/List.h"
#include "support/Scenario.h"
#include "support/Steps.h"

namespace {

// Numbers of modules as the module list uses them.
constexpr int kArena = 57, kWrangle = 10026, kTrials = 62, kJourney = 72;

}  // namespace

SCENARIO(CrossBossEntranceView) {
    CrossBossController::get().openEntranceView();
}
SCENARIO(CrossBossEntranceView, .variant = "locked") {
    // The opening times are counted from the server's clock: 97500 s ahead is 1 day, 3 hours and 5
    // minutes.
    const Timestamp now = serverTime();
    game.push(SC_UPDATE_MODULE_LIST{
        {{.id = kArena, .time = now + 97500}, {.id = kTrials, .time = now + 5000}, {.id = kJourney}}});
    CrossBossController::get().openEntranceView();
}

namespace {

TEST(CrossHub, OpenModesComeFirstAndLockedOnesSayWhenTheyOpen) {
    TestGame game;
    const Timestamp now = serverTime();
    // 97200 s is exactly 1 day and 3 hours, so the label has to fall to 1d 02h within the next two
    // seconds.
    game.push(SC_UPDATE_MODULE_LIST{
        {{.id = kArena, .time = now + 97200}, {.id = kWrangle}, {.id = kTrials}, {.id = kJourney, .state = 1}}});
    game.tap("btn_crossboss");
    game.settle();
    EXPECT_EQ(textsOf(game, "lbl_desc").at(1), "Many materials for destinies");
    EXPECT_EQ(textsOf(game, "rlbl_open_condition").front(), "15 days after the Sworn Hall\nOpens in 1d 03h");
    EXPECT_TRUE(game.advanceUntil([&] { return game.shows("1d 02h"); }, 2));

    game.tap(game.find<List>("pgv_list")->getItem(2));
    EXPECT_FALSE(game.isOpen(UI::JZArenaView));
    EXPECT_TRUE(game.shows("Unlocks at Lv.70"));
    // Once open, the arena stands in the second row, above the modes still locked. The hub is left
    // and entered again before its list is used.
    game.push(SC_UPDATE_MODULE_LIST{{{.id = kArena, .state = 1}}});
    tapAndSettle(game, "btn_back");
    tapAndSettle(game, "btn_crossboss");
    game.tap(game.find<List>("pgv_list")->getItem(1));
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::JZArenaView));
}

TEST(CrossHub, ALessonLeadsFromTheCityToItsMode) {
    // The last lesson has no screen to check, so for it the test asks just that it passes through
    // the hub and ends.
    for (const auto& [guide, screen] : std::map<GuideId, UIName>{{GuideId::JZArenaGuide, UI::JZArenaView},
                                                                 {GuideId::NKTrialsGuide, UI::NKTrialsView},
                                                                 {GuideId::JzFightGuide, {}}}) {
        TestGame game({.settings = R"({"showGuide": true})"});
        // The camp trials are out of sight, as the last row.
        game.push(SC_UPDATE_MODULE_LIST{{{.id = kWrangle, .state = 1}, {.id = kTrials}}});
        // Taps the place on the screen where the guide's button lies and not the widget itself, so
        // the tap goes wherever a finger there would. It settles first because the guide has to
        // find its target.
        const auto follow = [&game] {
            game.settle();
            game.tapAt(game.find("guideBtn")->getScreenRect().center());
            game.settle();
        };
        GuideController::get().doGuide(guide);
        follow();
        ASSERT_TRUE(game.isOpen(UI::CrossBossEntranceView));
        follow();
        // Two taps make up the lesson: one in the city, one on the mode's row.
        EXPECT_FALSE(GuideController::get().isGuiding(guide));
        if (screen) EXPECT_TRUE(game.isOpen(screen));
    }
}

}  // namespace
