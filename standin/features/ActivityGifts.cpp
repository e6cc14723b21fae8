/*
 * Keeps the gift pack packets by activity and, when a payment comes in, looks through them for the
 * pack with that payment id. The first match is counted, sent and paid out.
 */
#include "package/activity/ActivityRecords.h"
#include "package/activity/gift/ActivityGiftProtocol.h"
#include "standin/Script.h"
#include "standin/features/Activity.h"
#include "standin/features/Bag.h"
#include "standin/features/Kept.h"

namespace standin {
namespace {

struct GiftPackState {
    /// By activity.
    std::map<int, SC_YUNYING_SUPER_GIFT_INFO> packs;
};

/// Hands over a pack of any activity that the player has looked at.
bool deliverPack(Session& session, const Payment& payment) {
    for (auto& [activityId, packs] : session.state<GiftPackState>().packs) {
        ActivityGiftPack* pack = findBy(packs.dataList, &ActivityGiftPack::pay_id, payment.payId);
        if (!pack) continue;
        // Raised before the packet is sent, so the page shows the new count along with the award.
        ++pack->bought_count;
        session.send(packs);
        payAward(session, contentsOf(pack->list));
        return true;
    }
    // No kept pack has this payment id, so the payment is left to other handlers.
    return false;
}

}  // namespace

void registerActivityGifts(Script& script) {
    keepEach(script, &SC_YUNYING_SUPER_GIFT_INFO::activityId, &GiftPackState::packs);
    addPayGoods(script, 401, 6800);
    addPayGoods(script, 402, 3000);
    addPayGoods(script, 403, 1200);
    addPayGoods(script, 404, 600, CHARGE_ITEM_TYPE::ADMIN_GIFT);
    addPayGoods(script, 409, 3000);
    script.onPaid(deliverPack);
}

}  // namespace standin
