/*
 * Writes durations, dates and ages as text. Durations are split into units, and in the forms that
 * vary the largest unit above zero picks the wording. Dates go through `formatDate`, which offers
 * the calendar fields to a pattern by name. Ages are taken from the server's time and reuse the
 * duration texts. Texts with words in them pass through `worded` or `reworded`, while durations
 * made only of digits and colons are formatted directly.
 */
#include <algorithm>

#include <fmt/format.h>

#include "base/Numbers.h"
#include "core/config/Wording.h"
#include "core/utils/TimeUtil.h"

namespace {

std::string numberOfWeekday(int weekDay) {
    constexpr const char* kNumbers[] = {"一", "二", "三", "四", "五", "六", "日"};
    // 0, the default of `DateTime::weekDay`, falls outside the range and gives an empty text.
    return weekDay >= 1 && weekDay <= 7 ? kNumbers[weekDay - 1] : "";
}

std::string nameWeekday(int weekDay) {
    const std::string number = numberOfWeekday(weekDay);
    // An empty number stays empty, so that "周" does not appear alone.
    return number.empty() ? number : "周" + number;
}

}  // namespace

namespace TimeUtil {

std::string getHMSByTime(Seconds time) {
    const auto [days, hours, minutes, seconds] = getDHMSByTime(time);
    // The hours take in the days and may pass 24: 90061 seconds are 1 day and 1 hour, hence
    // 25:01:01.
    return fmt::format("{:02}:{:02}:{:02}", days * 24 + hours, minutes, seconds);
}

std::string timestampToHour(Seconds time) {
    return getHMSByTime(time);
}

std::string getHMSByTime2(Seconds time) {
    // 3599 gives 59:59 and 3600 gives 01:00:00.
    return time >= kHour ? getHMSByTime(time) : getMSByTime(floorMod(time, kHour));
}

std::string getHMByTime(std::int64_t minutes) {
    // Minutes relate to hours as seconds do to minutes, so the same split by 60 serves.
    return getMSByTime(minutes);
}

std::string getMSByTime(Seconds time) {
    // The minutes are not limited to 59: 3661 gives 61:01.
    return fmt::format("{:02}:{:02}", floorDiv(time, 60), floorMod(time, 60));
}

std::string getMSByTime2(Seconds time) {
    return worded("{:02}分{:02}秒", floorDiv(time, 60), floorMod(time, 60));
}

std::string getMSByTime3(Seconds time) {
    return worded("{}分{}秒", floorDiv(time, 60), floorMod(time, 60));
}

// Cuts and does not round: 7199 gives 1小时. It expects a time of 0 or more, since negative days
// fail the first test and the hours of the rest would be shown.
std::string getTimeInShow(Seconds time) {
    const auto [days, hours, minutes, seconds] = getDHMSByTime(time);
    if (days > 0) return worded("{}天", days);
    if (hours > 0) return worded("{}小时", hours);
    if (minutes > 0) return worded("{}分钟", minutes);
    return worded("{}秒", seconds);
}

std::string getTimeInShow2(Seconds time) {
    const Duration parts = getDHMSByTime(time);
    // Only the form with days differs, and it keeps a zero: 86400 gives 1天0小时.
    return parts.days > 0 ? worded("{}天{}小时", parts.days, parts.hours) : getTimeInShow(time);
}

// The choice of `getTimeInShow` with shorter words for hours and minutes.
std::string getUITimeStr(Seconds time) {
    const auto [days, hours, minutes, seconds] = getDHMSByTime(time);
    if (days > 0) return worded("{}天", days);
    if (hours > 0) return worded("{}时", hours);
    if (minutes > 0) return worded("{}分", minutes);
    return worded("{}秒", seconds);
}

std::string getRemainTime(Timestamp end) {
    // Takes a moment and not a duration, unlike the functions around it. Once `end` has passed,
    // the span stays at 0 and the text at 0时0分0秒.
    const auto [days, hours, minutes, seconds] = getDHMSByTime(secondsUntil(end));
    if (days > 0) return worded("{}天", days);
    return worded("{}时{}分{}秒", hours, minutes, seconds);
}

std::string getRemainTime2(Seconds time) {
    const auto [days, hours, minutes, seconds] = getDHMSByTime(time);
    if (days > 0) return worded("{}天{}小时", days, hours);
    return worded("{}小时{}分{}秒", hours, minutes, seconds);
}

std::string getRemainTime3(Seconds time) {
    const auto [days, hours, minutes, seconds] = getDHMSByTime(time);
    if (days > 0) return worded("{}天{:02}时", days, hours);
    if (hours > 0) return worded("{:02}时{:02}分", hours, minutes);
    return worded("{:02}分{:02}秒", minutes, seconds);
}

std::string getRemainTime4(std::int64_t minutes) {
    // The hours are not split into days: 1500 minutes give 25小时0分钟.
    return worded("{}小时{}分钟", floorDiv(minutes, 60), floorMod(minutes, 60));
}

std::string getRemainTime6(Seconds time) {
    const auto [days, hours, minutes, seconds] = getDHMSByTime(time);
    return worded("{}天{:02}小时{:02}分钟{:02}秒", days, hours, minutes, seconds);
}

std::string getRemainTime12(Seconds time) {
    const auto [days, hours, minutes, seconds] = getDHMSByTime(time);
    if (days > 0) return worded("{}天{:02}:{:02}:{:02}", days, hours, minutes, seconds);
    return fmt::format("{:02}:{:02}:{:02}", hours, minutes, seconds);
}

std::string getBuildRemainTime(Seconds time) {
    return getRemainTime12(time);
}

std::string getRemainTime13(Seconds time) {
    const auto [days, hours, minutes, seconds] = getDHMSByTime(time);
    if (days > 0) return worded("{}天", days);
    if (hours > 0) return worded("{}小时", hours);
    // Has no form for seconds, so less than a minute shows as 0分.
    return worded("{}分", minutes);
}

std::string getRemainTime15(Seconds time) {
    // Only the rest of the day is passed on, which leaves `getHMSByTime` no days to add to the
    // hours: 90061 becomes 3661 and gives 01:01:01.
    return getHMSByTime(floorMod(time, kDay));
}

std::string getRemainTime17(Seconds time) {
    const auto [days, hours, minutes, seconds] = getDHMSByTime(time);
    // From a day on the seconds are dropped, so the last part means minutes here and seconds in
    // the line below.
    if (days > 0) return worded("{}天{:02}:{:02}", days, hours, minutes);
    return fmt::format("{:02}:{:02}:{:02}", hours, minutes, seconds);
}

std::string getRemainTime18(Seconds time) {
    const auto [days, hours, minutes, seconds] = getDHMSByTime(time);
    if (days > 0) return worded("{}天{:02}小时", days, hours);
    if (hours > 0) return worded("{:02}小时{:02}分", hours, minutes);
    return worded("{:02}分{:02}秒", minutes, seconds);
}

std::string getFormatTimes(Seconds time, bool keepZeros) {
    const auto [days, hours, minutes, seconds] = getDHMSByTime(time);
    std::string text;
    // Units of zero are skipped in the middle too, so 86401 gives 1天1秒. The test is for unequal
    // and not for greater, which lets negative days show: -1 gives -1天23时59分59秒.
    if (days != 0 || keepZeros) text += worded("{}天", days);
    if (hours != 0 || keepZeros) text += worded("{}时", hours);
    if (minutes != 0 || keepZeros) text += worded("{}分", minutes);
    // The seconds are written even at zero, so a time of 0 still gives 0秒.
    return text + worded("{}秒", seconds);
}

std::string formatDate(std::string_view pattern, Timestamp time) {
    const DateTime date = getTimeYMDHM(time);
    // `fmt::runtime` is needed because the pattern is known only when the call is made; a mistake
    // in one is therefore not caught while compiling. A pattern may leave out fields or use them
    // in any order, since they are found by name.
    return worded(fmt::runtime(pattern), fmt::arg("Y", date.year), fmt::arg("M", date.month), fmt::arg("D", date.day),
                  fmt::arg("h", date.hour), fmt::arg("m", date.minute), fmt::arg("s", date.second));
}

std::string getMDByTime4(Timestamp time) {
    return formatDate("{M:02}.{D:02}", time);
}

std::string getMDByTime11(Timestamp time) {
    return formatDate("{M:02}月{D:02}日", time);
}

std::string getRemainTime5(Timestamp time) {
    return formatDate("{Y}年{M}月{D}日", time);
}

std::string getRemainTime7(Timestamp time) {
    return formatDate("{Y}-{M}-{D}", time);
}

std::string getRemainTime8(Timestamp time) {
    return formatDate("{M:02}-{D:02}", time);
}

std::string getRemainTime9(Timestamp time) {
    return formatDate("{h:02}:{m:02}", time);
}

std::string getRemainTime10(Timestamp time) {
    return formatDate("{Y}-{M}-{D} {h:02}:{m:02}:{s:02}", time);
}

std::string getRemainTime14(Timestamp time) {
    return formatDate("{Y}年{M}月{D}日{h}时", time);
}

std::string getRemainTime16(Timestamp time) {
    return formatDate("{h:02}:{m:02}:{s:02}", time);
}

std::string timestampToDate(Timestamp time) {
    return formatDate("{Y}/{M:02}/{D:02}", time);
}

std::string getTimeStrYMDHMS(Timestamp time) {
    return formatDate("{Y}-{M:02}-{D:02} {h:02}:{m:02}:{s:02}", time);
}

std::string getTimeStrYMDHM(Timestamp time) {
    return formatDate("{Y}-{M:02}-{D:02} {h:02}:{m:02}", time);
}

std::string getTimeDescToMail(Timestamp time) {
    return formatDate("{Y}-{M:02}-{D:02}  {h:02}:{m:02}:{s:02}", time);
}

std::string getTimeDesc(Timestamp time) {
    // `formatDate` offers no weekday, so the calendar is read a second time for it. The bracket is
    // put together first and then handed to `reworded` as a whole phrase.
    return formatDate("{Y}年{M}月{D}日 {h:02}时{m:02}分", time) +
           reworded(fmt::format("(星期{})", numberOfWeekday(getTimeYMDHM(time).weekDay)));
}

std::string getWeekStr(Timestamp time) {
    return getDayNameInWeek(getTimeYMDHM(time).weekDay);
}

std::pair<std::string, std::string> getMDHByTime(Timestamp time) {
    // Two separate texts, so that a caller can place day and time apart.
    return {getMDByTime11(time), getRemainTime9(time)};
}

std::string getTimeDescToDate2(Timestamp time) {
    const Seconds age = serverTime() - time;
    // A time ahead of the server's has a negative age and also reads 刚刚. What reaches
    // `getTimeInShow` is at least 60, so its form with seconds does not occur here.
    return age < kMinute ? reworded("刚刚") : worded("{}前", getTimeInShow(age));
}

std::string getTimeDescToMail2(Timestamp time) {
    // Raising the age to a minute covers fresh times and those ahead of the server's clock: both
    // give 1分钟前.
    return worded("{}前", getTimeInShow(std::max(serverTime() - time, kMinute)));
}

std::string getTimeDescToDate(Timestamp time) {
    // Below a day the age is shown, in hours or minutes; from exactly 86400 seconds on the date
    // takes its place, without padding.
    return serverTime() - time >= kDay ? formatDate("{M}-{D}  {h}:{m}", time) : getTimeDescToMail2(time);
}

std::string getDayNameInWeek(int weekDay) {
    const std::string given = nameWeekday(weekDay);
    // The full name is handed over and not the bare number, so a replacement can differ for each
    // day. An empty name is returned without asking.
    return given.empty() ? given : reworded(given);
}

std::string getDayNameInWeek2(int weekDay) {
    const std::string name = getDayNameInWeek(weekDay);
    // Equal names mean that no other wording came back, and then the bare number is enough.
    // Otherwise the replaced name is used whole, as it need not contain the number. Outside 1 to 7
    // both are empty, and so is the result.
    return name == nameWeekday(weekDay) ? numberOfWeekday(weekDay) : name;
}

}  // namespace TimeUtil
