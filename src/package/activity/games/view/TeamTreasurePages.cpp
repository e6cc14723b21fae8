/*
 * Shows team treasure records as a list of tasks and a row of chests, on two pages that share one
 * base. Each record arrives as EventTeamTreasure; the page passes it to showTasks(), which
 * rebuilds the chests and the tasks from it. A claim only sends a request, so what is on screen
 * changes with a later record. The ring page also keeps the last record, because its tabs, red
 * dots and prize lookup are worked out from it between packets, while the cave page keeps none.
 */
#include "package/activity/games/view/TeamTreasurePages.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/Common.h"
#include "package/activity/ActivityController.h"
#include "package/activity/ActivityHalls.h"
#include "package/activity/ActivityScreens.h"
#include "package/activity/games/ActivityGamesController.h"
#include "package/activity/games/ActivityGamesEvents.h"
#include "package/activity/view/PrizeRing.h"
#include "package/common/AwardBoxes.h"
#include "package/common/HelpButton.h"
#include "package/common/Holdings.h"
#include "package/props/ItemSources.h"
#include "package/props/PropsController.h"
#include "platform/qx/ProgressBar.h"

namespace {

constexpr TextId kProgress{25274}, kEnded{48135};
constexpr auto kGreen = "#67de45", kTaskUnderWay = "#a54d21";

// Colours the progress green from the moment the task is reached, whether or not its award has
// been taken. A task with a link also gets a wrapped `onGo`.
void wordTask(Goal& goal, const ActivityProgressVo& task) {
    const bool isReached = task.state != ITEM_AWARD_STATE::NotGet;
    goal.progress =
        ColorUtil::getColorTxt(Common::getMoneyUnit(task.cur_progress) + "/" + Common::getMoneyUnit(task.max_progress),
                               isReached ? ColorUtil::TINT_STR_GREEN : kTaskUnderWay);
    goal.keepsProgress = true;
    // Without a link there is nothing to wrap, and the goal keeps its empty callback.
    if (!goal.onGo) return;
    // The link may lead to another hall; this one would stay beneath it.
    goal.onGo = detached([go = goal.onGo] {
        go();
        Game().UI.closeUI(findActivityHall(ActivityType::DoubleTwelev)->screen);
    });
}

}  // namespace

TeamTreasurePage::TeamTreasurePage(const ViewInit& init, const ChestMoves& moves)
    : ActivityPage(init),
      _tasks(GoalList::create(*this, find<List>("pgv_tasks"), &wordTask)),
      _chests(make<AwardChests>(AwardChests::Lock::ThatChest, moves)) {}

TimeLeftLine TeamTreasurePage::getTimeLeftLine() const {
    return {.ended = kEnded, .color = kGreen};
}

// Rebuilds all chests and tasks from the record, so it can be called again with each packet and
// needs no earlier state.
void TeamTreasurePage::showTasks(const SC_YUNYING_TEAM_TREASURE& record) {
    find<Label>("lab_progress")->setText(lang(kProgress, record.box_cur_progress, record.box_max_progress));
    std::vector<AwardBox> boxes;
    for (const TeamTreasureBox& box : record.box_list) {
        // A box without parameters gets the target 0 instead of a read from an empty list. The
        // target also goes into the caption.
        const Amount target = box.param.empty() ? 0 : box.param.front();
        // `boxes.size()` is read before the new box is added, so it is the box's own index: 0 for
        // the first, 1 for the second.
        boxes.push_back({.target = target,
                         .box = {.state = box.state,
                                 .onClaim = whileAlive([this, id = box.box_id] { claimBox(id); }),
                                 .onLook = lookInto({.awards = PropsController::createServerItemVos(box.award_list),
                                                     .state = box.state})},
                         .chest = getChest(boxes.size()),
                         .caption = lang(box.name, target)});
    }
    showAwardBoxes(find("wt_boxes"), *_chests, record.box_cur_progress, boxes,
                   {.isByValue = true, .to = record.box_max_progress});
    _tasks->show(record.task_list);
}

// Sends the request and changes nothing on the page. The chest keeps its state until showTasks()
// gets a new record.
void TeamTreasurePage::claimBox(int boxId) const {
    ActivityGamesController::get().reqYunyingTeamTreasureBoxAward(getActivityId(), boxId);
}

// With the ring.

namespace {

constexpr TextId kTasksTab{25272}, kRingTab{25273}, kRaidersHelp{25277};
// The values are the tab indices, so they must keep the order of the titles given in active().
enum Tab { Tasks, Ring };

/// The first cell with that prize, from 1; the first of all when there is none.
int findCell(const ItemCounts& prizes, const ItemCounts& won) {
    // Only the first award won is looked up. With prizes A, B, C and C won, the distance is 2 and
    // the result 3.
    const auto cell = won.empty() ? prizes.end() : std::ranges::find(prizes, won.front());
    return cell == prizes.end() ? 1 : static_cast<int>(cell - prizes.begin()) + 1;
}

}  // namespace

// Depends on the chosen tab, which is why showContent() refreshes the look. As long as no tab is
// chosen, the task picture is used.
HallLook ActivityRaiders::getLook() const {
    const auto picture = _tabs->getChosen() == Ring ? "raiders" : "task";
    return {.background = PathUtil::getPngPath(fmt::format("txt_cn_action_shuangQing_{}_525", picture))};
}

void ActivityRaiders::setUp() {
    find("img_ring")->setPicture(PathUtil::getPngPath("activity_raiders_circle"));
    bindHelpButton(find("btnHelp"), kRaidersHelp);
    const auto request = [this](DrawKind kind) {
        ActivityGamesController::get().reqYunyingTeamTreasureTreasure(getActivityId(), kind);
    };
    // The event handlers, active() and deactive() use `_ring` without a check, so it has to be
    // created here, before any of them runs.
    _ring = PrizeRing::create(*this, {.request = whileAlive(request),
                                      .onUnanswered = whileAlive([this] { requestData(); }),
                                      .sourceOfOne = ITEM_CLIENT_SOURCE_TYPE::SOURCE_ACTIVITY_RAIDERS_ONE,
                                      .sourceOfTen = ITEM_CLIENT_SOURCE_TYPE::SOURCE_ACTIVITY_RAIDERS_TENTH});
}

void ActivityRaiders::addAllGlobalEventHandler() {
    hear(Event::EventTeamTreasure, [this](const SC_YUNYING_TEAM_TREASURE& record) {
        // Stored first, because showContent() and showRedDots() below read `_record` and not the
        // packet.
        _record = record;
        showTasks(record);
        _ring->show(record.treasure_list, record.tid);
        // A record that comes before a tab is chosen shows the tasks.
        showContent(_tabs->getChosen().value_or(Tasks));
        showRedDots();
    });
    hear(Event::EventTeamTreasureTreasure, &ActivityRaiders::onWon);
    addGlobalEventHandler(Event::EventTeamTreasureTreasureOnce, [this] { _ring->draw(DrawKind::One, true); });
    addGlobalEventHandler(Event::EventTeamTreasureTreasureTenth, [this] { _ring->draw(DrawKind::Ten, true); });
    addGlobalEventHandler(Event::HOLDINGS_UPDATE, [this] { _ring->showOwned(); });
}

void ActivityRaiders::active() {
    // Opening the ring tab while `hit_state` is 0 clears its dot and reports the visit. The stored
    // record is not changed, so `hit_state` stays 0 until another packet replaces it.
    const auto choose = [this](int tab) {
        showContent(tab);
        if (tab != Ring || !_record || _record->hit_state != 0) return;
        _tabs->setRedDot(Ring, false);
        reportVisit();
    };
    // A tab change is refused while the ring is under way, so its content cannot be hidden in the
    // middle of a draw.
    _tabs->show({.titles = {lang(kTasksTab), lang(kRingTab)},
                 .accepts = whileAlive([this](int) { return !_ring->isUnderWay(); }),
                 .onChosen = whileAlive(choose)});
    _ring->start();
}

void ActivityRaiders::deactive() {
    _ring->leave();
}

// Both parts stay hidden until there is a record, whichever tab is chosen.
void ActivityRaiders::showContent(int tab) {
    find("wt_task")->setVisible(_record && tab == Tasks);
    find("wt_raiders")->setVisible(_record && tab == Ring);
    refreshLook();
}

// Turns the prize into a cell number from 1 for the ring to reveal; without a record it falls back
// to cell 1. The awards are copied into the callback, since `won` is a reference that may be gone
// by the time it runs.
void ActivityRaiders::onWon(const SC_YUNYING_TEAM_TREASURE_TREASURE& won) {
    const int cell = _record ? findCell(_record->treasure_list, won.award_list) : 1;
    _ring->reveal(cell, detached([awards = won.award_list](int source) {
                      PropsController::get().openGetItemView(source, awards);
                  }));
    showRedDots();
}

// The task tab is marked for a claimable task or a claimable chest. The ring tab is marked only
// while the tasks are in view, `hit_state` is 0 and a draw is possible, so the dot does not return
// while the player is looking at the ring.
void ActivityRaiders::showRedDots() {
    if (!_record) return;
    _tabs->setRedDot(Tasks, hasClaimable(_record->task_list) || hasClaimable(_record->box_list));
    _tabs->setRedDot(Ring, _record->hit_state == 0 && _tabs->getChosen() == Tasks && _ring->canDraw());
}

// Without it.

namespace {

constexpr int kSecondCave = 655;
// A shut chest and a claimable one share the same animation here.
constexpr ChestMoves kCaveMoves{.shut = "action", .claimable = "action", .opening = "action2", .open = "action3"};

}  // namespace

ActivityCaveMissionView::ActivityCaveMissionView(const ViewInit& init) : TeamTreasurePage(init, kCaveMoves) {}

HallLook ActivityCaveMissionView::getLook() const {
    return {.background = PathUtil::getPngPath(fmt::format("txt_cn_action_caveMission_{}", getActivityId())),
            .hasHelp = false};
}

void ActivityCaveMissionView::setUp() {
    // Three pictures in a row belong to each look: 1, 2 and 3 as a rule, 8, 9 and 10 for the
    // second cave.
    const int first = getActivityId() == kSecondCave ? 8 : 1;
    find("img_panel")->setPicture(fmt::format("CaveMission{}.png", first));
    find("img_team")->setPicture(fmt::format("CaveMission{}.png", first + 1));
    find<qx::ProgressBar>("pb_boxes")->setBarPicture(fmt::format("CaveMission{}.png", first + 2));
    bindHelp("btnHelp");
}

void ActivityCaveMissionView::addAllGlobalEventHandler() {
    hear(Event::EventTeamTreasure, &ActivityCaveMissionView::redraw);
}

// Counts up from a base number: index 2 gives E10138_QM as a rule and E10142_QM in the second
// cave.
std::string ActivityCaveMissionView::getChest(std::size_t index) const {
    return fmt::format("E101{}_QM", (getActivityId() == kSecondCave ? 40 : 36) + index);
}

// The widgets are numbered from 1 and the boxes from 0, so box 0 sets `wt_box1`. The mark is set
// both ways, which also hides it again when a box is no longer taken.
void ActivityCaveMissionView::redraw(const SC_YUNYING_TEAM_TREASURE& record) {
    showTasks(record);
    for (std::size_t i = 0; i < record.box_list.size(); ++i)
        find(fmt::format("wt_box{}.imgGot", i + 1))->setVisible(record.box_list[i].state == ITEM_AWARD_STATE::Got);
}
