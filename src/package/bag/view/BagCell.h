#pragma once

#include "package/common/GameTypes.h"
#include "platform/qx/Fwd.h"

/// Draws a stack into a cell of the bag's grid; a chip also shows how near it is to being composed. Null empties it.
void fillBagCell(Widget& cell, const Ref<ItemVo>& item);
