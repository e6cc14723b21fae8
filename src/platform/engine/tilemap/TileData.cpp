/*
 * Turns the stored text of a map layer into cell numbers. readTileNumbers parses a plain list;
 * unpackTiles decodes base64, unpacks it if need be and joins every four bytes into a number.
 * Failures come out as an empty result, not as an exception.
 */
#include "platform/engine/tilemap/TileData.h"

#include <algorithm>
#include <charconv>
#include <string>

#include <openssl/evp.h>
#include <zlib.h>
#include <zstd.h>

#include "base/Text.h"

namespace {

constexpr std::string_view kBlanks = " \t\r\n";

using Bytes = std::vector<unsigned char>;

Bytes decodeBase64(std::string_view text) {
    std::string packed(text);
    std::erase_if(packed, [](char c) { return kBlanks.find(c) != kBlanks.npos; });
    Bytes bytes(packed.size() / 4 * 3);
    const int size = EVP_DecodeBlock(bytes.data(), reinterpret_cast<const unsigned char*>(packed.data()),
                                     static_cast<int>(packed.size()));
    // The decoder counts the padding as bytes.
    const auto padding = std::ranges::count(packed, '=');
    // The decoder gives -1 for malformed text, which ends as no bytes. "AQAAAA==" decodes to 6,
    // less 2 for the padding, which leaves the 4 bytes of the number 1.
    bytes.resize(static_cast<std::size_t>(std::max<std::ptrdiff_t>(0, size - padding)));
    return bytes;
}

/// Reads both of its formats.
std::size_t inflateInto(Bytes& target, Bytes& packed) {
    constexpr int kDetectFormat = 15 + 32;
    z_stream stream{};
    stream.next_in = packed.data();
    stream.avail_in = static_cast<uInt>(packed.size());
    stream.next_out = target.data();
    stream.avail_out = static_cast<uInt>(target.size());
    if (inflateInit2(&stream, kDetectFormat) != Z_OK) return 0;
    // One call must do it all, as the target already has the full size. A stream that is cut short
    // or holds more does not reach its end and counts as 0.
    const int result = inflate(&stream, Z_FINISH);
    inflateEnd(&stream);
    return result == Z_STREAM_END ? target.size() - stream.avail_out : 0;
}

Bytes unpack(Bytes packed, std::string_view compression, std::size_t size) {
    if (compression.empty()) return packed;
    Bytes bytes(size);
    const std::size_t written = compression == "zstd"
                                    ? ZSTD_decompress(bytes.data(), size, packed.data(), packed.size())
                                    : inflateInto(bytes, packed);
    // A zstd error code is a huge number, so this one comparison catches it along with a wrong
    // length.
    return written == size ? bytes : Bytes{};
}

}  // namespace

std::vector<std::uint32_t> readTileNumbers(std::string_view text) {
    std::vector<std::uint32_t> numbers;
    for (const std::string& piece : splitAny(text, ", \t\r\n")) {
        const char* end = piece.data() + piece.size();
        // One piece that is not a number to its end, such as "12x", discards the whole list.
        if (std::from_chars(piece.data(), end, numbers.emplace_back()).ptr != end) return {};
    }
    return numbers;
}

std::vector<std::uint32_t> unpackTiles(std::string_view base64, std::string_view compression, std::size_t count) {
    const Bytes bytes = unpack(decodeBase64(base64), compression, count * 4);
    std::vector<std::uint32_t> cells(bytes.size() / 4);
    // The lowest byte comes first, whatever the machine: 1, 2, 0, 0 make 1 + 2 * 256 = 513.
    for (std::size_t i = 0; i < cells.size() * 4; ++i) cells[i / 4] |= std::uint32_t(bytes[i]) << (i % 4 * 8);
    return cells;
}
