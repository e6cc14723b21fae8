#pragma once

#include "core/mvc/BaseController.h"
#include "package/vip/model/VIPDefine.h"

class VIPModel;

/// The entry point of VIP levels and payment.
class VIPController : public Controller<VIPController, VIPModel> {
public:
    void openVIPView(VIPTab tab = VIPTab::Recharge);
    /// Tells the player that a payment went through.
    void paySuccess();
    bool getFirstChargeRed() const;
};
