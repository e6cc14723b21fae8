#pragma once

#include "base/Callback.h"
#include "base/Ids.h"
#include "platform/qx/Fwd.h"

/// What a step of the national war's guide points at, and what follows the tap.
struct NationalWarGuideStep {
    Ref<Widget> target;
    /// None, and there is no bubble.
    TextId text;
    /// From the left edge of the frame around the target.
    double bubbleX = 0;
    bool isBubbleBelow = false;
    bool showsFinger = false;
    Callback<> onTap;
};
