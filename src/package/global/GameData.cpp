/*
 * Computes the server's age, keeps the chosen game speed and matches the device's location to a
 * configured province and city. The speed lives in three places: the field, the key-value store
 * under a key for each player, and the scheduler. initTimeScale loads it and setGameTimeScale
 * changes it, both ending in refreshTimeScale2View.
 */
#include "package/global/GameData.h"

#include "base/Numbers.h"
#include "base/Text.h"
#include "core/base/EventBus.h"
#include "core/config/Lang.h"
#include "core/utils/TimeUtil.h"
#include "package/global/GlobalTables.h"
#include "package/global/KingData.h"
#include "platform/device/KeyValueStore.h"
#include "platform/engine/Scheduler.h"

namespace {

/// The words that end the two names in a device's location.
constexpr TextId kProvinceSuffix{92}, kCitySuffix{93};
constexpr std::size_t kRuntimeLogLimit = 101;
constexpr int kMaxTimeScale = 10;

std::string timeScaleKey() {
    // KingData must already hold the player's id, or the speed goes under another key.
    return KingData::get().getPlayerId().value + "timescale";
}

}  // namespace

int GameData::getOpenDays() const {
    // Counts from the midnight before the opening. Opened at noon, the server is 0.75 days old at
    // 18:00, which rounds up to 1; at 01:00 that night 25 hours round up to 2.
    return ceilToInt(static_cast<double>(getServerTime() - TimeUtil::getZeroTime(openTime)) / TimeUtil::kDay);
}

void GameData::initTimeScale() {
    // A missing or unreadable entry gives 1, and a stored 25 is cut to 10.
    timeScale = clampTo(parseInt(KeyValueStore::get().getStringForKey(timeScaleKey())).value_or(1), 1, kMaxTimeScale);
    refreshTimeScale2View();
}

void GameData::setGameTimeScale(int speed) {
    // Stores the new speed and compares the old one; an unchanged speed is neither saved nor
    // announced. The range is left to the caller.
    if (std::exchange(timeScale, speed) == speed) return;
    KeyValueStore::get().setStringForKey(timeScaleKey(), toText(speed));
    refreshTimeScale2View();
    fireGlobalEvent(Event::TIME_SCALE_CHANGE);
}

void GameData::refreshTimeScale2View() const {
    // Each step adds a tenth: speed 1 runs at 1.0, 5 at 1.4 and 10 at 1.9.
    Scheduler::get().setTimeScale(1 + (timeScale - 1) / 10.0);
}

void GameData::decodeIPAddress(std::string_view location) {
    // Both suffixes become separators, so the province is the first part and the city the second.
    const auto names = split(replaceAll(replaceAll(location, lang(kProvinceSuffix), "|"), lang(kCitySuffix), "|"), "|");
    if (names.size() < 2) return;
    for (const auto province : ConfigManager::getProvinceCfg()) {
        if (!containsText(province->province_name, names[0])) continue;
        for (const auto& [cityId, city] : province->city_list) {
            if (!containsText(city.city_name, names[1])) continue;
            provinceTrue = province->id;
            // Both fields are set only once the city matches too, so they never mix an old and a
            // new place.
            cityTrue = cityId;
            return;
        }
    }
}

void GameData::addRuntimeLog(std::string_view text) {
    // Dropping the oldest line first keeps the log at 101 lines or fewer.
    if (runtimeLogs.size() >= kRuntimeLogLimit) runtimeLogs.pop_front();
    runtimeLogs.push_back(fmt::format("{}:{}", TimeUtil::getRemainTime16(getServerTime()), text));
}
