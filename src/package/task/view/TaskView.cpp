/*
 * Holds the four task pages as tabs, with red dots, level locks and a place among the other
 * screens. A page's number is also its tab position, so the lock check works from either. A locked
 * tab is gray and answers a tap with the level it needs. When the stage screen opens over the
 * tasks or a fight ends, the view chooses its order anew, so that it stays visible without keeping
 * a fight's order.
 */
#include "package/task/view/TaskView.h"

#include "core/CoreEvents.h"
#include "core/mvc/ViewKit.h"
#include "package/battle/BattleScreens.h"
#include "package/common/CommonTexts.h"
#include "package/global/GlobalEvents.h"
#include "package/global/KingData.h"
#include "package/onhook/OnHookScreens.h"
#include "package/task/TaskController.h"
#include "package/task/model/TaskModel.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kDaily{247}, kAchievements{27072}, kExperience{21005}, kCalendar{614434};
constexpr ParamId<int> kExperienceLevel{192}, kCalendarLevel{481};

int levelOf(TaskPage page) {
    if (page == TaskPage::TaskExperienceView) return ConfigManager::getSystemParam(kExperienceLevel);
    // Daily tasks and achievements need level 0, so they are not locked.
    return page == TaskPage::TaskCalendarView ? ConfigManager::getSystemParam(kCalendarLevel) : 0;
}

bool isLocked(int position) {
    // The level itself is enough: with 30 required, 29 is locked and 30 is open.
    return KingData::get().getLevel() < levelOf(TaskPage{position});
}

TaskModel& tasks() {
    return TaskController::get().getModel();
}

}  // namespace

std::vector<TaskView::Tab> TaskView::getTabList() {
    // The dot stands for a claimable task or a claimable liveness box.
    const auto hasDaily = [] { return tasks().hasTaskCanCommit(TaskType::Daily) || tasks().hasAwardCanGet(); };
    const auto hasExperience = [] {
        // While the page is locked it shows no dot, since the player could not go in to claim.
        return !isLocked(static_cast<int>(TaskPage::TaskExperienceView)) &&
               tasks().hasTaskCanCommit(TaskType::Experience);
    };
    return {{UI::TaskDailyView, TaskPage::TaskDailyView, lang(kDaily), detached(hasDaily)},
            {UI::TaskAchievementView, TaskPage::TaskAchievementView, lang(kAchievements),
             detached([] { return tasks().hasTaskCanCommit(TaskType::Achievement); })},
            {UI::TaskExperienceView, TaskPage::TaskExperienceView, lang(kExperience), detached(hasExperience)},
            {UI::TaskCalendarView, TaskPage::TaskCalendarView, lang(kCalendar)}};
}

void TaskView::choosePage(int position) {
    // Returning before the base call leaves the present page open.
    if (isLocked(position))
        return TipsController::get().showTips(CommonText::kOpensAtLevel, levelOf(TaskPage{position}));
    DialogTabViewMaster::choosePage(position);
}

void TaskView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UPDATE_LEVEL, &TaskView::markLockedTabs);
    addGlobalEventHandler(Event::UI_OPEN, &TaskView::onScreenOpened);
    addGlobalEventHandler(Event::UI_CLOSE, &TaskView::onScreenClosed);
}

void TaskView::onTabRefresh(int position, Widget& cell, const TabData& /*tab*/) {
    cell.find("btn_down")->setGray(isLocked(position), false);
}

void TaskView::markLockedTabs() {
    // Tab positions count from 1, as the pages do.
    for (int position = 1; position <= getTabStrip()->getItemCount(); ++position)
        setTabBtnGray(position, isLocked(position));
}

void TaskView::raise() {
    // Over a story fight lies the bar of the stages too.
    const bool isOverFight = Game().UI.getIsOpenUI(UI::BattleScene);
    // Passing its own name lets the view be ordered again. A fight calls for the higher base
    // order; otherwise the original one is restored.
    setOrder(Game().UI.reOrder(getName(), isOverFight ? UI_ORDER_FULL_SCREEN_2 : getOriginalOrder()));
}

/// A task may have led to the story stages; the tasks stay above them.
void TaskView::onScreenOpened(const UIChange& screen) {
    if (screen.name == UI::OnHookView) raise();
}

void TaskView::onScreenClosed(const UIChange& screen) {
    // A view that is not above this order was not lifted over the fight and stays where it is.
    if (screen.name == UI::BattleScene && getOrder() > UI_ORDER_FULL_SCREEN_2) raise();
}
