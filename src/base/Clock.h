#pragma once

#include "base/Context.h"

/// Frame times that add up to a duration may fall short of it by a rounding error.
inline constexpr double kTimeTolerance = 1e-9;

/// The device's time, in seconds. Nothing else reads the system's clocks, so that tests can run on their own.
class Clock : public Service<Clock> {
public:
    virtual ~Clock() = default;
    /// Since 1970.
    virtual double now() const = 0;
    /// From an arbitrary start; never goes back.
    virtual double elapsed() const = 0;
};

class SystemClock : public Clock {
public:
    double now() const override;
    double elapsed() const override;
};

/// Stands still until it is moved.
class VirtualClock : public Clock {
public:
    explicit VirtualClock(double start = 1'750'075'200) : _start(start) {}  // a Monday, 12:00 UTC
    double now() const override { return _start + _elapsed; }
    double elapsed() const override { return _elapsed; }
    void advance(double seconds) { _elapsed += seconds; }

private:
    double _start;
    double _elapsed = 0;
};
