/*
 * Drives the tower's award and course screens and checks what may be claimed when. The scenarios
 * open one screen each through towers(), while the tests push server messages into a TestGame and
 * then read widgets, red dots and the last request sent. Course is tested without a game;
 * TrialTowerVo needs one just for its table.
 */
#include "package/dup/DupFixture.h"
#include "package/dup/tower/DupTowerController.h"
#include "package/dup/tower/DupTowerScreens.h"
#include "package/dup/tower/model/DupTowerModel.h"
#include "package/uncommonstep/UncommonStepScreens.h"

using namespace dup_test;
using testing::ElementsAre;

namespace {

DupTowerController& towers() {
    return DupTowerController::get();
}

std::vector<int> goalsOf(const CourseTiers& tiers) {
    return mapped(tiers, &CourseTier::goal);
}

}  // namespace

SCENARIO(TowerPassAwrdView) {
    towers().openTowerAwardView();
}
SCENARIO(TowerPassAwrdView, .variant = "course") {
    towers().openTowerWarKey();
}
SCENARIO(HightTowerStarAward) {
    towers().openHightTowerStarAward();
}
SCENARIO(HightTowerStarAward, .variant = "course") {
    towers().openHightTowerWarKey();
}
SCENARIO(UnlockTowerCourseView) {
    towers().openTowerWarKey();
    game.settle();
    game.tap("btn_unlock");
}
SCENARIO(UnLockUncommonRiseView) {
    Game().UI.openUI(UI::UnLockUncommonRiseView, {.buyGroup = 1, .payId = 460, .price = 6800});
}

namespace {

TEST(Course, ListsWhatCanBeClaimedFirstAndWhatIsClaimedLast) {
    using enum ITEM_AWARD_STATE;
    // The goals are unsorted, so the order checked below has to come from Course itself.
    Course course(std::vector<CourseTier>{{5}, {20}, {7}, {3}, {30}});
    EXPECT_FALSE(course.hasClaimable(2));
    course.setClaimed({5, 30});
    EXPECT_EQ(course.getState(30, 29), NotGet) << "claimed, but not reached";
    EXPECT_EQ(course.getState(7, 7), CanGet);
    // At progress 7 the goals 3 and 7 can be claimed, 20 and 30 are not reached and 5 is claimed.
    // Goal 30 is marked as claimed too, but counts as not reached and so stays ahead of 5.
    EXPECT_THAT(goalsOf(course.getTiers(7)), ElementsAre(3, 7, 20, 30, 5));
    course.addClaimed(3);
    course.addClaimed(7);
    EXPECT_FALSE(course.hasClaimable(7));
    // setClaimed replaces what addClaimed gathered, so 3, 5 and 7 are open again.
    course.setClaimed({});
    EXPECT_TRUE(course.hasClaimable(7));
}

TEST(TowerCourse, OpensAtItsFloorAndShowsLocksUntilItIsBought) {
    TestGame game;
    game.push(SC_TOWER_INFO{.curFloor = 20});
    towers().openTowerWarKey();
    EXPECT_FALSE(game.isOpen(UI::TowerPassAwrdView)) << "19 floors are cleared";
    towers().openTowerAwardView();
    game.settle();
    game.tap("sc_tab2");
    EXPECT_TRUE(game.shows("opens at floor 20"));
    EXPECT_FALSE(game.isVisible("btn_unlock"));

    // With 40 floors cleared and 20 claimed, tier 40 is reached, yet an unbought course offers
    // neither a claim nor a dot.
    game.push(SC_TOWER_INFO{.curFloor = 41});
    game.push(SC_TOWER_COURSE_INFO{.claimed = {20}, .price = 3000, .payId = 461});
    towers().openTowerWarKey();
    game.settle();
    EXPECT_FALSE(game.isVisible("btn_claim"));
    EXPECT_FALSE(towers().getModel().getTrialTower().checkCourseRedDoc());
    tapAndSettle(game, "btn_unlock");
    // The price comes in hundredths: 3000 is shown as 30.
    EXPECT_EQ(game.text("btn_buy"), "Buy for ¥30");
    tapAndSettle(game, "btn_close");

    game.push(SC_TOWER_COURSE_INFO{.claimed = {20}, .isBuy = 1, .price = 3000, .payId = 461});
    EXPECT_TRUE(hasRedDot(game.find("sc_tab2")));
    game.tap("btn_claim");
    EXPECT_EQ(game.lastSent<CS_TOWER_GET_COURSE_AWARD>(), R"({"numCustoms":40})");
    game.push(SC_TOWER_GET_COURSE_AWARD{40});
    EXPECT_FALSE(game.isVisible("btn_claim"));
    EXPECT_FALSE(hasRedDot(game.find("sc_tab2")));
}

TEST(TowerCourse, TheCitysDotGoesWithTheLastStarAward) {
    using enum ITEM_AWARD_STATE;
    TestGame game;
    game.push(SC_TOWER_INFO{.curFloor = 157});
    // State 2 leaves nothing to claim, so the star award alone lights the dot.
    game.push(SC_TOWER_EXTRA_INFO{{{140, 2}, {150, 2}}});
    game.push(SC_HIGH_TOWER_INFO{.curFloor = 25, .totalStar = 40});
    game.push(SC_HIGH_TOWER_STAR_INFO{{{.index = 40, .state = CanGet}}});
    EXPECT_TRUE(hasRedDot(game.find("btn_tower")));
    game.push(SC_HIGH_TOWER_STAR_INFO_UPDATE{{{.index = 40, .state = Got}}});
    EXPECT_FALSE(hasRedDot(game.find("btn_tower")));
}

TEST(TowerCourse, ExtraAwardsFollowTheServerAlone) {
    TestGame game;
    game.setTable("tower_config", R"({"3": {"extra_awards": [[3, 1]]}, "4": {}, "5": {"extra_awards": [[3, 1]]},
                                      "7": {"extra_awards": [[3, 1]]}, "20": {"extra_awards": [[3, 1]]}})");
    TrialTowerVo tower;
    // The table's floors all lie below 30, yet nothing can be claimed until the server reports it.
    tower.parseServerData({.curFloor = 30});
    EXPECT_FALSE(tower.hasAward());
    tower.updateAwardInfo({{7, 1}, {3, 1}, {5, 3}, {4, 1}});
    // Floor 4 is reported but has no extra award, so it is left out; 20 has one but is unreported,
    // so it follows the claimable 3 and 7.
    EXPECT_THAT(goalsOf(tower.getAwardInfo()), ElementsAre(3, 7, 20, 5));
    tower.updateAwardInfo({{7, 2}, {3, 2}});
    EXPECT_FALSE(tower.hasAward());
}

}  // namespace
