/*
 * `between` and `fraction` draw from the one state that `next` advances, so an extra draw shifts
 * the numbers that follow.
 */
#include "base/Random.h"

std::uint64_t Random::next() {
    // SplitMix64.
    std::uint64_t bits = _state += 0x9e3779b97f4a7c15;
    bits = (bits ^ (bits >> 30)) * 0xbf58476d1ce4e5b9;
    bits = (bits ^ (bits >> 27)) * 0x94d049bb133111eb;
    return bits ^ (bits >> 31);
}

int Random::between(int low, int high) {
    if (high <= low) return low;
    // Widened first: the span of the full `int` range does not fit in 32 bits.
    const auto span = static_cast<std::uint64_t>(std::int64_t{high} - low + 1);
    return static_cast<int>(low + static_cast<std::int64_t>(next() % span));
}

double Random::fraction() {
    // The top 53 bits fit a double exactly, so the result stays below 1.
    return static_cast<double>(next() >> 11) * 0x1p-53;
}
