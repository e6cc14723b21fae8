#pragma once

#include <functional>
#include <optional>
#include <string>
#include <vector>

#include <benchmark/benchmark.h>

/// Defines a benchmark. Each runs in a process of its own, so it starts with nothing cached.
///
///     BENCH(bag) { report("Tab change", timeOf(changeTab), Unit::Ms, under(2)); }
#define BENCH(name)                                                                 \
    static void name##Bench();                                                      \
    [[maybe_unused]] static const bool name##Bench_ = addBench(#name, name##Bench); \
    static void name##Bench()
bool addBench(const char* name, void (*run)());

/// How a figure is shown. It is given in seconds or bytes; its goal is in the unit.
enum class Unit { Ns, Us, Ms, KB, MB, Times, Count };

struct Goal {
    enum class Kind { None, Under, AtMost, AtLeast } kind = Kind::None;
    double limit = 0;
};
constexpr Goal under(double limit) {
    return {Goal::Kind::Under, limit};
}
constexpr Goal atMost(double limit) {
    return {Goal::Kind::AtMost, limit};
}
constexpr Goal atLeast(double limit) {
    return {Goal::Kind::AtLeast, limit};
}
inline constexpr Goal kNone = atMost(0);
/// For the cost of one element in a large case against a small one. Caches make up a part of it; a quadratic cost
/// would give the ratio of the sizes.
inline constexpr Goal kLinear = atMost(2);

/// A row of the table. A missed goal fails the run.
void report(std::string_view what, double figure, Unit unit, Goal goal = {});

/// Seconds on the wall. Processor time leaves out waits for threads and the disk, and in a virtual machine its clock
/// may stand still for milliseconds; a busy machine is met by taking the best of several tries instead.
double wallTime();
/// Seconds that the calling thread has computed: for work that runs once and must be judged on a busy machine, too.
double threadTime();
/// The seconds of one call, from the best of many short rounds.
double timeOf(const std::function<void()>& work);
/// The same for two cases that are to be compared. They take turns, so that both meet the machine in the same moods.
std::pair<double, double> timesOf(const std::function<double(int size)>& timeFor, int small, int large);
/// How often a call uses `new`, once a first call has filled the caches.
double allocationsOf(const std::function<void()>& work);

using Figures = std::vector<double>;
/// Measures in a copy of this process, so that whatever the work loads is cold again for the next.
Figures inOwnProcess(const std::function<Figures()>& measure);
/// The same for `measure(0)` to `measure(count - 1)`, several side by side. They disturb each other a little, so a time
/// that misses its goal here should be taken once more alone.
std::vector<Figures> inOwnProcesses(int count, const std::function<Figures(int index)>& measure);
/// The least of each figure over that many runs.
Figures bestOf(int runs, const std::function<Figures()>& measure);
