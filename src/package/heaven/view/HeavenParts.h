#pragma once

#include "base/Ids.h"
#include "core/mvc/BaseView.h"

class HeavenModel;

/// What the screens of the heaven dungeon share.
namespace HeavenParts {

inline constexpr TextId kHelp{33034};

/// There are numerals up to 40.
std::string getNumeral(int chapter);
std::string getChapterName(int chapter);
/// Today's tries and the purchases left, in `lab_count` and `lab_buyCount`.
void showTries(const BaseView& screen, const HeavenModel& model);

}  // namespace HeavenParts
