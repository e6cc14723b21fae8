#pragma once

#include "core/mvc/BaseModel.h"

/// The state and rules of the shops.
class ShopModel : public BaseModel {
public:
    /// Whether a luck award of the lucky wheel can be claimed.
    bool getShowRed() const;

    bool checkElfShopCanBuy() const;
};
