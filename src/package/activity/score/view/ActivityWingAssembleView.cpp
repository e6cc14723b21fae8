/*
 * Shows goals on one tab and milestones on the other, where the player picks one award of several
 * before claiming. redraw takes a record and fills both lists; fillMilestone builds a row and
 * fillChoice each award in it. A tap on an award goes into _picked, and claimMilestone reads it
 * from there and sends it with the request.
 */
#include "package/activity/score/view/ActivityWingAssembleView.h"

#include "core/mvc/ViewKit.h"
#include "package/activity/score/ActivityScoreController.h"
#include "package/activity/score/ActivityScoreEvents.h"
#include "package/common/AwardRow.h"
#include "package/common/CostSlot.h"
#include "package/common/KnownRows.h"
#include "package/common/LongPress.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"

namespace {

using enum ITEM_AWARD_STATE;

constexpr TextId kGoalsTab{25464}, kMilestonesTab{25465}, kPickFirst{25470};
constexpr TextId kBannerTexts[] = {TextId(25466), TextId(25467), TextId(25468), TextId(25469)};
constexpr int kPoints = 38137;

}  // namespace

HallLook ActivityWingAssembleView::getLook() const {
    // The arrow belongs to the goals tab, so the look depends on _page.
    return {.background = PathUtil::getPngPath("txt_cn_action_wingAssembleView"), .hasArrow = _page == kGoals};
}

void ActivityWingAssembleView::addAllGlobalEventHandler() {
    hear(Event::EventWingAssembleData, &ActivityWingAssembleView::redraw);
}

void ActivityWingAssembleView::setUp() {
    const auto labels = findNumbered<Label>("lab_banner");
    // at() throws if the layout has fewer banner labels than there are texts.
    for (std::size_t place = 0; place < std::size(kBannerTexts); ++place)
        labels.at(place)->setText(lang(kBannerTexts[place]));
    onClick("wt_points", [] { openSourcesOf({kPoints}); });
}

void ActivityWingAssembleView::active() {
    // Starting from _page brings the player back to the tab that was open last.
    _tabs->show({.titles = {lang(kGoalsTab), lang(kMilestonesTab)},
                 .start = _page,
                 .onChosen = whileAlive([this](int page) { showPage(page); })});
}

void ActivityWingAssembleView::showPage(int page) {
    _page = static_cast<Page>(page);
    find("pgv_goals")->setVisible(_page == kGoals);
    find("wt_milestones")->setVisible(_page == kMilestones);
    // Has to follow the change of _page, which getLook reads for the arrow.
    refreshLook();
}

void ActivityWingAssembleView::redraw(const SC_YUNYING_GATHERING_INFO& info) {
    // Picks last until the next record, so after one the player has to choose again, even for a
    // milestone that can still be claimed.
    _picked.clear();
    _goals->show(info.list);
    std::vector<ActivityGatheringTargetVo> milestones = info.targetList;
    // Sorts by the key of the state first and by need among equals.
    sortBy(milestones, [](const ActivityGatheringTargetVo& milestone) {
        return std::pair(goalSortKey(milestone.state), milestone.need);
    });
    _tabs->setRedDot(kGoals, _goals->hasClaimable());
    _tabs->setRedDot(kMilestones, hasClaimable(milestones));
    PropItem icon = PropItem::createItem(find("wt_pointsIcon"), ItemCount{kPoints}, {.isShowNum = false, .fit = true});
    icon.removeItemColorBg();
    icon.setSwallowTouches(true);
    find<Label>("lab_points")->setText(info.integral);
    // Taken before setItems, which changes the old count and receives the moved list. Eight rows
    // replaced by eight keep their scroll position; eight replaced by ten start from the top.
    const bool isAsLong = std::ssize(milestones) == _milestones->getItemCount();
    _milestones->setItems(
        std::move(milestones),
        [this](Widget& row, const ActivityGatheringTargetVo& milestone) { fillMilestone(row, milestone); },
        isAsLong ? ScrollPosition::Keep : ScrollPosition::Reset);
}

void ActivityWingAssembleView::fillMilestone(Widget& row, const ActivityGatheringTargetVo& milestone) {
    row.find<Label>("lab_need")->setText(milestone.need);
    row.find("btn_go")->setVisible(milestone.state == NotGet);
    // Stands in the row as a sign that the milestone is not reached, and cannot be pressed.
    setWidgetEnabled(row.find("btn_go"), false);
    row.find("btn_claim")->setVisible(milestone.state == CanGet);
    row.find("lab_claimed")->setVisible(milestone.state == Got);
    onClick(row.find("btn_claim"), [this, id = milestone.id] { claimMilestone(id); });
    showAwards(row.find("pgv_must"), milestone.must);
    // The callback holds its own copy of the milestone, because refreshItems fills cells again
    // long after the reference passed in here has ended.
    row.find<List>("pgv_choose")
        ->setItems(knownItems(milestone.choose),
                   [this, milestone](Widget& cell, const ItemCount& award) { fillChoice(cell, milestone, award); });
}

void ActivityWingAssembleView::fillChoice(Widget& cell, const ActivityGatheringTargetVo& milestone,
                                          const ItemCount& award) {
    const bool canPick = milestone.state == CanGet;
    PropItem::createItem(cell.find("wt_icon"), award, {.isShowTips = !canPick, .fit = true});
    // While the award can be claimed, the mark follows the player's pick, and 0 stands for none.
    // In the other states it follows the tid of the record.
    const int chosen = canPick ? getOr(_picked, milestone.id) : int(milestone.tid);
    cell.find("img_chosen")->setVisible(chosen == award.tid);
    if (!canPick) return;
    // The icon's own tips are off while a pick is possible, since a tap chooses; a long press
    // opens them instead.
    bindPress(refOf(cell), {.onTap = whileAlive([this, id = milestone.id, tid = award.tid] {
                                _picked[id] = tid;
                                // Fills the rows again, so that the mark leaves the cell picked
                                // before.
                                _milestones->refreshItems();
                            }),
                            .onLongPress = detached([tid = award.tid] { TipsController::get().openItemTips(tid); })});
}

void ActivityWingAssembleView::claimMilestone(int id) const {
    const int chosen = getOr(_picked, id);
    // A claim without a pick is stopped here with a tip, and no request goes out.
    if (chosen == 0) return TipsController::get().showTips(kPickFirst);
    ActivityScoreController::get().reqYunyingGatheringTargetAward(getActivityId(), id, chosen);
}
