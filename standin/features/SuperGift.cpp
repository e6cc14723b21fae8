#include "base/Ranges.h"
#include "package/supergift/SuperGiftProtocol.h"
#include "standin/features/Bag.h"
#include "standin/features/Kept.h"

namespace standin {
namespace {

constexpr int kRefused = 2;

/// The data file fills it at the first look; later ones find it as it was left.
struct SuperGiftState {
    SC_SUPER_GIFT_INFO sale;
};

void buy(Session& session, const CS_SUPER_GIFT_BUY& request) {
    SuperGiftVo* gift = findBy(session.state<SuperGiftState>().sale.list, &SuperGiftVo::id, request.giftId);
    const bool isOffered = gift && !gift->getIsSellEnd() && request.price == gift->cost_buy;
    if (!isOffered || !takeCost(session, {{kDiamondTid, gift->cost_buy}}))
        return session.send(SC_SUPER_GIFT_BUY{.result = kRefused});
    gift->isSellEnd = --gift->remain_times > 0;
    session.send(SC_SUPER_GIFT_BUY{{*gift}, kSuccess});
    payAward(session, contentsOf(gift->award));
}

}  // namespace

void registerSuperGift(Script& script) {
    keep(script, &SuperGiftState::sale);
    script.on<CS_SUPER_GIFT_BUY>(buy);
}

}  // namespace standin
