#include "package/common/RunningLight.h"

#include "base/Error.h"
#include "core/timer/Timer.h"
#include "platform/qx/Widget.h"

Ref<RunningLight> RunningLight::create(const Ref<Widget>& light, const std::vector<Ref<Widget>>& cells) {
    const auto show = [&light = *light, cells](int cell) {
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

void RunningLight::walk(double pace) {
    after(pace, whileAlive([this, pace] {
              moveTo(_cell % _cellCount + 1);
              walk(pace);
          }));
}

void RunningLight::run(std::vector<LightStep> steps, Callback<> onEnd) {
    stop();
    _steps = std::move(steps);
    _onEnd = std::move(onEnd);
    takeStep(0);
}

void RunningLight::takeStep(std::size_t index) {
    if (index >= _steps.size()) return Callback<>(_onEnd)();  // which may begin another run
    moveTo(_steps[index].cell);
    after(_steps[index].wait, whileAlive([this, index] { takeStep(index + 1); }));
}

void RunningLight::stop() {
    if (_next) _host->stopAction(std::exchange(_next, nullptr));
}

void RunningLight::after(double seconds, Callback<> next) {
    stop();
    _next = performWithDelay(_host, std::move(next), seconds);
}

std::vector<LightStep> dialRun(int from, int target) {
    constexpr int kCells = 8, kGathering = 8, kSlowing = 5, kTurning = 19;
    constexpr double kFirstWait = 0.5, kChange = 0.2, kShortestWait = 0.01;

    const int steady = kTurning + kCells - from + target;
    std::vector<LightStep> steps;
    double wait = kFirstWait;
    for (int step = 0; step < kGathering + steady + kSlowing; ++step) {
        if (step < kGathering) wait = std::max(wait - kChange, kShortestWait);
        if (step >= kGathering + steady) wait += kChange;
        steps.push_back({(from + step) % kCells + 1, wait});
    }
    steps.back().wait = 0;
    return steps;
}
