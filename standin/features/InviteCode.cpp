/*
 * Serves an activity with claimable tasks and exchanges one fixed gift code for diamonds, both
 * from one InviteState per session.
 */
#include "base/Ranges.h"
#include "package/activity/ActivityProtocol.h"
#include "package/activity/invite/ActivityInviteProtocol.h"
#include "package/login/LoginProtocol.h"
#include "standin/Script.h"
#include "standin/features/Activity.h"
#include "standin/features/Bag.h"
#include "standin/features/Kept.h"

namespace standin {
namespace {

constexpr int kActivity = 15;
constexpr auto kGiftCode = "PEACH";

struct InviteState {
    SC_REFERRAL_CODE_INFO info;
    bool isGiftCodeUsed = false;
};

bool claimTask(Session& session, const CS_ACTIVITY_YUNYING_AWARD& request) {
    // False leaves the request to other activities. True means it was dealt with here, even when
    // the award is refused below.
    if (request.activityId != kActivity) return false;
    SC_REFERRAL_CODE_INFO& info = session.state<InviteState>().info;
    ActivityProgressVo* task = findBy(info.taskList, &ActivityProgressVo::id, request.itemId);
    if (!takeAward(task)) return true;
    session.send(info);
    // Lowered after a successful claim alone, so a repeated request does not eat into the count.
    setRedCount(session, kActivity, redCount(session, kActivity) - 1);
    payAward(session, contentsOf(task->award_list));
    return true;
}

void takeGiftCode(Session& session, const CS_ACTIVATION_CODE_EXCHANGE& request) {
    // The code is compared first; a wrong one therefore does not use up the single exchange.
    const bool isValid = request.code == kGiftCode && !std::exchange(session.state<InviteState>().isGiftCodeUsed, true);
    if (isValid)
        payAward(session, {{kDiamondTid, 300}});
    else
        session.send(
            SC_SYS_ERROR{.text = fmt::format("The stand-in knows only the code {}, and takes it once.", kGiftCode)});
    session.send(SC_ACTIVATION_CODE_EXCHANGE{isValid ? 0 : 1});
}

}  // namespace

void registerInviteCode(Script& script) {
    script.amend<SC_REFERRAL_CODE_INFO>([](Session& session, SC_REFERRAL_CODE_INFO& info) {
        // A veteran keeps the progress as it arrives, while other accounts start with no friends
        // and untouched tasks.
        if (session.account().kind == AccountKind::Veteran) return;
        info.friendList.clear();
        for (ActivityProgressVo& task : info.taskList) {
            task.cur_progress = 0;
            task.state = ITEM_AWARD_STATE::NotGet;
        }
    });
    keep(script, &InviteState::info);
    script.tryOn<CS_ACTIVITY_YUNYING_AWARD>(claimTask);
    script.on<CS_ACTIVATION_CODE_EXCHANGE>(takeGiftCode);
}

}  // namespace standin
