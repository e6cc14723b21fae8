/*
 * Decodes and encodes UTF-8 one character at a time. `next` moves the caller's view forward, and
 * the other readers are loops over it, so they agree on what counts as one character. Because
 * `next` takes at least one byte, these loops end on malformed text too.
 */
#include "base/Utf8.h"

namespace utf8 {

char32_t next(std::string_view& text) {
    const auto lead = static_cast<unsigned char>(text.front());
    text.remove_prefix(1);
    if (lead < 0x80) return lead;
    const std::size_t tail = lead >= 0xF0 ? 3 : lead >= 0xE0 ? 2 : 1;
    // Here and below, a failure has consumed the lead byte alone, so the bytes after it are read
    // again as characters of their own.
    if (lead < 0xC0 || lead > 0xF4 || text.size() < tail) return kReplacement;

    // The mask keeps the payload of the lead byte: with a tail of 2 it is 0x0F.
    char32_t character = lead & (0x3F >> tail);
    for (const char byte : text.substr(0, tail)) {
        if ((byte & 0xC0) != 0x80) return kReplacement;
        character = character << 6 | (byte & 0x3F);
    }
    // The smallest value that needs each length. The bytes C0 80 decode to 0, below 0x80, and are
    // refused as overlong.
    constexpr char32_t kSmallest[] = {0, 0x80, 0x800, 0x10000};
    const bool isSurrogate = character >= 0xD800 && character <= 0xDFFF;
    if (character < kSmallest[tail] || character > 0x10FFFF || isSurrogate) return kReplacement;
    text.remove_prefix(tail);
    return character;
}

void append(std::string& text, char32_t character) {
    const int tail = character >= 0x10000 ? 3 : character >= 0x800 ? 2 : character >= 0x80 ? 1 : 0;
    constexpr unsigned char kLead[] = {0, 0xC0, 0xE0, 0xF0};
    // 0x20AC has a tail of 2: the lead is 0xE0 | 2 = E2, then 82 and AC follow.
    text += static_cast<char>(kLead[tail] | character >> (6 * tail));
    for (int i = tail - 1; i >= 0; --i) text += static_cast<char>(0x80 | (character >> (6 * i) & 0x3F));
}

std::size_t length(std::string_view text) {
    std::size_t count = 0;
    for (; !text.empty(); ++count) next(text);
    return count;
}

std::string_view substr(std::string_view text, std::size_t first, std::size_t count) {
    for (; first > 0 && !text.empty(); --first) next(text);
    std::string_view rest = text;
    for (; count > 0 && !rest.empty(); --count) next(rest);
    // `rest` is what remains behind the wanted characters, so the difference in size is their
    // length in bytes.
    return text.substr(0, text.size() - rest.size());
}

bool hasIdeographs(std::string_view text) {
    constexpr char32_t kFirst = 0x3400, kLast = 0x9FFF;
    while (!text.empty())
        if (const char32_t character = next(text); character >= kFirst && character <= kLast) return true;
    return false;
}

}  // namespace utf8
