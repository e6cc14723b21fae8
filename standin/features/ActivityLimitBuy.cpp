/*
 * Serves two activities: goals that lead to a hero, and the packs of a new server's shop. Deeds
 * move the goals, and claims pay them and refresh the red mark, while the hero has a request of
 * its own. The shop's packs are stored as goals of their activity; a payment counts one up, and
 * the new day sets the counts back to 0.
 */
#include "base/Ranges.h"
#include "package/activity/ActivityProtocol.h"
#include "package/activity/limitbuy/ActivityLimitBuyProtocol.h"
#include "package/activity/model/ActivityDefine.h"
#include "standin/Script.h"
#include "standin/features/Activity.h"
#include "standin/features/Bag.h"
#include "standin/features/Days.h"
#include "standin/features/Heroes.h"
#include "standin/features/Kept.h"

namespace standin {
namespace {

using namespace ActivityDefine;
using enum ITEM_AWARD_STATE;

/// As in the sample parameter 237.
constexpr int kHeroTid = 30508, kPayIdParam = 4;

struct LimitBuyState {
    std::optional<SC_LIMIT_BUY_INFO> goals;
};

/// The hero comes once all goals are claimed.
void sendInfo(Session& session, const SC_LIMIT_BUY_INFO& info) {
    session.send(info);
    // Two claimable goals and a claimable hero make a count of 3. Sending the info and the count
    // together keeps the mark in step with the page.
    setRedCount(session, ACTIVITY_ID_LimitPurchase, countClaimable(info.list) + (info.state == CanGet ? 1 : 0));
}

void countDeeds(Session& session, Deed deed, Amount amount) {
    std::optional<SC_LIMIT_BUY_INFO>& info = session.state<LimitBuyState>().goals;
    // Deeds that move none of the goals send nothing.
    if (info && countDeed(info->list, deed, amount)) sendInfo(session, *info);
}

bool claimGoal(Session& session, const CS_ACTIVITY_YUNYING_AWARD& request) {
    if (request.activityId != ACTIVITY_ID_LimitPurchase) return false;
    std::optional<SC_LIMIT_BUY_INFO>& info = session.state<LimitBuyState>().goals;
    // The goals may not have arrived yet, in which case there is nothing to claim; the request is
    // still answered with true, as the activity is this one.
    ActivityProgressVo* goal = info ? findBy(info->list, &ActivityProgressVo::id, request.itemId) : nullptr;
    if (!takeAward(goal)) return true;
    sendInfo(session, *info);
    payAward(session, contentsOf(goal->award_list));
    return true;
}

void claimHero(Session& session, const CS_LIMIT_BUY_AWARD&) {
    std::optional<SC_LIMIT_BUY_INFO>& info = session.state<LimitBuyState>().goals;
    // The info has an award state of its own, so it is taken in the same way as a goal. Once
    // taken, a repeated request gives no second hero.
    if (!info || !takeAward(&*info)) return;
    session.send(SC_LIMIT_BUY_AWARD{giveHero(session, kHeroTid)});
}

bool deliverPack(Session& session, const Payment& payment) {
    ActivityGoals* packs = findGoals(session, ACTIVITY_ID_NewServerShop);
    if (!packs) return false;
    for (ActivityProgressVo& pack : *packs) {
        // A pack is known by the payment id among its parameters, and the first that matches is
        // delivered.
        if (pack.getParamValue(kPayIdParam) != payment.payId) continue;
        // Progress is the number bought today, and it goes up before the goals are sent so that
        // the page shows it.
        ++pack.cur_progress;
        sendGoals(session, ACTIVITY_ID_NewServerShop);
        payAward(session, contentsOf(pack.award_list));
        return true;
    }
    return false;
}

/// The packs of a new server change at midnight, to which their page counts down.
void renewPacks(Session& session) {
    ActivityGoals* packs = findGoals(session, ACTIVITY_ID_NewServerShop);
    if (!packs) return;
    // Only the counts go back to 0; the states of the packs stay as they are.
    for (ActivityProgressVo& pack : *packs) pack.cur_progress = 0;
    sendGoals(session, ACTIVITY_ID_NewServerShop);
}

}  // namespace

void registerActivityLimitBuy(Script& script) {
    keep(script, &LimitBuyState::goals);
    countFromEntry(script, ACTIVITY_ID_LimitPurchase);
    onNewDay<&renewPacks>(script);
    script.onDeed(countDeeds);
    // The claim request is shared with other activities, so claimGoal goes through tryOn, while
    // the hero's request has this one handler.
    script.tryOn<CS_ACTIVITY_YUNYING_AWARD>(claimGoal);
    script.on<CS_LIMIT_BUY_AWARD>(claimHero);
    addPayGoods(script, 458, 600);
    addPayGoods(script, 459, 3000);
    addPayGoods(script, 460, 6800);
    script.onPaid(deliverPack);
}

}  // namespace standin
