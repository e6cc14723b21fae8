#pragma once

#include "base/Callback.h"
#include "base/Ids.h"
#include "platform/qx/Fwd.h"

/// What a step of the national war's guide points at, and what follows the tap.
struct NationalWarGuideStep {
    Ref<Widget> target;
    /// Of the bubble, if there is one.
    TextId text;
    bool showsFinger = false;
    Callback<> onTap;
};
