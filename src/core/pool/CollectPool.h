#pragma once

#include <functional>
#include <optional>
#include <vector>

#include "base/Error.h"
#include "base/Ref.h"

/// Hands objects out again in place of making new ones, the most recently freed first. It owns only the free ones, so
/// an object that never comes back goes with its last reference.
template <class T>
class CollectPool {
public:
    using Visit = std::function<void(T&)>;

    CollectPool(std::function<Ref<T>()> create, Visit destroy, Visit reset, int reserve = 0)
        : _create(std::move(create)), _destroy(std::move(destroy)), _reset(std::move(reset)) {
        for (int i = 0; i < reserve; ++i) _free.push_back(grow());
    }

    Ref<T> create() {
        Ref<T> object;
        if (_free.empty()) {
            object = grow();
        } else {
            object = std::move(_free.back());
            _free.pop_back();
        }
        if (_trace)
            for (Item& item : _items)
                if (item.object.lock() == object) item.trace = StackTrace::here().toString();
        return object;
    }

    /// Exactly once for each hand-out.
    void free(Ref<T> object) {
        _reset(*object);
        _free.push_back(std::move(object));
    }

    /// Ends every object, those in use too.
    void clear() {
        foreachItem(_destroy);
        _items.clear();
        _free.clear();
    }

    /// Ends the free objects only.
    void purge() {
        for (const Ref<T>& object : std::exchange(_free, {})) _destroy(*object);
    }

    /// In the order of their creation.
    void foreachItem(const Visit& visit) const {
        for (const Item& item : std::vector(_items))
            if (const Ref<T> object = item.object.lock()) visit(*object);
    }

    /// Where each object was last handed out; "" for those handed out while tracing was off.
    std::vector<std::string> getTraces() const {
        std::vector<std::string> traces;
        for (const Item& item : _items)
            if (!item.object.expired()) traces.push_back(item.trace);
        return traces;
    }

    std::size_t getItemNum() const { return getTraces().size(); }
    std::size_t getFreeNum() const { return _free.size(); }
    void setTrace(bool on) { _trace = on; }

private:
    struct Item {
        WeakRef<T> object;
        std::string trace;
    };

    Ref<T> grow() {
        if (_items.size() == _items.capacity())
            std::erase_if(_items, [](const Item& item) { return item.object.expired(); });
        Ref<T> object = _create();
        _items.push_back({object});
        return object;
    }

    std::function<Ref<T>()> _create;
    Visit _destroy, _reset;
    std::vector<Item> _items;
    std::vector<Ref<T>> _free;
    bool _trace = false;
};
