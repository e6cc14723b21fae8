#pragma once

#include "package/props/PropsController.h"

/// A vice general to be shown, at some level.
inline Ref<ItemVo> createViceItem(int tid, int level) {
    Ref<ItemVo> item = PropsController::createBaseItemVo({tid, 1});
    item->setViceLv(level);
    return item;
}
