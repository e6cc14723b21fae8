/*
 * Times the decoding of one packet body with 2,000 records into structs, and compares it with
 * MessagePack's own unpacking of the same bytes. The goal is set on the ratio of the two, which
 * depends less on the speed of the machine than a time would.
 */
#include <malloc.h>
#include <msgpack.hpp>

#include "Bench.h"
#include "platform/net/Codec.h"
#include "support/SamplePackets.h"

namespace {

std::string bodyOf2000Records() {
    // Otherwise the allocator gives its pages back after each round, and page faults are what gets measured.
    mallopt(M_TRIM_THRESHOLD, 64 << 20);
    mallopt(M_MMAP_THRESHOLD, 16 << 20);
    SC_SAMPLE packet;
    for (int i = 0; i < 2000; ++i)
        packet.items.push_back({SampleId(std::to_string(7'000'000 + i)), i % 300, i * 1000, "Iron Halberd"});
    // The header is cut off because both decoders are given the body alone.
    return wire::encodeFrame(packet).substr(wire::kHeaderSize);
}

}  // namespace

BENCH(packets) {
    const std::string body = bodyOf2000Records();
    const Figures times = bestOf(3, [&] {
        return Figures{timeOf([&] { benchmark::DoNotOptimize(wire::decodeBody<SC_SAMPLE>(body)); }),
                       timeOf([&] { benchmark::DoNotOptimize(msgpack::unpack(body.data(), body.size())); })};
    });
    report("Decoding 2,000 records into structs", times[0], Unit::Us);
    report("  against MessagePack's bare unpack", times[0] / times[1], Unit::Times, atMost(3));
}
