/*
 * Tests the tasks in three layers. The Tasks fixture swaps in a small table of its own and checks
 * sorting, notices and red dots in the model. The journeys play through real deeds, claims and
 * boxes, and count the requests that go out. The last tests look at the notice's timing and place,
 * the locking of tabs, and which screen lies on top when a task leads elsewhere. SC_TASK_INFO
 * replaces the whole list, while SC_TASK_LIST_UPDATE changes single tasks and removes others.
 */
#include "package/battle/BattleController.h"
#include "package/battle/BattleScreens.h"
#include "package/dragon/DragonScreens.h"
#include "package/global/KingData.h"
#include "package/hero/HeroController.h"
#include "package/hero/model/HeroModel.h"
#include "package/onhook/OnHookEvents.h"
#include "package/onhook/OnHookScreens.h"
#include "package/recruit/RecruitController.h"
#include "package/recruit/RecruitScreens.h"
#include "package/task/TaskController.h"
#include "package/task/TaskScreens.h"
#include "package/task/model/TaskModel.h"
#include "package/tips/TipsScreens.h"
#include "standin/Server.h"
#include "support/EventLog.h"
#include "support/Steps.h"

using testing::ElementsAre;
using testing::IsEmpty;
using enum TaskState;

namespace {

std::vector<int> idsOf(const std::vector<TaskVo>& tasks) {
    return mapped(tasks, &TaskVo::task_id);
}

class Tasks : public testing::Test {
protected:
    Tasks() {
        // One small row for each kind the tests need: tasks 1 to 5 are daily, with 5 alone in sub
        // type 2, and 6 to 10 have one type each.
        game.setTable("task_config", R"({"1": {"type": 1, "sub_type": 1}, "2": {"type": 1, "sub_type": 1},
            "3": {"type": 1, "sub_type": 1}, "4": {"type": 1, "sub_type": 1}, "5": {"type": 1, "sub_type": 2},
            "6": {"type": 2}, "7": {"type": 3, "sub_type": 2}, "8": {"type": 4}, "9": {"type": 5}, "10": {"type": 6}})");
        // The empty list clears away the tasks the game started with, so only those pushed by a
        // test are there.
        game.push(SC_TASK_INFO{});
    }

    // Declared before the model, as the model is taken from the game that this member starts.
    TestGame game;
    TaskModel& model = TaskController::get().getModel();
};

}  // namespace

TEST_F(Tasks, ClaimableOnesComeFirstAndClaimedOnesLast) {
    // Sent out of order on purpose: the completed 2 and 3 come first by id, then the incomplete 4,
    // then the claimed 1.
    game.push(SC_TASK_INFO{0, {{4, Incomplete}, {1, Committed}, {3, Completed}, {2, Completed}, {99, Completed}}});
    EXPECT_THAT(idsOf(model.getSpecificTaskList(TaskType::Daily)), ElementsAre(2, 3, 4, 1)) << "99 has no row";

    // The second list names tasks to remove: 3 disappears, and the unknown 55 is passed over. Task
    // 2, now claimed, moves behind 4 and lines up after 1 by id.
    game.push(SC_TASK_LIST_UPDATE{{{2, Committed}, {7, Incomplete}}, {3, 55}});
    EXPECT_THAT(idsOf(model.getSpecificTaskList(TaskType::Daily)), ElementsAre(4, 1, 2));
    EXPECT_THAT(idsOf(model.getSpecificTaskList(TaskType::Experience, 2)), ElementsAre(7));
    EXPECT_THAT(model.getSpecificTaskList(TaskType::Experience, 1), IsEmpty());
}

TEST_F(Tasks, OnlyAKnownTaskOfTheTaskScreenThatIsNewlyDoneGivesNotice) {
    Heard notices(Event::TASK_OPEN_NOTICE_VIEW);
    game.push(SC_TASK_LIST_UPDATE{{{1, Completed}}});
    EXPECT_EQ(notices.count(), 0) << "it came as done";
    game.push(SC_TASK_LIST_UPDATE{{{1, Completed}}});
    EXPECT_EQ(notices.count(), 0) << "nothing has changed";

    // Tasks 2 to 10 are first made known and then completed, so each is newly done. Those missing
    // from the result are 5 for its sub type and 8, 9 and 10 for their types.
    SC_TASK_LIST_UPDATE started, done;
    for (int id = 2; id <= 10; ++id) {
        started.changed.push_back({id});
        done.changed.push_back({id, Completed});
    }
    game.push(started);
    game.push(done);
    EXPECT_THAT(idsOf(notices.all()), ElementsAre(2, 3, 4, 6, 7));
}

TEST_F(Tasks, TheDotsOfTheTaskButtonLeaveOutWhatOtherScreensShow) {
    struct Case {
        int task;
        TaskType type;
        // The first flag is the dot for the task's own type, the second the one over all tasks.
        // Tasks 8 and 10 light only the first; 5 and 9 light neither.
        bool lightsOwn, lightsAll;
    };
    for (const Case& one : {Case{1, TaskType::Daily, true, true},
                            {5, TaskType::Daily, false, false},
                            {6, TaskType::Achievement, true, true},
                            {7, TaskType::Experience, true, true},
                            {8, TaskType::GuildWarAchievement, true, false},
                            {9, TaskType::UncommonHistory, false, false},
                            {10, TaskType::DorAduzeAchievement, true, false}}) {
        // Replaces the list of the round before, so exactly one completed task can light anything.
        game.push(SC_TASK_INFO{0, {{one.task, Completed}}});
        EXPECT_EQ(model.hasTaskCanCommit(one.type), one.lightsOwn) << one.task;
        EXPECT_EQ(model.hasTaskCanCommit(), one.lightsAll) << one.task;
    }
}

TEST(TaskUpdates, CountForNothingBeforeTheTasksAreThere) {
    // This start stops before the tasks have arrived, which a game started without options would
    // already have.
    TestGame game({.boot = Boot::Loaded});
    EventLog events(Event::TASK_LIVENESS_UPDATE, Event::TASK_LIST_UPDATE);
    game.push(SC_TASK_LIVENESS_UPDATE{50});
    game.push(SC_TASK_LIST_UPDATE{{{1001, Completed}}});
    // Both messages are dropped whole: no event goes out, and no task is created from the update.
    EXPECT_THAT(events.take(), IsEmpty());
    EXPECT_FALSE(TaskController::get().getModel().getTaskVo(1001));
}

TEST(TaskJourney, ATaskLeadsToItsDeedItsAwardAndABox) {
    TestGame game;
    game.tap("btn_func1");
    game.settle();
    tapAndSettle(game, "btn_go");
    ASSERT_TRUE(game.isOpen(UI::OnHookFastFightView));
    tapAndSettle(game, "btn_fight");
    ASSERT_TRUE(game.isOpen(UI::TaskNoticeView));
    EXPECT_TRUE(game.shows("Daily task completed"));

    // A tap on the notice leads to the daily page and also clears away the notice and the fight
    // view beneath.
    game.tap("wt_container");
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::TaskDailyView));
    EXPECT_FALSE(game.isOpen(UI::OnHookFastFightView) || game.isOpen(UI::TaskNoticeView));
    EXPECT_EQ(game.text("lbl_pb_liveness"), "40");
    game.tap("btn_claim");
    EXPECT_EQ(game.lastSent<CS_TASK_COMMIT>(), R"({"taskId":1001})");
    game.settle();
    // A tap in the corner closes the award popup, which would otherwise catch the next taps.
    game.tapAt({5, 5});
    game.settle();
    // Claiming the task adds 20 liveness, from 40 to 60, and that opens the second box.
    EXPECT_EQ(game.text("lbl_pb_liveness"), "60");

    game.tap("wt_box2.wt_chest");
    // The second tap comes before the answer to the first and must not ask again.
    game.tap("wt_box2.wt_chest");
    game.advance(2);
    EXPECT_EQ(game.sent<CS_TASK_GET_AWARD>().size(), 1u);
    game.tapAt({5, 5});
    game.settle();
    // Once claimed, the box only shows its contents. The grey button closes the view and sends
    // nothing, as the count at the end confirms.
    game.tap("wt_box2.wt_chest");
    game.settle();
    ASSERT_TRUE(game.isOpen(UI::TaskAwardView));
    EXPECT_EQ(game.text("btn_sure"), "Claimed");
    EXPECT_TRUE(game.find("btn_sure")->isGray());
    game.tap("btn_sure");
    EXPECT_FALSE(game.isOpen(UI::TaskAwardView));
    EXPECT_EQ(game.sent<CS_TASK_GET_AWARD>().size(), 1u);
}

TEST(TaskJourney, TasksCountWhatThePlayerDoesAndWhatHeHas) {
    // A new player has not recruited yet, so that task can start at 0 while the one for owned
    // heroes already has progress.
    TestGame game({.boot = Boot::NewPlayer});
    constexpr int kRecruit = 1004, kOwnHeroes = 2003;
    const auto progress = [](int task) { return TaskController::get().getModel().getTaskVo(task)->cur_progress; };
    const Amount heroes = progress(kOwnHeroes);
    EXPECT_EQ(heroes, HeroController::get().getModel().getAllHeroes().size());
    EXPECT_EQ(progress(kRecruit), 0);
    RecruitController::get().reqRecruit(RecruitDefine::RECRUIT_TYPE_NORMAL, RecruitDefine::RECRUIT_EXTRACT_FREE);
    game.frames(3);
    EXPECT_EQ(progress(kRecruit), 1);
    // Counts heroes owned, not deeds, so it rises from whatever the player began with.
    EXPECT_EQ(progress(kOwnHeroes), heroes + 1);
}

TEST(TaskNotice, ALaterTaskTakesItsPlaceForTheFullTime) {
    TestGame game;
    game.push(SC_TASK_LIST_UPDATE{{{1001, Completed}}});
    game.advance(2);
    // Two tasks at once after two seconds; the later of them is the one still shown at second 5.
    game.push(SC_TASK_LIST_UPDATE{{{1003, Completed}, {3002, Completed}}});
    game.advance(3);
    EXPECT_TRUE(game.shows("Undefeated"));
    // Four seconds after it took over the notice is gone. Had the first task's time simply run on,
    // it would have closed before the check above.
    game.advance(1);
    EXPECT_FALSE(game.isOpen(UI::TaskNoticeView));
}

TEST(TaskNotice, SlidesInFromAboveTheDisplayToBelowANotch) {
    TestGame game({.screen = kTallPhone});
    game.push(SC_TASK_LIST_UPDATE{{{1001, Completed}}});
    game.frames(1);
    const Ref<Widget> notice = game.find("wt_container");
    const double start = notice->getPositionY();
    // Heights count from the bottom, so the notice starts at the upper edge, and sliding in lowers
    // its position.
    EXPECT_GT(notice->getScreenRect().y, kTallPhone.height - 50);
    game.advance(1);
    EXPECT_GT(start - notice->getPositionY(), 200) << "its own height and the notch's";
}

TEST(TaskScreen, TabsOpenWithTheLevel) {
    TestGame game;
    // Level 25 is under the 30 the journey page needs. The frame opens with the hint, and no page
    // takes the place of the one asked for.
    setPlayer(game, AttributeDefine::KING_LEVEL, 25);
    TaskController::get().openView(TaskPage::TaskExperienceView);
    game.settle();
    EXPECT_TRUE(game.shows("Unlocks at Lv.30"));
    EXPECT_TRUE(game.isOpen(UI::TaskView));
    EXPECT_FALSE(game.isOpen(UI::TaskExperienceView) || game.isOpen(UI::TaskDailyView));

    game.tapText("Calendar");
    EXPECT_TRUE(game.isOpen(UI::TaskCalendarView));
    // The tab must open for the new level while the screen stays open.
    setPlayer(game, AttributeDefine::KING_LEVEL, 30);
    game.tapText("Journey");
    EXPECT_TRUE(game.isOpen(UI::TaskExperienceView));
}

TEST(TaskScreen, StaysAboveTheStoryStages) {
    TestGame game;
    TaskController::get().openView();
    fireGlobalEvent(Event::ON_HOOK_OPEN_VIEW);
    game.advance(1);
    ASSERT_TRUE(game.isOpen(UI::OnHookView));
    // The earnings popup comes along with the idle view and would catch the tap meant for the task
    // tabs.
    Game().UI.closeUI(UI::OnHookEarningsView);
    game.tapText("Feats");
    EXPECT_TRUE(game.isOpen(UI::TaskAchievementView));
}

TEST(TaskScreen, LiesOverAFightAndBeneathWhereItLeads) {
    TestGame game;
    BattleController::get().reqStartBattle(BATTLE_TYPE::Story);
    game.advance(1);
    ASSERT_TRUE(game.isOpen(UI::BattleScene));
    tapAndSettle(game, "btn_task");
    constexpr int kRecruit = 1004;
    // Leaves a single task, so btn_go can only be the one that leads to recruiting.
    game.push(SC_TASK_INFO{0, {{kRecruit, Incomplete}}});
    // Held before the jump, so that the same widget can be asked afterwards whether a tap still
    // reaches it.
    const auto tasks = game.find("pgv_task");
    tapAndSettle(game, "btn_go");
    EXPECT_FALSE(game.isOpen(UI::BattleScene));
    ASSERT_TRUE(game.isOpen(UI::RecruitView));
    EXPECT_FALSE(TestGame::reach(tasks)) << "the tasks would hide it";
}

TEST(TaskScreen, LeavesTheFightOpenForALockedFeature) {
    TestGame game;
    BattleController::get().reqStartBattle(BATTLE_TYPE::Story);
    game.advance(1);
    tapAndSettle(game, "btn_task");
    game.setTable("task_config", R"({"1": {"type": 1, "sub_type": 1, "title": 945303, "value": 1, "jump": 67}})");
    game.push(SC_TASK_INFO{0, {{1, Incomplete}}});
    // At level 1 the target of the jump is locked. Only a jump that succeeds may close the fight,
    // unlike in the test before.
    KingData::get().level = 1;
    game.tap("btn_go");
    EXPECT_TRUE(game.isOpen(UI::BattleScene));
    EXPECT_FALSE(game.isOpen({"HeroBagView"}));
}

TEST(TaskScreen, TheJourneyIsShownByKind) {
    TestGame game;
    TaskController::get().openView(TaskPage::TaskExperienceView);
    game.settle();
    // The first bar sums up the three kinds after it: 1+1+1 = 3 of 2+2+2 = 6.
    EXPECT_THAT(textsOf(game, "lbl_pb_value"), ElementsAre("3/6", "1/2", "1/2", "1/2"));
    game.tapText("Battles");
    EXPECT_THAT(textsOf(game, "lbl_title"), ElementsAre("Bane of the Tower", "Swift Victory"));
    // The second task is not done yet: its button explains this and sends nothing, whereas the
    // first one claims task 3003.
    game.tap(game.findAll("btn_get")[1]);
    EXPECT_TRUE(game.shows("not completed this task"));
    EXPECT_TRUE(game.sent<CS_TASK_COMMIT>().empty());
    game.tap("btn_get");
    EXPECT_EQ(game.lastSent<CS_TASK_COMMIT>(), R"({"taskId":3003})");
    game.settle();
    game.tapAt({5, 5});
    game.settle();
    game.tap("btn_share");
    EXPECT_TRUE(game.isOpen(UI::ShareBattleView));
}

TEST(TaskCalendar, OnASundayTheWeekEndsToday) {
    TestGame game;
    // The game begins on a Monday.
    game.jump(6 * 86400);
    game.settle();
    Game().UI.closeUI(UI::DragonExploreFinishView);  // of the search that has ended meanwhile
    TaskController::get().openView(TaskPage::TaskCalendarView);
    game.settle();
    const auto marks = game.findAll("img_selected");
    ASSERT_EQ(marks.size(), 1u);
    EXPECT_EQ(game.text(marks[0]->getParentWidget()->find("lbl_week")), "Sunday");
    // The first date is the Monday six days back. If the week began on Sunday, today would stand
    // at the front instead.
    EXPECT_EQ(textsOf(game, "lbl_date").front(), "06/16");

    game.tapText("No activity");
    EXPECT_TRUE(game.shows("Nothing takes place"));
    EXPECT_EQ(game.findAll("wt_content1").front()->getWidth(), 502);
    EXPECT_EQ(game.findAll("wt_content3").front()->getWidth(), 162);

    game.tapText("Guild War");
    ASSERT_TRUE(game.isOpen(UI::TaskCalendarDetailView));
    EXPECT_TRUE(game.shows("Mon, Wed and Fri"));
    tapAndSettle(game, "btn_goto");
    EXPECT_FALSE(game.isOpen(UI::TaskCalendarDetailView));
}
