#pragma once

#include <string>

#include "package/hero/model/HeroDefine.h"

namespace LandStrengthDefine {

/// The land on which a camp trains.
std::string LAND_CAMP_NAME(CAMP camp);

}  // namespace LandStrengthDefine
