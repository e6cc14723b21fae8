/*
 * Names the screens of the camp trials for openUI. A second macro argument is the type of what a
 * screen is opened with, as NKTrialsRewardArgs is for NKTrialsRewardView.
 */
#pragma once

#include "core/ui/Screen.h"
#include "package/nktrials/NKTrialsProtocol.h"
#include "package/viewmaster/Tab.h"

SCREEN(NKTrialsView)
SCREEN(NKTrialsBattleView)
SCREEN(NKTrialsSelectBuffView)
SCREEN(NKTrialsChatpterAward)
SCREEN(NKTrialsPreviewView)

struct NKTrialsRewardArgs {
    std::vector<JzTrialProgress> campList;
};
SCREEN(NKTrialsRewardView, NKTrialsRewardArgs)

SCREEN(NKTrialsSupportView)
SCREEN(NKTrialsFriendListView)
SCREEN(NKTrialsSelfListView)
SCREEN(NKTrialsRankMasterView, TabArgs<>)
SCREEN(NKTrialsRankView)
SCREEN(NKTrialsRankAwardView)
