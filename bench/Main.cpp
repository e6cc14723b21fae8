// Runs the benchmarks whose name contains the argument, and prints each figure beside its goal.

#include "Bench.h"

namespace {

constexpr auto kRow = "{:<66}{:>12}   {:<18}{}\n";

struct Run {
    // Sorted by name, so the benchmarks run in that order, whatever order they were added in.
    std::map<std::string, void (*)()> benches;
    /// Of the benchmark in this process.
    double met = 0, missed = 0;
};

// A static inside a function is made at the first call. Benchmarks can thus add themselves during
// start-up from other source files, whose order of initialisation is not fixed.
Run& run() {
    static Run run;
    return run;
}

struct Scale {
    std::string_view suffix;
    double size;
};

Scale scaleOf(Unit unit) {
    // Indexed by the number behind the unit, so the rows must stay in the order of the enum.
    constexpr Scale kScales[] = {{" ns", 1e-9}, {" us", 1e-6}, {" ms", 1e-3}, {" kB", 1e3},
                                 {" MB", 1e6},  {" x", 1},     {"", 1}};
    return kScales[static_cast<int>(unit)];
}

std::string textOf(double value, Unit unit) {
    // Three significant digits below 999, whole numbers from there on: 12.34 prints as 12.3 and
    // 1234.6 as 1235, where the first format would give 1.23e+03.
    return fmt::format(fmt::runtime(std::abs(value) < 999 ? "{:.3g}{}" : "{:.0f}{}"), value, scaleOf(unit).suffix);
}

}  // namespace

// False if the name is taken, in which case the first benchmark stays.
bool addBench(const char* name, void (*bench)()) {
    return run().benches.emplace(name, bench).second;
}

void report(std::string_view what, double figure, Unit unit, Goal goal) {
    using enum Goal::Kind;
    // Figures come in seconds or bytes, but goals are stated in the unit shown: 0.0042 with Ms
    // becomes 4.2 and is compared with a limit such as 5.
    const double value = figure / scaleOf(unit).size;
    std::string wanted, verdict;
    if (goal.kind != None) {
        const bool isMet = goal.kind == Under    ? value < goal.limit
                           : goal.kind == AtMost ? value <= goal.limit
                                                 : value >= goal.limit;
        const auto words = goal.kind == Under ? "under " : goal.kind == AtMost ? "at most " : "at least ";
        wanted = goal.limit == 0 ? "none" : words + textOf(goal.limit, unit);
        verdict = isMet ? "met" : "MISSED";
        ++(isMet ? run().met : run().missed);
    }
    fmt::print(kRow, fmt::format("  {}", what), textOf(value, unit), wanted, verdict);
}

int main(int count, char** arguments) {
    const std::string_view filter = count > 1 ? arguments[1] : "";
    double met = 0, missed = 0;
    fmt::print(kRow, "", "figure", "goal", "");
    for (const auto& [name, bench] : run().benches) {
        if (name.find(filter) == name.npos) continue;
        fmt::print("{}\n", name);
        try {
            // The counters change only in the process that runs the benchmark, so they have to be
            // handed back as its result and added up here.
            const Figures counts = inOwnProcess([bench = bench] {
                bench();
                return Figures{run().met, run().missed};
            });
            met += counts[0];
            missed += counts[1];
        } catch (const std::exception& error) {
            // A benchmark that throws counts as one missed goal, and the others still run.
            fmt::print(kRow, fmt::format("  {}", error.what()), "", "", "MISSED");
            ++missed;
        }
    }
    fmt::print("\n{} goals met, {} missed\n", met, missed);
    // A filter that matches nothing meets no goal, and so ends in failure too.
    return missed == 0 && met > 0 ? EXIT_SUCCESS : EXIT_FAILURE;
}
