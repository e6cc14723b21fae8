#pragma once

#include "platform/qx/Fwd.h"

/// Fills "ui/jzArenaDan.ui", in any size: the badge of a dan in its light.
void showDanBadge(Widget& holder, int dan);
