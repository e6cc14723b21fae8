/*
 * Shows the tasks, the top-up awards and the item awards of the magic box or the advance log, two
 * screens that differ here in what getLook returns. Each message from the server replaces _info,
 * and redraw sorts it and refills the screen from it. Claiming an award just sends a request, so
 * the screen changes with the next message. The full award list is a popup: openRewards gives it a
 * list and a claim callback, and redraw keeps it current through a global event.
 */
#include "package/activity/magicbox/view/ActivityMagicBoxView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "core/utils/UIUtil.h"
#include "package/activity/magicbox/ActivityMagicBoxController.h"
#include "package/activity/magicbox/ActivityMagicBoxEvents.h"
#include "package/activity/model/vo/ActivityVo.h"
#include "package/common/AwardRow.h"
#include "package/common/CommonTexts.h"
#include "package/common/HelpButton.h"
#include "package/common/ScreenPlacement.h"
#include "package/props/PropsController.h"
#include "package/props/PropsTables.h"
#include "package/props/view/PropItem.h"
#include "platform/qx/ProgressBar.h"
#include "platform/qx/StateContainer.h"

using enum ITEM_AWARD_STATE;

namespace {

constexpr MagicBoxLook kMagicBox{ActivityDefine::ACTIVITY_ID_MagicBox, "magic_boxBg", TextId(46058)};
// The last value sets isIconNatural, which makes showLevel size the item's icon to its picture.
constexpr MagicBoxLook kAdvanceLog{ActivityDefine::ACTIVITY_ID_AdvanceLog, "advanceLog", TextId(49059), true};

constexpr TextId kTimeLeft{819}, kProgress{46072}, kItem{46066};
constexpr TextId kRechargeAwards{46070}, kLevelAwards{46071};
constexpr double kNotch = 30;

/// The states of the buttons of the recharge award.
enum Button { Claim, Go, Finished };

/// The first that is still to be reached with that number, or else the last; null for none at all.
const ActivityProgressVo* findNext(const ActivityGoals& goals, Amount reached) {
    // With goals of 10, 50 and 100, a count of 50 finds the goal of 100, since a goal that is just
    // met is passed over. The result relies on the order by id that redraw sets up.
    const ActivityProgressVo* next =
        findIf(goals, [reached](const ActivityProgressVo& goal) { return goal.max_progress > reached; });
    // An empty list must return the null in next, because back() needs at least one element. The
    // pointer leads into the list and is good only until _info is replaced.
    return next || goals.empty() ? next : &goals.back();
}

const ActivityProgressVo* findClaimable(const ActivityGoals& goals) {
    return findBy(goals, &ActivityProgressVo::state, CanGet);
}

// A free function that takes the activity's id, so that the popup's callback can still claim after
// the screen has closed.
void claimAward(int activityId, MagicBoxAwards type, int id) {
    ActivityMagicBoxController& boxes = ActivityMagicBoxController::get();
    if (type == MagicBoxAwards::Recharge) return boxes.reqMagicBoxRechargeAward(activityId, id);
    boxes.reqMagicBoxLvAward(activityId, id);
}

}  // namespace

const MagicBoxLook& ActivityMagicBoxView::getLook() const {
    return kMagicBox;
}

const MagicBoxLook& ActivityAdvanceLogView::getLook() const {
    return kAdvanceLog;
}

void ActivityMagicBoxView::bindAllEvents() {
    onClick("img_charge.btn_more", [this] { openRewards(MagicBoxAwards::Recharge); });
    onClick("img_task.btn_more", [this] { openRewards(MagicBoxAwards::Level); });
}

void ActivityMagicBoxView::addAllGlobalEventHandler() {
    hear(Event::Update_MagicBoxInfo, &ActivityMagicBoxView::redraw);
}

void ActivityMagicBoxView::setUp() {
    bindHelpButton(find("btn_tips"), getLook().help);
    find("img_bg")->setPicture(PathUtil::getPngPath(getLook().background));
    startBelowNotch(*find("wt_top"), kNotch);
}

void ActivityMagicBoxView::active() {
    showActivity(getLook().activityId);
    // Without the activity there is no end to count down to.
    if (!getActivity()) return;
    const auto format = [](Seconds left) { return lang(kTimeLeft, TimeUtil::getRemainTime12(left)); };
    countDown(find<Label>("lab_time"), detached(format));
}

void ActivityMagicBoxView::redraw(const SC_MAGIC_BOX_INFO& info) {
    _info = info;
    // Sorted by id in the stored copy, since findNext takes the first open goal and the last one
    // stands for the end of the row.
    for (ActivityGoals* goals : {&_info.taskList, &_info.rechargeList, &_info.lvList})
        std::ranges::sort(*goals, {}, &ActivityProgressVo::id);
    find<List>("pgv1")->setItems(_info.taskList,
                                 [this](Widget& row, const ActivityProgressVo& task) { fillTask(row, task); });
    showRecharge();
    showLevel();
    // The open popup holds its own copy of the awards and would go on showing old states without
    // this event.
    if (Game().UI.getIsOpenUI(UI::ActivityMagicBoxRewardView))
        fireGlobalEvent(Event::Update_MagicBox_Reward, {_openedAwards, getAwards(_openedAwards)});
}

void ActivityMagicBoxView::fillTask(Widget& row, const ActivityProgressVo& task) {
    row.find<Label>("rlab_title")->setText(lang(task.name));
    row.find<Label>("lab_num")->setText(lang(kProgress, task.cur_progress, task.max_progress));
    // A task shows just its first award; a default item stands in if it has none.
    PropItem::createItem(row.find("wt_prop"), atOr(PropsController::createServerItemVos(task.award_list), 0),
                         {.fit = true});
    row.find<StateContainer>("sc_btn")->setState(static_cast<int>(task.state));
    // The task is copied, because the next message replaces the list that it came from.
    onClick(row.find("btn_goto"), [this, task] { follow(task); });
    onClick(row.find("btn_get"), [this, id = task.id] { claim(id); });
}

void ActivityMagicBoxView::showRecharge() {
    const ActivityProgressVo* claimable = findClaimable(_info.rechargeList);
    // An award that can be claimed comes before the next goal, so earlier ones aren't passed over.
    // With goals of 10 and 50, a sum of 20 and the first unclaimed, the panel shows 10; once that
    // is claimed, it shows 50.
    const ActivityProgressVo* award = claimable ? claimable : findNext(_info.rechargeList, _info.recharge);
    const Ref<Widget> panel = find("img_charge");
    const auto buttons = panel->find<StateContainer>("sc_btn");
    buttons->setVisible(award != nullptr);
    showAwards(panel->find("pgv2"), award ? PropsController::createServerItemVos(award->award_list) : ItemVos());
    // With no awards at all the title is emptied and the buttons stay hidden. Everything below may
    // rely on award.
    if (!award) return panel->find<Label>("lab_title")->setText("");

    panel->find<Label>("lab_title")
        ->setText(lang(award->name) + "\n" + lang(kProgress, _info.recharge, award->max_progress));
    // Both pointers lead into the same list, so comparing addresses tells whether this is the last
    // award. Finished needs that award to have been claimed as well; until then the button leads
    // to Claim or Go.
    const bool isFinished = award == &_info.rechargeList.back() && award->state == Got;
    buttons->setState(claimable ? Claim : isFinished ? Finished : Go);
    setWidgetEnabled(buttons, !isFinished);
    // Bound anew on every redraw, so that a tap claims the award now shown. Only the id is kept,
    // since award points into data that the next message replaces.
    onClick(panel->find("btn_get"),
            [this, id = award->id] { claimAward(getActivityId(), MagicBoxAwards::Recharge, id); });
    onClick(panel->find("btn_goto"), [this, goal = *award] { follow(goal); });
}

void ActivityMagicBoxView::showLevel() {
    const Ref<Widget> panel = find("img_task");
    const auto item = ConfigManager::getItemConfig(_info.item_id);
    // An item that is missing from the table leaves the icon and its label as they are; the number
    // and the bar are still filled.
    if (item) {
        const auto icon = panel->find<Picturebox>("img_icon");
        icon->setPicture(PathUtil::getItemIconPath(item->icon));
        if (getLook().isIconNatural) icon->sizeToPicture();
        panel->find<Label>("lab1")->setText(lang(kItem, item->name));
    }
    panel->find<Label>("lab_num")->setText(_info.item_num);

    const ActivityProgressVo* next = findNext(_info.lvList, _info.item_num);
    // Without any item awards the target is 0 and the bar's text stays empty.
    const Amount target = next ? next->max_progress : 0;
    panel->find<ProgressBar>("pb1")->setProgress(static_cast<double>(_info.item_num), static_cast<double>(target));
    panel->find<Label>("lab_barNum")->setText(next ? lang(CommonText::kFraction, _info.item_num, target) : "");
    // The dot sits on the button to the full list, because the claimable award may be another than
    // the goal on the bar.
    UIUtil::setRedDocVisible(panel->find("btn_more"), findClaimable(_info.lvList) != nullptr);
}

const ActivityGoals& ActivityMagicBoxView::getAwards(MagicBoxAwards type) const {
    return type == MagicBoxAwards::Recharge ? _info.rechargeList : _info.lvList;
}

void ActivityMagicBoxView::openRewards(MagicBoxAwards type) {
    // Remembered for redraw, which has to know which of the two lists the popup shows.
    _openedAwards = type;
    // The list may stay open longer than the screen.
    ActivityMagicBoxController::get().openMagicBoxRewardBox(
        {type, lang(type == MagicBoxAwards::Recharge ? kRechargeAwards : kLevelAwards), getAwards(type),
         detached([activityId = getActivityId(), type](int id) { claimAward(activityId, type, id); })});
}
