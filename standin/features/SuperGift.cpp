#include "base/Ranges.h"
#include "package/supergift/SuperGiftProtocol.h"
#include "standin/features/Bag.h"

namespace standin {
namespace {

constexpr int kDiamonds = 3, kSuccess = 1, kRefused = 2;

/// The data file fills it at the first look; later ones find it as it was left.
struct SuperGiftState {
    SC_SUPER_GIFT_INFO sale;
};

void buy(Session& session, const CS_SUPER_GIFT_BUY& request) {
    SuperGiftVo* gift = findBy(session.state<SuperGiftState>().sale.list, &SuperGiftVo::id, request.giftId);
    const bool isOffered = gift && !gift->getIsSellEnd() && request.price == gift->cost_buy;
    if (!isOffered || !takeCost(session, {{kDiamonds, gift->cost_buy}}))
        return session.send(SC_SUPER_GIFT_BUY{.result = kRefused});
    gift->isSellEnd = --gift->remain_times > 0;
    session.send(SC_SUPER_GIFT_BUY{{*gift}, kSuccess});
    payAward(session, mapped(gift->award, [](const ServerItem& item) { return ItemCount{item.tid, item.num}; }));
}

}  // namespace

void registerSuperGift(Script& script) {
    script.amend<SC_SUPER_GIFT_INFO>([](Session& session, SC_SUPER_GIFT_INFO& packet) {
        SC_SUPER_GIFT_INFO& sale = session.state<SuperGiftState>().sale;
        if (sale.list.empty()) sale = packet;
        packet = sale;
    });
    script.on<CS_SUPER_GIFT_BUY>(buy);
}

}  // namespace standin
