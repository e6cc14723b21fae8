/*
 * Shows the guild's activity level with its tasks, attributes, awards and progress, and a second
 * dialog that lists the awards level by level. The main view reads everything from GuildModel and
 * redraws all its parts when it opens and on each UpdateGuildActive event. Its upgrade button only
 * sends a request; the display changes once that event arrives. Task rows lead to the screen where
 * the task is done.
 */
#include "package/guild/view/GuildActiveViews.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/common/AttrRows.h"
#include "package/common/AttrTexts.h"
#include "package/common/AwardRow.h"
#include "package/common/CommonTexts.h"
#include "package/guild/GuildController.h"
#include "package/guild/GuildEvents.h"
#include "package/guild/GuildScreens.h"
#include "package/guild/GuildTables.h"
#include "package/guild/model/GuildModel.h"
#include "package/shop/ShopController.h"
#include "platform/qx/ProgressBar.h"
#include "platform/qx/StateContainer.h"

namespace {

constexpr TextId kExpLine{256}, kRisesTo{240}, kNextAttrs{236}, kTopReached{237}, kLevel{234};
constexpr TextId kDailyTag{247}, kOtherTag{246};
constexpr auto kDailyPicture = "common_1077.png", kOtherPicture = "common_1076.png";
constexpr int kDailyTask = 1;

GuildModel& guild() {
    return GuildController::get().getModel();
}

// Maps the task's config id to a screen. Several ids share one, such as 5, 6 and 7 for
// contributing, and an id without a case opens nothing, so a new task in the table needs its case
// here.
void goToTask(int taskId) {
    GuildController& controller = GuildController::get();
    switch (taskId) {
        case 1:
        case 3: return controller.openGuildDupView();
        case 2: return controller.openGuildSkillView();
        case 4: return ShopController::get().openShopView(SHOP_TYPE::Score_Shop_Guild);
        case 5:
        case 6:
        case 7: return controller.openGuildContributeView();
        case 8: return controller.openGuildRedPacketView(RedPacketTab::Send);
        default: return;
    }
}

void fillAttr(Widget& row, const AttrValue& attr) {
    showAttrRow(row, attr.type, attrValueText(attr));
}

}  // namespace

void GuildActiveView::bindAllEvents() {
    onClick("btn_upgrade", [] { GuildController::get().reqGuildActiveUpgrade(); });
    onClick("btn_awards", [] { GuildController::get().openGuildActiveAwardView(); });
}

void GuildActiveView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UpdateGuildActive, &GuildActiveView::refresh);
}

void GuildActiveView::active() {
    openUIEffectAction(find("wt_panel"), LEFT_TO_RIGHT);
    // The event handler only covers later changes, so the first drawing has to be done here.
    refresh();
}

void GuildActiveView::refresh() {
    find<Label>("lab_gained")->setText(lang(kExpLine, guild().getToDayExp(), guild().getWeekExp()));
    showUpgrade();
    showTasks();
    showAttrs();
    showProgress();
}

void GuildActiveView::showUpgrade() {
    const int level = guild().getActiveLvl();
    const GuildActiveState state = guild().getActiveAwardState();
    // The container counts its states from 0, the enum from 1, hence the subtraction. The order of
    // the states in the UI file must match the enum.
    find<StateContainer>("sc_upgrade")->setState(static_cast<int>(state) - 1);
    UIUtil::setRedDocVisible(find("btn_upgrade"), state == GuildActiveState::CanRise);
    find<Label>("lab_next")->setText(state == GuildActiveState::Top ? "" : lang(kRisesTo, level + 1));
    // Awards are filed under the level that the guild rises from: at level 3 this shows what
    // reaching level 4 gives.
    showAwards(find("pgv_awards"), GuildModel::getGuildActiveAwardList(level));
}

void GuildActiveView::showTasks() {
    std::vector<GuildActiveTask> tasks = guild().getTaskList();
    // The list is a copy, so sorting it by id leaves the model's order as it was.
    sortBy(tasks, &GuildActiveTask::id);
    find<List>("pgv_tasks")->setItems(std::move(tasks), [this](Widget& row, const GuildActiveTask& task) {
        const auto cfg = ConfigManager::getGuildActiveTaskCfg(task.id);
        const bool isDaily = cfg->type == kDailyTask;
        row.find<Label>("lab_name")->setText(lang(cfg->name));
        row.find("img_tag")->setPicture(isDaily ? kDailyPicture : kOtherPicture);
        row.find<Label>("lab_tag")->setText(lang(isDaily ? kDailyTag : kOtherTag));
        row.find<Label>("lab_count")->setText(fmt::format("({}/{})", task.count, cfg->times));
        row.find<Label>("lab_exp")->setText(cfg->per_active);
        // State 0 is for a task whose state is 1; every other value shows state 1.
        row.find<StateContainer>("sc_state")->setState(task.state == 1 ? 0 : 1);
        // The id is copied into the handler, which runs long after the reference to the task has
        // gone. The target is opened before this dialog closes, and the dialog closes even when
        // the id has no screen.
        onClick(row.find("btn_goto"), [this, id = task.id] {
            goToTask(id);
            close();
        });
    });
}

void GuildActiveView::showAttrs() {
    const int level = guild().getActiveLvl();
    // An empty list for the following level is taken as the sign that the top is reached, and the
    // caption is chosen by it.
    const AttrValues next = GuildModel::getGuildActiveAttrList(level + 1);
    find<List>("pgv_attrs")->setItems(GuildModel::getGuildActiveAttrList(level), &fillAttr);
    find<List>("pgv_nextAttrs")->setItems(next, &fillAttr);
    find<Label>("lab_nextAttrs")->setText(lang(next.empty() ? kTopReached : kNextAttrs));
}

void GuildActiveView::showProgress() {
    const int level = guild().getActiveLvl();
    const Amount exp = guild().getActiveExp(), need = GuildModel::getActiveUpLvlNeedValue(level);
    find<Label>("lab_level")->setText(lang(kLevel, level));
    const auto bar = find<ProgressBar>("pb_exp");
    bar->setVisible(!guild().getGuildActiveIsMaxLvl());
    // The bar is capped while the label is not: with 120 of 100 points the bar is full and the
    // label still shows 120 and 100.
    bar->setProgress(static_cast<double>(std::min(exp, need)), static_cast<double>(need));
    find<Label>("lab_exp")->setText(lang(CommonText::kFraction, exp, need));
}

void GuildActiveAwardView::active() {
    find<List>("pgv_levels")->setRows(GuildModel::getMaxGuildActiveLv(), [](Widget& row, int level) {
        // As in showUpgrade, a row's level is the one risen from: the row for level 1 is titled
        // with 2 and shows the awards filed under 1.
        row.find<Label>("lab_level")->setText(lang(kRisesTo, level + 1));
        showAwards(row.find("pgv_awards"), GuildModel::getGuildActiveAwardList(level));
    });
}
