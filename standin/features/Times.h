#pragma once

#include <cstdint>

namespace standin {

// In seconds.
inline constexpr std::int64_t kMinute = 60, kHour = 60 * kMinute, kDay = 24 * kHour, kWeek = 7 * kDay;

/// 1 is Monday.
constexpr int weekdayOf(std::int64_t time) {
    // The first day of 1970 was a Thursday.
    return static_cast<int>((time / kDay + 3) % 7) + 1;
}

}  // namespace standin
