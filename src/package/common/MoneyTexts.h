#pragma once

#include "base/Color.h"
#include "base/Ids.h"
#include "package/global/GameDefine.h"

/// White while the player holds that much, else red.
Color getResEnoughColor(MoneyType type, Amount needed);
/// "needed/held" as rich text, red when the player holds less.
std::string wrapResEnoughStr(MoneyType type, Amount needed);
/// The picture that stands beside a price in a text.
std::string diamondIcon();
