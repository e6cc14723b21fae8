#pragma once

#include "base/Callback.h"
#include "base/Geometry.h"
#include "base/Ids.h"
#include "platform/qx/Fwd.h"

struct GuidePointer {
    Ref<Widget> target;
    /// In world coordinates.
    Vec2 position;
    Callback<> onTap;
    bool closeOnTap = false;
    /// Darkens all but the target.
    bool mask = false;
    /// In place of what the step says.
    TextId notice;
};
