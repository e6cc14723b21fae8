#pragma once

#include <initializer_list>
#include <vector>

#include "package/common/GameTypes.h"

/// Attribute values by id, walked in id order: `for (const auto [type, value] : attrs)`. An absent id counts as 0; one
/// that was added with 0 is listed. Values may carry fractions.
class AttrMap {
public:
    struct Entry {
        int type = 0;
        double value = 0;
        bool operator==(const Entry&) const = default;
    };

    AttrMap() = default;
    /// Both sum the values of equal ids.
    AttrMap(std::initializer_list<Entry> entries);
    explicit AttrMap(const AttrValues& values) { add(values); }

    double operator[](int type) const;
    bool contains(int type) const;

    void set(int type, double value) { entry(type) = value; }
    void add(int type, double value) { entry(type) += value; }
    void add(const AttrValue& attr) { add(attr.type, static_cast<double>(attr.value)); }
    void add(const AttrValues& values);
    void add(const AttrMap& other);

    void reserve(std::size_t count) { _entries.reserve(count); }
    std::size_t size() const { return _entries.size(); }
    bool empty() const { return _entries.empty(); }
    auto begin() const { return _entries.begin(); }
    auto end() const { return _entries.end(); }
    bool operator==(const AttrMap&) const = default;

    using value_type = Entry;
    using const_iterator = std::vector<Entry>::const_iterator;

private:
    double& entry(int type);

    std::vector<Entry> _entries;
};
