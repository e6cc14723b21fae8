/*
 * Keeps attributes in a vector that is sorted by type and has one entry per type, so that lookups
 * are binary searches. `set` and `add` reach their value through `entry`, which alone inserts and
 * so keeps that order.
 */
#include "package/common/AttrMap.h"

namespace {

/// Most sources give a handful of attributes, which then cost one allocation.
constexpr std::size_t kUsualSize = 8;

auto firstNotBelow(auto& entries, int type) {
    return std::ranges::lower_bound(entries, type, {}, &AttrMap::Entry::type);
}

}  // namespace

AttrMap::AttrMap(std::initializer_list<Entry> entries) {
    for (const auto [type, value] : entries) add(type, value);
}

double AttrMap::operator[](int type) const {
    const auto found = firstNotBelow(_entries, type);
    return found != _entries.end() && found->type == type ? found->value : 0;
}

bool AttrMap::contains(int type) const {
    return std::ranges::binary_search(_entries, type, {}, &Entry::type);
}

void AttrMap::add(const AttrValues& values) {
    for (const AttrValue& attr : values) add(attr);
}

void AttrMap::add(const AttrMap& other) {
    for (const auto [type, value] : other) add(type, value);
}

double& AttrMap::entry(int type) {
    if (_entries.empty()) _entries.reserve(kUsualSize);
    // Types that arrive in ascending order are appended without a search. Past this line the last
    // type is not below `type`, so the search finds an entry and `found` can be dereferenced.
    if (_entries.empty() || _entries.back().type < type) return _entries.emplace_back(Entry{type}).value;
    const auto found = firstNotBelow(_entries, type);
    return (found->type == type ? found : _entries.insert(found, {type}))->value;
}
