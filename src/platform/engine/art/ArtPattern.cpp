#include "platform/engine/art/ArtRules.h"

namespace {

bool matchFrom(std::string_view pattern, std::string_view path, std::vector<std::string>& captures) {
    const std::size_t wildcard = pattern.find_first_of("*#");
    if (wildcard == pattern.npos) return pattern == path;
    if (!path.starts_with(pattern.substr(0, wildcard))) return false;
    pattern.remove_prefix(wildcard);
    path.remove_prefix(wildcard);

    const bool digits = pattern[0] == '#', anything = pattern.starts_with("**");
    const std::size_t stop = digits ? path.find_first_not_of("0123456789") : anything ? path.npos : path.find('/');
    pattern.remove_prefix(anything ? 2 : 1);
    for (auto length = std::ptrdiff_t(std::min(stop, path.size())); length >= (digits ? 1 : 0); --length) {
        if (!matchFrom(pattern, path.substr(length), captures)) continue;
        captures.emplace(captures.begin(), path.substr(0, length));
        return true;
    }
    return false;
}

}  // namespace

std::optional<std::vector<std::string>> matchArtPattern(std::string_view pattern, std::string_view path) {
    std::vector<std::string> captures;
    if (!matchFrom(pattern, path, captures)) return std::nullopt;
    return captures;
}

std::string withReplacements(std::string_view text, const ArtReplacements& replacements) {
    if (replacements.empty()) return std::string(text);
    std::string result;
    while (!text.empty()) {
        const auto found = std::ranges::find_if(replacements, [&](const auto& pair) {
            return pair.first.starts_with(text[0]) && text.starts_with(pair.first);
        });
        if (found == replacements.end())
            result += text[0];
        else
            result += found->second;
        text.remove_prefix(found == replacements.end() ? 1 : found->first.size());
    }
    return result;
}
