// Every screen, opened by its scenarios. An opening costs as much as its longest frame: the one from `openUI` to the
// end of its drawing, or any of the next half second's, in which replies come and animations bring more into view.

#include <thread>

#include "Bench.h"
#include "base/Log.h"
#include "base/Ranges.h"
#include "platform/engine/Director.h"
#include "platform/engine/LoaderPool.h"
#include "platform/engine/Scheduler.h"
#include "support/Scenario.h"

namespace {

constexpr double kGoalMs = 8;
constexpr int kFramesOfAnOpening = 30, kSlowestShown = 5;

/// Draws every frame of the client, which the harness does not, and times those of one screen's first opening.
class OpeningWatch : public Object {
public:
    explicit OpeningWatch(UIName screen) : _openingLine(fmt::format("openUI:{}", screen.name)) {}

    void start() {
        Scheduler::get().scheduleUnscaled(whileAlive([this](double) { endFrame(); }));
        Logger::get().sink = [this, sink = Logger::get().sink](LogLevel level, std::string_view line) {
            if (!_frameStart && line.ends_with(_openingLine)) _frameStart = wallTime();
            sink(level, line);
        };
    }

    double longestFrame() const {
        require(_frames > 0, "there was no {}", _openingLine);
        return _longest;
    }

private:
    void endFrame() {
        if (_frames == kFramesOfAnOpening) return;
        Director::get().draw();
        if (!_frameStart) return;
        _longest = std::max(_longest, wallTime() - *_frameStart);
        _frameStart = wallTime();
        ++_frames;
    }

    std::string _openingLine;
    std::optional<double> _frameStart;
    double _longest = 0;
    int _frames = 0;
};

/// The virtual clock gives the loader threads no time; a player, who needs a moment for the next tap, does.
void letLoadersFinish(TestGame& game) {
    for (; LoaderPool::get().countPending() > 0; game.frames(1))
        std::this_thread::sleep_for(std::chrono::milliseconds(5));
}

double watchOpening(const Scenario& scenario, TestGame& game, Boot stillToReach) {
    const bool isCold = Director::get().drawsEveryFrame();
    const auto watch = make<OpeningWatch>(scenario.screen);
    watch->start();
    if (isCold && stillToReach >= Boot::NewPlayer && scenario.options.settings == "{}") {
        game.launch();
        letLoadersFinish(game);
    }
    if (stillToReach >= Boot::Loaded) game.loadFeatures();
    if (stillToReach >= Boot::NewPlayer) game.enter(stillToReach == Boot::Veteran ? "veteran" : "newcomer");
    game.settle();
    scenario.open(game);
    game.settle();
    return watch->longestFrame();
}

double openingOnNewClient(const Scenario& scenario, Backend backend) {
    TestGame game({.boot = Boot::Started, .settings = std::string(scenario.options.settings), .backend = backend});
    return watchOpening(scenario, game, scenario.options.boot);
}

using Times = std::map<std::string_view, double>;

/// Each screen's first scenario, in a process that has seen nothing but the way to it.
Times firstOpenings(const std::vector<Scenario>& scenarios, Backend backend) {
    // Most begin in the veteran's city, which is drawn once for all of them.
    const Figures fromCity = inOwnProcess([&] {
        TestGame game({.boot = Boot::Started, .backend = backend});
        game.launch();
        game.enter("veteran");
        game.advance(3);
        letLoadersFinish(game);
        Context::current().remove(typeKey<LoaderPool>());  // threads do not survive a fork
        return mapped(scenarios, [&](const Scenario& scenario) {
            const ScenarioOptions& options = scenario.options;
            if (options.boot != Boot::Veteran || options.settings != "{}" || game.isOpen(scenario.screen)) return 0.0;
            return inOwnProcess([&] { return Figures{watchOpening(scenario, game, Boot::Started)}; })[0];
        });
    });
    Times times;
    for (std::size_t i = 0; i < scenarios.size(); ++i) {
        const auto fromStart = [&] { return Figures{openingOnNewClient(scenarios[i], backend)}; };
        times[scenarios[i].screen.name] = fromCity[i] > 0 ? fromCity[i] : inOwnProcess(fromStart)[0];
    }
    return times;
}

void reportSlowest(std::string_view what, const Times& byScreen) {
    std::vector<std::pair<double, std::string_view>> times;
    for (const auto& [screen, time] : byScreen) times.emplace_back(time, screen);
    std::ranges::sort(times, std::greater());
    report(what, times.at(0).first, Unit::Ms, under(kGoalMs));
    for (const auto& [time, screen] : times | std::views::take(kSlowestShown))
        report(fmt::format("  {}", screen), time, Unit::Ms);
    report(fmt::format("  the median of {} screens", times.size()), times[times.size() / 2].first, Unit::Ms);
}

}  // namespace

BENCH(screens) {
    const auto scenarios = filtered(allScenarios(), [](const Scenario& one) { return !one.options.registerMore; });
    std::vector<Scenario> oneEach;
    for (const Scenario& scenario : scenarios)
        if (!std::ranges::count(oneEach, scenario.screen, &Scenario::screen)) oneEach.push_back(scenario);
    reportSlowest("First opening on the null back end, with parsing its files", firstOpenings(oneEach, Backend::Null));
    reportSlowest("The same, with rasterising pictures and glyphs", firstOpenings(oneEach, Backend::Dry));

    Times later;
    for (const Scenario& scenario : scenarios) {
        // The first try fills the caches. A slow one may have met a busy machine, and gets more.
        double best = INFINITY;
        for (int tries = 0; tries < 2 || (tries < 6 && best > 2e-3); ++tries)
            best = std::min(best, openingOnNewClient(scenario, Backend::Null));
        later[scenario.screen.name] = std::max(later[scenario.screen.name], best);
    }
    reportSlowest("Later opening: building, filling and drawing", later);
}
