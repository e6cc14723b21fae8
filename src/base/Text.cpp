/*
 * Converts numbers to and from text, and cuts, joins and fills in strings without asking the
 * locale. The three public parsers share one template that trims first and accepts a text only
 * when all of it is a number. `replaceAll` is a `split` followed by a `join`, so it takes its edge
 * cases from them. Views that come in are only read; `trim` returns a part of its argument, which
 * must outlive the result.
 */
#include "base/Text.h"

#include <charconv>
#include <cmath>

#include <fmt/format.h>

namespace {

constexpr auto kNowhere = std::string_view::npos;

template <class Number>
std::optional<Number> parse(std::string_view text) {
    text = trim(text);
    // `from_chars` takes no plus sign, so one is dropped: "+5" gives 5. "+-5" keeps its plus and
    // fails, where dropping it would have given -5.
    if (text.starts_with('+') && !text.starts_with("+-")) text.remove_prefix(1);
    Number number{};
    const char* end = text.data() + text.size();
    const auto [stop, error] = std::from_chars(text.data(), end, number);
    // An empty text or an overflow sets `error`; "12a" stops early, at the "a".
    if (error != std::errc() || stop != end) return std::nullopt;
    return number;
}

}  // namespace

std::string toText(double number) {
    // Fourteen digits hide binary rounding: 0.1 + 0.2 gives "0.3".
    return number == 0 ? "0" : fmt::format("{:.14g}", number);  // never "-0"
}

std::optional<double> parseNumber(std::string_view text) {
    const auto number = parse<double>(text);
    // `from_chars` also reads "inf" and "nan", which are turned away here.
    return number && std::isfinite(*number) ? number : std::nullopt;
}

std::optional<std::int64_t> parseInteger(std::string_view text) {
    return parse<std::int64_t>(text);
}

std::optional<int> parseInt(std::string_view text) {
    return parse<int>(text);
}

std::vector<std::string> split(std::string_view text, std::string_view separator, int maxPieces) {
    std::vector<std::string> pieces;
    while (true) {
        const std::size_t end = separator.empty() ? kNowhere : text.find(separator);
        pieces.emplace_back(text.substr(0, end));
        // The size is at least 1 here, so a limit of 0 or less never matches. With a limit of 2,
        // "a&b&c" gives a and b.
        if (end == kNowhere || std::ssize(pieces) == maxPieces) return pieces;
        text.remove_prefix(end + separator.size());
    }
}

std::vector<std::string> splitAny(std::string_view text, std::string_view separators) {
    std::vector<std::string> pieces;
    for (std::size_t start = text.find_first_not_of(separators); start != kNowhere;) {
        const std::size_t end = text.find_first_of(separators, start);
        pieces.emplace_back(text.substr(start, end - start));
        // After the last piece `end` is `kNowhere`; the search from there finds nothing and the
        // loop ends.
        start = text.find_first_not_of(separators, end);
    }
    return pieces;
}

std::string join(const std::vector<std::string>& pieces, std::string_view separator) {
    return fmt::to_string(fmt::join(pieces, separator));
}

std::string_view trim(std::string_view text) {
    constexpr std::string_view kBlanks = " \t\r\n\f\v";
    const std::size_t first = text.find_first_not_of(kBlanks);
    return first == kNowhere ? text.substr(0, 0) : text.substr(first, text.find_last_not_of(kBlanks) - first + 1);
}

bool containsText(std::string_view text, std::string_view part) {
    return text.find(part) != kNowhere;
}

std::string replaceAll(std::string_view text, std::string_view part, std::string_view replacement) {
    // An empty `part` makes `split` return the whole text as one piece, so it comes back
    // unchanged.
    return join(split(text, part), replacement);
}

std::string replaceFirst(std::string_view text, std::string_view part, std::string_view replacement) {
    std::string result(text);
    const std::size_t start = text.find(part);
    if (start != kNowhere && !part.empty()) result.replace(start, part.size(), replacement);
    return result;
}

std::string fillPlaceholders(std::string_view pattern,
                             const std::function<const std::string*(std::string_view)>& valueOf) {
    std::string result;
    for (std::size_t open; (open = pattern.find('{')) != kNowhere;) {
        result += pattern.substr(0, open);
        pattern.remove_prefix(open);
        std::size_t end = 1;
        while (end < pattern.size() && isAsciiAlnum(pattern[end])) ++end;
        const bool isPlaceholder = end > 1 && pattern.substr(end, 1) == "}";
        const std::string* value = isPlaceholder ? valueOf(pattern.substr(1, end - 1)) : nullptr;
        result += value ? std::string_view(*value) : "{";
        // Without a value only the brace is passed on and the search resumes right behind it. With
        // "7" for hp, "{{hp}" gives "{7".
        pattern.remove_prefix(value ? end + 1 : 1);
    }
    result += pattern;
    return result;
}

std::string toLower(std::string_view text) {
    std::string result(text);
    for (char& c : result)
        if (c >= 'A' && c <= 'Z') c += 'a' - 'A';
    return result;
}
