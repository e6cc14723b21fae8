#pragma once

#include "core/config/ConfigTable.h"

struct HeroModelCfg;
struct PlayerTitleCfg;

/// What the temple's screens look up about a boss.
namespace TempleParts {

inline constexpr TextId kFreeSeat{39004};

ConfigRow<PlayerTitleCfg> getTitle(int bossId);
std::string getTitlePicture(int bossId);
ConfigRow<HeroModelCfg> getBossModel(int bossId);

}  // namespace TempleParts
