/*
 * Shows the course of a season on two tabs, its goals with free and paid awards and the further
 * tasks, under a head with wins, time left and the offer to buy. active forgets the former course,
 * draws what is known and asks the server; onCourse stores the answer and draws again. Until then
 * _course is empty, and the drawing methods check it or run solely when it is set. Goals, tasks
 * and red dots come from the model, so task events redraw them without a new request.
 */
#include "package/uncommonstep/view/UncommonStepExperienceView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "core/utils/UIUtil.h"
#include "package/common/CommonTexts.h"
#include "package/common/Countdown.h"
#include "package/common/HelpButton.h"
#include "package/common/PassLevel.h"
#include "package/common/ScreenPlacement.h"
#include "package/props/PropsController.h"
#include "package/task/TaskEvents.h"
#include "package/task/TaskTables.h"
#include "package/task/view/TaskGoal.h"
#include "package/uncommonstep/DanTables.h"
#include "package/uncommonstep/UncommonStepController.h"
#include "package/uncommonstep/UncommonStepEvents.h"
#include "package/uncommonstep/UncommonStepScreens.h"
#include "package/uncommonstep/model/UncommonStepModel.h"
#include "platform/qx/StateContainer.h"

namespace {

constexpr TextId kHelp{608643}, kEndsIn{608648}, kWins{608649}, kProgress{46072};
constexpr double kNotch = 30;
// These values are both the indexes of the tabs and the states of sc_content, so the three must
// keep the same order.
enum { kCoursePage, kTaskPage };

UncommonStepController& controller() {
    return UncommonStepController::get();
}

void fillTask(Widget& row, const TaskVo& task) {
    Goal goal = toGoal(task);
    // Replaces the progress made by toGoal with the current count and the target from the task's
    // table. The task therefore needs a row there.
    goal.progress = lang(kProgress, task.cur_progress, ConfigManager::getTaskCfg(task.task_id)->value);
    goal.keepsProgress = true;
    goal.waiting = lang(CommonText::kClaim);
    showGoal(row, goal);
}

}  // namespace

void UncommonStepExperienceView::bindAllEvents() {
    bindHelpButton(find("btn_tip"), kHelp);
    onClick("btn_claim", [] { controller().reqGetDanCourseAward(); });
    onClick("btn_fight", &UncommonStepExperienceView::goToBattle);
    onClick("btn_unlock", [this] {
        // Reads _course without a check, which holds because showHead shows this button only while
        // a course is present and not bought.
        Game().UI.openUI(UI::UnLockUncommonRiseView, {_course->buy_group, _course->pay_id, _course->pay_price});
    });
}

void UncommonStepExperienceView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UncommonCourseAwardInfo, &UncommonStepExperienceView::onCourse);
    addGlobalEventHandlers(&UncommonStepExperienceView::refresh, Event::TASK_INFO_UPDATE, Event::TASK_LIST_UPDATE);
}

void UncommonStepExperienceView::setUp() {
    startBelowNotch(*find("wt_top"), kNotch);
}

void UncommonStepExperienceView::active() {
    // Comes before showHead, so that the head of an earlier opening is hidden until the new answer
    // arrives.
    _course.reset();
    showHead();
    showRedDots();
    _tabs->show({.sound = CommonSound::kTab, .onChosen = whileAlive([this](int) { showPage(); })});
    controller().reqGetDanCourseInfo();
}

void UncommonStepExperienceView::onCourse(const SC_GET_DAN_COURSE_INFO& course) {
    _course = course;
    showHead();
    refresh();
}

void UncommonStepExperienceView::refresh() {
    showPage();
    showRedDots();
}

void UncommonStepExperienceView::goToBattle() {
    // Opens the step view if it is not there already; closing this view then leads to it in both
    // cases.
    if (!Game().UI.getIsOpenUI(UI::UncommonStepView)) controller().openUncommonStepView();
    close();
}

void UncommonStepExperienceView::showHead() {
    // Three states follow from this line. Without an answer the head and the unlock button are
    // hidden, an unbought course shows both, and a bought one shows the head without the button.
    // The lock on the title stays in the first two.
    const bool isBought = _course && _course->is_bought;
    find("wt_head")->setVisible(_course.has_value());
    find("btn_unlock")->setVisible(_course && !isBought);
    find("wt_buttons")->restack();
    find("img_titleLock")->setVisible(!isBought);
    // The remaining parts need values of the course, and they sit out the wait for it.
    if (!_course) return;
    find("img_flag")->setPicture(isBought ? "uncommon_rise_king.png" : "uncommon_rise_normal.png");
    find<Label>("lab_winCount")->setText(lang(kWins, _course->win_count));
    const auto format = [](Seconds left) {
        return lang(CommonText::kAlignRight, lang(kEndsIn, TimeUtil::getRemainTime3(left)));
    };
    // Counts from the server's clock, not the device's: with an end at 1000 and a server time of
    // 940 the countdown starts at 60 seconds.
    startCountdown(find<Label>("rlab_time"), _course->end_time - serverTime(), {.format = detached(format)});
}

void UncommonStepExperienceView::showRedDots() {
    const UncommonStepModel& season = controller().getModel();
    // One flag drives the dot on the course tab, the claim button and the button's own dot, so
    // they cannot disagree.
    const bool hasCourseAward = season.hasCourseAward();
    _tabs->setRedDot(kCoursePage, hasCourseAward);
    _tabs->setRedDot(kTaskPage, season.hasSeasonTaskAward());
    setWidgetEnabled(find("btn_claim"), hasCourseAward);
    UIUtil::setRedDocVisible(find("btn_claim"), hasCourseAward);
}

void UncommonStepExperienceView::showPage() {
    // Falls back to the course page while no tab is chosen. Just the list of the visible page is
    // filled; the other is filled when its tab is chosen.
    const int page = _tabs->getChosen().value_or(kCoursePage);
    find<StateContainer>("sc_content")->setState(page);
    page == kCoursePage ? showGoals() : showTasks();
}

void UncommonStepExperienceView::showGoals() {
    // The empty list before the answer is more than cosmetic: it keeps fillGoal, which
    // dereferences _course, from being called too early.
    find<List>("pgv_course")
        ->setItems(_course ? controller().getModel().getCourseGoals() : std::vector<TaskVo>(),
                   [this](Widget& row, const TaskVo& goal) { fillGoal(row, goal); });
}

void UncommonStepExperienceView::fillGoal(Widget& row, const TaskVo& goal) const {
    const auto cfg = ConfigManager::getTaskCfg(goal.task_id);
    const auto course = ConfigManager::getDanCourseCfg(_course->buy_group);
    // The paid awards hang on the course's buy_group and the goal's task id. If either has no
    // entry, paid is null and the row shows no paid awards.
    const DanCourseExtraCfg* paid = course ? findValue(course->unlock_award, goal.task_id) : nullptr;
    const ITEM_AWARD_STATE free = awardStateOf(goal.state);
    const ITEM_AWARD_STATE bought =
        _course->is_bought ? _course->getAwardState(goal.task_id) : ITEM_AWARD_STATE::NotGet;
    showPassLevel(row, {.caption = toText(cfg->value),
                        .isReached = goal.state != TaskState::Incomplete,
                        .free = {.awards = PropsController::createBaseItemVos(cfg->award),
                                 .isClaimable = free == ITEM_AWARD_STATE::CanGet,
                                 .isClaimed = free == ITEM_AWARD_STATE::Got},
                        .paid = {.awards = paid ? PropsController::createBaseItemVos(paid->awards) : ItemVos(),
                                 .isLocked = !_course->is_bought,
                                 .isClaimable = bought == ITEM_AWARD_STATE::CanGet,
                                 .isClaimed = bought == ITEM_AWARD_STATE::Got}});
}

void UncommonStepExperienceView::showTasks() {
    find<List>("pgv_tasks")->setItems(controller().getModel().getSeasonTasks(), &fillTask);
}
