#pragma once

#include "package/common/CommonTexts.h"
#include "package/common/GameTypes.h"
#include "package/recruit/model/RecruitDefine.h"

/// Empty for no pool.
std::string getPoolName(RecruitDefine::RecruitType pool);
/// "held/needed" in rich text, green as long as it is enough.
std::string recruitCountText(const ItemCount& cost);
/// The same behind the item's icon.
std::string recruitCostLine(const ItemCount& cost);
