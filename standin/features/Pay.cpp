#include "base/Numbers.h"
#include "base/Ranges.h"
#include "base/Text.h"
#include "package/vip/VIPProtocol.h"
#include "standin/Server.h"
#include "standin/features/Kept.h"
#include "standin/features/Player.h"
#include "standin/features/Task.h"
#include "standin/features/Vip.h"
#include "standin/features/WebServices.h"

// The road of a payment: the client has the web service make an order, the phone's SDK takes the money, and its
// publisher reports the order as paid.

namespace standin {
namespace {

constexpr std::string_view kNotifyPath = "/Pay/notify";
/// For each unit of money.
constexpr double kVipExp = 10;

/// Sample goods have the same item and pay id.
struct Order {
    std::string playerId;
    int payId = 0;
    double money = 0;
    std::string extraInfo;
    bool isPaid = false, isDelivered = false;
};

struct Orders {
    std::map<std::string, Order> byId;
};

struct Recharges {
    std::vector<ChargePayVo> tiers;
};

WebResponse makeOrder(Server& server, WebParams& params) {
    std::map<std::string, Order>& orders = server.state<Orders>().byId;
    const std::string id = fmt::format("order-{}", orders.size() + 1);
    orders[id] = {params["player_id"], parseInt(params["itemId"]).value_or(0), parseNumber(params["money"]).value_or(0),
                  params["extra_info"]};
    return answer(1, Json::object({{"order_id", id}, {"url", server.webUrl + std::string(kNotifyPath)}}));
}

/// A tier's first purchase brings more on top than later ones.
bool creditDiamonds(Session& session, int payId) {
    std::vector<ChargePayVo>& tiers = session.state<Recharges>().tiers;
    ChargePayVo* tier = findBy(tiers, &ChargePayVo::pay_id, payId);
    if (!tier) return false;
    Player(session).add(MoneyType::Diamond, tier->diamond + tier->give_diamond);
    if (std::exchange(tier->is_first, false)) tier->give_diamond = tier->diamond / 10;
    session.send(SC_PAY_DATA{tiers});
    return true;
}

void deliver(Session& session, const Order& order) {
    if (!creditDiamonds(session, order.payId))
        session.server().script().deliver(session, {order.payId, order.extraInfo});
    addVipExp(session, toInt64(order.money * kVipExp));
    noteDeed(session, Deed::Payment, toInt64(order.money));
}

void deliverOrders(Session& session) {
    const PlayerId player = Player(session).id();
    for (auto& [id, order] : session.server().state<Orders>().byId)
        if (order.isPaid && order.playerId == player.value && !std::exchange(order.isDelivered, true))
            deliver(session, order);
}

/// Who is not in the game gets it once he is there.
WebResponse takePayment(Server& server, const WebRequest& request) {
    Order* order = findValue(server.state<Orders>().byId, request.field("order_id"));
    if (!order) return {.status = 404};
    order->isPaid = true;
    if (server.hasSession() && server.session().isInGame()) deliverOrders(server.session());
    return {"ok"};
}

}  // namespace

void registerPay(Script& script) {
    signedRoute(script, "/Pay/order/", &makeOrder);
    script.route(std::string(kNotifyPath), &takePayment);
    script.onHeartbeat(&deliverOrders);
    script.amend<SC_PAY_DATA>([](Session& session, SC_PAY_DATA& offer) {
        // The veteran has bought one before; a new player has the first purchase of each ahead of him.
        if (session.account().kind != AccountKind::NewPlayer) return;
        for (ChargePayVo& tier : offer.list) {
            tier.is_first = true;
            tier.give_diamond = tier.diamond;
        }
    });
    keep(script, &SC_PAY_DATA::list, &Recharges::tiers);
}

}  // namespace standin
