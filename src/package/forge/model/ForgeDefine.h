#pragma once

namespace ForgeDefine {

enum class ForgeTabIndex { Equip = 1, Rune, Treasure, Stone, Gem };

}  // namespace ForgeDefine

using ForgeDefine::ForgeTabIndex;
