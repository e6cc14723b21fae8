/*
 * Lists the tasks of one substitute cell with their progress, and sends the claims for their
 * awards. `active()` stores the cell's id and draws; after that each `UPDATE_ALTERNATE_LIST` event
 * draws again from the model, so the view holds no copy of the task states. When the last award
 * has been claimed, the redraw itself opens the award screen and closes this one.
 */
#include "package/formation/view/FormationSupportTask.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/common/CommonTexts.h"
#include "package/common/Figures.h"
#include "package/common/LayeredEffects.h"
#include "package/formation/FormationController.h"
#include "package/formation/FormationEvents.h"
#include "package/formation/FormationTables.h"
#include "package/formation/model/FormationModel.h"
#include "package/link/LinkController.h"
#include "package/props/view/PropItem.h"
#include "platform/qx/ProgressBar.h"
#include "platform/qx/StateContainer.h"

namespace {

using State = AlternateTask::State;

constexpr TextId kHeadline{11143}, kAllDone{25524};
constexpr auto kSubstituteFigure = "E24186_QM", kFigureAction = "action1", kTitleEffect = "E24187_QM";

void addSubstituteFigure(Widget& area, double scale) {
    // Places the figure at the middle of the area's width and at height 0: an area 300 wide gives
    // the point (150, 0).
    addSpineSetRoToNode(area, kSubstituteFigure, {kFigureAction}, {scale, {area.getWidth() / 2, 0}})
        ->play(kFigureAction, {.loop = true});
}

}  // namespace

void FormationSupportTask::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UPDATE_ALTERNATE_LIST, &FormationSupportTask::redraw);
}

void FormationSupportTask::setUp() {
    find<RichLabel>("rlab_top")->setText(lang(CommonText::kAlignCenter, lang(kHeadline)));
    addSubstituteFigure(*find("wt_hero"), 1);
}

void FormationSupportTask::active(const FormationSupportTaskArgs& args) {
    _id = args.id;
    redraw();
}

void FormationSupportTask::redraw() {
    const AlternateInfo* cell = FormationController::get().getModel().findAlternate(_id);
    // With no such cell in the model, what is on screen stays as it was.
    if (!cell) return;
    const std::vector<AlternateTask>& tasks = cell->task_list;
    find<List>("pgv_tasks")->setItems(tasks, [this](Widget& row, const AlternateTask& task) { fillTask(row, task); });

    const auto countOf = [&](State state) { return std::ranges::count(tasks, state, &AlternateTask::state); };
    // Finished means no longer in progress, so claimed and unclaimed tasks both count. With 5
    // tasks of which 2 are in progress, the label reads "3/5".
    const auto total = std::ssize(tasks), finished = total - countOf(State::InProgress);
    const bool isDone = finished == total;
    find<Label>("lab_progress")->setText(isDone ? lang(kAllDone) : fmt::format("{}/{}", finished, total));
    // A finished list is drawn as 1 of 1, which also keeps the maximum above zero when the list is
    // empty.
    find<ProgressBar>("pb_progress")->setProgress(isDone ? 1 : finished, isDone ? 1 : total);

    // Being finished is not enough: with 5 tasks finished and 4 claimed the view stays open for
    // the last claim.
    if (countOf(State::Claimed) < total) return;
    Game().UI.openUI(UI::FormationSupportTaskAward);
    close();
}

void FormationSupportTask::fillTask(Widget& row, const AlternateTask& task) {
    const UnlockTaskCfg* rule = findValue(ConfigManager::getAlternateCfg(_id)->task_list, task.task_id);
    // Each task in the model must have a row under the same id in the cell's table, as the lines
    // below dereference `rule`.
    require(rule, "substitute cell {} has no task {}", _id, task.task_id);
    row.find<RichLabel>("rlab_desc")
        ->setText(lang(CommonText::kAlignLeft, AlternateRules::getTaskLine(*rule, task.count)));
    // Only the first award is displayed, so `task_award` needs at least one entry.
    PropItem::createItem(row.find("wt_award"), at(rule->task_award, 0), {.scale = 0.8});

    // The number of the enum value selects the state, so the order of `AlternateTask::State` and
    // the states in the UI file must agree.
    row.find<StateContainer>("sc_state")->setState(static_cast<int>(task.state));
    onClick(row.find("btn_go"), [link = rule->jump] { LinkController::get().openView(link); });
    const Ref<Widget> claim = row.find("btn_get");
    UIUtil::setRedDocVisible(claim, true, {.offset = {10, 10}});
    // The task is captured by value because the model's list may change before the click. The
    // click only sends the request; the row changes with a later redraw.
    onClick(claim, [this, task] { FormationController::get().reqGetAlternateAward(_id, task.task_id); });
}

void FormationSupportTaskAward::setUp() {
    addSubstituteFigure(*find("wt_hero"), 0.8);
    const Ref<Widget> title = find("wt_title");
    addUITitleEffect2(*title, kTitleEffect);
}
