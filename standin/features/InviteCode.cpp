#include "base/Ranges.h"
#include "package/activity/ActivityProtocol.h"
#include "package/activity/invite/ActivityInviteProtocol.h"
#include "standin/Script.h"
#include "standin/features/Activity.h"
#include "standin/features/Bag.h"

namespace standin {
namespace {

constexpr int kActivity = 15;

bool claimTask(Session& session, const CS_ACTIVITY_YUNYING_AWARD& request) {
    if (request.activityId != kActivity) return false;
    SC_REFERRAL_CODE_INFO& info = session.state<SC_REFERRAL_CODE_INFO>();
    ActivityProgressVo* task = findBy(info.taskList, &ActivityProgressVo::id, request.itemId);
    if (!task || task->state != ITEM_AWARD_STATE::CanGet) return true;
    task->state = ITEM_AWARD_STATE::Got;
    session.send(info);
    setRedCount(session, kActivity, redCount(session, kActivity) - 1);
    payAward(session, countsOf(task->award_list));
    return true;
}

}  // namespace

void registerInviteCode(Script& script) {
    script.amend<SC_REFERRAL_CODE_INFO>([](Session& session, SC_REFERRAL_CODE_INFO& packet) {
        SC_REFERRAL_CODE_INFO& info = session.state<SC_REFERRAL_CODE_INFO>();
        if (info.code.empty()) info = packet;
        packet = info;
    });
    script.tryOn<CS_ACTIVITY_YUNYING_AWARD>(claimTask);
}

}  // namespace standin
