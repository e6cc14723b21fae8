/*
 * Splits UTF-8 text into characters in order to measure, count, cut, search, filter or mask it.
 * `StringToTable` is the splitter behind the width measure, the vertical layout, the character
 * search and the word filter. Counting steps through the lead bytes by itself, while cutting and
 * symbol filtering use the `utf8` helpers, so broken sequences are not treated alike everywhere.
 */
#include "base/Text.h"
#include "base/Utf8.h"
#include "core/utils/Utility.h"

namespace {

constexpr std::size_t kLongestWord = 15;

bool isContinuation(char byte) {
    // In UTF-8 every byte after a character's first has 10 as its top two bits.
    return (byte & 0xC0) == 0x80;
}

/// The listed words in the order in which they occur.
std::vector<std::string> findWords(std::string_view text, const std::set<std::string>& words) {
    const std::vector<std::string> characters = utility::StringToTable(text);
    std::vector<std::string> hits;
    for (std::size_t start = 0; start < characters.size(); ++start) {
        std::string candidate;
        const std::size_t limit = std::min(start + kLongestWord, characters.size());
        for (std::size_t end = start; end < limit; ++end) {
            candidate += characters[end];
            // The candidate grows by one character at a time, so the first match is the shortest
            // word from this start.
            if (!words.contains(candidate)) continue;
            hits.push_back(candidate);
            // The search resumes after the word, so hits never overlap: with "ab" and "bc" listed,
            // "abc" yields only "ab".
            start = end;
            break;
        }
    }
    return hits;
}

bool isPlainCharacter(char32_t c) {
    if (c < 0x800) return !(c >= 0x80 && c <= 0xBF) && !(c >= 0x480 && c <= 0x4BF);
    // The gaps matter for punctuation: the ideographic full stop U+3002 is dropped, while the
    // full-width comma U+FF0C is kept.
    return (c >= 0x4000 && c <= 0x9FFF) || (c >= 0xF000 && c <= 0xFFFF);
}

}  // namespace

namespace utility {

std::vector<std::string> StringToTable(std::string_view text) {
    std::vector<std::string> characters;
    while (!text.empty()) {
        // Starting at 1 makes each round consume something, even at a stray continuation byte.
        std::size_t length = 1;
        while (length < text.size() && isContinuation(text[length])) ++length;
        const unsigned char lead = text[0];
        // A run whose first byte cannot begin a character is dropped whole. The number of
        // continuation bytes is not compared with what the lead byte announces.
        if (lead < 0x80 || (lead >= 0xC2 && lead <= 0xF4)) characters.emplace_back(text.substr(0, length));
        text.remove_prefix(length);
    }
    return characters;
}

int GetUTFLenWithCount(std::string_view text, int width) {
    int bytes = 0, filled = 0;
    for (const std::string& character : StringToTable(text)) {
        bytes += character.size();
        filled += character.size() == 1 ? 1 : 2;
        // Tested after adding, so a wide character may overshoot: width 3 on two ideographs takes
        // both, 6 bytes and 4 columns.
        if (width >= 0 && filled >= width) break;
    }
    return bytes;
}

CharacterCounts countCharacters(std::string_view text) {
    CharacterCounts counts;
    for (std::size_t i = 0; i < text.size();) {
        const unsigned char lead = text[i];
        // Counting ends at a zero byte or at a byte that cannot lead a sequence of up to four;
        // what follows is not counted.
        if (lead == 0 || lead >= 0xF8) break;
        ++counts.characters;
        counts.digits += isAsciiDigit(lead);
        counts.letters += isAsciiLetter(lead);
        // The step relies on the lead byte alone, so a character cut off at the end still counts
        // as one.
        i += lead < 0x80 ? 1 : lead < 0xE0 ? 2 : lead < 0xF0 ? 3 : 4;
    }
    return counts;
}

int GetStringWordNum(std::string_view text) {
    return countCharacters(text).characters;
}

std::string GetMaxLenString(std::string_view text, int maxCharacters) {
    return std::string(utf8::substr(text, 0, std::max(maxCharacters, 0)));
}

std::string GetMaxLenStrWithDot(std::string_view text, int maxCharacters) {
    const std::string kept = GetMaxLenString(text, maxCharacters);
    // Comparing byte lengths is enough, because the kept text is shorter only if something was
    // cut.
    return kept.size() < text.size() ? kept + "..." : kept;
}

std::string convertCNStrVertical(std::string_view text) {
    return join(StringToTable(text), "\n");
}

bool findStrIsIncludeStr(std::string_view text, std::string_view characters) {
    for (const std::string& character : StringToTable(characters))
        if (containsText(text, character)) return true;
    return false;
}

std::string filter_spec_chars(std::string_view text) {
    std::string result;
    while (!text.empty()) {
        const char32_t character = utf8::next(text);
        // U+FFFD, the usual replacement character, lies within the last kept range, so the range
        // test alone would let it through.
        if (character != utf8::kReplacement && isPlainCharacter(character)) utf8::append(result, character);
    }
    return result;
}

MaskedText filterSensitiveWords(std::string_view text, const std::set<std::string>& words) {
    MaskedText masked{std::string(text)};
    // The words are found in the original text, so the asterisks put in cannot create or hide a
    // hit. A word that occurs twice is listed twice and counts as two hits.
    for (const std::string& word : findWords(text, words)) {
        masked.text = replaceAll(masked.text, word, "***");
        ++masked.hits;
    }
    return masked;
}

}  // namespace utility
