/*
 * Converts between timestamps and calendar dates, and builds the day boundaries on these two
 * conversions. A boundary splits a time into fields, replaces some of them and puts the date
 * together again, with fields out of range rolling over. Going through the calendar instead of
 * adding 86400 seconds keeps midnight right where a clock change makes a day shorter or longer.
 */
#include "core/utils/TimeUtil.h"

#include <ctime>

#include "base/Error.h"
#include "base/Numbers.h"
#include "base/Text.h"

namespace TimeUtil {

// 90061 gives 1 day and 01:01:01. For -1 the rest of the day is 86399, so the result is -1 days
// and 23:59:59.
Duration getDHMSByTime(Seconds time) {
    const int ofDay = static_cast<int>(floorMod(time, kDay));
    return {floorDiv(time, kDay), ofDay / 3600, ofDay / 60 % 60, ofDay % 60};
}

DateTime getTimeYMDHM(Timestamp time) {
    const std::time_t moment = time;
    std::tm fields{};
    require(localtime_r(&moment, &fields), "the time {} lies outside the calendar", time);
    // `std::tm` counts years from 1900, months from 0 and Sunday as 0.
    return {.year = fields.tm_year + 1900,
            .month = fields.tm_mon + 1,
            .day = fields.tm_mday,
            .hour = fields.tm_hour,
            .minute = fields.tm_min,
            .second = fields.tm_sec,
            .weekDay = fields.tm_wday == 0 ? 7 : fields.tm_wday};
}

Timestamp getTimeByDate(const DateTime& date) {
    std::tm fields{};
    fields.tm_year = date.year - 1900;
    fields.tm_mon = date.month - 1;
    fields.tm_mday = date.day;
    fields.tm_hour = date.hour;
    fields.tm_min = date.minute;
    fields.tm_sec = date.second;
    fields.tm_isdst = -1;  // the zone's rules decide
    return std::mktime(&fields);
}

Timestamp getTimeByDate(int year, int month, int day, int hour, int minute, int second) {
    return getTimeByDate({year, month, day, hour, minute, second});
}

std::pair<Timestamp, DateTime> getTimeByString(std::string_view digits) {
    const auto piece = [&](std::size_t start, std::size_t length) {
        // A piece that starts beyond the text counts as absent, where `substr` could throw. One
        // that is cut short is read as it is, so a final "3" means 3.
        return start < digits.size() ? parseInt(digits.substr(start, length)) : std::nullopt;
    };
    const auto year = piece(0, 4), month = piece(4, 2), day = piece(6, 2);
    require(year && month && day, "\"{}\" is no date", digits);
    DateTime date{*year, *month, *day, piece(8, 2).value_or(0), piece(10, 2).value_or(0), piece(12, 2).value_or(0)};
    const Timestamp time = getTimeByDate(date);
    // The digits carry no weekday, so it is read back from the finished time.
    date.weekDay = getTimeYMDHM(time).weekDay;
    return {time, date};
}

Timestamp GetTudayTimeByTime(Timestamp time, int hour, int minute, int second) {
    const DateTime date = getTimeYMDHM(time);
    return getTimeByDate(date.year, date.month, date.day, hour, minute, second);
}

Timestamp GetTodayTime2(Timestamp time, int hour) {
    return GetTudayTimeByTime(time, hour);
}

Timestamp getZeroTime(Timestamp time) {
    return GetTudayTimeByTime(time);
}

Timestamp getNextDayZeroTime(Timestamp time) {
    const DateTime date = getTimeYMDHM(time);
    // On the last day of a month this rolls over: 31 June is 1 July.
    return getTimeByDate(date.year, date.month, date.day + 1);
}

bool isSameDate(Timestamp first, Timestamp second) {
    return getZeroTime(first) == getZeroTime(second);
}

int getCurMonthDays(Timestamp time) {
    const DateTime date = getTimeYMDHM(time);
    // Day 0 of the next month is the last day of this one, so 0 March 2024 gives 29. December
    // works too, as month 13 rolls into the next year. Noon keeps clear of clock changes around
    // midnight.
    return getTimeYMDHM(getTimeByDate(date.year, date.month + 1, 0, 12)).day;
}

Timestamp getTodayTime(int hour) {
    return GetTudayTimeByTime(deviceTime(), hour);
}

Timestamp getNextDayTime(int hour) {
    return GetTudayTimeByTime(getNextDayZeroTime(deviceTime()), hour);
}

bool isToday(Timestamp time) {
    return isSameDate(time, deviceTime());
}

}  // namespace TimeUtil
