/*
 * Counts payments towards three sets of rewards. A payment deed reaches countPayment, which adds
 * it to the first-charge tiers, to today's rewards and to the goal of the seven-day activity.
 * Tiers and today's rewards live in RechargeState, where the claim handlers find what is open and
 * pay it out. beginDay opens the next award of each reached tier and resets today's rewards.
 */
#include "base/Error.h"
#include "base/Ranges.h"
#include "package/activity/recharge/ActivityRechargeProtocol.h"
#include "package/vip/VIPProtocol.h"
#include "standin/features/Activity.h"
#include "standin/features/Days.h"
#include "standin/features/Kept.h"

// The rewards for recharging: the first times, today, and on the days of the seven-day recharge.

namespace standin {
namespace {

using enum ITEM_AWARD_STATE;

constexpr int kSevenDays = 17;
constexpr Amount kDiamondsPerMoney = 10;

struct RechargeState {
    std::vector<FirstChargeInfoVo> tiers;
    SC_DAILY_PAY_INFO today;
    bool hasSeenToday = false;
};

RechargeState& stateOf(Session& session) {
    return session.state<RechargeState>();
}

void countForTier(Session& session, FirstChargeInfoVo& tier, Amount money) {
    tier.charge_amount += money;
    // Paying opens just the first award, and beginDay opens the later ones, one a day. The check
    // for NotGet keeps a claimed award from opening again.
    if (tier.isReached() && !tier.list.empty() && tier.list.front().state == NotGet) tier.list.front().state = CanGet;
    session.send(SC_UPDATE_FIRST_CHARGE{{tier}});
}

void claimTier(Session& session, const CS_GET_CHARGE_AWARD& request) {
    // The request counts the tiers from 1.
    FirstChargeInfoVo* tier = tryAt(stateOf(session).tiers, request.index - 1);
    if (!tier) return;
    ItemCounts award;
    for (FirstChargeVo& day : tier->list) {
        if (day.state != CanGet) continue;
        // Marked before the pay-out, so a repeated request finds nothing to claim.
        day.state = Got;
        for (const FirstChargeVo::Award& item : day.award_list) award.push_back({item.tid, item.num});
    }
    if (award.empty()) return;
    session.send(SC_UPDATE_FIRST_CHARGE{{*tier}});
    payAward(session, award);
}

void sendTodayState(Session& session) {
    const RechargeState& state = stateOf(session);
    const bool canClaim = findBy(state.today.list, &DailyPayReward::state, CanGet) != nullptr;
    session.send(SC_DAILY_PAY_AWARD_STATE{canClaim ? CanGet : NotGet, state.hasSeenToday ? 1 : 0});
}

void countForToday(Session& session, Amount diamonds) {
    SC_DAILY_PAY_INFO& today = stateOf(session).today;
    for (DailyPayReward& reward : today.list) {
        // Counts down in diamonds and stops at 0: with 60 left, a payment of 10 is worth 100
        // diamonds, so nothing remains and the reward opens.
        reward.remain_pay = std::max<Amount>(reward.remain_pay - diamonds, 0);
        if (reward.remain_pay == 0 && reward.state == NotGet) reward.state = CanGet;
    }
    session.send(today);
    sendTodayState(session);
}

void claimToday(Session& session, const CS_DAILY_PAY_GET_AWARD& request) {
    SC_DAILY_PAY_INFO& today = stateOf(session).today;
    DailyPayReward* reward = findBy(today.list, &DailyPayReward::id, request.id);
    if (!takeAward(reward)) return;
    session.send(today);
    sendTodayState(session);
    payAward(session, contentsOf(reward->award));
}

void countForSevenDays(Session& session, Amount money) {
    // The money counts for the goal of the activity's current day. Once that is reached, further
    // payments are dropped and not carried over to the next day.
    ActivityProgressVo* goal = findGoal(session, kSevenDays, dayOfActivity(session, kSevenDays));
    if (!goal || goal->state != NotGet) return;
    goal->cur_progress += money;
    if (goal->cur_progress >= goal->max_progress) goal->state = CanGet;
    sendGoals(session, kSevenDays);
}

void countPayment(Session& session, Deed deed, Amount money) {
    if (deed != Deed::Payment) return;
    for (FirstChargeInfoVo& tier : stateOf(session).tiers) countForTier(session, tier, money);
    // Today's rewards count diamonds, while the tiers and the seven days count money.
    countForToday(session, money * kDiamondsPerMoney);
    countForSevenDays(session, money);
}

/// Whoever has reached a tier gets its next award, and today's rewards begin anew.
void beginDay(Session& session) {
    RechargeState& state = stateOf(session);
    for (FirstChargeInfoVo& tier : state.tiers) {
        FirstChargeVo* next = findBy(tier.list, &FirstChargeVo::state, NotGet);
        if (!next || !tier.isReached()) continue;
        next->state = CanGet;
        session.send(SC_UPDATE_FIRST_CHARGE{{tier}});
    }
    // Has to come before sendTodayState, which sends this flag.
    state.hasSeenToday = false;
    for (DailyPayReward& reward : state.today.list) {
        // Starts from the full amount whatever the state was, so a reward left unclaimed closes
        // again.
        reward.remain_pay = reward.total_pay;
        reward.state = NotGet;
    }
    session.send(state.today);
    sendTodayState(session);
}

}  // namespace

void registerRecharge(Script& script) {
    keep(script, &SC_SEND_FIRST_CHARGE::list, &RechargeState::tiers);
    onNewDay<&beginDay>(script);
    script.onDeed(countPayment);
    script.on<CS_GET_CHARGE_AWARD>(claimTier);

    keep(script, &RechargeState::today);
    script.on<CS_DAILY_PAY_INFO>([](Session& session, const CS_DAILY_PAY_INFO& request) {
        session.answerFromData(request);
        // The exchange returns the old flag, so the state goes out at the first look of the day
        // and not at later ones.
        if (!std::exchange(stateOf(session).hasSeenToday, true)) sendTodayState(session);
    });
    script.on<CS_DAILY_PAY_GET_AWARD>(claimToday);
    countFromEntry(script, kSevenDays);
    // What is paid counts before the player has looked, too.
    script.onEnter([](Session& session) {
        // Asks for the data in the player's stead but leaves hasSeenToday alone, so his own first
        // look still counts as the first.
        session.answerFromData(CS_DAILY_PAY_INFO{});
        sendTodayState(session);
    });
}

}  // namespace standin
