#pragma once

#include <cstdint>

#include "base/Context.h"

/// The shared random generator. A seed gives the same numbers on every machine.
class Random : public LazyService<Random> {
public:
    explicit Random(std::uint64_t seed = 1) : _state(seed) {}

    std::uint64_t next();
    /// From `low` to `high`, both included; `low` when the range is empty.
    int between(int low, int high);
    /// From 0 up to but not including 1.
    double fraction();

private:
    std::uint64_t _state;
};
