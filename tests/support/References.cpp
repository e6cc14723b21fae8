/*
 * Reads every config table and walks its rows by their TypeInfo, passing on each integer that
 * names a table it refers to. Keys are not filtered, so `look` gets 0 as well.
 */
#include "support/References.h"

#include "base/Log.h"
#include "core/config/ConfigManager.h"

namespace {

using Kind = TypeInfo::Kind;
using Look = std::function<void(std::string_view, int, const std::string&)>;

void follow(const TypeInfo& type, const void* value, const std::string& place, const Look& look) {
    if (type.kind == Kind::Integer && !type.refersTo.empty()) {
        look(type.refersTo, static_cast<int>(type.readInteger(value)), place);
    } else if (type.kind == Kind::Record) {
        // Only fields extend the place; list indexes and map keys do not. An `id` in the list
        // `items` of row 12 of table `T` is reported as `T[12].items.id`.
        for (const FieldInfo& field : type.fields)
            follow(field.type(), field.in(value), fmt::format("{}.{}", place, field.name), look);
    } else if (type.kind == Kind::Map) {
        for (const int key : type.keys(value)) follow(type.element(), type.elementWithKey(value, key), place, look);
    } else if (type.element) {
        for (std::size_t i = 0; i < type.count(value); ++i)
            follow(type.element(), type.elementAt(value, i), place, look);
    }
}

}  // namespace

void forEachReference(const Look& look) {
    for (const auto& entry : ConfigTables::get().getTypes()) {
        // Guards each table separately, so one that fails to load does not stop the rest.
        guard([&] {
            const ConfigTableData table = ConfigTables::read(entry.second, true);
            const TypeInfo& row = entry.second.listType().element();
            // The rows lie one after another, `row.size` bytes apart, in the order of `keys`.
            for (std::size_t i = 0; i < table.keys.size(); ++i)
                follow(row, static_cast<const char*>(table.rows.get()) + i * row.size,
                       fmt::format("{}[{}]", entry.second.name, table.keys[i]), look);
        });
    }
}
