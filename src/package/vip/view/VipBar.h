#pragma once

#include "platform/qx/Fwd.h"

/// Fills "ui/vipBar.ui" with the player's VIP level, and what he still needs for the next.
void showVipBar(const Widget& bar);
