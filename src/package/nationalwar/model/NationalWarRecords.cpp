/*
 * Works out what the records of cities and events say about time, names and profit. Times are
 * compared with the server's clock on each call, so a battle or an event ends by itself, without a
 * packet. What an event offers is looked up by its `eventId`; without a configuration it has no
 * item, no shop and no profit text.
 */
#include "package/nationalwar/model/NationalWarRecords.h"

#include "core/config/Lang.h"
#include "core/utils/ServerClock.h"
#include "core/utils/TimeUtil.h"
#include "package/login/LoginController.h"
#include "package/login/model/LoginModel.h"
#include "package/nationalwar/NationalWarTables.h"

namespace {

constexpr TextId kNeutral{543081}, kServer{600813};

}  // namespace

std::string getNationalTimeLeft(std::int64_t end) {
    return TimeUtil::getBuildRemainTime(secondsUntil(end));
}

std::string getNationalServerName(int serverId) {
    // A neutral city has no server whose zone could be looked up.
    if (serverId == 0) return lang(kNeutral);
    return lang(kServer, LoginController::get().getModel().getServerZone(serverId));
}

bool NationalWarCityVo::getIsWar() const {
    // Both this and `getIsEndWar` compare strictly: with a timestamp of 100, neither is true at
    // exactly 100.
    return timestamp > serverTime();
}

bool NationalWarCityVo::getIsEndWar() const {
    return serverTime() > timestamp;
}

std::string NationalWarCityVo::getWarEndTimeStr() const {
    return getNationalTimeLeft(timestamp);
}

std::string NationalWarCityVo::getOccupiedTimeStr() const {
    // Without the check, 0 would be taken for a moment long past and give a huge time.
    return occupied_time == 0 ? "" : TimeUtil::getBuildRemainTime(secondsSince(occupied_time));
}

bool NationalWarEventCityVo::getIsEnd() const {
    // A timestamp of 0 has always passed; `NationalWarModel::updateStage` ends events that way.
    return serverTime() > timestamp;
}

std::string NationalWarEventCityVo::getEndTimeStr() const {
    return getNationalTimeLeft(timestamp);
}

ConfigRow<EventWarCfg> NationalWarEventCityVo::getCfg() const {
    return ConfigManager::getEventWarConfig(eventId);
}

std::optional<int> NationalWarEventCityVo::getItemId() const {
    const auto cfg = getCfg();
    return cfg ? cfg->getItemTid() : std::nullopt;
}

std::optional<int> NationalWarEventCityVo::getShopId() const {
    const auto cfg = getCfg();
    // Empty for a missing configuration, too, so `getIsShop` is then false.
    return cfg ? cfg->getShopId() : std::nullopt;
}

std::string NationalWarEventCityVo::getProfit() const {
    const auto cfg = getCfg();
    return cfg && cfg->profit != TextId{} ? lang(cfg->profit) : "";
}
