#include "package/nationalwar/model/NationalWarModel.h"

#include "core/NotBuilt.h"

bool NationalWarModel::getIsOpening() const {
    return notBuilt<bool>("nationalwar");
}

int NationalWarModel::getSeason() const {
    return notBuilt<int>("nationalwar");
}

SHOP_TYPE NationalWarModel::getShopId() const {
    notBuilt("nationalwar");
    return SHOP_TYPE::NationalWar;  // that of the first
}

bool NationalWarModel::getShowRed() const {
    return notBuilt<bool>("nationalwar");
}
