#pragma once

#include "package/common/GameTypes.h"

/// Whether the player has that many diamonds. One who has not is asked whether to top up.
bool checkDiamondsOrAsk(Amount price);
