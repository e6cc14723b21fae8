#pragma once

#include <filesystem>
#include <map>
#include <string>
#include <string_view>

#include "base/Context.h"

/// Sums up the time spent in named frames between `start` and `stop`.
class Profiler : public LazyService<Profiler> {
public:
    /// Forgets the last measurement.
    void start();
    void stop() { _running = false; }
    bool isRunning() const { return _running; }
    void record(const std::string& name, double seconds);
    /// Writes a line to each name, the costliest first. A frame's time includes that of the frames inside it.
    bool save(const std::filesystem::path& path) const;

private:
    struct Totals {
        int count = 0;
        double seconds = 0, longest = 0;
    };

    bool _running = false;
    std::map<std::string, Totals> _frames;
};

/// Measures its own lifetime while the profiler runs: `const ProfileFrame frame("loadTables");`.
class ProfileFrame {
public:
    explicit ProfileFrame(std::string_view name);
    ProfileFrame(const ProfileFrame&) = delete;
    ProfileFrame& operator=(const ProfileFrame&) = delete;
    ~ProfileFrame();

private:
    /// Empty when nothing is measured.
    std::string _name;
    double _start = 0;
};
