#pragma once

#include "core/mvc/BaseController.h"

class NationalWarPassModel;

/// The season pass of the national war.
class NationalWarPassController : public Controller<NationalWarPassController, NationalWarPassModel> {
public:
    /// The screen for the pass of this season. `NationalWarController::openNationalWarScoreView` checks first whether
    /// the war is open to the player.
    void openPass();
    void openNationalWarScoreBuyView();
    void openNationalWarScoreBuyLvView();

    void reqAchievementRewardList();
    /// Claims all that can be claimed.
    void reqAchievementReward();
    void reqNationalAchievementLv(int count);
    void reqNationalTaskAward(int taskId);

private:
    void registerSocketHandler() override;
};
