#pragma once

#include "platform/qx/Fwd.h"

class FriendVo;

/// Fills what every row of "ui/friendRow.ui" shows of a player. A tap on the head asks for the card.
void showFriendRow(Widget& row, const FriendVo& player);
