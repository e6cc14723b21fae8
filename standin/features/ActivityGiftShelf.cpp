/*
 * Puts the goods of several gift pages up for payment and runs the sale of a skin that comes in
 * pieces. Payment hands over a pack and opens the pieces, each later look at the theme clears one
 * more, and the skin can be claimed once all are cleared. Progress is kept in the session by
 * activity. The pack's contents are noted when the pay panel passes through, so the panel has to
 * come before the payment.
 */
#include "base/Ranges.h"
#include "package/activity/ActivityProtocol.h"
#include "package/activity/gift/ActivityGiftProtocol.h"
#include "standin/Script.h"
#include "standin/features/Activity.h"
#include "standin/features/Bag.h"

// The goods of the gift shelf and of the carousel, whose packs ActivityGifts.cpp hands over, and the skin in pieces.

namespace standin {
namespace {

constexpr int kPieces = 4;
/// What each of the activities gives, and for the pack of which payment.
constexpr struct SkinOffer {
    // Links the three ids that the requests come with: payment 465, for instance, belongs to
    // activity 619 and leads to skin 61007. Lookups go by activity for looks and claims, and by
    // payment for the pack.
    int activityId, payId, skinTid;
} kSkins[] = {{619, 465, 61007}, {618, 466, 61002}, {587, 467, 61008}};

struct SkinProgress {
    std::vector<ItemCount> pack;
    bool isBought = false, isClaimed = false;
    int clearedPieces = 0;
};
struct SkinState {
    std::map<int, SkinProgress> activities;
};

// Creates an empty progress on first use, so callers need no check. References stay valid when
// other activities are added, as map entries do not move.
SkinProgress& progressOf(Session& session, int activityId) {
    return session.state<SkinState>().activities[activityId];
}

void sendPieces(Session& session, const SkinOffer& offer) {
    const SkinProgress& skin = progressOf(session, offer.activityId);
    SC_ACTIVITY_YUNYING_PROGRESS_INFO goals{.activityId = offer.activityId};
    for (int piece = 1; piece <= kPieces; ++piece) {
        // Pieces are cleared in order from 1. With 2 cleared, pieces 1 and 2 show CanGet and 3 and
        // 4 NotGet; after the claim all four show Got, since the skin is claimed as a whole.
        const bool isCleared = piece <= skin.clearedPieces;
        const auto state = !isCleared       ? ITEM_AWARD_STATE::NotGet
                           : skin.isClaimed ? ITEM_AWARD_STATE::Got
                                            : ITEM_AWARD_STATE::CanGet;
        goals.list.push_back({.id = piece, .state = state, .param_list = {{1, double(offer.skinTid)}}});
    }
    session.send(goals);
}

/// Each look finds one more piece cleared.
bool showPieces(Session& session, const CS_ACTIVITY_YUNYING_THEME_INFO& request) {
    const SkinOffer* offer = findBy(kSkins, &SkinOffer::activityId, request.activityId);
    // Before the purchase the request is declined, so no piece can be cleared without payment.
    if (!offer || !progressOf(session, offer->activityId).isBought) return false;
    SkinProgress& skin = progressOf(session, offer->activityId);
    // Stops at the last piece; further looks only send the same progress again.
    skin.clearedPieces = std::min(skin.clearedPieces + 1, kPieces);
    sendPieces(session, *offer);
    return true;
}

bool claimSkin(Session& session, const CS_ACTIVITY_YUNYING_AWARD& request) {
    const SkinOffer* offer = findBy(kSkins, &SkinOffer::activityId, request.activityId);
    if (!offer) return false;
    SkinProgress& skin = progressOf(session, offer->activityId);
    // The order of the two tests matters: the claim is marked only if all pieces are cleared, so
    // coming too early does not use it up. A second claim finds the mark and gives nothing.
    if (skin.clearedPieces < kPieces || std::exchange(skin.isClaimed, true)) return true;
    sendPieces(session, *offer);
    payAward(session, {{offer->skinTid, 1}});
    return true;
}

bool deliverPack(Session& session, const Payment& payment) {
    const SkinOffer* offer = findBy(kSkins, &SkinOffer::payId, payment.payId);
    if (!offer) return false;
    SkinProgress& skin = progressOf(session, offer->activityId);
    skin.isBought = true;
    sendPieces(session, *offer);
    payAward(session, skin.pack);
    return true;
}

}  // namespace

void registerActivityGiftShelf(Script& script) {
    // Notes the pack for whatever activity the panel names, even one without a skin; deliverPack
    // reads it only for those in the table.
    script.amend<SC_YUNYING_MMYJ_PAY_PANEL>([](Session& session, SC_YUNYING_MMYJ_PAY_PANEL& packet) {
        progressOf(session, packet.activityId).pack = packet.awardList;
    });
    script.tryOn<CS_ACTIVITY_YUNYING_THEME_INFO>(showPieces);
    script.tryOn<CS_ACTIVITY_YUNYING_AWARD>(claimSkin);
    script.onPaid(deliverPack);

    // Payments 465 to 467 are the ones from the skin table and are delivered here. deliverPack
    // declines the rest.
    constexpr struct {
        int payId;
        Amount amount;
    } kGoods[] = {{141, 3000}, {142, 6800}, {143, 12800}, {266, 6800}, {292, 3000}, {293, 6800}, {294, 9800},
                  {337, 600},  {338, 1200}, {339, 3000},  {465, 6800}, {466, 6800}, {467, 9800}};
    for (const auto& [payId, amount] : kGoods) addPayGoods(script, payId, amount);
}

}  // namespace standin
