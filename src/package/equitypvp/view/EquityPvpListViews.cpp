/*
 * Fills three list screens of the contest: the awards by dan and by rank, the players of one dan,
 * and the daily tasks. The rows come from config tables, the contest model, a server message or
 * the task model, and each kind has its own fill function. The award and task screens draw again
 * when their global event arrives, while the player list shows just the message it was opened
 * with.
 */
#include "package/equitypvp/view/EquityPvpListViews.h"

#include "core/mvc/ViewKit.h"
#include "package/common/AwardRow.h"
#include "package/common/EmptyNotice.h"
#include "package/common/RankBands.h"
#include "package/equitypvp/EquityPVPController.h"
#include "package/equitypvp/EquityPVPEvents.h"
#include "package/equitypvp/EquityPVPTables.h"
#include "package/equitypvp/model/EquityPVPModel.h"
#include "package/global/KingData.h"
#include "package/link/LinkEvents.h"
#include "package/props/view/PropHead.h"
#include "package/task/TaskController.h"
#include "package/task/TaskEvents.h"
#include "package/task/TaskTables.h"
#include "package/task/model/TaskModel.h"
#include "package/task/view/TaskGoal.h"

namespace {

constexpr TextId kDanColumn{614911}, kRankColumn{614916}, kOwnDan{614914}, kOwnRank{31007};
constexpr TextId kScore{11204}, kNobody{601058};

const EquityPVPModel& contest() {
    return EquityPVPController::get().getModel();
}

std::string percentOf(const EquityAwardCfg& band) {
    // A band from 1 to 1 reads 1%, one from 2 to 5 reads 2%~5%.
    return band.min == band.max ? fmt::format("{}%", band.min) : fmt::format("{}%~{}%", band.min, band.max);
}

void fillDan(Widget& row, ConfigRow<EquityDanCfg> dan) {
    row.find("img_dan")->setPicture(PathUtil::getPngPath(fmt::format("equity_pvp/equity_stepicon_{}", dan->step)));
    row.find<Label>("lab_dan")->setText(lang(dan->name));
    showAwards(row.find("lv_awardList"), contest().getFirstAwards(dan.key()));
}

void fillBand(Widget& row, ConfigRow<EquityAwardCfg> band) {
    row.find<Label>("lab_band")->setText(percentOf(*band));
    showAwards(row.find("lv_awardList"), band->award);
}

void fillPlayer(Widget& row, const EquityDanPlayer& player) {
    // Marks the player's own row among the others by comparing ids.
    row.find("img_own")->setVisible(player.pid == KingData::get().getPlayerId());
    row.find<Label>("lab_name")->setText(player.name);
    row.find<Label>("lab_scoreTitle")->setText(lang(kScore) + ":");
    row.find<Label>("lab_score")->setText(player.score);
    PropHead::createHead(
        row.find("wt_head"), player.headId,
        {.frameId = player.frame, .lv = player.lv, .sex = player.sex, .playerId = player.pid, .fit = true});
}

}  // namespace

void EquityPvpAwardView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UpdateEquityRankInfo, &EquityPvpAwardView::showOwnRank);
}

void EquityPvpAwardView::active() {
    // The answer comes later: showOwnRank() below uses the rank known so far, and runs again on
    // UpdateEquityRankInfo.
    EquityPVPController::get().reqPeopleRankRate();
    // Nobody is promoted to the lowest dan.
    const auto dans = ConfigManager::getEquityPvpCfg();
    // Skipping the first row needs a table that is not empty and begins with the lowest dan.
    find<List>("pgv_dans")
        ->setItems(std::vector<ConfigRow<EquityDanCfg>>(std::next(dans.begin()), dans.end()), &fillDan,
                   ScrollPosition::Reset);
    const auto bands = ConfigManager::getEquityPvpAwardCfg();
    find<List>("pgv_ranks")
        ->setItems(std::vector<ConfigRow<EquityAwardCfg>>(bands.begin(), bands.end()), &fillBand,
                   ScrollPosition::Reset);
    // The player's dan may be unknown, and the label then keeps the text it has.
    if (const auto dan = contest().getDanCfg()) find<Label>("lab_myDan")->setText(lang(kOwnDan, lang(dan->name)));
    showOwnRank();
    _tabs->show({.start = kStep, .onChosen = whileAlive([this](int tab) { choose(tab); })});
}

void EquityPvpAwardView::choose(int tab) {
    find("wt_dans")->setVisible(tab == kStep);
    find("wt_ranks")->setVisible(tab == kRank);
    find<Label>("lab_name1")->setText(lang(tab == kStep ? kDanColumn : kRankColumn));
    // The chosen list starts from its top each time, wherever it was left before.
    find<List>(tab == kStep ? "pgv_dans" : "pgv_ranks")->scrollToItem(0);
}

void EquityPvpAwardView::showOwnRank() {
    // A rank outside all bands is shown as its bare percentage. The empty awards then passed to
    // showAwards() take the place of those of an earlier band.
    const auto band = findRankBand(ConfigManager::getEquityPvpAwardCfg(), contest().getMyRank(), 0);
    const std::string place = band ? percentOf(*band) : fmt::format("{}%", contest().getMyRank());
    find<Label>("lab_myRank")->setText(lang(kOwnRank, place));
    showAwards(find("lv_myAwards"), band ? band->award : ItemCounts{});
}

void EquityPvpStepRank::active(const SC_GET_ALL_PEOPLE_COMPETITION_DAN_INFO& dan) {
    // For an id without a row in the table the name, range and picture stay as they are; the
    // number and the players are still filled in.
    if (const auto row = ConfigManager::getEquityPvpCfg(dan.dan)) {
        find<Label>("lab_dan")->setText(lang(row->name));
        find<Label>("lab_range")->setText(fmt::format("{}~{}", row->dan_exp, row->max_score));
        find("img_dan")->setPicture(PathUtil::getPngPath(fmt::format("equity_pvp/equity_stepicon_b{}", row->step)));
    }
    find<Label>("lab_num")->setText(dan.num);
    setItemsOrNotice(*find<List>("pgv_rank"), std::vector<EquityDanPlayer>(dan.players), &fillPlayer, kNobody,
                     ScrollPosition::Reset);
}

void EquityPvpTaskView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::TASK_LIST_UPDATE, &EquityPvpTaskView::showTasks);
}

void EquityPvpTaskView::showTasks() {
    const TaskModel& tasks = TaskController::get().getModel();
    // Until the liveness data is there the list is left untouched, and the next TASK_LIST_UPDATE
    // tries again.
    if (!tasks.getLiveness()) return;
    const auto fill = [this](Widget& row, const TaskVo& task) {
        const auto cfg = ConfigManager::getTaskCfg(task.task_id);
        const auto go = [this, cfg] {
            // This screen closes before the event goes out, so the linked view opens after it and
            // not underneath.
            close();
            fireGlobalEvent(Event::LINK_OPEN_VIEW, {.linkId = cfg->jump, .heroId = cfg->parameter});
        };
        Goal goal = toGoal(task);
        // Set after toGoal(), replacing whatever count that gave: a task at 2 with a config value
        // of 5 shows 2 of 5.
        goal.count = GoalCount{task.cur_progress, cfg->value};
        // Runs only while this view lives, as go closes it and fires the event through it.
        goal.onGo = whileAlive(go);
        showGoal(row, goal);
    };
    // Of the daily tasks only those of the contest's subtype are listed.
    find<List>("pgv_tasks")
        ->setItems(tasks.getSpecificTaskList(TaskType::Daily, static_cast<int>(DailyTaskSubType::EquityPvp)), fill);
}
