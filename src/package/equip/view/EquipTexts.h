#pragma once

#include "platform/qx/Fwd.h"

/// Fills "wt_attr1" and, for a piece that has a second attribute, "wt_attr2".
void showEquipAttrs(const Widget& panel, int tid);
