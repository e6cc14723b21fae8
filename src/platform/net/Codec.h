#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "base/Fields.h"

/// Packets as bytes; see docs/wire.md. A frame is the length and the body, a body is the MessagePack array.
namespace wire {

inline constexpr std::size_t kHeaderSize = 4;
inline constexpr std::size_t kMaxBodySize = 4 << 20;

std::string encodeFrame(const TypeInfo& type, const void* packet);
std::string encodeFrame(const Packet auto& packet) {
    return encodeFrame(typeOf<std::remove_cvref_t<decltype(packet)>>(), &packet);
}
inline std::string_view bodyOf(std::string_view frame) {
    return frame.substr(kHeaderSize);
}

/// Throws when the body does not begin with a packet number.
int packetIdOf(std::string_view body);
/// Fills a packet that holds its defaults. Throws an error that names the packet and the field.
void decodeBody(std::string_view body, const TypeInfo& type, void* packet);
template <Packet T>
T decodeBody(std::string_view body) {
    T packet{};
    decodeBody(body, typeOf<T>(), &packet);
    return packet;
}

/// Cuts a stream of bytes into bodies.
class FrameReader {
public:
    void append(std::string_view bytes);
    /// The next body, once all of it has come.
    std::optional<std::string> next();
    /// An impossible length was read; nothing after it can be trusted.
    bool isBroken() const { return _broken; }

private:
    std::string _buffer;
    std::size_t _consumed = 0;
    bool _broken = false;
};

}  // namespace wire
