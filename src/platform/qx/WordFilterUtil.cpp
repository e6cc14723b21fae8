/*
 * Masks listed words in a text. Loading takes the list through the content cache, lower-cased and
 * sorted by splitList. filter then walks a lower-case copy of the text character by character,
 * asks longestWordAt for a match at each place and builds the result from the original. With no
 * list loaded the text comes back unchanged, with no hits.
 */
#include "platform/qx/WordFilterUtil.h"

#include <algorithm>

#include "base/ContentCache.h"
#include "base/Error.h"
#include "base/Text.h"
#include "base/Utf8.h"
#include "platform/device/FileUtils.h"

namespace qx {
namespace {

using Words = std::vector<std::string>;

Words splitList(std::string_view list, char separator) {
    constexpr std::string_view kByteOrderMark = "\xEF\xBB\xBF";
    if (list.starts_with(kByteOrderMark)) list.remove_prefix(kByteOrderMark.size());
    Words words;
    for (const std::string& entry : split(list, {&separator, 1}))
        if (const std::string_view word = trim(entry); !word.empty()) words.push_back(toLower(word));
    std::ranges::sort(words);
    return words;
}

/// The length in bytes of the longest word that the text begins with; 0 when there is none.
std::size_t longestWordAt(const Words& words, std::string_view text) {
    std::size_t longest = 0;
    auto candidate = words.begin();
    for (std::size_t length = 1; length <= text.size(); ++length) {
        const std::string_view prefix = text.substr(0, length);
        // A longer prefix never sorts before a shorter one, so the search goes on from the last
        // candidate. With "ab" and "abcd" listed, "abcx" gives 2.
        candidate = std::lower_bound(candidate, words.end(), prefix);
        if (candidate == words.end() || !candidate->starts_with(prefix)) break;
        if (candidate->size() == length) longest = length;
    }
    return longest;
}

}  // namespace

void WordFilterUtil::loadKeywordsFromFile(std::string_view path, char separator) {
    const FileUtils& files = FileUtils::get();
    const auto file = files.resolve(path);
    require(file, "no word list {}", path);
    // The separator belongs in the key, as it decides which words the same file yields.
    _words = ContentCache::get().load<Words>(file->string() + separator,
                                             [&] { return splitList(files.read(path), separator); });
}

WordFilterUtil::Result WordFilterUtil::filter(std::string_view text) const {
    if (!_words) return {std::string(text)};
    const std::string lower = toLower(text);
    Result result;
    std::size_t maskedUntil = 0;
    for (std::string_view rest = lower; !rest.empty();) {
        const std::size_t offset = lower.size() - rest.size();
        const std::size_t length = longestWordAt(*_words, rest);
        // A match inside the masked stretch is no new hit, one reaching past it is: "abc" and
        // "bcd" in "abcd" make two hits and four stars.
        if (length > 0 && offset + length > maskedUntil) {
            maskedUntil = offset + length;
            ++result.hits;
        }
        utf8::next(rest);
        // Offsets from the lower-case copy cut the original, so toLower must keep the byte length.
        result.text += offset < maskedUntil ? "*" : text.substr(offset, lower.size() - rest.size() - offset);
    }
    return result;
}

}  // namespace qx
