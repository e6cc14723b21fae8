#pragma once

#include <cstdint>
#include <filesystem>
#include <map>
#include <optional>
#include <string>

#include "base/Context.h"
#include "platform/device/Device.h"

class DebugFrame;

/// Records after which trace points (see `DebugFrame`) the heap grows. Memory that is freed is not counted back, so it
/// shows what pushes the peak up.
class Memdetect : public LazyService<Memdetect> {
public:
    explicit Memdetect(std::int64_t (*bytesInUse)() = &device::getHeapInUse) : _bytesInUse(bytesInUse) {}

    /// By trace point, or by file. While a line hook is installed it stops and writes instead.
    void StartRecordAlloc(bool wholeFile = false);
    /// The records are kept when the file cannot be written.
    void StopRecordAllocAndDumpStat(const std::filesystem::path& path = "memAlloc.csv");

private:
    struct Record {
        int count = 0;
        double kilobytes = 0;
    };

    void onLine(const DebugFrame& frame);
    double level() const { return static_cast<double>(_bytesInUse()) / 1024; }

    std::int64_t (*_bytesInUse)();
    std::optional<std::map<std::string, Record>> _records;
    /// The key of the last trace point: the code after it is what has just run.
    std::string _lastKey;
    double _lastLevel = 0;
    bool _perLine = true;
};
