#pragma once

#include <cstdint>
#include <string_view>
#include <vector>

namespace wire {

/// One MessagePack value. The tokens of an array's elements, or of a map's keys and values, follow its own.
struct Token {
    enum class Kind : std::uint8_t { Nil, Bool, Integer, Real, Text, Array, Map, Broken };

    Kind kind = Kind::Nil;
    /// The bytes of a text, the elements of an array, the entries of a map.
    std::uint32_t size = 0;
    union {
        std::int64_t integer = 0;
        double real;
        /// Points into the body; for `Broken`, at the reason.
        const char* text;
    };
};

/// Reads up to `limit` values. The last token is always `Broken`: it stands where the body ends or goes wrong, so that
/// whoever runs into it can tell in which field. Memory grows with the bytes read, never with a length they claim.
std::vector<Token> tokenize(std::string_view body, std::size_t limit = SIZE_MAX);

}  // namespace wire
