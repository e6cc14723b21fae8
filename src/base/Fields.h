#pragma once

#include <cstdint>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "base/Ids.h"

/// Names the fields of a struct, once, for the packet codec, the table loader, JSON, the debug print and the fuzzer.
/// Leaving one out does not compile. A trailing underscore (`default_`) is not part of a field's name in data.
#define FIELDS(...)                                                                                   \
    static constexpr std::string_view kFieldNames = #__VA_ARGS__;                                     \
    template <class Visitor>                                                                          \
    void visitFields(Visitor&& visitor_) {                                                            \
        __VA_OPT__({ [[maybe_unused]] auto& [__VA_ARGS__] = *this; })                                 \
        static_assert(__VA_OPT__(true ||) sizeof(*this) == 1, "every field must be named in FIELDS"); \
        visitor_(__VA_ARGS__);                                                                        \
    }

/// A struct that travels to or from the game server. Its number is the feature's number * 1000 + n.
#define PACKET(Name, number, ...)                          \
    static constexpr std::string_view kPacketName = #Name; \
    static constexpr int kPacketId = number;               \
    FIELDS(__VA_ARGS__)

/// Parallel lists: one list per field of `Record` on the wire, a vector of records in code. It is as long as the first
/// list; a shorter list leaves its field unset.
template <class Record>
struct Columns : std::vector<Record> {
    using std::vector<Record>::vector;
    Columns(std::vector<Record> records) : std::vector<Record>(std::move(records)) {}
};

class Json;
struct TypeInfo;
/// Types refer to each other through functions, so that a record may hold a list of its own kind.
using TypeGetter = const TypeInfo& (*)();

struct FieldInfo {
    std::string_view name;
    std::size_t offset;
    TypeGetter type;

    void* in(void* record) const { return static_cast<char*>(record) + offset; }
    const void* in(const void* record) const { return static_cast<const char*>(record) + offset; }
};

/// Describes a type at run time, so that everything which walks data is one plain function and not a template.
struct TypeInfo {
    enum class Kind { Bool, Integer, Real, Text, Any, Optional, List, Columns, Map, Record };

    Kind kind;
    std::size_t size = 0;
    bool isSigned = true;
    /// Text: an `Id`, which peers may also write as a number.
    bool isId = false;
    /// Integer: the table that has a row under this key; `kLanguageTable` for a `TextId`.
    std::string_view refersTo;
    static constexpr std::string_view kLanguageTable = "language";

    /// Optional, List, Columns and Map. Map keys are `int`.
    TypeGetter element = nullptr;
    std::size_t (*count)(const void* container) = nullptr;
    /// Optional, List and Columns; their elements lie `element().size` apart, from `data`.
    void (*resize)(void* container, std::size_t count) = nullptr;
    void* (*data)(const void* container) = nullptr;
    void* (*insert)(void* map, int key) = nullptr;
    std::vector<int> (*keys)(const void* map) = nullptr;

    /// Record.
    std::vector<FieldInfo> fields;
    std::shared_ptr<void> (*create)() = nullptr;
    /// Record declared with PACKET.
    std::string_view packetName;
    int packetId = 0;

    void* elementAt(const void* container, std::size_t index) const;
    const void* elementWithKey(const void* map, int key) const;
    const FieldInfo* findField(std::string_view name) const;

    std::int64_t readInteger(const void* value) const;
    /// False, with the value untouched, when the number does not fit.
    bool writeInteger(void* value, std::int64_t number) const;
    double readReal(const void* value) const;
    void writeReal(void* value, double number) const;
};

template <class T>
concept HasFields = requires { T::kFieldNames; };
template <class T>
concept Packet = requires { T::kPacketId; };

template <class T>
const TypeInfo& typeOf();

namespace detail {

using Kind = TypeInfo::Kind;

TypeInfo describeRecord(std::size_t size, std::string_view names, std::initializer_list<FieldInfo> fields);

template <class T>
TypeInfo describe(T*) {
    if constexpr (std::is_same_v<T, bool>) {
        return {.kind = Kind::Bool, .size = 1};
    } else if constexpr (std::is_enum_v<T>) {
        return typeOf<std::underlying_type_t<T>>();
    } else if constexpr (std::is_integral_v<T>) {
        return {.kind = Kind::Integer, .size = sizeof(T), .isSigned = std::is_signed_v<T>};
    } else if constexpr (std::is_floating_point_v<T>) {
        return {.kind = Kind::Real, .size = sizeof(T)};
    } else if constexpr (std::is_same_v<T, std::string>) {
        return {.kind = Kind::Text, .size = sizeof(T)};
    } else if constexpr (std::is_same_v<T, Json>) {
        return {.kind = Kind::Any, .size = sizeof(T)};
    } else if constexpr (std::is_same_v<T, TextId>) {
        return {.kind = Kind::Integer, .size = sizeof(T), .refersTo = TypeInfo::kLanguageTable};
    } else {
        static_assert(HasFields<T>, "this type needs FIELDS");
        TypeInfo type;
        T sample{};
        sample.visitFields([&]<class... Field>(Field&... field) {
            [[maybe_unused]] const auto* start = reinterpret_cast<const char*>(&sample);
            type = describeRecord(
                sizeof(T), T::kFieldNames,
                {{{}, static_cast<std::size_t>(reinterpret_cast<const char*>(&field) - start), &typeOf<Field>}...});
        });
        type.create = [] {
            void (*release)(void*) = [](void* record) { delete static_cast<T*>(record); };
            return std::shared_ptr<void>(static_cast<void*>(new T{}), release);
        };
        if constexpr (Packet<T>) {
            type.packetName = T::kPacketName;
            type.packetId = T::kPacketId;
        }
        return type;
    }
}

template <FixedText Table>
TypeInfo describe(RowKey<Table>*) {
    return {.kind = Kind::Integer, .size = sizeof(int), .refersTo = Table.view()};
}

template <FixedText Name>
TypeInfo describe(Id<Name>*) {
    return {.kind = Kind::Text, .size = sizeof(std::string), .isId = true};
}

template <class T>
TypeInfo describe(std::optional<T>*) {
    using Box = std::optional<T>;
    return {.kind = Kind::Optional,
            .size = sizeof(Box),
            .element = &typeOf<T>,
            .count = [](const void* box) -> std::size_t { return static_cast<const Box*>(box)->has_value(); },
            .resize = [](void* box, std::size_t count) { *static_cast<Box*>(box) = count ? Box(T{}) : Box(); },
            .data = [](const void* box) -> void* { return const_cast<T*>(&**static_cast<const Box*>(box)); }};
}

template <class T>
TypeInfo describe(std::vector<T>*) {
    static_assert(!std::is_same_v<T, bool>, "a list of switches is a list of int");
    using Vector = std::vector<T>;
    return {.kind = Kind::List,
            .size = sizeof(Vector),
            .element = &typeOf<T>,
            .count = [](const void* list) { return static_cast<const Vector*>(list)->size(); },
            .resize = [](void* list, std::size_t count) { static_cast<Vector*>(list)->resize(count); },
            .data = [](const void* list) -> void* { return const_cast<T*>(static_cast<const Vector*>(list)->data()); }};
}

template <HasFields T>
TypeInfo describe(Columns<T>*) {
    TypeInfo type = typeOf<std::vector<T>>();
    type.kind = Kind::Columns;
    return type;
}

template <class T>
TypeInfo describe(std::map<int, T>*) {
    using Rows = std::map<int, T>;
    return {.kind = Kind::Map,
            .size = sizeof(Rows),
            .element = &typeOf<T>,
            .count = [](const void* map) { return static_cast<const Rows*>(map)->size(); },
            .insert = [](void* map, int key) -> void* { return &(*static_cast<Rows*>(map))[key]; },
            .keys =
                [](const void* map) {
                    std::vector<int> keys;
                    for (const auto& entry : *static_cast<const Rows*>(map)) keys.push_back(entry.first);
                    return keys;
                }};
}

}  // namespace detail

template <class T>
const TypeInfo& typeOf() {
    static const TypeInfo type = detail::describe(static_cast<T*>(nullptr));
    return type;
}
