/*
 * Turns the ids and amounts of an offer into the texts and pictures that the view shows.
 */
#include "package/shop/elf/model/ElfVo.h"

#include "core/config/Lang.h"
#include "core/utils/Common.h"
#include "core/utils/PathUtil.h"
#include "package/props/PropsTables.h"

namespace {

constexpr TextId kActivityTips[] = {TextId{25232}, TextId{608503}};
constexpr Amount kUnitsFrom = 100'000;

}  // namespace

std::string ElfVo::getItemName() const {
    return ConfigManager::getItemConfig(item_tid)->name;
}

std::string ElfVo::getPayIcon() const {
    return PathUtil::getItemIconPath(GameDefine::MoneyTypeIcon(pay_type));
}

std::string ElfVo::getPriceStr() const {
    return price < kUnitsFrom ? Common::getMoneyUnit2(price) : Common::getMoneyUnit(price, 0, kUnitsFrom);
}

std::string ElfVo::getActivityTip() const {
    // Badges count from 1 and the array from 0: badge 2 reads index 1, while 0 asks for index -1,
    // which gives no tip.
    const TextId* tip = tryAt(kActivityTips, is_activity - 1);
    return tip ? lang(*tip) : "";
}
