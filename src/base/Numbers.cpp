/*
 * Division, remainder and rounding with defined results at the edges. The conversions to whole
 * numbers all end in `saturate`, after any rounding in floating point, so NaN and values out of
 * range are dealt with in one place. Floor and ceiling division build on `floorMod`, which also
 * rejects a zero divisor for them.
 */
#include "base/Numbers.h"

#include <cmath>
#include <limits>

#include "base/Error.h"

namespace {

template <class Integer>
Integer saturate(double number) {
    using Limits = std::numeric_limits<Integer>;
    if (std::isnan(number)) return 0;
    // The largest 64-bit integer becomes 2^63 as a double, one too many for the cast, hence `>=`.
    if (number >= static_cast<double>(Limits::max())) return Limits::max();
    if (number <= static_cast<double>(Limits::min())) return Limits::min();
    return static_cast<Integer>(number);
}

// Adding 0.5 first would round the number just below a half up.
double halfUp(double number) {
    const double below = std::floor(number);
    // For -2.5 the floor is -3 and the difference 0.5, which gives -2.
    return number - below >= 0.5 ? below + 1 : below;
}

}  // namespace

std::int64_t floorMod(std::int64_t dividend, std::int64_t divisor) {
    require(divisor != 0, "division of {} by zero", dividend);
    if (divisor == -1) return 0;  // the lowest number would trap
    const std::int64_t rest = dividend % divisor;
    // -5 % 60 is -5; its sign differs from the divisor's, so 60 is added to give 55.
    return rest != 0 && (rest < 0) != (divisor < 0) ? rest + divisor : rest;
}

std::int64_t floorDiv(std::int64_t dividend, std::int64_t divisor) {
    const bool exact = floorMod(dividend, divisor) == 0;
    if (divisor == -1) return -dividend;
    // -5 / 60 cuts to 0, and the inexact negative quotient takes one more off: -1.
    return dividend / divisor - (!exact && (dividend < 0) != (divisor < 0));
}

std::int64_t ceilDiv(std::int64_t dividend, std::int64_t divisor) {
    return floorDiv(dividend, divisor) + (floorMod(dividend, divisor) != 0);
}

double realMod(double dividend, double divisor) {
    require(divisor != 0, "division of {} by zero", dividend);
    const double rest = std::fmod(dividend, divisor);
    return rest != 0 && (rest < 0) != (divisor < 0) ? rest + divisor : rest;
}

double fractionOf(double part, double whole) {
    return whole == 0 ? 0 : part / whole;
}

int toInt(double number) {
    return saturate<int>(number);
}

std::int64_t toInt64(double number) {
    return saturate<std::int64_t>(number);
}

int floorToInt(double number) {
    return toInt(std::floor(number));
}

int ceilToInt(double number) {
    return toInt(std::ceil(number));
}

std::int64_t floorToInt64(double number) {
    return toInt64(std::floor(number));
}

std::int64_t ceilToInt64(double number) {
    return toInt64(std::ceil(number));
}

std::int64_t rounding(double number) {
    return toInt64(halfUp(number));
}

int roundToInt(double number) {
    return toInt(halfUp(number));
}
