/*
 * Plays the beauties' screens as a player would: tapping buttons, then comparing what is shown
 * with the requests sent to the server. The fixture supplies a new game per test and the steps
 * into the hall and to Zhen Ji. Many refusals are checked twice, by the message shown and by the
 * number of requests staying the same. The shows that play after grooming or patronage have to be
 * closed before the screen beneath can be used, which is what closeShow() is for.
 */
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/beauty/BeautyController.h"
#include "package/beauty/BeautyScreens.h"
#include "package/beauty/model/BeautyModel.h"
#include "package/beauty/model/vo/BeautyVo.h"
#include "package/formation/FormationTestKit.h"
#include "package/guide/GuideScreens.h"
#include "package/props/PropsScreens.h"
#include "standin/Server.h"
#include "support/Steps.h"

using testing::ElementsAre;

namespace {

constexpr int kDiaoChan = 1, kZhenJi = 2;

class BeautyScreens : public testing::Test {
protected:
    /// A tap on a picture that has a click handler; a beauty's show takes one only once it is over.
    void closeShow() {
        // The condition taps as well as checks, so a tap that comes too early is simply repeated
        // until the show gives way or 8 seconds have passed. A show that is not open passes too; a
        // test that needs one must check for it first.
        EXPECT_TRUE(game.advanceUntil(
            [this] {
                if (game.isOpen(UI::BeautyShowView)) game.tapAt({360, 100});
                return !game.isOpen(UI::BeautyShowView);
            },
            8));
    }
    void openHall() { tapAndSettle(game, "btn_beauty"); }
    void openZhenJi() {
        openHall();
        // The second portrait is Zhen Ji's; the jewel request further down confirms it with
        // beautyId 2.
        tapAndSettle(game, "wt_beauty", 1);
    }
    // Looked up anew at each call, so it follows the model. A value to compare with later must be
    // copied first, as the grooming test does with the level.
    static const BeautyVo& zhenJi() { return *BeautyController::get().getModel().getBeautyVo(kZhenJi); }

    TestGame game;
};

}  // namespace

TEST_F(BeautyScreens, EnergyGroomsOnceOrAllAtOnce) {
    openHall();
    EXPECT_EQ(game.text("lab_energy"), "8/20");
    game.tap("btn_slim");
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::BeautyShowView));
    // This tap comes while the show is still running and must have no effect. Without it,
    // closeShow() would hide a show that can be dismissed too early.
    game.tapAt({360, 100});
    EXPECT_TRUE(game.isOpen(UI::BeautyShowView)) << "the hearts are still to burst";
    closeShow();
    EXPECT_EQ(game.text("lab_energy"), "7/20");

    game.tap("cb_oneKey");
    tapAndSettle(game, "btn_slim");
    // Grooming with energy names no beauty, hence beautyId 0.
    EXPECT_EQ(game.lastSent<CS_BEAUTY_SLIM>(), R"({"kind":1,"isOneKey":true,"beautyId":0})");
    EXPECT_TRUE(game.isOpen(UI::BeautySlimResultView));
    // The 7 energy left after the single grooming give 70 experience, ten for each.
    EXPECT_EQ(game.text("wt_result.lab_exp"), "+70");
    tapAndSettle(game, "btn_close");
    tapAndSettle(game, "btn_slim");
    EXPECT_TRUE(game.shows("no energy left"));
    // One single grooming and one with everything make two requests; the tap without energy is
    // refused before anything is sent.
    EXPECT_EQ(game.sent<CS_BEAUTY_SLIM>().size(), 2u);
}

TEST_F(BeautyScreens, MaterialsGroomUntilTheLevelRises) {
    openZhenJi();
    tapAndSettle(game, "btn_date");
    const int level = zhenJi().getSlimLv();
    game.tap("btn_auto");
    game.tap("btn_slim");
    // The automatic run has sent its first request already, so the count stays at one only if the
    // manual tap is ignored.
    EXPECT_EQ(game.sent<CS_BEAUTY_SLIM>().size(), 1u) << "the button rests during the run";
    EXPECT_TRUE(game.advanceUntil([&] { return zhenJi().getSlimLv() > level; }));
    closeShow();
    // The count is taken once the level has risen, and three idle seconds then show that the run
    // has stopped by itself.
    const auto sent = game.sent<CS_BEAUTY_SLIM>().size();
    game.advance(3);
    EXPECT_EQ(game.sent<CS_BEAUTY_SLIM>().size(), sent);
    EXPECT_EQ(game.text("lab_lv"), fmt::format("Lv.{}", level + 1));

    game.tap("btn_auto");
    // The run is interrupted in the middle. It must end without taking the emptied bag for a lack
    // of material and offering sources for it.
    game.server().cutLinks();
    game.advance(5);
    EXPECT_FALSE(game.isOpen(UI::ProItemSourceView)) << "without a link the bag is empty for a while";
    // The label is back at its resting text, so the next tap starts a new run instead of stopping
    // one.
    EXPECT_EQ(game.text("btn_auto"), "Quick Grooming");
    game.tap("btn_auto");
    EXPECT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::ProItemSourceView); })) << "the rouge runs out";
    EXPECT_EQ(game.text("btn_auto"), "Quick Grooming");
}

TEST_F(BeautyScreens, JewelsSkillAndFavourRise) {
    openZhenJi();
    tapAndSettle(game, "btn_award");
    game.tap("btn_minus");
    tapAndSettle(game, "wt_operation.btn_award");
    EXPECT_EQ(game.lastSent<CS_BEAUTY_AWARD>(), R"({"beautyId":2,"count":4})");
    // The minus button takes one off the amount offered, so 4 are given and a single jewel is
    // missing to the limit of 14. Two more taps therefore run past what her grace allows.
    EXPECT_EQ(game.text("lab_lv"), "Jewels 13/14");
    tapAndSettle(game, "wt_operation.btn_award");
    tapAndSettle(game, "wt_operation.btn_award");
    EXPECT_TRUE(game.shows("More jewels need grace Lv.7."));
    tapAndSettle(game, "btn_close");

    tapAndSettle(game, "btn_skill");
    tapAndSettle(game, "btn_upgrade");
    EXPECT_EQ(zhenJi().getSkillLv(), 3);
    tapAndSettle(game, "btn_upgrade");
    EXPECT_TRUE(game.shows("Her skill needs grace Lv.8."));
    // The second upgrade is turned down without a request, so the count is still one.
    EXPECT_EQ(game.sent<CS_BEAUTY_SKILL_UPGRADE>().size(), 1u);
    tapAndSettle(game, "btn_close");

    tapAndSettle(game, "btn_patronize");
    tapAndSettle(game, "wt_operation.btn_patronize");
    // The show names the level she comes from, 3; the model holds 4.
    EXPECT_EQ(game.text("lab_oldLv"), "Lv.3");
    closeShow();
    EXPECT_EQ(zhenJi().getPatronizeLv(), 4);
}

TEST_F(BeautyScreens, SheJoinsALineUpAndLeavesIt) {
    FormationController::get().openFormationView({});
    game.settle();
    tapAndSettle(game, "wt_companions.btn_beauty");
    EXPECT_TRUE(game.shows("Not won yet"));
    tapAndSettle(game, "btn_choose");
    game.tap("btn_save");
    // The latest request is read because saving may send more than one formation.
    EXPECT_EQ(game.sent<CS_FORMATION>().back().beautyId, kZhenJi);
    // Saving may or may not close the line-up. It is opened again only if its save button is gone.
    if (!game.isVisible("btn_save")) FormationController::get().openFormationView({});
    game.settle();
    tapAndSettle(game, "wt_companions.btn_beauty");
    tapAndSettle(game, "btn_takeOff");
    game.tap("btn_save");
    // Zero tells the server that the line-up has no beauty.
    EXPECT_EQ(game.sent<CS_FORMATION>().back().beautyId, 0);
}

TEST_F(BeautyScreens, ABeautyOfAnotherTeamIsAskedFor) {
    using enum Formation_Type;
    std::vector<std::pair<int, std::optional<Formation_Type>>> chosen;
    BeautyController::get().openChangeView2(
        {.teams = {JZArena_Atk_1, JZArena_Atk_2},
         .idByTeam = {{JZArena_Atk_1, 0}, {JZArena_Atk_2, kZhenJi}},
         .onChosen = detached([&](int id, std::optional<Formation_Type> from) { chosen.emplace_back(id, from); })});
    game.settle();
    EXPECT_EQ(game.text("lab_team"), "Team 2");
    tapAndSettle(game, "btn_choose");
    // She serves in the second team, so the choice is held back until the player confirms taking
    // her from there.
    EXPECT_TRUE(chosen.empty());
    confirm(game);
    // One call, carrying her id and the team she is taken from. That second value lets the caller
    // empty the old place.
    EXPECT_THAT(chosen, ElementsAre(std::pair(kZhenJi, std::optional(JZArena_Atk_2))));
    EXPECT_FALSE(game.isOpen(UI::BeautyChangeView));
}

TEST_F(BeautyScreens, TheStoryIsPlayedClaimedAndPlayedAgain) {
    BeautyController::get().openVisitView();
    game.settle();
    tapAndSettle(game, "btn_visit");
    EXPECT_TRUE(game.isOpen(UI::GetItemView));
    // The visit is opened afresh so that the missing button reflects the stored state and not a
    // view left over from the claim.
    Game().UI.closeAllTopUI();
    BeautyController::get().openVisitView();
    game.settle();
    EXPECT_FALSE(game.isVisible("btn_visit"));

    tapAndSettle(game, "btn_story");
    EXPECT_EQ(game.text("wt_detail.btn_story"), "Claim") << "the list opens at the award that waits";
    tapAndSettle(game, "wt_detail.btn_story");
    Game().UI.closeUI(UI::GetItemView);
    EXPECT_EQ(game.text("wt_detail.btn_story"), "Replay");

    game.tap(game.findAll("wt_chapter").at(1));
    game.settle();
    tapAndSettle(game, "wt_detail.btn_story");
    EXPECT_TRUE(game.isOpen(UI::BeautyBarrageView));
    game.tap("btn_barrage");
    EXPECT_FALSE(game.isOpen(UI::BeautyBarrageView));
    // Switched on again so that the check after the last line proves that both views close
    // together.
    game.tap("btn_barrage");
    game.tap("btn_auto");
    EXPECT_TRUE(game.advanceUntil([&] { return game.isVisible("btn_option1"); }));
    game.advance(5);
    EXPECT_TRUE(game.isVisible("btn_option1")) << "only the player answers";
    // Two answers in a row: the request count below shows that only one of them is reported.
    game.tap("btn_option2");
    game.tap("btn_option1");
    EXPECT_TRUE(game.advanceUntil([&] { return game.isVisible("btn_next"); }));
    // Three frames let the closing line begin without finishing it. The first tap then completes
    // the text, and only the second ends the story.
    game.frames(3);
    EXPECT_EQ(game.sent<CS_SET_BEAUTY_STORY_INTIMACY>().size(), 1u);
    EXPECT_EQ(game.text("lab_intimacy"), "Intimacy 2/2");
    game.tap("wt_touch");
    EXPECT_EQ(game.text("rlab_text"), "Until the next full moon, then.") << "the tap completes the line";
    tapAndSettle(game, "wt_touch");
    EXPECT_FALSE(game.isOpen(UI::BeautyDialogView) || game.isOpen(UI::BeautyBarrageView));

    tapAndSettle(game, "wt_detail.btn_story");
    // The first tap on the button claimed the award; with the reward closed, the next one starts
    // the replay.
    Game().UI.closeUI(UI::GetItemView);
    tapAndSettle(game, "wt_detail.btn_story");
    for (int taps = 0; taps < 4; ++taps) game.tap("wt_touch");
    EXPECT_FALSE(game.isVisible("btn_review"));
    tapAndSettle(game, "btn_option1");
    EXPECT_EQ(game.sent<CS_SET_BEAUTY_STORY_INTIMACY>().size(), 1u) << "a replay is not reported";
}

TEST_F(BeautyScreens, AutomaticPlayGoesOnAfterItWasSwitchedOffAndOn) {
    BeautyController::get().openDialogView(1);
    game.settle();
    game.tap("wt_touch");
    game.tap("btn_auto");
    const std::string second = "The tyrant grows bolder every day.";
    // The text equals the whole sentence only once the line is fully written, so the switch is
    // toggled between lines, when no typing is left to carry the play onward.
    ASSERT_TRUE(game.advanceUntil([&] { return game.text("rlab_text") == second; }));
    game.advance(1);
    game.tap("btn_auto");
    game.tap("btn_auto");
    // A longer limit, since automatic play has to get through all the lines up to the question.
    EXPECT_TRUE(game.advanceUntil([&] { return game.isVisible("btn_option1"); }, 60));
}

TEST_F(BeautyScreens, TheContractTakesDiamonds) {
    // One diamond below the price of 3000; further down exactly 3000 is enough.
    setPlayer(game, AttributeDefine::KING_DIAMOND, 2999);
    openHall();
    tapAndSettle(game, "btn_goto");
    tapAndSettle(game, "btn_hire");
    EXPECT_TRUE(game.shows("not have enough diamonds"));
    // The shortage is noticed before a request is made.
    EXPECT_TRUE(game.sent<CS_BEAUTY_BUY>().empty());

    setPlayer(game, AttributeDefine::KING_DIAMOND, 3000);
    tapAndSettle(game, "btn_hire");
    EXPECT_FALSE(game.isOpen(UI::BeautyContractView));
    EXPECT_TRUE(game.isOpen(UI::BeautyGetView));
    EXPECT_TRUE(BeautyController::get().getModel().isUnlockBeauty(kDiaoChan));
    game.tapAt({360, 60});
    game.settle();
    EXPECT_FALSE(game.isOpen(UI::BeautyGetView));
}

TEST(BeautyGuide, LeadsFromTheStoryToTheHallOnce) {
    TestGame game{{.settings = R"({"showGuide": true})"}};
    // Both chapters count as claimed before the first visit.
    game.push(SC_BEAUTY_STORY_INFO{{{1, ITEM_AWARD_STATE::Got}, {2, ITEM_AWARD_STATE::Got}}, 2, 2});
    const auto enterHall = [&] {
        BeautyController::get().openVisitView();
        game.settle();
        tapAndSettle(game, "btn_hall");
    };
    enterHall();
    EXPECT_TRUE(game.isOpen(UI::DaramView));
    game.tapAt({360, 640});
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::GuideView); }, 5));
    // The guide gets a second to settle before its button is located and tapped by position.
    game.advance(1);
    game.tapAt(game.find("guideBtn")->getScreenRect().center());
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::BeautyView));
    EXPECT_FALSE(game.isOpen(UI::GuideView));

    Game().UI.closeAllTopUI();
    // The same steps once more now lead straight into the hall, without the greeting or the guide
    // in between.
    enterHall();
    EXPECT_TRUE(game.isOpen(UI::BeautyView));
}
