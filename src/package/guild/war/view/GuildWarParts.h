#pragma once

#include "base/Geometry.h"
#include "core/config/ConfigManager.h"
#include "platform/qx/Fwd.h"

struct GuildWarTower;

namespace GuildWarParams {

/// The challenges that a member has in one war.
inline constexpr ParamId<int> kChallenges{181};
/// The attacks that a ruin allows.
inline constexpr ParamId<int> kRuinAttacks{182};
/// The guild's buff at each level, from 1.
inline constexpr ParamId<std::vector<RowKey<"buff_data">>> kBuffs{177};

}  // namespace GuildWarParams

/// What several screens of the guild war draw alike.
namespace GuildWarParts {

inline constexpr TextId kNotNow{17077};

/// The tower, or its ruin, in "img_tower". The ruin smokes in "wt_smoke".
void showTower(const Widget& place, const GuildWarTower& tower, Vec2 smokeOffset);

}  // namespace GuildWarParts
