#pragma once

#include "core/mvc/BaseModel.h"
#include "package/shop/model/ShopDefine.h"

/// The state and rules of the national war.
class NationalWarModel : public BaseModel {
public:
    bool getIsOpening() const;
    int getSeason() const;
    /// The shop of the running season.
    SHOP_TYPE getShopId() const;
    /// Whether an award or a task waits for the player.
    bool getShowRed() const;
};
