#include "core/utils/ServerClock.h"

#include "base/Clock.h"
#include "base/Numbers.h"

Timestamp serverTime() {
    const ServerClock* clock = ServerClock::tryGet();
    return clock ? clock->getServerTime() : deviceTime();
}

Timestamp deviceTime() {
    return floorToInt64(Clock::get().now());
}
