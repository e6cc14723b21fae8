#pragma once

#include "package/shop/treasure/LuckyTreasureProtocol.h"

/// What the wheels of the lucky treasure cost, and who may turn them.
namespace LuckyTreasureRules {

int getKeyTid(LuckyTreasure type);
ItemCount getCost(LuckyTreasure type, LuckyDraw draw);
/// In diamonds.
Amount getRefreshPrice(LuckyTreasure type);

/// Both tell the player what he lacks.
bool checkLevel(LuckyTreasure type);
bool checkVip(LuckyDraw draw);

}  // namespace LuckyTreasureRules
