/*
 * Turns a player's online flag and last time online into the short status text of a row.
 */
#include "package/friend/model/vo/FriendVo.h"

#include "core/config/Lang.h"
#include "core/utils/TimeUtil.h"

namespace {

constexpr TextId kOnline{168}, kDaysAgo{11074}, kHoursAgo{11075}, kMinutesAgo{11076};
/// A longer absence is shown as this one.
constexpr Seconds kMostDays = 3;

}  // namespace

std::string FriendVo::getOnLineStr() const {
    if (getIsOnLine()) return lang(kOnline);
    const Seconds away = serverTime() - getOfflineTime();
    // Whole units, rounded down: 50 hours away reads as 2 days, 10 days as 3.
    if (away >= TimeUtil::kDay) return lang(kDaysAgo, std::min(kMostDays, away / TimeUtil::kDay));
    if (away >= TimeUtil::kHour) return lang(kHoursAgo, away / TimeUtil::kHour);
    // At least 1, so 20 seconds away still reads as one minute.
    return lang(kMinutesAgo, std::max<Seconds>(1, away / TimeUtil::kMinute));
}
