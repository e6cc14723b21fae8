#pragma once

#include <string>
#include <string_view>

namespace BeautyDefine {

/// After the player's id, the key under which the tutorial notes its visit to the beauties.
inline constexpr std::string_view DB_KEY_BEAUTY = "DB_KEY_BEAUTY";

std::string getBattleHeadURL(int beautyTid);
bool isBeautyMaterial(int itemTid);

}  // namespace BeautyDefine
