#pragma once

#include "core/NotBuilt.h"
#include "core/mvc/BaseController.h"
#include "package/common/GameTypes.h"

struct KingLevelUp {
    int oldLev = 0;
    int newLev = 0;
    ItemCounts awardList;
};

/// The entry point of the player's profile.
class KingInfoController : public Controller<KingInfoController> {
public:
    void openExchangeCoinView();
    void openBindPhoneView();
    void openKingSetNameView();
    void openKingLevupRewardView(const KingLevelUp& levelUp);
    void closeKingInfoView();
    void closeKingRenameView();
    void openUI() { notBuiltOpener("kingInfo"); }
};
