/*
 * Reads and writes values through untyped pointers, guided by a `TypeInfo`. Size and signedness
 * choose the C++ type for a number, while containers are reached through the function pointers
 * that `describe` filled in. The caller must pair each pointer with the `TypeInfo` of its type, as
 * nothing here can check that.
 */
#include "base/Fields.h"

#include <cstring>

namespace {

template <class T>
T load(const void* value) {
    T number;
    std::memcpy(&number, value, sizeof number);
    return number;
}

// Checks the range before narrowing: 300 for a `std::uint8_t` returns false and leaves the value
// as it was.
template <class T>
bool store(void* value, std::int64_t number) {
    if (!std::in_range<T>(number)) return false;
    const auto narrowed = static_cast<T>(number);
    std::memcpy(value, &narrowed, sizeof narrowed);
    return true;
}

}  // namespace

// Element 3 of a list with 8-byte elements lies 24 bytes after `data`. The index must be below
// `count`.
void* TypeInfo::elementAt(const void* container, std::size_t index) const {
    return static_cast<char*>(data(container)) + index * element().size;
}

// `insert` adds a row for an unknown key, so pass only keys that the map holds, such as those from
// `keys`.
const void* TypeInfo::elementWithKey(const void* map, int key) const {
    return insert(const_cast<void*>(map), key);
}

const FieldInfo* TypeInfo::findField(std::string_view name) const {
    const auto found = std::ranges::find(fields, name, &FieldInfo::name);
    return found == fields.end() ? nullptr : &*found;
}

// The byte 0xFF reads as -1 when signed and as 255 when not.
std::int64_t TypeInfo::readInteger(const void* value) const {
    switch (size) {
        case 1: return isSigned ? std::int64_t{load<std::int8_t>(value)} : load<std::uint8_t>(value);
        case 2: return isSigned ? std::int64_t{load<std::int16_t>(value)} : load<std::uint16_t>(value);
        case 4: return isSigned ? std::int64_t{load<std::int32_t>(value)} : load<std::uint32_t>(value);
        default: return load<std::int64_t>(value);
    }
}

bool TypeInfo::writeInteger(void* value, std::int64_t number) const {
    switch (size) {
        case 1: return isSigned ? store<std::int8_t>(value, number) : store<std::uint8_t>(value, number);
        case 2: return isSigned ? store<std::int16_t>(value, number) : store<std::uint16_t>(value, number);
        case 4: return isSigned ? store<std::int32_t>(value, number) : store<std::uint32_t>(value, number);
        default: return isSigned ? store<std::int64_t>(value, number) : store<std::uint64_t>(value, number);
    }
}

double TypeInfo::readReal(const void* value) const {
    return size == sizeof(float) ? load<float>(value) : load<double>(value);
}

void TypeInfo::writeReal(void* value, double number) const {
    if (size == sizeof(float))
        *static_cast<float*>(value) = static_cast<float>(number);
    else
        *static_cast<double*>(value) = number;
}

// Pairs the names, in order, with the fields: "id, default_" yields `id` and `default`. The names
// are views into the given text, which must outlive the result.
TypeInfo detail::describeRecord(std::size_t size, std::string_view names, std::initializer_list<FieldInfo> fields) {
    TypeInfo type{.kind = TypeInfo::Kind::Record, .size = size, .fields = fields};
    for (FieldInfo& field : type.fields) {
        names.remove_prefix(names.find_first_not_of(", "));
        field.name = names.substr(0, names.find_first_of(", "));
        // Must come before the underscore is dropped, or the leftover "_" would be taken for the
        // next name.
        names.remove_prefix(field.name.size());
        if (field.name.ends_with('_')) field.name.remove_suffix(1);
    }
    return type;
}
