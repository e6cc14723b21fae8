#pragma once

#include "base/Ids.h"
#include "platform/qx/Fwd.h"

/// For the tap on a box of a group that keeps at least one tick. `ticked` is how many there were before the tap. Puts
/// the last one back and tells the player so; then it gives true, and nothing has changed.
bool restoreLastTick(qx::Checkbox& box, std::size_t ticked, TextId toast);
