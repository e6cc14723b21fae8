/*
 * Adds up timings by frame name and writes them as a table. A `ProfileFrame` takes the time when
 * built and passes the difference to `record` when destroyed. `stop` leaves the totals in place,
 * so they can be saved afterwards.
 */
#include "core/debug/Profiler.h"

#include "base/Clock.h"
#include "base/Log.h"
#include "base/Ranges.h"
#include "base/Text.h"
#include "platform/device/FileUtils.h"

namespace {

Profiler* runningProfiler() {
    Profiler* profiler = Profiler::tryGet();
    return profiler && profiler->isRunning() ? profiler : nullptr;
}

}  // namespace

void Profiler::start() {
    _frames.clear();
    _running = true;
}

void Profiler::record(const std::string& name, double seconds) {
    Totals& totals = _frames[name];
    ++totals.count;
    totals.seconds += seconds;
    totals.longest = std::max(totals.longest, seconds);
}

bool Profiler::save(const std::filesystem::path& path) const {
    std::vector<std::pair<std::string, Totals>> frames(_frames.begin(), _frames.end());
    sortByDescending(frames, [](const auto& frame) { return frame.second.seconds; });
    std::string report = "frame, count, total ms, avg ms, max ms\n";
    for (const auto& [name, totals] : frames) {
        // A comma in a name would start a new column, so "f(int, int)" is written as "f(int;
        // int)".
        report += fmt::format("{}, {}, {:.3f}, {:.3f}, {:.3f}\n", replaceAll(name, ",", ";"), totals.count,
                              totals.seconds * 1000, totals.seconds * 1000 / totals.count, totals.longest * 1000);
    }
    if (writeFile(path, report)) return true;
    logError("can't open file:{}", path.string());
    return false;
}

ProfileFrame::ProfileFrame(std::string_view name) {
    // A frame opened before `start` keeps an empty name and is not counted, even if it ends during
    // the run.
    if (!runningProfiler()) return;
    _name = name;
    _start = Clock::get().elapsed();
}

ProfileFrame::~ProfileFrame() {
    if (_name.empty()) return;
    // A frame still open when the profiler stops is dropped.
    if (Profiler* profiler = runningProfiler()) profiler->record(_name, Clock::get().elapsed() - _start);
}
