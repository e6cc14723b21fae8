/*
 * Tests temples that open on certain days and whose stages are fought or swept with tries common
 * to them all. openTemples pushes the opening times that nearly every test starts from; progress,
 * tries and privileges arrive as further messages. The checks read the controller's model through
 * model() and statesOf, or the texts and requests of the screens.
 */
#include "package/battle/BattleProtocol.h"
#include "package/battle/BattleScreens.h"
#include "package/eletemple/EleTempleController.h"
#include "package/eletemple/EleTempleProtocol.h"
#include "package/eletemple/EleTempleScreens.h"
#include "package/eletemple/model/EleTempleModel.h"
#include "package/eletemple/model/vo/EleTempleVo.h"
#include "package/formation/FormationScreens.h"
#include "package/global/GameData.h"
#include "package/link/LinkDefine.h"
#include "package/vip/VIPProtocol.h"
#include "package/vip/VIPScreens.h"
#include "standin/Server.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using testing::ElementsAre;

namespace {

EleTempleModel& model() {
    return EleTempleController::get().getModel();
}

/// Only the first and the third are open, for two more hours.
void openTemples(TestGame& game) {
    // Counted from the server's time, so the temples are open whatever the clock says.
    const Timestamp end = GameData::get().getServerTime() + 7200;
    // Temples 2, 4 and 5 come without an end and are therefore closed.
    game.push(SC_ELEMENT_DUP_START_INFO{{{1, 2, end}, {2, 5}, {3, 9, end}, {4, 13}, {5, 17}}});
}

std::vector<EleDupState> statesOf(int type) {
    return mapped(model().getEleTempleVo(type)->getDupList(), &EleDupVo::state);
}

}  // namespace

SCENARIO(EleTempleView) {
    openTemples(game);
    EleTempleController::get().openEleTempleView();
}
SCENARIO(EleTempleTypeView) {
    openTemples(game);
    Game().UI.openUI(UI::EleTempleTypeView, {1});
    game.settle();
}
SCENARIO(EleTempleTypeView, .variant = "new") {
    openTemples(game);
    Game().UI.openUI(UI::EleTempleTypeView, {3});
    game.settle();
    // Opening the temple anew clears its passed stages, and the info after it lists none. Both
    // come after the view has settled, so they have the last word on what it shows.
    game.push(SC_ELEMENT_DUP_START_INFO{{{3, 9, GameData::get().getServerTime() + 7200}}});
    game.push(SC_ELEMENT_DUP_INFO{3});
}
SCENARIO(EleRankSubView) {
    Game().UI.openUI(UI::EleTempleRankMastView, {});
}
SCENARIO(EleRankAwardView) {
    Game().UI.openUI(UI::EleTempleRankMastView, {.tabIndex = UI::EleRankAwardView});
}
SCENARIO(EleTempleRankMastView) {
    Game().UI.openUI(UI::EleTempleRankMastView, {});
}

TEST(EleTemple, AClosedOneNamesItsDayAndAnOpenOneIsFoughtAndSwept) {
    TestGame game;
    openTemples(game);
    openFromTaskGuide(game, LinkId::EleDup);
    ASSERT_TRUE(game.isOpen(UI::EleTempleView));
    game.tap("wt_temple2");
    EXPECT_TRUE(game.shows("Opens on Tue"));
    EXPECT_FALSE(game.isOpen(UI::EleTempleTypeView));

    tapAndSettle(game, "wt_temple1");
    ASSERT_TRUE(game.isOpen(UI::EleTempleTypeView));
    EXPECT_EQ(game.text("lab_count"), "2/10");
    tapAndSettle(game, "btn_fight");
    ASSERT_TRUE(game.isOpen(UI::FormationView));
    tapAndSettle(game, "btn_battle");
    // Stage 105 is the fifth of temple 1, index 4 in statesOf, and the first not yet passed.
    EXPECT_EQ(game.lastSent<CS_BATTLE>(), R"({"battleType":18,"id":105,"target":"0","skipType":0})");
    // The battle has to play out before its result opens; without that screen the steps below make
    // no sense, so the test stops here.
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::BattleSuccView); }, 300));
    game.settle();
    tapAndSettle(game, "btn_sure");

    ASSERT_TRUE(game.isOpen(UI::EleTempleTypeView));
    EXPECT_EQ(statesOf(1)[4], EleDupState::Passed);
    tapAndSettle(game, "btn_sweepAll");
    // The fight used one of two tries. The other goes to stage 106, which is new, so no try is
    // left for a sweep.
    EXPECT_TRUE(game.shows("Use all tries (1)? New floors: 1, sweeps: 0."));
    confirm(game);
    EXPECT_EQ(game.lastSent<CS_ELEMENT_DUP_ONE_KEY>(), R"({"type":1})");
    EXPECT_EQ(statesOf(1)[5], EleDupState::Passed);
    EXPECT_EQ(model().getCount(), 0);
}

TEST(EleTemple, StagesFollowTheProgressUntilTheTempleOpensAnew) {
    using enum EleDupState;
    TestGame game;
    openTemples(game);
    EXPECT_THAT(statesOf(1), testing::Each(Locked)) << "nothing is known yet";
    // 999 is no stage of this temple and is ignored. Two stages are passed, the third is next and
    // the other seven stay locked.
    game.push(SC_ELEMENT_DUP_INFO{1, {101, 102, 999}, 1});
    EXPECT_THAT(statesOf(1), ElementsAre(Passed, Passed, Next, Locked, Locked, Locked, Locked, Locked, Locked, Locked));
    EXPECT_TRUE(model().getCanOnekeySweep());
    // Adds 103 to the two passed stages, leaving 10 - 3 = 7. The sweep flag is not added up: left
    // out here, it turns off.
    game.push(SC_ELEMENT_DUP_INFO{1, {103}});
    EXPECT_EQ(model().getEleTempleVo(1)->countUnpassed(), 7) << "what was passed stays so";
    EXPECT_FALSE(model().getCanOnekeySweep());
    game.push(SC_ELEMENT_DUP_INFO{99, {101}, 1});
    EXPECT_TRUE(model().getCanOnekeySweep()) << "of whichever temple was asked about";
    // A new opening forgets all progress, even for a temple that was open before.
    openTemples(game);
    EXPECT_THAT(statesOf(1), testing::Each(Locked));
}

TEST(EleTemple, AnOpenTempleCountsDownAndStaysOpenAtZero) {
    TestGame game;
    openTemples(game);
    EleTempleController::get().openEleTempleView();
    game.settle();
    // A second may pass while the view settles, so either text is right.
    EXPECT_TRUE(game.shows("Open for 02:00:00") || game.shows("Open for 01:59:59"));
    // This is 100 seconds past the end. The countdown stops at zero, and the clock alone does not
    // close the temple.
    game.jump(7300);
    game.advance(1.1);
    EXPECT_TRUE(game.shows("Open for 00:00:00"));
    EXPECT_TRUE(model().getEleIsOpen(1));
}

TEST(EleTemple, WithoutATryThePlayerIsOfferedOneAndToldOfThePrivilege) {
    TestGame game;
    openTemples(game);
    EleTempleController& temple = EleTempleController::get();
    const auto setTimes = [&game](int count, int buyCount, Amount price = 50, int vip = 0) {
        game.push(SC_ELEMENT_DUP_TIMES_INFO{count, buyCount, price, vip});
    };
    // The third argument chooses between fighting and sweeping; the closed temple refuses before
    // tries come into it.
    temple.reqChallenge(2, 201, false);
    EXPECT_TRUE(game.shows("This temple is closed today"));
    setTimes(0, 0);
    temple.reqChallenge(1, 101, false);
    EXPECT_TRUE(game.shows("No tries are left today"));
    temple.reqBuy();
    EXPECT_TRUE(game.shows("No more can be bought."));
    EXPECT_TRUE(game.sent<CS_BATTLE>().empty());

    // With the last argument at 1 the privilege is not advertised; at 0, below, it is.
    setTimes(0, 1, 50, 1);
    temple.reqBuy();
    game.settle();
    EXPECT_FALSE(game.shows("To the privilege"));
    setTimes(0, 1);
    temple.reqChallenge(1, 101, true);
    game.settle();
    EXPECT_TRUE(game.shows("sweep at once?") && game.shows("To the privilege"));
    confirm(game);
    // The stage goes along with the purchase, so the bought try is spent on sweeping it at once.
    EXPECT_EQ(game.lastSent<CS_ELEMENT_DUP_BUY_TIMES>(), R"({"use":2,"dupId":101})");

    // More than the player owns, so the purchase leads to the top-up screen.
    setTimes(0, 1, 1'000'000);
    temple.reqBuy();
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::VIPView)) << "to top up";
}

TEST(EleTemple, TheTaskGuideCountsWithThePrivilege) {
    using enum FeatureState::Stage;
    TestGame game;
    struct Case {
        int left, purchasesLeft, privileges;
        const char* times;
        FeatureState::Stage stage;
    };
    // While tries are left, the text counts used tries: with one try and one of two purchases
    // left, 2 + 1 = 3 were available and 2 are used. With no try but purchases left, it counts
    // purchases: the privilege raises them to 3, and 2 left means 1 made. With neither left, all 4
    // tries are used.
    for (const Case& each : {Case{2, 2, 0, "(0/2)", CanAct},
                             {1, 1, 0, "(2/3)", CanAct},
                             {0, 2, 0, "(0/2)", Waiting},
                             {3, 3, 1, "(0/3)", CanAct},
                             {0, 2, 1, "(1/3)", Waiting},
                             {0, 0, 0, "(4/4)", Done}}) {
        game.push(SC_PRIVILEGE_SHOP_INFO{{{.id = 9, .limits = 1, .times = each.privileges}}});
        game.push(SC_ELEMENT_DUP_TIMES_INFO{each.left, each.purchasesLeft});
        const FeatureState state = EleTempleController::get().getEleTempleState().value();
        EXPECT_EQ(state.times, each.times);
        EXPECT_EQ(state.state, each.stage);
    }
    // Without an entry for the privilege there is no state at all, rather than one with zeros.
    game.push(SC_PRIVILEGE_SHOP_INFO{});
    EXPECT_FALSE(EleTempleController::get().getEleTempleState());
}
