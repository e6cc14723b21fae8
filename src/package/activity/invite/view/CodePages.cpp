/*
 * Runs two activity pages: one shows the player's invite code with its tasks and invited friends,
 * the other sends off a typed gift code. The invite page keeps a copy of the last packet in _info,
 * and both tabs, the code label and the copy button are drawn from it. A packet arrives as an
 * event and goes through update, which ends in showList; choosing a tab calls showList alone, so
 * switching needs no new data.
 */
#include "package/activity/invite/view/CodePages.h"

#include "core/mvc/ViewKit.h"
#include "package/activity/invite/ActivityInviteController.h"
#include "package/activity/invite/ActivityInviteEvents.h"
#include "package/activity/view/GoalList.h"
#include "package/common/EmptyNotice.h"
#include "package/common/GoalRow.h"
#include "package/common/HelpButton.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropHead.h"
#include "package/sdk/SdkUtil.h"
#include "package/tips/TipsController.h"
#include "platform/qx/EditBox.h"

using enum ITEM_AWARD_STATE;

namespace {

/// Around how many there are, and a player's power.
constexpr TextId kInvited{45001}, kPower{45003};
constexpr TextId kNotReached{45002}, kHelp{45004}, kCopied{45023}, kNobody{943700};
constexpr TextId kNotYet{12314};
// The tab index that means tasks; any other index shows the friends.
constexpr int kTaskTab = 0;

// Uses nothing but the row and the record, so it can be handed to the list as a plain function.
void fillFriend(Widget& row, const InvitedPlayer& player) {
    PropHead::createHead(row.find("img_head"), player.player_head,
                         {.frameId = player.player_head_bg, .lv = player.player_level, .scale = 0.8});
    row.find<Label>("lbl_vip")->setText(fmt::format("VIP {}", player.player_vip));
    row.find<Label>("lbl_friend_name")->setText(player.player_name);
    row.find<Label>("lbl_friend_fight")->setText(lang(kPower, player.player_fight));
}

}  // namespace

HallLook ActivityInviteCodeView::getLook() const {
    return {.background = PathUtil::getPngPath("action_invitecode")};
}

// The code is read from _info at the click, so a packet that came after binding is respected.
// Until there is a code, update keeps the button disabled.
void ActivityInviteCodeView::bindAllEvents() {
    bindHelpButton(find("btn_help"), kHelp);
    onClick("btn_copy", [this] {
        SdkUtil::setClipboard(_info.code);
        TipsController::get().showTips(kCopied);
    });
}

void ActivityInviteCodeView::addAllGlobalEventHandler() {
    hear(Event::UpdateInviteCodeInfo, &ActivityInviteCodeView::update);
}

// Drawing an empty packet clears what an earlier showing left: no code, no tasks, zero friends,
// and the copy button disabled until the server's packet is heard.
void ActivityInviteCodeView::active() {
    _tabs->show({.onChosen = whileAlive([this](int) { showList(); })});
    update({});
}

// Works on its own copy because the states are rewritten and the tasks reordered, while the
// event's packet is const.
void ActivityInviteCodeView::update(const SC_REFERRAL_CODE_INFO& info) {
    _info = info;
    // Here the award of a task can be claimed more than once.
    for (ActivityProgressVo& task : _info.taskList)
        if (task.state == AgainGet) task.state = CanGet;
    // Has to follow the change of states, so that the order and the rows are both based on CanGet
    // and not on AgainGet.
    sortGoals(_info.taskList);
    find<Label>("lbl_my_invite_code")->setText(_info.code);
    find<Label>("lbl_invited_num")->setText(lang(kInvited, _info.friendList.size()));
    setWidgetEnabled(find("btn_copy"), !_info.code.empty());
    showList();
}

// Both containers are set each time, so exactly one is visible whichever tab was open before. Only
// the friends' list puts up a notice when it is empty.
void ActivityInviteCodeView::showList() {
    const bool showsTasks = _tabs->getChosen() == kTaskTab;
    find("wt_my_invite_code")->setVisible(showsTasks);
    find("wt_invited_friend")->setVisible(!showsTasks);
    if (showsTasks)
        find<List>("pgv_task")->setItems(_info.taskList, [this](Widget& row, const ActivityProgressVo& task) {
            fillTask(row, task);
        });
    else
        setItemsOrNotice(*find<List>("pgv_friend"), _info.friendList, &fillFriend, kNobody);
}

void ActivityInviteCodeView::fillTask(Widget& row, const ActivityProgressVo& task) {
    // A task without parameters puts 0 into its title.
    const double param = task.param_list.empty() ? 0 : task.param_list.front().value;
    // A task at 2 of 5 shows "(2/5)". The claim captures the task's id by value, because the next
    // update replaces the list that the task lives in. It also needs this view, hence whileAlive;
    // the other callback captures nothing and can be detached.
    showGoal(row, {.title = lang(task.name, param),
                   .progress = fmt::format("({}/{})", task.cur_progress, task.max_progress),
                   .keepsProgress = true,
                   .awards = PropsController::createServerItemVos(task.award_list),
                   .state = task.state,
                   .onClaim = whileAlive([this, id = task.id] { claim(id); }),
                   .onGo = detached([] { TipsController::get().showTips(kNotReached); }),
                   .waiting = lang(kNotYet)});
}

// The picture is chosen by activity id: id 12 would load txt_cn_action_welfare12. A new activity
// with this page therefore needs a picture of its own.
HallLook ActivityKeyView::getLook() const {
    return {.background = PathUtil::getPngPath(fmt::format("txt_cn_action_welfare{}", getActivityId()))};
}

// The text is passed on as typed; the check for an empty one is left to the controller.
void ActivityKeyView::bindAllEvents() {
    onClick("btn_ok",
            [this] { ActivityInviteController::get().exchangeGiftCode(find<EditBox>("hedit_input")->getText()); });
}
