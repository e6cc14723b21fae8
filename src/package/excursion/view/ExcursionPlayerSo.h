#pragma once

#include "package/common/WalkingFigure.h"

/// The player's figure on a map: with a marker above its head and a ring at its feet.
class ExcursionPlayerSo : public WalkingFigure {
public:
    using WalkingFigure::WalkingFigure;

    /// `depth` is the figure's drawing order in the widget.
    void createRoInUI(const Ref<Widget>& widget, double depth = 0) override;
};
