/*
 * Takes the count of a virtual item from the player record and that of others from the bag.
 */
#include "package/common/Holdings.h"

#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/global/KingData.h"
#include "package/props/PropsTables.h"

Amount Holdings::count(int tid) {
    const auto item = ConfigManager::getItemConfig(tid);
    // A template without a config row counts as no currency, so the bag is asked.
    const bool isCurrency = item && item->type == ITEM_TYPE::VIRTUAL;
    return isCurrency ? KingData::get().getMoneyByType(MoneyType{item->sub_type})
                      : BagController::get().getModel().getBagItemNumByTID(tid);
}
