#pragma once

#include <algorithm>
#include <compare>
#include <cstdint>
#include <string>
#include <string_view>

#include <fmt/format.h>

/// Counts of items, currency, damage and the like.
using Amount = std::int64_t;

/// A text as a template argument.
template <std::size_t N>
struct FixedText {
    char text[N]{};
    constexpr FixedText(const char (&literal)[N]) { std::copy_n(literal, N, text); }
    constexpr std::string_view view() const { return {text, N - 1}; }
};

/// A row of the language tables; 0 is none. Give it a name: `constexpr TextId kGuildFull{125};`.
struct TextId {
    int value = 0;

    constexpr TextId() = default;
    constexpr explicit TextId(int id) : value(id) {}
    constexpr explicit operator bool() const { return value != 0; }
    auto operator<=>(const TextId&) const = default;
};

/// A whole number that is the key of a row of another table; 0 is none. It acts as an `int`, and the content sweep
/// checks that the row exists.
template <FixedText Table>
struct RowKey {
    int value = 0;

    constexpr RowKey() = default;
    constexpr RowKey(int key) : value(key) {}
    constexpr operator int() const { return value; }
};

/// A sound or a piece of music; 0 is silence.
using AudioId = RowKey<"audio">;

/// An id that the server hands out. Each kind is a type of its own: `using HeroId = Id<"hero">;`.
template <FixedText Kind>
struct Id {
    std::string value;

    Id() = default;
    explicit Id(std::string id) : value(std::move(id)) {}
    /// Peers write "none" as "" or as "0".
    explicit operator bool() const { return !value.empty() && value != "0"; }
    auto operator<=>(const Id&) const = default;
};

template <FixedText Kind>
struct std::hash<Id<Kind>> {
    std::size_t operator()(const Id<Kind>& id) const { return std::hash<std::string>{}(id.value); }
};

template <FixedText Kind>
struct fmt::formatter<Id<Kind>> : fmt::formatter<std::string_view> {
    auto format(const Id<Kind>& id, auto& context) const {
        return fmt::formatter<std::string_view>::format(id.value, context);
    }
};

template <FixedText Table>
struct fmt::formatter<RowKey<Table>> : fmt::formatter<int> {
    auto format(RowKey<Table> key, auto& context) const { return fmt::formatter<int>::format(key.value, context); }
};
