#pragma once

#include <unordered_map>

#include "base/Ranges.h"
#include "base/Ref.h"

/// The records of one kind of thing that the player owns, in the order of arrival and by id.
///
/// A thing is the same record for as long as anybody holds it, also over a lost link: `clear` only takes the records
/// off the list, and `fill` finds those that are still held. So an open screen goes on with the record it was given.
/// What is offered to the player, such as goods and goals, does not belong here: OK buys what was shown, or nothing.
template <class Id, class Record>
class OwnedRecords {
public:
    const std::vector<Ref<Record>>& list() const { return _list; }
    /// Null when the player owns no such thing.
    Ref<Record> find(const Id& id) const { return getOr(_byId, id); }
    bool contains(const Id& id) const { return _byId.contains(id); }

    /// Lets `fillIn(record)` read what the server says of a thing, and lists the record unless that throws. A `Record`
    /// with marks that only the client sets has a `clearMarks`, which is called first when a record comes back.
    template <std::invocable<Record&> FillIn>
    void fill(const Id& id, FillIn fillIn) {
        Ref<Record> record = find(id);
        if (!record) record = findHeld(id);
        if (!record) record = make<Record>();
        fillIn(*record);
        // Filling may have called listeners, and they this.
        if (_byId.emplace(id, record).second) _list.push_back(record);
    }

    /// Gives the record that is no longer listed, or null.
    Ref<Record> remove(const Id& id) {
        const Ref<Record> record = find(id);
        if (!record) return nullptr;
        _byId.erase(id);
        std::erase(_list, record);
        forgetUnheld();
        _unlisted[id] = record;
        return record;
    }

    void clear() {
        for (const auto& [id, record] : _byId) _unlisted[id] = record;
        _byId.clear();
        _list.clear();
        forgetUnheld();
    }

private:
    Ref<Record> findHeld(const Id& id) const {
        const Ref<Record> record = getOr(_unlisted, id).lock();
        if constexpr (requires(Record& held) { held.clearMarks(); })
            if (record) record->clearMarks();
        return record;
    }

    void forgetUnheld() {
        std::erase_if(_unlisted, [](const auto& entry) { return entry.second.expired(); });
    }

    std::vector<Ref<Record>> _list;
    std::unordered_map<Id, Ref<Record>> _byId;
    /// Those taken off the list, which somebody may still hold.
    std::unordered_map<Id, WeakRef<Record>> _unlisted;
};
