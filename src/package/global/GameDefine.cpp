/*
 * Answers questions about currencies through their item template. The table in Currencies.h gives
 * the tid, and the item's config row gives the name or icon, with an empty string when there is no
 * such row.
 */
#include "package/global/GameDefine.h"

#include "core/utils/PathUtil.h"
#include "package/global/Currencies.h"
#include "package/props/PropsTables.h"

namespace GameDefine {

int MoneyTypeIcon(MoneyType type) {
    return currencyOf(type).tid;
}

MoneyType getMoneyTypeByTid(int tid) {
    return currencyOfItem(tid).type;
}

std::string getMoneyTypeName(MoneyType type) {
    const auto item = ConfigManager::getItemConfig(MoneyTypeIcon(type));
    return item ? item->name : "";
}

std::string getMoneyTypeIcon(MoneyType type) {
    const auto item = ConfigManager::getItemConfig(MoneyTypeIcon(type));
    return item ? PathUtil::getItemIconPath(item->icon) : "";
}

}  // namespace GameDefine
