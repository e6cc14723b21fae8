#include "base/Error.h"
#include "platform/net/Codec.h"
#include "support/SamplePackets.h"

namespace {

/// A body is either refused, or gives a packet that survives the way there and back unchanged.
void check(std::string_view body) {
    SC_SAMPLE packet;
    try {
        wire::packetIdOf(body);
        packet = wire::decodeBody<SC_SAMPLE>(body);
    } catch (const Error&) {
        return;
    }
    const std::string frame = wire::encodeFrame(packet);
    if (wire::encodeFrame(wire::decodeBody<SC_SAMPLE>(wire::bodyOf(frame))) != frame) std::abort();
}

}  // namespace

extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* data, std::size_t size) {
    const std::string_view bytes(reinterpret_cast<const char*>(data), size);
    // Behind a good beginning, so that the fuzzer spends its time on the fields.
    const std::string empty = wire::encodeFrame(SC_SAMPLE{});
    constexpr std::size_t kArrayAndNumber = 6;
    check(empty.substr(wire::kHeaderSize, kArrayAndNumber).append(bytes));

    wire::FrameReader frames;
    for (const std::string_view piece : {bytes.substr(0, size / 2), bytes.substr(size / 2)}) {
        frames.append(piece);
        while (const auto body = frames.next()) check(*body);
    }
    return 0;
}
