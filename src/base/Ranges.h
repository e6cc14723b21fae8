#pragma once

#include <algorithm>
#include <functional>
#include <optional>
#include <type_traits>
#include <utility>
#include <vector>

#include "base/Random.h"

// Shorthands over lists and maps. A `key`, `test` or `convert` is a function of the element or a pointer to one of its
// members (`&Row::id`, `&HeroVo::getLevel`), which also reaches through a `Ref`.

template <class Range>
using ElementOf = std::remove_cvref_t<decltype(*std::begin(std::declval<Range&>()))>;

template <class Range, class Value>
bool contains(const Range& range, const Value& value) {
    for (const auto& element : range)
        if (element == value) return true;
    return false;
}

/// The 0-based index of the first element equal to the value.
template <class Range, class Value>
std::optional<int> indexOf(const Range& range, const Value& value) {
    int index = 0;
    for (const auto& element : range) {
        if (element == value) return index;
        ++index;
    }
    return std::nullopt;
}

/// The first element that passes, or null. It points into the range, so a temporary one is refused.
template <class Range, class Test>
auto findIf(Range& range, Test test) -> decltype(&*std::begin(range)) {
    for (auto& element : range)
        if (std::invoke(test, element)) return &element;
    return nullptr;
}

/// The first element whose key equals the value, or null: `findBy(awards, &Award::tid, 3)`.
template <class Range, class Key, class Value>
auto findBy(Range& range, Key key, const Value& value) {
    return findIf(range, [&](const auto& element) { return std::invoke(key, element) == value; });
}

template <class Range, class Test>
std::vector<ElementOf<Range>> filtered(const Range& range, Test test) {
    std::vector<ElementOf<Range>> result;
    for (const auto& element : range)
        if (std::invoke(test, element)) result.push_back(element);
    return result;
}

template <class Range, class Convert>
auto mapped(const Range& range, Convert convert) {
    std::vector<std::remove_cvref_t<std::invoke_result_t<Convert&, const ElementOf<Range>&>>> result;
    for (const auto& element : range) result.push_back(std::invoke(convert, element));
    return result;
}

template <class Range, class Key>
auto sumOf(const Range& range, Key key) {
    decltype(+std::invoke(key, *std::begin(range))) sum{};
    for (const auto& element : range) sum += std::invoke(key, element);
    return sum;
}

/// Stable, smallest key first. For several criteria return a tuple, and negate a number to have it descend.
template <class List, class Key>
void sortBy(List& list, Key key) {
    std::stable_sort(list.begin(), list.end(),
                     [&](const auto& a, const auto& b) { return std::invoke(key, a) < std::invoke(key, b); });
}

/// Stable, largest key first.
template <class List, class Key>
void sortByDescending(List& list, Key key) {
    std::stable_sort(list.begin(), list.end(),
                     [&](const auto& a, const auto& b) { return std::invoke(key, b) < std::invoke(key, a); });
}

template <class List, class Key>
List sortedBy(List list, Key key) {
    sortBy(list, key);
    return list;
}

/// The value under a key, or null.
template <class Map, class Key>
auto findValue(Map& map, const Key& key) -> decltype(&map.begin()->second) {
    const auto entry = map.find(key);
    return entry == map.end() ? nullptr : &entry->second;
}

template <class Map, class Key>
typename Map::mapped_type getOr(const Map& map, const Key& key, typename Map::mapped_type fallback = {}) {
    const auto entry = map.find(key);
    return entry == map.end() ? fallback : entry->second;
}

template <class Map>
auto keysOf(const Map& map) {
    return mapped(map, &Map::value_type::first);
}

template <class Map>
auto valuesOf(const Map& map) {
    return mapped(map, &Map::value_type::second);
}

template <class T, class Range>
void appendAll(std::vector<T>& list, const Range& more) {
    list.insert(list.end(), std::begin(more), std::end(more));
}

/// A new list: the elements of `first`, then those of `second`.
template <class T, class Range>
std::vector<T> addRange(std::vector<T> first, const Range& second) {
    appendAll(first, second);
    return first;
}

/// Appends the value unless the list holds it; tells whether it did.
template <class T>
bool insertUnique(std::vector<T>& list, const std::type_identity_t<T>& value) {
    if (contains(list, value)) return false;
    list.push_back(value);
    return true;
}

/// Removes the first element that passes, where `std::erase_if` removes all; tells whether there was one.
template <class T, class Test>
bool eraseFirstIf(std::vector<T>& list, Test test) {
    const T* element = findIf(list, test);
    if (element) list.erase(list.begin() + (element - list.data()));
    return element != nullptr;
}

/// The elements in reverse order. They are moved out: the given list is left empty.
template <class T>
std::vector<T> reverseTable(std::vector<T>& list) {
    std::reverse(list.begin(), list.end());
    return std::exchange(list, {});
}

/// The elements at the 1-based positions `from` to `to`, as far as they exist. A `to` below `from` counts as `from`.
template <class T>
std::vector<T> subTable(const std::vector<T>& list, long long from, long long to) {
    const long long first = std::max(from, 1LL), last = std::min<long long>(std::max(from, to), std::ssize(list));
    if (first > last) return {};
    return {list.begin() + (first - 1), list.begin() + last};
}

/// Shuffles in place. Unlike `std::shuffle`, a seed gives the same order with every standard library.
template <class T>
void randSort(std::vector<T>& list) {
    for (int i = static_cast<int>(list.size()) - 1; i > 0; --i) std::swap(list[i], list[Random::get().between(0, i)]);
}
