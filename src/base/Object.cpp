/*
 * Enters objects in the census that is in service when they are built, tears them down once, and
 * decides whether a callback may still run. Each object keeps its census alive, so the destructor
 * can strike it off even after the service has ended. Owners and scopes come from `owningPointer`,
 * which fails until a shared pointer holds the object.
 */
#include "base/Object.h"

#include "base/Context.h"
#include "base/Error.h"
#include "base/ObjectCensus.h"

void failNullRef() {
    fail("use of a null reference");
}

Object::Object() {
    ObjectCensus* census = ObjectCensus::tryGet();
    if (!census) return;
    _census = census->shared_from_this();
    _census->_objects.insert(this);
}

Object::~Object() {
    if (_census) _census->_objects.erase(this);
}

void Object::destroy() {
    // Set before the hook runs, so an `onDestroy` that calls `destroy` again returns at once.
    if (std::exchange(_destroyed, true)) return;
    // The hook may drop the last outside reference; this one holds the memory until it returns.
    const auto keepAlive = weak_from_this().lock();
    onDestroy();
}

std::shared_ptr<Object> Object::owningPointer() {
    auto pointer = weak_from_this().lock();
    if (!pointer) fail("{} has no owner yet: set-up that needs one belongs in a hook", typeName(typeid(*this)));
    return pointer;
}

CallbackOwner CallbackOwner::strong(Object& owner) {
    CallbackOwner result;
    result._strong = owner.owningPointer();
    return result;
}

CallbackOwner CallbackOwner::weak(Object& owner) {
    CallbackOwner result;
    result._weak = owner.owningPointer();
    result._isWeak = true;
    return result;
}

CallbackOwner CallbackOwner::within(Object& scope) const {
    CallbackOwner result = *this;
    result._scope = scope.owningPointer();
    result._isScoped = true;
    return result;
}

bool CallbackOwner::enter(std::shared_ptr<Object>& lock) const {
    if (_isScoped) {
        const auto scope = _scope.lock();
        if (!scope || scope->isDestroyed()) return false;
    }
    lock = _isWeak ? _weak.lock() : _strong;
    // A strong owner passes even when destroyed; only a weak one can refuse here.
    return !_isWeak || (lock && !lock->isDestroyed());
}
