#pragma once

#include <string>
#include <string_view>
#include <utility>

#include "core/utils/ServerClock.h"

/// Count-downs, dates and day boundaries. The calendar is that of the device's time zone, and "now" is the server's
/// time unless a function names the device.
namespace TimeUtil {

inline constexpr Seconds kMinute = 60, kHour = 3600, kDay = 86400;

struct Duration {
    std::int64_t days = 0;
    int hours = 0, minutes = 0, seconds = 0;
};

struct DateTime {
    int year = 1970, month = 1, day = 1, hour = 0, minute = 0, second = 0;
    /// 1 is Monday and 7 is Sunday, as in the tables. Not read when a timestamp is built.
    int weekDay = 0;
};

/// Rounds down, so only `days` can be negative.
Duration getDHMSByTime(Seconds time);

// Durations. Where several forms are given, the largest unit that is not zero chooses.
std::string getHMSByTime(Seconds time);                            // 25:01:01
std::string timestampToHour(Seconds time);                         // the same
std::string getHMSByTime2(Seconds time);                           // 25:01:01, under an hour 01:01
std::string getHMByTime(std::int64_t minutes);                     // 90 gives 01:30
std::string getMSByTime(Seconds time);                             // 1501:01
std::string getMSByTime2(Seconds time);                            // 01分01秒
std::string getMSByTime3(Seconds time);                            // 1分1秒
std::string getTimeInShow(Seconds time);                           // 1天, 1小时, 1分钟 or 1秒
std::string getTimeInShow2(Seconds time);                          // the same, but 1天1小时
std::string getUITimeStr(Seconds time);                            // 1天, 1时, 1分 or 1秒
std::string getRemainTime(Timestamp end);                          // from now until then: 1天 or 1时1分1秒
std::string getRemainTime2(Seconds time);                          // 1天1小时 or 1小时1分1秒
std::string getRemainTime3(Seconds time);                          // 1天01时, 01时01分 or 01分01秒
std::string getRemainTime4(std::int64_t minutes);                  // 90 gives 1小时30分钟
std::string getRemainTime6(Seconds time);                          // 1天01小时01分钟01秒
std::string getRemainTime12(Seconds time);                         // 1天01:01:01 or 01:01:01
std::string getBuildRemainTime(Seconds time);                      // the same
std::string getRemainTime13(Seconds time);                         // 1天, 1小时 or 1分
std::string getRemainTime15(Seconds time);                         // 01:01:01, whole days dropped
std::string getRemainTime17(Seconds time);                         // 1天01:01 or 01:01:01
std::string getRemainTime18(Seconds time);                         // 1天01小时, 01小时01分 or 01分01秒
std::string getFormatTimes(Seconds time, bool keepZeros = false);  // 1天1秒; with zeros 1天0时0分1秒

// Dates and times of day.
std::string getMDByTime4(Timestamp time);       // 06.09
std::string getMDByTime11(Timestamp time);      // 06月09日
std::string getRemainTime5(Timestamp time);     // 2025年6月9日
std::string getRemainTime7(Timestamp time);     // 2025-6-9
std::string getRemainTime8(Timestamp time);     // 06-09
std::string getRemainTime9(Timestamp time);     // 08:05
std::string getRemainTime10(Timestamp time);    // 2025-6-9 08:05:03
std::string getRemainTime14(Timestamp time);    // 2025年6月9日8时
std::string getRemainTime16(Timestamp time);    // 08:05:03
std::string timestampToDate(Timestamp time);    // 2025/06/09
std::string getTimeStrYMDHMS(Timestamp time);   // 2025-06-09 08:05:03
std::string getTimeStrYMDHM(Timestamp time);    // 2025-06-09 08:05
std::string getTimeDescToMail(Timestamp time);  // 2025-06-09  08:05:03
std::string getTimeDesc(Timestamp time);        // 2025年6月9日 08时05分(星期一)
std::string getWeekStr(Timestamp time);         // 周一
/// 06月09日 and 08:05.
std::pair<std::string, std::string> getMDHByTime(Timestamp time);
/// Any other form. The pattern's fields are {Y}, {M}, {D}, {h}, {m} and {s}; "{m:02}" pads one.
std::string formatDate(std::string_view pattern, Timestamp time);

// How long ago.
std::string getTimeDescToDate2(Timestamp time);  // 1天前, 1小时前, 1分钟前 or 刚刚
std::string getTimeDescToMail2(Timestamp time);  // the same, but never less than 1分钟前
std::string getTimeDescToDate(Timestamp time);   // likewise, but from a day on 6-9  8:5

/// 周一 for 1 to 周日 for 7; empty otherwise.
std::string getDayNameInWeek(int weekDay);
/// 一 for 1 to 日 for 7; empty otherwise. Where the content words the names above, these are the same.
std::string getDayNameInWeek2(int weekDay);

DateTime getTimeYMDHM(Timestamp time);
/// Fields out of range roll over: day 0 is the last day of the month before.
Timestamp getTimeByDate(const DateTime& date);
Timestamp getTimeByDate(int year, int month, int day, int hour = 0, int minute = 0, int second = 0);
/// Reads "YYYYMMDDhhmmss", of which the time of day may be cut short. Throws without a date.
std::pair<Timestamp, DateTime> getTimeByString(std::string_view digits);

Timestamp getZeroTime(Timestamp time);
Timestamp getNextDayZeroTime(Timestamp time);
/// That time of day on the day of `time`.
Timestamp GetTudayTimeByTime(Timestamp time, int hour = 0, int minute = 0, int second = 0);
Timestamp GetTodayTime2(Timestamp time, int hour = 0);
bool isSameDate(Timestamp first, Timestamp second);
int getCurMonthDays(Timestamp time = serverTime());

// By the device's clock.
Timestamp getTodayTime(int hour = 0);
Timestamp getNextDayTime(int hour);
bool isToday(Timestamp time);

}  // namespace TimeUtil
