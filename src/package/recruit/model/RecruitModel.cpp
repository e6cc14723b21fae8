/*
 * Keeps what the server said about free draws and works out prices from the config. Each server
 * packet updates the stored times and then fires one event, on which views can read the new state.
 * The prices and the skip setting are static, as they rest on config, player data and the device's
 * store and not on this object.
 */
#include "package/recruit/model/RecruitModel.h"

#include "base/Ranges.h"
#include "core/config/ConfigManager.h"
#include "core/utils/TimeUtil.h"
#include "package/global/GameData.h"
#include "package/global/KingData.h"
#include "package/recruit/RecruitEvents.h"
#include "package/recruit/RecruitProtocol.h"
#include "platform/device/KeyValueStore.h"

using namespace RecruitDefine;

namespace {

/// Each has an entry of no use here, and then the price of one draw and of ten.
constexpr ParamId<std::vector<Amount>> kFriendPrices{10}, kDiamondPrices{12};
constexpr ParamId<Amount> kScorePrice{19};

Amount priceOf(ParamId<std::vector<Amount>> prices, bool isTen) {
    const std::vector<Amount> list = ConfigManager::getSystemParam(prices);
    // Entry 0 is passed over: in a list of 0, 300, 2700 one draw costs 300 and ten cost 2700.
    return at(list, isTen ? 2 : 1);
}

std::string skipKey() {
    // The player id in the key keeps the settings of several players on one device apart.
    return fmt::format("{}skipRecruit", KingData::get().getPlayerId());
}

}  // namespace

void RecruitModel::parseRecruitServerData(const std::vector<ServerRecruitPool>& pools) {
    for (const ServerRecruitPool& pool : pools) _freeEndTimes[pool.type] = pool.free_end_time;
    // Fired after the loop, so listeners see all pools of the packet updated.
    fireGlobalEvent(Event::RECRUIT_DATA_UPDATE);
}

bool RecruitModel::isFree(RecruitType pool) const {
    const auto found = _freeEndTimes.find(pool);
    // A pool the server has not named yet is not free, so nothing is offered before the first
    // packet.
    return found != _freeEndTimes.end() && found->second == 0;
}

std::string RecruitModel::getTimeStr(RecruitType pool) const {
    const auto found = _freeEndTimes.find(pool);
    if (found == _freeEndTimes.end()) return {};
    return TimeUtil::getHMSByTime(secondsUntil(found->second));
}

std::optional<ItemCount> RecruitModel::getCost(RecruitType pool, bool isTen) {
    // Ticket pools take one ticket per draw with no discount for ten; only the friendship price
    // comes from the config.
    const int tickets = isTen ? 10 : 1;
    switch (pool) {
        case RECRUIT_TYPE_NORMAL: return ItemCount{Normal_Id, tickets};
        case RECRUIT_TYPE_FRIEND: return ItemCount{FRIEND_ITEM_ID, priceOf(kFriendPrices, isTen)};
        case RECRUIT_TYPE_ADVANCE: return ItemCount{Advanced_Id, tickets};
        default: return std::nullopt;
    }
}

Amount RecruitModel::getDiamondPrice(bool isTen) {
    return priceOf(kDiamondPrices, isTen);
}

Amount RecruitModel::getScorePrice() {
    return ConfigManager::getSystemParam(kScorePrice);
}

bool RecruitModel::canPayScore() {
    return KingData::get().getAttrValue(AttributeDefine::KING_RECRUIT_INTEGRAL) >= getScorePrice();
}

bool RecruitModel::getSkipState() {
    return KeyValueStore::get().getIntegerForKey(skipKey()) == 1;
}

void RecruitModel::setSkipState(bool skips) {
    // The flag is stored as 1 or 0, and `getSkipState` accepts only 1 as set.
    KeyValueStore::get().setIntegerForKey(skipKey(), skips);
}

void RecruitModel::clearData() {
    _freeEndTimes.clear();
    _recruitState = true;
}
