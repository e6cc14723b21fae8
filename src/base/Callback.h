#pragma once

#include <memory>
#include <type_traits>

#include "base/Ref.h"

class Object;

/// Decides whether a stored function may still run, and keeps its owner alive while it does.
class CallbackOwner {
public:
    CallbackOwner() = default;
    static CallbackOwner strong(Object& owner);
    static CallbackOwner weak(Object& owner);

    /// The same, but over as well once `scope` is destroyed or gone.
    CallbackOwner within(Object& scope) const;

    /// False when a weakly held owner or the scope is gone or destroyed. Otherwise `lock` keeps the owner for the call.
    bool enter(std::shared_ptr<Object>& lock) const;

private:
    std::shared_ptr<Object> _strong;
    std::weak_ptr<Object> _weak, _scope;
    bool _isWeak = false, _isScoped = false;
};

/// A lambda that has said how long it may live; made by `bind`, `whileAlive` and `detached`.
template <class Function>
struct OwnedFunction {
    CallbackOwner owner;
    Function function;
};

/// For a lambda that captures only values.
template <class Function>
OwnedFunction<Function> detached(Function function) {
    return {{}, std::move(function)};
}

template <class Signature = void()>
class Callback;

/// A function handed to another object to be called later. It cannot be made from a bare lambda, so a captured `this`
/// never dangles. Calling an empty one does nothing. The lambda may leave out the arguments altogether.
template <class Result, class... Args>
class Callback<Result(Args...)> {
public:
    Callback() = default;
    Callback(std::nullptr_t) {}
    template <class Function>
        requires std::is_invocable_v<Function&, Args...> || std::is_invocable_v<Function&>
    Callback(OwnedFunction<Function> owned)
        : _owner(std::move(owned.owner)),
          _function(new Function(std::move(owned.function)), &destroy<Function>),
          _invoke(&invoke<Function>) {}

    explicit operator bool() const { return _function != nullptr; }

    Result operator()(Args... args) const {
        std::shared_ptr<Object> owner;
        if (!_function || !_owner.enter(owner)) return Result();
        const std::shared_ptr<void> function = _function;  // the call may overwrite or free this callback
        return _invoke(function.get(), std::forward<Args>(args)...);
    }

    /// Whether a call would reach the function.
    bool isAlive() const {
        std::shared_ptr<Object> owner;
        return _function && _owner.enter(owner);
    }
    const CallbackOwner& owner() const { return _owner; }
    /// The same function, which is skipped as well once `scope` is destroyed or gone.
    Callback within(Object& scope) const {
        Callback result = *this;
        result._owner = _owner.within(scope);
        return result;
    }

private:
    // Plain functions behind one shared_ptr<void>: a lambda costs the compiler far less than in a std::function.
    using Deleter = void (*)(void*);
    struct Storage : std::shared_ptr<void> {
        Storage() = default;
        Storage(void* function, Deleter deleter) : std::shared_ptr<void>(function, deleter) {}
    };

    template <class Function>
    static void destroy(void* function) {
        delete static_cast<Function*>(function);
    }

    template <class Function>
    static Result invoke(void* function, [[maybe_unused]] Args... args) {
        if constexpr (std::is_invocable_v<Function&, Args...>)
            return static_cast<Result>((*static_cast<Function*>(function))(std::forward<Args>(args)...));
        else
            return static_cast<Result>((*static_cast<Function*>(function))());
    }

    CallbackOwner _owner;
    Storage _function;
    Result (*_invoke)(void*, Args...) = nullptr;
};
