/*
 * Wraps the standard shared and weak pointers so that a null dereference ends in `failNullRef`.
 * `->` does the check and `*` goes through it, while `get`, `shared` and the comparisons let null
 * pass. A `WeakRef` has to be locked into a `Ref` before use, and that `Ref` then keeps the object
 * alive.
 */
#pragma once

#include <concepts>
#include <memory>
#include <typeinfo>

[[noreturn]] void failNullRef();

/// A shared pointer that throws where a plain one would crash.
template <class T>
class Ref {
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(std::shared_ptr<T> pointer) : _pointer(std::move(pointer)) {}
    template <class U>
        requires std::convertible_to<U*, T*>
    Ref(Ref<U> other) : _pointer(std::move(other._pointer)) {}

    T* operator->() const {
        T* object = _pointer.get();
        if (!object) [[unlikely]]
            failNullRef();
        return object;
    }
    T& operator*() const { return *operator->(); }
    T* get() const { return _pointer.get(); }
    const std::shared_ptr<T>& shared() const { return _pointer; }
    explicit operator bool() const { return _pointer.get() != nullptr; }

    /// The same object as a `U`, or null when it is none.
    template <class U>
    Ref<U> as() const {
        return std::dynamic_pointer_cast<U>(_pointer);
    }

    // Compares identity, not content: two refs are equal when they point to the same object or are
    // both null.
    template <class U>
    bool operator==(const Ref<U>& other) const {
        return get() == other.get();
    }
    bool operator==(std::nullptr_t) const { return get() == nullptr; }

private:
    // Lets the converting constructor move the pointer out of a `Ref` of another type.
    template <class>
    friend class Ref;
    std::shared_ptr<T> _pointer;
};

/// Refers to an object without keeping it alive.
template <class T>
class WeakRef {
public:
    WeakRef() = default;
    WeakRef(const Ref<T>& ref) : _pointer(ref.shared()) {}
    template <class U>
        requires std::convertible_to<U*, T*>
    WeakRef(const Ref<U>& ref) : _pointer(ref.shared()) {}

    // Gives a null ref once the object is gone, so test the result rather than call `expired`
    // first.
    Ref<T> lock() const { return _pointer.lock(); }
    bool expired() const { return _pointer.expired(); }

private:
    std::weak_ptr<T> _pointer;
};

// The shared owner exists only after the constructor of `T` has returned, which is why an `Object`
// cannot bind callbacks in its constructor.
template <class T, class... Args>
Ref<T> make(Args&&... args) {
    return std::make_shared<T>(std::forward<Args>(args)...);
}
