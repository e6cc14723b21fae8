/*
 * Holds what the server has told about VIP levels, goods and first-recharge awards, and works out
 * the red dots from it. Setters replace a list and updates merge into it; both restore the order
 * that the views show. The dot checks compute their answer from these lists at each call, together
 * with two marks of what the player has seen: `_hasShowVipRed` in this model and the clicked gifts
 * in the KeyValueStore.
 */
#include "package/vip/model/VIPModel.h"

#include "base/Ranges.h"
#include "core/config/ConfigManager.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/global/KingData.h"
#include "package/mainUI/MainUIEvents.h"
#include "package/vip/VIPTables.h"
#include "platform/device/KeyValueStore.h"

namespace {

/// The privilege shop begins with these goods.
constexpr std::array kPrivilegeOrder{6, 98, 9, 7, 8, 5};

/// Records with a new id go to the end.
template <class Record>
void merge(std::vector<Record>& list, const std::vector<Record>& changed) {
    for (const Record& news : changed) {
        // Looked up afresh for each record, as `push_back` may move the list. A known id is
        // replaced whole, so a record must arrive complete.
        Record* old = findBy(list, &Record::id, news.id);
        old ? void(*old = news) : list.push_back(news);
    }
}

void sortPrivileges(std::vector<ChargeGiftVo>& list) {
    sortBy(list, [](const ChargeGiftVo& goods) {
        // The sort key is the place in the order: goods 6 get 0, goods 98 get 1, and an id not
        // listed gets 6, behind them all.
        return indexOf(kPrivilegeOrder, goods.id).value_or(static_cast<int>(kPrivilegeOrder.size()));
    });
}

void sortDays(std::vector<FirstChargeInfoVo>& list) {
    for (FirstChargeInfoVo& tier : list) sortBy(tier.list, &FirstChargeVo::day);
}

std::string clickedKey(int level) {
    return fmt::format("VIPHASCLICKVIPREWARD{}{}", KingData::get().getPlayerId(), level);
}

}  // namespace

bool VIPModel::hasBuyVipGift(int level) const {
    return contains(_vip.buyList, level);
}

void VIPModel::setPayGoods(const std::vector<PayGoodsVo>& list) {
    _payGoods.clear();
    // Of two goods with the same id the later one stays.
    for (const PayGoodsVo& goods : list) _payGoods[goods.item_id] = goods;
}

const PayGoodsVo* VIPModel::getPayGoodsVoByID(const PayItemId& itemId) const {
    return findValue(_payGoods, itemId);
}

const PayGoodsVo* VIPModel::getPayGoodsVoByPayID(int payId, CHARGE_ITEM_TYPE type) const {
    // Pay ids are not the map's key, so this walks all goods, and the type must match too. The
    // pointer leads into the map and ends with the next `setPayGoods`.
    for (const auto& [itemId, goods] : _payGoods)
        if (goods.getPayId() == payId && goods.item_type == type) return &goods;
    return nullptr;
}

void VIPModel::setDailyGifts(const std::vector<ChargeGiftVo>& list) {
    _dailyGiftList = sortedBy(list, &ChargeGiftVo::id);
}

void VIPModel::updateDailyGifts(const std::vector<ChargeGiftVo>& changed) {
    merge(_dailyGiftList, changed);
    sortBy(_dailyGiftList, &ChargeGiftVo::id);
}

std::vector<ChargeGiftVo> VIPModel::getDailyGiftList() const {
    return filtered(_dailyGiftList, [](const ChargeGiftVo& deal) { return deal.limit_type != ChargeGiftVo::kBundle; });
}

const ChargeGiftVo* VIPModel::getDailyGiftOnekeyBuy() const {
    return findBy(_dailyGiftList, &ChargeGiftVo::limit_type, ChargeGiftVo::kBundle);
}

void VIPModel::setPrivilegeShop(const std::vector<ChargeGiftVo>& list) {
    _privilegeShopList = list;
    sortPrivileges(_privilegeShopList);
}

void VIPModel::updatePrivilegeShop(const std::vector<ChargeGiftVo>& changed) {
    merge(_privilegeShopList, changed);
    sortPrivileges(_privilegeShopList);
}

const ChargeGiftVo* VIPModel::getPrivilegeShopVoById(int id) const {
    return findBy(_privilegeShopList, &ChargeGiftVo::id, id);
}

bool VIPModel::checkPrivilegeShopAllBuy() const {
    // An empty list counts as all bought.
    return std::ranges::all_of(_privilegeShopList, &ChargeGiftVo::isSoldOut);
}

void VIPModel::setFirstCharge(const std::vector<FirstChargeInfoVo>& list) {
    _firstChargeList = sortedBy(list, &FirstChargeInfoVo::id);
    sortDays(_firstChargeList);
}

void VIPModel::updateFirstCharge(const std::vector<FirstChargeInfoVo>& changed) {
    merge(_firstChargeList, changed);
    // A merged tier brings its days in the packet's order, so they are sorted again.
    sortDays(_firstChargeList);
}

bool VIPModel::getFirstChargeRed() const {
    return std::ranges::any_of(_firstChargeList, &FirstChargeInfoVo::isHaveReceive);
}

bool VIPModel::checkRedDayGift() const {
    // The bundle is left out, so it cannot light this dot.
    return std::ranges::any_of(getDailyGiftList(),
                               [](const ChargeGiftVo& deal) { return deal.isFree() && !deal.isSoldOut(); });
}

bool VIPModel::checkRedVIP() const {
    if (canClaimMonthAward()) return true;
    bool hasUnbought = false;
    for (const auto level : ConfigManager::getVIPCfg()) {
        // Relies on the rows coming in rising order of level. At level 3 with gifts 1 and 2
        // bought, the loop still reaches gift 3 and sets `hasUnbought`.
        if (level.key() > _vip.level) break;
        if (showVIPGiftVipLvRed(level.key())) return true;
        hasUnbought |= !hasBuyVipGift(level.key());
    }
    // The plain reminder goes once it has been seen. The monthly award and the special gifts have
    // returned above, whatever that mark says.
    return hasUnbought && !_hasShowVipRed;
}

void VIPModel::setHasShowVipRed() {
    // Set before the event, so that a listener asking `checkRedVIP` gets the new answer.
    _hasShowVipRed = true;
    fireGlobalEvent(Event::MainUI_Top_Fun_Red_Update, {Func_ID_Charge});
}

bool VIPModel::showVIPGiftVipLvRed(int level) const {
    const auto row = ConfigManager::getVIPCfg(level);
    // All must hold: a known level, marked special, reached by the player, its gift neither bought
    // nor clicked.
    return row && row->special_red && level <= KingData::get().getVipLevel() && !hasBuyVipGift(level) &&
           !getHasClickVipReward(level);
}

bool VIPModel::getHasClickVipReward(int level) const {
    return KeyValueStore::get().getBoolForKey(clickedKey(level), false);
}

void VIPModel::setHasClickVipReward(int level) {
    KeyValueStore::get().setBoolForKey(clickedKey(level), true);
}
