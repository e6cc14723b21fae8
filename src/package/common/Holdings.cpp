#include "package/common/Holdings.h"

#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/global/KingData.h"
#include "package/props/PropsTables.h"

namespace Holdings {

Amount inBag(int tid) {
    return BagController::get().getModel().getBagItemNumByTID(tid);
}

Amount coinOrBag(int tid) {
    return tid == kCoinTid ? KingData::get().getCoin() : inBag(tid);
}

Amount moneyOrBag(int tid) {
    const bool isMoney = ConfigManager::getItemConfig(tid)->type == ITEM_TYPE::VIRTUAL;
    return isMoney ? KingData::get().getMoneyByType(GameDefine::getMoneyTypeByTid(tid)) : inBag(tid);
}

}  // namespace Holdings
