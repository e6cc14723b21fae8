#pragma once

#include "base/Callback.h"
#include "base/Ref.h"

class ObjectCensus;

/// The root of whatever has an identity and hands out callbacks: nodes, views, controllers, models, components.
/// Objects come from `make` or a factory. `destroy()` tears one down; its memory goes with the last reference.
class Object : public std::enable_shared_from_this<Object> {
public:
    Object();
    Object(const Object&) : Object() {}
    // NOLINTNEXTLINE(bugprone-unhandled-self-assignment): nothing is assigned
    Object& operator=(const Object&) { return *this; }
    virtual ~Object();

    /// Runs `onDestroy` once; a second request does nothing.
    void destroy();
    bool isDestroyed() const { return _destroyed; }

    /// A callback that keeps this object alive, and so still runs safely after it was destroyed. For confirmations,
    /// game timers and the like.
    template <class Function>
    OwnedFunction<Function> bind(Function function) {
        return {CallbackOwner::strong(*this), std::move(function)};
    }

    /// A callback that is skipped once this object is destroyed or gone. For its own handlers, timers and actions.
    template <class Function>
    OwnedFunction<Function> whileAlive(Function function) {
        return {CallbackOwner::weak(*this), std::move(function)};
    }

    /// The reference that owns this object. Not yet available in a constructor.
    std::shared_ptr<Object> owningPointer();

protected:
    virtual void onDestroy() {}

private:
    std::shared_ptr<ObjectCensus> _census;
    bool _destroyed = false;
};

template <std::derived_from<Object> T>
Ref<T> refOf(T& object) {
    return std::static_pointer_cast<T>(object.owningPointer());
}
