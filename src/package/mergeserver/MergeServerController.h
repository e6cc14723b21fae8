#pragma once

#include "core/mvc/BaseController.h"

struct BattleResult;
class MergeServerModel;

/// The entry point of the merge-server battle.
class MergeServerController : public Controller<MergeServerController, MergeServerModel> {
public:
    void openMergeView();
    void openMergeShop();

    // Result screens.
    void openBattleMergeServerSuccView(const BattleResult& result);
};
