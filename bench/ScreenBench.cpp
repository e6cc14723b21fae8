// Every screen, opened by its scenarios. An opening costs as much as its longest frame: the one from `openUI` to the
// end of its drawing, or any of the next half second's, in which replies come and animations bring more into view.

#include "Bench.h"
#include "base/Log.h"
#include "core/mvc/ModuleDefine.h"
#include "platform/engine/Director.h"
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
            if (!_frameStart && line.ends_with(_openingLine)) _frameStart = threadTime();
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
        _longest = std::max(_longest, threadTime() - *_frameStart);
        _frameStart = threadTime();
        ++_frames;
    }

    std::string _openingLine;
    std::optional<double> _frameStart;
    double _longest = 0;
    int _frames = 0;
};

double openingOf(const Scenario& scenario, Backend backend) {
    const ScenarioOptions& options = scenario.options;
    const auto watch = make<OpeningWatch>(scenario.screen);
    TestGame game({.boot = Boot::Started,
                   .settings = std::string(options.settings),
                   .registerMore = options.registerMore,
                   .backend = backend});
    watch->start();
    if (options.boot >= Boot::Loaded) game.loadFeatures();
    if (options.boot >= Boot::NewPlayer) game.enter(options.boot == Boot::Veteran ? "veteran" : "newcomer");
    game.settle();
    scenario.open(game);
    game.settle();
    return watch->longestFrame();
}

void reportSlowest(std::string_view what, const std::function<double(const Scenario&)>& timeFor) {
    std::vector<std::pair<double, std::string>> times;
    for (const Scenario& scenario : allScenarios()) {
        if (scenario.options.registerMore) continue;  // a test's own screen
        const std::string name = fmt::format("{} {}", scenario.screen.name, scenario.options.variant);
        if (getenv("ONLY") && !name.starts_with(getenv("ONLY"))) continue;
        times.emplace_back(timeFor(scenario), name);
    }
    std::ranges::sort(times, std::greater());
    report(fmt::format("{}: the slowest of {}", what, times.size()), times[0].first, Unit::Ms, under(kGoalMs));
    for (const auto& [time, name] : times | std::views::take(getenv("ALL") ? 999 : kSlowestShown)) report("  " + name, time, Unit::Ms);
    report("  the median", times[times.size() / 2].first, Unit::Ms);
}

}  // namespace

BENCH(screens) {
    reportSlowest("First opening", [](const Scenario& scenario) {
        return inOwnProcess([&] { return Figures{openingOf(scenario, Backend::Dry)}; })[0];
    });
    reportSlowest("Later opening", [](const Scenario& scenario) {
        return bestOf(2, [&] { return Figures{openingOf(scenario, Backend::Null)}; })[0];
    });
}
