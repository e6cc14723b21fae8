#pragma once

#include "package/common/GameTypes.h"

/// Small pieces that several dungeon screens draw.
namespace DupParts {

std::string getBannerPath(std::string_view name);
/// Rich text: the item's icon and the amount.
std::string iconAndAmount(const ItemCount& item);

}  // namespace DupParts
