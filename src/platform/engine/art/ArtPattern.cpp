/*
 * Matches paths against patterns with wildcards, and fills replacements into text. A match hands
 * back one captured string for each wildcard, in pattern order. Matcher compares literals in a
 * loop and calls itself after each wildcard. It remembers the places it has tried, so one object
 * serves a single pattern and path.
 */
#include "platform/engine/art/ArtRules.h"

namespace {

/// Gives each wildcard the longest run with which the rest still matches.
class Matcher {
public:
    // Both views only lose characters at the front, so their two lengths are enough to name a
    // place.
    Matcher(std::string_view pattern, std::string_view path)
        : _stride(path.size() + 1), _tried((pattern.size() + 1) * _stride) {}

    bool matchFrom(std::string_view pattern, std::string_view path) {
        for (; !pattern.empty() && pattern[0] != '*' && pattern[0] != '#'; pattern.remove_prefix(1)) {
            if (!path.starts_with(pattern[0])) return false;
            path.remove_prefix(1);
        }
        if (pattern.empty()) return path.empty();
        // A second try from the same two places would fail again; without this, each wildcard doubles the time.
        auto isTried = _tried[pattern.size() * _stride + path.size()];
        if (isTried) return false;
        isTried = true;

        const bool digits = pattern[0] == '#', anything = pattern.starts_with("**");
        const std::size_t stop = digits ? path.find_first_not_of("0123456789") : anything ? path.npos : path.find('/');
        pattern.remove_prefix(anything ? 2 : 1);
        for (auto length = std::ptrdiff_t(std::min(stop, path.size())); length >= (digits ? 1 : 0); --length) {
            if (!matchFrom(pattern, path.substr(length))) continue;
            // Runs as the calls return, last wildcard first, so inserting at the front gives
            // pattern order.
            captures.emplace(captures.begin(), path.substr(0, length));
            return true;
        }
        return false;
    }

    std::vector<std::string> captures;

private:
    std::size_t _stride;
    std::vector<bool> _tried;
};

}  // namespace

std::optional<std::vector<std::string>> matchArtPattern(std::string_view pattern, std::string_view path) {
    Matcher matcher(pattern, path);
    if (!matcher.matchFrom(pattern, path)) return std::nullopt;
    return std::move(matcher.captures);
}

std::string withReplacements(std::string_view text, const ArtReplacements& replacements) {
    if (replacements.empty()) return std::string(text);
    std::string result;
    while (!text.empty()) {
        const auto found = std::ranges::find_if(replacements, [&](const auto& pair) {
            // The test of the first character also keeps out an empty key, which would remove
            // nothing and loop for ever.
            return pair.first.starts_with(text[0]) && text.starts_with(pair.first);
        });
        if (found == replacements.end())
            result += text[0];
        else
            result += found->second;
        // Text that was put in is not searched again, so two colours can be swapped.
        text.remove_prefix(found == replacements.end() ? 1 : found->first.size());
    }
    return result;
}
