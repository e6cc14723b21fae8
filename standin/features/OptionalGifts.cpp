/*
 * Hands out packs whose content is partly chosen by the player, after a payment or for free, and
 * sells a separate pack for diamonds. Both ways to a chosen pack end in hand, which checks the
 * choices, counts the purchase, sends the packs and pays. Payments carry the choices as text in
 * their extra info, free claims as a list in the request. New days and weeks set the counts of
 * limited packs back to 0.
 */
#include "base/Ranges.h"
#include "base/Text.h"
#include "package/activity/ActivityRecords.h"
#include "package/activity/gift/OptionalGiftProtocol.h"
#include "standin/Script.h"
#include "standin/features/Activity.h"
#include "standin/features/Bag.h"
#include "standin/features/Days.h"
#include "standin/features/Kept.h"

// Packs with items of the player's choice, and the pack of one activity for diamonds.

namespace standin {
namespace {

struct OptionalGiftState {
    /// By activity.
    std::map<int, SC_GET_PRIVATE_BUY_GIFT_INFO> packs;
};

/// False when something was chosen that the pack does not offer.
bool hand(Session& session, SC_GET_PRIVATE_BUY_GIFT_INFO& packs, OptionalGift& gift,
          const std::vector<TypeValue>& choices) {
    ItemCounts award = mapped(gift.permanent_award, [](const TypeValue& item) {
        return ItemCount{item.type, item.value};
    });
    // Each slot needs one valid choice. All are checked before the gift is touched, so a refusal
    // changes nothing.
    for (const OptionalGiftSlot& slot : gift.select_list) {
        const TypeValue* choice = findBy(choices, &TypeValue::type, slot.id);
        const auto isChosen = [&](const OptionalGiftChoice& item) { return choice && item.item_tid == choice->value; };
        const OptionalGiftChoice* item = findIf(slot.select_list, isChosen);
        if (!item) return false;
        award.push_back({item->item_tid, item->item_num});
    }
    ++gift.already_buy_count;
    gift.last_buy_select = choices;
    session.send(packs);
    payAward(session, award);
    return true;
}

/// "1:11:2:12" are slots and templates.
std::vector<TypeValue> choicesFrom(const std::string& extraInfo) {
    std::vector<TypeValue> choices;
    const std::vector<std::string> words = splitAny(extraInfo, ":");
    // Words are read in pairs, in the example above {1, 11} and {2, 12}. A last word without a
    // partner is dropped, and one that is no number becomes 0.
    for (std::size_t i = 0; i + 1 < words.size(); i += 2)
        choices.push_back({parseInt(words[i]).value_or(0), parseInt(words[i + 1]).value_or(0)});
    return choices;
}

// False for a pay id that no pack has, and also when the choices don't fit the pack.
bool deliver(Session& session, const Payment& payment) {
    for (auto& [activityId, packs] : session.state<OptionalGiftState>().packs)
        if (OptionalGift* gift = findBy(packs.infoList, &OptionalGift::pay_id, payment.payId))
            return hand(session, packs, *gift, choicesFrom(payment.extraInfo));
    return false;
}

void claimFree(Session& session, const CS_GET_PRIVATE_BUY_FREE_AWARD& request) {
    auto* packs = findValue(session.state<OptionalGiftState>().packs, request.activityId);
    OptionalGift* gift = packs ? findBy(packs->infoList, &OptionalGift::gift_id, request.giftId) : nullptr;
    if (gift && gift->isFree() && !gift->isSoldOut()) hand(session, *packs, *gift, request.choices);
}

void buyForDiamonds(Session& session, const CS_GOLD_SUPER_GIFT_BUY& request) {
    ActivityProgressVo* pack = findGoal(session, request.activityId, 1);
    const bool isOffered = pack && pack->state == ITEM_AWARD_STATE::CanGet;
    // The second parameter holds the price, and it is read only for a pack on offer. takeCost
    // comes last, so nothing is paid for a refused purchase.
    if (!isOffered || !takeCost(session, {{kDiamondTid, toInt64(pack->param_list.at(1).value)}})) return;
    pack->state = ITEM_AWARD_STATE::Got;
    sendGoals(session, request.activityId);
    payAward(session, contentsOf(pack->award_list));
}

/// The packs that are limited for a day, or for a week.
template <int LimitType>
void renewLimits(Session& session) {
    for (auto& [activityId, packs] : session.state<OptionalGiftState>().packs) {
        bool hasLimited = false;
        // The comma puts both assignments under the if. An activity without a gift of this limit
        // is not sent again.
        for (OptionalGift& gift : packs.infoList)
            if (gift.limit_buy_type == LimitType) gift.already_buy_count = 0, hasLimited = true;
        if (hasLimited) session.send(packs);
    }
}

void renewDailyPack(Session& session) {
    constexpr int kDailyPack = 568;
    ActivityProgressVo* pack = findGoal(session, kDailyPack, 1);
    if (!pack) return;
    // On offer again whatever the state was, so a pack left unbought does not add up to two.
    pack->state = ITEM_AWARD_STATE::CanGet;
    sendGoals(session, kDailyPack);
}

}  // namespace

void registerOptionalGifts(Script& script) {
    keepEach(script, &SC_GET_PRIVATE_BUY_GIFT_INFO::activityId, &OptionalGiftState::packs);
    // The first pair gives the list its type, which could not be deduced from the bare braces
    // after it.
    for (const auto& [payId, amount] :
         {std::pair(410, 600), {411, 3000}, {412, 12800}, {413, 3000}, {414, 6800}, {415, 12800}})
        addPayGoods(script, payId, amount);
    script.onPaid(deliver);
    script.on<CS_GET_PRIVATE_BUY_FREE_AWARD>(claimFree);
    script.on<CS_GOLD_SUPER_GIFT_BUY>(buyForDiamonds);
    constexpr int kDaily = 2, kWeekly = 3;
    onNewDay<&renewLimits<kDaily>>(script);
    onNewWeek<&renewLimits<kWeekly>>(script);
    onNewDay<&renewDailyPack>(script);
}

}  // namespace standin
