/*
 * Builds actions out of other actions. Each composite turns its own time into a time counted from
 * its part's start and hands the same `Step` down, so that a sequence, spawn or repeat notices
 * when a call inside it has stopped the whole action. `start` resets the bookkeeping and has to
 * come before the first `seek` of a run. The functions of `act` work out durations up front,
 * because the composites compare against them to recognise their last step.
 */
#include <limits>

#include "base/Clock.h"
#include "platform/engine/Action.h"
#include "platform/engine/Transform.h"

namespace {

using Actions = std::vector<Ref<Action>>;

constexpr double kEndless = std::numeric_limits<double>::infinity();

/// Brings a part to its own time, and tells whether that was its end.
bool seekPart(Action& part, const Action::Step& step, double time, bool wholeEnds) {
    // Close to its end, a part gets exactly its duration and so reaches its final state.
    // `wholeEnds` forces this on the last step, where rounding in summed start times could
    // otherwise leave a part unfinished.
    const bool ends = wholeEnds || time >= part.getDuration() - kTimeTolerance;
    part.seek(step, ends ? part.getDuration() : std::max(time, 0.0));
    return ends;
}

class Sequence : public Action {
public:
    Sequence(double duration, Actions parts) : Action(duration), _parts(std::move(parts)) {}

    void start(Node& node) override {
        _current = 0;
        _currentStart = 0;
        if (!_parts.empty()) _parts[0]->start(node);
    }

    void seek(const Step& step, double time) override {
        while (_current < _parts.size()) {
            Action& part = *_parts[_current];
            // With parts of 0.3 and 0.5 seconds, a step to 0.4 ends the first at 0.3, starts the
            // second and seeks it to 0.1. The check for a stop comes before the next `start`, so a
            // stopped sequence touches no further part.
            if (!seekPart(part, step, time - _currentStart, time >= getDuration()) || step.isCancelled()) return;
            _currentStart += part.getDuration();
            if (++_current < _parts.size()) _parts[_current]->start(step.node);
        }
    }

private:
    Actions _parts;
    std::size_t _current = 0;
    double _currentStart = 0;
};

class Spawn : public Action {
public:
    Spawn(double duration, Actions parts) : Action(duration), _parts(std::move(parts)) {}

    void start(Node& node) override {
        _ended.assign(_parts.size(), false);
        for (const Ref<Action>& part : _parts) part->start(node);
    }

    void seek(const Step& step, double time) override {
        for (std::size_t i = 0; i < _parts.size(); ++i) {
            if (_ended[i]) continue;
            const bool ended = seekPart(*_parts[i], step, time, false);
            if (step.isCancelled()) return;
            // Stored after the check, since a call may have stopped the action and run it anew,
            // and then the flags belong to the new run.
            _ended[i] = ended;
        }
    }

private:
    Actions _parts;
    std::vector<bool> _ended;
};

class Repeat : public Action {
public:
    // Infinity times a duration of 0 would be NaN, so the endless case is set apart. The base is
    // initialised first, before `part` is moved from.
    Repeat(Ref<Action> part, double times)
        : Action(times == kEndless ? kEndless : part->getDuration() * times), _part(std::move(part)), _times(times) {}

    void start(Node& node) override {
        _rounds = _roundStart = 0;
        _part->start(node);
    }

    void seek(const Step& step, double time) override {
        // An endless repeat of something instant runs once a frame.
        const int limit = _times == kEndless && _part->getDuration() == 0 ? 1 : kMaxRoundsPerFrame;
        for (int i = 0; i < limit; ++i) {
            if (_rounds >= _times) return;
            if (!seekPart(*_part, step, time - _roundStart, time >= getDuration()) || step.isCancelled()) return;
            ++_rounds;
            _roundStart += _part->getDuration();
            _part->start(step.node);
        }
        // The frame's rounds are used up. The time still left over is dropped, and the next frame
        // counts its round from here.
        _roundStart = time;
    }

private:
    static constexpr int kMaxRoundsPerFrame = 10'000;

    Ref<Action> _part;
    double _times, _rounds = 0, _roundStart = 0;
};

class Ease : public Action {
public:
    using Curve = double (*)(double progress, double rate);

    Ease(Ref<Action> part, double rate, Curve curve)
        : Action(part->getDuration()), _part(std::move(part)), _rate(clampFinite(rate, 0.01, 100)), _curve(curve) {}

    void start(Node& node) override {
        _ended = false;
        _part->start(node);
    }

    void seek(const Step& step, double time) override {
        if (_ended) return;
        const double duration = getDuration();
        // With `easeIn` at rate 2 over 2 seconds, time 1 becomes 2 * 0.25 = 0.5. An endless part
        // has no progress to bend and gets the plain time.
        if (time < duration && duration != kEndless) time = duration * _curve(time / duration, _rate);
        _ended = time >= duration;
        _part->seek(step, time);
    }

private:
    Ref<Action> _part;
    double _rate;
    Curve _curve;
    bool _ended = false;
};

}  // namespace

namespace act {

Ref<Action> sequence(Actions actions) {
    double duration = 0;
    for (const Ref<Action>& action : actions) duration += action->getDuration();
    return make<Sequence>(duration, std::move(actions));
}

Ref<Action> spawn(Actions actions) {
    double duration = 0;
    for (const Ref<Action>& action : actions) duration = std::max(duration, action->getDuration());
    return make<Spawn>(duration, std::move(actions));
}

Ref<Action> repeat(Ref<Action> action, int times) {
    return make<Repeat>(std::move(action), times);
}

Ref<Action> repeatForever(Ref<Action> action) {
    return make<Repeat>(std::move(action), kEndless);
}

Ref<Action> easeIn(Ref<Action> action, double rate) {
    return make<Ease>(std::move(action), rate, [](double p, double r) { return std::pow(p, r); });
}

Ref<Action> easeOut(Ref<Action> action, double rate) {
    return make<Ease>(std::move(action), rate, [](double p, double r) { return std::pow(p, 1 / r); });
}

Ref<Action> easeInOut(Ref<Action> action, double rate) {
    // Two mirrored halves that meet at 0.5: at rate 2, 0.25 gives 0.125 and 0.75 gives 0.875.
    return make<Ease>(std::move(action), rate, [](double p, double r) {
        return p < 0.5 ? std::pow(2 * p, r) / 2 : 1 - std::pow(2 - 2 * p, r) / 2;
    });
}

}  // namespace act
