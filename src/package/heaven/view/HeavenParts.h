#pragma once

#include <string>

#include "base/Ids.h"

/// What the screens of the heaven dungeon share.
namespace HeavenParts {

inline constexpr TextId kHelp{33034};

/// There are numerals up to 40.
std::string getNumeral(int chapter);
std::string getChapterName(int chapter);

}  // namespace HeavenParts
