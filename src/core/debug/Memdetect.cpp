/*
 * Charges heap growth to the trace point passed last, and writes the totals as a table sorted by
 * kilobytes. Starting installs `onLine` as the line hook; stopping removes it and writes the file.
 */
#include "core/debug/Memdetect.h"

#include "base/Log.h"
#include "base/Ranges.h"
#include "core/debug/DebugInterface.h"
#include "platform/device/FileUtils.h"

void Memdetect::StartRecordAlloc(bool wholeFile) {
    auto& hook = DebugInterface::get().lineHook;
    if (hook) return StopRecordAllocAndDumpStat();
    hook = detached([](DebugFrame& frame) { Memdetect::get().onLine(frame); });
    _records.emplace();
    _perLine = !wholeFile;
    _lastKey.clear();
    _lastLevel = level();
}

void Memdetect::onLine(const DebugFrame& frame) {
    const double before = level(), growth = before - _lastLevel;
    // `_lastLevel` does not follow a fall. From 100 K down to 90 and up to 95 nothing is added; a
    // rise to 104 adds 4.
    if (growth > 0.000001) {
        if (!_lastKey.empty()) {
            Record& record = (*_records)[_lastKey];
            ++record.count;
            record.kilobytes += growth;
        }
        _lastLevel = before;
    }
    _lastKey = _perLine ? fmt::format("{}__{}", frame.shortSource(), frame.location.line()) : frame.shortSource();
    _lastLevel += level() - before;  // what the recording itself took
}

void Memdetect::StopRecordAllocAndDumpStat(const std::filesystem::path& path) {
    // The hook is cleared even when there are no records, so this also removes a hook that
    // something else installed.
    DebugInterface::get().lineHook = nullptr;
    if (!_records) return;
    std::vector<std::pair<std::string, Record>> rows(_records->begin(), _records->end());
    sortByDescending(rows, [](const auto& row) { return row.second.kilobytes; });
    std::string report = "fileLine, count, mem K, avg K\n";
    for (const auto& [key, record] : rows)
        report +=
            fmt::format("{}, {}, {:f}, {:f}\n", key, record.count, record.kilobytes, record.kilobytes / record.count);
    if (!writeFile(path, report)) return logError("can't open file:{}", path.string());
    _records.reset();
}
