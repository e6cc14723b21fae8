/*
 * Runs group buying, where gifts bought by everyone open tiers of awards and the player's own
 * purchases earn score to spend. Payments and the command raise the counts, claimTier pays opened
 * tiers, and spendScore trades score for goods. Gifts and the exchange are two packets kept by the
 * same activity id.
 */
#include "base/Error.h"
#include "package/activity/exchange/ActivityExchangeProtocol.h"
#include "standin/Script.h"
#include "standin/features/Activity.h"
#include "standin/features/Bag.h"
#include "standin/features/Kept.h"

namespace standin {
namespace {

using enum ITEM_AWARD_STATE;

/// For each unit of money.
constexpr Amount kScore = 10;

struct GroupBuyState {
    std::map<int, SC_YUNYING_GROUP_BUY_INFO> gifts;
    std::map<int, SC_YUNYING_GROUP_BUY_EXCHANGE_INFO> exchanges;
};

bool deliverGift(Session& session, const Payment& payment) {
    for (auto& [activityId, info] : session.state<GroupBuyState>().gifts) {
        GroupBuyGift* gift = findBy(info.giftList, &GroupBuyGift::pay_id, payment.payId);
        if (!gift) continue;
        // The first count is the player's own, while the second includes the other players, which
        // is why sellMore raises only the second. Tiers look at the shared one.
        ++gift->bought;
        ++gift->count;
        ++info.total;
        // A gift with a price of 6 earns 60 score. Purchases by others earn none.
        info.curScore += gift->price * kScore;
        // One purchase can open tiers in two places: those of the gift by its own count, and those
        // of the whole activity by the total.
        openReached(gift->gb_list, &ActivityTargetAwardInfoVo::target, gift->count);
        openReached(info.wholeList, &ActivityTargetAwardInfoVo::target, info.total);
        session.send(info);
        payAward(session, contentsOf(gift->award_list));
        return true;
    }
    return false;
}

void claimTier(Session& session, const CS_YUNYING_GROUP_BUY_GET& request) {
    SC_YUNYING_GROUP_BUY_INFO* info = findValue(session.state<GroupBuyState>().gifts, request.activityId);
    if (!info) return;
    GroupBuyGift* gift = findBy(info->giftList, &GroupBuyGift::id, request.giftId);
    // Gift id 0 stands for the tiers of the whole activity. Any other id without a gift is
    // refused, as it would otherwise fall through to those tiers.
    if (!gift && request.giftId != 0) return;
    auto* tier = findBy(gift ? gift->gb_list : info->wholeList, &ActivityTargetAwardInfoVo::index, request.boxIndex);
    if (!takeAward(tier)) return;
    session.send(*info);
    payAward(session, contentsOf(tier->award_list));
}

void spendScore(Session& session, const CS_YUNYING_GROUP_BUY_EXCHANGE& request) {
    GroupBuyState& state = session.state<GroupBuyState>();
    SC_YUNYING_GROUP_BUY_INFO* info = findValue(state.gifts, request.activityId);
    SC_YUNYING_GROUP_BUY_EXCHANGE_INFO* shop = findValue(state.exchanges, request.activityId);
    GroupBuyExchange* row = shop ? findBy(shop->exchangeList, &GroupBuyExchange::id, request.exchangeId) : nullptr;
    // The count must lie between 1 and what is left of the limit: with a limit of 5 and 3
    // exchanged, at most 2. A negative count would otherwise add score.
    if (!info || !row || request.count <= 0 || request.count > row->limit - row->exchanged) return;
    if (info->curScore < row->cost * request.count) return;
    // Nothing is changed until all checks have passed, so a refused exchange leaves both packets
    // as they were.
    info->curScore -= row->cost * request.count;
    row->exchanged += request.count;
    session.send(*info);
    session.send(*shop);
    payAward(session, {{row->tid, row->num * request.count}});
}

/// Other players buy so many of each gift.
void sellMore(Session& session, const CommandWords& words) {
    for (auto& [activityId, info] : session.state<GroupBuyState>().gifts) {
        for (GroupBuyGift& gift : info.giftList) {
            // The number applies to each gift, so the total grows by it once per gift: 100 with
            // three gifts adds 300.
            gift.count += words.number(0);
            info.total += words.number(0);
            openReached(gift.gb_list, &ActivityTargetAwardInfoVo::target, gift.count);
        }
        // Checked after the loop, when the total has taken in all the gifts.
        openReached(info.wholeList, &ActivityTargetAwardInfoVo::target, info.total);
        session.send(info);
    }
}

}  // namespace

void registerActivityGroupBuy(Script& script) {
    keepEach(script, &SC_YUNYING_GROUP_BUY_INFO::activityId, &GroupBuyState::gifts);
    keepEach(script, &SC_YUNYING_GROUP_BUY_EXCHANGE_INFO::activityId, &GroupBuyState::exchanges);
    addPayGoods(script, 8301, 600);
    addPayGoods(script, 8302, 3000);
    addPayGoods(script, 8303, 6800);
    script.onPaid(deliverGift);
    script.onCommand("group_buy", "Events", {{"Group buying: others buy 100 of each gift", "100"}}, &sellMore);
    script.on<CS_YUNYING_GROUP_BUY_GET>(claimTier);
    script.on<CS_YUNYING_GROUP_BUY_EXCHANGE>(spendScore);
}

}  // namespace standin
