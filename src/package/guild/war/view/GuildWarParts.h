#pragma once

#include "base/Geometry.h"
#include "core/config/ConfigTable.h"
#include "platform/qx/Fwd.h"

struct GuildWarTower;

/// What several screens of the guild war draw alike.
namespace GuildWarParts {

inline constexpr TextId kNotNow{17077};

/// The tower, or its smoking ruin.
void showTower(Picturebox& picture, const GuildWarTower& tower, Vec2 smokeOffset);

}  // namespace GuildWarParts
