/*
 * Takes the Taotie activity from work in the mines to the fight with the beast itself, and checks
 * the map, the mines and the rewards. Tests bring about a situation in two ways: commands such as
 * "taotie raid 2" set off an event, while stateOf builds a state that is pushed as it is. The long
 * tests are chains in which a step relies on the screen and holdings that the one before it left.
 * A few waits are there only to let older toasts go.
 */
#include "package/activity/ActivityController.h"
#include "package/activity/boss/ActivityBossController.h"
#include "package/activity/boss/ActivityBossProtocol.h"
#include "package/activity/boss/ActivityBossScreens.h"
#include "package/activity/exchange/ActivityExchangeScreens.h"
#include "package/battle/BattleScreens.h"
#include "package/common/Holdings.h"
#include "package/formation/FormationProtocol.h"
#include "package/formation/FormationScreens.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/shop/ShopProtocol.h"
#include "platform/qx/List.h"
#include "standin/Server.h"
#include "support/Scenario.h"
#include "support/Steps.h"

namespace {

using testing::ElementsAre;

constexpr int kTaotie = 622;

void openMap(TestGame& game) {
    ActivityController::get().openActivityViewById(kTaotie);
    game.settle();
}

// In this season mine 1 is occupied from the start, so a tap leads into it; mine 2 is free, and
// the same tap there asks for heroes first.
void openFirstMine(TestGame& game) {
    openMap(game);
    tapAndSettle(game, "wt_mine1.img_mine");
}

}  // namespace

SCENARIO(ActivityTaotieComeMainView, .season = Season::Games) {
    openMap(game);
}
SCENARIO(ActivityTaotieComeMainView, .variant = "mine", .season = Season::Games) {
    openFirstMine(game);
}
SCENARIO(ActivityTaotieComeMainView, .variant = "raid", .season = Season::Games) {
    openMap(game);
    runCommand(game, "taotie raid 1");
    tapAndSettle(game, "wt_mine1.img_mine");
    game.advance(7);
}
SCENARIO(ActivityTaotieComeMineView, .season = Season::Games) {
    openFirstMine(game);
    game.tap("btn_details");
}
SCENARIO(ActivityTaotieComeSelectHeroView, .season = Season::Games) {
    openMap(game);
    game.tap("wt_mine2.img_mine");
}
// The raid on mine 1 is brought to its end first, so that there is something to report.
SCENARIO(ActivityTaotieComeReportView, .season = Season::Games) {
    openMap(game);
    runCommand(game, "taotie raid 1");
    runCommand(game, "taotie calm");
    game.advance(4);  // until the toasts have gone
    ActivityBossController::get().openTaotieReportView(kTaotie, 1);
}
SCENARIO(ActivityTaotieComeDailyRankView, .season = Season::Games) {
    openMap(game);
    game.tap("btn_rank");
}
SCENARIO(ActivityTaotieComeDailyRankView, .variant = "awards", .season = Season::Games) {
    openMap(game);
    tapAndSettle(game, "btn_rank");
    game.tap("sc_tab2");
}
SCENARIO(ActivityTaotieComeHurtAwardView, .season = Season::Games) {
    openMap(game);
    ActivityBossController::get().openTaotieHurtAwardView(kTaotie, 154'300'000);
}
SCENARIO(ActivityTaotiePreviewView, .season = Season::Games) {
    openMap(game);
    game.tap("btn_preview");
}

namespace {

// Whatever is not set here keeps its default, so the state has no arrival time and no record of a
// fight. A test that needs more sets it on the result, as is done with bossState below.
SC_TAOTIE_COME_INFO stateOf(std::vector<TaotieMine> mines) {
    SC_TAOTIE_COME_INFO state{.activityId = kTaotie};
    state.mineData = std::move(mines);
    return state;
}

TEST(Taotie, HeroesWorkInAFreeMineUntilTheyAreCalledBack) {
    TestGame game({.season = Season::Games});
    tapAndSettle(game, fmt::format("btn_func{}", Func_ID_TaotieStruck));
    game.tap("wt_mine3.img_mine");
    EXPECT_TRUE(game.shows("This mine is not open yet"));
    tapAndSettle(game, "wt_mine2.img_mine");
    game.tap(game.findAll("img_lock").front());
    EXPECT_TRUE(game.shows("He is at work in the Jade Mine"));
    game.tap("btn_enter");
    EXPECT_TRUE(game.shows("Choose a hero first"));
    // One hero is below the minimum of two, so entering is refused. btn_embattle then fills up the
    // team, which is seen in the five positions saved.
    game.tap("sc_item");
    game.advance(3);  // until the toasts have gone
    game.tap("btn_enter");
    EXPECT_TRUE(game.shows("A mine needs two heroes or more"));
    tapAndSettle(game, "btn_embattle");
    tapAndSettle(game, "btn_enter");
    const auto saved = game.sent<CS_FORMATION>();
    // A single message shows that the two refused attempts sent nothing; the _2 in its type goes
    // with mine 2.
    ASSERT_EQ(saved.size(), 1u);
    EXPECT_EQ(saved[0].type, Formation_Type::ActivityTaotieSmallBoss_2);
    EXPECT_THAT(mapped(saved[0].list, &FormationEntry::position), ElementsAre(2, 4, 5, 6, 8));
    EXPECT_FALSE(game.isVisible("btn_close")) << "the mine has a way back of its own";

    tapAndSettle(game, "btn_details");
    EXPECT_EQ(game.text("lab_progress"), "Dug up: 0/600");
    // The test pushes nothing here: the screen's own requests bring the progress from 0 to 6 while
    // time runs.
    game.advance(30);
    EXPECT_EQ(game.text("lab_progress"), "Dug up: 6/600") << "it asks every ten seconds";
    tapAndSettle(game, "btn_close");

    runCommand(game, "taotie raid 2");
    game.settle();
    EXPECT_TRUE(game.shows("The raid ends in"));
    game.tap("btn_details");
    EXPECT_TRUE(game.shows("Wait until the raid is over"));
    runCommand(game, "taotie calm");
    game.settle();
    EXPECT_TRUE(game.shows("The next raid comes in"));
    tapAndSettle(game, "btn_report");
    ASSERT_TRUE(game.isOpen(UI::ActivityTaotieComeReportView));
    EXPECT_EQ(game.text("lab_enemy"), "A Raiding Beast");
    tapAndSettle(game, "btn_play");
    EXPECT_TRUE(game.isOpen(UI::BattleScene));
    Game().UI.closeUI(UI::BattleScene);
    game.settle();
    // The report may or may not still be open after the battle. Both are accepted, but it has to
    // be gone before btn_return, the mine's own way back, is tapped.
    if (game.isOpen(UI::ActivityTaotieComeReportView)) tapAndSettle(game, "btn_close");

    tapAndSettle(game, "btn_return");
    // Read before collecting, since only the rise is checked; how much the mine gives is left
    // open.
    const Amount amber = Holdings::count(38218);
    tapAndSettle(game, "wt_mine2.btn_collect");
    EXPECT_GT(Holdings::count(38218), amber);
    Game().UI.closeUI({"GetItemView"});
    game.settle();
    EXPECT_FALSE(game.isVisible("wt_mine2.btn_collect"));

    tapAndSettle(game, "wt_mine2.img_mine");
    tapAndSettle(game, "btn_details");
    tapAndSettle(game, "btn_withdraw");
    confirm(game);
    EXPECT_TRUE(game.isVisible("wt_map")) << "nobody is left in the mine";
    EXPECT_EQ(game.text("wt_mine2.lab_state"), "Nobody is here");
}

TEST(Taotie, TheMapFollowsTheState) {
    TestGame game({.season = Season::Games});
    openMap(game);
    tapAndSettle(game, "wt_mine2.img_mine");
    ASSERT_TRUE(game.isOpen(UI::ActivityTaotieComeSelectHeroView));
    // Mines 1 and 2 are raided, and only mine 1 is given as open. Mine 2 therefore shows that
    // being shut outranks the raid in the label, and that 125'000 is shortened to 125K. The raids
    // also close the choice of heroes that was open for mine 2.
    game.push(stateOf({{.id = 1, .openState = 1, .smallBossState = 1},
                       {.id = 2, .openPower = 125'000, .smallBossState = 1},
                       {.id = 3, .openPower = 50'000}}));
    game.settle();
    EXPECT_FALSE(game.isOpen(UI::ActivityTaotieComeSelectHeroView)) << "whichever mine is raided";
    EXPECT_EQ(game.text("wt_mine2.lab_state"), "Opens at 125K power");
    EXPECT_EQ(game.text("wt_mine3.lab_state"), "Opens at 50K power");
    EXPECT_EQ(game.text("lab_comeTime"), "The Taotie comes in 00:00:00");
    game.tap("wt_mine1.img_mine");
    EXPECT_TRUE(game.shows("A beast is raiding this mine"));
    game.tap("btn_replay");
    EXPECT_TRUE(game.shows("There is no record of a fight"));

    EXPECT_TRUE(hasRedDot(game.find("btn_defence")));
    tapAndSettle(game, "btn_defence");
    ASSERT_TRUE(game.isOpen(UI::FormationView));
    Game().UI.closeUI(UI::FormationView);
    game.settle();
    // The button that opened the formation a moment ago only gives a notice once bossState is 1.
    SC_TAOTIE_COME_INFO attack = stateOf({});
    attack.bossState = 1;
    game.push(attack);
    game.tap("btn_defence");
    EXPECT_TRUE(game.shows("The Taotie is here"));
}

TEST(Taotie, TheCavesTradeInWhatTheMinesYield) {
    TestGame game({.season = Season::Games});
    openMap(game);
    game.tap("btn_shop");
    game.advance(1);
    EXPECT_TRUE(game.isOpen(UI::ActivityCavesTreasureView));
    EXPECT_EQ(game.lastSent<CS_SHOP_INFO>(), R"({"shopId":46})");
}

// The team is saved first, then the beast comes and leaves; the best damage that the awards are
// paid for comes out of that visit.
TEST(Taotie, ItsDamagePaysAndRanks) {
    TestGame game({.season = Season::Games});
    openMap(game);
    tapAndSettle(game, "btn_defence");
    tapAndSettle(game, "btn_onekey");
    tapAndSettle(game, "btn_save");
    runCommand(game, "taotie come");
    runCommand(game, "taotie leave");
    game.settle();
    EXPECT_EQ(game.text("lab_hurt"), "Best damage: 21000000");
    tapAndSettle(game, "btn_award");
    // Counts the buttons that read exactly "Claim" and looks at the screen anew at each call, so
    // one claim must lower the number by one, whatever it was before.
    const auto claimable = [&game] { return std::ranges::count(textsOf(game, "btn_claim"), "Claim"); };
    const auto before = claimable();
    tapAndSettle(game, "btn_claim");
    EXPECT_EQ(game.lastSent<CS_TAOTIE_COME_GET_HURT_AWARD>(), R"({"activityId":622,"awardId":2})");
    Game().UI.closeUI({"GetItemView"});
    game.settle();
    EXPECT_EQ(claimable(), before - 1);
    tapAndSettle(game, "btn_close");
    tapAndSettle(game, "btn_rank");
    EXPECT_EQ(game.text("wt_my_rank.lbl_rank"), "35");
}

}  // namespace
