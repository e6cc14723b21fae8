#include "Bench.h"

#include <ctime>

#include <sys/wait.h>
#include <unistd.h>

#include "AllocationCount.h"
#include "base/Error.h"

namespace {

/// Keeps the least processor time that it hears of.
struct FastestRun : benchmark::BenchmarkReporter {
    bool ReportContext(const Context&) override { return true; }
    void ReportRuns(const std::vector<Run>& runs) override {
        for (const Run& run : runs)
            if (run.run_type == Run::RT_Iteration)
                seconds = std::min(seconds, run.cpu_accumulated_time / static_cast<double>(run.iterations));
    }

    double seconds = INFINITY;
};

}  // namespace

double threadTime() {
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return static_cast<double>(time.tv_sec) + static_cast<double>(time.tv_nsec) / 1e9;
}

double timeOf(const std::function<void()>& work) {
    const auto repeat = [&](benchmark::State& state) {
        for (auto _ : state) work();
    };
    benchmark::RegisterBenchmark("work", repeat)->MinTime(0.005)->Repetitions(7);
    FastestRun fastest;
    benchmark::RunSpecifiedBenchmarks(&fastest);
    benchmark::ClearRegisteredBenchmarks();
    return fastest.seconds;
}

std::pair<double, double> timesOf(const std::function<double(int)>& timeFor, int small, int large) {
    const Figures best = bestOf(3, [&] { return Figures{timeFor(small), timeFor(large)}; });
    return {best[0], best[1]};
}

double allocationsOf(const std::function<void()>& work) {
    work();
    const std::size_t before = allocationCount();
    work();
    return static_cast<double>(allocationCount() - before);
}

Figures inOwnProcess(const std::function<Figures()>& measure) {
    int ends[2];
    require(pipe(ends) == 0, "cannot make a pipe");
    std::fflush(stdout);
    const pid_t child = fork();
    require(child >= 0, "cannot start a process");
    if (child == 0) {
        const bool worked = guard([&] {
            for (const double figure : measure()) require(write(ends[1], &figure, sizeof figure) > 0, "nobody listens");
        });
        std::fflush(stdout);
        _exit(worked && !testing::UnitTest::GetInstance()->Failed() ? EXIT_SUCCESS : EXIT_FAILURE);
    }
    close(ends[1]);
    Figures figures;
    for (double figure = 0; read(ends[0], &figure, sizeof figure) > 0;) figures.push_back(figure);
    close(ends[0]);
    int status = 0;
    require(waitpid(child, &status, 0) == child && status == 0, "a measurement failed");
    return figures;
}

Figures bestOf(int runs, const std::function<Figures()>& measure) {
    Figures best = measure();
    while (--runs > 0) {
        const Figures next = measure();
        require(next.size() == best.size(), "two runs gave {} and {} figures", best.size(), next.size());
        std::ranges::transform(best, next, best.begin(), std::ranges::min);
    }
    return best;
}
