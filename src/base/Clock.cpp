/*
 * Reads wall time from the system clock and elapsed time from the steady one, both in fractional
 * seconds.
 */
#include "base/Clock.h"

#include <chrono>

double SystemClock::now() const {
    return std::chrono::duration<double>(std::chrono::system_clock::now().time_since_epoch()).count();
}

double SystemClock::elapsed() const {
    return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count();
}
