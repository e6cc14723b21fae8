#pragma once

#include "core/mvc/BaseModel.h"

/// The state and rules of VIP levels and payment.
class VIPModel : public BaseModel {
public:
    bool checkIsShowMainUIRed() const;
    bool checkPrivilegeShopAllBuy() const;
};
