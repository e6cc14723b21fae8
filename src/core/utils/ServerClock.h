#pragma once

#include <cstdint>

#include "base/Context.h"

/// A duration in whole seconds.
using Seconds = std::int64_t;
/// Whole seconds since 1970, UTC.
using Timestamp = std::int64_t;

/// The game server's time. The feature that hears it from the server provides one to the context.
class ServerClock : public Service<ServerClock> {
public:
    virtual ~ServerClock() = default;
    virtual Timestamp getServerTime() const = 0;
};

/// The time of the `ServerClock`, or of the device while there is none.
Timestamp serverTime();
/// What is left until `end` on the server's clock: nothing once it has passed.
Seconds secondsUntil(Timestamp end);
/// How long ago `start` was on the server's clock: nothing while it lies ahead.
Seconds secondsSince(Timestamp start);
Timestamp deviceTime();
