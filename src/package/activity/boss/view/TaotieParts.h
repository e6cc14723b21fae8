#pragma once

#include <string>

#include "package/common/GameTypes.h"
#include "platform/qx/Fwd.h"

struct TaotieCollect;

inline constexpr TextId kNoTaotieRecord{613109};
/// In place of a mine, for the last fight with the Taotie itself.
inline constexpr int kTaotieReport = 99;

/// A fight power in the smaller unit of the language, as the texts about the mines take it: 12.50 (万) or 125 (K).
std::string inSmallUnits(Amount power);
std::string taotieMinePicture(int mineId);
/// The icon of what a mine yields, and how much of it lies there.
void showTaotieCollect(Widget& row, const TaotieCollect& collect);
