#pragma once

#include "package/props/PropsDefine.h"
#include "platform/qx/Fwd.h"

/// The award at the end of a row of targets, a picture: it shakes, and the empty widget `light` shines, while it can be
/// claimed.
void showGrandAward(Widget& award, Widget& light, ITEM_AWARD_STATE state);
