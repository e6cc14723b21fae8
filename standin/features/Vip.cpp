/*
 * Keeps a session's VIP record and its two lists of goods, and changes them on requests, payments
 * and the turn of a day or month. Purchases share one pattern: test the offer, take the price if
 * it is in diamonds, note the purchase in the kept state, then pay out and tell the client. Goods
 * count their purchases, and that count decides what is sold out and which privileges the player
 * has.
 */
#include "standin/features/Vip.h"

#include "package/vip/VIPProtocol.h"
#include "package/vip/VIPTables.h"
#include "standin/Server.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Days.h"
#include "standin/features/EleTemple.h"
#include "standin/features/Kept.h"
#include "standin/features/OnHook.h"
#include "standin/features/Player.h"

namespace standin {
namespace {

// The two that equal 2 belong to different fields: one is a state of the month's award, the other
// the result of buying a gift.
constexpr int kClaimable = 1, kClaimed = 2, kRefused = 2;

struct VipState {
    SC_VIP_INFO record;
    std::vector<ChargeGiftVo> deals, privileges;
};

VipState& stateOf(Session& session) {
    return session.state<VipState>();
}

void sendRecord(Session& session) {
    session.send(stateOf(session).record);
}

// Takes a reference into the kept lists, so that the count stays. It doesn't test whether goods
// are left, and callers copy them into their news afterwards, so that the client gets the new
// count.
void hand(Session& session, ChargeGiftVo& goods) {
    ++goods.times;
    payAward(session, contentsOf(goods.award_list));
}

void buyGift(Session& session, const CS_VIP_GIFT_BUY& request) {
    SC_VIP_INFO& record = stateOf(session).record;
    const VIPCfg* row = findRow<ConfigManager::getVIPCfg>(request.level);
    // A gift can be bought once per level, also for levels below the present one. A level without
    // a row in the table is refused.
    const bool isOffered = row && request.level <= record.level && !contains(record.buyList, request.level);
    // Taking the diamonds comes last, so a gift that isn't offered costs nothing. Past this test
    // the row is known to exist.
    if (!isOffered || !Player(session).take(MoneyType::Diamond, row->price))
        return session.send(SC_VIP_GIFT_BUY{request.level, kRefused});
    record.buyList.push_back(request.level);
    sendRecord(session);
    session.send(SC_VIP_GIFT_BUY{request.level, kSuccess});
    payAward(session, row->gift);
}

void claimMonth(Session& session) {
    SC_VIP_INFO& record = stateOf(session).record;
    // The state changes before the award is paid, so a second claim in the same month ends here.
    if (record.monthState != kClaimable) return;
    record.monthState = kClaimed;
    sendRecord(session);
    payAward(session, findRow<ConfigManager::getVIPCfg>(record.level)->month_award);
}

void takeFreeDeals(Session& session) {
    SC_DAILY_DEAL_UPDATE news;
    for (ChargeGiftVo& deal : stateOf(session).deals) {
        // Goods with a price are left to deliverDeal. When no free ones remain, the client still
        // gets an answer, with an empty list.
        if (!deal.isFree() || deal.isSoldOut()) continue;
        hand(session, deal);
        news.list.push_back(deal);
    }
    session.send(news);
}

/// The bundle brings all deals of the day that are left.
bool deliverDeal(Session& session, const Payment& payment) {
    std::vector<ChargeGiftVo>& deals = stateOf(session).deals;
    // Points into the list that the loop below changes. Changing counts is fine, but adding or
    // removing deals there would leave it dangling.
    const ChargeGiftVo* paid = findBy(deals, &ChargeGiftVo::direct_id, payment.payId);
    // False means that the payment is for other goods than these.
    if (!paid) return false;
    const bool isBundle = paid->limit_type == ChargeGiftVo::kBundle;
    SC_DAILY_DEAL_UPDATE news;
    for (ChargeGiftVo& deal : deals) {
        // A single deal passes for its own id alone. For the bundle the ids don't matter, and
        // deals bought earlier in the day are skipped, so they aren't handed out twice.
        if (deal.isFree() || deal.isSoldOut() || (!isBundle && deal.id != paid->id)) continue;
        hand(session, deal);
        news.list.push_back(deal);
    }
    session.send(news);
    return true;
}

bool deliverPrivilege(Session& session, const Payment& payment) {
    ChargeGiftVo* goods = findBy(stateOf(session).privileges, &ChargeGiftVo::direct_id, payment.payId);
    if (!goods) return false;
    hand(session, *goods);
    session.send(SC_PRIVILEGE_SHOP_UPDATE{{*goods}});
    // Both follow the purchase, so that they are worked out with its count already raised.
    sendEleTries(session);
    sendQuickFights(session);
    return true;
}

void buyForDiamonds(Session& session, const CS_DIAMOND_BUY& request) {
    ChargeGiftVo* goods = findBy(stateOf(session).privileges, &ChargeGiftVo::id, request.goodsId);
    // Goods with a direct id are sold for a payment, through deliverPrivilege, and can't be had
    // for diamonds. Refusals here send nothing.
    if (!goods || goods->direct_id != 0 || goods->isSoldOut()) return;
    if (!Player(session).take(MoneyType::Diamond, goods->getDiamonds())) return;
    hand(session, *goods);
    session.send(SC_PRIVILEGE_SHOP_UPDATE{{*goods}});
}

void renewDeals(Session& session) {
    std::vector<ChargeGiftVo>& deals = stateOf(session).deals;
    for (ChargeGiftVo& deal : deals) deal.times = 0;
    session.send(SC_DAILY_DEAL_UPDATE{deals});
}

void renewMonthAward(Session& session) {
    SC_VIP_INFO& record = stateOf(session).record;
    // Level 0 has no award. One left unclaimed doesn't add up with the next, since the state is
    // merely set to claimable again.
    if (record.level == 0) return;
    record.monthState = kClaimable;
    sendRecord(session);
}

}  // namespace

void addVipExp(Session& session, Amount exp) {
    SC_VIP_INFO& record = stateOf(session).record;
    record.exp += exp;
    const int oldLevel = record.level;
    // Looks at each row, so one gain may skip levels. If levels 1, 2 and 3 needed 100, 300 and
    // 600, then 350 would give level 2. The maximum keeps a level from falling.
    for (const auto& [level, row] : allRows<ConfigManager::getVIPCfg>())
        if (row.exp <= record.exp) record.level = std::max(record.level, level);
    // The first level brings the award of the month.
    if (record.level > 0 && oldLevel == 0) record.monthState = kClaimable;
    // Set after the loop, so a gain over several levels changes the attribute once, and a gain
    // within a level not at all.
    if (record.level > oldLevel) Player(session).set(AttributeDefine::KING_VIP_LEVEL, record.level);
    session.send(SC_GET_VIP_EXP{1});
}

bool hasPrivilege(Session& session, int goodsId) {
    const ChargeGiftVo* goods = findBy(stateOf(session).privileges, &ChargeGiftVo::id, goodsId);
    // Goods that aren't in the list count as not bought.
    return goods && goods->isSoldOut();
}

void registerVip(Script& script) {
    keep(script, &VipState::record);
    keep(script, &SC_DAILY_DEAL_INFO::list, &VipState::deals);
    script.amend<SC_PRIVILEGE_SHOP_INFO>([](Session& session, SC_PRIVILEGE_SHOP_INFO& shop) {
        // The veteran has bought one; a new player still can.
        if (session.account().kind == AccountKind::NewPlayer)
            for (auto& goods : shop.list) goods.times = 0;
    });
    keep(script, &SC_PRIVILEGE_SHOP_INFO::list, &VipState::privileges);

    onNewDay<&renewDeals>(script);
    onNewMonth<&renewMonthAward>(script);
    script.on<CS_VIP_INFO>([](Session& session, const auto&) { sendRecord(session); });
    script.on<CS_VIP_GIFT_BUY>(buyGift);
    script.on<CS_GET_MONTH_AWARD>([](Session& session, const auto&) { claimMonth(session); });
    script.on<CS_SET_VIP_SHOW>([](Session& session, const CS_SET_VIP_SHOW& request) {
        stateOf(session).record.showState = request.state;
        sendRecord(session);
    });
    script.on<CS_DAILY_DEAL_GET>([](Session& session, const auto&) { takeFreeDeals(session); });
    script.on<CS_DIAMOND_BUY>(buyForDiamonds);
    // VipState starts with empty lists, in which no goods can be found, so both are asked for at
    // entry instead of when the client opens the shop.
    script.onEnter([](Session& session) {
        session.answerFromData(CS_DAILY_DEAL_INFO{});
        session.answerFromData(CS_PRIVILEGE_SHOP_INFO{});
    });
    // Each handler looks for the payment's id in its own list and returns false when it isn't
    // there.
    script.onPaid(deliverDeal);
    script.onPaid(deliverPrivilege);
}

}  // namespace standin
