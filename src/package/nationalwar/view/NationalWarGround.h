#pragma once

#include "platform/qx/Fwd.h"

/// Lays a map or a scene over the display between the bars. On a tall display it is magnified.
void layNationalGround(Widget& ground);
