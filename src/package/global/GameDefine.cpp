#include "package/global/GameDefine.h"

#include "package/global/Currencies.h"

namespace GameDefine {

int MoneyTypeIcon(MoneyType type) {
    return currencyOf(type).tid;
}

MoneyType getMoneyTypeByTid(int tid) {
    return currencyOfItem(tid).type;
}

std::string getMoneyTypeName(MoneyType) {
    return "";
}

std::string getMoneyTypeIcon(MoneyType) {
    return "";
}

}  // namespace GameDefine
