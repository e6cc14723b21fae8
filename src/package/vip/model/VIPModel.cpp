#include "package/vip/model/VIPModel.h"

#include "core/NotBuilt.h"

bool VIPModel::checkIsShowMainUIRed() const {
    return notBuilt<bool>("vip");
}

bool VIPModel::checkPrivilegeShopAllBuy() const {
    return notBuilt<bool>("vip");
}
