#include "base/Ranges.h"
#include "package/activity/ActivityProtocol.h"
#include "package/activity/gift/ActivityGiftProtocol.h"
#include "standin/Script.h"
#include "standin/features/Activity.h"
#include "standin/features/Bag.h"

// The goods of the gift shelf and of the carousel, whose packs ActivityGifts.cpp hands over, and the skin in pieces.

namespace standin {
namespace {

constexpr int kSkinActivity = 619, kSkinTid = 61007, kPieces = 4;

struct SkinState {
    /// Nothing until the player has looked.
    std::optional<SC_YUNYING_MMYJ_PAY_PANEL> pack;
    bool isBought = false, isClaimed = false;
    int clearedPieces = 0;
};

void sendPieces(Session& session) {
    const SkinState& skin = session.state<SkinState>();
    SC_ACTIVITY_YUNYING_PROGRESS_INFO goals{.activityId = kSkinActivity};
    for (int piece = 1; piece <= kPieces; ++piece) {
        const bool isCleared = piece <= skin.clearedPieces;
        const auto state = !isCleared       ? ITEM_AWARD_STATE::NotGet
                           : skin.isClaimed ? ITEM_AWARD_STATE::Got
                                            : ITEM_AWARD_STATE::CanGet;
        goals.list.push_back({.id = piece, .state = state, .param_list = {{1, kSkinTid}}});
    }
    session.send(goals);
}

/// Each look finds one more piece cleared.
bool showPieces(Session& session, const CS_ACTIVITY_YUNYING_THEME_INFO& request) {
    SkinState& skin = session.state<SkinState>();
    if (request.activityId != kSkinActivity || !skin.isBought) return false;
    skin.clearedPieces = std::min(skin.clearedPieces + 1, kPieces);
    sendPieces(session);
    return true;
}

bool claimSkin(Session& session, const CS_ACTIVITY_YUNYING_AWARD& request) {
    SkinState& skin = session.state<SkinState>();
    if (request.activityId != kSkinActivity) return false;
    if (skin.clearedPieces < kPieces || std::exchange(skin.isClaimed, true)) return true;
    sendPieces(session);
    payAward(session, {{kSkinTid, 1}});
    return true;
}

bool deliverPack(Session& session, const Payment& payment) {
    SkinState& skin = session.state<SkinState>();
    if (!skin.pack || skin.pack->payId != payment.payId) return false;
    skin.isBought = true;
    sendPieces(session);
    payAward(session, skin.pack->awardList);
    return true;
}

}  // namespace

void registerActivityGiftShelf(Script& script) {
    script.amend<SC_YUNYING_MMYJ_PAY_PANEL>(
        [](Session& session, SC_YUNYING_MMYJ_PAY_PANEL& packet) { session.state<SkinState>().pack = packet; });
    script.tryOn<CS_ACTIVITY_YUNYING_THEME_INFO>(showPieces);
    script.tryOn<CS_ACTIVITY_YUNYING_AWARD>(claimSkin);
    script.onPaid(deliverPack);

    constexpr struct {
        int payId;
        Amount amount;
    } kGoods[] = {{141, 3000}, {142, 6800}, {143, 12800}, {266, 6800}, {292, 3000}, {293, 6800},
                  {294, 9800}, {337, 600},  {338, 1200},  {339, 3000}, {461, 6800}};
    for (const auto& [payId, amount] : kGoods) addPayGoods(script, payId, amount);
}

}  // namespace standin
