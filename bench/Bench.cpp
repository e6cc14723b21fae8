/*
 * Takes the times and counts that the benchmarks report. timeOf repeats a piece of work in rounds
 * and keeps the quickest, since a disturbance only adds time; bestOf does the same for whole lists
 * of figures, and timesOf uses it to compare two sizes. A Measurement forks the process: the child
 * sends its figures as raw doubles through a pipe, and the parent reads them to the end before it
 * asks for the exit status.
 */
#include "Bench.h"

#include <chrono>
#include <thread>

#include <sys/wait.h>
#include <unistd.h>

#include "AllocationCount.h"
#include "base/Error.h"

namespace {

/// One that is under way in a copy of this process.
class Measurement {
public:
    explicit Measurement(const std::function<Figures()>& measure) {
        int ends[2];
        require(pipe(ends) == 0, "cannot make a pipe");
        // Text still in the buffer would be copied into the child and printed twice.
        std::fflush(stdout);
        _process = fork();
        require(_process >= 0, "cannot start a process");
        if (_process == 0) run(measure, ends[1]);
        // The parent has to give up its writing end, or the read in finish would never meet the
        // end of the pipe.
        close(ends[1]);
        _figures = ends[0];
    }

    // Reads before it waits: a child with more figures than the pipe holds would block in write
    // and never exit. Call it once, as it closes the pipe.
    Figures finish() const {
        Figures figures;
        for (double figure = 0; read(_figures, &figure, sizeof figure) > 0;) figures.push_back(figure);
        close(_figures);
        int status = 0;
        require(waitpid(_process, &status, 0) == _process && status == 0, "a measurement failed");
        return figures;
    }

private:
    [[noreturn]] static void run(const std::function<Figures()>& measure, int output) {
        const bool worked = guard([&] {
            for (const double figure : measure()) require(write(output, &figure, sizeof figure) > 0, "nobody listens");
        });
        std::fflush(stdout);
        // Leaves without running the exit handlers and destructors that came with the copy, and
        // never returns into the parent's benchmarks. A failed check inside the child reaches the
        // parent through the status.
        _exit(worked && !testing::UnitTest::GetInstance()->Failed() ? EXIT_SUCCESS : EXIT_FAILURE);
    }

    pid_t _process = 0;
    int _figures = 0;
};

}  // namespace

double wallTime() {
    return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count();
}

double threadTime() {
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return static_cast<double>(time.tv_sec) + static_cast<double>(time.tv_nsec) * 1e-9;
}

// After one call to warm up, the calls in a round are doubled until even the quicker of two rounds
// lasts a millisecond. Work of 3 microseconds stops at 512 calls, as 256 take only 0.77 ms; work
// of a millisecond or more stays at one. The best round is then divided by its calls.
double timeOf(const std::function<void()>& work) {
    // Short enough that some rounds pass without the system taking the processor away.
    constexpr double kRoundSeconds = 0.001, kTotalSeconds = 0.05;
    constexpr int kLeastRounds = 5;
    const auto round = [&](int calls) {
        const double start = wallTime();
        for (int i = 0; i < calls; ++i) work();
        return wallTime() - start;
    };
    work();
    int calls = 1;
    while (std::min(round(calls), round(calls)) < kRoundSeconds) calls *= 2;
    double best = INFINITY;
    const double end = wallTime() + kTotalSeconds;
    for (int rounds = 0; rounds < kLeastRounds || wallTime() < end; ++rounds) best = std::min(best, round(calls));
    return best / calls;
}

std::pair<double, double> timesOf(const std::function<double(int)>& timeFor, int small, int large) {
    const Figures best = bestOf(3, [&] { return Figures{timeFor(small), timeFor(large)}; });
    return {best[0], best[1]};
}

// Only the calling thread is counted, so work that is handed to another thread does not show up
// here.
double allocationsOf(const std::function<void()>& work) {
    work();
    const std::size_t before = allocationCount();
    work();
    return static_cast<double>(allocationCount() - before);
}

Figures inOwnProcess(const std::function<Figures()>& measure) {
    return Measurement(measure).finish();
}

std::vector<Figures> inOwnProcesses(int count, const std::function<Figures(int)>& measure) {
    // Each has loader threads beside its own.
    const std::size_t most = std::max(std::thread::hardware_concurrency() / 2, 1U);
    std::vector<Figures> results;
    std::deque<Measurement> running;
    // Waits for the oldest, even if a later one is done sooner, so that the results stay in the
    // order of the indices.
    const auto finishFirst = [&] {
        results.push_back(running.front().finish());
        running.pop_front();
    };
    for (int index = 0; index < count; ++index) {
        if (running.size() == most) finishFirst();
        // The index may be captured by reference, because the constructor forks at once and the
        // child keeps the value of that moment.
        running.emplace_back([&] { return measure(index); });
    }
    while (!running.empty()) finishFirst();
    return results;
}

// The minimum is taken for each position: runs of {3, 5} and {4, 2} give {3, 2}, which no single
// run measured. At least one run is made, whatever the count.
Figures bestOf(int runs, const std::function<Figures()>& measure) {
    Figures best = measure();
    while (--runs > 0) {
        const Figures next = measure();
        require(next.size() == best.size(), "two runs gave {} and {} figures", best.size(), next.size());
        std::ranges::transform(best, next, best.begin(), std::ranges::min);
    }
    return best;
}
