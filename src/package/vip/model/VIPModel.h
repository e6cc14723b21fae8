#pragma once

#include <map>

#include "core/mvc/BaseModel.h"
#include "package/vip/VIPProtocol.h"

/// The player's VIP record, and all that is sold for money.
class VIPModel : public BaseModel {
public:
    void setInfo(const SC_VIP_INFO& info) { _vip = info; }
    int getVipLv() const { return _vip.level; }
    Amount getVipExp() const { return _vip.exp; }
    bool hasBuyVipGift(int level) const;
    bool canClaimMonthAward() const { return _vip.monthState == 1; }
    /// Whether other players see the level.
    bool isVipShown() const { return _vip.showState == 1; }

    void setPayGoods(const std::vector<PayGoodsVo>& list);
    /// Both are null for goods that are not sold.
    const PayGoodsVo* getPayGoodsVoByID(const PayItemId& itemId) const;
    const PayGoodsVo* getPayGoodsVoByPayID(int payId, CHARGE_ITEM_TYPE type) const;

    void setPayList(const std::vector<ChargePayVo>& list) { _payList = list; }
    const std::vector<ChargePayVo>& getPayList() const { return _payList; }

    void setDailyGifts(const std::vector<ChargeGiftVo>& list);
    void updateDailyGifts(const std::vector<ChargeGiftVo>& changed);
    /// Without the bundle.
    std::vector<ChargeGiftVo> getDailyGiftList() const;
    /// All deals in one purchase; null when there is none.
    const ChargeGiftVo* getDailyGiftOnekeyBuy() const;

    void setPrivilegeShop(const std::vector<ChargeGiftVo>& list);
    void updatePrivilegeShop(const std::vector<ChargeGiftVo>& changed);
    const std::vector<ChargeGiftVo>& getPrivilegeShopList() const { return _privilegeShopList; }
    const ChargeGiftVo* getPrivilegeShopVoById(int id) const;
    bool checkPrivilegeShopAllBuy() const;

    void setFirstCharge(const std::vector<FirstChargeInfoVo>& list);
    void updateFirstCharge(const std::vector<FirstChargeInfoVo>& changed);
    const std::vector<FirstChargeInfoVo>& getFirstChargeList() const { return _firstChargeList; }
    bool getFirstChargeRed() const;

    /// Of the main screen's recharge icon.
    bool checkIsShowMainUIRed() const { return checkRedDayGift() || checkRedVIP(); }
    /// Whether a free deal waits.
    bool checkRedDayGift() const;
    bool checkRedVIP() const;
    /// Whether that level's gift asks to be looked at once more.
    bool showVIPGiftVipLvRed(int level) const;
    bool getHasClickVipReward(int level) const;
    void setHasClickVipReward(int level);
    /// From then on, gifts that were not bought light no dot, whoever logs in.
    void setHasShowVipRed();
    void keepSeenDotOf(const VIPModel& former) { _hasShowVipRed = former._hasShowVipRed; }

private:
    SC_VIP_INFO _vip;
    std::map<PayItemId, PayGoodsVo> _payGoods;
    std::vector<ChargePayVo> _payList;
    std::vector<ChargeGiftVo> _dailyGiftList, _privilegeShopList;
    std::vector<FirstChargeInfoVo> _firstChargeList;
    bool _hasShowVipRed = false;
};
