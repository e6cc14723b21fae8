#include <benchmark/benchmark.h>
#include <malloc.h>
#include <msgpack.hpp>

#include "standin/Server.h"
#include "support/SamplePackets.h"

namespace {

std::string bodyOf2000Records() {
    // Otherwise the allocator gives its pages back after each round, and page faults are what gets measured.
    mallopt(M_TRIM_THRESHOLD, 64 << 20);
    mallopt(M_MMAP_THRESHOLD, 16 << 20);
    SC_SAMPLE packet;
    for (int i = 0; i < 2000; ++i)
        packet.items.push_back({SampleId(std::to_string(7'000'000 + i)), i % 300, i * 1000, "Iron Halberd"});
    return wire::encodeFrame(packet).substr(wire::kHeaderSize);
}

/// The yardstick: `Decode2000Records` may cost three times as much.
void DecodeBareUnpack(benchmark::State& state) {
    const std::string body = bodyOf2000Records();
    for (auto _ : state) benchmark::DoNotOptimize(msgpack::unpack(body.data(), body.size()));
}
BENCHMARK(DecodeBareUnpack)->Unit(benchmark::kMicrosecond);

void Decode2000Records(benchmark::State& state) {
    const std::string body = bodyOf2000Records();
    for (auto _ : state) benchmark::DoNotOptimize(wire::decodeBody<SC_SAMPLE>(body));
}
BENCHMARK(Decode2000Records)->Unit(benchmark::kMicrosecond);

/// What the stand-in adds to every test of the client.
void StandInCreateAndEnter(benchmark::State& state) {
    const VirtualClock clock;
    standin::Script::ofGame();
    for (auto _ : state) {
        standin::Server server(clock);
        server.accept()->logIn("veteran");
        server.session().enter();
    }
}
BENCHMARK(StandInCreateAndEnter)->Unit(benchmark::kMicrosecond);

}  // namespace
