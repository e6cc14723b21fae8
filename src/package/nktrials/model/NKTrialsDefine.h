#pragma once

#include "package/hero/model/HeroDefine.h"
#include "package/rank/model/RankDefine.h"

namespace NKTrialsDefine {

inline constexpr std::string_view FLAG_BG = "png/nktrials/NKTrialsFlag6.png";

std::string getFlagPicture(CAMP camp);
/// The name of a floor's difficulty, from 1.
std::string getLevelName(int level);
/// The camp's leaderboard.
RankType getRankType(CAMP camp);

}  // namespace NKTrialsDefine
