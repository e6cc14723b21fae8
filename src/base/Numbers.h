#pragma once

#include <cstdint>
#include <type_traits>

// Arithmetic that is safe for any number that a packet or a table may hold.

/// Rounds down, where `/` cuts towards zero: floorDiv(-5, 60) is -1. Throws on a zero divisor.
std::int64_t floorDiv(std::int64_t dividend, std::int64_t divisor);
/// Rounds up: the rows that a count of cells needs. Throws on a zero divisor.
std::int64_t ceilDiv(std::int64_t dividend, std::int64_t divisor);
/// The remainder of `floorDiv`, with the sign of the divisor: floorMod(-5, 60) is 55.
std::int64_t floorMod(std::int64_t dividend, std::int64_t divisor);
/// `floorMod` of real numbers.
double realMod(double dividend, double divisor);
/// `part / whole` by real division, and 0 when `whole` is 0: what a progress bar shows.
double fractionOf(double part, double whole);

/// Cuts towards zero. Unlike a cast these are defined for every value: one that does not fit gives the nearest that
/// does, and NaN gives 0.
int toInt(double number);
std::int64_t toInt64(double number);
int floorToInt(double number);
int ceilToInt(double number);
std::int64_t floorToInt64(double number);
std::int64_t ceilToInt64(double number);
/// The nearest whole number, halves upward: 2.5 gives 3 and -2.5 gives -2.
std::int64_t rounding(double number);
int roundToInt(double number);

/// As `std::clamp`, but defined when the bounds cross: `high` wins.
template <class Number>
constexpr Number clampTo(Number number, std::type_identity_t<Number> low, std::type_identity_t<Number> high) {
    const Number raised = number < low ? low : number;
    return raised > high ? high : raised;
}
