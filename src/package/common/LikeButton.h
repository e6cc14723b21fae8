#pragma once

#include "base/Ids.h"
#include "platform/qx/Fwd.h"

/// Fills "ui/likeButton.ui": how many like a player, and whether this one can still join them.
void showLikes(const Ref<Widget>& button, Amount likes, bool canLike);
