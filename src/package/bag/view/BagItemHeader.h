#pragma once

#include "package/common/GameTypes.h"
#include "platform/qx/Fwd.h"

/// Fills "ui/bagItemHeader.ui": the item's cell with its count, its name and its kind.
void showBagItemHeader(const Widget& header, const Ref<ItemVo>& item);
