/*
 * Tests the parts that activity pages are made of, such as goals, offers, exchanges and award
 * boxes, on a page built for the purpose. openSheet announces an activity whose panel id leads to
 * ActivitySheet and then opens it. Packets or the sheet's show methods fill the parts, taps set
 * off their callbacks, and these write a line into asked, which the tests compare. Requests that
 * go to the server are read from the TestGame instead. The page must be registered while the
 * TestGame is built, before the activity is opened.
 */
#include "core/mvc/ModuleDefine.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/ServerClock.h"
#include "package/activity/ActivityController.h"
#include "package/activity/ActivityHalls.h"
#include "package/activity/ActivityScreens.h"
#include "package/activity/view/ActivityPage.h"
#include "package/activity/view/ActivityViewMaster.h"
#include "package/activity/view/GoalList.h"
#include "package/activity/view/OfferRow.h"
#include "package/common/AwardBoxes.h"
#include "package/hero/stone/HeroStoneScreens.h"
#include "package/link/LinkDefine.h"
#include "package/link/LinkEvents.h"
#include "package/props/PropsController.h"
#include "package/rune/RuneScreens.h"
#include "platform/device/FileUtils.h"
#include "platform/qx/ProgressBar.h"
#include "support/EventLog.h"
#include "support/Scenario.h"
#include "support/SourceRoot.h"
#include "support/Steps.h"

using enum ITEM_AWARD_STATE;
using testing::ElementsAre;

SCREEN(ActivitySheet)

/// A page with everything that pages are made of. It notes what the player asks for.
class ActivitySheet : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/activitySheet.ui";
    using ActivityPage::ActivityPage;

    // Gives boxes, offer and exchange something to show from the start. The goals stay empty until
    // a packet or showTasks brings them.
    void active() {
        showBoxes(150);
        showOffer({.title = "Spring Pack",
                   .contents = PropsController::createBaseItemVos(kGoods),
                   .price = "¥6",
                   .bought = 1,
                   .allowed = 2});
        // Three of five are done, so two exchanges are left; the dialog's limit in the tests comes
        // from this.
        showExchange({.title = "Books for coins", .cost = {{11003, 10}}, .reward = kGoods, .done = 3, .allowed = 5});
    }
    // The boxes sit in a list with a single row, and the value is that row's item. box and look
    // are captured by copy, so the row can still be drawn after this call has returned and a
    // default look is gone.
    void showBoxes(Amount value, const AwardBoxesLook& look = {}) {
        // Each claim notes its own target, which tells the tests which box was opened.
        const auto box = [this](Amount target, ITEM_AWARD_STATE state) {
            return AwardBox{target, {.state = state, .awards = kGoods, .onClaim = note(fmt::format("box {}", target))}};
        };
        find<List>("pgv_boxes")->setItems(std::vector{value}, [this, box, look](Widget& row, Amount count) {
            showAwardBoxes(refOf(row), *_chests, count,
                           {box(30, Got), box(100, CanGet), box(200, NotGet), box(400, NotGet)}, look);
        });
    }
    void showTasks(const ActivityTasks& tasks) { _goals->show(tasks); }
    // Sets the rows with showGoal directly, past the GoalList. The goal could be claimed, but it
    // also carries a text for having ended.
    void showEnded() {
        const Goal won{.title = "Be among the first ten",
                       .awards = PropsController::createBaseItemVos(kGoods),
                       .state = CanGet,
                       .ended = "Ended"};
        find<List>("pgv_goals")->setItems(std::vector{won, won}, &showGoal);
    }
    // Taken by value, because the callback is filled in here. The call below needs its leading
    // colons, since this method's name hides the free function.
    void showOffer(Offer offer) {
        offer.onBuy = note("buy");
        ::showOffer(*find("wt_offer"), offer);
    }
    void showExchange(Exchange exchange, const ExchangeTraits& traits = {}) {
        // The callback gets the chosen count, so note, which takes no argument, doesn't fit here.
        exchange.onExchange = whileAlive([this](int count) { asked.push_back(fmt::format("exchange {}", count)); });
        ::showExchange(*find("wt_exchange"), exchange, traits);
    }

    // What the player asked for, oldest first. It is public so that the tests can read it.
    std::vector<std::string> asked;

private:
    static inline const ItemCounts kGoods{{1, 10}, {10001, 100}};

    HallLook getLook() const override { return {.hasBanner = false, .hasArrow = true}; }
    void setUp() override {
        onClick("btn_draw", [this] { asked.push_back("draw"); });
        // Keeps the draw button disabled until the activity's data has arrived.
        needsData(find("btn_draw"));
    }
    void addAllGlobalEventHandler() override {
        // The first packet replaces the whole list, while an update changes just the states of
        // goals that are already there.
        hear(Event::InitActivityProgressList, [this](const auto& packet) { _goals->show(packet.list); });
        hear(Event::UpdateActivityProgressList, [this](const auto& packet) { _goals->updateStates(packet.list); });
    }
    // The callback writes into this page, so it is tied to the page's life with whileAlive. The
    // line is copied because the caller's string is gone by then.
    Callback<> note(std::string line) {
        return whileAlive([this, line] { asked.push_back(line); });
    }

    // Runs right after the base class has been constructed, so the widgets must exist by that time
    // for find to work.
    Ref<GoalList> _goals = GoalList::create(*this, find<List>("pgv_goals"));
    // Kept over repeated calls of showBoxes, so a redrawn row goes on with the same chests.
    Ref<AwardChests> _chests = make<AwardChests>();
};

namespace {

// The id under which the server knows the activity, and the panel number that joins its packet to
// the registered page.
constexpr int kActivity = 900, kPanel = 9000;
/// Any text around a number.
constexpr TextId kGoal{38018};
/// "Claimed".
constexpr TextId kGone{30057};

void registerActivitySheet(ModuleDefine& modules) {
    // The sheet's layout has a relative path and belongs to the tests, so their content folder
    // must be searched before the page opens.
    FileUtils::get().addSearchPath(sourceRoot() / "tests/content");
    auto screens = modules.screensOf<ActivityController>();
    addActivityPage(screens, UI::ActivitySheet, {kPanel});
}

void openSheet(TestGame& game) {
    // The activity must be known before it can be opened by its id. It ends an hour from now, so
    // it is still running during the test.
    game.push(SC_ACTIVITY_YUNYING_LIST{{{.id = kActivity,
                                         .type = ActivityType::ActivityHall,
                                         .name = TextId{943101},
                                         .end_time = serverTime() + 3600,
                                         .state = ActivityState::Running,
                                         .panel_id = kPanel}}});
    ActivityController::get().openActivityViewById(kActivity);
}

// Four goals in an order that is not the one to be shown: the claimed one comes first and the one
// to claim last. The progress equals the id, so "2/9" in a text identifies goal 2.
SC_ACTIVITY_YUNYING_PROGRESS_INFO goals() {
    const auto goal = [](int id, ITEM_AWARD_STATE state) {
        return ActivityProgressVo{.id = id,
                                  .name = kGoal,
                                  .cur_progress = id,
                                  .max_progress = 9,
                                  .state = state,
                                  .award_list = {{.tid = 3, .num = 50}},
                                  .jump = {{LinkId::Welfare, 0}}};
    };
    return {kActivity, 0, {goal(1, Got), goal(4, NotGet), goal(2, NotGet), goal(3, CanGet)}};
}

class ActivityComponents : public testing::Test {
protected:
    ActivityComponents() {
        openSheet(game);
        // Opening takes some time; settle lets it finish before the open page is fetched.
        game.settle();
        sheet = Game().UI.getOpenUI(UI::ActivitySheet);
    }

    // Declared before sheet, so that the reference to the page is released before the game goes.
    TestGame game{{.registerMore = registerActivitySheet}};
    Ref<ActivitySheet> sheet;
};

// The picture of an ordinary page: active fills most parts, and the packet adds the goals.
SCENARIO(ActivitySheet, .registerMore = registerActivitySheet) {
    openSheet(game);
    game.push(goals());
}

SCENARIO(ActivitySheet, .variant = "points", .registerMore = registerActivitySheet) {
    openSheet(game);
    // Unlike the scenario above, this one calls the sheet itself, so the page must be open first.
    game.settle();
    const auto sheet = Game().UI.getOpenUI(UI::ActivitySheet);
    sheet->showBoxes(150, {.isByValue = true});
    // Five of five are used up although 250 points would pay for two more, so the caption for a
    // used-up exchange is shown.
    sheet->showExchange(
        {.title = "Gems for points", .score = ScoreCost{100, 250}, .reward = {{10001, 1}}, .done = 5, .allowed = 5},
        {.left = {}, .usedUpCaption = kGone});
    sheet->showEnded();
}

TEST_F(ActivityComponents, GoalsAreSortedClaimedAndFollowed) {
    EXPECT_FALSE(sheet->find("btn_draw")->isEnabledInTree()) << "it waits for the data";
    game.push(goals());
    EXPECT_TRUE(sheet->find("btn_draw")->isEnabledInTree());
    const auto shown = [this] { return textsOf(game, "wt_goalState"); };
    // Two rows are in view. Goal 3 can be claimed and comes first, then goal 2; goal 4 and the
    // claimed goal 1 follow out of view.
    EXPECT_THAT(shown(), ElementsAre("Claim", "2/9\nGo"));
    game.tap("btn_claim");
    EXPECT_EQ(game.lastSent<CS_ACTIVITY_YUNYING_AWARD>(), R"({"activityId":900,"itemId":3})");
    // Goal 3 is now claimed and leaves the view. Goal 7 was never in the list and must not get a
    // row: it could be claimed, so it would stand first.
    game.push(SC_ACTIVITY_YUNYING_PROGRESS_UPDATE{kActivity, 0, {{.id = 3, .state = Got}, {.id = 7, .state = CanGet}}});
    EXPECT_THAT(shown(), ElementsAre("2/9\nGo", "4/9\nGo"));

    // Listening has to begin before the tap, or the event would be missed.
    const Heard links(Event::LINK_OPEN_VIEW);
    game.tap("btn_go");
    EXPECT_EQ(links.last().linkId, int{LinkId::Welfare});
}

TEST_F(ActivityComponents, AwardsAndPacksShowWhatTheServerSaysOfTheirItems) {
    // Rune and stone carry attributes from the server. The tips they open depend on these, so the
    // details must survive on the way from the packet to the item shown.
    const ServerItem rune{.tid = 10452, .num = 1, .rune_info = RuneInfo{.attrs = {{100, 123}}}};
    const ServerItem stone{.tid = 90105, .num = 1, .fushi_attrs = {{.type = 151, .value = 175}}, .fushi_lv = 2};
    game.push(SC_ACTIVITY_YUNYING_PROGRESS_INFO{kActivity, 0, {{.id = 1, .name = kGoal, .award_list = {rune}}}});
    tapAndSettle(game, "pgv_goals.wt_award");
    ASSERT_TRUE(game.isOpen(UI::RuneTipsView));
    // The tip has to be gone before the next tap, which is meant for the page beneath it.
    Game().UI.closeUI(UI::RuneTipsView);
    game.settle();

    sheet->showOffer({.contents = PropsController::createServerItemVos({stone})});
    tapAndSettle(game, "wt_offer.wt_award");
    EXPECT_TRUE(game.isOpen(UI::StoneTipView)) << "the one with attributes";

    // This goal comes from the tables and names just an id and a number, so there is no server
    // item to ask for the level.
    sheet->showTasks({{.id = 1, .name = kGoal, .award_list = {{93201, 1}}}});
    EXPECT_TRUE(game.shows("lv.3")) << "of a deputy that is only counted, the table says the level";
}

TEST_F(ActivityComponents, AnOfferIsBoughtUntilItIsSoldOut) {
    game.push(goals());
    // The offer set by active is still in place, with one of two bought, so the tap goes through.
    game.tap("btn_buy");
    sheet->showOffer({.bought = 2, .allowed = 2});
    EXPECT_FALSE(sheet->find("btn_buy")->isEnabledInTree());
    // Being on sale overrides the count: the button works although two of two are bought.
    sheet->showOffer({.bought = 2, .allowed = 2, .isOnSale = true});
    EXPECT_TRUE(sheet->find("btn_buy")->isEnabledInTree());
    EXPECT_THAT(sheet->asked, ElementsAre("buy"));
}

TEST_F(ActivityComponents, AnExchangeAsksHowOftenWithinWhatIsLeft) {
    tapAndSettle(game, "btn_exchange");
    // Five allowed less three done.
    EXPECT_TRUE(game.shows("Limit: 2"));
    // After the maximum, one more tap on add must not lead past the limit.
    for (const char* button : {"btn_max", "btn_add"}) game.tap(button);
    game.tap("btn_ok");
    EXPECT_FALSE(game.isOpen(UI::ActivityBatchExchangeView));
    EXPECT_TRUE(sheet->asked.empty()) << "the choice comes after the dialog has gone";
    // The callback runs once the closing is over, so the note appears after settle and not with
    // the tap.
    game.settle();
    EXPECT_THAT(sheet->asked, ElementsAre("exchange 2"));

    // Neither of these opens the dialog: too little material and a used-up limit each give a
    // message of their own.
    sheet->showExchange({.cost = {{11003, 1'000'000}}, .reward = {{1, 1}}, .allowed = 5});
    tapAndSettle(game, "btn_exchange");
    EXPECT_TRUE(game.shows("You are short of material."));
    sheet->showExchange({.cost = {{11003, 1}}, .reward = {{1, 1}}, .done = 5, .allowed = 5});
    tapAndSettle(game, "btn_exchange");
    EXPECT_TRUE(game.shows("You have used up this exchange."));
}

TEST_F(ActivityComponents, AnExchangeTellsWhatIsMissing) {
    // Grays the button just for a used-up limit, and names the allowed 5 in the dialog instead of
    // the 3 that are left.
    constexpr ExchangeTraits kLenient{.gray = ExchangeGray::UsedUp, .namesWholeLimit = true};
    const Exchange ordinary{.cost = {{11003, 1}}, .reward = {{1, 1}}, .done = 2, .allowed = 5};
    // Copies the ordinary exchange and changes one thing, so each case differs from it in a single
    // point.
    const auto with = [&](auto change) {
        Exchange exchange = ordinary;
        change(exchange);
        return exchange;
    };
    const Exchange forVips = with([](Exchange& exchange) { exchange.vipLevel = 99; });
    // Each exchange costs 100 of 250 points, which pays for two, fewer than the three that are
    // left.
    const Exchange forScore = with([](Exchange& exchange) { exchange.score = ScoreCost{100, 250}; });
    const Exchange tooDear = with([](Exchange& exchange) { exchange.score = ScoreCost{100, 99}; });
    struct Case {
        Exchange exchange;
        ExchangeTraits traits;
        bool isGray;
        std::string_view says;
    };
    // The traits decide whether the button is gray, but not the reason given: a VIP level or score
    // that is too low brings the same message either way. A gray button still takes the tap.
    for (const Case& test : {Case{forVips, {}, true, "Your VIP level is too low."},
                             Case{forVips, {.gray = ExchangeGray::UsedUpOrShort}, false, "Your VIP level is too low."},
                             Case{tooDear, {}, true, "You are short of material."},
                             Case{tooDear, kLenient, false, "You are short of material."},
                             Case{forScore, {}, false, "Limit: 3"}, Case{forScore, kLenient, false, "Limit: 5"}}) {
        sheet->showExchange(test.exchange, test.traits);
        EXPECT_EQ(sheet->find("btn_exchange")->isGray(), test.isGray) << test.says;
        tapAndSettle(game, "btn_exchange");
        EXPECT_TRUE(game.shows(test.says)) << test.says;
        // A refused exchange shows its message without a dialog, so there is nothing to confirm.
        if (!game.isOpen(UI::ActivityBatchExchangeView)) continue;
        game.tap("btn_max");
        tapAndSettle(game, "btn_ok");
    }
    // Both come from the two cases with enough points. The maximum is two in each, whatever limit
    // the dialog names.
    EXPECT_THAT(sheet->asked, ElementsAre("exchange 2", "exchange 2"));
}

TEST_F(ActivityComponents, AHallShowsItsCloseButtonAgain) {
    const Ref<Widget> close = sheet->getHall()->find("btn_close");
    sheet->getHall()->showLook({.hasClose = false});
    EXPECT_FALSE(close->isVisible());
    // A default look must turn the button on again, not just leave it alone; otherwise it would
    // stay hidden after the call above.
    sheet->getHall()->showLook({});
    EXPECT_TRUE(close->isVisible());
}

TEST_F(ActivityComponents, TheBarReachesEachBoxAtItsNumber) {
    const auto ratio = [&](Amount value, const AwardBoxesLook& look = {}) {
        sheet->showBoxes(value, look);
        return game.find<ProgressBar>("pb_boxes")->getRatio();
    };
    EXPECT_DOUBLE_EQ(ratio(0), 0);
    // The four boxes stand at equal distances, a quarter of the bar each. 150 is past two boxes
    // and halfway from 100 to 200, so 0.5 + 0.125 = 0.625. Values beyond the last box fill the bar
    // and no more.
    EXPECT_DOUBLE_EQ(ratio(30), 0.25);
    EXPECT_DOUBLE_EQ(ratio(150), 0.625);
    EXPECT_DOUBLE_EQ(ratio(999), 1);

    // By value, the bar runs from 30 to 400, so 122 has covered 92 of 370. The box for 200 then
    // stands at 170 / 370 of the width.
    EXPECT_DOUBLE_EQ(ratio(122, {.isByValue = true, .from = 30}), 92 / 370.0);
    const Rect bar = game.find("pb_boxes")->getScreenRect();
    EXPECT_NEAR(game.find("wt_box3")->getScreenRect().center().x, bar.x + bar.width * 170 / 370, 0.1);

    tapAndSettle(game, "wt_box2.wt_chest");
    // The chest takes this long to open, so the claim is checked after that time.
    game.advance(AwardChests::kOpeningSeconds);
    EXPECT_THAT(sheet->asked, ElementsAre("box 100"));
}

}  // namespace
