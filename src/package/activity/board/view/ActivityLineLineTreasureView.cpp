/*
 * Draws a board of task cells, line boxes and a bar of targets from one info record, and turns
 * taps into claims or into requests for details. onInfo stores the record and redraws everything
 * from it, and the tap handlers read the stored copy. A claim therefore changes nothing on screen
 * by itself; the next record does. Details come back as an event of their own, for which onDetail
 * picks the popup. Only the cells remember more than the record, because one that has been claimed
 * leaves with an animation that must play once.
 */
#include "package/activity/board/view/ActivityLineLineTreasureView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/activity/ActivityController.h"
#include "package/activity/ActivityScreens.h"
#include "package/activity/board/ActivityBoardController.h"
#include "package/activity/board/ActivityBoardEvents.h"
#include "package/activity/board/ActivityBoardScreens.h"
#include "package/activity/view/GrandAward.h"
#include "package/common/AwardBoxes.h"
#include "package/common/AwardRow.h"
#include "package/props/PropsController.h"
#include "platform/engine/Action.h"

namespace {

/// Around a number of points.
constexpr TextId kPoints{603195};
// Handed to the red dot of a cell as its offset.
constexpr Vec2 kCellDot{7, 7};

// The shrinking and fading stop short of nothing, so it is the hide at the end of the sequence
// that really takes the cell away.
constexpr double kVanishDelay = 1, kVanishSeconds = 0.5, kVanishedScale = 0.01, kVanishedOpacity = 25.5;
// The last target is shown apart from these, so up to five targets all find a place; with seven,
// the fifth and sixth get no chest.
constexpr std::ptrdiff_t kMostChests = 4;

}  // namespace

HallLook ActivityLineLineTreasureView::getLook() const {
    return {.background = PathUtil::getPngPath("ActivityLineLineTreasureBG"), .hasBanner = false};
}

// The cells start hidden and showCell reveals them. A cell that is already claimed in the first
// record thus stays hidden and plays no animation. Pictures are numbered from 1, indexes from 0.
void ActivityLineLineTreasureView::setUp() {
    _chests = make<AwardChests>();
    for (int i = 0; i < std::ssize(_cells); ++i) {
        at(_cells, i)->setPicture(PathUtil::getLineLineTreasure(i + 1));
        at(_cells, i)->setVisible(false);
        onClick(at(_cells, i), [this, i] { tapCell(i); });
    }
    bindHelp("btn_help");
}

void ActivityLineLineTreasureView::addAllGlobalEventHandler() {
    hear(Event::EventSoulArrayInfo, &ActivityLineLineTreasureView::onInfo);
    hear(Event::EventSoulArrayAwardDetail, &ActivityLineLineTreasureView::onDetail);
}

void ActivityLineLineTreasureView::deactive() {
    Game().UI.closeUI(UI::ActivityLineLineDetailView);
    Game().UI.closeUI(UI::ActivityLineLineBoxDetailView);
    Game().UI.closeUI(UI::WishAwardView);
}

// The kind tells which list of the record the id comes from: tasks, boxes or targets.
void ActivityLineLineTreasureView::claimAward(SoulArrayAward kind, int id) const {
    ActivityBoardController::get().reqSoulArrayGetAward(getActivityId(), kind, id);
}

void ActivityLineLineTreasureView::askForAwards(SoulArrayAward kind, int id) const {
    ActivityBoardController::get().reqSoulArrayAwardDetail(getActivityId(), kind, id);
}

// The record is stored before anything is drawn, because the helpers below read _info and not the
// argument. Clearing _claimed lets a cell be claimed again if the new record still offers it.
void ActivityLineLineTreasureView::onInfo(const SC_SOUL_ARRAY_INFO& info) {
    _info = info;
    _claimed.clear();
    // Stops at the shorter of the two lists, so a record with fewer tasks than cells leaves the
    // remaining cells as they were.
    for (int i = 0; i < std::min(std::ssize(_cells), std::ssize(info.taskList)); ++i) showCell(i);
    for (int i = 0; i < std::min(std::ssize(_boxes), std::ssize(info.boxList)); ++i) showBox(i);
    find<Label>("lab_progress")->setText(info.curProgress);
    find<Label>("lab_maxProgress")->setText(lang(kPoints, info.maxProgress));
    showTargets();
    showAwards(find("lv_ultimate"), info.ultimateList);
}

void ActivityLineLineTreasureView::showCell(int index) {
    Widget& cell = *at(_cells, index);
    const ITEM_AWARD_STATE state = at(_info.taskList, index).state;
    UIUtil::setRedDocVisible(refOf(cell), state == ITEM_AWARD_STATE::CanGet, {.offset = kCellDot});
    if (state == ITEM_AWARD_STATE::Got) {
        // A cell that is hidden has nothing to animate, and the insert fails for one already on
        // its way out, so further records do not start the animation again.
        if (cell.isVisible() && _vanishing.insert(index).second) vanish(index);
        return;
    }
    // The index stays in the set after the animation has ended, which marks the cell as still
    // shrunk and faded. When the task is open again, the actions are stopped first, or a pending
    // hide would remove the cell just shown.
    if (_vanishing.erase(index) > 0) {
        cell.stopAllActions();
        cell.setScale(1);
        cell.setAlpha(1);
        cell.setRotation(0);
    }
    cell.setVisible(true);
}

// Waits one second, then shrinks, fades and turns the cell once around, all within the same half
// second, and hides it.
void ActivityLineLineTreasureView::vanish(int index) {
    const Ref<Widget>& cell = at(_cells, index);
    const auto turn = cell->whileAlive([&cell = *cell](double progress) { cell.setRotation(360 * progress); });
    cell->runAction(
        act::sequence(act::delay(kVanishDelay),
                      act::spawn(act::scaleTo(kVanishSeconds, kVanishedScale),
                                 act::fadeTo(kVanishSeconds, kVanishedOpacity), act::progress(kVanishSeconds, turn)),
                      act::hide()));
}

void ActivityLineLineTreasureView::tapCell(int index) {
    const SoulArrayState* task = tryAt(_info.taskList, index);
    // There is no task at this index before the first record, or when the list is shorter than the
    // square.
    if (!task || task->state == ITEM_AWARD_STATE::Got) return;
    // The popup counts cells from 1, so index 0 is passed as cell 1.
    if (task->state != ITEM_AWARD_STATE::CanGet)
        return (void)Game().UI.openUI(UI::ActivityLineLineDetailView, {getActivityId(), task->id, index + 1});
    // The insert succeeds once per record, so tapping again before the next one sends no second
    // claim.
    if (_claimed.insert(index).second) claimAward(SoulArrayAward::Task, task->id);
}

void ActivityLineLineTreasureView::showBox(int index) {
    const SoulArrayState& box = at(_info.boxList, index);
    const Ref<Widget>& holder = at(_boxes, index);
    // The callbacks keep a copy of the id, since box refers into _info, which the next record
    // overwrites.
    showMilestoneBox(holder, {.state = box.state,
                              .onClaim = whileAlive([this, id = box.id] { claimAward(SoulArrayAward::Box, id); }),
                              .onLook = whileAlive([this, id = box.id] { askForAwards(SoulArrayAward::Box, id); })});
    UIUtil::setRedDocVisible(holder, box.state == ITEM_AWARD_STATE::CanGet);
}

// Targets are judged here from two fields of the record. Having been claimed goes first; otherwise
// a target of 30 can be claimed at a progress of 30, but not at 29.
ITEM_AWARD_STATE ActivityLineLineTreasureView::getState(const SoulArrayTarget& target) const {
    if (contains(_info.gotTargetId, target.targetID)) return ITEM_AWARD_STATE::Got;
    return _info.curProgress >= target.target ? ITEM_AWARD_STATE::CanGet : ITEM_AWARD_STATE::NotGet;
}

/// The last one is the big award, at the end of the bar.
void ActivityLineLineTreasureView::showTargets() {
    std::vector<AwardBox> boxes;
    const auto count = std::ssize(_info.targetList);
    // The bound leaves out the last target. An empty list gives -1, and the loop does not run.
    for (int i = 0; i < std::min(count - 1, kMostChests); ++i) {
        const SoulArrayTarget& target = at(_info.targetList, i);
        const int id = target.targetID;
        // The place on the bar is the chest's number and not its points, which appear in the
        // caption only. The reached count and the end of the bar count targets too: with three of
        // five reached, the bar stands at 3 of 5.
        boxes.push_back({.target = i + 1,
                         .box = {.state = getState(target),
                                 .onClaim = whileAlive([this, id] { claimAward(SoulArrayAward::Target, id); }),
                                 .onLook = whileAlive([this, id] { askForAwards(SoulArrayAward::Target, id); })},
                         .chest = getRisingChest(i),
                         .caption = lang(kPoints, target.target)});
    }
    // Counts claimed targets as well as those ready to claim, the last one included.
    const auto reached = std::ranges::count_if(_info.targetList, [this](const SoulArrayTarget& target) {
        return getState(target) != ITEM_AWARD_STATE::NotGet;
    });
    showAwardBoxes(find("wt_targets"), *_chests, reached, boxes, {.isByValue = true, .to = count});
    find("wt_big")->setVisible(count > 0);
    if (count > 0) showBigAward(_info.targetList.back());
}

// Only a target that is ready is claimed by a tap; before and after that, the tap asks what it
// holds. The state is captured by value, and each record binds the tap anew.
void ActivityLineLineTreasureView::showBigAward(const SoulArrayTarget& target) {
    const ITEM_AWARD_STATE state = getState(target);
    find("img_bigGot")->setVisible(state == ITEM_AWARD_STATE::Got);
    find<Label>("lab_bigTarget")->setText(lang(kPoints, target.target));
    showGrandAward(*find("img_big"), *find("wt_bigLight"), state);
    onClick("wt_big", [this, state, id = target.targetID] {
        state == ITEM_AWARD_STATE::CanGet ? claimAward(SoulArrayAward::Target, id)
                                          : askForAwards(SoulArrayAward::Target, id);
    });
}

// The popup for a box gets the whole record, as it shows progress as well; other kinds need just
// the list of items.
void ActivityLineLineTreasureView::onDetail(const SC_SOUL_ARRAY_AWARD_DETAIL& detail) {
    if (detail.type == SoulArrayAward::Box) return (void)Game().UI.openUI(UI::ActivityLineLineBoxDetailView, detail);
    Game().UI.openUI(UI::WishAwardView, {PropsController::createBaseItemVos(detail.itemList)});
}
