#pragma once

#include <array>

#include "platform/engine/text/TextLayout.h"

/// Measures the frame rate, and draws the figures and the curve of the last frames over the scene.
class FrameStats {
public:
    /// `last` is what the frame before drew.
    void record(double dt, const DrawList& last);
    void draw(DrawList& list, const Paint& paint, Size frame) const;

    bool showsFigures = false, showsCurve = false;

private:
    std::array<double, 120> _frameTimes{};
    std::size_t _oldest = 0;
    double _frameRate = 0, _periodTime = 0;
    int _periodFrames = 0;
    TextLayout _figures;
};
