/*
 * Keeps one box per activity with three lists of goals. Payments raise `recharge`, which opens the
 * recharge goals, and claimed tasks raise `item_num`, which opens the levels. Changes to a kept
 * box end in `send`, which opens what was reached and passes the box on; the claim handlers share
 * `claim` and differ in the list they name.
 */
#include "package/activity/ActivityProtocol.h"
#include "package/activity/magicbox/ActivityMagicBoxProtocol.h"
#include "standin/features/Activity.h"
#include "standin/features/Kept.h"

namespace standin {
namespace {

struct MagicBoxState {
    /// By activity.
    std::map<int, SC_MAGIC_BOX_INFO> boxes;
};

void send(Session& session, SC_MAGIC_BOX_INFO& box) {
    // Goals are opened before the record is sent, so that the page shows them as claimable at
    // once.
    openReached(box.lvList, &ActivityProgressVo::max_progress, box.item_num);
    openReached(box.rechargeList, &ActivityProgressVo::max_progress, box.recharge);
    sendRecord(session, box, box.taskList, box.rechargeList, box.lvList);
}

void countPayment(Session& session, Deed deed, Amount money) {
    if (deed != Deed::Payment) return;
    for (auto& [activityId, box] : session.state<MagicBoxState>().boxes) {
        box.recharge += money;
        send(session, box);
    }
}

/// Tells whether it is one of these activities; `goals` is one of its lists.
bool claim(Session& session, int activityId, ActivityGoals SC_MAGIC_BOX_INFO::*goals, int id) {
    SC_MAGIC_BOX_INFO* box = findValue(session.state<MagicBoxState>().boxes, activityId);
    if (!box) return false;
    ActivityProgressVo* goal = findBy(box->*goals, &ActivityProgressVo::id, id);
    if (!takeAward(goal)) return true;
    const ItemCounts award = contentsOf(goal->award_list);
    // A task's first award item also fills the box: an award of 5 adds 5. This comes before
    // `send`, which measures the levels against the new number.
    if (goals == &SC_MAGIC_BOX_INFO::taskList) box->item_num += award.front().num;
    send(session, *box);
    payAward(session, award);
    return true;
}

}  // namespace

void registerActivityMagicBox(Script& script) {
    countGoals(script, &MagicBoxState::boxes, &SC_MAGIC_BOX_INFO::taskList, send);
    // What was paid before the first look counts, too.
    script.amend<SC_MAGIC_BOX_INFO>([](Session& session, SC_MAGIC_BOX_INFO& box) {
        // A kept box already gets its payments from countPayment, so adding the session's total
        // again would count them twice.
        if (session.state<MagicBoxState>().boxes.contains(box.activityId)) return;
        box.recharge += deedsDone(session, Deed::Payment);
        openReached(box.rechargeList, &ActivityProgressVo::max_progress, box.recharge);
    });
    keepEach(script, &SC_MAGIC_BOX_INFO::activityId, &MagicBoxState::boxes);
    script.onDeed(countPayment);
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
