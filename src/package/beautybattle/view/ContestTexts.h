#pragma once

#include "core/config/Lang.h"
#include "package/beautybattle/BeautyBattleProtocol.h"

class BeautyBattleController;
struct BeautyBattleData;

// What several screens of the contest say, and what they read.
namespace ContestTexts {

inline constexpr TextId kFirstCamp{614619}, kSecondCamp{614620}, kNoCamp{614644};
inline constexpr TextId kNoLog{614639}, kLevel{37033};
inline constexpr TextId kNoPurchases{612021}, kNoTries{614641}, kBought{612032};

/// Of whoever holds an area, too: any other number is nobody.
std::string campName(int camp);
/// Of a difficulty from 1 to 3.
std::string areaName(int difficulty);
std::string awardsName(int difficulty);
/// What a fight is worth, beside the icon of points.
std::string pointsLine(TextId text, const std::string& icon, Amount points);

}  // namespace ContestTexts

BeautyBattleController& contest();
/// Null until the server has told of the contest.
BeautyBattleData* contestData();
