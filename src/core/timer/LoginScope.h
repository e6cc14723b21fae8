#pragma once

#include "base/Context.h"
#include "base/Object.h"

/// Knows the present login: an object that is destroyed when the player goes back to the login screen. `Timer`,
/// `TimerManager` and `Async` hold every call to it, so that what one account began never strikes the next.
class LoginScope : public LazyService<LoginScope> {
public:
    Object& getLogin() const { return *_login; }

    /// Ends the login and begins the next.
    void renew();
    /// Runs what belongs to a login that has ended: the calls that it delays never run.
    void runAsEnded(const Callback<>& function);

private:
    Ref<Object> _login = make<Object>();
};

/// For an answer from elsewhere, such as a payment order, that must not reach the next account:
/// `thisLogin().whileAlive([...] { ... })`.
inline Object& thisLogin() {
    return LoginScope::get().getLogin();
}
