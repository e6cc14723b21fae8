#include "base/Ranges.h"
#include "package/activity/ActivityProtocol.h"
#include "package/activity/magicbox/ActivityMagicBoxProtocol.h"
#include "standin/Script.h"
#include "standin/features/Activity.h"
#include "standin/features/Bag.h"
#include "standin/features/Kept.h"
#include "standin/features/Recharge.h"

namespace standin {
namespace {

using enum ITEM_AWARD_STATE;

struct MagicBoxState {
    /// By activity.
    std::map<int, SC_MAGIC_BOX_INFO> boxes;
};

/// Tells whether it is one of these activities; `goals` is one of its lists.
bool claim(Session& session, int activityId, ActivityGoals SC_MAGIC_BOX_INFO::*goals, int id) {
    SC_MAGIC_BOX_INFO* box = findValue(session.state<MagicBoxState>().boxes, activityId);
    if (!box) return false;
    ActivityProgressVo* goal = findBy(box->*goals, &ActivityProgressVo::id, id);
    if (!takeAward(goal)) return true;
    const ItemCounts award = countsOf(goal->award_list);
    if (goals == &SC_MAGIC_BOX_INFO::taskList) box->item_num += award.front().num;
    openReached(box->lvList, &ActivityProgressVo::max_progress, box->item_num);
    session.send(*box);
    setRedCount(session, activityId, redCount(session, activityId) - 1);
    payAward(session, award);
    return true;
}

}  // namespace

void countForMagicBoxes(Session& session, int money) {
    for (auto& [activityId, box] : session.state<MagicBoxState>().boxes) {
        box.recharge += money;
        openReached(box.rechargeList, &ActivityProgressVo::max_progress, box.recharge);
        session.send(box);
    }
}

void registerActivityMagicBox(Script& script) {
    keepEach(script, &SC_MAGIC_BOX_INFO::activityId, &MagicBoxState::boxes);
    script.tryOn<CS_ACTIVITY_YUNYING_AWARD>([](Session& session, const CS_ACTIVITY_YUNYING_AWARD& request) {
        return claim(session, request.activityId, &SC_MAGIC_BOX_INFO::taskList, request.itemId);
    });
    script.on<CS_MAGIC_BOX_RECHARGE_AWARD>([](Session& session, const CS_MAGIC_BOX_RECHARGE_AWARD& request) {
        claim(session, request.activityId, &SC_MAGIC_BOX_INFO::rechargeList, request.id);
    });
    script.on<CS_MAGIC_BOX_LV_AWARD>([](Session& session, const CS_MAGIC_BOX_LV_AWARD& request) {
        claim(session, request.activityId, &SC_MAGIC_BOX_INFO::lvList, request.id);
    });
}

}  // namespace standin
