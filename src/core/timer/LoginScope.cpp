/*
 * Swaps the login object to which delayed calls are bound, for good or while one function runs.
 */
#include "core/timer/LoginScope.h"

#include "base/Error.h"

void LoginScope::renew() {
    // The new login is in place before the old one is destroyed.
    std::exchange(_login, make<Object>())->destroy();
}

void LoginScope::runAsEnded(const Callback<>& function) {
    const Ref<Object> present = std::exchange(_login, make<Object>());
    _login->destroy();
    guard(function);
    _login = present;
}
