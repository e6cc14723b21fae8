#pragma once

#include <chrono>
#include <cstdint>
#include <utility>

namespace standin {

// In seconds.
inline constexpr std::int64_t kMinute = 60, kHour = 60 * kMinute, kDay = 24 * kHour, kWeek = 7 * kDay;

/// 1 is Monday.
constexpr int weekdayOf(std::int64_t time) {
    // The first day of 1970 was a Thursday.
    return static_cast<int>((time / kDay + 3) % 7) + 1;
}

// Days, weeks from Monday on, and months, each numbered one after the other.
constexpr std::int64_t dayOf(std::int64_t time) {
    return time / kDay;
}
constexpr std::int64_t weekOf(std::int64_t time) {
    return (dayOf(time) + 3) / 7;
}
constexpr std::int64_t monthOf(std::int64_t time) {
    const std::chrono::year_month_day date(std::chrono::sys_days(std::chrono::days(dayOf(time))));
    return int{date.year()} * 12 + static_cast<int>(unsigned{date.month()});
}

// What comes back with time. A step of `Script::onHeartbeat` asks, and so catches up at the next login, too.

/// Gives one more every so many seconds, up to the limit. `next` is when, and 0 while there is nothing to wait for.
/// True if either has changed.
constexpr bool recover(std::int64_t now, int& count, std::int64_t& next, std::int64_t every, int most) {
    const std::pair before(count, next);
    if (next == 0) next = now + every;
    for (; count < most && next <= now; next += every) ++count;
    if (count >= most) next = 0;
    return std::pair(count, next) != before;
}

/// Of something that lasts until then, or with 0 for good.
constexpr bool isOver(std::int64_t now, std::int64_t end) {
    return end != 0 && end <= now;
}

/// True once, when that time has come. It is 0 then, as it is while there is nothing to wait for.
constexpr bool isDue(std::int64_t now, std::int64_t& time) {
    return isOver(now, time) && std::exchange(time, 0) != 0;
}

/// True once for each day, week or month after the first. `last` remembers its number.
constexpr bool isNew(std::int64_t number, std::int64_t& last) {
    const std::int64_t before = std::exchange(last, number);
    return before != 0 && before != last;
}

}  // namespace standin
