/*
 * Plays a list of steps on a light, and plans such lists. The planners `dialRun`, `lapRun` and
 * `ringRun` only compute cells and waits; `run` takes their list and `takeStep` works through it.
 * Walking and running share one pending action, `_next`, so starting either replaces the other.
 */
#include "package/common/RunningLight.h"

#include "base/Error.h"
#include "core/timer/Timer.h"
#include "platform/qx/Widget.h"

namespace {
constexpr double kWalkingPace = 0.5;
}

Ref<RunningLight> RunningLight::create(const Ref<Widget>& light, const std::vector<Ref<Widget>>& cells) {
    const auto show = [&light = *light, cells](int cell) {
        // Cells count from 1, the vector from 0. The centre is converted because the light and the
        // cells may have different parents.
        light.setPosition(light.getParent()->convertToNodeSpace(at(cells, cell - 1)->getScreenRect().center()));
    };
    return create(light, static_cast<int>(cells.size()), light->whileAlive(show));
}

Ref<RunningLight> RunningLight::create(const Ref<Widget>& host, int cellCount, Callback<void(int)> show) {
    return make<RunningLight>(host, cellCount, std::move(show));
}

void RunningLight::moveTo(int cell) {
    _cell = cell;
    _show(cell);
}

void RunningLight::walk(const LightWalk& walk) {
    // Only the count changes here; the light itself stays put until the first `stroll`.
    if (walk.from) _cell = *walk.from;
    after(walk.rest + kWalkingPace, whileAlive([this] { stroll(); }));
}

void RunningLight::stroll() {
    // The remainder closes the circle: of 8 cells, 8 leads to 1, and so does the starting value 0.
    moveTo(_cell % _cellCount + 1);
    walk();
}

void RunningLight::run(std::vector<LightStep> steps, Callback<> onEnd) {
    stop();
    _steps = std::move(steps);
    _onEnd = std::move(onEnd);
    takeStep(0);
}

void RunningLight::takeStep(std::size_t index) {
    // A copy is called, since another run replaces `_onEnd` while the callback is still at work.
    // An empty list ends up here at once.
    if (index >= _steps.size()) return Callback<>(_onEnd)();  // which may begin another run
    moveTo(_steps[index].cell);
    after(_steps[index].wait, whileAlive([this, index] { takeStep(index + 1); }));
}

void RunningLight::stop() {
    if (_next) _host->stopAction(std::exchange(_next, nullptr));
}

// Stops what is pending first, so that there are never two chains moving the light.
void RunningLight::after(double seconds, Callback<> next) {
    stop();
    _next = performWithDelay(_host, std::move(next), seconds);
}

std::vector<LightStep> dialRun(int from, int target, const DialRun& run) {
    constexpr double kFirstWait = 0.5, kGathering = 0.2, kShortestWait = 0.01;
    target = std::clamp(target, 1, run.cells);
    // Four times around, and the way to the target.
    const int gathering = run.cells, slowing = run.cells - 3;
    // Makes the last step land on the target. With 8 cells, from 0 to 3: 8 + 30 + 5 = 43 steps,
    // and the last, number 42 from 0, gives 42 % 8 + 1 = 3.
    const int steady = 3 * run.cells + 3 - from + target;

    std::vector<LightStep> steps;
    double wait = kFirstWait;
    for (int step = 0; step < gathering + steady + slowing; ++step) {
        // The waits go 0.3, 0.1 and then stay at 0.01, until the last steps each add
        // `run.slowing`.
        if (step < gathering) wait = std::max(wait - kGathering, kShortestWait);
        if (step >= gathering + steady) wait += run.slowing;
        steps.push_back({(from + step) % run.cells + 1, wait});
    }
    // Nothing follows the last step, so `onEnd` comes without a further wait.
    steps.back().wait = 0;
    return steps;
}

std::vector<LightStep> lapRun(int from, int target, const LapRun& run) {
    constexpr int kLaps = 3;
    constexpr double kWait = 0.05, kSlowing = 0.01;

    target = std::clamp(target, 1, run.cells);
    std::vector<LightStep> steps;
    for (int place = from; place < (kLaps + 1) * run.cells + target; ++place) {
        // With 11 fast steps, the twelfth is the first to take longer: 0.06 instead of 0.05.
        const int slowSteps = std::max(static_cast<int>(steps.size()) + 1 - run.fastSteps, 0);
        steps.push_back({place % run.cells + 1, kWait + kSlowing * slowSteps});
    }
    return steps;
}

std::vector<LightStep> ringRun(int from, int target) {
    constexpr int kCells = 12, kLastSteps = 5;
    constexpr double kWait = 0.02, kSlowing = 0.01, kLastSlowing = 0.02;

    std::vector<LightStep> steps;
    // Place 36 is cell 1 again, so this stretch ends where the next one begins.
    for (int place = from; place <= 3 * kCells; ++place) steps.push_back({place % kCells + 1, kWait});
    // For target 3 this is 15 places, the last being 14 % 12 + 1 = 3. Up to place 9 the wait grows
    // by 0.01 a place, to 0.11; place 10 jumps to 0.22, and the last takes 0.3.
    const int end = kCells + std::clamp(target, 1, kCells);
    for (int place = 0; place < end; ++place)
        steps.push_back({place % kCells + 1, kWait + place * (place < end - kLastSteps ? kSlowing : kLastSlowing)});
    return steps;
}
