/*
 * Fills text patterns, formats numbers and times, and answers small questions of plane geometry.
 * The functions are independent of one another and keep no state here, though `gen_uuid` draws on
 * the shared random generator. Most of the time functions only prepare a value and leave the
 * formatting to `TimeUtil`.
 */
#include "core/utils/Utility.h"

#include <chrono>
#include <cmath>
#include <numbers>

#include "base/Error.h"
#include "base/Numbers.h"
#include "base/Ranges.h"
#include "base/Text.h"
#include "core/config/Wording.h"

namespace utility {

std::string format(std::string_view pattern, const std::vector<std::string>& arguments) {
    // Placeholders count from 1 and the list from 0. A name that is no number becomes index -1,
    // which matches no argument.
    return fillPlaceholders(pattern,
                            [&](std::string_view name) { return tryAt(arguments, parseInt(name).value_or(0) - 1); });
}

std::string format_t(std::string_view pattern, const std::map<std::string, std::string>& values) {
    return fillPlaceholders(pattern, [&](std::string_view name) { return findValue(values, std::string(name)); });
}

std::string gen_uuid() {
    constexpr std::string_view kDigits = "0123456789abcdef";
    std::string uuid = "xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx";
    for (char& c : uuid) {
        if (c == 'x') c = kDigits[Random::get().between(0, 15)];
        // The variant digit must be 8, 9, a or b. A digit written by the line above is never 'y',
        // so no character is replaced twice.
        if (c == 'y') c = kDigits[Random::get().between(8, 11)];
    }
    return uuid;
}

double getRounding(double number, int decimals) {
    if (decimals <= 0) return static_cast<double>(rounding(number));
    // Rounds by printing and reading back: 3.14159 with 2 decimals goes through "3.14". If reading
    // fails, the number is returned unchanged.
    return parseNumber(fmt::format("{:.{}f}", number, std::min(decimals, 99))).value_or(number);
}

std::string urlEncode(std::string_view text) {
    std::string result;
    // Works on bytes, so 中 becomes %E4%B8%AD. They must be unsigned, or those above 127 would be
    // formatted as negative numbers.
    for (const unsigned char byte : text) {
        if (isAsciiAlnum(byte) || byte == '.' || byte == '-')
            result += byte;
        else
            result += byte == ' ' ? "+" : fmt::format("%{:02X}", byte);
    }
    return result;
}

HoursMinutesSeconds getTimedesc(Seconds time) {
    const auto parts = TimeUtil::getDHMSByTime(time);
    // Days are folded into the hours: 1 day and 2 hours give 26 hours.
    return {parts.days * 24 + parts.hours, parts.minutes, parts.seconds};
}

std::string turnSecondToString(Seconds time, bool isShort) {
    // The short form keeps only what is left after whole hours: 3725 seconds leave 125, which is 2
    // minutes and 5 seconds.
    return isShort ? TimeUtil::getMSByTime(floorMod(time, TimeUtil::kHour)) : TimeUtil::getHMSByTime(time);
}

std::string formatAboutTime(Seconds time) {
    return time < TimeUtil::kMinute ? worded("{}秒", time) : TimeUtil::getRemainTime13(time);
}

std::string formatStrTime(Timestamp time) {
    return TimeUtil::formatDate("{Y}-{M}-{D}  {h}:{m}:{s}", time);
}

Seconds formatTimeFromConfig(const TimeUtil::DateTime& moment, Timestamp time) {
    constexpr int kTableZone = 8;
    const std::chrono::sys_days month = std::chrono::year(moment.year) / moment.month / 1;
    // The day is added as a plain count from the first of the month, so one past the month's end
    // runs on into the next.
    const std::int64_t days = month.time_since_epoch().count() + moment.day - 1;
    // Taking off the zone turns table time into UTC: 08:00 becomes 00:00. The result is negative
    // once the moment has passed.
    return ((days * 24 + moment.hour - kTableZone) * 60 + moment.minute) * 60 + moment.second - time;
}

std::optional<double> get_angle_from_2point(Vec2 from, Vec2 to) {
    if (from == to) return std::nullopt;
    // With x given before y, the angle starts at up and grows clockwise: a point straight to the
    // right gives 90.
    const double degrees = std::atan2(to.x - from.x, to.y - from.y) * 180 / std::numbers::pi;
    // A tiny negative angle plus 360 can round to exactly 360; the remainder brings that back to
    // 0.
    return degrees < 0 ? std::fmod(degrees + 360, 360) : degrees;
}

Vec2 get_normal(double degrees) {
    const double bearing = realMod(degrees, 360);
    // A bearing on a diagonal goes to the earlier quarter: 45 is up, 135 right, 225 down and 315
    // left.
    if (bearing <= 45 || bearing > 315) return {0, 1};
    if (bearing <= 135) return {1, 0};
    return bearing <= 225 ? Vec2{0, -1} : Vec2{-1, 0};
}

bool is_segment_rect_intersect(Vec2 p, Vec2 q, const Rect& rect) {
    if (rect.contains(p) || rect.contains(q)) return true;
    // The diagonal test below treats the segment as an endless line, so segments wholly to one
    // side must be turned away first.
    if (std::max(p.x, q.x) < rect.x || std::min(p.x, q.x) > rect.right()) return false;
    if (std::max(p.y, q.y) < rect.y || std::min(p.y, q.y) > rect.top()) return false;
    // The line meets the rectangle when it parts the ends of one of the diagonals.
    const auto side = [&](double x, double y) { return (p.y - q.y) * x + (q.x - p.x) * y + p.x * q.y - q.x * p.y; };
    // A product of 0 means that a corner lies on the line, which counts as meeting.
    return side(rect.x, rect.top()) * side(rect.right(), rect.y) <= 0 ||
           side(rect.x, rect.y) * side(rect.right(), rect.top()) <= 0;
}

}  // namespace utility
