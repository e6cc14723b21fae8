/*
 * Checks the parts of the main screen against a whole running game: the tab bar, the panel with
 * the player's values, reminders, help tips, the task guide, the foldable icons and the login
 * notice. State mostly enters as a server message, a changed player record or a global event, and
 * is then read from widgets or from the model. Two tests call the model's or the notice's static
 * functions with hand-made data instead, where the order or the conditions matter more than the
 * picture.
 */
#include "base/Ranges.h"
#include "core/CoreEvents.h"
#include "core/config/Lang.h"
#include "package/bag/BagController.h"
#include "package/funcopen/FuncOpenProtocol.h"
#include "package/funcopen/MainUIFuncData.h"
#include "package/login/LoginProtocol.h"
#include "package/mainUI/MainUIController.h"
#include "package/mainUI/MainUIEvents.h"
#include "package/mainUI/MainUIScreens.h"
#include "package/mainUI/model/MainUIModel.h"
#include "package/mainUI/view/MainUIMidLeftView.h"
#include "package/mainUI/view/SevenLoginNotice.h"
#include "package/onhook/OnHookProtocol.h"
#include "standin/Server.h"
#include "standin/features/Player.h"
#include "support/Scenario.h"
#include "support/Steps.h"

namespace {

using namespace MainUIDefine;
using Stage = FeatureState::Stage;
using testing::ElementsAre;

void setOpen(TestGame& game, int funcId, bool open) {
    // The second that passes after the push gives the bars time to rearrange before a caller looks
    // at them.
    game.push(SC_UPDATE_MODULE_LIST{{{.id = funcId, .state = open}}});
    game.advance(1);
}

std::string iconOf(int funcId) {
    return fmt::format("btn_func{}", funcId);
}

// A row whose condition holds and whose state is one fixed stage, so that lists built from such
// rows differ by stage alone. The text id is shifted by the stage's value: a stage of value 2
// would get 614402.
template <Stage State>
constexpr TaskGuideRow kRow{[] { return true; },
                            [] {
                                return std::optional(FeatureState{State, "(1/2)", TextId{614400 + int(State)}});
                            }};

SCENARIO(MainUITopleftView) {}
SCENARIO(MainUIBottomView, .boot = Boot::NewPlayer) {}
SCENARIO(MainUITopRightView) {
    game.tap("wt1.btn_show");
}
SCENARIO(MainUIBottomRightView) {
    game.tap("btn_more");
}
SCENARIO(MainUIHelpTipsView) {
    for (const int tip : {Help_Type::GUILD_WAR, Help_Type::Private_Chat})
        fireGlobalEvent(Event::MainUI_AddHelpTip, tip);
    game.tap("effectGirl");
}
SCENARIO(MainUIMidLeftView) {
    game.tap("wt_panel.btn_show");
}

TEST(MainUI, TheBarFollowsTheOpenScreenAndTheCityShowsWhenNoneCoversIt) {
    TestGame game;
    EXPECT_TRUE(MainUIController::get().isInCity());
    tapAndSettle(game, "btn_bag");
    EXPECT_TRUE(game.isOpen({"BagView"}));
    EXPECT_FALSE(MainUIController::get().isInCity());
    EXPECT_FALSE(game.isVisible("btn_summon"));
    EXPECT_EQ(game.find("btn_bag")->getPositionY(), 64);

    // Showing the bar again must not be mistaken for a return to the city, since the bag still
    // covers it.
    MainUIController::get().showBottomView();
    EXPECT_FALSE(MainUIController::get().isInCity());

    tapAndSettle(game, "btn_city");
    EXPECT_FALSE(game.isOpen({"BagView"}));
    EXPECT_TRUE(MainUIController::get().isInCity());
    EXPECT_TRUE(game.isVisible("btn_summon"));
    EXPECT_EQ(game.find("btn_bag")->getPositionY(), 52);

    for (const std::string_view tab : {"btn_hero", "btn_union", "btn_artifact"}) {
        game.tap(tab);
        game.settle();
        // The controller is compared with what can be seen and not with a fixed answer, so the
        // check holds whether or not a tab's screen hides the city.
        EXPECT_EQ(MainUIController::get().isInCity(), game.isVisible("btn_summon")) << tab;
        // The bag is laid over the tab's screen, and the second tap takes it away again. The bar
        // has to raise the tab to 64 in this case too, not just when a screen is opened.
        BagController::get().openBagView();
        tapAndSettle(game, tab);
        EXPECT_EQ(game.find(tab)->getPositionY(), 64) << tab << ", whose screen was only uncovered";
    }
}

TEST(MainUI, LockedTabsSayWhenTheyOpen) {
    TestGame game({.boot = Boot::NewPlayer});
    for (const auto& [tab, refusal] : {std::pair{"btn_experience", "Unlocks at Lv.15"},
                                       {"btn_union", "Guilds unlock at Lv.18"},
                                       {"btn_artifact", "Unlocks at Lv.9"}}) {
        EXPECT_TRUE(game.isVisible(std::string(tab) + ".img_lock"));
        game.tap(tab);
        game.settle();
        EXPECT_TRUE(game.shows(refusal)) << tab;
        EXPECT_TRUE(MainUIController::get().isInCity());
    }
}

TEST(MainUI, ThePanelFollowsThePlayerRecord) {
    TestGame game;
    standin::Player player(game.server().session());
    // The value is changed on the server's side, and no call goes to the panel, which has to learn
    // of it by itself.
    player.set(AttributeDefine::KING_COIN, 9999);
    game.settle();
    EXPECT_EQ(game.text("lab_coin"), "9,999");
    EXPECT_EQ(game.text("wt_all.lab_name"), player.name());

    MainUIController::get().setDiamondHeroExpState(MAINUI_HEROEXP);
    EXPECT_TRUE(game.isVisible("wt_heroExp"));
    EXPECT_FALSE(game.isVisible("wt_diamond"));
}

TEST(MainUI, AnIdleBeginnerIsRemindedOfHisIncomeSixTimesADay) {
    TestGame game;
    setPlayer(game, AttributeDefine::KING_LEVEL, 10);
    game.push(SC_ON_HOOK_TIME{.minutes = 30});
    game.settle();
    // Lets the clock run in steps of one second until the reminder shows, and tells whether it did
    // so in time. A reminder that appears just on the last step counts as too late, since the
    // count is then already 0.
    const auto remindsWithin = [&](int seconds) {
        for (; seconds > 0 && !game.isVisible("wt_onhookGuideNode"); --seconds) game.jump(1);
        return seconds > 0;
    };
    constexpr int kInterval = OnHookDefine::OnHookIntervalTime;
    for (int count = 0; count < OnHookDefine::OnHookNoticeTime; ++count) {
        // With an interval of 1200 seconds, a reminder would be awaited for up to 300, given 6 to
        // vanish, and then have to stay away for 900. ASSERT ends the test here, as the later
        // rounds mean nothing without this reminder.
        ASSERT_TRUE(remindsWithin(kInterval / 4)) << count;
        EXPECT_TRUE(game.shows(lang(TextId{19702})));
        game.advance(6);
        EXPECT_FALSE(remindsWithin(kInterval * 3 / 4)) << count;
    }
    // The day's limit is reached. Three quarters of the interval went by in the last round, and
    // the remaining quarter must now pass without a further reminder.
    EXPECT_FALSE(remindsWithin(kInterval / 4));
}

TEST(MainUI, ATapOnTheGmButtonOpensTheConsoleAndADragMovesIt) {
    TestGame game;
    const Vec2 from = game.find("btn_gm")->getScreenRect().center();
    game.drag(from, {400, 20}, 0.6);
    EXPECT_FALSE(game.isOpen({"GMView"}));
    // The drag is given in screen points, while a widget's position is relative to its parent,
    // hence the different y.
    EXPECT_EQ(game.find("btn_gm")->getPosition(), Vec2(400, -1000));
    game.tap("btn_gm");
    EXPECT_TRUE(game.isOpen({"GMView"}));
}

TEST(MainUI, HelpTipsAreAnnouncedListedAndWithdrawn) {
    TestGame game;
    const MainUIModel& model = MainUIController::get().getModel();
    EXPECT_THAT(model.getHelpTips(), ElementsAre(Help_Type::Beauty));
    fireGlobalEvent(Event::MainUI_RemoveHelpTip, Help_Type::Beauty);
    // With its one tip gone the list is empty, and the control that opens it has to go as well.
    EXPECT_FALSE(game.isVisible("effectGirl"));
    game.push(SC_UPDATE_SYS_HELP{Help_Type::GUILD_WAR, 0});
    EXPECT_EQ(game.text("wt_tips"), "Guild war");
    game.advance(3.2);
    EXPECT_FALSE(game.isVisible("wt_tips"));

    // The error has to be announced before the push that causes it. Tip 77 has no entry in the
    // tables and must not get into the list.
    game.expectError("has no config:77");
    game.push(SC_UPDATE_SYS_HELP{77, 0});
    game.push(SC_UPDATE_SYS_HELP{Help_Type::Test, 77});
    // The list is opened anew before either tip is tapped. The tap withdraws the tip of the guild
    // war, while the other one stays.
    for (const int tip : {Help_Type::Test, Help_Type::GUILD_WAR}) {
        game.tap("effectGirl");
        game.tap(fmt::format("btn_tip{}", tip));
    }
    EXPECT_THAT(model.getHelpTips(), ElementsAre(Help_Type::Test));

    // The tip left over above must be gone after the new connection: the list is built again and
    // not merely added to.
    game.server().cutLinks();
    game.frames(3);
    EXPECT_THAT(model.getHelpTips(), ElementsAre(Help_Type::Beauty)) << "what the server tells the player anew";
}

TEST(MainUI, TheTaskGuideListsWhatCanBeDoneFirst) {
    TestGame game;
    // The ranks count these rows from 1. The third fails its condition and the fourth has no
    // state, so both drop out. Of the rest, 5 can act, 2 and 6 wait, and 1 is done; rows of the
    // same stage keep their order, which gives 5, 2, 6, 1.
    constexpr TaskGuideRow rows[] = {kRow<Stage::Done>,
                                     kRow<Stage::Waiting>,
                                     {[] { return false; }, kRow<Stage::CanAct>.state},
                                     {[] { return true; }, [] { return std::optional<FeatureState>(); }},
                                     kRow<Stage::CanAct>,
                                     kRow<Stage::Waiting>};
    std::vector<int> ranks;
    for (const MainUITaskEntry& entry : MainUIModel::getTaskGuideList(rows)) ranks.push_back(entry.cfg->rank);
    EXPECT_THAT(ranks, ElementsAre(5, 2, 6, 1));
}

TEST(MainUI, TheTaskGuideComesWithItsFeatureAndSlides) {
    TestGame game({.boot = Boot::NewPlayer});
    EXPECT_FALSE(game.isOpen(UI::MainUIMidLeftView));
    setOpen(game, Func_ID_MainUIMidLeft, true);
    game.tap("wt_panel.btn_show");
    game.settle();
    EXPECT_EQ(game.find("wt_panel")->getPositionX(), 0);
    // A tap elsewhere on the screen is enough to put the panel away; its own button is not needed.
    game.tapAt({650, 640});
    game.settle();
    EXPECT_FALSE(game.shows("Daily Guide"));
}

TEST(MainUI, IconsFoldIntoTheFirstAndUnfoldWhenFewAreLeft) {
    TestGame game;
    // The visible icons are asked for and not written down, so the test follows the tables. Seven
    // are the least it can work with, as the loop below must have one to close.
    const std::vector shown = filtered(Mainui_Top_List, [](int id) { return findMainUIFuncEntry(id)->isShown(); });
    ASSERT_GE(shown.size(), 7);
    const auto canTap = [&](int index) { return TestGame::reach(game.find(iconOf(shown[index]))).has_value(); };
    game.tap("wt1.btn_show");
    game.settle();
    EXPECT_TRUE(canTap(0));
    EXPECT_FALSE(canTap(1));

    // Closes the features from the seventh on, which leaves six. The icons then have to unfold
    // without a tap, and the sixth stands five steps of 94 from the first, at x 674 - 470 = 204.
    for (std::size_t i = 6; i < shown.size(); ++i) setOpen(game, shown[i], false);
    EXPECT_TRUE(canTap(5));
    EXPECT_EQ(game.find(iconOf(shown[5]))->getPosition(), Vec2(674 - 5 * 94, 165));
}

TEST(MainUI, TheCornerButtonsCloseRanksAndGoWithTheLastFeature) {
    TestGame game;
    // With these three closed, the two that are left have to move up to the places next to the
    // button, 100 away from it, without leaving gaps.
    for (const int funcId : {Func_ID_Rank, Func_ID_Friend, Func_ID_Video}) setOpen(game, funcId, false);
    const Vec2 more = game.find("btn_more")->getPosition();
    EXPECT_EQ(game.find(iconOf(Func_ID_Email))->getPosition(), more - Vec2(100, 0));
    EXPECT_EQ(game.find(iconOf(Func_ID_Task))->getPosition(), more + Vec2(0, 100));
    tapAndSettle(game, "btn_more");
    EXPECT_FALSE(TestGame::reach(game.find(iconOf(Func_ID_Task))));

    // Nothing is left to fold now, so the button itself has no more use.
    for (const int funcId : {Func_ID_Email, Func_ID_Task}) setOpen(game, funcId, false);
    EXPECT_FALSE(game.isVisible("btn_more"));
}

TEST(MainUI, TheLoginNoticeIsDueOnlyAfterAnAnnouncingDayWasClaimed) {
    TestGame game({.boot = Boot::Loaded});
    using enum ITEM_AWARD_STATE;
    // Where no notice is due, a default Due takes its place, whose seconds the cases below expect
    // to be 0.
    const auto secondsFor = [](const std::map<int, ITEM_AWARD_STATE>& gifts, int logins) {
        return SevenLoginNotice::findDue(gifts, logins).value_or(SevenLoginNotice::Due{}).seconds;
    };
    // The one case with a notice. The other four differ from it in one respect: the number of
    // logins, the claimed gift, the gift after it, or the days themselves.
    EXPECT_EQ(secondsFor({{1, Got}, {2, NotGet}}, 1), 6);
    EXPECT_EQ(secondsFor({{1, Got}, {2, NotGet}}, 3), 0);
    EXPECT_EQ(secondsFor({{1, CanGet}, {2, NotGet}}, 1), 0);
    EXPECT_EQ(secondsFor({{1, Got}, {2, Got}}, 1), 0);
    EXPECT_EQ(secondsFor({{3, Got}, {4, NotGet}}, 1), 0);
}

}  // namespace
