#pragma once

#include <optional>
#include <vector>

#include "base/Callback.h"
#include "base/Object.h"
#include "platform/qx/Fwd.h"

/// A cell that a running light comes to, from 1, and how long it stays there.
struct LightStep {
    int cell = 0;
    double wait = 0;
};

struct LightWalk {
    /// Before it sets out.
    double rest = 0;
    /// The cell after which it goes on, such as the one where a run began; by default the one where it stands.
    std::optional<int> from;
};

/// The light of a draw. While nothing happens it walks over the cells, and it runs to the one that was hit:
///
///     Ref<RunningLight> _light = RunningLight::create(find("img_light"), findNumbered("wt_cell"));
///
///     _light->walk();                                                                // on opening
///     _light->run(dialRun(_light->getCell(), hit), whileAlive([this] { _draw->finish(1); }));
///     _light->stop();                                                                // in `deactive`
///
/// The rest of a draw is a `DrawCourse`.
class RunningLight : public Object {
public:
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
    void walk(const LightWalk& walk = {});
    /// `onEnd` follows the wait at the last step.
    void run(std::vector<LightStep> steps, Callback<> onEnd);
    /// It stays where it is.
    void stop();

private:
    void stroll();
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

struct DialRun {
    int cells = 8;
    /// What each of the last steps takes longer than the one before.
    double slowing = 0.2;
};
// A target that the ring does not have is taken for its first or last cell.

/// A run around a ring: it gathers speed, turns a few times, and slows down on `target`. `from` is where the light
/// stands, or 0.
std::vector<LightStep> dialRun(int from, int target, const DialRun& run = {});

struct LapRun {
    int cells = 8;
    /// At full speed; each further step takes a little longer.
    int fastSteps = 11;
};
/// At full speed from the start: to the last cell, three times around, and on to `target`.
std::vector<LightStep> lapRun(int from, int target, const LapRun& run = {});

/// At full speed to the first of twelve cells, once around from there, and slowing down on `target`.
std::vector<LightStep> ringRun(int from, int target);
