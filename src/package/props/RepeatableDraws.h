#pragma once

#include "base/Ids.h"

/// A source of rewards that the reward display offers to draw from again.
struct RepeatableDraw {
    int sourceType = 0;
    /// Of the button; it takes `draws`.
    TextId caption;
    int draws = 0;
    /// Its feature checks that the draw is still possible.
    void (*again)() = nullptr;
};

/// Null for a source that is no such draw.
const RepeatableDraw* findRepeatableDraw(int sourceType);
