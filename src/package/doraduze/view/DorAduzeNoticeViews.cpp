/*
 * Holds three screens around the war: its schedule, a strategy picture and the achievements. The
 * schedule rebuilds its rows from the model whenever the stage, the war's data or the schedule
 * changes, while a timer rewrites just the clock in the current row each second. A change of stage
 * also requests a new schedule, whose arrival leads to another rebuild. The achievements supply
 * captions and a sorted task list to the view they are based on.
 */
#include "package/doraduze/view/DorAduzeNoticeViews.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/doraduze/DorAduzeController.h"
#include "package/doraduze/DorAduzeEvents.h"
#include "package/doraduze/model/DorAduzeModel.h"
#include "package/task/TaskController.h"
#include "package/task/model/TaskModel.h"
#include "platform/qx/ListBox.h"

using Stage = DorAduzeDefine::Stage;

namespace {

constexpr TextId kSignedUp{52029}, kNotSignedUp{52040}, kSignUpIsOpen{52041}, kTroops{52049};
constexpr TextId kTimeLeft{52047}, kNoOpponent{52109}, kDraw{52117}, kWinner{52056}, kAwardsCome{52114};
constexpr TextId kKills{1055041}, kService{609081};

/// The names of a stage while it is to come, is under way, or is past.
struct StageNames {
    TextId coming, current, passed;
    /// Beside the name of the current stage.
    TextId remark;
};
// The entry of a stage lies at its number minus one, so the entries must keep the order of Stage.
// Sign has no passed name because showStage chooses between signed up and not signed up instead.
constexpr std::array kStages{StageNames{TextId{52112}, TextId{52112}, {}, kSignUpIsOpen},
                             StageNames{TextId{52113}, TextId{52042}, TextId{52043}},
                             StageNames{TextId{52050}, TextId{52045}, TextId{52048}, TextId{52046}},
                             StageNames{TextId{52053}, TextId{52051}, TextId{52052}},
                             StageNames{TextId{52057}, TextId{52054}, TextId{52055}},
                             StageNames{TextId{52059}, TextId{52058}, {}}};

const DorAduzeModel& model() {
    return DorAduzeController::get().getModel();
}

const DorAduzeVo& war() {
    return model().getDorAduzeVo();
}

std::string winnerLine(int server) {
    // A winner of 0 stands for a draw, so it has to be tested before a server's name is looked up.
    if (server == 0) return lang(kDraw);
    return lang(kWinner, server == model().getServerId() ? model().getServerName() : model().getVsServerName(server));
}

/// What came of a stage.
std::string outcomeOf(Stage stage, const SC_GET_HZ_STAGE& schedule) {
    switch (stage) {
        case Stage::Match: return model().getIsEmptyVs() ? lang(kNoOpponent) : model().getVsServerName();
        case Stage::Prepare: return lang(kTroops, schedule.team_num);
        case Stage::Battle: return winnerLine(schedule.win_server_id);
        // Other stages have nothing to report, and the empty text makes showStage hide the label.
        default: return "";
    }
}

// The battle counts up from its start, the end shows a fixed text, and the other stages count down
// to the war's timestamp.
std::string clockOf(Stage stage) {
    if (stage == Stage::End) return lang(kAwardsCome);
    if (stage == Stage::Battle) return TimeUtil::getRemainTime2(secondsSince(war().battleStartTime));
    return lang(kTimeLeft, TimeUtil::getRemainTime2(secondsUntil(war().timestamp)));
}

// Date, hour and name are set in each kind of row. The remark and the selection are touched just
// for the current stage and the outcome just for a past one, in step with the template that
// refresh picks.
void showStage(const Widget& row, Stage stage, const SC_GET_HZ_STAGE& schedule) {
    const StageNames& names = at(kStages, static_cast<int>(stage) - 1);
    const auto [date, time] = TimeUtil::getMDHByTime(at(schedule.stage_times, static_cast<int>(stage) - 1));
    row.find<Label>("lab_date")->setText(date);
    row.find<Label>("lab_hour")->setText(time);
    const auto name = row.find<Label>("lab_name");
    if (war().stage < stage) return name->setText(lang(names.coming));
    if (war().is(stage)) {
        name->setText(lang(names.current));
        row.find<Label>("lab_remark")->setText(names.remark ? lang(names.remark) : "");
        row.find("img_select")->setVisible(stage == Stage::March);
        return;
    }
    name->setText(lang(stage == Stage::Sign ? (war().isSign ? kSignedUp : kNotSignedUp) : names.passed));
    const std::string outcome = outcomeOf(stage, schedule);
    row.find<Label>("lab_outcome")->setText(outcome);
    row.find("lab_outcome")->setVisible(!outcome.empty());
    // Comes last, once the texts and the visibility of the outcome are settled, since the layout
    // depends on both.
    row.find("wt_texts")->restack();
}

}  // namespace

void DorAduzeScheduleView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::Update_DorAduze_Stage, [this] {
        // The clock stands in the row of the new stage from now on.
        refresh();
        DorAduzeController::get().reqSchedule();
    });
    addGlobalEventHandlers(&DorAduzeScheduleView::refresh, Event::Update_DorAduze_Info,
                           Event::Update_DorAduze_Schedule);
}

void DorAduzeScheduleView::setUp() {
    find("img_bg")->setPicture(PathUtil::getPngPath("doraduze_scheduleBg"));
}

void DorAduzeScheduleView::active() {
    refresh();
}

void DorAduzeScheduleView::refresh() {
    // The old timer goes before the rows do, and setting the handle to 0 keeps it from being
    // killed twice.
    killTimer(std::exchange(_clock, 0));
    // Until the schedule has arrived an empty one stands in, so the rows can be built with the
    // stage names alone.
    const SC_GET_HZ_STAGE schedule = model().getScheduleVo().value_or(SC_GET_HZ_STAGE());
    const auto stages = find<ListBox>("lv1");
    stages->removeAllItems();
    // Rows are added in the order of the stage numbers, and showClock relies on this to find its
    // row.
    for (int number = static_cast<int>(Stage::Sign); number <= static_cast<int>(Stage::End); ++number) {
        const Stage stage{number};
        const auto look = war().is(stage) ? "wt_current" : war().stage > stage ? "wt_passed" : "wt_coming";
        showStage(*stages->addItem(look), stage, schedule);
    }
    stages->restack();
    // Before the war opens no stage has a row of its own for the clock to stand in.
    if (war().is(Stage::NotOpen)) return;
    _clock = setTimer(1, &DorAduzeScheduleView::showClock);
    showClock();
}

void DorAduzeScheduleView::showClock() {
    find<ListBox>("lv1")
        ->getItem(static_cast<int>(war().stage) - 1)
        ->find<Label>("lab_clock")
        ->setText(clockOf(war().stage));
}

void DorAduzeStrategyView::setUp() {
    find("img_strategy")->setPicture(PathUtil::getPngPath("doraduze_strategy"));
}

void DorAduzeAchievementView::setUp() {
    find("btn_help")->setVisible(false);
    // Each caption is set on both faces of its tab, so it reads the same whether the tab is chosen
    // or not.
    for (const auto& [tab, text] : {std::pair{"sc_tab1", kKills}, {"sc_tab2", kService}})
        for (const auto face : {"btn_down", "btn_up"}) find(tab)->find<Button>(face)->setText(lang(text));
}

std::vector<TaskVo> DorAduzeAchievementView::getTasks(int tab) const {
    std::vector<TaskVo> tasks =
        TaskController::get().getModel().getSpecificTaskList(TaskType::DorAduzeAchievement, tab + 1);
    // False sorts before true, so completed tasks come first. Within each group the Committed ones
    // go last, and the id settles the rest: of two open tasks 7 and 4, task 4 stands above.
    sortBy(tasks, [](const TaskVo& task) {
        return std::tuple(!isCompleted(task), task.state == TaskState::Committed, task.task_id);
    });
    return tasks;
}
