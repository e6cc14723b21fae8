#pragma once

#include "base/Callback.h"
#include "package/dragon/DragonRecords.h"
#include "package/props/model/vo/ItemVo.h"
#include "platform/qx/Fwd.h"

// What the two screens that put balls into slots share: a ball of the bag is its own record, and a slotted one a record
// without an id.

Ref<ItemVo> createSlottedBall(const DragonSlotInfoVo& slot);
/// Each evolved ball of the bag, and one of every other template that is wanted; the best first.
ItemVos getInlayBalls(const std::function<bool(const ItemVo&)>& isWanted);
/// A long press opens the ball's tip.
void showBallRow(Widget& row, const Ref<ItemVo>& ball, bool isChosen, const Callback<>& onTap);
/// Its cell and its name.
void showBallHead(const Widget& panel, const Ref<ItemVo>& ball);
