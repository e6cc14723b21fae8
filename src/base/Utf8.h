#pragma once

#include <string>
#include <string_view>

/// Texts are UTF-8. A character is one sequence; each byte that is not part of a valid one counts as a character too.
namespace utf8 {

inline constexpr char32_t kReplacement = 0xFFFD;

/// Takes the first character off a text that is not empty; an invalid byte gives `kReplacement`.
char32_t next(std::string_view& text);
void append(std::string& text, char32_t character);
std::size_t length(std::string_view text);
/// `count` characters from the 0-based character `first`, or as many as there are.
std::string_view substr(std::string_view text, std::size_t first, std::size_t count = std::string_view::npos);
/// Ideographs can be stacked in a column; the letters of an alphabet cannot.
bool hasIdeographs(std::string_view text);

}  // namespace utf8
