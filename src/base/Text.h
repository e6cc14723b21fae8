#pragma once

#include <concepts>
#include <cstdint>
#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

/// A number as players see it: up to 14 significant digits, and no decimal point when it is whole.
std::string toText(double number);
/// A whole number keeps all of its digits.
template <std::integral Integer>
std::string toText(Integer number) {
    return std::to_string(number);
}

/// The finite decimal number that the whole text holds, blanks around it aside.
std::optional<double> parseNumber(std::string_view text);
/// The same for a whole number; nothing when it has a fraction or does not fit.
std::optional<std::int64_t> parseInteger(std::string_view text);
std::optional<int> parseInt(std::string_view text);

/// Cuts at each `separator` and keeps empty pieces: "a&b&" gives a, b and "". What lies past `maxPieces` is dropped;
/// below 1 there is no limit.
std::vector<std::string> split(std::string_view text, std::string_view separator, int maxPieces = 0);
/// Cuts at any of the `separators` and drops empty pieces: ",a,,b" gives a and b.
std::vector<std::string> splitAny(std::string_view text, std::string_view separators);
std::string join(const std::vector<std::string>& pieces, std::string_view separator);

/// Without white space at either end.
std::string_view trim(std::string_view text);
bool containsText(std::string_view text, std::string_view part);
std::string replaceAll(std::string_view text, std::string_view part, std::string_view replacement);
std::string replaceFirst(std::string_view text, std::string_view part, std::string_view replacement);
/// Replaces each "{name}" of ASCII letters and digits for which `valueOf` gives a text; any other stays. What was put
/// in is not looked at again.
std::string fillPlaceholders(std::string_view pattern,
                             const std::function<const std::string*(std::string_view name)>& valueOf);

// These know ASCII only and never ask the locale.
std::string toLower(std::string_view text);
constexpr bool isAsciiDigit(char32_t c) {
    return c >= '0' && c <= '9';
}
constexpr bool isAsciiLetter(char32_t c) {
    return (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z');
}
constexpr bool isAsciiAlnum(char32_t c) {
    return isAsciiDigit(c) || isAsciiLetter(c);
}
