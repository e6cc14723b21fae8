#pragma once

#include <span>
#include <string_view>

#include "base/Fields.h"

[[noreturn]] void failMissingRow(std::string_view table, int key);

/// A row of a table, or none. Reading through a missing one throws an error that names table and key.
template <class Row>
class ConfigRow {
public:
    ConfigRow() = default;
    ConfigRow(const Row* row, std::string_view table, int key) : _row(row), _table(table), _key(key) {}

    explicit operator bool() const { return _row != nullptr; }
    const Row* operator->() const {
        if (!_row) [[unlikely]]
            failMissingRow(_table, _key);
        return _row;
    }
    const Row& operator*() const { return *operator->(); }
    const Row* get() const { return _row; }
    int key() const { return _key; }

private:
    const Row* _row = nullptr;
    std::string_view _table = "a table";
    int _key = 0;
};

/// The rows of a loaded table in key order, whatever their type. Immutable.
struct ConfigTableData {
    std::vector<int> keys;
    /// Points to the first row and owns them all.
    std::shared_ptr<const void> rows;

    /// The position of the key; -1 when it has no row.
    std::ptrdiff_t indexOf(int key) const;
};

/// A whole table; a cheap view. A walk gives `ConfigRow`s in key order.
template <class Row>
class ConfigTable {
public:
    class Iterator {
    public:
        using value_type = ConfigRow<Row>;
        using difference_type = std::ptrdiff_t;

        ConfigRow<Row> operator*() const { return {row, table, *key}; }
        Iterator& operator++() { return ++row, ++key, *this; }
        Iterator operator++(int) { return std::exchange(*this, {row + 1, key + 1, table}); }
        bool operator==(const Iterator& other) const { return key == other.key; }

        const Row* row = nullptr;
        const int* key = nullptr;
        std::string_view table;
    };

    ConfigTable(const ConfigTableData& data, std::string_view name) : _data(&data), _name(name) {}

    ConfigRow<Row> operator[](int key) const {
        const std::ptrdiff_t index = _data->indexOf(key);
        return {index < 0 ? nullptr : first() + index, _name, key};
    }

    /// The first row, in key order, that `matches(const Row&)`.
    template <class Predicate>
    ConfigRow<Row> findIf(Predicate matches) const {
        for (const ConfigRow<Row> row : *this)
            if (matches(*row)) return row;
        return {nullptr, _name, 0};
    }

    /// The row with the highest key.
    ConfigRow<Row> last() const { return (*this)[empty() ? 0 : _data->keys.back()]; }
    std::span<const Row> rows() const { return {first(), size()}; }
    std::span<const int> keys() const { return _data->keys; }
    std::size_t size() const { return _data->keys.size(); }
    bool empty() const { return size() == 0; }
    Iterator begin() const { return {first(), _data->keys.data(), _name}; }
    Iterator end() const { return {first() + size(), _data->keys.data() + size(), _name}; }

private:
    const Row* first() const { return static_cast<const Row*>(_data->rows.get()); }

    const ConfigTableData* _data;
    std::string_view _name;
};

/// Loads the table on first use. `name` must be a constant: the result is remembered under its address.
const ConfigTableData& findConfigTable(const std::string_view& name, const void* rowType);

template <class Row>
inline constexpr char kConfigRowTag = 0;

/// The getter of one table: `getItemConfig(tid)` is a row, `getItemConfig()` the whole table.
template <class Row>
struct ConfigGetter {
    std::string_view name;

    ConfigTable<Row> operator()() const { return {findConfigTable(name, &kConfigRowTag<Row>), name}; }
    ConfigRow<Row> operator()(int key) const { return (*this)()[key]; }
};

/// Declares `ConfigManager::getter` for "config/<name>": `TABLE(getItemConfig, "item_data", ItemCfg)`. The feature's
/// registration lists it in `addTables`.
#define TABLE(getter, name, ...)                             \
    namespace ConfigManager {                                \
    inline constexpr ConfigGetter<__VA_ARGS__> getter{name}; \
    }
