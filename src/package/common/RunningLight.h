#pragma once

#include <vector>

#include "base/Callback.h"
#include "base/Object.h"
#include "platform/qx/Fwd.h"

/// A cell that a running light comes to, from 1, and how long it stays there.
struct LightStep {
    int cell = 0;
    double wait = 0;
};

/// The light of a draw. While nothing happens it walks over the cells, and it runs to the one that was hit:
///
///     Ref<RunningLight> _light = RunningLight::create(find("img_light"), findNumbered("wt_cell"));
///
///     _light->walk();                                                                // on opening
///     _light->run(dialRun(_light->getCell(), hit), whileAlive([this] { showAwards(); }));
///     _light->stop();                                                                // in `deactive`
class RunningLight : public Object {
public:
    static constexpr double kWalkingPace = 0.5;

    /// `light` moves from the centre of one cell to that of another.
    static Ref<RunningLight> create(const Ref<Widget>& light, const std::vector<Ref<Widget>>& cells);
    /// For cells that are lit themselves: `show` gets the cell.
    static Ref<RunningLight> create(const Ref<Widget>& host, int cellCount, Callback<void(int)> show);
    RunningLight(Ref<Widget> host, int cellCount, Callback<void(int)> show)
        : _host(std::move(host)), _cellCount(cellCount), _show(std::move(show)) {}

    /// 0 before it has come to any.
    int getCell() const { return _cell; }
    void moveTo(int cell);

    /// One cell after another, in a circle, until it is told something else.
    void walk(double pace = kWalkingPace);
    /// `onEnd` follows the wait at the last step.
    void run(std::vector<LightStep> steps, Callback<> onEnd);
    /// It stays where it is.
    void stop();

private:
    void takeStep(std::size_t index);
    void after(double seconds, Callback<> next);

    Ref<Widget> _host;
    int _cellCount;
    Callback<void(int)> _show;
    std::vector<LightStep> _steps;
    Callback<> _onEnd;
    Ref<Action> _next;
    int _cell = 0;
};

/// A run around eight cells: it gathers speed, turns a few times, and slows down on `target`. `from` is where the light
/// stands, or 0.
std::vector<LightStep> dialRun(int from, int target);
