/*
 * Plays one visit to the arena by taps, from the task guide through the defence teams and a won
 * challenge to the promotion match. The steps build on each other: the challenge is refused until
 * the teams are saved, and the promotion starts from the arena screen that the first match returns
 * to.
 */
#include "JZArenaTestKit.h"
#include "base/Ranges.h"
#include "package/battle/BattleProtocol.h"
#include "package/battle/BattleScreens.h"
#include "package/link/LinkDefine.h"
#include "package/mainUI/MainUITables.h"
#include "package/mainUI/model/MainUIModel.h"
#include "platform/qx/List.h"
#include "support/Steps.h"

namespace {

using namespace jzarenatest;

/// Fills the shown team, and then the next one.
void fillTeams(TestGame& game, int teams) {
    // For two teams this taps btn_next after the first and btn_save after the second.
    for (int team = 1; team <= teams; ++team) {
        tapAndSettle(game, "btn_onekey");
        tapAndSettle(game, team < teams ? "btn_next" : "btn_save");
    }
}

/// Leaves each fight as soon as its scene lets the player.
void watchMatch(TestGame& game, UIName result) {
    EXPECT_TRUE(game.advanceUntil(
        [&] {
            // The condition does the skipping as well, so it serves each fight in turn. A visible
            // button may still be out of reach, and is then left for a later call.
            if (game.isVisible("btn_skip") && TestGame::reach(game.find("btn_skip"))) game.tap("btn_skip");
            return game.isOpen(result);
        },
        120));
}

/// By the button of the task guide, which stands at the side of the city.
void enterArena(TestGame& game) {
    // The guide may be folded away, and is unfolded only then.
    if (!game.isVisible("pgv_tasks")) tapAndSettle(game, "wt_panel.btn_show");
    const std::vector<int> links =
        mapped(MainUIModel::getTaskGuideList(), [](const MainUITaskEntry& entry) { return entry.cfg->jump.value; });
    // The row is found by its link, so the test does not depend on the order of the tasks. A guide
    // without an arena task ends in an exception here.
    const int task = indexOf(links, LinkId::JZArena).value();
    const auto list = game.find<List>("pgv_tasks");
    list->scrollToItem(task);
    game.tap(list->getItem(task)->find("btn_jump"));
    game.settle();
    // A failed ASSERT leaves only this helper; the calling test goes on.
    ASSERT_TRUE(game.isOpen(UI::JZArenaView));
}

TEST(JZArenaJourney, FromTheTaskGuideToThePromotion) {
    TestGame game;
    enterArena(game);
    game.tap("wt_player1.btn_challenge");
    game.settle();
    EXPECT_TRUE(game.shows("Set up your defence teams first."));
    tapAndSettle(game, "btn_formation");
    fillTeams(game, 2);
    EXPECT_TRUE(game.isOpen(UI::JZArenaView));

    const int rank = arena().getRank();
    game.tap("wt_player1.btn_challenge");
    game.settle();
    const std::vector<std::string> fights = textsOf(game, "lab_fight");
    tapAndSettle(game, "btn1");
    EXPECT_NE(textsOf(game, "lab_fight"), fights);
    tapAndSettle(game, "btn_battle");
    EXPECT_TRUE(game.isOpen(UI::BattleScene));
    watchMatch(game, UI::BattleJzArenaSuccView);
    EXPECT_EQ(game.sent<CS_BATTLE_VIDEO>().size(), 2);
    tapAndSettle(game, "btn_back_arena");
    // A lower number is a better rank.
    EXPECT_LT(arena().getRank(), rank);

    EXPECT_TRUE(game.isOpen(UI::JZArenaView));
    tapAndSettle(game, "btn_up");
    tapAndSettle(game, "btn_confirm");
    tapAndSettle(game, "btn_battle");
    watchMatch(game, UI::BattleJzArenaStepupView);
    EXPECT_EQ(arena().getDan(), 3);
}

}  // namespace
