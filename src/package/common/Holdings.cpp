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
    const auto item = ConfigManager::getItemConfig(tid);
    const bool isMoney = item && item->type == ITEM_TYPE::VIRTUAL;
    return isMoney ? KingData::get().getMoneyByType(MoneyType{item->sub_type}) : inBag(tid);
}

}  // namespace Holdings
