/*
 * Runs the month card and the limited packs for a session, both held in CardState. Payments fill
 * the month card's progress until it becomes claimable; after that a new day reopens it for one
 * award or, past its end time, returns it to Inactive. A pack has no such stages: its payment pays
 * the contents at once. The month record may still be empty when a request or payment comes, so
 * the handlers test it first.
 */
#include "base/Ranges.h"
#include "package/activity/ActivityProtocol.h"
#include "package/activity/card/ActivityCardProtocol.h"
#include "standin/features/Activity.h"
#include "standin/features/Days.h"
#include "standin/features/Kept.h"

namespace standin {
namespace {

constexpr int kMonthCard = 11;

struct CardState {
    std::optional<SC_MONTH_CARD_INFO> month;
    /// By activity.
    std::map<int, SC_LIMIT_WEEK_CARD_INFO> packs;
};

bool claimDay(Session& session, const CS_ACTIVITY_YUNYING_AWARD& request) {
    if (request.activityId != kMonthCard) return false;
    std::optional<SC_MONTH_CARD_INFO>& card = session.state<CardState>().month;
    // True without pay means that the claim is dealt with: a second one on the same day finds the
    // card Claimed and changes nothing.
    if (!card || card->state != MonthCardState::Claimable) return true;
    card->state = MonthCardState::Claimed;
    session.send(*card);
    setRedCount(session, kMonthCard, 0);
    payAward(session, {{kDiamondTid, card->award_num}});
    return true;
}

bool deliverPack(Session& session, const Payment& payment) {
    for (auto& [activityId, pack] : session.state<CardState>().packs) {
        if (pack.payId != payment.payId) continue;
        ++pack.boughtTimes;
        session.send(pack);
        ItemCounts award = contentsOf(pack.awardList);
        // The pack's separate gift is paid together with its award list.
        award.push_back({pack.giveTid, pack.giveNum});
        payAward(session, award);
        return true;
    }
    return false;
}

void countPayment(Session& session, Deed deed, Amount money) {
    if (deed != Deed::Payment) return;
    std::optional<SC_MONTH_CARD_INFO>& card = session.state<CardState>().month;
    // Who pays before he has seen the card begins with it here.
    if (!card) session.answerFromData(CS_ACTIVITY_YUNYING_THEME_INFO{kMonthCard});
    // Money counts only towards an inactive card, so payments made while one is running do not
    // prolong it.
    if (!card || card->state != MonthCardState::Inactive) return;
    card->cur_progress += money;
    if (card->cur_progress >= card->max_progress) {
        // From here the field counts days, no longer money, and what was paid beyond the goal is
        // dropped: with a goal of 30, 20 and then 50 paid leave 1, the first day.
        card->cur_progress = 1;
        card->state = MonthCardState::Claimable;
        card->start_time = session.now();
        card->end_time = session.now() + card->award_day * kDay;
        setRedCount(session, kMonthCard, 1);
    }
    session.send(*card);
}

void beginDay(Session& session) {
    std::optional<SC_MONTH_CARD_INFO>& card = session.state<CardState>().month;
    if (!card || card->state == MonthCardState::Inactive) return;
    const bool isPaidUp = isOver(session.now(), card->end_time);
    // A day left unclaimed is not made up for. The state is merely Claimable again, and claimDay
    // pays one award_num for it.
    card->state = isPaidUp ? MonthCardState::Inactive : MonthCardState::Claimable;
    // An ended card starts from 0, so that countPayment can gather money afresh.
    card->cur_progress = isPaidUp ? 0 : card->cur_progress + 1;
    session.send(*card);
    setRedCount(session, kMonthCard, isPaidUp ? 0 : 1);
}

}  // namespace

void registerActivityCards(Script& script) {
    keep(script, &CardState::month);
    countFromEntry(script, kMonthCard);
    keepEach(script, &SC_LIMIT_WEEK_CARD_INFO::activityId, &CardState::packs);
    onNewDay<&beginDay>(script);
    script.onDeed(countPayment);
    script.tryOn<CS_ACTIVITY_YUNYING_AWARD>(claimDay);
    addPayGoods(script, 451, 6800);
    addPayGoods(script, 452, 1200);
    addPayGoods(script, 453, 3000);
    addPayGoods(script, 454, 9800);
    script.onPaid(deliverPack);
}

}  // namespace standin
