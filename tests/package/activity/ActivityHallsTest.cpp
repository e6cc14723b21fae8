/*
 * Checks how activity halls open, follow the server's lists and close again. Each test builds its
 * own TestGame, pushes packets as the server would, and reads the outcome from fired events, open
 * screens or the last request sent. The scenarios at the top only open a screen and check nothing
 * themselves. The halls in these tests get their activities from one helper, whose entries share a
 * panel, so type, order, state and number decide what a hall shows. Packets go in before a hall is
 * opened, because a hall picks its activity from the list already received.
 */
#include "core/utils/ServerClock.h"
#include "package/activity/ActivityController.h"
#include "package/activity/ActivityEvents.h"
#include "package/activity/ActivityHalls.h"
#include "package/activity/ActivityScreens.h"
#include "package/activity/model/ActivityModel.h"
#include "package/activity/model/vo/ActivityVo.h"
#include "package/activity/signin/ActivitySignInScreens.h"
#include "package/activity/signin/view/ActivitySigninView.h"
#include "package/activity/view/ActivityViewMaster.h"
#include "package/mainUI/MainUIEvents.h"
#include "package/props/PropsController.h"
#include "package/vip/VIPProtocol.h"
#include "support/EventLog.h"
#include "support/Scenario.h"
#include "support/Steps.h"

namespace {

using testing::ElementsAre;

// The first is the activity id the hall scenarios use. The second is the panel every helper entry
// names, and also what the last test expects back when the run-time parameters cannot be read.
constexpr int kSignIn = 10, kSignInPanel = 1;

ActivityController& activities() {
    return ActivityController::get();
}

// The activity starts now and ends 86400 seconds later, so it is running by its state and by its
// time. A test that needs one that does not run changes the state afterwards.
ServerActivity activity(int id, ActivityType type, int order = 1) {
    return {.id = id,
            .type = type,
            .name = TextId{943101},
            .start_time = serverTime(),
            .end_time = serverTime() + 86400,
            .state = ActivityState::Running,
            .panel_id = kSignInPanel,
            .order = order,
            .desc = TextId{943102},
            .time_place = 1};
}

/// All halls are one class, so each shows the same page.
template <std::size_t index>
void openHall(TestGame& game) {
    const ActivityHall& hall = kActivityHalls[index];
    ServerActivity signIn = activity(kSignIn, hall.type);
    // This runs through 1 to 4 across the halls: index 0 gives 1, index 3 gives 4 and index 4
    // gives 1 again, so the scenarios between them cover the four values.
    signIn.time_place = 1 + index % 4;
    game.push(SC_ACTIVITY_YUNYING_LIST{{signIn}});
    Game().UI.openUI(hall.screen);
}

// The index is a template argument, so each hall gets a function of its own with nothing to
// capture. The fold over && registers in table order and stops at the first registration that
// returns false.
template <std::size_t... index>
bool registerHalls(std::index_sequence<index...>) {
    return (registerScenario({kActivityHalls[index].screen, {}, &openHall<index>}, __FILE__, __LINE__) && ...);
}
// Initialising this constant is what runs the registration. The count comes from the table, so a
// hall added there gets its scenario with no change here.
const bool areHallsRegistered = registerHalls(std::make_index_sequence<std::size(kActivityHalls)>());

SCENARIO(ActivityAwardPreviewView) {
    // The three ranges join without gap or overlap: 1 to 50, 51 to 100, 101 to 10000. Each carries
    // its own list of items with their counts.
    Game().UI.openUI(UI::ActivityAwardPreviewView,
                     {{{1, 50, {{3, 2000}, {11103, 5}}}, {51, 100, {{3, 500}}}, {101, 10000, {{3, 100}}}}});
}
SCENARIO(ActivityBatchExchangeView) {
    activities().openBatchExchangeView({11003, 10}, 30, 10, {});
}
SCENARIO(ActivityRankAwardView) {
    activities().reqPreviewAward(201);
}
SCENARIO(WishAwardView) {
    Game().UI.openUI(UI::WishAwardView, {PropsController::createBaseItemVos({{3, 100}, {11003, 5}, {10403, 1}}), true});
}

/// Each line is the event's name and its ids.
class ActivityEventLog : public EventLog {
public:
    ActivityEventLog() {
        using namespace Event;
        // The lambda copies the pointer, not the loop variable's reference, so each formatter
        // still names its own event once the loop has moved on.
        for (const auto* event :
             {&Activity_New_Open, &Activity_State_Change, &Activity_RedNum_Change, &ActivityUpdate, &DeleteActivity})
            describe(*event, [event](const std::vector<int>& ids) {
                // Ids are joined by blanks after the name. An empty list leaves the blank behind,
                // which is why a test below expects "ActivityUpdate " with a space at its end.
                return fmt::format("{} {}", event->name, fmt::join(ids, " "));
            });
        hear(MainUI_Activity_Update_Red);
    }
};

TEST(Activity, AnUpdateTellsWhatHasChanged) {
    TestGame game;
    using enum ActivityType;
    game.push(SC_ACTIVITY_YUNYING_LIST{{activity(1, NewYear), activity(2, NewYear)}});
    // The log is made after the list has gone in, so whatever that first packet fires stays out of
    // it.
    ActivityEventLog events;
    ServerActivity changed = activity(1, NewYear);
    changed.state = ActivityState::Notice;
    changed.num = 3;
    // Three cases in one packet: 1 has a new state and number, 2 comes again unchanged, 3 is new.
    // Id 2 may therefore appear only in ActivityUpdate, which names everything the packet held.
    game.push(SC_ACTIVITY_YUNYING_UPDATE{{changed, activity(2, NewYear), activity(3, NewYear)}});
    EXPECT_THAT(events.take(), ElementsAre("Activity_New_Open 3", "Activity_State_Change 1", "Activity_RedNum_Change 1",
                                           "ActivityUpdate 1 2 3", "MainUI_Activity_Update_Red"));
    game.push(SC_ACTIVITY_YUNYING_UPDATE{});
    EXPECT_THAT(events.take(), ElementsAre("ActivityUpdate ", "MainUI_Activity_Update_Red"));
    // Activity 9 was never in the list, yet the event names it too: the ids are passed on as the
    // server sent them.
    game.push(SC_ACTIVITY_YUNYING_DELETE{{{2, 0}, {9, 0}}});
    EXPECT_THAT(events.take(), ElementsAre("DeleteActivity 2 9", "MainUI_Activity_Update_Red"));
}

TEST(ActivityHall, FollowsWhatBeginsAndEndsWhileItIsOpen) {
    TestGame game;
    using enum ActivityType;
    // Order 2 leaves room for one tab before this activity and one after it.
    game.push(SC_ACTIVITY_YUNYING_LIST{{activity(20, NewYear, 2)}});
    activities().openThemeHall(NewYear);
    game.settle();
    const auto hall = Game().UI.getOpenUI(findActivityHall(NewYear)->screen);
    // The reference is kept to compare objects later: the same one means the page was left alone,
    // another one means it was built anew.
    const auto page = Game().UI.getOpenUI(UIName(UI::ActivitySigninView));
    EXPECT_EQ(hall->getCurActivityId(), 20);

    ServerActivity red = activity(22, NewYear, 3);
    red.num = 1;
    // Activity 21 sorts before the open one and 22 after it, while 30 has another type and gets no
    // tab here. That makes three tabs, and the selection must follow the id, not the position.
    game.push(SC_ACTIVITY_YUNYING_UPDATE{{activity(21, NewYear, 1), red, activity(30, FireTree)}});
    EXPECT_EQ(game.findAll("wt_tabItem").size(), 3u);
    EXPECT_EQ(hall->getCurActivityId(), 20);
    EXPECT_EQ(Game().UI.getOpenUI(UIName(UI::ActivitySigninView)), page) << "the page stays though its tab has moved";

    // With 20 gone, 21 comes first by order, but its number is unset while that of 22 is 1, so the
    // hall moves to 22.
    game.push(SC_ACTIVITY_YUNYING_DELETE{{{20, 0}}});
    EXPECT_EQ(hall->getCurActivityId(), 22) << "the first that has something to claim";
    EXPECT_NE(Game().UI.getOpenUI(UIName(UI::ActivitySigninView)), page) << "each activity has a page of its own";
    EXPECT_EQ(game.lastSent<CS_ACTIVITY_YUNYING_THEME_INFO>(), R"({"activityId":22})");
    // Activity 30 still runs, but it belongs to another hall, so this one has nothing left to show
    // and closes by itself.
    game.push(SC_ACTIVITY_YUNYING_DELETE{{{21, 0}, {22, 0}}});
    game.settle();
    EXPECT_FALSE(game.isOpen(findActivityHall(NewYear)->screen));
}

TEST(ActivityHall, APageHearsOnlyItsOwnActivity) {
    TestGame game;
    game.push(SC_ACTIVITY_YUNYING_LIST{{activity(20, ActivityType::NewYear), activity(21, ActivityType::NewYear, 2)}});
    activities().openThemeHall(ActivityType::NewYear, 20);
    game.settle();
    game.push(SC_ACTIVITY_YUNYING_PROGRESS_INFO{20, 0, {{.id = 1}, {.id = 2}}});
    EXPECT_EQ(game.findAll("wt_item").size(), 2u);
    // The packet is for the other tab's activity. Had the open page taken it, the two rows would
    // no longer be two.
    game.push(SC_ACTIVITY_YUNYING_PROGRESS_UPDATE{21, 0, {{.id = 1}}});
    EXPECT_EQ(game.findAll("wt_item").size(), 2u);
    // Tabs count from 0 in order, so 1 is activity 21. Its page must start without rows, neither
    // the two of 20 nor the one that came for 21 before the page was opened.
    tapAndSettle(game, "wt_tabItem", 1);
    EXPECT_TRUE(game.findAll("wt_item").empty()) << "nothing of the first activity is left to tap";
}

TEST(ActivityHall, OneAboveAnotherTakesItsPageAndGivesItBack) {
    TestGame game;
    using enum ActivityType;
    game.push(SC_ACTIVITY_YUNYING_LIST{{activity(20, NewYear), activity(30, FireTree)}});
    // Gives the id of the sign-in page that is really visible, or 0 when it is not open or is
    // hidden beneath something. It settles first, so a call can directly follow an opening or a
    // closing.
    const auto shownId = [&game] {
        game.settle();
        const auto page = Game().UI.getOpenUI(UI::ActivitySigninView);
        return page && page->isShow() ? page->getActivityId() : 0;
    };
    activities().openThemeHall(NewYear);
    EXPECT_EQ(shownId(), 20);
    activities().openThemeHall(FireTree);
    EXPECT_EQ(shownId(), 30);
    Game().UI.closeUI(findActivityHall(FireTree)->screen);
    EXPECT_EQ(shownId(), 20);

    // The second hall goes on top again so that the return to login has two halls to take down.
    activities().openThemeHall(FireTree);
    game.settle();
    game.clearSent();
    Game().doBackLogin();
    game.settle();
    EXPECT_FALSE(game.isOpen(UI::ActivitySigninView));
    // The sent requests were cleared just before, so one found here would mean that a hall had
    // brought its page up again on the way out.
    EXPECT_EQ(game.lastSent<CS_ACTIVITY_YUNYING_THEME_INFO>(), "");
}

TEST(ActivityHall, OpensOnlyWhatRuns) {
    TestGame game;
    using enum ActivityType;
    const auto opens = [&game](ActivityType type, int id) {
        activities().openActivityViewById(id);
        game.settle();
        const auto hall = Game().UI.getOpenUI(findActivityHall(type)->screen);
        const bool isOpenAtIt = hall && hall->getCurActivityId() == id;
        // Exactly one of the two must hold: the hall is open at this id, or the player is told
        // that the event is not running. Both or neither fails.
        EXPECT_NE(isOpenAtIt, game.shows("This event is not running"));
        Game().UI.closeAllTopUI({{"MainUIBottomView"}});
        // The message needs time to vanish. If it were still on the screen at the next call, an
        // opening that works would fail the check above.
        game.advance(4);
        return isOpenAtIt;
    };
    ServerActivity announced = activity(2, NewYear);
    // Only the state differs; the end still lies a day ahead. The hall goes by the state and
    // refuses it, while getActivityIsOpen() goes by the end and accepts it.
    announced.state = ActivityState::Notice;
    game.push(SC_ACTIVITY_YUNYING_LIST{{activity(1, NewYear), announced, activity(3, LimitSale),
                                        activity(4, ThanksGivingDay), activity(5, WelfareType)}});
    EXPECT_TRUE(opens(NewYear, 1));
    EXPECT_FALSE(opens(NewYear, 2)) << "by its state";
    EXPECT_TRUE(activities().getActivityIsOpen(2)) << "by its end";
    EXPECT_FALSE(opens(LimitSale, 3)) << "sales open only as a hall";
    EXPECT_TRUE(opens(ThanksGivingDay, 4));
    EXPECT_TRUE(opens(WelfareType, 5));
    EXPECT_FALSE(opens(NewYear, 6));
}

TEST(ActivityHall, OneThatLacksItsActivityWaitsForATap) {
    TestGame game;
    game.push(SC_ACTIVITY_YUNYING_LIST{{activity(1, ActivityType::WelfareType)}});
    // Activity 12 is not in the list. The hall opens all the same, but stays at id 0 instead of
    // falling back on activity 1.
    activities().openWelfareView(12);
    game.settle();
    const auto hall = Game().UI.getOpenUI(findActivityHall(ActivityType::WelfareType)->screen);
    EXPECT_EQ(hall->getCurActivityId(), 0);
    tapAndSettle(game, "wt_tabItem");
    EXPECT_EQ(hall->getCurActivityId(), 1);
}

TEST(ActivityHall, ATabletCutsNothingOffTheTopOfAPicture) {
    TestGame game({.screen = kTablet, .season = Season::Games});
    activities().openActivityViewById(656);
    game.settle();
    const Ref<Widget> picture = game.find("img_bg3");
    const Rect shown = picture->getScreenRect();
    const Size whole = picture->getPictureSize();
    EXPECT_NEAR(shown.top(), game.find("wt_masterTab")->getScreenRect().y, 1);
    // Equal proportions on the screen and in the picture file mean that nothing was cropped or
    // squeezed. The line before pins the top edge to the tab bar within one unit.
    EXPECT_NEAR(shown.height / shown.width, whole.height / whole.width, 0.01);
}

TEST(ActivityHall, RechargingLeadsToTheWeekWelfareWhileItIsOn) {
    TestGame game;
    game.push(SC_DAILY_DEAL_INFO{});
    setPlayer(game, AttributeDefine::KING_WEEK_WELFARE_STATE, 1);
    game.push(
        SC_ACTIVITY_YUNYING_LIST{{activity(1, ActivityType::WelfareType), activity(12, ActivityType::WelfareType, 2)}});
    activities().openWelfareView();
    game.settle();
    const auto hall = Game().UI.getOpenUI(findActivityHall(ActivityType::WelfareType)->screen);
    EXPECT_EQ(hall->getCurActivityId(), 1);
    // The plain call chose 1, the lower order. This one must lead to 12 both in a hall that is
    // already open and, further down, in one opened afresh.
    activities().openWelfareViewByCharge();
    EXPECT_EQ(hall->getCurActivityId(), 12);
    hall->close();
    game.settle();
    activities().openWelfareViewByCharge();
    EXPECT_EQ(Game().UI.getOpenUI(findActivityHall(ActivityType::WelfareType)->screen)->getCurActivityId(), 12);
}

TEST(Activity, OneSetUpAtRunTimeBringsItsOwnTexts) {
    TestGame game;
    ServerActivity back = activity(10005, ActivityType::NewYear, 7);
    // Sends the same activity again with other parameters and returns what the model then holds,
    // so each call shows the effect of the new parameters alone.
    const auto read = [&](std::string params) {
        back.view_params = std::move(params);
        game.push(SC_ACTIVITY_YUNYING_UPDATE{{back}});
        return activities().getModel().getActivityInfoById(back.id);
    };
    auto vo =
        read(R"({"name": "A", "panel_id": "12", "order": "2", "time_place": "3", "time_colour": "", "desc": "B"})");
    EXPECT_EQ(vo->getName() + vo->getTipDes() + vo->getTimeColor(), "AB#139c20");
    EXPECT_EQ(std::tuple(vo->getPanelID(), vo->getOrder(), vo->getTimePlace()), std::tuple(12, 2, 3));
    // Unreadable text leaves nothing of the earlier parameters behind. The values fall back on the
    // packet's own fields: panel 1, order 7 and place 1.
    vo = read("{broken");
    EXPECT_EQ(vo->getName(), "Sign-In");
    EXPECT_EQ(std::tuple(vo->getPanelID(), vo->getOrder(), vo->getTimePlace()), std::tuple(kSignInPanel, 7, 1));
}

}  // namespace
