/*
 * Cuts a byte stream back into packet bodies by their length headers; used bytes stay in the
 * buffer until the next `append` removes them together.
 */
#include "platform/net/Codec.h"

void wire::FrameReader::append(std::string_view bytes) {
    _buffer.erase(0, std::exchange(_consumed, 0));
    if (!_broken) _buffer += bytes;
}

std::optional<std::string> wire::FrameReader::next() {
    const std::string_view rest = std::string_view(_buffer).substr(_consumed);
    if (rest.size() < kHeaderSize) return std::nullopt;
    std::size_t size = 0;
    for (const unsigned char byte : rest.substr(0, kHeaderSize)) size = size << 8 | byte;
    // A bad size leaves `_consumed` in place, so later calls meet the same header and stay broken.
    _broken = size == 0 || size > kMaxBodySize;
    if (_broken || rest.size() < kHeaderSize + size) return std::nullopt;
    _consumed += kHeaderSize + size;
    return std::string(rest.substr(kHeaderSize, size));
}
