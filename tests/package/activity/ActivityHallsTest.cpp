#include "core/utils/ServerClock.h"
#include "package/activity/ActivityController.h"
#include "package/activity/ActivityEvents.h"
#include "package/activity/ActivityHalls.h"
#include "package/activity/ActivityScreens.h"
#include "package/activity/model/ActivityModel.h"
#include "package/mainUI/MainUIEvents.h"
#include "package/props/PropsController.h"
#include "support/EventLog.h"
#include "support/Scenario.h"
#include "support/Steps.h"

namespace {

using testing::ElementsAre;

constexpr int kSignIn = 10, kSignInPanel = 1;

ActivityController& activities() {
    return ActivityController::get();
}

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
    signIn.time_place = 1 + index % 4;
    game.push(SC_ACTIVITY_YUNYING_LIST{{signIn}});
    Game().UI.openUI(hall.screen);
}

template <std::size_t... index>
bool registerHalls(std::index_sequence<index...>) {
    return (registerScenario({kActivityHalls[index].screen, {}, &openHall<index>}, __FILE__, __LINE__) && ...);
}
const bool areHallsRegistered = registerHalls(std::make_index_sequence<std::size(kActivityHalls)>());

SCENARIO(ActivityAwardPreviewView) {
    Game().UI.openUI(UI::ActivityAwardPreviewView,
                     {{{1, 1, {{3, 2000}, {11103, 5}}}, {51, 100, {{3, 500}}}, {501, 10000, {{3, 100}}}}});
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
        for (const auto* event :
             {&Activity_New_Open, &Activity_State_Change, &Activity_RedNum_Change, &ActivityUpdate, &DeleteActivity})
            describe(*event, [event](const std::vector<int>& ids) {
                return fmt::format("{} {}", event->name, fmt::join(ids, " "));
            });
        hear(MainUI_Activity_Update_Red);
    }
};

TEST(Activity, AnUpdateTellsWhatHasChanged) {
    TestGame game;
    using enum ActivityType;
    game.push(SC_ACTIVITY_YUNYING_LIST{{activity(1, NewYear), activity(2, NewYear)}});
    ActivityEventLog events;
    ServerActivity changed = activity(1, NewYear);
    changed.state = ActivityState::Notice;
    changed.num = 3;
    game.push(SC_ACTIVITY_YUNYING_UPDATE{{changed, activity(2, NewYear), activity(3, NewYear)}});
    EXPECT_THAT(events.take(), ElementsAre("Activity_New_Open 3", "Activity_State_Change 1", "Activity_RedNum_Change 1",
                                           "ActivityUpdate 1 2 3", "MainUI_Activity_Update_Red"));
    game.push(SC_ACTIVITY_YUNYING_UPDATE{});
    EXPECT_THAT(events.take(), ElementsAre("ActivityUpdate ", "MainUI_Activity_Update_Red"));
    game.push(SC_ACTIVITY_YUNYING_DELETE{{{2, 0}, {9, 0}}});
    EXPECT_THAT(events.take(), ElementsAre("DeleteActivity 2 9", "MainUI_Activity_Update_Red"));
}

}  // namespace
