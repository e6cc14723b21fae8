#pragma once

#include "core/mvc/BaseController.h"

struct SC_LIMIT_BUY_AWARD;

/// The entry point of the hero that three goals lead to, and of the shop of a new server.
class ActivityLimitBuyController : public Controller<ActivityLimitBuyController> {
public:
    void openActivityLimitPurchaseView();
    void openNewServerShopView();
    void reqLimitBuyAward();

    // What the main screen's icons show.
    bool getLimitPurchaseRed() const;
    std::string getLimitPurchaseTimeStr() const;
    /// Until the player has looked into the shop.
    bool getNewServerShopRed() const { return _isNewServerShopNew; }
    void setNewServerShopRed();
    /// Until midnight.
    std::string getNewServerShopTimeStr() const;

private:
    void backLogin() override;
    void registerSocketHandler() override;
    void onSCLimitBuyAward(const SC_LIMIT_BUY_AWARD& packet);

    bool _isNewServerShopNew = true;
};
