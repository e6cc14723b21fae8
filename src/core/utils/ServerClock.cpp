/*
 * Measures spans against `serverTime`, which looks for the clock on each call, so one that is
 * provided later takes effect at once.
 */
#include "core/utils/ServerClock.h"

#include <algorithm>

#include "base/Clock.h"
#include "base/Numbers.h"

Timestamp serverTime() {
    const ServerClock* clock = ServerClock::tryGet();
    return clock ? clock->getServerTime() : deviceTime();
}

Seconds secondsUntil(Timestamp end) {
    return std::max<Seconds>(end - serverTime(), 0);
}

Seconds secondsSince(Timestamp start) {
    return std::max<Seconds>(serverTime() - start, 0);
}

Timestamp deviceTime() {
    return floorToInt64(Clock::get().now());
}
