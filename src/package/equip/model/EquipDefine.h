/*
 * Gives the colour and the name of a holy-equipment step; step 1 is at index 0 in both arrays.
 */
#pragma once

#include <array>

#include "base/Ids.h"
#include "core/utils/ColorUtil.h"

namespace EquipDefine {

// By holy-equipment step, from 1.
inline constexpr std::array HOLY_EQUIP_STEP_COLOR{ColorUtil::DARK_BLUE, ColorUtil::DARK_PURPLE, ColorUtil::DARK_ORANGE};
inline constexpr std::array HOLY_EQUIP_STEP_NAME{TextId{32516}, TextId{32517}, TextId{32518}};

}  // namespace EquipDefine
