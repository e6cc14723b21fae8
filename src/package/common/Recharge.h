#pragma once

#include "base/Callback.h"
#include "package/common/GameTypes.h"

/// Asks whether to top up. `onLeave` runs when the player goes there, and may close what he leaves.
void askToRecharge(Callback<> onLeave = {});
/// Whether the player has that many diamonds. One who has not is asked whether to top up.
bool checkDiamondsOrAsk(Amount price);
