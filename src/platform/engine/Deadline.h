#pragma once

#include <chrono>

/// The end of the time that a frame may give to work which can also wait. It measures the processor's effort and not
/// the game's time, so it reads the system's clock and not the client's.
class Deadline {
public:
    using TimePoint = std::chrono::steady_clock::time_point;

    /// One that never passes.
    Deadline() = default;
    static Deadline in(std::chrono::microseconds time) { return Deadline(std::chrono::steady_clock::now() + time); }

    /// That much later.
    Deadline operator+(std::chrono::microseconds time) const { return Deadline(_end + time); }
    auto operator<=>(const Deadline&) const = default;

    bool hasPassed() const { return std::chrono::steady_clock::now() >= _end; }
    TimePoint end() const { return _end; }

private:
    explicit Deadline(TimePoint end) : _end(end) {}

    TimePoint _end = TimePoint::max();
};
