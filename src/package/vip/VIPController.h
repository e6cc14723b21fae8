#pragma once

#include <optional>
#include <string>

#include "core/mvc/BaseController.h"
#include "package/vip/model/VIPDefine.h"

class VIPModel;
struct PayGoodsVo;
struct SC_VIP_INFO;

/// The entry point of VIP levels and payment.
class VIPController : public Controller<VIPController, VIPModel> {
public:
    void openVIPView(VIPTab tab = VIPTab::Recharge);

    /// The one road from a paid offer to a payment. What it buys comes from the server, in packets of the offer's
    /// feature. `extraInfo` goes into the order, for an offer that leaves something to choose.
    void sendPayByPayIDItemType(int payId, CHARGE_ITEM_TYPE type = CHARGE_ITEM_TYPE::DIRECT_PAY,
                                const std::string& extraInfo = {});
    /// The same for goods by their id at the payment service.
    void sendPay(const PayItemId& itemId);
    /// Tells the player that a payment went through.
    void paySuccess();

    /// By default at the player's VIP level; 0 for a privilege that the level lacks.
    double getPrivilegeValue(int privilege, std::optional<int> vipLevel = {}) const;
    bool getFirstChargeRed() const;

    void reqVipInfo();
    void reqVipGiftBuy(int level);
    void reqGetMonthAward();
    void reqSetVipShow(bool isShown);
    void reqPayGoodsList(const std::string& text = {});
    void reqPayData();
    void reqDailyDealInfo();
    void reqDailyDealGet();
    void reqPrivilegeShopInfo();
    void reqDiamondBuy(int goodsId);
    /// `index` is the tier's place in the list, from 1.
    void reqGetChargeAward(int index);

private:
    void gameStartCallback() override { reqPayGoodsList(); }
    void backLogin() override;
    void registerSocketHandler() override;
    void onSCVipInfo(const SC_VIP_INFO& packet);

    void pay(const PayGoodsVo* goods, const std::string& extraInfo);

    /// Until an order is answered, the player may not place another.
    bool _isOrdering = false;
};
