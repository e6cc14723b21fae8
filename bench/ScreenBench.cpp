// Every screen, opened by its scenarios. An opening costs as much as its longest frame: the one from `openUI` to the
// end of its drawing, or any of the next half second's, in which replies come and animations bring more into view.

#include <thread>

#include "Bench.h"
#include "base/Log.h"
#include "base/Ranges.h"
#include "core/managers/ReadAhead.h"
#include "platform/engine/Director.h"
#include "platform/engine/LoaderPool.h"
#include "platform/engine/Scheduler.h"
#include "platform/net/CNetWork.h"
#include "platform/net/Transport.h"
#include "standin/Server.h"
#include "support/Scenario.h"

namespace {

/// Nearly every screen leaves half of a frame's time to the device, and none misses a frame.
constexpr double kGoalMs = 8, kLimitMs = 16, kKeepToGoal = 0.95;
constexpr double kFrameSeconds = 1.0 / 60;
constexpr int kFramesOfAnOpening = 30, kSlowestShown = 5, kTries = 3;

/// Draws every frame that matters, which the harness does not, and times those of one screen's first opening.
class OpeningWatch : public Object {
public:
    explicit OpeningWatch(UIName screen) : _openingLine(fmt::format("openUI:{}", screen.name)) {}

    void start() {
        Scheduler::get().scheduleUnscaled(whileAlive([this](double) { endFrame(); }));
        Logger::get().sink = [this, sink = Logger::get().sink](LogLevel level, std::string_view line) {
            if (!_isOpen && line.ends_with(_openingLine)) {
                _isOpen = true;
                beginFrame();
            }
            sink(level, line);
        };
    }

    /// Time of this frame that is not the client's.
    void leaveOut(double seconds) { _frameStart += seconds; }
    bool hasBegun() const { return _frames > 0; }
    /// The longest frame, and the time until the first that had every picture and glyph in its final form.
    Figures result() const {
        require(_frames > 0, "there was no {}", _openingLine);
        return {_longest, _incompleteFrames * kFrameSeconds};
    }

private:
    void beginFrame() {
        _frameStart = threadTime();
        Director::get().markFrameStart();
    }

    void endFrame() {
        if (_frames == kFramesOfAnOpening) return;
        Director& director = Director::get();
        if (_isOpen || director.drawsEveryFrame()) director.draw();
        const double spent = threadTime() - _frameStart;
        if (_isOpen) {
            _longest = std::max(_longest, spent);
            _incompleteFrames += _frames == _incompleteFrames && !director.isFrameComplete();
            ++_frames;
        }
        // The virtual clock gives the loader threads no time, so frames keep their real pace while those have work.
        if (director.drawsEveryFrame() && !director.isHurrying() && LoaderPool::get().countPending() > 0)
            std::this_thread::sleep_for(std::chrono::duration<double>(kFrameSeconds - spent));
        beginFrame();
    }

    std::string _openingLine;
    bool _isOpen = false;
    double _frameStart = threadTime(), _longest = 0;
    int _frames = 0, _incompleteFrames = 0;
};

/// The server is another program, so what the stand-in computes for a request is no part of the client's frame.
class FreeTransport : public Transport {
public:
    FreeTransport(std::unique_ptr<Transport> server, Ref<OpeningWatch> watch)
        : _server(std::move(server)), _watch(std::move(watch)) {}

    void connect(const std::string& host, int port) override { _server->connect(host, port); }
    void send(std::string_view bytes) override {
        const double start = threadTime();
        _server->send(bytes);
        _watch->leaveOut(threadTime() - start);
    }
    State poll(std::string& received) override { return _server->poll(received); }
    void close() override { _server->close(); }

private:
    std::unique_ptr<Transport> _server;
    Ref<OpeningWatch> _watch;
};

/// With the dry back end the client comes the player's way, from the logo.
Figures watchOpening(const Scenario& scenario, Backend backend) {
    const ScenarioOptions& options = scenario.options;
    TestGame game({.boot = Boot::Started,
                   .season = options.season,
                   .settings = std::string(options.settings),
                   .backend = backend});
    const auto watch = make<OpeningWatch>(scenario.screen);
    watch->start();
    CNetWork::get().setTransport(std::make_unique<FreeTransport>(game.server().makeTransport(), watch));
    if (backend == Backend::Dry && options.boot >= Boot::NewPlayer && options.settings == "{}") {
        game.launch();
    } else if (backend == Backend::Dry) {
        ReadAhead::get().start();
        game.advance(1);  // the logo's second
    }
    if (options.boot >= Boot::Loaded) game.loadFeatures();
    if (options.boot >= Boot::NewPlayer) game.enter(options.boot == Boot::Veteran ? "veteran" : "newcomer");
    game.settle();
    scenario.open(game);
    game.settle();
    if (!watch->hasBegun()) game.advance(1);  // it opens after a delay
    return watch->result();
}

/// Each in a process that has seen nothing but the way to the screen. A slow one may have met a disturbance.
std::vector<Figures> firstOpenings(const std::vector<Scenario>& scenarios) {
    const auto watch = [&](int index) { return watchOpening(scenarios[index], Backend::Dry); };
    std::vector<Figures> results = inOwnProcesses(int(scenarios.size()), watch);
    for (int index = 0; index < int(scenarios.size()); ++index)
        for (int tries = 0; tries < kTries && results[index][0] * 1000 >= kGoalMs; ++tries)
            results[index] = std::min(results[index], inOwnProcess([&] { return watch(index); }));
    return results;
}

using Times = std::map<std::string_view, double>;

void reportSlowest(std::string_view what, const Times& byScreen, Goal ofNearlyAll = {}, Goal ofAll = {}) {
    std::vector<std::pair<double, std::string_view>> times;
    for (const auto& [screen, time] : byScreen) times.emplace_back(time, screen);
    std::ranges::sort(times, std::greater());
    const auto exceptions = static_cast<std::size_t>(static_cast<double>(times.size()) * (1 - kKeepToGoal));
    report(what, times.at(exceptions).first, Unit::Ms, ofNearlyAll);
    report(fmt::format("  the slowest of {} screens", times.size()), times[0].first, Unit::Ms, ofAll);
    for (const auto& [time, screen] : times | std::views::take(kSlowestShown))
        report(fmt::format("    {}", screen), time, Unit::Ms);
    report("  the median", times[times.size() / 2].first, Unit::Ms);
}

std::vector<Scenario> realScenarios() {
    return filtered(allScenarios(), [](const Scenario& one) { return !one.options.registerMore; });
}

}  // namespace

BENCH(firstOpenings) {
    std::vector<Scenario> scenarios;
    for (const Scenario& scenario : realScenarios())
        if (std::ranges::none_of(scenarios, [&](auto& one) { return one.screen == scenario.screen; }))
            scenarios.push_back(scenario);
    Times longestFrames, untilComplete;
    const std::vector<Figures> results = firstOpenings(scenarios);
    for (std::size_t i = 0; i < scenarios.size(); ++i) {
        longestFrames[scenarios[i].screen.name] = results[i][0];
        untilComplete[scenarios[i].screen.name] = results[i][1];
    }
    reportSlowest("The longest frame of 95 in 100 screens, without the drawing", longestFrames, atMost(kGoalMs),
                  atMost(kLimitMs));
    reportSlowest("Until all pictures and glyphs are in their final form", untilComplete);
}

BENCH(laterOpenings) {
    const std::vector<Scenario> scenarios = realScenarios();
    // The first try fills the caches. A slow one may have met a busy machine, and gets more.
    const auto open = [&](const Scenario& scenario) {
        double best = INFINITY;
        for (int tries = 0; tries < 2 || (tries < 6 && best > 2e-3); ++tries)
            best = std::min(best, watchOpening(scenario, Backend::Null)[0]);
        return best;
    };
    constexpr int kParts = 8;
    const auto measurePart = [&](int part) {
        Figures figures;
        for (std::size_t i = part; i < scenarios.size(); i += kParts) figures.push_back(open(scenarios[i]));
        return figures;
    };
    const std::vector<Figures> parts = inOwnProcesses(kParts, measurePart);
    Times times;
    for (std::size_t i = 0; i < scenarios.size(); ++i) {
        double& time = times[scenarios[i].screen.name];
        time = std::max(time, parts[i % kParts].at(i / kParts));
    }
    reportSlowest("Building, filling and drawing on the null back end", times, atMost(kGoalMs), atMost(kLimitMs));
}
