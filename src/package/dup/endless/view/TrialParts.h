#pragma once

#include <functional>

#include "package/common/GameTypes.h"
#include "package/rank/model/RankModel.h"
#include "platform/qx/Fwd.h"

class EndlessVo;
class TrialMode;

/// What the entry screens of the trials share.
namespace TrialParts {

/// Both fill "ui/trialRanking.ui": the first three of a list, whose waves `describe` words, and the player's own rank.
void showTopThree(const Widget& ranking, const RankModel::RankList& best,
                  const std::function<std::string(Amount waves)>& describe);
void showOwnRank(const Widget& ranking, const TrialMode& trial, int rank);
/// Opens the trial's whole leaderboard in that dialog.
void openRanking(const TrialMode& trial, UIName dialog);

/// Fills "ui/goalRow.ui" with the first-pass award that waits, or else with the next.
void showFirstPass(Widget& goal, TrialMode& trial);
/// Fills "ui/trialSupport.ui" with the friend's hero that the player has taken.
void showSupport(const Widget& panel, const EndlessVo& record);

}  // namespace TrialParts
