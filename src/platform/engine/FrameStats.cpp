/*
 * Keeps the latest frame times in a ring and shows them as text and as a curve. `record` has to
 * run once a frame, since it alone moves the ring and renews the text; `draw` only reads both.
 * Times are recorded even while both switches are off, so the curve has its past ready when it is
 * turned on.
 */
#include "platform/engine/FrameStats.h"

#include <fmt/format.h>

#include "platform/engine/DrawList.h"

namespace {
constexpr double kPeriod = 0.5;
constexpr TextStyle kStyle{.fontSize = 20, .outlineWidth = 2};
/// The curve's box has two units for each frame a second.
constexpr double kCurveBottom = 100, kCurveTopRate = 70, kUnitsPerRate = 2;
}  // namespace

void FrameStats::record(double dt, const DrawList& last) {
    _frameTimes[_oldest] = dt;
    _oldest = (_oldest + 1) % _frameTimes.size();
    ++_periodFrames;
    _periodTime += dt;
    if (_periodTime < kPeriod) return;
    // Frames over time for the whole period, not a mean of single rates: 30 frames in 0.5 s give
    // 60.
    _frameRate = std::exchange(_periodFrames, 0) / std::exchange(_periodTime, 0);
    if (showsFigures)
        _figures.set(
            fmt::format("quads {}\nbatches {}\nfps {:.1f}", last.quads().size(), last.commands().size(), _frameRate),
            kStyle);
}

void FrameStats::draw(DrawList& list, const Paint& paint, Size frame) const {
    if (showsFigures) _figures.draw(list, paint, kStyle, {4, 4});
    if (!showsCurve) return;
    list.fillRect(paint.tinted(Color::hex(0x000000, 140)),
                  {0, kCurveBottom, frame.width, kCurveTopRate * kUnitsPerRate});
    for (const double rate : {30, 60})
        list.fillRect(paint.tinted(Color::hex(0xffffff, 90)), {0, kCurveBottom + rate * kUnitsPerRate, frame.width, 2});

    const auto heightOf = [&](std::size_t i) {
        // `_oldest` is the next slot to be overwritten, so i = 0 is the oldest frame and time runs
        // from left to right.
        const double dt = _frameTimes[(_oldest + i) % _frameTimes.size()];
        // Slots not yet filled hold 0 and lie on the bottom line; 1/60 s gives 100 + 60 * 2 = 220.
        return kCurveBottom + (dt > 0 ? std::min(1 / dt, kCurveTopRate) : 0) * kUnitsPerRate;
    };
    const double step = frame.width / double(_frameTimes.size() - 1);
    for (std::size_t i = 0; i + 1 < _frameTimes.size(); ++i) {
        const Vec2 from{step * double(i), heightOf(i)}, to{from.x + step, heightOf(i + 1)}, thickness{0, 3};
        list.fillQuad(paint.tinted(Color::hex(0x40ff60)), {from, to, to + thickness, from + thickness});
    }
}
