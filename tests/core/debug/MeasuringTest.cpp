/*
 * Checks the two measuring tools, Memdetect and the profiler, by the CSV reports they write. Heap
 * size and time are both faked, the first by FakeHeap and the second by a virtual clock, so the
 * figures can be compared exactly.
 */
#include <unistd.h>

#include "base/Clock.h"
#include "base/Log.h"
#include "base/Text.h"
#include "core/debug/DebugInterface.h"
#include "core/debug/Memdetect.h"
#include "platform/device/FileUtils.h"

namespace {

struct FakeHeap : LazyService<FakeHeap> {
    std::int64_t bytes = 0;
};

struct MeasuringTest : testing::Test {
    ~MeasuringTest() override { std::filesystem::remove(file); }

    Context context;
    // The process id keeps test processes running side by side from sharing a report.
    std::filesystem::path file = fmt::format("{}report-{}.csv", testing::TempDir(), getpid());
};

}  // namespace

TEST_F(MeasuringTest, GrowthIsChargedToThePointBeforeIt) {
    std::string logged;
    context.emplace<Logger>().sink = [&](LogLevel, std::string_view line) { logged = line; };
    auto& memdetect = context.emplace<Memdetect>([] { return FakeHeap::get().bytes; });
    memdetect.StartRecordAlloc();
    DebugFrame frame;
    // The heap goes 2, 6, 3, 6 K. The first two steps are counted, 6 K in 2 records; the last only
    // returns to a level already reached and adds nothing. The expected key finds the loop's first
    // point by __LINE__ - 4, so keep the distance between them.
    for (const int kilobytes : {2, 4, -3, 3}) {
        frame.point();
        FakeHeap::get().bytes += kilobytes * 1024;
        frame.point();
    }
    const std::string key = fmt::format("tests/core/debug/MeasuringTest.cpp__{}", __LINE__ - 4);
    // /dev/null is no directory, so this open fails. The records must survive the failure for the
    // second dump to write them.
    memdetect.StopRecordAllocAndDumpStat("/dev/null/report.csv");
    EXPECT_EQ(logged, "can't open file:/dev/null/report.csv");
    memdetect.StopRecordAllocAndDumpStat(file);
    EXPECT_EQ(readFile(file), "fileLine, count, mem K, avg K\n" + key + ", 2, 6.000000, 3.000000\n");
}

TEST_F(MeasuringTest, FramesAreSummedOnlyWhileTheProfilerRuns) {
    auto& clock = context.emplace<Clock, VirtualClock>();
    const auto spend = [&](const char* name, double seconds) {
        const ProfileFrame frame(name);
        clock.advance(seconds);
    };
    spend("early", 1);
    Profiler::get().start();
    spend("draw", 0.001);
    spend("load", 0.002);
    spend("load", 0.004);
    Profiler::get().stop();
    spend("late", 1);
    Profiler::get().save(file);
    // Rows are ordered by total time, not by first use: load (2 + 4 ms) comes before draw (1 ms).
    EXPECT_THAT(splitAny(readFile(file).value(), "\n"),
                testing::ElementsAre("frame, count, total ms, avg ms, max ms", "load, 2, 6.000, 3.000, 4.000",
                                     "draw, 1, 1.000, 1.000, 1.000"));
}
