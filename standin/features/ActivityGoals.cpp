#include "base/Ranges.h"
#include "package/activity/ActivityProtocol.h"
#include "standin/Script.h"
#include "standin/features/Activity.h"
#include "standin/features/Bag.h"
#include "standin/features/Player.h"
#include "standin/features/Recharge.h"

// What moves the goals of plain lists on: deeds, payments, and the purchases of packs that are announced as goals.

namespace standin {
namespace {

using enum ITEM_AWARD_STATE;

constexpr int kRechargeTotal = ActivityDefine::ACTIVITY_ID_ACCUMULATIVE_CHARGE;
constexpr int kFestival = 650;
/// The parameter with a diamond pack's price.
constexpr int kDiamondParam = 4;

/// A page of packs, the parameter that names a pack's goods, and whether its progress is what is left.
struct PackPage {
    int activityId = 0, payIdParam = 0;
    bool countsLeft = false;
};
constexpr PackPage kPackPages[] = {{6, 10}, {12, 10, true}, {13, 10, true}, {kFestival, 1, true}};

void handOver(Session& session, const PackPage& page, ActivityProgressVo& pack) {
    pack.cur_progress += page.countsLeft ? -1 : 1;
    if (pack.cur_progress == (page.countsLeft ? 0 : pack.max_progress)) pack.state = NotGet;
    sendGoals(session, page.activityId);
    payAward(session, countsOf(pack.award_list));
}

bool deliverPack(Session& session, const Payment& payment) {
    for (const PackPage& page : kPackPages) {
        ActivityGoals* packs = findGoals(session, page.activityId);
        if (!packs) continue;
        const auto isPaid = [&](const ActivityProgressVo& pack) {
            return pack.getParamValue(page.payIdParam) == payment.payId;
        };
        if (ActivityProgressVo* pack = findIf(*packs, isPaid)) return handOver(session, page, *pack), true;
    }
    return false;
}

bool buyForDiamonds(Session& session, const CS_ACTIVITY_YUNYING_AWARD& request) {
    if (request.activityId != kFestival) return false;
    ActivityProgressVo* pack = findGoal(session, kFestival, request.itemId);
    if (!pack || pack->getParamKey() != kDiamondParam) return false;
    if (pack->state == CanGet && takeCost(session, {{kDiamondTid, pack->getParamValue(kDiamondParam)}}))
        handOver(session, {kFestival, 0, true}, *pack);
    return true;
}

}  // namespace

void countForRechargeTotal(Session& session, int money) {
    constexpr Amount kMoneyUnit = 100;
    using enum AttributeDefine;
    Player player(session);
    player.set(KING_PAY_TODAY_TOTAL_MONEY, player.get(KING_PAY_TODAY_TOTAL_MONEY) + money * kMoneyUnit);
    ActivityGoals* goals = findGoals(session, kRechargeTotal);
    if (!goals) return;
    int reached = 0;
    for (ActivityProgressVo& goal : *goals) {
        if (goal.state != NotGet || goal.max_progress * kMoneyUnit > player.get(KING_PAY_TODAY_TOTAL_MONEY)) continue;
        goal.state = CanGet;
        goal.cur_progress = 1;
        ++reached;
    }
    if (reached == 0) return;
    sendGoals(session, kRechargeTotal);
    setRedCount(session, kRechargeTotal, redCount(session, kRechargeTotal) + reached);
}

void registerActivityGoals(Script& script) {
    for (const auto& [payId, amount] :
         {std::pair(471, 600), {472, 3000}, {473, 6800}, {474, 600}, {475, 3000}, {476, 6800}, {477, 12800}})
        addPayGoods(script, payId, amount);
    script.onPaid(deliverPack);
    script.tryOn<CS_ACTIVITY_YUNYING_AWARD>(buyForDiamonds);
}

}  // namespace standin
